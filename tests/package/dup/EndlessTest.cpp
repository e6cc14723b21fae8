/*
 * Plays the endless trial through its screens: line-up, buff choice, waves, winnings, first-pass
 * rewards, lent heroes and ranking. Tests either walk the screens with taps, with the test server
 * answering, or push server messages to put the client into a chosen state. Where a pushed message
 * has to stand alone, the matching request is ignored first so that no answer gets in between.
 * Most checks read the visible text, and the sent messages are counted where a tap must not reach
 * the server.
 */
#include "core/config/Lang.h"
#include "package/dup/DupFixture.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/rank/RankProtocol.h"
#include "standin/features/Battle.h"

using namespace dup_test;

namespace {

// One pending buff choice, shared by a scenario and a test: five heroes, for which the screen
// shows a single lab_dead, and three buffs to choose from.
const SC_CHOOSE_BUFF_PANEL kOffer{18,
                                  {{30508, 10, 180, 900, 800},
                                   {30509, 9, 160, 500, 800},
                                   {30506, 8, 145, 200, 800},
                                   {10507, 7, 140, 0, 800},
                                   {40502, 6, 100, 5, 0}},
                                  {1, 2, 11}};

// Leaves the support screen on its friends' list; callers that need the player's own heroes tap
// btn_myTab next.
void openSupport(TestGame& game) {
    DupEndlessController::get().openEndlessView();
    game.settle();
    tapAndSettle(game, "btn_askSupport");
}

}  // namespace

SCENARIO(EndlessView) {
    DupEndlessController::get().openEndlessView();
}
SCENARIO(EndlessView, .variant = "supported") {
    // Both messages arrive before the view opens, so it finds the panel and the supporting friend
    // already there.
    game.push(SC_TRIAL_PANEL{22, 9, 13, 0, 1});
    game.push(SC_FRIEND_SUPPORT_UPDATE{{{SupportId("71"), "RedCliff", 10501, 180, 10, 312400, 1}}});
    DupEndlessController::get().openEndlessView();
}
SCENARIO(EndlessBattleView) {
    enterFromHub(game, DUP_TYPE::ENDLESS);
    // Start leads to the line-up, battle to the buff choice, and choosing a buff begins the first
    // fight.
    for (const auto button : {"btn_start", "btn_battle", "btn_choose"}) tapAndSettle(game, button);
    game.advance(3);
    // Gives the overlay winnings to show although no wave has been played to its end.
    game.push(SC_TRIAL_FIGHT_INFO{15, 1, {{1, 30000}, {22, 16000}}, 17});
}
SCENARIO(EndlessChatpterAward) {
    Game().UI.openUI(UI::EndlessChatpterAward);
}
SCENARIO(EndlessRewardView) {
    DupEndlessController::get().openEndlessRewardView();
}
SCENARIO(EndlessSelectBuffView) {
    // With a choice pending, opening the trial brings up the buff choice instead of the entry
    // view.
    game.push(kOffer);
    DupEndlessController::get().openEndlessView();
}
SCENARIO(EndlessSupportView) {
    // Unanswered, the request leaves the view to the pushed panel, which has empty lists.
    game.server().ignore<CS_FRIEND_SUPPORT_PANEL>();
    DupEndlessController::get().openEndlessSupportView();
    game.push(SC_FRIEND_SUPPORT_PANEL{DupDefine::SupportPanelKind::Endless});
}
SCENARIO(EndlessFriendListView) {
    openSupport(game);
}
SCENARIO(EndlessSelfListView) {
    openSupport(game);
    tapAndSettle(game, "btn_myTab");
    tapAndSettle(game, "btn_support");
    game.advance(4);
}
SCENARIO(EndlessRankMasterView) {
    DupEndlessController::get().openEndlessView();
    tapAndSettle(game, "btn_rankDetail");
}
SCENARIO(EndlessRankView) {
    DupEndlessController::get().openEndlessRankView();
    game.push(SC_RANK_INFO{RankType::EndlessTrial, RankSubtype::All, {}});
}
SCENARIO(EndlessRankAwardView) {
    Game().UI.openUI(UI::EndlessRankMasterView);
    game.tapText("Rank Rewards");
}

namespace {

TEST(Endless, ARunGoesFromLineUpAndBuffThroughWavesToItsWinnings) {
    TestGame game;
    // Read before the run, because the winnings are compared with it only after the exit.
    const Amount coins = Holdings::count(kCoins);
    enterFromHub(game, DUP_TYPE::ENDLESS);
    tapAndSettle(game, "btn_start");
    tapAndSettle(game, "btn_battle");
    ASSERT_TRUE(game.isOpen(UI::EndlessSelectBuffView));
    // Looked up inside this view, as another open screen may have a btn_close too. During a run
    // the choice cannot be put off.
    EXPECT_FALSE(Game().UI.getOpenUI(UIName(UI::EndlessSelectBuffView))->find("btn_close")->isVisible());
    tapAndSettle(game, "btn_choose", 1);
    EXPECT_EQ(game.text("lab_wave"), "Wave 13");
    EXPECT_EQ(game.text("lab_buff"), "Buff: Defence of all heroes +30%.");

    // Five fights, waves 13 to 17, lead to the next buff choice and then to wave 18. Each pass
    // needs the next wave to have started by itself; if it has not, finishBattle reports that no
    // such battle runs.
    for (int wave = 13; wave <= 17; ++wave) finishBattle(game, BATTLE_TYPE::EndlessDup);
    tapAndSettle(game, "btn_choose", 2);
    EXPECT_EQ(game.text("lab_wave"), "Wave 18");
    EXPECT_EQ(game.text("lab_buff"), "Buff: a fallen hero has returned");
    EXPECT_EQ(game.text("lab_awardNotice"), "Winnings: 75000,40000");

    game.tap("btn_exit");
    // Leaving asks first. The coins reach the holdings with the exit, 75000 as the overlay
    // announced, and not wave by wave.
    confirm(game);
    EXPECT_EQ(Holdings::count(kCoins), coins + 75000);
    EXPECT_FALSE(game.isOpen(UI::EndlessBattleView));
    // Dismissing the winnings must also empty the stored award list, or the same awards could be
    // shown again.
    tapAndSettle(game, "btn_sure");
    EXPECT_TRUE(DupEndlessController::get().getModel().getEndlessInfo()->getAwardList().empty());

    // A second start after the finished run asks a question instead of going straight to the
    // line-up.
    tapAndSettle(game, "btn_start");
    EXPECT_TRUE(game.shows("Start anyway?"));
}

TEST(Endless, ARunBegunFromALinkShowsItsFight) {
    TestGame game;
    // Opened directly and not through the hub, so there is no hub visit to return to; the fight
    // must still replace the entry view.
    DupEndlessController::get().openEndlessView();
    game.settle();
    tapAndSettle(game, "btn_start");
    tapAndSettle(game, "btn_battle");
    tapAndSettle(game, "btn_choose");
    EXPECT_TRUE(game.isOpen(UI::EndlessBattleView));
    EXPECT_FALSE(game.isOpen(UI::EndlessView));
}

TEST(Endless, ALostWaveEndsTheRunAtTheEntryScreen) {
    TestGame game;
    // Set before the run starts, so that the very first fight is lost.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    enterFromHub(game, DUP_TYPE::ENDLESS);
    for (const auto button : {"btn_start", "btn_battle", "btn_choose"}) tapAndSettle(game, button);
    finishBattle(game, BATTLE_TYPE::EndlessDup);
    EXPECT_TRUE(game.isOpen(UI::EndlessView));
    EXPECT_FALSE(game.isOpen(UI::EndlessBattleView) || game.isOpen(UI::EndlessBattleSuccView));
    // One fight was asked for, so the lost wave is not followed by another.
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
}

TEST(Endless, AnOfferAwayFromTheTrialWaitsBehindAHelpTip) {
    TestGame game;
    game.push(kOffer);
    game.settle();
    // No trial screen is open, so the choice must not cover what the player is doing; a tip
    // appears instead, while the record already counts the run as started.
    EXPECT_FALSE(game.isOpen(UI::EndlessSelectBuffView));
    EXPECT_TRUE(game.shows(lang(TextId{12076})));
    EXPECT_TRUE(DupEndlessController::get().getRecord()->isStart());

    DupEndlessController::get().openEndlessView();
    game.settle();
    EXPECT_EQ(game.findAll("lab_dead").size(), 1u);
    // A choice met on entering the trial can be closed, unlike the one inside a starting run. It
    // stays pending, so the next opening shows it again in place of the entry view.
    tapAndSettle(game, "btn_close");
    DupEndlessController::get().openEndlessView();
    EXPECT_TRUE(game.isOpen(UI::EndlessSelectBuffView));
    EXPECT_FALSE(game.isOpen(UI::EndlessView));
}

TEST(Endless, TheFirstPassBlockShowsTheClaimableWaveOrTheNextTarget) {
    TestGame game;
    enterFromHub(game, DUP_TYPE::ENDLESS);
    const Amount diamonds = Holdings::count(kDiamonds);
    EXPECT_EQ(game.text("lab_goal"), "First pass of wave 15");
    // While a reward can be claimed the progress line is hidden; after the claim it gives the
    // distance to the next target.
    EXPECT_FALSE(game.isVisible("lab_progress"));
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds + 70);
    EXPECT_EQ(game.text("lab_progress"), "3 to go");

    // Nothing is claimable in these three states. A best wave of 10 gives the same title as at the
    // start, but wave 15 is now a target still to be reached, so the claim button is missing. At
    // 60 no target is left.
    for (const auto& [best, title] : std::map<int, std::string>{
             {0, "First pass of wave 5"}, {10, "First pass of wave 15"}, {60, "All first-pass rewards are claimed"}}) {
        game.push(SC_TRIAL_PANEL{.maxId = best});
        EXPECT_EQ(game.text("lab_goal"), title);
        EXPECT_FALSE(game.isVisible("btn_claim"));
    }
}

TEST(Endless, TheOverlayNamesTheNextAwardUntilNoneIsLeft) {
    TestGame game;
    game.push(SC_TRIAL_PANEL{.maxId = 57, .todayPass = 2, .startId = 57});
    DupEndlessController::get().openBattleView();
    game.push(SC_TRIAL_FIGHT_INFO{.curId = 58, .maxId = 57});
    // The 2 is the distance from the current wave, 60 - 58, and not from the best one, which would
    // give 3.
    EXPECT_EQ(game.text("lab_awardNotice"), "Winnings: none yet; pass 2 more (up to wave 60)");
    EXPECT_EQ(game.text("lab_nextAward"), "60");
    EXPECT_TRUE(game.isVisible("blab_bannerWave"));
    // The wave banner goes away by itself; the wait gives it at most 5 s.
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isVisible("blab_bannerWave"); }, 5));

    // With wave 60 passed there is no further award to name, so the button goes too.
    game.push(SC_TRIAL_FIGHT_INFO{.curId = 60, .maxId = 60});
    EXPECT_FALSE(game.isVisible("btn_award"));
}

TEST(Endless, OneFriendSupportsAtATimeAndOneHeroIsLent) {
    TestGame game;
    openSupport(game);
    tapAndSettle(game, "btn_support", 2);
    // The chosen friend moves to the front of the list. The indexes below rely on this: 1 is then
    // another friend, and after the exchange 0 is the current supporter again.
    EXPECT_EQ(game.text(game.findAll("lab_friendName").front()), "From PlumBlossom");
    // Drops the first choice, so the list below holds just the exchange.
    game.clearSent();
    tapAndSettle(game, "btn_support", 1);
    // The old supporter, 73, is given back (action 2) before the new one, 71, is taken (action 1),
    // so two never support at once.
    EXPECT_EQ(toJson(game.sent<CS_CHOOSE_SUPPORT>()).dump(), R"([{"action":2,"id":"73"},{"action":1,"id":"71"}])");
    EXPECT_TRUE(game.shows("given back"));
    // Tapping the current supporter gives it back without taking another.
    tapAndSettle(game, "btn_support", 0);
    EXPECT_FALSE(DupEndlessController::get().getModel().getEndlessInfo()->getSupportInfo());

    tapAndSettle(game, "btn_myTab");
    const int heroes = game.find<List>("pgv_heroes")->getItemCount();
    tapAndSettle(game, "btn_support");
    // The lent hero leaves the list of those that can still be lent.
    EXPECT_EQ(game.find<List>("pgv_heroes")->getItemCount(), heroes - 1);
    EXPECT_FALSE(DupEndlessController::get().getRecord()->checkDispatchState());
    // One hero is already lent, so this tap sends nothing and the count stays at 1.
    tapAndSettle(game, "btn_support");
    EXPECT_EQ(game.sent<CS_DISPATCH_HERO>().size(), 1u);
}

TEST(Endless, LentHeroesThatTheClientDoesNotKnowStayOut) {
    TestGame game;
    game.server().ignore<CS_FRIEND_SUPPORT_PANEL>();
    // Announced before the screen opens and the panel arrives, because reading hero 99 logs this
    // error.
    game.expectError("hero_data has no config:99");
    openSupport(game);
    // Hero 99 appears both as the player's own lent hero and as a friend's. Both are left out, so
    // one friend of two remains and the lent block stays hidden.
    game.push(SC_FRIEND_SUPPORT_PANEL{DupDefine::SupportPanelKind::Endless,
                                      {{HeroId("101"), 99, 180, 10, 312400}},
                                      {{SupportId("71"), "RedCliff", 99, 180, 10, 312400, 1},
                                       {SupportId("72"), "PlumBlossom", 10501, 180, 10, 312400}}});
    EXPECT_EQ(game.find<List>("pgv_friends")->getItemCount(), 1);
    tapAndSettle(game, "btn_myTab");
    EXPECT_FALSE(game.isVisible("wt_lent"));
}

TEST(Endless, TheRankingShowsThePlayerAlsoBeforeHisFirstWave) {
    TestGame game;
    // Keeps the server's ranking away, so that the waiting state and each pushed answer can be
    // checked one by one.
    game.server().ignore<CS_RANK_INFO>();
    DupEndlessController::get().openEndlessView();
    game.settle();
    tapAndSettle(game, "btn_rankDetail");
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "Unranked");
    // Shown before any answer has come; the player's own entry then corrects it to wave 0.
    EXPECT_EQ(game.text("wt_my_rank.lab_wave"), "Wave 1");
    game.push(SC_RANK_MY_INFO{RankType::EndlessTrial, {.attr_list = {{RankAttrKey::Rank, 0}}}});
    EXPECT_EQ(game.text("wt_my_rank.lab_wave"), "Wave 0");
    // The list itself has not arrived yet, and an unanswered request must not read as an empty
    // ranking.
    EXPECT_FALSE(game.shows("Nobody has passed a wave yet"));
    game.push(SC_RANK_INFO{RankType::EndlessTrial, RankSubtype::All, {}});
    EXPECT_TRUE(game.shows("Nobody has passed a wave yet"));

    game.tapText("Rank Rewards");
    game.settle();
    // The first three rows carry no rank text; ranges begin with the fourth.
    EXPECT_EQ(textsOf(game, "lbl_rank"), (std::vector<std::string>{"", "", "", "4~10", "11~50", "51~9999"}));

    game.tapAt({360, 60});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::EndlessRankMasterView));
}

}  // namespace
