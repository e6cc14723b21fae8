/*
 * Drives the recruiting event pages and their hero reveals through a simulated game. The scenarios
 * bring one screen into a chosen state and check nothing themselves; the tests tap, push server
 * messages and let time pass, then compare visible widgets, messages sent and items held. Each
 * test builds its own TestGame first, because the controllers, the UI and Holdings are reached
 * through globals. Steps within a test build on each other: counts of items and recruits carry
 * over, so moving a tap changes the numbers expected after it.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/recruit/ActivityRecruitScreens.h"
#include "package/common/Holdings.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroProtocol.h"
#include "package/hero/model/HeroModel.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/props/PropsScreens.h"
#include "package/recruit/RecruitScreens.h"
#include "package/shop/ShopScreens.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::SizeIs;

namespace {

// Each event is opened in one season throughout: 560 in Autumn, and 615, 651 and 638 in Legends.
// The ids appear again as literals in the expected JSON, so a change here has to be made there
// too.
constexpr int kHeroCall = 560, kFireHeroes = 615, kGenerals = 651, kGods = 638;
// Items whose remaining count tells the tests whether a recruit was paid for.
constexpr int kBanner = 38133, kScroll = 88001, kSeal = 88002;

// The second that passes lets the page appear before the caller looks for its widgets.
void openPage(TestGame& game, int activityId) {
    ActivityController::get().openActivityViewById(activityId);
    game.advance(1);
}

// Waits for the screen, since many of them open only after an animation or an answer, and closes
// it through the UI manager, so it needs no close button. A failed ASSERT leaves only this helper;
// the calling test runs on.
void closeScreen(TestGame& game, UIName screen) {
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(screen); })) << game.screenText();
    game.settle();
    Game().UI.closeUI(screen);
    game.settle();
}

/// Of those templates, none of them owned.
void reveal(TestGame& game, const std::vector<int>& tids) {
    ActivityRecruitAwardArgs args;
    for (const int tid : tids) args.heroList.push_back({HeroId("none"), tid});
    Game().UI.openUI(UI::ActivityRecruitAwardView, args);
    // A single frame passes, so callers can time the animation almost from its start.
    game.frames(1);
}

}  // namespace

SCENARIO(ActivityHeroRecruitingView, .season = Season::Autumn) {
    openPage(game, kHeroCall);
}
SCENARIO(ActivityHeroRecruitingView, .variant = "fire", .season = Season::Legends) {
    openPage(game, kFireHeroes);
}
SCENARIO(ActivityHeroRecruitingBoxView, .season = Season::Autumn) {
    openPage(game, kHeroCall);
    game.tap("btn_more");
}
SCENARIO(ActivityHeroRecruitingBoxView, .variant = "fire", .season = Season::Legends) {
    openPage(game, kFireHeroes);
    game.tap("btn_more");
}
// At two seconds the cards are still face down; in the first reveal test the first card has not
// turned even after 5.7 seconds.
SCENARIO(ActivityRecruitAwardView) {
    reveal(game, {20401, 30303, 10511, 10404, 20510, 10303, 30401, 20301, 30303, 10404});
    game.advance(2);
}
// A lone five-star hero has his page up by 7.7 seconds, as AHeroAloneEndsWithHisPage checks, so
// nine seconds show it at rest.
SCENARIO(ActivityRecruitAwardView, .variant = "hero") {
    reveal(game, {10511});
    game.advance(9);
}
SCENARIO(ActivityRecordOfGeneralsView, .season = Season::Legends) {
    openPage(game, kGenerals);
    game.advance(2);
}
// The entrance takes a little over five seconds before the award view opens, so 2.6 seconds falls
// about halfway through it.
SCENARIO(ActivityRecordOfGeneralsView, .variant = "entrance", .season = Season::Legends) {
    openPage(game, kGenerals);
    // An entry here is template first and id second, the reverse of the entries that reveal()
    // builds.
    game.push(SC_YUNYING_STAR_RECRUIT{.activityId = kGenerals, .heroList = {{20510, HeroId("1")}}});
    game.advance(2.6);
}
SCENARIO(ActivityRecordOfGeneralsBoxView, .season = Season::Legends) {
    openPage(game, kGenerals);
    game.tap("btn_more");
}
SCENARIO(ActivityRecordOfGeneralsSelectHeroView, .season = Season::Legends) {
    openPage(game, kGenerals);
    game.tap("btn_change");
}
// Opened directly with its list of heroes, this view needs neither the event page nor a season.
SCENARIO(ActivityRecordOfGeneralsGetItemView) {
    std::vector<AwardedHero> heroes;
    for (const int tid : {20401, 30303, 10511, 10404, 20510, 10303, 30401, 20301, 30303, 10404})
        heroes.push_back({.hero_tid = tid, .hero_star = 4});
    Game().UI.openUI(UI::ActivityRecordOfGeneralsGetItemView, heroes);
}
SCENARIO(ActivityBattleOfTheGodsAndDevils, .season = Season::Legends) {
    openPage(game, kGods);
}
// Turning the stage away from the chosen hero is what brings up the button to choose another.
SCENARIO(ActivityBattleOfTheGodsAndDevils, .variant = "choice", .season = Season::Legends) {
    openPage(game, kGods);
    game.tap("btnLeft");
}
SCENARIO(ActivityBattleOfTheGodsAndDevilsPreview, .season = Season::Legends) {
    openPage(game, kGods);
    game.tap("btnPreview");
}

// The reveal.

TEST(EventReveal, LeftAloneTheCardsTurnByThemselvesAndWaitForAHeroOfFiveStars) {
    TestGame game;
    // A card counts as face up once its wt_cart is visible; cards are numbered from 1.
    const auto isFaceUp = [&](int card) { return game.isVisible(fmt::format("wt_itemCard{}.wt_cart", card)); };
    // The third card, 20510, is the only one that halts the run. The others turn without a page of
    // their own.
    reveal(game, {20401, 30303, 20510, 10404, 10303, 20301, 30401, 10303, 30303, 10404});
    EXPECT_FALSE(game.isVisible("btnBack")) << "until the cards have landed";
    game.advance(5.7);
    EXPECT_TRUE(game.isVisible("btnBack"));
    EXPECT_FALSE(isFaceUp(1));
    // By 8.7 seconds the run has reached the third card, and the hero's page covers the rest.
    game.advance(3);
    EXPECT_TRUE(game.isVisible("btn_ok"));
    EXPECT_TRUE(game.shows("Cao Cao"));
    // Within a run of ten the page comes without img_NewHero, which the page of the lone hero
    // below does show.
    EXPECT_FALSE(game.isVisible("img_NewHero"));
    // Five idle seconds show that the page does not close by itself: btn_ok must still be there to
    // be tapped.
    game.advance(5);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(isFaceUp(2));
    EXPECT_FALSE(isFaceUp(6)) << "the next ones start only now";
    game.advance(3);
    EXPECT_TRUE(isFaceUp(10));
    tapAndSettle(game, "btnBack");
    EXPECT_FALSE(game.isOpen(UI::ActivityRecruitAwardView));
}

TEST(EventReveal, WhoTurnsACardTurnsTheRestToo) {
    TestGame game;
    // The same ten as in the test above, but with 10404 in place of 20510, so no hero's page can
    // interrupt the turning.
    reveal(game, {20401, 30303, 10404, 10404, 10303, 20301, 30401, 10303, 30303, 10404});
    game.advance(2);
    // One touch ends the automatic turning for good. Ten seconds later, longer than an untouched
    // reveal needs to reach its third card, the first is still face down, and btn_quick has to
    // turn the rest.
    game.tap("wt_itemCard4");
    game.advance(10);
    EXPECT_FALSE(game.isVisible("wt_itemCard1.wt_cart"));
    game.tap("btn_quick");
    game.advance(3);
    EXPECT_TRUE(game.isVisible("wt_itemCard10.wt_cart"));
}

TEST(EventReveal, AHeroAloneEndsWithHisPage) {
    TestGame game;
    reveal(game, {10511});
    // The hero's page comes between 5.2 and 7.7 seconds. With no further cards to turn, its btn_ok
    // closes the whole reveal, while in a run of ten it resumes the turning.
    game.advance(5.2);
    EXPECT_FALSE(game.isVisible("btn_ok"));
    game.advance(2.5);
    EXPECT_TRUE(game.isVisible("img_NewHero"));
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(game.isOpen(UI::ActivityRecruitAwardView));

    reveal(game, {10404});
    game.advance(1);
    // The tap turns the card early, so two seconds are enough here where the untouched one above
    // needed more than five.
    game.tap("wt_itemCard1");
    game.advance(1);
    EXPECT_TRUE(game.isVisible("wt_skill")) << "a hero of four stars shows his skills in place of a page";
    EXPECT_FALSE(game.isVisible("btn_ok"));
}

// The hero call.

TEST(HeroCall, RecruitsEarnAwards) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kHeroCall);
    // Opening the page reports the visit to the server once.
    EXPECT_EQ(game.sent<CS_KING_RECRUIT_HIT>().size(), 1u);
    EXPECT_EQ(game.text("lab_target"), "Recruits: 12/30") << "the first that is not reached, whatever the order";
    EXPECT_TRUE(hasRedDot(game.find("btn_more")));
    // Ten recruits move the counter from 12 to 22, still short of 30, so the target on the label
    // stays the same.
    game.tap("btn_ten");
    EXPECT_EQ(game.lastSent<CS_YUNYING_KING_RECRUIT>(), R"({"activityId":560,"recruitType":2})");
    EXPECT_EQ(Holdings::count(kBanner), 5);
    closeScreen(game, UI::ActivityRecruitAwardView);
    EXPECT_EQ(game.text("lab_target"), "Recruits: 22/30");
    // Five banners cannot pay for ten recruits, so the tap leads to the view of where to get more
    // and sends nothing.
    game.tap("btn_ten");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "five are left";
    closeScreen(game, UI::ProItemSourceView);

    tapAndSettle(game, "btn_more");
    // The second target is not reached yet, so its chest only previews the awards and claims
    // nothing.
    tapAndSettle(game, "wt_box2.wt_chest");
    EXPECT_TRUE(game.isOpen(UI::WishAwardView));
    EXPECT_EQ(game.findAll("wt_prop").size(), 3u) << "every award of the target";
    closeScreen(game, UI::WishAwardView);
    game.tap("wt_box1.wt_chest");
    EXPECT_TRUE(game.sent<CS_YUNYING_KING_RECRUIT_TARGET_AWARD>().empty()) << "the chest opens first";
    // This wait is what lets the opening chest finish and the claim go out; the message can be
    // checked only afterwards.
    closeScreen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_YUNYING_KING_RECRUIT_TARGET_AWARD>(), R"({"activityId":560,"targetId":1})");
    // The first target was the only one to claim, as 22 recruits do not reach 30, so claiming it
    // clears the dot.
    EXPECT_FALSE(hasRedDot(game.find("btn_more")));
}

TEST(HeroCall, ADoubleTapRecruitsOnceAndWithoutAnAnswerThePageAsksAgain) {
    TestGame game({.season = Season::Autumn});
    openPage(game, kHeroCall);
    // With no answer coming, the first request stays pending, and that is the state in which the
    // second tap must be refused.
    game.server().ignore<CS_YUNYING_KING_RECRUIT>();
    // Drops what opening the page has sent, so that the counts below cover only the taps and the
    // repeated query.
    game.clearSent();
    game.tap("btn_one");
    game.tap("btn_ten");
    EXPECT_EQ(game.sent<CS_YUNYING_KING_RECRUIT>().size(), 1u);
    // After six seconds without an answer the page has asked for the event's state again and
    // accepts taps once more. Without this release a lost answer would block recruiting.
    game.advance(6);
    EXPECT_EQ(game.sent<CS_ACTIVITY_YUNYING_THEME_INFO>().size(), 1u);
    game.tap("btn_ten");
    EXPECT_EQ(game.sent<CS_YUNYING_KING_RECRUIT>().size(), 2u);
}

TEST(HeroCall, ItsFireHeroesCostTwo) {
    TestGame game({.season = Season::Legends});
    openPage(game, kFireHeroes);
    // Ten recruits at two banners each make 20, more than are held, so the tap below opens the
    // source view.
    EXPECT_EQ(game.text("rlab_ten"), "Recruit ×10 20") << game.screenText();
    game.tap("btn_ten");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    closeScreen(game, UI::ProItemSourceView);
    game.tap("btn_one");
    // A single recruit takes two banners, which means 15 were held before it and the refused ten
    // took none.
    EXPECT_EQ(Holdings::count(kBanner), 13);
}

// The record of generals.

TEST(RecordOfGenerals, AFreeRecruitThenTenWithAHeroOfFiveStars) {
    TestGame game({.season = Season::Legends});
    openPage(game, kGenerals);
    EXPECT_TRUE(hasRedDot(game.find("btn_one")));
    EXPECT_EQ(game.text("rlab_one"), "Recruit for Free");
    EXPECT_FALSE(game.isVisible("wt_free"));
    game.tap("btn_one");
    // The free recruit has a type of its own, 3, where ten recruits of the hero call are sent as
    // type 2.
    EXPECT_EQ(game.lastSent<CS_YUNYING_STAR_RECRUIT>(), R"({"activityId":651,"recruitType":3})");
    closeScreen(game, UI::ActivityRecordOfGeneralsGetItemView);
    EXPECT_EQ(Holdings::count(kScroll), 9);
    // Using the free recruit starts a wait of a day, so moments later the countdown begins with 23
    // hours.
    EXPECT_EQ(game.text("lab_freeTime").substr(0, 3), "23:");

    // Nine scrolls are one short of ten recruits. The purchase of a single scroll below makes up
    // the difference, 9 + 1 = 10, and the next tap on the same button goes through.
    game.tap("btn_ten");
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::ProItemSourceView));
    EXPECT_TRUE(game.shows("Buy (5 left)"));
    tapAndSettle(game, "btn_go");
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(game.lastSent<CS_YUNYING_STAR_RECRUIT_BUY>(), R"({"activityId":651,"count":1})") << game.screenText();
    EXPECT_EQ(Holdings::count(kScroll), 10);
    game.settle();

    game.tap("btn_ten");
    // One second in, the entrance is playing: the bottom bar is gone and the page's buttons cannot
    // be reached.
    game.advance(1);
    EXPECT_FALSE(game.isOpen(UI::MainUIBottomView));
    EXPECT_FALSE(TestGame::reach(game.find("btn_one"))) << "the entrance takes all touches";
    game.advance(4);
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView2));
    // The award view opens between 5 and 5.5 seconds after the tap. A change in the length of the
    // entrance breaks one of the two checks around this step.
    game.advance(0.5);
    ASSERT_TRUE(game.isOpen(UI::RecruitAwardView2));
    EXPECT_TRUE(game.shows("Front")) << game.screenText();
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));
    // The two views follow one another: the list of all ten heroes waits until the view of the
    // five-star hero is closed.
    EXPECT_FALSE(game.isOpen(UI::ActivityRecordOfGeneralsGetItemView));
    closeScreen(game, UI::RecruitAwardView2);
    ASSERT_TRUE(game.isOpen(UI::ActivityRecordOfGeneralsGetItemView));
    EXPECT_THAT(textsOf(game, "lab_name"), SizeIs(10));
    closeScreen(game, UI::ActivityRecordOfGeneralsGetItemView);

    tapAndSettle(game, "btn_more");
    game.tap("wt_box1.wt_chest");
    closeScreen(game, UI::GetItemView);
    EXPECT_EQ(game.lastSent<CS_YUNYING_STAR_RECRUIT_TARGET_AWARD>(), R"({"activityId":651,"targetId":1})");
}

TEST(RecordOfGenerals, TheEntranceCanBeSkippedAndEndsWithThePage) {
    TestGame game({.season = Season::Legends});
    openPage(game, kGenerals);
    // Pushed directly, the result needs no tap and no scrolls, and the same one serves both halves
    // of the test.
    const SC_YUNYING_STAR_RECRUIT won{.activityId = kGenerals,
                                      .heroList = {{20510, HeroId("1")}, {30508, HeroId("2")}, {10404, HeroId("3")}}};
    game.push(won);
    game.advance(1);
    // The page closes one second into the entrance. The six seconds after it outlast the entrance,
    // so a callback still running would open its views by then; the main bars must be back as
    // well.
    Game().UI.closeUI(UI::ActivityRecordOfGeneralsView);
    game.advance(6);
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView2));
    EXPECT_FALSE(game.isOpen(UI::ActivityRecordOfGeneralsGetItemView));
    EXPECT_TRUE(game.isOpen(UI::MainUIBottomView));
    EXPECT_TRUE(game.isOpen(UI::MainUITopleftView));

    openPage(game, kGenerals);
    // With the box ticked, neither the entrance nor the view of the five-star hero appears, and
    // the list opens at once.
    game.tap("cb_skip");
    game.push(won);
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ActivityRecordOfGeneralsGetItemView));
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView2));
}

TEST(RecordOfGenerals, TheNextAwardAndTheBarOfBoxes) {
    using enum ITEM_AWARD_STATE;
    TestGame game({.season = Season::Legends});
    openPage(game, kGenerals);
    // Replaces the event's state with 40 recruits: the target of 10 is claimed, 30 is ready to
    // claim, and 50 is the first not reached, hence 40/50 and the red dot.
    game.push(SC_YUNYING_STAR_RECRUIT_INFO{
        .activityId = kGenerals,
        .targetList = {{1, Got, 10, 3, 1}, {2, CanGet, 30, 3, 1}, {3, NotGet, 50, 3, 1}, {4, NotGet, 100, 3, 1}},
        .totleNum = 40,
        .costTid = kScroll,
        .targetId = 30510,
        .hitState = 1});
    EXPECT_EQ(game.text("lab_target"), "Recruits: 40/50");
    EXPECT_TRUE(hasRedDot(game.find("btn_more")));
    tapAndSettle(game, "btn_more");
    // The boxes stand at equal distances whatever their targets. With two of four reached the bar
    // is at 2/4 = 0.5, not at 40/100 = 0.4.
    EXPECT_DOUBLE_EQ(game.find<ProgressBar>("pb_boxes")->getValue(), 0.5) << "at the second of four";
}

TEST(RecordOfGenerals, AnotherHeroIsWishedForOnce) {
    TestGame game({.season = Season::Legends});
    openPage(game, kGenerals);
    tapAndSettle(game, "btn_change");
    // The hero already wished for is shown first, and he cannot be confirmed a second time.
    EXPECT_TRUE(game.isVisible("img_chosen"));
    EXPECT_FALSE(game.find("btn_ok")->isEnabled());
    game.tap(game.findAll("wt_item").at(0));
    EXPECT_FALSE(game.isVisible("img_chosen"));
    const Amount diamonds = Holdings::count(Holdings::kDiamondTid);
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("Wish for Cao Cao for")) << game.screenText();
    confirm(game);
    game.settle();
    EXPECT_EQ(game.lastSent<CS_YUNYING_STAR_RECRUIT_SELECT>(), R"({"activityId":651,"heroTid":20510})");
    // The wish costs 300 diamonds, taken after the confirmation.
    EXPECT_EQ(Holdings::count(Holdings::kDiamondTid), diamonds - 300);
    EXPECT_TRUE(game.isVisible("img_chosen"));
    EXPECT_FALSE(game.find("btn_ok")->isEnabled());

    // One diamond short of the price. The question is still asked, but confirming it leads to the
    // offer to top up, and the count of requests stays at one.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 299);
    game.tap(game.findAll("wt_item").at(3));
    tapAndSettle(game, "btn_ok");
    confirm(game);
    game.settle();
    EXPECT_TRUE(game.shows("You do not have enough diamonds. Top up now?"));
    EXPECT_EQ(game.sent<CS_YUNYING_STAR_RECRUIT_SELECT>().size(), 1u);
}

// Gods and devils.

TEST(GodsAndDevils, TheHeroOfTheQuestionIsChosenWhereverTheStageTurns) {
    TestGame game({.season = Season::Legends});
    openPage(game, kGods);
    EXPECT_FALSE(game.isVisible("btnSelect")) << "the chosen hero is in front";
    tapAndSettle(game, "btnLeft");
    tapAndSettle(game, "btnSelect");
    EXPECT_TRUE(game.shows("Choose Zuo Ci for")) << game.screenText();
    confirm(game);
    // Turning the stage between the confirmation and the request is the point of this test: the
    // message must carry the hero named in the question, 28990, and not the one now in front.
    game.tap("btnLeft");
    // The request does not leave in the same moment as the confirmation, so the test waits for it.
    ASSERT_TRUE(game.advanceUntil([&] { return !game.sent<CS_SELECT_GOD_HERO>().empty(); }));
    EXPECT_EQ(game.lastSent<CS_SELECT_GOD_HERO>(), R"({"activityId":638,"targetTid":28990})");
    game.settle();
    EXPECT_FALSE(game.isVisible("btnSelect")) << "he comes to the front";
    tapAndSettle(game, "btnPreview");
    EXPECT_TRUE(game.isVisible("img_target"));
    tapAndSettle(game, "wt_item");
    EXPECT_TRUE(game.shows("Zuo Ci")) << "his item comes first, and leads to him";
}

TEST(GodsAndDevils, ARecruitBringsPrizesAndNowAndThenTheHero) {
    TestGame game({.season = Season::Legends});
    openPage(game, kGods);
    game.tap("btnGo2");
    EXPECT_EQ(game.lastSent<CS_GOD_RECRUIT>(), R"({"activityId":638,"times":10})");
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::RecruitAwardView2));
    closeScreen(game, UI::RecruitAwardView2);
    EXPECT_EQ(game.text("rlab_Count"), "Recruits made: 10");

    const HeroModel& heroes = HeroController::get().getModel();
    // Sets the limit to the number of heroes owned, which leaves no free place.
    game.push(SC_UPDATE_MAX_POS{heroes.getHeroCount()});
    // Drawing again from the award view skips the check for room, so a second request goes out
    // although the hero list is full.
    game.tapText("Draw ×10 Again");
    game.settle();
    EXPECT_EQ(game.sent<CS_GOD_RECRUIT>().size(), 2u) << "without a look at the room";
    // This draw may or may not bring a hero, and his view comes before the prizes only if it does.
    if (game.isOpen(UI::RecruitAwardView2)) closeScreen(game, UI::RecruitAwardView2);
    closeScreen(game, UI::RewardDisplayView);
    // From the page itself room is checked before cost: only two seals are left here too, yet the
    // message is about room.
    game.tap("btnGo2");
    EXPECT_TRUE(game.shows("There is no room for more heroes."));
    // One free place is enough to pass the check even for ten recruits. The tap then fails on the
    // seals, and no third request is sent.
    game.push(SC_UPDATE_MAX_POS{heroes.getHeroCount() + 1});
    game.tap("btnGo2");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "two are left";
    EXPECT_EQ(Holdings::count(kSeal), 2);
    EXPECT_EQ(game.sent<CS_GOD_RECRUIT>().size(), 2u);
}
