#include "package/activity/ActivityController.h"
#include "package/activity/board/ActivityBoardScreens.h"
#include "package/activity/board/model/WiseCounselPath.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "package/dup/DupScreens.h"
#include "package/formation/FormationScreens.h"
#include "package/props/PropsScreens.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "standin/features/Draws.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kCounsel = 674, kSquare = 595, kMonopoly = 594, kHunt = 582;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// The failure message carries the text on the screen, which tells what was open instead.
// ASSERT_TRUE leaves just this helper: after a failed wait nothing is closed, but the calling test
// runs on.
void closeWhenOpen(TestGame& game, UIName screen) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(screen); })) << game.screenText();
    game.settle();
    Game().UI.closeUI(screen);
    game.settle();
}

/// The first throw stops at a cell with an item, and the second at a building.
void reachBuilding(TestGame& game) {
    // The award of the first throw has to be closed before the second throw, as its view lies over
    // the board.
    game.tap("btn_roll");
    closeWhenOpen(game, UI::GetItemView);
    game.tap("btn_roll");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ActivityArtifactAdventMonopolyDefenseView); }));
    game.settle();
}

/// From the line-up editor to the screen of the victory, and back.
void winFight(TestGame& game, BATTLE_TYPE type) {
    // Expects the line-up editor to be open already. The type has to be that of the running fight,
    // because skipBattle is told by it which one to end.
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    tapAndSettle(game, "btn_battle");
    BattleController::get().skipBattle(type);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::EndlessBattleSuccView); }));
    game.advance(2);
    tapAndSettle(game, "btn_sure");
}

/// Toasts wait for each other.
bool showsSoon(TestGame& game, std::string_view text) {
    // Returns as soon as the text is there and gives up after 5, so it suits a notice that may
    // still be queued behind an earlier one.
    return game.advanceUntil([&] { return game.shows(text); }, 5);
}

/// Answers the question what a new grid costs.
void openGrid(TestGame& game, int grid) {
    // Grid 2 is the widget wtPos2. This is for places that ask before they cost something; an
    // enemy's place opens its own view and is tapped directly.
    game.tap(fmt::format("wtPos{}", grid));
    confirm(game);
    game.advance(1);
}

}  // namespace

SCENARIO(ActivityWiseCounselView, .season = Season::Games) {
    openPage(game, kCounsel);
    openGrid(game, 2);
    tapAndSettle(game, "wtPos3");
    tapAndSettle(game, "btn_close");
}
SCENARIO(ActivityWiseCounselView, .variant = "explored", .season = Season::Games) {
    openPage(game, kCounsel);
    // This is a copy, so the changes below reach the page through the push and leave the server's
    // own record as it was.
    auto info = game.server().session().state<standin::DrawState<SC_YUNYING_POCKET_IDEA_INFO>>().infos.at(kCounsel);
    info.gridList = {1, 2, 3, 9, 15, 16, 21, 20, 19, 24, 28, 30};
    // The states belong to the grids by position, so there must be as many as there are grids. The
    // round brackets make this twelve times Beaten; the grid the player stands on is the last of
    // the list.
    info.gridStateList = std::vector(info.gridList.size(), static_cast<int>(WiseCounselState::Beaten));
    info.gridId = 30;
    game.push(info);
    game.advance(1);
}
SCENARIO(ActivityWiseCounselTaskView, .season = Season::Games) {
    openPage(game, kCounsel);
    game.tap("btnTask");
}
SCENARIO(ActivityWiseCounselBoxPreviewView, .season = Season::Games) {
    openPage(game, kCounsel);
    game.tap("btnPrview");
}
SCENARIO(ActivityWiseCounselObstacleEnemyView, .season = Season::Games) {
    openPage(game, kCounsel);
    game.tap("wtPos6");
}
SCENARIO(ActivityWiseCounselBuyView, .season = Season::Games) {
    openPage(game, kCounsel);
    // Opened directly with its own values, so the picture does not depend on what the player holds
    // or can still buy.
    Game().UI.openUI(UI::ActivityWiseCounselBuyView,
                     {.name = "Map", .picture = PathUtil::getItemIconPath(90001), .cost = 3, .price = 20, .limit = 9});
}
SCENARIO(ActivityLineLineTreasureView, .season = Season::Games) {
    openPage(game, kSquare);
}
SCENARIO(ActivityLineLineDetailView, .season = Season::Games) {
    openPage(game, kSquare);
    game.tap("img_task4");
}
SCENARIO(ActivityLineLineBoxDetailView, .season = Season::Games) {
    openPage(game, kSquare);
    game.tap("wt_line2");
}
SCENARIO(ActivityArtifactAdventMonopolyView, .season = Season::Games) {
    openPage(game, kMonopoly);
    reachBuilding(game);
    tapAndSettle(game, "btn_close");
    game.tap("btn_list");
    game.advance(1);
}
SCENARIO(ActivityArtifactAdventMonopolyView, .variant = "dice", .season = Season::Games) {
    openPage(game, kMonopoly);
    game.tap("btn_roll");
    // Stops shortly after the tap, while the throw is still going on.
    game.advance(0.3);
}
SCENARIO(ActivityArtifactAdventMonopolySelectView, .season = Season::Games) {
    openPage(game, kMonopoly);
    game.tap("btn_switch");
    game.tap("btn_select");
    confirm(game);
}
SCENARIO(ActivityArtifactAdventMonopolyDefenseView, .season = Season::Games) {
    openPage(game, kMonopoly);
    reachBuilding(game);
}
SCENARIO(ActivityTreasureHuntView, .season = Season::Summer) {
    openPage(game, kHunt);
}

SCENARIO(ActivityTreasureHuntView, .variant = "thrown", .season = Season::Summer) {
    openPage(game, kHunt);
    game.tap("btn_throw");
}

// Follows the scrolls through one way over the map: places that cost something, a boss whose
// defeat shows more of the map, the purchase of new scrolls, and a return to the start after which
// passed places are free.
TEST(WiseCounsel, LeadsPastABossUntilTheScrollsRunOut) {
    TestGame game({.season = Season::Games});
    openPage(game, kCounsel);
    game.tap("wtPos11");
    EXPECT_TRUE(game.shows("You cannot get there from here."));
    game.tap("btn_restart");
    // The notice of the refused place may still be showing, hence the wait.
    EXPECT_TRUE(showsSoon(game, "You are at the start already."));
    openGrid(game, 2);
    EXPECT_EQ(game.text("labPassed"), "Places passed: 1");

    // An enemy's place costs a scroll without a question, but only once.
    for (int look = 0; look < 2; ++look) {
        // The second look must not cost another scroll: the count below is still 3 after both, and
        // the enemy is still there to fight.
        tapAndSettle(game, "wtPos3");
        ASSERT_TRUE(game.isOpen(UI::ActivityWiseCounselObstacleEnemyView));
        tapAndSettle(game, "btn_close");
    }
    EXPECT_EQ(game.text("wt_held.lab_count"), "3");
    EXPECT_TRUE(game.isVisible("wtPos3.imgFight"));
    tapAndSettle(game, "wtPos3");
    tapAndSettle(game, "btn_fight");
    winFight(game, BATTLE_TYPE::WiseCounsel);
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u) << "the records that come during a fight do not start it again";
    EXPECT_FALSE(game.isVisible("wtPos3.imgFight"));
    EXPECT_TRUE(game.isVisible("wtPos14")) << "he guarded the way to more of the map";

    // Three scrolls are held and three places opened, so none is left for place 10. The purchase
    // of 2 then brings the count to exactly 2.
    for (const int grid : {4, 5, 11}) openGrid(game, grid);
    closeWhenOpen(game, UI::GetItemView);
    game.tap("wtPos10");
    EXPECT_TRUE(showsSoon(game, "You do not have enough for this."));
    ASSERT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.shows("Buy (20 left)"));
    game.tap(game.findAll("btn_go").at(0));
    game.settle();
    // The view starts at one, and a single tap on the plus makes the 2 in the request.
    tapAndSettle(game, "btn_add");
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_YUNYING_POCKET_IDEA_BUY>(), R"({"activityId":674,"count":2})");
    EXPECT_TRUE(showsSoon(game, "Your purchase has arrived"));
    EXPECT_EQ(game.text("wt_held.lab_count"), "2");

    // The return takes back what the boss had opened, so place 14 is hidden again, while the
    // places themselves keep their mark as passed.
    game.tap("btn_restart");
    confirm(game);
    game.advance(1);
    EXPECT_EQ(game.text("labRefresh_time"), "Returns left: 2");
    EXPECT_FALSE(game.isVisible("wtPos14")) << "that way begins anew";
    EXPECT_TRUE(game.isVisible("wtPos5.imgPassed"));
    game.tap("wtPos2");
    game.advance(1);
    EXPECT_EQ(game.text("wt_held.lab_count"), "2") << "what has been passed is free";
    // The tap on the place is all that happens before the battle request is checked; neither
    // btn_fight nor the line-up editor is used on this second visit.
    game.tap("wtPos3");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":59,"id":674,"target":"3","skipType":1})");
}

TEST(WiseCounsel, ALostFightAsksFirstAndTasksAreClaimed) {
    TestGame game({.season = Season::Games});
    openPage(game, kCounsel);
    tapAndSettle(game, "btnTask");
    tapAndSettle(game, "btn_claim");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_YUNYING_POCKET_IDEA_TASK_AWARD>(), R"({"activityId":674,"taskId":9})");
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(hasRedDot(game.find("btnTask")));

    // From here on the server decides fights against the player, which is needed to have a lost
    // one on record for the second try.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    tapAndSettle(game, "wtPos6");
    tapAndSettle(game, "btn_fight");
    tapAndSettle(game, "btn_battle");
    BattleController::get().skipBattle(BATTLE_TYPE::WiseCounsel);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleFailView); }));
    Game().UI.closeUI(UI::BattleFailView);
    game.settle();
    tapAndSettle(game, "wtPos6");
    tapAndSettle(game, "btn_fight");
    // The question stands between btn_fight and the line-up editor, so the editor must still be
    // closed here and may open after the answer.
    EXPECT_TRUE(game.shows("You have lost to this enemy before. Fight again?"));
    EXPECT_FALSE(game.isOpen(UI::FormationView));
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::FormationView));
}

TEST(WiseCounsel, TheWayCountsFromTheLastReturnToTheStart) {
    // The list holds every stop in order, and a 1 after the first is a return. The present way is
    // therefore just {1, 2}; the visit to 3, with state 2 at the same position, lies before it.
    SC_YUNYING_POCKET_IDEA_INFO info{.gridList = {1, 2, 3, 1, 2}, .gridStateList = {0, 0, 2, 0, 0}};
    info.gridCfgList = {{.grid_id = 1, .grid_area_id = 1, .move_grid_id_list = {2}},
                        {.grid_id = 2, .grid_area_id = 1, .open_grid_area_id_list = {3, 9}},
                        {.grid_id = 3, .grid_area_id = 3, .is_boss = true, .open_grid_area_id_list = {2}},
                        {.grid_id = 4, .grid_area_id = 2, .is_boss = true},
                        {.grid_id = 5, .grid_area_id = 9}};
    const WiseCounselPath path(info);
    // The step between 2 and 1 belongs to the present way, while the one between 2 and 3 was made
    // before the return and is no longer lit.
    EXPECT_TRUE(path.isLit(2, 1));
    EXPECT_FALSE(path.isLit(2, 3));
    // Place 3 lies in area 3, which place 2 on the present way opens. Place 4 lies in area 2,
    // which place 3 alone opens, and that was passed before the return.
    EXPECT_TRUE(path.isShown(3));
    EXPECT_FALSE(path.isShown(4));
    EXPECT_FALSE(path.isShown(5)) << "there is no such area";
    EXPECT_EQ(path.getPassedCount(), 2);
    EXPECT_FALSE(path.isGuarded(3));
    EXPECT_TRUE(path.isGuarded(4)) << "nobody has been there";
    // Place 1 leads to 2 and nowhere else, and neither 2 nor 3 has a place to move to.
    EXPECT_FALSE(path.isReachable(3, 1));
}

TEST(LineLine, ALineOpensItsBoxAndClaimedTasksVanish) {
    TestGame game({.season = Season::Games});
    openPage(game, kSquare);
    EXPECT_FALSE(game.isVisible("img_task5")) << "claimed long ago";
    // Tasks 1, 2 and 3 make up the first line, so all of them must be claimed before wt_line1 pays
    // out.
    for (const char* task : {"img_task1", "img_task2", "img_task3"}) {
        game.tap(task);
        closeWhenOpen(game, UI::GetItemView);
    }
    // A claimed task is still on its way out when the award closes, so some time passes before it
    // is looked for.
    game.advance(2);
    EXPECT_FALSE(game.isVisible("img_task3"));
    EXPECT_EQ(game.text("lab_progress"), "40");
    game.tap("wt_line1");
    closeWhenOpen(game, UI::GetItemView);
    // Lines and progress boxes share one request: type 1 stands with the id of a line, type 2 with
    // that of a box, as the last check of this test shows.
    EXPECT_EQ(game.lastSent<CS_SOUL_ARRAY_GET_AWARD>(), R"({"activityId":595,"type":1,"id":1})");
    tapAndSettle(game, "wt_line4");
    EXPECT_TRUE(game.shows("It takes these tasks: 1, 4, 7"));
    // Of the tasks 1, 4 and 7, task 1 was claimed above, which makes one of three.
    EXPECT_TRUE(game.shows("1/3"));
    tapAndSettle(game, "btn_ok");

    tapAndSettle(game, "wt_targets.wt_box4.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView)) << "not reached yet";
    tapAndSettle(game, "btn_sure");
    game.tap("wt_targets.wt_box2.wt_chest");
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_SOUL_ARRAY_GET_AWARD>(), R"({"activityId":595,"type":2,"id":2})");
}

TEST(LineLine, ARefusedTaskCanBeTappedAgainAfterTheNextRecord) {
    TestGame game({.season = Season::Games});
    openPage(game, kSquare);
    // Without an answer the task stays marked as asked for, and the second tap sends nothing. A
    // new record of the activity lifts that mark, so the third tap makes the second request.
    game.server().ignore<CS_SOUL_ARRAY_GET_AWARD>();
    game.tap("img_task1");
    game.tap("img_task1");
    EXPECT_EQ(game.sent<CS_SOUL_ARRAY_GET_AWARD>().size(), 1u);
    ActivityController::get().reqActivityInfo(kSquare);
    game.settle();
    game.tap("img_task1");
    EXPECT_EQ(game.sent<CS_SOUL_ARRAY_GET_AWARD>().size(), 2u);

    tapAndSettle(game, "img_task6");
    EXPECT_TRUE(game.shows("12/30"));
    game.tapText("Go");
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityLineLineDetailView));
}

TEST(Monopoly, ABuildingIsTakenAndABoughtThrowGoesAsFarAsOneLikes) {
    TestGame game({.season = Season::Games});
    openPage(game, kMonopoly);
    game.tap("btn_roll");
    // The second tap comes while the first throw is under way and must be refused without a
    // request.
    game.tap("btn_roll");
    EXPECT_TRUE(game.shows("Wait until you have arrived."));
    EXPECT_EQ(game.sent<CS_DICING>().size(), 1u);
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":594,"pos":3})");

    game.tap("btn_roll");
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ActivityArtifactAdventMonopolyDefenseView); }));
    game.settle();
    EXPECT_EQ(game.text("lab_title"), "The Library");
    EXPECT_FALSE(game.find("wt_building2")->isGray());
    EXPECT_EQ(game.text("lab_fights"), "2");
    tapAndSettle(game, "btn_plus");
    EXPECT_TRUE(game.shows("50"));
    confirm(game);
    // Each extra fight raises the price of the next: 50 for the third, then 60. The second
    // question is cancelled, so the count stays at 3.
    EXPECT_EQ(game.text("lab_fights"), "3") << "by the board's update";
    tapAndSettle(game, "btn_plus");
    EXPECT_TRUE(game.shows("60")) << "the next one is dearer";
    tapAndSettle(game, "btn_cancel");
    tapAndSettle(game, "btn_fight");
    winFight(game, BATTLE_TYPE::YunyingArtifactMonoply);
    // Looks the effect up anew at every call, because it does not exist until the board is in view
    // again after the fight.
    const auto light = [&] { return Game().UIEffect.findSpine(*game.find("wt_building2"), "E0072_QM"); };
    EXPECT_TRUE(game.advanceUntil([&] { return light() != nullptr; }, 1)) << "once he is back to see it";

    tapAndSettle(game, "btn_switch");
    // The bought throw is paid for first and then asks for a number. Confirming without one gives
    // a notice and leaves the choice open, so btn_face3 can still be tapped.
    game.tap("btn_select");
    confirm(game);
    game.tap("btn_ok");
    EXPECT_TRUE(showsSoon(game, "Choose a number first."));
    game.tap("btn_face3");
    game.tap("btn_ok");
    game.settle();
    game.tap("btn_select");
    EXPECT_TRUE(showsSoon(game, "Wait until you have arrived."));
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::ActivityArtifactAdventMonopolyDefenseView); }));
    // The chosen 3 leads from the building at 6 to the one at 9.
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":594,"pos":9})");
}

TEST(Monopoly, WhoLeavesDuringAThrowStillGetsWhatLiesThere) {
    TestGame game({.season = Season::Games});
    openPage(game, kMonopoly);
    game.tap("btn_roll");
    game.advance(2);
    // Closing the page in the middle of the way must ask for the award at once, as there is no
    // arrival any more.
    Game().UI.closeUI(UI::ActivityArtifactAdventMonopolyView);
    game.settle();
    EXPECT_EQ(game.sent<CS_SEND_POS_AWARD>().size(), 1u);
    closeWhenOpen(game, UI::GetItemView);

    openPage(game, kMonopoly);
    game.server().ignore<CS_DICING>();
    game.tap("btn_roll");
    game.advance(6);
    game.tap("btn_roll");
    // One throw from before and two ignored ones make three. The wait between them is what frees
    // the button.
    EXPECT_EQ(game.sent<CS_DICING>().size(), 3u) << "free again without an answer";
    Game().UI.closeUI(UI::ActivityArtifactAdventMonopolyView);
    game.settle();
    // The page is closed when this answer comes, so there is no walk to wait for, and the award of
    // cell 5 is asked for straight away.
    game.push(SC_UPDATE_YUNGYING_ARTIFACT_BEFALL{.curPos = 5});
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":594,"pos":5})") << "the answer came too late";
}

TEST(Monopoly, WhoArrivesWithoutALinkGetsWhatLiesThereAfterwards) {
    TestGame game({.season = Season::Games});
    openPage(game, kMonopoly);
    game.tap("btn_roll");
    game.settle();
    // Set before the links are cut, so that an attempt to connect again fails until the flag is
    // taken back. The arrival falls into this gap.
    game.server().refusesConnections = true;
    game.server().cutLinks();
    game.advance(8);
    EXPECT_TRUE(game.sent<CS_SEND_POS_AWARD>().empty());
    game.server().refusesConnections = false;
    closeWhenOpen(game, UI::GetItemView);
    // The request is held back and not lost: it goes out once after the link returns, and its
    // award opens the view closed above.
    EXPECT_EQ(game.sent<CS_SEND_POS_AWARD>().size(), 1u);
}

TEST(Monopoly, TheWayGoesAroundAndTheLastBuildingIsLocked) {
    TestGame game({.season = Season::Games});
    openPage(game, kMonopoly);
    // A board of the test's own, in which the last building at 31 is the seventh in the list and
    // so wt_building7. It gives no number of throws, which the last tap relies on.
    SC_SEND_YUNGYING_ARTIFACT_BEFALL board{.activityId = kMonopoly, .curPos = 28};
    for (const int pos : {2, 6, 9, 21, 24, 28}) board.cells.push_back({.pos = pos, .type = MonopolyCell::Building});
    board.cells.push_back({.pos = 31, .type = MonopolyCell::LastBuilding});
    game.push(board);
    game.tap("wt_building7");
    EXPECT_TRUE(game.shows("Take the other buildings first."));
    // From 28 the way goes over 29, 30, 1 and 2 to 3, so the ring closes after 30. The same update
    // opens the last building, whose lock must then be gone.
    game.push(SC_UPDATE_YUNGYING_ARTIFACT_BEFALL{
        .curPos = 3, .cells = {{31, MonopolyCell::LastBuilding, {}, {}, {}, 0, 1, 50, MonopolyBuilding::Open}}});
    // The two waits enclose the arrival: nothing may be asked for after 3.8, and by 4.3 the
    // request must be out.
    game.advance(3.8);
    EXPECT_TRUE(game.sent<CS_SEND_POS_AWARD>().empty());
    game.advance(0.5);
    EXPECT_EQ(game.lastSent<CS_SEND_POS_AWARD>(), R"({"activityId":594,"pos":3})") << "five steps";
    EXPECT_FALSE(game.isVisible("img_lockBg"));
    game.tap("btn_roll");
    EXPECT_TRUE(showsSoon(game, "No throw is left."));
}

TEST(TreasureHunt, TheLightGoesAroundTheRingAndTasksBringDice) {
    TestGame game({.season = Season::Summer});
    openPage(game, kHunt);
    game.tap("btn_throw");
    // The second tap falls into the running light and must not send another throw. The dice is
    // taken off the label at the stop, so 5 turns into 4 after the award.
    game.tap("btn_throw");
    game.advance(1);
    EXPECT_EQ(game.text("lab_dice"), "5") << "until the light stops";
    closeWhenOpen(game, UI::GetItemView);
    EXPECT_EQ(game.sent<CS_QXXB_THROW_DICE>().size(), 1u);
    EXPECT_EQ(game.text("lab_dice"), "4");
    // From 22 the light passes 23, 24 and 1 and stops at 2, since the ring has 24 cells.
    EXPECT_TRUE(game.isVisible("wt_cell2.img_light")) << "four steps from 22";

    tapAndSettle(game, "btn_record");
    EXPECT_TRUE(game.shows("AzureDragon drew Diamonds ×50")) << game.screenText();
    tapAndSettle(game, "btn_close");
    tapAndSettle(game, "btn_add");
    tapAndSettle(game, "btn_claim");
    closeWhenOpen(game, UI::GetItemView);
    tapAndSettle(game, "btn_close");
    // The claimed task adds two dice to the four that were left.
    EXPECT_EQ(game.text("lab_dice"), "6");
    EXPECT_FALSE(hasRedDot(game.find("btn_add")));

    game.server().ignore<CS_QXXB_THROW_DICE>();
    game.tap("btn_throw");
    game.advance(6);
    game.tap("btn_throw");
    game.advance(1);
    EXPECT_EQ(game.sent<CS_QXXB_THROW_DICE>().size(), 3u) << "a throw without an answer leaves the page free";
}
