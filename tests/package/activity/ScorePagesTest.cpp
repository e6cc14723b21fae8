#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/score/ActivityScoreScreens.h"
#include "package/common/Holdings.h"
#include "package/link/LinkController.h"
#include "package/onhook/OnHookEvents.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

namespace {

constexpr int kIncense = 84001, kFlowerCoin = 84002;

// Gives the page a second to appear before the caller taps on it.
void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// Two seconds cover an opening chest as well as a plain claim. A missing award window is reported
// without ending the test.
void closeAward(TestGame& game) {
    game.advance(2);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

}  // namespace

SCENARIO(ActivityDragonBlessView, .season = Season::Spring) {
    openPage(game, 551);
}
SCENARIO(ActivityDragonBlessView, .variant = "tasks", .season = Season::Spring) {
    openPage(game, 551);
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ActivityHegemonyView, .season = Season::Autumn) {
    openPage(game, 556);
}
SCENARIO(ActivityHegemonyView, .variant = "total", .season = Season::Summer) {
    openPage(game, 575);
    tapAndSettle(game, "sc2.btn_up");
}
SCENARIO(ActivityBlossomWithRichesView, .season = Season::Autumn) {
    openPage(game, 666);
}
// Event 688 is past its running time and offers btnGo to open boxes; event 666 still runs and
// hides that button.
SCENARIO(ActivityBlossomWithRichesView, .variant = "over", .season = Season::Autumn) {
    openPage(game, 688);
}
SCENARIO(ActivityBlossomWithRichesTaskView, .season = Season::Autumn) {
    openPage(game, 666);
    game.tap("btnGetScore");
}
SCENARIO(ActivityBlossomWithRichesGiftBoxPreviewView, .season = Season::Autumn) {
    openPage(game, 666);
    game.tap("btn_more");
}
SCENARIO(ActivityBlossomWithRichesBuyView, .season = Season::Autumn) {
    openPage(game, 688);
    game.tap("btnGo");
}

TEST(DragonBless, IncenseRunsOutAndTasksOpenAChest) {
    TestGame game({.season = Season::Spring});
    LinkController::get().openView(LinkId::DragonBless);
    game.advance(1);
    // Each blessing burns five incense, from 7 down to 2 in the second round. Two cannot pay for a
    // third, so the next tap brings only a message and the count of requests stays at two.
    for (int left : {7, 2}) {
        game.tap("btn_lottery");
        closeAward(game);
        EXPECT_EQ(Holdings::count(kIncense), left);
    }
    game.tap("btn_lottery");
    EXPECT_TRUE(game.shows("The dragon wants more incense."));
    EXPECT_EQ(game.sent<CS_YUNYING_DRAGON_BLESSING_BLESSING>().size(), 2u);
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));

    tapAndSettle(game, "sc_tab2.btn_up");
    // With too little incense left for a blessing, the first tab has nothing more to offer and
    // loses its dot.
    EXPECT_FALSE(hasRedDot(game.find("sc_tab1")));
    game.tap("btn_claim");
    closeAward(game);
    EXPECT_EQ(game.text("lab_curPoint"), "Points: 60");
    game.tap("wt_box2.wt_chest");
    closeAward(game);
    EXPECT_EQ(game.lastSent<CS_YUNYING_DRAGON_BLESSING_BOX_AWARD>(), R"({"activityId":551,"boxId":2})");
    // The same tap that claimed the chest now opens a preview, so no second claim is made.
    game.tap("wt_box2.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::AwardPreview)) << "a claimed one shows what it held";
}

TEST(Hegemony, DailyTasksCountForTheDayAndForTheEvent) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 556);
    game.tap("wt_box2.wt_chest");
    closeAward(game);
    game.tap("btn_claim");
    closeAward(game);
    // The score of the day and that of the event are separate: one claim leaves them at 220 and
    // 670.
    EXPECT_EQ(game.text("lab_myScore"), "220");
    EXPECT_EQ(game.text("lab_totleScore"), "670");
    EXPECT_FALSE(hasRedDot(game.find("sc1")));
    tapAndSettle(game, "sc2.btn_up");
    // The 670 points reach 500, which stands first and is claimed below as target 2. The goals of
    // 1000 and 2000 follow, and 200 comes last although it is the smallest.
    EXPECT_THAT(textsOf(game, "lab_goal"), ElementsAre("500", "1000", "2000", "200"));
    game.tap("btn_rest");
    EXPECT_TRUE(game.shows("Your score is still too low."));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_YUNYING_DYNASTY_TARGET_AWARD>(), R"({"activityId":556,"targetId":2})");
    closeAward(game);
    EXPECT_FALSE(hasRedDot(game.find("sc2")));
}

TEST(RichFlowers, BloomWhileTheEventRuns) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 666);
    EXPECT_EQ(game.text("labTaskTips"), "20 flower coins open the Box of Office");
    EXPECT_FALSE(game.isVisible("btnGo"));
    const Vec2 from = game.find("wt_touch")->getScreenRect().center();
    // A drag must go beyond 50 units to turn to another box: -50 stays, -51 moves on to the next,
    // and 60 comes back. Each step starts from where the one before it ended.
    for (const auto& [way, shown] : {std::pair(-50, "20 flower coins open the Box of Office"),
                                     {-51, "30 flower coins open the Box of Long Life"},
                                     {60, "20 flower coins open the Box of Office"}}) {
        game.drag(from, from + Vec2(way, 0));
        game.settle();
        EXPECT_EQ(game.text("labTaskTips"), shown) << way;
    }
    game.tap(game.findAll("btn_award_anim").at(1));
    EXPECT_EQ(game.lastSent<CS_YUNYING_RICH_FLOWER_TARGET_AWARD>(), R"({"activityId":666,"targetId":2})");
    closeAward(game);
    // The third award is not reached yet, so the tap shows its contents in place of claiming it.
    game.tap(game.findAll("btn_award_anim").at(2));
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
    Game().UI.closeUI(UI::WishAwardView);

    tapAndSettle(game, "btnGetScore");
    game.tap("btn_claim");
    closeAward(game);
    EXPECT_TRUE(game.shows("Flower coins gathered: 110"));
    game.tap("btn_go");
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityBlossomWithRichesTaskView)) << "it makes way for the task";
}

TEST(RichFlowers, OpenTheirBoxesOnceTheEventIsOver) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 688);
    game.tap("btnGetScore");
    EXPECT_TRUE(game.shows("The tasks are closed."));
    tapAndSettle(game, "btnGo");
    // The most that can be opened is 3. Adding one more changes nothing, taking one off gives 2,
    // and at 20 coins each the total is 40.
    game.tap("btn_max");
    EXPECT_EQ(game.text("lab_count"), "3");
    game.tap("btn_add");
    game.tap("btn_minus");
    EXPECT_EQ(game.text("lab_total"), "40");
    game.tap("btn_buy");
    closeAward(game);
    EXPECT_EQ(game.lastSent<CS_YUNYING_RICH_FLOWER_EXCHANGE_AWARD>(), R"({"activityId":688,"boxId":3,"count":2})");
    // Of the coins 20 are left, so 60 were held, just enough for the maximum of three.
    EXPECT_EQ(Holdings::count(kFlowerCoin), 20);

    const Vec2 from = game.find("wt_touch")->getScreenRect().center();
    game.drag(from, from + Vec2(-60, 0));
    game.settle();
    // The remaining 20 coins do not cover the next box.
    game.tap("btnGo");
    EXPECT_TRUE(game.shows("You do not have enough for this."));
    game.drag(from, from + Vec2(-60, 0));
    game.settle();
    // One box further the refusal has another reason: its flower must have bloomed, whatever the
    // number of coins.
    game.tap("btnGo");
    EXPECT_TRUE(game.shows("Its flower has yet to bloom."));
}
