/*
 * Covers the activity pages that list goals, packs or days to be claimed. The scenarios at the top
 * just bring a page up in its first state, while the tests go on to claim, pay or push progress
 * packets and then read the order, wording and state of the entries. Both reach a page through
 * openPage, which also clears away the guide's talk, and a claim is followed by closeAward so that
 * the popup does not cover the next tap. Expected requests are compared as JSON, with the activity
 * and the item that was chosen.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/goals/ActivityGoalsScreens.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/guide/GuideScreens.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/PropsScreens.h"
#include "package/rank/RankScreens.h"
#include "package/vip/VIPController.h"
#include "platform/qx/List.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";

// A first visit opens the guide's talk over the page. It is closed here so that callers can tap
// the page itself; a test that wants to see the talk has to open the activity directly.
void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
    Game().UI.closeUI(UI::GuideTalkView);
    game.settle();
}

void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

}  // namespace

SCENARIO(ActivityProgressView) {
    openPage(game, 205);
}
// Several activities use the same screen, so the variant keeps their scenarios apart.
SCENARIO(ActivityProgressView, .variant = "ended") {
    openPage(game, 201);
}
SCENARIO(ActivityProgressView, .variant = "recharge", .season = Season::Spring) {
    openPage(game, 546);
}
SCENARIO(ActivityProgressView, .variant = "few", .season = Season::Winter) {
    openPage(game, 1);
}
SCENARIO(ActivityProgressView, .variant = "merit", .season = Season::Winter) {
    openPage(game, 504);
}
SCENARIO(ActivityProgressTwoView) {
    openPage(game, 6);
}
SCENARIO(ActivityProgressThreeView) {
    openPage(game, 12);
}
SCENARIO(ActivityProgressFourView, .season = Season::Winter) {
    openPage(game, 686);
}
SCENARIO(ActivityQixiFestivalView, .season = Season::Autumn) {
    openPage(game, 650);
}
SCENARIO(ActivityDoubleHoliday, .season = Season::Summer) {
    openPage(game, 719);
}
SCENARIO(ActivityExquisiteView, .season = Season::Autumn) {
    openPage(game, 687);
}
SCENARIO(ActivityBusinessmanGiftView, .season = Season::Winter) {
    openPage(game, 531);
}
SCENARIO(ActivityBusinessmanGiftView, .variant = "silent", .season = Season::Spring) {
    openPage(game, 537);
}

TEST(GoalPages, AGoalIsFollowedReachedAndClaimed) {
    TestGame game({.season = Season::Winter});
    // Opened without openPage, which would close the talk before it could be seen.
    ActivityController::get().openActivityViewById(675);
    game.advance(1);
    EXPECT_TRUE(game.isOpen(UI::GuideTalkView)) << "the first visit";
    openPage(game, 675);
    game.tap(game.findAll("btn_claim").at(0));
    closeAward(game);
    EXPECT_EQ(ActivityController::get().getModel().getRedNum(675), 0);

    // The first goal still open leads to the fast fight. One fight reaches that goal, and the page
    // then counts one red mark again.
    game.tap(game.findAll("btn_go").at(0));
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::OnHookFastFightView)) << game.screenText();
    tapAndSettle(game, "btn_fight");
    // The fight leaves dialogs behind, which have to go before the page is opened anew.
    Game().UI.closeAllDialogOpenUI();
    openPage(game, 675);
    EXPECT_FALSE(game.isOpen(UI::GuideTalkView));
    EXPECT_EQ(ActivityController::get().getModel().getRedNum(675), 1);
    game.tap("btn_claim");
    closeAward(game);
    EXPECT_EQ(textsOf(game, "lab_goal").back(), "Heroes recruited: 1") << "claimed goals sink to the end";
    EXPECT_EQ(ActivityController::get().getModel().getRedNum(675), 0);
}

TEST(GoalPages, ARankingThatHasEndedClosesAllItsGoals) {
    TestGame game;
    openPage(game, 201);
    // All three goals say that they have ended, and no claim button remains, whatever progress was
    // made.
    EXPECT_THAT(textsOf(game, "btn_rest"), ElementsAre("Ended", "Ended", "Ended"));
    EXPECT_TRUE(game.findAll("btn_claim").empty());
    tapAndSettle(game, "wt_ranking.btn_award");
    EXPECT_TRUE(game.isOpen(UI::ActivityRankAwardView));
    Game().UI.closeUI(UI::ActivityRankAwardView);
    tapAndSettle(game, "btn_rank");
    EXPECT_TRUE(game.isOpen(UI::RankActivityView));
}

TEST(GoalPages, SomeActivitiesWordTheirGoalsUnlikeOthers) {
    TestGame game({.season = Season::Winter});
    openPage(game, 1);
    // Activity 1 writes the progress into the goal's text and uses the progress label for what is
    // left. Activity 7 keeps the plain "0/1" and offers a way to go there.
    EXPECT_EQ(textsOf(game, "lab_goal").front(), "Heroes recruited: 5 (5/5)");
    EXPECT_THAT(textsOf(game, "lab_progress"), ElementsAre("Left: 86", "Left: 20")) << "also once it is reached";
    EXPECT_EQ(game.text("btn_rest"), "Claim");
    EXPECT_TRUE(game.findAll("btn_go").empty());
    openPage(game, 7);
    EXPECT_THAT(textsOf(game, "lab_progress"), ElementsAre("0/1"));
    EXPECT_EQ(game.findAll("btn_go").size(), 1u);
}

TEST(GoalPages, AnArrowBeneathTheListSaysThatItGoesOn) {
    TestGame game;
    openPage(game, 205);
    // The arrow belongs to the hall around the page, so it is looked up there and not in the page.
    const auto hall = Game().UI.getOpenUI(findActivityHall(ActivityType::ActivityHall)->screen);
    const auto isShown = [&] {
        // The arrow fades, so half a second passes before its alpha is read.
        game.advance(0.5);
        return hall->find("img_arrow")->getAlpha() > 0;
    };
    // Replaces the goals of activity 205 by as many new ones as asked for, with ids from 1. Two
    // fit into the list and twelve do not.
    const auto show = [&](int count) {
        ActivityGoals goals;
        for (int id = 1; id <= count; ++id) goals.push_back({.id = id, .max_progress = 10});
        game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{205, 0, goals});
    };
    show(2);
    EXPECT_FALSE(isShown());
    show(12);
    EXPECT_TRUE(isShown());
    // At the end of the list nothing more lies beneath, so the arrow goes although there are still
    // twelve goals.
    game.find<List>("pgv1")->jumpToBottom();
    EXPECT_FALSE(isShown());
}

TEST(GoalPages, APaymentRaisesTheRechargeTotal) {
    TestGame game({.season = Season::Spring, .settings = kAndroid});
    openPage(game, 546);
    EXPECT_EQ(game.text("lab_charge"), "Topped up today: ¥0");
    // A goal counts as a single step that is either done or not, so its label does not show the
    // amount of money.
    EXPECT_THAT(textsOf(game, "lab_progress"), testing::Each("0/1")) << "of one step, whatever the goal asks";
    EXPECT_EQ(game.findAll("btn_claim").size(), 0u);
    // This payment adds ¥30 to the day's total, which is enough for two of the goals at once.
    VIPController::get().sendPayByPayIDItemType(472);
    game.advance(1);
    EXPECT_EQ(game.text("lab_charge"), "Topped up today: ¥30");
    EXPECT_EQ(game.findAll("btn_claim").size(), 2u);
}

TEST(GoalPages, PacksAreInTheOrderOfTheirPage) {
    TestGame game;
    // Progress is set to the id, so the "Left" label tells which pack stands where. The pairs in
    // param_list are a key and its value: key 3 holds the place in the order, and key 2 is 0.99
    // more than the id, so that a price label can be traced to its pack as well.
    const auto pack = [](int id, double price, double order, ITEM_AWARD_STATE state) {
        return ActivityProgressVo{.id = id,
                                  .cur_progress = id,
                                  .state = state,
                                  .param_list = {{1, price}, {2, 0.99 + id}, {3, order}, {10, 401}}};
    };
    openPage(game, 12);
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{
        12, 0, {pack(1, 0, 1, Got), pack(2, 6, 2, Got), pack(3, 6, 102, NotGet), pack(4, 0, 3, CanGet)}});
    // Pack 1 has the lowest order number but is free and already Got, so it falls behind packs 2
    // and 4. Pack 3, with order 102, stays last.
    EXPECT_THAT(textsOf(game, "lab_limit"), ElementsAre("Left: 2", "Left: 4", "Left: 1", "Left: 3"));
    // The second button belongs to pack 4, which is free and waiting, so the tap sends a claim for
    // item 4.
    game.tap(game.findAll("btn_buy").at(1));
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":12,"itemId":4})");
    EXPECT_TRUE(game.findAll("btn_buy").at(0)->isEnabledInTree()) << "only the first state closes an offer";
    EXPECT_FALSE(game.findAll("btn_buy").at(3)->isEnabledInTree());

    openPage(game, 6);
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{6, 0, {pack(1, 9, 3, CanGet), pack(2, 9, 1, Got)}});
    // On this page order 1 comes before order 3 even though that pack is Got. The label shows key
    // 2, 0.99 + 2 = 2.99, and not the 9 under key 1.
    EXPECT_THAT(textsOf(game, "lab_price"), ElementsAre("¥2.99", "¥1.99"));
}

TEST(QixiFestival, PacksAreSoldForMoneyAndForDiamonds) {
    TestGame game({.season = Season::Autumn, .settings = kAndroid});
    openPage(game, 650);
    game.tap("btn_login_reward");
    closeAward(game);
    EXPECT_FALSE(game.isVisible("btn_login_reward"));

    // This pack costs diamonds and asks for confirmation first. The other one is paid for with
    // money and goes through without that question.
    game.tap("wt_pack2.btn_buy");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":650,"itemId":2})");
    closeAward(game);
    EXPECT_EQ(game.text("wt_pack2.lab_price"), "Sold out");

    EXPECT_EQ(game.text("wt_pack1.lab_limit"), "Bought: 0/2");
    game.tap("wt_pack1.btn_buy");
    game.advance(1);
    EXPECT_EQ(game.text("wt_pack1.lab_limit"), "Bought: 1/2");
    // Here key 2 is in hundredths: 650 becomes ¥6.5.
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_UPDATE{650, 0, {{.id = 1, .cur_progress = 1, .param_list = {{2, 650}}}}});
    EXPECT_EQ(game.text("wt_pack1.lab_price"), "¥6.5");
}

TEST(DayTrack, ThePlayerClaimsTheDayThatHeHasChosen) {
    TestGame game({.season = Season::Summer});
    openPage(game, 719);
    EXPECT_EQ(game.text("labDay"), "Day 4");
    // The title is just a label inside the day's entry, so the tap goes to its parent. Index 2 is
    // the third day.
    game.tap(game.findAll("labTitle").at(2)->getParentWidget());
    EXPECT_EQ(game.text("labDay"), "Day 3");
    game.tap("btnGet");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":719,"itemId":3})");
    closeAward(game);
    EXPECT_EQ(game.text("labDay"), "Day 3") << "the choice stays";
    // The day is still chosen but already claimed, so this tap brings a message and no second
    // award.
    game.tap("btnGet");
    EXPECT_TRUE(game.shows("You have claimed this day's reward."));
}

TEST(DayTrack, ThePageChoosesTheLastDayThatWaits) {
    TestGame game({.season = Season::Autumn});
    openPage(game, 687);
    EXPECT_THAT(textsOf(game, "lab_itemCount"), testing::Contains("1")) << "a single piece";
    // Days 3 and 2 both wait. The page starts with the later one and moves to the earlier once
    // that is claimed, with no tap on a day in between.
    for (const char* day : {"3", "2"}) {
        game.tap("btnGet");
        // Doubled braces stand for single ones in the format string, so just the day is filled in.
        EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), fmt::format(R"({{"activityId":687,"itemId":{}}})", day));
        closeAward(game);
    }
    EXPECT_EQ(game.text("btnGet"), "Already claimed") << "the last that was reached";
}
