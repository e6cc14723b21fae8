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
    /// Nothing, after a toast that says why, when the input cannot be sent.
    std::optional<std::string> acceptedText(std::string_view input, TextId whenEmpty) const;
    void send();

    Kind _kind = Kind::Bug;
};
