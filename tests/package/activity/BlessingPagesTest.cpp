/*
 * Plays through the festival pages of a simulated game and checks the texts, notices, red dots and
 * requests that follow a tap. The scenarios bring a screen into one state and check nothing
 * themselves. The tests go on from step to step, so what an early step spends or claims decides
 * what a later one finds. An award view has to be closed before the page beneath is used again.
 * Requests are compared as JSON text, so a changed value or order of fields fails the test.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/exchange/ActivityExchangeScreens.h"
#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/score/BlessingLights.h"
#include "package/activity/score/BlessingScreens.h"
#include "package/common/Holdings.h"
#include "package/props/PropsScreens.h"
#include "package/shop/ShopProtocol.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

namespace {

constexpr int kBlessing = 711, kTree = 574, kWings = 716, kMarket = 604, kAutumn = 649, kWork = 532;

void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.settle();
}

// Fits right after a plain tap, as it first lets time pass for the answer to come and the view to
// open. The check is an EXPECT, so a missing view is noted and the test still goes on.
void closeAward(TestGame& game) {
    game.advance(2);
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

}  // namespace

SCENARIO(ActivityWelkin, .season = Season::Spring) {
    openPage(game, kBlessing);
}
SCENARIO(WishUseItemView, .season = Season::Spring) {
    openPage(game, kBlessing);
    game.tap("wt_wish");
}
SCENARIO(ActivityWishingTreeView, .season = Season::Summer) {
    openPage(game, kTree);
}
SCENARIO(ActivityWishingTreeUseView, .season = Season::Summer) {
    openPage(game, kTree);
    game.tap("wt_box2.lab_caption");
}
SCENARIO(ActivityWingAssembleView, .season = Season::Summer) {
    openPage(game, kWings);
}
// The claim puts a red dot on sc_tab2, so the milestones are shown with one that can be claimed.
SCENARIO(ActivityWingAssembleView, .variant = "milestones", .season = Season::Summer) {
    openPage(game, kWings);
    game.tap("btn_claim");
    closeAward(game);
    tapAndSettle(game, "sc_tab2.btn_up");
}
SCENARIO(ActivityTongQueView, .season = Season::Summer) {
    openPage(game, kMarket);
}
SCENARIO(ActivitySeptemberAndAutumnView, .season = Season::Autumn) {
    openPage(game, kAutumn);
}
SCENARIO(ActivityStartworkView, .season = Season::Spring) {
    openPage(game, kWork);
}

TEST(Blessing, LightsAndTheLimitSayHowManyWishesCanBeMade) {
    TestGame game({.season = Season::Spring});
    openPage(game, kBlessing);
    // The index counts from zero: 1 is the second wish, which goes out as wishId 2 and has its
    // times at position 1.
    tapAndSettle(game, "wt_wish", 1);
    game.tap("btn_max");
    EXPECT_EQ(game.text("lab_count"), "3") << "ten lights, three for each";
    // Ten lights at three each pay for 3 wishes with one light over. One wish less makes 2, hence
    // the cost of 6 out of 10.
    game.tap("btn_minus");
    EXPECT_EQ(game.text("rlab_cost"), "Lights: 6/10");
    EXPECT_EQ(game.text("lab_total"), "10");
    game.tap("btn_use");
    EXPECT_EQ(game.lastSent<CS_YUNYING_BLESSING_WISH>(), R"({"activityId":711,"wishId":2,"count":2})");
    closeAward(game);
    EXPECT_EQ(textsOf(game, "lab_times").at(1), "Wished: 2");

    tapAndSettle(game, "wt_wish", 2);
    EXPECT_TRUE(game.shows("This wish has been made often enough today."));
    // Six of the ten lights are spent by now. The four left do not pay for one wish of this kind,
    // so the count is 0.
    tapAndSettle(game, "wt_wish", 4);
    EXPECT_EQ(game.text("lab_count"), "0");
    // Without this the wish made above would still be in the list, and the check for an empty one
    // would fail.
    game.clearSent();
    game.tap("btn_use");
    EXPECT_TRUE(game.shows("You have too few lights."));
    EXPECT_TRUE(game.sent<CS_YUNYING_BLESSING_WISH>().empty());
    game.settle();

    tapAndSettle(game, "wt_box5");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
    tapAndSettle(game, "btn_sure");
    game.tap("wt_box4");
    closeAward(game);
    EXPECT_FALSE(hasRedDot(game.find("wt_box4")));
}

TEST(WishingTree, LeadsToMoreLights) {
    TestGame game({.season = Season::Summer});
    openPage(game, kTree);
    tapAndSettle(game, "wt_box2.lab_caption");
    game.tap("btn_max");
    EXPECT_EQ(game.text("lab_count"), "3");
    game.tap("btn_use");
    closeAward(game);
    EXPECT_EQ(game.text("wt_box2.lab_num"), "15");
    EXPECT_EQ(game.text("wt_box2.lab_progress"), "Progress 3/20");
    EXPECT_EQ(Holdings::count(kTreeLight), 1);

    // One light is left, and the view still offers a count of 1. Using it opens the view of the
    // sources instead of sending a second request, so the number of requests stays at 1.
    tapAndSettle(game, "wt_box2.lab_caption");
    EXPECT_EQ(game.text("lab_count"), "1");
    game.tap("btn_use");
    game.settle();
    EXPECT_EQ(game.sent<CS_YUNYING_BLESSING_WISH>().size(), 1u);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
}

TEST(WingAssemble, AMilestoneNeedsAPick) {
    TestGame game({.season = Season::Summer});
    openPage(game, kWings);
    EXPECT_FALSE(hasRedDot(game.find("sc_tab2")));
    game.tap("btn_claim");
    closeAward(game);
    EXPECT_TRUE(hasRedDot(game.find("sc_tab2")));
    tapAndSettle(game, "sc_tab2.btn_up");
    // What is claimed stands at the end: 20 is claimed already, and once 100 is claimed too it
    // follows behind 20.
    EXPECT_THAT(textsOf(game, "lab_need"), ElementsAre("100", "160", "240", "20"));
    game.tap("btn_claim");
    EXPECT_TRUE(game.shows("Pick one of the rewards first."));
    // The marks of the whole page are counted, so the checks below compare with this number and
    // not with zero.
    const std::size_t marked = game.findAll("img_chosen").size();
    game.longPress(game.findAll("wt_choice").at(1));
    game.settle();
    EXPECT_EQ(game.findAll("img_chosen").size(), marked) << "a long press only explains";
    game.tapAt({360, 1240});
    game.settle();
    game.tap(game.findAll("wt_choice").at(1));
    EXPECT_EQ(game.findAll("img_chosen").size(), marked + 1);
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_YUNYING_GATHERING_TARGET_AWARD>(), R"({"activityId":716,"targetId":2,"tid":11102})");
    closeAward(game);
    EXPECT_THAT(textsOf(game, "lab_need"), ElementsAre("160", "240", "20", "100"));
}

TEST(FestivalPages, ClaimWhatIsReachedAndExplainTheRest) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kAutumn);
    EXPECT_EQ(game.text("wt_box1.lab_day"), "Day 2");
    tapAndSettle(game, "wt_box1.rlab_goal");
    EXPECT_TRUE(game.shows("Already claimed"));
    tapAndSettle(game, "wt_box3.rlab_goal");
    EXPECT_TRUE(game.shows("This wish is still to be fulfilled."));
    game.tap("wt_box2.wt_icon");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":649,"itemId":2})");
    closeAward(game);
    EXPECT_TRUE(game.isVisible("wt_box2.img_claimed"));
}

TEST(FestivalPages, AMissedGiftCannotBeClaimed) {
    TestGame game({.season = Season::Spring});
    openPage(game, kWork);
    // The first pair is spelled out because it alone gives the list its element type; the braced
    // ones after it are then built as the same pair.
    for (const auto& [gift, notice] : {std::pair("wt_gift1", "You have claimed this gift."),
                                       {"wt_gift2", "The time for this gift has passed."},
                                       {"wt_gift4", "The goal of this gift is not reached yet."}}) {
        tapAndSettle(game, gift);
        EXPECT_TRUE(game.shows(notice));
    }
    EXPECT_TRUE(game.sent<CS_ACTIVITY_YUNYING_AWARD>().empty());
    game.tap("wt_gift3");
    closeAward(game);
    EXPECT_TRUE(game.isVisible("wt_gift3.img_claimed"));
}

TEST(TongQue, SellsAsLongAsTheMoneyLasts) {
    TestGame game({.season = Season::Summer});
    openPage(game, kMarket);
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_HIT>().size(), 1u);
    EXPECT_EQ(textsOf(game, "rlab_limit").at(3), "Bought: 0/3");
    tapAndSettle(game, "wt_item", 2);
    EXPECT_TRUE(game.shows("You do not have enough diamonds."));
    EXPECT_TRUE(game.sent<CS_SHOP_BUY>().empty());

    // The shop's own record allows three a day, and the label must not take that over. With one
    // item in the list, the first label found is the one that matters.
    game.push(SC_SHOP_INFO{
        .id = SHOP_TYPE{49},
        .list = {{.id = 1, .pay_type = MoneyType::Diamond, .price = 10, .tid = 11003, .num = 1, .limit_day = 3}}});
    EXPECT_EQ(game.text("rlab_limit"), "Bought: 0/0") << "only the limit of the event counts";
}
