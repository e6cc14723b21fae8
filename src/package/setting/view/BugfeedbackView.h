#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"

/// Sends a bug report or a suggestion to the game's keepers.
class BugfeedbackView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/bugfeedback.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void setUp() override;
    void send();

    Ref<TabStrip> _kinds = TabStrip::create(findNumbered("sc_tab"));
};
