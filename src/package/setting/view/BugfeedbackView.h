#pragma once

#include "core/mvc/BaseView.h"

/// Sends a bug report or a suggestion to the game's keepers.
class BugfeedbackView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/bugfeedback.ui";
    using BaseView::BaseView;
    void active();

private:
    enum class Kind { Bug = 1, Suggestion };

    void bindAllEvents() override;
    void setUp() override;
    void choose(Kind kind);
    void send();

    Kind _kind = Kind::Bug;
};
