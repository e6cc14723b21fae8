#pragma once

#include "package/activity/board/view/WiseCounselMap.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/CostSlot.h"
#include "package/common/RequestMark.h"

/// A hero walks over a map, from the first of its grids towards the last. A grid that is new costs an item of the
/// event, of which some can be bought, and on some of them an enemy has to be beaten.
class ActivityWiseCounselView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityWiseCounselView.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void setUp() override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    void onUpdate(double delta) override { _map->update(delta); }

    void onInfo(const SC_YUNYING_POCKET_IDEA_INFO& info);
    void goTo(int grid);
    void refuse(int grid);
    /// Leads a player who has too few of the items to more.
    bool checkCost() const;
    void step(int grid);
    void meetBoss(const SC_GRID_BOSS_UNLOCK_BACK& boss);
    void restart();
    void openSources() const;
    void offerItems();

    Ref<WiseCounselMap> _map = makePart<WiseCounselMap>(find("wt_map"));
    Ref<CostSlot> _held;
    RequestMark _step{*this};
    SC_YUNYING_POCKET_IDEA_INFO _info;
    WiseCounselPath _path;
};
