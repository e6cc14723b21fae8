#pragma once

#include "package/activity/recruit/view/RecruitTargets.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"

class DrawCourse;

/// Recruits heroes with an item of the event, one or ten at a time.
class ActivityHeroRecruitingView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityHeroRecruiting.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void reportVisit() override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onInfo(const SC_YUNYING_KING_RECRUIT_INFO& info);
    void showCost();
    void recruit(EventRecruit kind);

    Ref<DrawCourse> _draw;
    Ref<CostSlot> _held;
    std::vector<ScoreTarget> _targets;
    int _recruits = 0;
    /// Of one recruit. The server names it with the data.
    ItemCount _cost{38133, 1};
};

class ActivityHeroRecruitingBoxView : public RecruitTargetsView {
public:
    using RecruitTargetsView::RecruitTargetsView;

private:
    void addAllGlobalEventHandler() override;
    Look getLook() const override;
    void claim(int targetId) const override;
};
