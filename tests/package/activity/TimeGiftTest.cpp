/*
 * Checks how limited and permanent gifts are offered, bought and taken off the screen. An offer
 * starts from a server message or from experience gained; its message box is confirmed or
 * cancelled, and the model, the gift view and the icon are compared with the result. The helper
 * gift() builds the entries for the timed lists, so a test varies only id, type and key. Lessons
 * matter for the timing: they hold back the gift for a level and drop the offer of a permanent
 * one.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/activity/timegift/ActivityTimeGiftProtocol.h"
#include "package/activity/timegift/model/ActivityTimeGiftModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/props/PropsScreens.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using enum TimeLimitGiftType;

namespace {

template <int id>
void openGift(TestGame&) {
    ActivityTimeGiftController::get().openActivityTimeLimitGiftView({.giftId = id});
}

}  // namespace

SCENARIO(ActivityTimeLimitGiftView, .season = Season::Winter) {
    openGift<501>(game);
}
SCENARIO(ActivityTimeLimitGiftView, .variant = "level", .season = Season::Winter) {
    openGift<1050>(game);
}
SCENARIO(ActivityTimeLimitGiftView, .variant = "hero", .season = Season::Winter) {
    openGift<1101>(game);
}
SCENARIO(ActivityTimeLimitGiftView, .variant = "equip", .season = Season::Winter) {
    openGift<1201>(game);
}
SCENARIO(ActivityTimeLimitGiftView, .variant = "forever", .season = Season::Winter) {
    ActivityTimeGiftController::get().openActivityTimeLimitGiftView({.isForever = true});
}

namespace {

constexpr auto kAndroid = R"({"platform": "android"})";
constexpr TextId kName{943405};

std::string iconOf(int funcId) {
    return fmt::format("btn_func{}", funcId);
}

ActivityTimeGiftModel& model() {
    return ActivityTimeGiftController::get().getModel();
}

// The end lies 3600 past the server's clock, so the gift is still running during the test. The key
// is the number in a message, as 60 in "level 60"; offers that show the gift's name instead leave
// it out.
ActivityGiftInfoVo gift(int id, TimeLimitGiftType type, int key = 0) {
    return {.gift_id = id, .type = type, .end_time = serverTime() + 3600, .buy_time = 1, .name = kName, .key = {key}};
}

TEST(TimeGifts, TheGiftForALevelIsBoughtAndGoesWithItsIcon) {
    TestGame game({.boot = Boot::NewPlayer, .settings = kAndroid});
    standin::Player(game.server().session()).addExp(100'000);
    game.advance(1);
    // Gaining so much experience can also raise these two views; they are closed by name so that
    // the offer comes to the front.
    Game().UI.closeUI({"KingLevupRewardView"});
    Game().UI.closeUI({"FuncOpenView"});
    game.advance(1);
    EXPECT_TRUE(game.shows("a limited gift awaits"));
    EXPECT_TRUE(game.isVisible(iconOf(Func_ID_LimitGift)));
    confirm(game);
    EXPECT_TRUE(game.isOpen(UI::ActivityTimeLimitGiftView));

    tapAndSettle(game, "btn_buy");
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::ActivityTimeLimitGiftView)) << "it was the only one";
    EXPECT_TRUE(game.isOpen(UI::GetItemView));
    Game().UI.closeUI(UI::GetItemView);
    game.advance(1);
    EXPECT_FALSE(game.isVisible(iconOf(Func_ID_LimitGift)));
}

TEST(TimeGifts, TheGiftForALevelWaitsForTheEndOfTheLessons) {
    TestGame game({.boot = Boot::NewPlayer, .settings = kAndroid});
    const auto finish = [&](GuideId lesson) {
        GuideController::get().reqSaveGuideInfo(lesson);
        game.advance(10);
    };
    finish(GuideId::FirstTalk);
    standin::Player(game.server().session()).addExp(100'000);
    game.advance(10);
    // The level is gained after the first talk, yet the list stays empty. It fills once the
    // farewell talk is finished, so the gift is held back and not lost.
    EXPECT_TRUE(model().timed().getList().empty());
    finish(GuideId::FarewellTalk);
    EXPECT_FALSE(model().timed().getList().empty());
}

TEST(TimeGifts, AreOfferedByTheirType) {
    struct Case {
        TimeLimitGiftType type;
        std::string_view message;
    };
    TestGame game;
    // Only the first entry has to name Case: the compiler takes the list's type from it and reads
    // the others as the same.
    for (const Case& one : {Case{Level, "You have reached level 60"},
                            {Equip, "A gift awaits: Dragon Gift"},
                            {Excursion, "A limited gift awaits: Dragon Gift"},
                            {Open, "A limited gift awaits: Dragon Gift"},
                            {ReqEquip3, "A limited gift awaits: Dragon Gift"}}) {
        // Planted so that the check for 0 below means something; without it the value could have
        // been 0 all along.
        model().setHeroStar(6);
        game.push(SC_UPDATE_TIME_LIMIT_GIFT{.added = {gift(9, one.type, 60)}});
        game.settle();
        EXPECT_TRUE(game.shows(one.message)) << game.screenText();
        game.tapText("Cancel");
        game.settle();
        EXPECT_EQ(model().getHeroStar(), 0) << "any answer clears it";
    }
    // Neither gift raises a message at once. offerStarGift then brings up the Hero one, with the 7
    // from its key.
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{.added = {gift(10, Hero, 7), gift(11, Adventure)}});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView)) << "a star's gift waits for the hero to be seen";
    ActivityTimeGiftController::get().offerStarGift();
    game.settle();
    EXPECT_TRUE(game.shows("A hero of yours has reached 7 stars"));
    EXPECT_EQ(model().getHeroStar(), 0);
}

TEST(TimeGifts, OfSeveralOffersTheLastIsShown) {
    TestGame game;
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{.added = {gift(9001, Level, 60), gift(9000, Equip)}});
    confirm(game);
    EXPECT_EQ(game.findAll("btn_down").size(), 1u);
    EXPECT_TRUE(game.shows("Dragon Gift"));
    const auto& gifts = model().getActivityGiftList();
    // Counting from the end leaves aside any gifts with lower ids: 9001 is last and 9000 next to
    // last, although 9000 was pushed second.
    EXPECT_EQ(at(gifts, static_cast<int>(gifts.size()) - 2).gift_id, 9000) << "they are in the order of their ids";
}

TEST(TimeGifts, TheScreenKeepsThePlaceAndGoesWithTheLastGift) {
    TestGame game;
    // Pushed out of order, the gifts are kept by id as 1, 2, 3, 4, with 4 in fourth place.
    // Removing 4 leaves no fourth place, so the last one, 3, is shown with level 30. Adding 5 and
    // removing 1 gives 2, 3, 5, and the third place now holds 5 with level 50.
    game.push(
        SC_TIME_LIMIT_GIFT_INFO{{gift(3, Level, 30), gift(1, Level, 10), gift(2, Level, 20), gift(4, Level, 40)}});
    ActivityTimeGiftController::get().openActivityTimeLimitGiftView({.giftId = 4});
    game.settle();
    EXPECT_EQ(game.text("blbl_level"), "40");
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{.removed = {4}});
    EXPECT_EQ(game.text("blbl_level"), "30") << "the last one that is left";
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{.added = {gift(5, Level, 50)}, .removed = {1}});
    EXPECT_EQ(game.text("blbl_level"), "50") << "the same place, another gift";
    // No gift 77 was ever added; an unknown id must not disturb the removal of the others.
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{.removed = {2, 3, 5, 77}});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::ActivityTimeLimitGiftView));
    EXPECT_FALSE(game.isVisible(iconOf(Func_ID_LimitGift)));
}

TEST(TimeGifts, APermanentOneIsOfferedAgainWithEachChangeButNotInALesson) {
    TestGame game({.settings = R"({"showGuide": true})"});
    const SC_UPDATE_FOREVER_GIFT change{.changed = {{.gift_id = 2001, .buy_time = 2, .tab = 1, .name = kName}}};
    // The very same change is pushed twice, since a permanent gift that was declined is to be
    // offered again.
    for (int time = 1; time <= 2; ++time) {
        game.push(change);
        game.settle();
        EXPECT_TRUE(game.shows("A gift awaits: Dragon Gift")) << time;
        game.tapText("Cancel");
        game.settle();
    }
    GuideController::get().doGuide(GuideId::Welfare);
    // With a lesson running the offer is dropped and not queued, so it does not come up after
    // saveGuideFinish either.
    game.push(change);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView));
    GuideController::get().saveGuideFinish();
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::TipsMessageView)) << "nor afterwards";
}

}  // namespace
