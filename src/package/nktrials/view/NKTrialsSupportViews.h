#pragma once

#include "package/dup/endless/view/EndlessSupportViews.h"
#include "package/nktrials/NKTrialsController.h"

/// The frame of the two pages below.
class NKTrialsSupportView : public EndlessSupportView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsSupport.ui";
    using EndlessSupportView::EndlessSupportView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

/// Friends' heroes of any power, of which the strongest bring only a part of it.
class NKTrialsFriendListView : public EndlessFriendListView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsfriend.ui";
    using EndlessFriendListView::EndlessFriendListView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
    void bindAllEvents() override;
    void redraw() override;
    void fillSupport(Widget& row, const SupportFriendVo& support) override;
};

/// The player's heroes of the trial's camp.
class NKTrialsSelfListView : public EndlessSelfListView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsmyhero.ui";
    using EndlessSelfListView::EndlessSelfListView;
    void active();

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
    std::vector<Ref<HeroVo>> getHeroes() const override;
};
