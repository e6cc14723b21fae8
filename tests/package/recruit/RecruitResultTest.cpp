/*
 * Checks how the heroes of a draw are shown: cards turned by hand or all at once, pages for heroes
 * of five stars, the views that show heroes one by one or as a list, sharing, drawing again and
 * the guided first draw. Most tests push the result themselves so that the heroes are known, then
 * move the clock and look at what is visible. The steps of the clock are fitted to the animations,
 * so a change to their length can break a test whose logic still holds.
 */
#include "package/chat/ChatEvents.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideScreens.h"
#include "package/hero/HeroProtocol.h"
#include "package/onhook/OnHookFixture.h"
#include "package/props/PropsScreens.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/RecruitFixture.h"
#include "platform/qx/Label.h"
#include "standin/features/Player.h"
#include "support/EventLog.h"

using namespace RecruitDefine;

namespace {

// The screens name kFiveStars Zhao Yun and kOtherFiveStars Lu Bu; the tests find their cards by
// these names.
constexpr int kThreeStars = 10303, kFourStars = 10401, kFiveStars = 30508, kOtherFiveStars = 50509;

// Fills in the template and leaves the id at its default, so these heroes are not tied to one the
// player owns.
std::vector<RecruitedHero> heroesOf(std::initializer_list<int> tids) {
    std::vector<RecruitedHero> heroes;
    for (const int tid : tids) heroes.push_back({{}, tid});
    return heroes;
}

class RecruitResults : public RecruitFixture {
protected:
    std::string card(int number) const { return fmt::format("wt_itemCard{}", number); }
    // The front of a card is a node of its own, and a card counts as turned once that node is
    // visible.
    bool isFaceUp(int number) const { return game.isVisible(card(number) + ".wt_cart"); }
    bool isPageOpen() const { return game.isVisible("wt_gx"); }
    /// Where the heroes of five stars lie; chance moves one of them.
    std::vector<int> cardsOf(std::string_view name) const {
        // The award view must be open with ten cards, since the name label of each is read without
        // a check. Names can be read while the cards still lie face down.
        const Ref<BaseView> view = Game().UI.getOpenUI(UIName(UI::RecruitAwardView));
        std::vector<int> numbers;
        for (int number = 1; number <= 10; ++number)
            if (view->find<Label>(card(number) + ".lab_heroName")->getText() == name) numbers.push_back(number);
        return numbers;
    }
    int countFaceUp() const {
        int count = 0;
        for (int number = 1; number <= 10; ++number) count += isFaceUp(number);
        return count;
    }
    void showTen(std::initializer_list<int> tids) { game.push(SC_RECRUIT_HERO{RECRUIT_TYPE_ADVANCE, heroesOf(tids)}); }
};

TEST_F(RecruitResults, TenEliteDrawsAreTurnedByHandAndAtOnceAndDrawnAgain) {
    // Read from the server double, which answers this draw itself, so the test sees what was
    // really taken: 750 for the three orders missing from ten.
    const Amount diamonds = standin::Player(game.server().session()).held(MoneyType::Diamond);
    recruit.openRecruitView();
    game.settle();
    game.tap("img3.btn_ten");
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_RECRUIT_HERO>(), R"({"pool":3,"kind":2})");
    EXPECT_EQ(standin::Player(game.server().session()).held(MoneyType::Diamond), diamonds - 750);

    std::set<std::string> met;
    // Does nothing while no page is open, so it can follow any step of the clock. The set keeps
    // the names, which makes a hero met twice count once.
    const auto meetHero = [&] {
        if (!isPageOpen()) return;
        met.insert(game.text("wt_gx.lab_heroName"));
        game.tap("btn_ok");
    };
    // The cards fly in first, and a tap during the flight would not turn them.
    game.advance(1.5);
    for (const int number : {1, 2}) game.tap(card(number));
    game.advance(4);
    meetHero();
    EXPECT_EQ(countFaceUp(), 2);
    // The way back is withheld while cards are still face down.
    EXPECT_FALSE(game.isVisible("btnBack"));

    game.tap("btn_quick");
    // A page holds up the turning until its button is tapped, so the loop has to look for one
    // after each second. The limit of 30 keeps a view that got stuck from running on forever.
    for (int seconds = 0; !game.isVisible("btn_again"); ++seconds) {
        ASSERT_LT(seconds, 30) << game.screenText();
        game.advance(1);
        meetHero();
    }
    EXPECT_EQ(met.size(), 2) << "the heroes of five stars";
    EXPECT_EQ(countFaceUp(), 10);
    // The draw used up the seven orders as well, so none of the ten for the next draw are left.
    EXPECT_EQ(game.text("rlab2"), "0/10");

    game.tap("btn_again");
    confirm(game);
    EXPECT_EQ(game.sent<CS_RECRUIT_HERO>().size(), 2);
    game.advance(1.5);
    // The second result replaces the first on the same cards, which must be face down again.
    EXPECT_EQ(countFaceUp(), 0);
    EXPECT_TRUE(game.isVisible("btn_quick"));
}

TEST_F(RecruitResults, EachHeroOfFiveStarsIsSeenInTurn) {
    showTen({kFiveStars, kOtherFiveStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars,
             kThreeStars, kThreeStars});
    game.advance(2);
    const int first = cardsOf("Zhao Yun").front(), second = cardsOf("Lu Bu").front();
    // Both cards are tapped before a page opens, so the second page has to wait, and the pages
    // come in the order of the taps.
    game.tap(card(first));
    game.tap(card(second));
    game.advance(3);
    EXPECT_FALSE(isPageOpen()) << "a tapped card first lies there for a moment";
    game.advance(1);
    EXPECT_EQ(game.text("wt_gx.lab_heroName"), "Zhao Yun");
    game.tap("btn_ok");
    // No time passes between the two taps on the button: the waiting page follows at once.
    EXPECT_EQ(game.text("wt_gx.lab_heroName"), "Lu Bu");
    game.tap("btn_ok");
    EXPECT_FALSE(isPageOpen());
}

TEST_F(RecruitResults, ACardThatEndsItsTurnBeneathAPageLeavesTheRestToBeTurned) {
    showTen({kFiveStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars,
             kThreeStars, kThreeStars});
    game.advance(2);
    const int special = cardsOf("Zhao Yun").front();
    game.tap(card(special));
    game.advance(3);
    ASSERT_FALSE(isPageOpen());
    // Picks an ordinary card, number 1 or its neighbour if the special hero lies there. It starts
    // to turn shortly before the page of the first one opens.
    game.tap(card(special == 1 ? 2 : 1));
    game.advance(1);
    ASSERT_TRUE(isPageOpen());
    // The button for the rest is hidden while the page is up. It has to come back afterwards,
    // although the second card ended its turn when the button could not be shown.
    EXPECT_FALSE(game.isVisible("btn_quick"));
    game.tap("btn_ok");
    EXPECT_EQ(countFaceUp(), 2);
    EXPECT_TRUE(game.isVisible("btn_quick"));
}

TEST_F(RecruitResults, TheRestWaitsForThePageOfEachHero) {
    showTen({kThreeStars, kFiveStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars, kThreeStars,
             kThreeStars, kFourStars});
    game.advance(2);
    const int special = cardsOf("Zhao Yun").front();
    // Turns the rest one after another; the card of five stars among them interrupts this with its
    // page.
    game.tap("btn_quick");
    game.advance(1);
    if (special <= 10) game.tap(card(special));  // turning already
    game.advance(4);
    EXPECT_TRUE(isPageOpen());
    // Even after a minute it is the tap on btn_ok that lets the remaining cards turn, and three
    // seconds are then enough for them.
    game.advance(60);
    EXPECT_EQ(recruit.getModel().getRecruitState(), true);
    game.tap("btn_ok");
    game.advance(3);
    EXPECT_EQ(countFaceUp(), 10);
    EXPECT_TRUE(game.isVisible("btn_again"));

    game.tap("btnBack");
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView));
}

TEST_F(RecruitResults, ClosingStopsWhateverIsUnderWay) {
    showTen({kFiveStars, kFiveStars, kFiveStars, kFiveStars, kFiveStars, kFiveStars, kFiveStars, kFiveStars, kFiveStars,
             kFiveStars});
    game.advance(2);
    // Starts a single turn and the turning of the rest together, so that several steps are pending
    // when the view closes.
    game.tap(card(3));
    game.tap("btn_quick");
    game.advance(0.5);
    // Has to listen before the view closes, or the event would be missed.
    Heard<RecruitType> closed(Event::RECRUIT_REWARD_VIEW_CLOSE);
    recruit.closeRecruitAwardView();
    // Gives steps left over from the closed view time to run; one that still reached for its cards
    // would show here.
    game.advance(6);
    EXPECT_EQ(closed.last(), RECRUIT_TYPE_ADVANCE);
}

TEST_F(RecruitResults, WithoutAnimationsAllIsThereAtOnce) {
    // Must be set before the result arrives, because the cards are then laid face up from the
    // start.
    RecruitModel::setSkipState(true);
    Heard<RunningMessage> notices(Event::AddRunningMsg);
    showTen({kThreeStars, kFiveStars, kThreeStars, kFourStars, kThreeStars, kOtherFiveStars, kThreeStars, kThreeStars,
             kThreeStars, kThreeStars});
    EXPECT_EQ(countFaceUp(), 10);
    EXPECT_FALSE(isPageOpen());
    // Two of the ten heroes have five stars, and each is announced although no page opens for
    // them.
    EXPECT_EQ(notices.count(), 2);
    EXPECT_TRUE(game.isVisible("btn_again") && game.isVisible("btnBack"));

    // A single hero of five stars gets a page even without animations. A few frames are enough for
    // it, and its notice is the third.
    game.push(SC_RECRUIT_HERO{RECRUIT_TYPE_SCORE, heroesOf({kFiveStars})});
    game.frames(8);
    EXPECT_TRUE(isPageOpen());
    EXPECT_EQ(notices.count(), 3);
}

TEST_F(RecruitResults, AScoreDrawIsOfferedAgainOnlyWhileTheScoreLasts) {
    const auto offersAgain = [this](Amount score) {
        // The score is set before the result comes in, and the page then offers another draw at
        // 1000 but not at 999.
        setPlayer(game, AttributeDefine::KING_RECRUIT_INTEGRAL, score);
        game.push(SC_RECRUIT_HERO{RECRUIT_TYPE_SCORE, heroesOf({kFiveStars})});
        game.advance(1);
        game.tap(card(1));
        game.advance(3);
        // A cost line would hold a slash, as "0/10" does for orders.
        EXPECT_EQ(game.text("wt_gx.wt_pageButtons").find('/'), std::string::npos) << "it has no cost line";
        return game.isVisible("btn_oneAgain");
    };
    EXPECT_TRUE(offersAgain(1000));
    EXPECT_FALSE(offersAgain(999));
}

TEST_F(RecruitResults, ASingleDrawWithoutOrdersLeadsToTheirSources) {
    hold(Advanced_Id, 0);
    game.push(SC_RECRUIT_HERO{RECRUIT_TYPE_ADVANCE, heroesOf({kFourStars})});
    // A tap during the flight must be lost, not kept and carried out on landing.
    game.tap("img_bg");  // still in flight
    game.advance(1);
    EXPECT_FALSE(isFaceUp(1));
    // With a single card the whole screen serves as its button. A hero of four stars then shows
    // its skill in the view itself.
    game.tapAt({360, 1200});  // anywhere
    game.advance(1);
    EXPECT_TRUE(isFaceUp(1) && game.isVisible("wt_skill"));
    // Drawing again without orders opens their sources directly, where a first single press would
    // ask about diamonds.
    game.tap("btn_again");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
}

TEST_F(RecruitResults, AHeroIsSharedOnTheChosenChannel) {
    game.push(SC_RECRUIT_HERO{RECRUIT_TYPE_NORMAL, {{HeroId{"101"}, kFiveStars}}});
    // The owned hero has more stars than its template, and such a hero has no page of its own.
    game.advance(1);
    // The same time would open a page for a hero that is known by template alone.
    game.tap(card(1));
    game.advance(3);
    EXPECT_FALSE(isPageOpen());
    recruit.closeRecruitAwardView();

    // Without the intro the share button can be tapped at once.
    recruit.openRecruitAwardView2({.heroList = {{HeroId{"101"}, kFiveStars}}, .noStartEff = true});
    game.tap("btn_share");
    // The second button stands for channel 3, so buttons and channels are not numbered alike. The
    // choice closes with the tap.
    game.tap("btn2");
    EXPECT_EQ(game.lastSent<CS_SHARE_HERO>(), R"({"heroId":"101","channel":3})");
    EXPECT_FALSE(game.isVisible("btn2"));
}

TEST_F(RecruitResults, TheHeroesOfAStagesExtraAwardAreShownOneByOne) {
    // Answers the request with three heroes of falling stars, so the order in which they are shown
    // can be checked.
    game.server().on<CS_STORY_EXTRA_GET>([](standin::Session& session, const CS_STORY_EXTRA_GET&) {
        session.send(
            SC_STORY_EXTRA_GET{{{HeroId{"1"}, kFiveStars}, {HeroId{"2"}, kFourStars}, {HeroId{"3"}, kThreeStars}}});
    });
    openStageScreen(game);
    // The award has to be ready before the button can fetch it.
    game.push(SC_STORY_EXTRA{{{.index = 52, .state = OnHookDefine::AwardState::CanGet, .hero_tid = kFiveStars}}});
    game.tap("btn_pass_award");
    // The last two heroes share a text, so it is the closed view after exactly three rounds that
    // proves both were shown.
    for (const std::string_view role : {"Front-line striker", "Shields the team", "Shields the team"}) {
        game.advance(2);
        EXPECT_EQ(game.text("lab_des"), role);
        game.tapAt({20, 20});
        game.tap("wt_hero.btn_ok");
    }
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView2));
}

TEST_F(RecruitResults, TheListOfADrawFollowsItsHeroesAndDrawsAgain) {
    // The hero in heroList is shown alone first, and the seven in dataList follow as a list when
    // it is dismissed.
    recruit.openRecruitAwardView2({.type = RECRUIT_TYPE_NORMAL,
                                   .heroList = heroesOf({kFiveStars}),
                                   .dataList = heroesOf({kFiveStars, kThreeStars, kThreeStars, kFourStars, kThreeStars,
                                                         kThreeStars, kThreeStars})});
    game.settle();
    game.tapAt({360, 640});  // ends the intro
    EXPECT_TRUE(game.isVisible("wt_hero"));
    game.tap("wt_hero.btn_ok");
    game.advance(2);
    // Five items fill a row, so item 6 starts the second one. Positions grow upwards, which is why
    // the lower row has the smaller y.
    const auto at = [this](int number) { return game.find(fmt::format("wt_item{}", number))->getPosition(); };
    EXPECT_EQ(at(6).x, at(1).x) << "a short row starts at the left edge";
    EXPECT_EQ(at(1).y - at(6).y, 145);
    game.tap("wt_item4");
    EXPECT_TRUE(game.isOpen(UI::HeroTipsView));
    Game().UI.closeUI(UI::HeroTipsView);

    game.tap("btn_again");
    game.settle();
    // Kind 2 asks for ten draws, although the list held seven heroes.
    EXPECT_EQ(game.lastSent<CS_RECRUIT_HERO>(), R"({"pool":1,"kind":2})");
    EXPECT_FALSE(game.isOpen(UI::RecruitAwardView));
    EXPECT_FALSE(game.isVisible("btn_again")) << "the result starts over in place";
}

/// Follows the finger from the stage screen to the end of the lesson, and tells at which steps it pointed.
std::set<int> followAdvancedLesson(bool skipsAnimations) {
    // The lesson needs the guide switched on in the settings, so it runs in a game of its own and
    // not in the one of the fixture.
    TestGame game({.settings = R"({"showGuide": true})"});
    RecruitModel::setSkipState(skipsAnimations);
    game.tap("btn_challenge");
    game.settle();
    game.push(SC_SEND_GUIDE_ID{static_cast<int>(GuideId::AdvancedCallHero)});
    // A step can be seen in more than one round; the set counts it once.
    std::set<int> steps;
    for (int seconds = 0; GuideController::get().getGuideId() != GuideId::None && seconds < 30; ++seconds) {
        game.advance(1);
        // While an animation runs there may be no finger, and the loop just lets the second pass.
        if (!game.isVisible("guideBtn")) continue;
        steps.insert(GuideController::get().getCurStep());
        // Taps the place on the screen, so whatever lies under the finger gets the tap as it would
        // from a player.
        game.tapAt(game.find("guideBtn")->getScreenRect().center());
    }
    // The lesson uses the free draw of the advanced pool, which is kind 3.
    EXPECT_EQ(game.lastSent<CS_RECRUIT_HERO>(), R"({"pool":3,"kind":3})");
    EXPECT_FALSE(game.isOpen(UI::GuideView) || game.isOpen(UI::RecruitAwardView)) << game.screenText();
    return steps;
}

TEST(RecruitGuide, LeadsFromTheStagesThroughAnAdvancedDraw) {
    EXPECT_THAT(followAdvancedLesson(false), testing::ElementsAre(0, 1, 2, 3, 4));
}

TEST(RecruitGuide, ACardThatIsLaidFaceUpNeedsNoTap) {
    // Step 3 is the tap that turns the card. With the card already face up the guide goes from
    // step 2 to step 4.
    EXPECT_THAT(followAdvancedLesson(true), testing::ElementsAre(0, 1, 2, 4));
}

}  // namespace
