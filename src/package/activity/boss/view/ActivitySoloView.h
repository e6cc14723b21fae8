#pragma once

#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/MilestoneBox.h"
#include "package/common/TabStrip.h"

class PrizeRing;

/// A boss whom the player beats level by level, with chests on the way; and on the other tab a ring of prizes.
class ActivitySoloView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_solo.ui";
    using ActivityPage::ActivityPage;
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void requestData() override;
    void reportVisit() override;
    void deactive() override;

    void showContent(int tab);
    void showBoss();
    void showBox(const Widget& place, const ActivityTargetAwardInfoVo& target, std::size_t index);
    void showRedDots();
    void fight();

    int getFightsLeft() const { return _boss.limit - _boss.times; }
    /// Only the ring counts as a visit.
    void visitRing();

    /// What counts until the first packet.
    SC_YUNYING_BOSS _boss{.hit_state = 1};
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc"));
    std::vector<Ref<Widget>> _boxes = findNumbered("wt_box");
    Ref<AwardChests> _chests = make<AwardChests>();
    Ref<PrizeRing> _ring;
};
