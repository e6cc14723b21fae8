/*
 * Covers the gift and recharge activities, from the first charge and packs of chosen items to
 * codes and awards for time online. The scenarios open a view in the state to be drawn; the tests
 * follow a reward from its red dot or notice through the tap to the request sent and the change on
 * screen. Where the server's own answer would get in the way, it is told to ignore a request and
 * the test pushes the state itself. An expected lastSent of "" means that no such message has gone
 * out.
 */
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/gift/OptionalGiftProtocol.h"
#include "package/activity/gift/OptionalGiftScreens.h"
#include "package/activity/invite/ActivityInviteController.h"
#include "package/activity/invite/ActivityInviteProtocol.h"
#include "package/activity/invite/ActivityInviteScreens.h"
#include "package/activity/invite/model/ActivityInviteModel.h"
#include "package/activity/online/ActivityOnlineController.h"
#include "package/activity/online/ActivityOnlineProtocol.h"
#include "package/activity/online/ActivityOnlineScreens.h"
#include "package/activity/online/model/ActivityOnlineModel.h"
#include "package/activity/recharge/ActivityRechargeController.h"
#include "package/activity/recharge/ActivityRechargeProtocol.h"
#include "package/activity/recharge/ActivityRechargeScreens.h"
#include "package/activity/recharge/model/ActivityRechargeModel.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/login/LoginProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/vip/VIPProtocol.h"
#include "package/vip/VIPScreens.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using enum ITEM_AWARD_STATE;
using testing::ElementsAre;

SCENARIO(ActivityFirstChargeView) {
    ActivityRechargeController::get().openActivityFirstChargeView();
}
SCENARIO(ActivityFirstChargeView, .variant = "week") {
    Game().UI.openUI(UI::ActivityFirstChargeView, {.tabIndex = 2});
}
SCENARIO(ActivityDailyChargeView) {
    ActivityRechargeController::get().openDailyChargeView();
}
SCENARIO(ActivitySevenChargeView) {
    ActivityController::get().openActivityViewById(17);
}
SCENARIO(ActivityWishLishView, .season = Season::Spring) {
    ActivityController::get().openActivityViewById(571);
}
SCENARIO(OptionalItemView, .season = Season::Winter) {
    ActivityController::get().openActivityViewById(691);
}
// The first tap opens the item view for a pack, the second picks an item, so that the view is
// drawn with a choice made.
SCENARIO(OptionalItemDetailView, .season = Season::Spring) {
    ActivityController::get().openActivityViewById(571);
    game.settle();
    tapAndSettle(game, "btnOptional", 1);
    game.tap("wt_choice");
}
SCENARIO(ActivitySuperValueGiftPackageView, .season = Season::Summer) {
    ActivityController::get().openActivityViewById(568);
}
SCENARIO(ActivityInviteCodeView) {
    ActivityController::get().openActivityViewById(15);
}
SCENARIO(ActivityInviteCodeView, .variant = "friends") {
    ActivityController::get().openActivityViewById(15);
    game.settle();
    game.tap("sc_tab2");
}
SCENARIO(ActivityKeyView) {
    ActivityController::get().openActivityViewById(16);
}
SCENARIO(ActivityBhksView, .season = Season::Games) {
    ActivityController::get().openActivityViewById(656);
}
// The same view serves two activities: 656 above and 697 here, each in a season of its own.
SCENARIO(ActivityBhksView, .variant = "beauty", .season = Season::Summer) {
    ActivityController::get().openActivityViewById(697);
}
SCENARIO(ActivityOnlineAwardView) {
    ActivityOnlineController::get().openOnlineAwardView();
}
// Waiting before the view opens lets an award come due; the test of the online awards below counts
// on the same 60.
SCENARIO(ActivityOnlineAwardView, .variant = "due") {
    game.advance(60);
    ActivityOnlineController::get().openOnlineAwardView();
}
SCENARIO(ActivityDownloadGiftView) {
    ActivityInviteController::get().openDownloadGiftView();
}
SCENARIO(ActivityRealNameGiftView) {
    ActivityInviteController::get().openRealNameGiftView();
}
SCENARIO(ActivityVIPQQService) {
    ActivityInviteController::get().getModel().setVIPQQData(
        {"vip@vantrelle.example", "https://vantrelle.example", 500});
    ActivityInviteController::get().openVIPQQServiceView();
}

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";

std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

// Uses EXPECT, so a missing award view is reported and the test goes on. The last settle lets the
// view below redraw before it is looked at.
void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

/// Through the payment that a button has started.
void finishPayment(TestGame& game) {
    // The goods come before the end of the payment: the award view is closed first, then btn_ok is
    // tapped.
    game.advance(1);
    closeAward(game);
    tapAndSettle(game, "btn_ok");
}

// On the second tab btn_charge does three things in turn: it leads to the recharge screen while
// the sum is short, claims once it is reached, and after that only tells the player to come back
// tomorrow.
TEST(FirstCharge, IsReachedByRechargingAndClaimedDayByDay) {
    TestGame game({.settings = kAndroid});
    tapAndSettle(game, iconOf(Func_ID_FirstCharge));
    tapAndSettle(game, "btn2");
    EXPECT_TRUE(game.shows("You have topped up ¥60"));
    tapAndSettle(game, "btn_charge");
    EXPECT_FALSE(game.isOpen(UI::ActivityFirstChargeView));
    EXPECT_TRUE(game.isOpen(UI::VIPView));

    game.tapText("Top Up");
    game.settle();
    // The 60 topped up at the start and these 68 make the 128 expected below, which is enough for
    // the second tab's award.
    game.tapText("¥68");
    game.advance(1);
    tapAndSettle(game, "btn_ok");
    Game().UI.closeAllDialogOpenUI();
    game.settle();
    tapAndSettle(game, iconOf(Func_ID_FirstCharge));
    tapAndSettle(game, "btn2");
    EXPECT_TRUE(game.shows("You have topped up ¥128")) << game.screenText();
    EXPECT_TRUE(hasRedDot(game.find("btn2")));
    game.tap("btn_charge");
    EXPECT_EQ(game.lastSent<CS_GET_CHARGE_AWARD>(), R"({"index":2})");
    closeAward(game);
    EXPECT_EQ(game.findAll("img_receive").size(), 1u);
    EXPECT_FALSE(hasRedDot(game.find("btn2")));
    tapAndSettle(game, "btn_charge");
    EXPECT_TRUE(game.shows("Come back tomorrow")) << "the next day is not open yet";
}

TEST(DailyCharge, OpensAtTheHighestRewardThatWaitsAndStaysThere) {
    TestGame game;
    // Without this, the server's answer to the page's request could replace the states pushed
    // below.
    game.server().ignore<CS_DAILY_PAY_INFO>();
    const ActivityRechargeModel& model = ActivityRechargeController::get().getModel();
    // The second value tells whether the page has been looked at: with nothing to get, 0 still
    // gives a red dot and 1 takes it away.
    game.push(SC_DAILY_PAY_AWARD_STATE{NotGet, 0});
    EXPECT_TRUE(model.isShowDailyChargeRedDot()) << "it has not been looked at";
    game.push(SC_DAILY_PAY_AWARD_STATE{NotGet, 1});
    EXPECT_FALSE(model.isShowDailyChargeRedDot());

    tapAndSettle(game, iconOf(Func_ID_DailyCharge));
    // Both rewards wait, and the page picks 2, the higher, by itself. When 2 turns to Got the page
    // stays there, although 1 can still be claimed; it takes the tap on sc_award1 to move it.
    game.push(
        SC_DAILY_PAY_INFO{{{.id = 1, .total_pay = 60, .state = CanGet}, {.id = 2, .total_pay = 300, .state = CanGet}}});
    game.tap("btn_get");
    EXPECT_EQ(game.lastSent<CS_DAILY_PAY_GET_AWARD>(), R"({"id":2})");
    game.push(
        SC_DAILY_PAY_INFO{{{.id = 1, .total_pay = 60, .state = CanGet}, {.id = 2, .total_pay = 300, .state = Got}}});
    tapAndSettle(game, "btn_get");
    EXPECT_TRUE(game.shows("Already claimed"));
    game.tap("sc_award1");
    game.tap("btn_get");
    EXPECT_EQ(game.lastSent<CS_DAILY_PAY_GET_AWARD>(), R"({"id":1})");
}

// Begun a day and a half ago, the activity is in its second day, so the page opens there, with
// 0/12 and a disabled button. The daily award can be claimed all the same, as itemId 1.
TEST(SevenCharge, BeginsWithTheDayThatRunsAndFollowsIt) {
    TestGame game;
    ActivityController::get().openActivityViewById(17);
    game.settle();
    EXPECT_TRUE(game.shows("0/12")) << "it began a day and a half ago";
    EXPECT_FALSE(game.find("btn_get")->isEnabledInTree());
    game.tap("wt_daily_award");
    game.tap("btn_get");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":17,"itemId":1})");
    closeAward(game);
    EXPECT_FALSE(game.find("btn_get")->isEnabledInTree()) << "an update redraws the chosen day too";
    game.tap("wt_seventh_award");
    EXPECT_TRUE(game.shows("0/98"));
}

TEST(OptionalGifts, AnItemIsChosenForEachSlotAndBoughtWithThePack) {
    TestGame game({.season = Season::Winter, .settings = kAndroid});
    ActivityController::get().openActivityViewById(691);
    game.settle();
    tapAndSettle(game, "btnOptional");
    // Nothing is chosen yet, so the player cannot go on. With two slots to fill, the button reads
    // Next at the first and OK at the second, where it also closes the view.
    EXPECT_FALSE(game.find("btnNext")->isEnabledInTree());
    tapAndSettle(game, "wt_choice", 1);
    EXPECT_EQ(game.text("btnNext"), "Next");
    tapAndSettle(game, "btnNext");
    tapAndSettle(game, "wt_choice", 2);
    EXPECT_EQ(game.text("btnNext"), "OK");
    tapAndSettle(game, "btnNext");
    EXPECT_FALSE(game.isOpen(UI::OptionalItemDetailView));
    EXPECT_EQ(game.findAll("imgTag").size(), 2u);

    tapAndSettle(game, "btnBuy");
    EXPECT_EQ(game.server().received<CS_GET_PRIVATE_BUY_GIFT_INFO>().size(), 1u);
    finishPayment(game);
    // The one btnOptional left belongs to another pack: the sold-out one loses its button and the
    // tags of the two items chosen for it.
    EXPECT_EQ(game.findAll("btnOptional").size(), 1u) << "the pack is sold out";
    EXPECT_TRUE(game.findAll("imgTag").empty());
    EXPECT_TRUE(game.shows("Sold out"));
}

TEST(OptionalGifts, AFreePackIsClaimedWithWhatIsAllowed) {
    TestGame game({.season = Season::Spring});
    ActivityController::get().openActivityViewById(571);
    game.settle();
    EXPECT_TRUE(hasRedDot(game.find("btnOptional")));
    tapAndSettle(game, "btnOptional");
    EXPECT_EQ(game.findAll("wt_choice").size(), 3u) << "the fourth is for a higher level";
    // Takes the first item for both slots. The second btnNext already sends the claim, with the
    // choices in the order of the slots; a free pack needs no tap on btnBuy.
    for (int slot = 1; slot <= 2; ++slot) {
        tapAndSettle(game, "wt_choice");
        tapAndSettle(game, "btnNext");
    }
    EXPECT_EQ(game.lastSent<CS_GET_PRIVATE_BUY_FREE_AWARD>(),
              R"({"activityId":571,"giftId":7,"choices":[{"type":1,"value":10403},{"type":2,"value":11003}]})");
    closeAward(game);
    EXPECT_FALSE(hasRedDot(game.find("btnOptional")));
}

TEST(SuperValueGift, IsBoughtOnceForDiamonds) {
    TestGame game({.season = Season::Summer});
    ActivityController::get().openActivityViewById(568);
    game.settle();
    // The price is 388: at 387 the button offers a top-up and, once that is cancelled, nothing has
    // been sent; at 388 it asks for confirmation and buys.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 387);
    tapAndSettle(game, "btn_buy");
    EXPECT_TRUE(game.shows("Top up now?"));
    game.tapText("Cancel");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_GOLD_SUPER_GIFT_BUY>(), "");
    setPlayer(game, AttributeDefine::KING_DIAMOND, 388);
    tapAndSettle(game, "btn_buy");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_GOLD_SUPER_GIFT_BUY>(), R"({"activityId":568})");
}

TEST(InviteCode, IsCopiedOnceItIsThereAndItsTasksAreClaimed) {
    TestGame game;
    // Keeps the server from delivering the code, so that the copy button can first be seen
    // disabled.
    game.server().ignore<CS_ACTIVITY_YUNYING_THEME_INFO>();
    ActivityController::get().openActivityViewById(15);
    game.settle();
    EXPECT_FALSE(game.find("btn_copy")->isEnabledInTree());
    const auto task = [](int id, ITEM_AWARD_STATE state) { return ActivityProgressVo{.id = id, .state = state}; };
    // The tasks arrive as 1, 2, 3, 4 and are shown as 3, 4, 2, 1: claimable, then unfinished, then
    // claimed. AgainGet counts as claimable just like CanGet, so the first btn_claim sends 3. The
    // empty second list is why the other tab says that nobody has entered the code.
    game.push(SC_REFERRAL_CODE_INFO{{task(1, Got), task(2, NotGet), task(3, AgainGet), task(4, CanGet)}, {}, "LOTUS7"});
    tapAndSettle(game, "btn_copy");
    EXPECT_TRUE(game.shows("Your code is copied."));
    EXPECT_THAT(textsOf(game, "wt_goalState"),
                ElementsAre("(0/0)\nClaim", "(0/0)\nClaim", "(0/0)\nNot yet", "(0/0)\nClaimed"));
    game.tap("btn_claim");
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":15,"itemId":3})");
    tapAndSettle(game, "sc_tab2");
    EXPECT_TRUE(game.shows("Nobody has entered your code yet."));
}

TEST(GiftCode, IsSentWithoutWhiteSpace) {
    TestGame game;
    ActivityController::get().openActivityViewById(16);
    game.settle();
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("Please enter a gift code."));
    // Spaces and the tab are dropped in the middle as well as at the ends, while upper and lower
    // case are kept.
    game.type("hedit_input", " AB 12\tcd ");
    game.tap("btn_ok");
    EXPECT_EQ(game.lastSent<CS_ACTIVATION_CODE_EXCHANGE>(), R"({"code":"AB12cd"})");
}

TEST(Promotion, LeadsToTheHeroAndToHisQuest) {
    TestGame game({.season = Season::Games});
    ActivityController::get().openActivityViewById(656);
    game.settle();
    tapAndSettle(game, "btn_goto");
    EXPECT_TRUE(game.isOpen({"ActivityCaveMissionView"}));
    ActivityController::get().openActivityViewById(656);
    game.settle();
    tapAndSettle(game, "btn_checkinfo");
    EXPECT_TRUE(game.isOpen(UI::HeroView));
}

TEST(OutsideGifts, AreTakenOnce) {
    TestGame game({.settings = kAndroid});
    // A state with nothing set stands for a gift not yet taken. The icon also needs its module
    // switched on, which the next message does with the 1.
    game.push(SC_DOWNLOAD_GIFT_STATE{});
    game.push(SC_UPDATE_MODULE_LIST{{{Func_ID_DownloadGift, 1}}});
    game.advance(1);
    tapAndSettle(game, iconOf(Func_ID_DownloadGift));
    tapAndSettle(game, "btn_gift");
    EXPECT_FALSE(game.isOpen(UI::ActivityDownloadGiftView));
    EXPECT_TRUE(game.isOpen({"GetItemView"}));
    Game().UI.closeUI({"GetItemView"});
    game.advance(1);
    EXPECT_FALSE(game.isVisible(iconOf(Func_ID_DownloadGift)));
    // The icon is gone, so the view is brought back through the controller. This shows that a
    // second try is turned down by the gift's state and not merely by hiding the icon.
    ActivityInviteController::get().openDownloadGiftView();
    game.settle();
    tapAndSettle(game, "btn_gift");
    EXPECT_TRUE(game.shows("You have taken this gift already."));
}

TEST(VipService, IsOfferedFromTheAmountThatItNames) {
    TestGame game({.settings = kAndroid});
    // One below the limit, then the limit itself: exactly 500 is already enough.
    setPlayer(game, AttributeDefine::KING_PAY_TOTAL_MONEY, 499);
    game.advance(2);
    EXPECT_FALSE(game.isVisible(iconOf(Func_ID_QQService)));
    setPlayer(game, AttributeDefine::KING_PAY_TOTAL_MONEY, 500);
    game.advance(2);
    tapAndSettle(game, iconOf(Func_ID_QQService));
    EXPECT_EQ(game.text("lab_qq"), "vip@vantrelle.example");
}

TEST(OnlineAwards, ComeDueAndAreClaimedInTheirOrder) {
    TestGame game;
    const std::string icon = iconOf(Func_ID_OnlineAward);
    EXPECT_FALSE(game.isVisible(icon + ".img_red"));
    game.advance(60);
    EXPECT_TRUE(game.isVisible(icon + ".img_red"));
    tapAndSettle(game, icon);
    tapAndSettle(game, "wt_item", 1);
    closeAward(game);
    EXPECT_EQ(game.findAll("img_got").size(), 2u);

    // Forgets the claim made above; otherwise lastSent would still return it, and the check for ""
    // would fail although the refused tap sent nothing.
    game.clearSent();
    game.push(SC_ONLINE_REWARDS_STATE{{{.index = 3, .state = CanGet}, {.index = 4, .state = CanGet}}});
    // Widgets are counted from 0, so number 3 is the award with index 4. Award 3 can be claimed
    // too and has to come first.
    tapAndSettle(game, "wt_item", 3);
    EXPECT_TRUE(game.shows("Claim the earlier gift first."));
    EXPECT_EQ(game.lastSent<CS_ONLINE_REWARDS_GET_AWARD>(), "");

    SC_ONLINE_REWARDS_STATE all;
    // Built from the model's own list, so the test needs no fixed number of awards; with each of
    // them Got, the icon has nothing left to offer.
    for (const auto& award : ActivityOnlineController::get().getModel().getOnlineAwardStateList())
        all.list.push_back({.index = award->getIndex(), .state = Got});
    game.push(all);
    Game().UI.closeUI(UI::ActivityOnlineAwardView);
    game.advance(1);
    EXPECT_FALSE(game.isVisible(icon)) << "the icon goes with the last award";
}

}  // namespace
