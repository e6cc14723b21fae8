/*
 * Plays the tutorial from a new account as a player would, and checks that a lost link, a trip to
 * the background or a gift offer does not leave it stuck. Newcomer drives it: act() lets a second
 * pass, calls onLook and does at most one thing, and the play methods repeat that until the server
 * has received the finish messages they wait for. Tests use onLook to observe, push messages or
 * cut the link just before an action. The play methods have limits, so a stuck tutorial fails with
 * its place and the screen's text.
 */
#include "core/CoreEvents.h"
#include "package/activity/timegift/ActivityTimeGiftProtocol.h"
#include "package/activity/timegift/ActivityTimeGiftScreens.h"
#include "package/battle/BattleProtocol.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "package/global/PlayerProtocol.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/guide/GuideScreens.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/kingInfo/KingInfoScreens.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/OnHookScreens.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "standin/features/Player.h"
#include "support/Steps.h"

namespace {

using enum GuideId;

/// Does what a player would, a second at a time: follows the finger, and taps through whatever else is shown.
class Newcomer {
public:
    TestGame game{{.boot = Boot::NewPlayer, .settings = R"({"showGuide": true})"}};
    /// Before each action.
    std::function<void()> onLook = [] {};

    /// False when the tutorial is over.
    bool act() {
        // Time passes first, so that the answer to the last action can arrive before onLook and
        // the choice below look at the screen.
        game.advance(1);
        onLook();
        // The order is the priority: the first case that fits is the one action of this second.
        // Talks come before the finger, the finger before the dialogs, and the formation's battle
        // button last. If nothing fits, the second was just a wait.
        if (game.isOpen(UI::GuideTalkView) || game.isOpen(UI::DaramView) || game.isOpen(UI::GameStartDramaView))
            game.tapAt({360, 260});
        else if (game.isVisible("guideBtn"))
            game.tapAt(game.find("guideBtn")->getScreenRect().center());
        else if (press(UI::TipsMessageView, "btn_cancel") || press(UI::TipsMessageLowHierarchyView, "btn_cancel") ||
                 press(UI::OnHookDescView, "btn_back"))
            return true;
        else if (game.isOpen({"KingLevupRewardView"}) || game.isOpen({"FuncOpenView"}) ||
                 game.isOpen(UI::OnHookDialogView))
            game.tapAt({360, 200});
        else if (game.isOpen({"KingSetNameView"}))
            game.tap("btn_save");
        else if (const auto lineUp = Game().UI.getOpenUI({"FormationView"});
                 lineUp && TestGame::reach(lineUp->find("btn_battle")))
            game.tap(lineUp->find("btn_battle"));
        return !hasFinished(FarewellTalk);
    }

    /// False while the button is not there or covered, as by the finger, which takes every touch.
    bool press(UIName screen, std::string_view button) {
        // Searches inside the given screen, since different screens use the same button names, for
        // example btn_cancel. A screen that is not open counts as a button that is not there.
        const Ref<BaseView> view = Game().UI.getOpenUI(screen);
        if (!view || !TestGame::reach(view->find(button))) return false;
        game.tap(view->find(button));
        return true;
    }

    bool hasFinished(GuideId guide) const {
        // Asks what the server has received, not the guide model, so a lesson counts once its
        // finish message has arrived.
        return std::ranges::any_of(game.server().received<CS_FINISH_GUIDE_ID>(),
                                   [guide](const auto& finish) { return GuideId{finish.guideId} == guide; });
    }

    static std::pair<int, int> place() {
        return {static_cast<int>(GuideController::get().getGuideId()), GuideController::get().getCurStep()};
    }

    void playToTheEnd() {
        // act() runs in the loop's condition, so the limit counts actions of at least a second
        // each. A failed ASSERT leaves just this method, not the test that called it.
        for (int seconds = 0; act(); ++seconds)
            ASSERT_LT(seconds, 480) << "stuck at " << testing::PrintToString(place()) << ":\n" << game.screenText();
    }

    /// Until two more lessons are over.
    void playTwoLessons() {
        const auto countFinished = [this] { return game.server().received<CS_FINISH_GUIDE_ID>().size(); };
        // Counted from now: with 12 finished it stops at 14, or earlier if act() reports the end
        // of the tutorial.
        const std::size_t enough = countFinished() + 2;
        for (int seconds = 0; act() && countFinished() < enough; ++seconds)
            ASSERT_LT(seconds, 480) << "stuck at " << testing::PrintToString(place()) << ":\n" << game.screenText();
    }

    /// The lessons after the farewell come with the player's level and stage: between them, beats bosses and rises.
    void playOn() {
        for (int seconds = 0; !hasFinished(SpeedGuide); ++seconds) {
            ASSERT_LT(seconds, 900) << "stuck at " << testing::PrintToString(place()) << ":\n" << game.screenText();
            act();
            // While there is a guide, something to read or a fight, act() does all that is needed,
            // and the steps below would get in its way.
            if (GuideController::get().isGuiding() || GuideController::get().isReading() ||
                game.isOpen({"BattleScene"}) || game.isOpen({"BattleSuccView"}) || game.isOpen({"FormationView"}))
                continue;
            if (game.isOpen({"OnHookView"}) && TestGame::reach(game.find("wt_panel.btn_challenge"))) {
                // The last lesson comes much later than the others.
                const bool isLast = GuideController::get().getGuideId() == SpeedGuide;
                // The experience is given on the server right before the fight, so that the level
                // rises between lessons: 800 at a time, or a million once SpeedGuide is the
                // current guide.
                standin::Player(game.server().session()).addExp(isLast ? 1'000'000 : 800);
                game.settle();
                press(UI::OnHookView, "btn_challenge");
            } else {
                // Whatever else lies in the way is closed first; then btn_challenge, if it can be
                // reached, leads back to the next boss.
                Game().UI.closeAllDialogOpenUI();
                game.settle();
                if (TestGame::reach(game.find("btn_challenge"))) game.tap("btn_challenge");
            }
        }
    }
};

TEST(NewPlayerShots, IsLedFromTheDramaToTheLastLesson) {
    Newcomer player;
    std::set<std::string_view> seen;
    constexpr std::array kMilestones{"GameStartDramaView",   "BattleScene",     "DaramView",
                                     "KingSetNameView",      "TaskToggleView",  "RecruitView",
                                     "RecruitAwardView",     "FormationView",   "BattleSuccView",
                                     "KingLevupRewardView",  "OnHookAwardView", "OnHookFastFightView",
                                     "OnHookFightResultView"};
    std::set<std::pair<int, int>> pictured;
    bool isLedOutOfDailyDungeon = false;
    player.onLook = [&] {
        for (const char* screen : kMilestones)
            if (player.game.isOpen({screen})) seen.insert(screen);
        // Latched with |=, because the moment passes: one look at which it held is enough.
        isLedOutOfDailyDungeon |= player.game.isOpen({"TowerBattleSuccView"}) && player.game.isVisible("guideBtn");
        const auto [guide, step] = Newcomer::place();
        // emplace() succeeds at the first sight of a guide and step, which gives one picture for
        // each. Guide 4 at step 2 becomes NewPlayer_04_2.
        if (pictured.emplace(guide, step).second) player.game.shot(fmt::format("NewPlayer_{:02}_{}", guide, step));
    };
    player.playToTheEnd();

    EXPECT_THAT(seen, testing::UnorderedElementsAreArray(kMilestones));
    for (int id = 1; id <= static_cast<int>(FarewellTalk); ++id) EXPECT_TRUE(player.hasFinished(GuideId{id})) << id;
    EXPECT_TRUE(player.hasFinished(CallHero));
    EXPECT_TRUE(player.hasFinished(HeroGrowUp));
    const Ref<HeroVo> raised = HeroController::get().getModel().getHeroVoListByTid(10403).at(0);
    EXPECT_EQ(raised->getLevel(), 11);
    EXPECT_TRUE(raised->getEquipTid(1) && raised->getEquipTid(2));
    EXPECT_EQ(KingData::get().getFight(), FormationController::get().getModel().getFormationFight(Formation_Type::Main))
        << "with levels and equipment; see standin/features/Power.cpp";
    EXPECT_FALSE(player.game.isOpen(UI::GuideView));
    EXPECT_GT(KingData::get().getLevel(), 1);
    EXPECT_EQ(OnHookController::get().getModel().getStoryPassLv(), 4);
    player.playOn();
    for (const GuideId id :
         {ClickBoss, FirstCharge, ElfShop, Arena, HolyArm, ToBeStronger, TrialTowerGuide, Trial, Guild, SpeedGuide})
        EXPECT_TRUE(player.hasFinished(id)) << static_cast<int>(id);
    EXPECT_TRUE(isLedOutOfDailyDungeon);
    EXPECT_TRUE(std::ranges::any_of(player.game.server().received<CS_BATTLE>(), [](const CS_BATTLE& fight) {
        return fight.battleType == BATTLE_TYPE::TowerDup;
    })) << "the lesson of the tower leads into its first fight";
}

TEST(NewPlayer, CanAnswerTheQuitDialogWhileTheFingerPoints) {
    Newcomer player;
    for (int seconds = 0; !player.game.isVisible("guideBtn"); ++seconds) {
        ASSERT_TRUE(player.act() && seconds < 240);
        // One more second lets the finger appear after an action, so the loop notices it before
        // the next act() would tap it.
        player.game.advance(1);
    }
    player.game.press(KeyCode::Escape);
    // The finger's layer must not swallow this tap: the dialog has to lie above it.
    player.game.tapText("Cancel");
    player.playToTheEnd();
}

TEST(NewPlayer, SeesTheVictoryBeforeTheFingerAfterALostLink) {
    Newcomer player;
    TestGame& game = player.game;
    const auto isThere = [&] { return Newcomer::place().first == int(SecondFight) && game.isOpen({"BattleScene"}); };
    for (int seconds = 0; !isThere(); ++seconds) ASSERT_TRUE(player.act() && seconds < 240);
    game.server().cutLinks();
    // Three seconds for the link to come back. The fight is then entered by a direct tap and
    // watched without act(), so that nothing dismisses the victory before it is checked.
    game.advance(3);
    game.tap("btn_challenge");
    for (int seconds = 0; !game.isOpen({"BattleSuccView"}); ++seconds) {
        ASSERT_LT(seconds, 120);
        game.advance(1);
    }
    EXPECT_FALSE(game.isOpen(UI::GuideView));
    player.playToTheEnd();
}

TEST(NewPlayer, GoesOnAfterAFightDuringWhichTheAppWasAway) {
    Newcomer player;
    TestGame& game = player.game;
    const auto isThere = [&] { return Newcomer::place().first == int(SecondFight) && game.isOpen({"BattleScene"}); };
    for (int seconds = 0; !isThere(); ++seconds) ASSERT_TRUE(player.act() && seconds < 240);
    fireGlobalEvent(Event::GAME_ENTER_BACK);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen({"BattleSuccView"}); }, 120));
    game.advance(1);
    EXPECT_TRUE(game.isVisible("guideBtn"));
    game.advance(5);
    EXPECT_FALSE(game.isOpen({"BattleSuccView"})) << "it closes by itself";
    player.playTwoLessons();
}

TEST(NewPlayer, HasWonALessonsFightEvenIfTheLinkIsLostOverTheLevelUp) {
    Newcomer player;
    TestGame& game = player.game;
    const auto playUntil = [&player](const auto& isThere) {
        for (int seconds = 0; !isThere(); ++seconds) ASSERT_TRUE(player.act() && seconds < 240);
    };
    playUntil([] { return Newcomer::place() == std::pair(int(FirstFight), 4); });
    // Stores step 4 of FirstFight ahead of its battle. The stored step must not make the lesson
    // begin again when the link is lost after the victory: the next place has to be
    // ShowPassAwardGuide.
    fireGlobalEvent(Event::GAME_ENTER_BACK);
    playUntil([&] { return game.isOpen({"BattleScene"}); });
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen({"BattleSuccView"}); }, 120));
    playUntil([&] { return !game.isOpen({"BattleSuccView"}); });
    EXPECT_TRUE(game.isOpen(UI::KingLevupRewardView));
    game.server().cutLinks();
    game.advance(3);
    EXPECT_EQ(Newcomer::place().first, int(ShowPassAwardGuide));
    player.playTwoLessons();
}

TEST(NewPlayer, ReadsWhatAVictoryBringsBeforeTheNextLesson) {
    TestGame game({.settings = R"({"showGuide": true})"});
    const auto follow = [&game] { tapAndSettle(game, "guideBtn"); };
    game.push(SC_SEND_GUIDE_ID{static_cast<int>(SecondFight)});
    while (!game.isOpen({"BattleScene"})) follow();
    // All at once: the fight also clears a chapter, and the next stage is for higher levels.
    setPlayer(game, AttributeDefine::KING_LEVEL, 10);
    // Matches the level set just above, and the gift's key of 10 matches it too, so the level-up
    // and the offer are both waiting when the fight ends.
    game.push(SC_PLAYER_UPGRADE{.oldLev = 9, .newLev = 10});
    game.push(SC_UPDATE_TIME_LIMIT_GIFT{
        .added = {{.gift_id = 1, .type = TimeLimitGiftType::Level, .name = TextId{943401}, .key = {10}}}});
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen({"BattleSuccView"}); }, 120));
    game.settle();
    EXPECT_TRUE(TestGame::reach(game.find("guideBtn"))) << "nothing covers the victory";
    follow();

    // This is the order in which the views must come up: each is open once the former is closed,
    // and the finger's view stays away until the last is gone. An empty button stands for a tap at
    // a fixed point of the screen.
    for (const auto& [screen, button] : {std::pair<UIName, std::string_view>{UI::KingLevupRewardView, ""},
                                         {UI::OnHookDialogView, ""},
                                         {UI::OnHookDescView, "btn_back"},
                                         {UI::TipsMessageLowHierarchyView, "btn_ok"},
                                         {UI::ActivityTimeLimitGiftView, "btn_close"}}) {
        EXPECT_TRUE(game.isOpen(screen)) << screen.name;
        EXPECT_FALSE(game.isOpen(UI::GuideView)) << "over " << screen.name;
        if (button.empty())
            game.tapAt({360, 200});
        else
            game.tap(Game().UI.getOpenUI(screen)->find(button));
        game.settle();
        EXPECT_FALSE(game.isOpen(screen)) << screen.name;
    }
    EXPECT_EQ(GuideController::get().getGuideId(), AdvancedCallHero);
    EXPECT_TRUE(game.isVisible("guideBtn"));
}

TEST(NewPlayer, MissesNothingWhenTheLinkIsLostOverIt) {
    Newcomer player;
    std::set<UIName> lostOver;
    std::string level = "1";
    player.onLook = [&] {
        // Follows the chain of levels: if the last view ended at 2, the next must start from 2,
        // and a higher start means that one was lost. The remembered level keeps further looks at
        // the same view from being compared again.
        const auto levelUp = Game().UI.getOpenUI(UIName(UI::KingLevupRewardView));
        if (levelUp && Game().UI.isTopingUI(UI::KingLevupRewardView))
            if (const std::string risen = TestGame::text(levelUp->find("lab_newLev")); risen != level) {
                EXPECT_EQ(TestGame::text(levelUp->find("lab_oldLev")), level) << "a level-up was not shown";
                level = risen;
            }
        // The conditions run from left to right, so insert() is reached just for a screen that is
        // open after the farewell. Each screen thus costs the link once, at first sight, and
        // lostOver records where that happened.
        for (const UIName screen : GuideController::getReadFirst())
            if (player.hasFinished(FarewellTalk) && player.game.isOpen(screen) && lostOver.insert(screen).second)
                player.game.server().cutLinks();
    };
    player.playToTheEnd();
    player.playOn();
    EXPECT_THAT(lostOver, testing::IsSupersetOf({UIName(UI::KingLevupRewardView), UIName(UI::OnHookDescView),
                                                 UIName(UI::TipsMessageLowHierarchyView)}));
    for (const GuideId id : {ClickBoss, FirstCharge, ElfShop, Arena, HolyArm, ToBeStronger, TrialTowerGuide, Trial})
        EXPECT_TRUE(player.hasFinished(id)) << static_cast<int>(id);
}

/// What the player says to the offers that come with each step of the tutorial.
class NewPlayerOfferedGifts : public testing::TestWithParam<std::string_view> {};

TEST_P(NewPlayerOfferedGifts, StillGetsThrough) {
    using enum TimeLimitGiftType;
    Newcomer player;
    TestGame& game = player.game;
    std::set<std::pair<int, int>> places;
    int answers = 0;
    player.onLook = [&] {
        // One offer for each new pair of guide and step. The size of the set gives the ids 1, 2, 3
        // and so on; even ones are Level gifts and odd ones Excursion, so the two kinds take
        // turns.
        if (GuideController::get().isGuiding() && places.insert(Newcomer::place()).second) {
            const int id = static_cast<int>(places.size());
            const TimeLimitGiftType type = id % 2 == 0 ? Level : Excursion;
            game.push(SC_UPDATE_TIME_LIMIT_GIFT{
                .added = {{.gift_id = id, .type = type, .name = TextId{943401}, .key = {2}}}});
            game.settle();
        }
        // Answers at most one dialog on each look. If the gift view is open afterwards it is
        // closed below, so that the tutorial can go on.
        if (player.press(UI::TipsMessageView, GetParam()) || player.press(UI::TipsMessageLowHierarchyView, GetParam()))
            ++answers;
        game.settle();
        player.press(UI::ActivityTimeLimitGiftView, "btn_close");
        game.settle();
    };
    player.playToTheEnd();
    // Without this the test would pass even if no offer had been shown.
    EXPECT_GT(answers, 0);
}
// Once accepting the offers, once declining them.
INSTANTIATE_TEST_SUITE_P(, NewPlayerOfferedGifts, testing::Values("btn_ok", "btn_cancel"));

/// The guide in which the link drops; none is the drama.
class NewPlayerLosingTheLink : public testing::TestWithParam<GuideId> {};

TEST_P(NewPlayerLosingTheLink, StillGetsThrough) {
    // Each pass plays a fresh game up to the guide and drops the link a little later: after 0 to 5
    // actions, then 8, 12, 16 and so on. The loop ends when the guide is over before the drop is
    // due, for then there is no later moment left to try.
    for (int actions = 0;; ++actions) {
        SCOPED_TRACE(fmt::format("after {} actions", actions));
        Newcomer player;
        const auto isThere = [&] { return GuideController::get().getGuideId() == GetParam(); };
        for (int seconds = 0; !isThere(); ++seconds) ASSERT_TRUE(player.act() && seconds < 240);
        // Ever longer strides through the waits of a battle.
        for (int i = 0; i < (actions < 6 ? actions : (actions - 4) * 4) && isThere(); ++i) player.act();
        if (!isThere()) return;

        player.game.server().cutLinks();
        // Ends the test at the first failure; otherwise the loop, which has no condition of its
        // own, would go on to the next pass.
        ASSERT_NO_FATAL_FAILURE(player.playTwoLessons());
    }
}
INSTANTIATE_TEST_SUITE_P(, NewPlayerLosingTheLink,
                         testing::Values(None, FirstTalk, SetName, FirstChapter, FirstFight, ShowPassAwardGuide,
                                         FirstPassAward, FastFightTalk, FastFight, OnhookAward, FarewellTalk));
// The suffix is the guide's number instead of its position in the list, so a failing case can be
// matched to its guide.
INSTANTIATE_TEST_SUITE_P(Later, NewPlayerLosingTheLink,
                         testing::Values(CallHero, HeroGrowUp, SecondFight, AdvancedCallHero, ThirdFight, BagGuide,
                                         LoginForSevenDay, Welfare),
                         [](const auto& guide) { return std::to_string(static_cast<int>(guide.param)); });

}  // namespace
