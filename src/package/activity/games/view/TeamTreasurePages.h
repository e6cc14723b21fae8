#pragma once

#include "package/activity/games/ActivityGamesProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/activity/view/GoalList.h"
#include "package/common/MilestoneBox.h"
#include "package/common/TabStrip.h"

class PrizeRing;

/// The tasks of a team's treasure, and the chests that open as the whole team gets on. A page includes
/// "ui/teamTasks.ui".
class TeamTreasurePage : public ActivityPage {
protected:
    explicit TeamTreasurePage(const ViewInit& init, const ChestMoves& moves = {});

    TimeLeftLine getTimeLeftLine() const override;
    void showTasks(const SC_YUNYING_TEAM_TREASURE& record);
    /// The animation of a box, counted from 0; by default they grow in worth.
    virtual std::string getChest(std::size_t /*index*/) const { return {}; }

private:
    void claimBox(int boxId) const;

    Ref<GoalList> _tasks;
    Ref<AwardChests> _chests;
};

/// With a ring of prizes on a second tab.
class ActivityRaiders : public TeamTreasurePage {
public:
    static constexpr auto UI_FILENAME = "ui/activity_raiders.ui";
    explicit ActivityRaiders(const ViewInit& init) : TeamTreasurePage(init) {}
    void active();

private:
    HallLook getLook() const override;
    void setUp() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void onWon(const SC_YUNYING_TEAM_TREASURE_TREASURE& won);
    void showContent(int tab);
    void showRedDots();

    /// None until the first packet.
    std::optional<SC_YUNYING_TEAM_TREASURE> _record;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc"));
    Ref<PrizeRing> _ring;
};

/// Only the tasks and the chests.
class ActivityCaveMissionView : public TeamTreasurePage {
public:
    static constexpr auto UI_FILENAME = "ui/activityCaveMission.ui";
    explicit ActivityCaveMissionView(const ViewInit& init);

private:
    HallLook getLook() const override;
    void setUp() override;
    void addAllGlobalEventHandler() override;
    std::string getChest(std::size_t index) const override;

    void redraw(const SC_YUNYING_TEAM_TREASURE& record);
};
