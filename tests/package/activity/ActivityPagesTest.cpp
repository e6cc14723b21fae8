#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/signin/ActivitySignInController.h"
#include "package/activity/signin/ActivitySignInProtocol.h"
#include "package/activity/signin/ActivitySignInScreens.h"
#include "package/activity/signin/model/ActivitySignInModel.h"
#include "package/activity/view/ActivityViewMaster.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideScreens.h"
#include "package/props/PropsScreens.h"
#include "standin/PhoneSdk.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/Scenario.h"
#include "support/Steps.h"

SCENARIO(ActivitySigninView) {
    ActivityController::get().openWelfareView(10);
}
SCENARIO(LoginSevenDayView) {
    ActivitySignInController::get().openLoginSevenDay();
}
SCENARIO(ActivityDaXiaoQiaoSkinBag, .season = Season::Summer) {
    ActivityController::get().openActivityViewById(606);
}
SCENARIO(ActivityExpertSummonHero, .season = Season::Summer) {
    ActivityController::get().openActivityViewById(602);
}
// The same screen is registered a second time, reached through another activity id and in another
// season; the variant keeps the two scenarios apart.
SCENARIO(ActivityExpertSummonHero, .variant = "back", .season = Season::Autumn) {
    ActivityController::get().openActivityViewById(10001);
}
SCENARIO(ActivityGiftUndertintView, .season = Season::Spring) {
    ActivityController::get().openActivityViewById(693);
}

namespace {

using enum ITEM_AWARD_STATE;

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr auto kTutorialOn = R"({"showGuide": true})";

std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

// Expects an award window to be open and records a failure, without stopping the test, when there
// is none. The first settle lets the window arrive; the second leaves the page below ready for the
// next tap.
void closeAward(TestGame& game) {
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.settle();
}

TEST(SignIn, TodaysAwardIsClaimedFromTheCity) {
    TestGame game;
    game.push(SC_ACTIVITY_YUNYING_DELETE{
        {{11, 0}, {12, 0}, {15, 0}, {17, 0}}});  // pages of the same hall, with dots of their own
    game.advance(1);
    const std::string icon = iconOf(Func_ID_Welfare) + ".img_red";
    EXPECT_TRUE(game.isVisible(icon));
    tapAndSettle(game, iconOf(Func_ID_Welfare));
    EXPECT_TRUE(game.isOpen(UI::ActivitySigninView));
    EXPECT_TRUE(hasRedDot(game.find("wt_tabItem")));

    // Both values are taken before the claim, because the checks compare differences: 50000 more
    // coins and one more mark for a received day.
    const Amount coins = Holdings::count(Holdings::kCoinTid);
    const std::size_t claimed = game.findAll("img_received").size();
    tapAndSettle(game, "wt_item", 8);
    closeAward(game);
    EXPECT_EQ(Holdings::count(Holdings::kCoinTid), coins + 50000);
    EXPECT_EQ(game.findAll("img_received").size(), claimed + 1);
    EXPECT_FALSE(hasRedDot(game.find("wt_tabItem")));
    tapAndSettle(game, "btn_close");
    // The icon stands for the whole hall, so its dot goes out only because the other activities
    // were deleted at the start.
    EXPECT_FALSE(game.isVisible(icon));
}

TEST(SignIn, AMissedDayLeadsToRechargingAndALaterOneWaits) {
    TestGame game;
    ActivityController::get().openWelfareView();
    game.settle();
    // Today's item is index 8, as the claim in the test above shows. Index 10 therefore lies ahead
    // and only brings a message, while 4 was missed and asks before it leads to recharging.
    tapAndSettle(game, "wt_item", 10);
    EXPECT_TRUE(game.shows("That day has not come yet."));
    tapAndSettle(game, "wt_item", 4);
    confirm(game);
    EXPECT_TRUE(game.isOpen({"VIPView"}));
}

TEST(SevenLogin, OpensAtTheLatestGiftAndGoesOnToTheNext) {
    TestGame game;
    const ActivitySignInModel& model = ActivitySignInController::get().getModel();
    // The claim stays unanswered, so the test itself decides when and how each day changes.
    game.server().ignore<CS_SEVEN_LOGIN_AWARD>();
    // Days 2 and 3 can both be claimed. The page opens at the later one, and once that is taken it
    // goes to the first one left.
    game.push(SC_SEVEN_LOGIN{{{1, Got}, {2, CanGet}, {3, CanGet}, {4, NotGet}}});
    EXPECT_EQ(ActivitySignInController::get().getSevenLoginGift(), "Horse");
    tapAndSettle(game, iconOf(Func_ID_SevenLogin));
    EXPECT_EQ(game.text("lab2"), "Day 3");
    game.tap("btn_getAward");
    EXPECT_EQ(game.lastSent<CS_SEVEN_LOGIN_AWARD>(), R"({"day":3})");
    // The packet names day 3 alone. The other days keep their state, or day 2 would not be offered
    // next.
    game.push(SC_SEVEN_LOGIN{{{3, Got}}});
    EXPECT_EQ(game.text("lab2"), "Day 2") << "the first that is left";
    EXPECT_EQ(model.getCurGiftIndex(), 1) << "it counts the days of the last packet";

    game.push(SC_SEVEN_LOGIN{{{2, Got}}});
    game.tap("wt_Day4.img_icon");
    EXPECT_TRUE(game.find("btn_getAward")->isGray());
    // Day 4 is on show while its state changes, so the button must come alive without another tap.
    game.push(SC_SEVEN_LOGIN{{{4, CanGet}}});
    EXPECT_FALSE(game.find("btn_getAward")->isGray()) << "the day has come while it was shown";
}

// Answers any claim with ten of item 3 and does not look at what was asked. The type parameter
// lets one body serve as handler for both kinds of claim.
template <class Request>
void payTenDiamonds(standin::Session& session, const Request&) {
    standin::payAward(session, {{3, 10}});
}

/// Follows the finger until the lesson is over.
void follow(TestGame& game, GuideId guide) {
    // Each round taps the guide's button if it is visible and then lets a second pass. It ends as
    // soon as the current guide is another one, and gives up after 40 rounds, naming the step. A
    // failed ASSERT leaves only this function, so callers wrap it in ASSERT_NO_FATAL_FAILURE to
    // stop as well.
    GuideController::get().doGuide(guide);
    for (int seconds = 0; GuideController::get().getGuideId() == guide; ++seconds) {
        ASSERT_LT(seconds, 40) << "stuck at step " << GuideController::get().getCurStep() << ":\n" << game.screenText();
        if (game.isVisible("guideBtn")) game.tapAt(game.find("guideBtn")->getScreenRect().center());
        game.advance(1);
    }
    const auto finished = mapped(game.sent<CS_FINISH_GUIDE_ID>(), &CS_FINISH_GUIDE_ID::guideId);
    EXPECT_TRUE(contains(finished, static_cast<int>(guide)));
}

TEST(SevenLogin, ItsLessonEndsAlsoWithNothingToClaim) {
    TestGame game({.settings = kTutorialOn});
    tapAndSettle(game, "btn_challenge");  // it leads back to the city first
    game.push(SC_SEVEN_LOGIN{{{1, CanGet}, {2, NotGet}, {3, NotGet}}});
    game.server().on<CS_SEVEN_LOGIN_AWARD>(&payTenDiamonds<CS_SEVEN_LOGIN_AWARD>);
    ASSERT_NO_FATAL_FAILURE(follow(game, GuideId::LoginForSevenDay));
    EXPECT_EQ(game.lastSent<CS_SEVEN_LOGIN_AWARD>(), R"({"day":1})");

    // Without this the finish and the claim sent in the first run would still be found, and the
    // checks on the second run would say nothing about it.
    game.clearSent();
    game.push(SC_SEVEN_LOGIN{{{1, Got}}});
    ASSERT_NO_FATAL_FAILURE(follow(game, GuideId::LoginForSevenDay));
    EXPECT_EQ(game.lastSent<CS_SEVEN_LOGIN_AWARD>(), "");
}

TEST(SignIn, ItsLessonEndsAlsoWithNothingToClaim) {
    TestGame game({.settings = kTutorialOn});
    // The server's usual answer is replaced by one in which the first day can be claimed, so the
    // lesson has something to tap.
    game.server().on<CS_ACTIVITY_YUNYING_THEME_INFO>([](standin::Session& session, const auto& request) {
        session.send(SC_ACTIVITY_YUNYING_PROGRESS_INFO{
            request.activityId, 0, {{.id = 1, .state = CanGet}, {.id = 2, .state = NotGet}}});
    });
    game.server().on<CS_ACTIVITY_YUNYING_AWARD>(&payTenDiamonds<CS_ACTIVITY_YUNYING_AWARD>);
    ASSERT_NO_FATAL_FAILURE(follow(game, GuideId::Welfare));
    // Finishing this lesson starts another at once, so the loop in follow() ends by the change of
    // id and not by the absence of a guide.
    EXPECT_EQ(GuideController::get().getGuideId(), GuideId::FarewellTalk) << "the next lesson has begun";
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), R"({"activityId":10,"itemId":1})");

    // The veteran's first day was claimed long ago.
    game.server().on<CS_ACTIVITY_YUNYING_THEME_INFO>(
        [](standin::Session& session, const auto& request) { session.answerFromData(request); });
    game.clearSent();
    ASSERT_NO_FATAL_FAILURE(follow(game, GuideId::Welfare));
    EXPECT_EQ(GuideController::get().getGuideId(), GuideId::FarewellTalk) << "the next lesson has begun";
    EXPECT_EQ(game.lastSent<CS_ACTIVITY_YUNYING_AWARD>(), "");
}

TEST(ActivityGifts, APackIsBoughtForMoneyUntilItIsSoldOut) {
    TestGame game({.season = Season::Summer, .settings = kAndroid});
    tapAndSettle(game, iconOf(Func_ID_DragonBoatFestival));
    tapAndSettle(game, "wt_tabItem");
    EXPECT_TRUE(game.isOpen(UI::ActivityDaXiaoQiaoSkinBag));
    // The pack may be bought twice. The button must work before each purchase, the label counts
    // 1/2 and then 2/2, and only after that is the button off.
    for (const char* bought : {"Bought: 1/2", "Bought: 2/2"}) {
        EXPECT_TRUE(game.find("btn_buy")->isEnabledInTree());
        tapAndSettle(game, "btn_buy");
        // The award comes some time after the tap. Its window is closed first, then the one with
        // btn_ok, and only then is the label read.
        game.advance(1);
        closeAward(game);
        tapAndSettle(game, "btn_ok");
        EXPECT_TRUE(game.shows(bought)) << game.screenText();
    }
    EXPECT_FALSE(game.find("btn_buy")->isEnabledInTree());
}

TEST(ActivityGifts, ASkinPackIsPaidAtOnceEvenWhenItsActivityIsRunAgain) {
    TestGame game({.settings = kAndroid});
    constexpr int kRerun = 10002;
    // This id is set up at run time. Its type, panel and banner must bring up the page that the
    // scenario above opens with id 606.
    game.push(SC_ACTIVITY_YUNYING_UPDATE{{{.id = kRerun,
                                           .type = ActivityType{29},
                                           .end_time = serverTime() + 1000,
                                           .state = ActivityState{1},
                                           .view_params = R"({"panel_id": "2", "order": "9", "banner": "602"})"}}});
    ActivityController::get().openActivityViewById(kRerun);
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::ActivityDaXiaoQiaoSkinBag));
    // The goods of this id are among those for direct payment.
    game.push(SC_YUNYING_SUPER_GIFT_INFO{kRerun, {{.pay_id = 401, .price = 68, .limit_count = 1}}});
    // One tap has to reach the payment call directly, with no further window to confirm, and must
    // do so exactly once.
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.sdk().callsOf("payGoods").size(), 1u);
}

}  // namespace
