#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/endless/DupEndlessController.h"
#include "platform/qx/Button.h"

/// The first-pass award that waits, or else the next one; opened during a run.
class EndlessChatpterAward : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessChapterAward.ui";
    using BaseView::BaseView;
    void active();

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    void bindAllEvents() override;

    Ref<Button> _claim = find<Button>("btn_award");
};

/// All that the endless trial can pay, in three groups.
class EndlessRewardView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endLissAward.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};
