/*
 * Follows the seven-day goals from the icon on the main screen through tasks, score boxes and
 * packs. The first test does a task by way of the screen it links to, claims it and uses the
 * points to open a box; the second buys packs and tries other days. Both act on the event's third
 * day, and score and diamonds carry over from step to step.
 */
#include "package/activity/sevengoals/ActivitySevenGoalsController.h"
#include "package/activity/sevengoals/ActivitySevenGoalsProtocol.h"
#include "package/activity/sevengoals/ActivitySevenGoalsScreens.h"
#include "package/activity/sevengoals/model/ActivitySevenGoalsModel.h"
#include "package/common/MilestoneBox.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCENARIO(ActivitySevenDay) {
    ActivitySevenGoalsController::get().openActivitySevenDay();
}
SCENARIO(ActivitySevenDay, .variant = "packs") {
    ActivitySevenGoalsController::get().openActivitySevenDay();
    game.settle();
    game.tap("sc_tab3");
}

namespace {

std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

// Settling first lets the answer arrive and the award window open; the second settle clears it
// away before the next tap.
void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

TEST(SevenGoals, ATaskIsFollowedDoneAndClaimedAndTheScoreOpensABox) {
    TestGame game;
    tapAndSettle(game, iconOf(Func_ID_SevenGoal));
    EXPECT_TRUE(game.shows("Score: 90"));
    tapAndSettle(game, "btn_go");
    EXPECT_TRUE(game.isOpen(UI::OnHookFastFightView));
    tapAndSettle(game, "btn_fight");
    // A tap on the open screen dismisses what the fight has brought up, so that btn_close can be
    // reached.
    game.tapAt({360, 900});
    game.settle();
    tapAndSettle(game, "btn_close");
    EXPECT_TRUE(game.isOpen(UI::ActivitySevenDay));

    EXPECT_EQ(textsOf(game, "wt_goalState").front(), "1/1\nClaim");
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(game.lastSent<CS_GET_SPECIAL_TASK_AWARD>(), R"({"activityId":700,"day":3,"taskId":301})");
    closeAward(game);
    // The task adds 20 points, 90 to 110, which passes the 100 that the third box asks for.
    EXPECT_TRUE(game.shows("Score: 110"));
    tapAndSettle(game, "wt_box3.wt_chest");
    // The claim is sent only when the chest has finished opening, so its full opening time must
    // pass before the check.
    game.advance(AwardChests::kOpeningSeconds);
    EXPECT_EQ(game.lastSent<CS_SEVEN_TARGET_AWARD>(), R"({"num":100})");
    closeAward(game);
    tapAndSettle(game, "wt_box3.wt_chest");
    EXPECT_FALSE(game.isOpen(UI::AwardPreview)) << "a claimed box has nothing more to show";
    tapAndSettle(game, "wt_box4.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::AwardPreview));
}

TEST(SevenGoals, APackIsBoughtForDiamondsAndALaterDayIsRefused) {
    TestGame game;
    tapAndSettle(game, iconOf(Func_ID_SevenGoal));
    tapAndSettle(game, "sc_tab3");
    const Amount diamonds = KingData::get().getDiamond();
    tapAndSettle(game, "btn_buy", 1);
    confirm(game);
    closeAward(game);
    // The pack costs 200 diamonds and contains 20, so the balance falls by 180.
    EXPECT_EQ(KingData::get().getDiamond(), diamonds - 200 + 20);
    // The same position now holds another pack, one that needs a VIP level.
    tapAndSettle(game, "btn_buy", 1);
    EXPECT_TRUE(game.shows("Reach VIP 9 to buy this."));
    game.clearSent();
    tapAndSettle(game, "btn_buy", 0);
    EXPECT_EQ(game.lastSent<CS_SEVEN_TARGET_BUY>(), R"({"day":3,"id":321})") << "a free one is taken at once";
    closeAward(game);

    // Positions count from 0, so 3 is the fourth day, one ahead of the current day.
    tapAndSettle(game, "wt_nodeTemp", 3);
    EXPECT_TRUE(game.shows("Day 4 has not come yet."));
    // The third tab was open until now; changing to the first day must return to the tasks.
    tapAndSettle(game, "wt_nodeTemp", 0);
    EXPECT_TRUE(game.isVisible("pgv_tasks")) << "another day begins with its first tab";
}

}  // namespace
