/*
 * Holds the slots, the gift button and the gift's id, which connect redraw with a later tap. The
 * goals themselves are not kept, so each handler carries what it needs.
 */
#pragma once

#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/view/ActivityPage.h"

/// Three packs, for money or for diamonds, and a gift for having come.
class ActivityQixiFestivalView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_qixi_festival.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void redraw(ActivityGoals goals);
    void showGift(bool isClaimable);
    void showPack(int place, const ActivityProgressVo& pack);
    void askToBuy(int place, const ActivityProgressVo& pack);

    std::vector<Ref<Widget>> _slots = findNumbered("wt_pack");
    Ref<Widget> _gift = find("btn_login_reward");
    // 0 until a goal of the gift kind arrives. A later list without one leaves it unchanged.
    int _giftId = 0;
};
