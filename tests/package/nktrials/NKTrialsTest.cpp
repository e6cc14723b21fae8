/*
 * Covers the camp trials from the entry screen through line-up, buff choice and waves of fights to
 * the awards, along with support between friends, the ranking and the red dot. Scenarios leave a
 * screen open, and the tests follow a run or push a standing and read what the screens make of it.
 * A run has a fixed order: start, field at least three heroes of the camp, choose a buff, then
 * fight until the next offer, a defeat or the exit. The helpers stop at points along this path, so
 * a test can take over from there.
 */
#include "core/config/Lang.h"
#include "package/battle/BattleScreens.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/dup/DupFixture.h"
#include "package/formation/FormationTestKit.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/NKTrialsProtocol.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"
#include "package/rank/RankProtocol.h"
#include "standin/features/Battle.h"

using dup_test::finishBattle, dup_test::kCoins, dup_test::kDiamonds;

namespace {

// An offer as the server sends it: five heroes with their condition, then the three buffs to
// choose from. The test of a waiting offer expects exactly one of these heroes to be marked as
// dead, so changing the figures can break it.
const SC_JZ_TRIAL_CHOOSE_BUFF_PANEL kOffer{41,
                                           {{30508, 180, 10, 800, 900},
                                            {30509, 160, 9, 800, 500},
                                            {30506, 145, 8, 800, 200},
                                            {10507, 140, 7, 800, 0},
                                            {40502, 100, 6, 0, 5}},
                                           {1, 2, 11}};

NKTrialsController& trials() {
    return NKTrialsController::get();
}

// Gives access to the model's own record and not to a copy. It dereferences what the model
// returns, so the model must already have a record.
const NKTrialsVo& record() {
    return *trials().getModel().getNKTrialVo();
}

// Takes the player's way through the cross boss hub, which leaves the hub open beneath the trial.
// Calling the controller's open method directly skips it.
void enterFromCity(TestGame& game) {
    tapAndSettle(game, "btn_crossboss");
    game.tapText("Fight waves for rare rewards");
    game.settle();
}

void openSupport(TestGame& game) {
    trials().openNKTrialsView();
    game.settle();
    tapAndSettle(game, "btn_friend");
}

/// The main line-up has only two heroes of the camp.
void fieldThirdHero(TestGame& game) {
    // Slot 8 is chosen first and then hero 111, who brings the line-up to the three of the camp
    // that the battle button demands.
    game.tap(game.find("sc8")->find("wt_heroInfo"));
    game.advance(0.3);
    formationtest::pick(game, 111);
}

// Ends where the first buff offer is due. The fights begin after the caller has tapped btn_choose.
void startRun(TestGame& game) {
    tapAndSettle(game, "btn_start");
    fieldThirdHero(game);
    tapAndSettle(game, "btn_battle");
}

}  // namespace

SCENARIO(NKTrialsView) {
    trials().openNKTrialsView();
}
SCENARIO(NKTrialsView, .variant = "supported") {
    // The standing and the friend's support are pushed before the screen opens, so it is drawn
    // with a supporter in place.
    game.push(SC_JZ_TRIAL_INFO{CAMP::DEVIL, 60, 9, 9, 56, 0, serverTime() + 3000, 1});
    game.push(SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL{.id = HeroId("0"),
                                               .supports = {{SupportId("71"), "RedCliff", 10501, 180, 10, 312400, 1}}});
    trials().openNKTrialsView();
}
SCENARIO(NKTrialsBattleView) {
    enterFromCity(game);
    startRun(game);
    tapAndSettle(game, "btn_choose");
    game.advance(3);
    // Sets the run's progress and winnings by hand, which spares the scenario the fights it would
    // take to collect them.
    game.push(SC_JZ_TRIAL_FIGHT_INFO{38, 1, {{1, 30000}, {22, 16000}}, 39});
}
SCENARIO(NKTrialsSelectBuffView) {
    game.push(kOffer);
    trials().openNKTrialsView();
}
SCENARIO(NKTrialsChatpterAward) {
    Game().UI.openUI(UI::NKTrialsChatpterAward);
}
SCENARIO(NKTrialsPreviewView) {
    trials().openNKTrialsPreviewView();
}
SCENARIO(NKTrialsRewardView) {
    trials().reqJzTrialAwardDetail();
}
SCENARIO(NKTrialsSupportView) {
    game.server().ignore<CS_JZ_TRIAL_FRIEND_SUPPORT_PANEL>();
    trials().openNKTrialsSupportView();
    game.push(SC_JZ_TRIAL_FRIEND_SUPPORT_PANEL{.id = HeroId("0")});
}
SCENARIO(NKTrialsFriendListView) {
    openSupport(game);
    tapAndSettle(game, "btn_support", 1);
    game.advance(4);
}
SCENARIO(NKTrialsSelfListView) {
    openSupport(game);
    tapAndSettle(game, "btn_myTab");
    tapAndSettle(game, "btn_support");
    game.advance(4);
}
SCENARIO(NKTrialsRankMasterView) {
    trials().openNKTrialsView();
    tapAndSettle(game, "btn_rankDetail");
}
SCENARIO(NKTrialsRankView) {
    Game().UI.openUI(UI::NKTrialsRankMasterView);
    // An empty list shows how the ranking looks with nobody in it. The type is taken from the
    // controller so that the screen accepts the message as its own.
    game.push(SC_RANK_INFO{trials().getRankType(), RankSubtype::All, {}});
}
SCENARIO(NKTrialsRankAwardView) {
    Game().UI.openUI(UI::NKTrialsRankMasterView);
    game.tapText("Rank Rewards");
}

namespace {

TEST(CampTrials, ARunGoesFromTheHubThroughLineUpAndBuffsToItsAwards) {
    TestGame game;
    const Amount coins = Holdings::count(kCoins);
    enterFromCity(game);
    ASSERT_TRUE(game.isOpen(UI::NKTrialsView));
    EXPECT_EQ(game.text("lab_myRank"), "My rank: 12");

    tapAndSettle(game, "btn_friend");
    // The index counts from 0, so this asks the third friend in the list, whose strength must then
    // appear on the entry screen.
    tapAndSettle(game, "btn_support", 2);
    game.tap("btn_close");
    game.settle();
    EXPECT_EQ(game.text("lab_supportFight"), "44505");

    tapAndSettle(game, "btn_start");
    // The line-up still has just two heroes of the camp. The battle is refused, and no buff offer
    // may follow.
    tapAndSettle(game, "btn_battle");
    EXPECT_TRUE(game.shows("Field at least 3"));
    EXPECT_FALSE(game.isOpen(UI::NKTrialsSelectBuffView));
    game.tap(game.find("sc8")->find("wt_heroInfo"));
    game.tap(game.find("sc5")->find("wt_heroInfo"));
    game.advance(0.3);
    formationtest::pick(game, formationtest::listItem(game, 0));  // the friend's, before all others
    // The position of hero 111 in the list is worked out by sorting the heroes with the bag's own
    // function. The friend's hero stands at 0, hence the 1 that is added: a hero first in the bag
    // would be item 1.
    HeroList heroes = HeroController::get().getModel().getHeroList();
    HeroController::get().getModel().sortFuncInHeroBag(heroes);
    formationtest::pick(game, formationtest::listItem(game, 1 + indexOf(heroes, formationtest::hero(111)).value()));
    tapAndSettle(game, "btn_battle");

    tapAndSettle(game, "btn_choose", 1);
    EXPECT_EQ(game.text("lab_wave"), "Wave 36");
    // A buff holds for five waves, 36 to 40. After the last of them the next offer appears, and
    // the run goes on at wave 41.
    for (int floor = 36; floor <= 40; ++floor) finishBattle(game, BATTLE_TYPE::NKTrials);
    tapAndSettle(game, "btn_choose", 2);
    EXPECT_EQ(game.text("lab_wave"), "Wave 41");
    EXPECT_EQ(game.text("lab_buff"), "Buff: a fallen hero has returned");
    EXPECT_EQ(game.text("lab_awardNotice"), "Winnings: 75000,40000");

    game.tap("btn_exit");
    confirm(game);
    // The 75,000 coins shown as winnings are paid out on leaving. Comparing with the count taken
    // at the start keeps the test free of what the player owned before.
    EXPECT_EQ(Holdings::count(kCoins), coins + 75000);
    EXPECT_FALSE(game.isOpen(UI::NKTrialsBattleView));
    EXPECT_TRUE(game.isOpen(UI::EndlessBattleSuccView));
    tapAndSettle(game, "btn_sure");
    EXPECT_TRUE(record().getAwardList().empty());
    // Both must be open after the summary: the trial on top and, beneath it, the hub through which
    // the player came in.
    EXPECT_TRUE(game.isOpen(UI::CrossBossEntranceView));
    ASSERT_TRUE(game.isOpen(UI::NKTrialsView));
    tapAndSettle(game, "btn_start");
    EXPECT_TRUE(game.shows("Start anyway?"));
}

TEST(CampTrials, ALostFloorEndsTheRunAtTheEntryScreenAlsoAfterALink) {
    TestGame game;
    // Has to be set before the run starts, since the very first fight is meant to be lost.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    trials().openNKTrialsView();
    game.settle();
    startRun(game);
    tapAndSettle(game, "btn_choose");
    ASSERT_TRUE(game.isOpen(UI::NKTrialsBattleView));
    finishBattle(game, BATTLE_TYPE::NKTrials);
    EXPECT_TRUE(game.isOpen(UI::NKTrialsView));
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    // One request for a battle in total shows that no further wave was begun after the defeat.
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
}

TEST(CampTrials, AnOfferAwayFromTheTrialWaitsBehindAHelpTip) {
    TestGame game;
    game.push(kOffer);
    game.settle();
    // Outside the trial an offer must not push itself in front of the player. It is kept, and
    // opening the trial brings it up.
    EXPECT_FALSE(game.isOpen(UI::NKTrialsSelectBuffView));
    EXPECT_TRUE(game.shows("Choose a trial buff"));
    trials().openNKTrialsView();
    game.settle();
    EXPECT_EQ(game.findAll("lab_dead").size(), 1u);
    // Closing while the offer is up leaves the trial as well, so the player is not held there
    // until he has chosen.
    tapAndSettle(game, "btn_close");
    EXPECT_FALSE(game.isOpen(UI::NKTrialsView));
}

TEST(CampTrials, TheEntryScreenFollowsTheStanding) {
    TestGame game;
    enterFromCity(game);
    const Amount diamonds = Holdings::count(kDiamonds);
    EXPECT_EQ(game.text("lab_level"), "Shu trial: Hard; from wave 41 Extreme");
    EXPECT_EQ(game.text("lab_goal"), "First pass of wave 35");
    // The claim pays 110 diamonds at once, and the progress then counts towards the next
    // first-pass award.
    tapAndSettle(game, "btn_claim");
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds + 110);
    EXPECT_EQ(game.text("lab_progress"), "1 to go");

    // A standing as the server sends it and what the entry screen must make of it. Whether the
    // claim button shows needs no column of its own, as it follows from fetchId being other than
    // 0.
    struct Case {
        SC_JZ_TRIAL_INFO info;
        std::string goal, start;
        bool canStart;
    };
    for (const Case& entry : std::vector<Case>{
             {{.camp = CAMP::WU, .startId = 1}, "First pass of wave 5", "Start", true},
             {{.camp = CAMP::GOD, .maxId = 10, .todayPass = 19, .currentPass = 4, .startId = 1, .fetchId = 10},
              "First pass of wave 10",
              "Start Again",
              true},
             {{.camp = CAMP::WU, .maxId = 60, .todayPass = 20, .startId = 56},
              "All first-pass rewards are claimed",
              "Start",
              false}}) {
        // The cases are pushed into the same open screen, so each must fully replace the one
        // before. In the second, wave 10 is passed but unclaimed and stays the goal, and a pass in
        // the current run turns the button to "Start Again". In the third, with wave 60 reached
        // and 20 passes today, the button is locked.
        game.push(entry.info);
        EXPECT_EQ(game.text("lab_goal"), entry.goal);
        EXPECT_EQ(game.text("btn_start"), entry.start);
        EXPECT_EQ(game.isVisible("btn_claim"), entry.info.fetchId != 0);
        EXPECT_EQ(game.find("btn_start")->isEnabled(), entry.canStart);
    }
}

TEST(CampTrials, OneFriendSupportsAtATimeAndOneHeroOfTheCampIsLent) {
    TestGame game;
    openSupport(game);
    EXPECT_EQ(textsOf(game, "lab_share").front(), "80.1% attributes");
    EXPECT_EQ(textsOf(game, "lab_share").at(2), "100% attributes");
    tapAndSettle(game, "btn_support", 2);
    EXPECT_EQ(game.text(game.findAll("lab_friendName").front()), "From PlumBlossom");
    // Forgets the request for the first friend, so that the comparison below sees just the change
    // from one to the other.
    game.clearSent();
    tapAndSettle(game, "btn_support", 1);
    // Changing friends takes two messages, and their order counts: action 2 gives up 73 first,
    // then action 1 asks for 71. The other way round there would be two supporters for a moment.
    EXPECT_EQ(toJson(game.sent<CS_JZ_TRIAL_CHOOSE_SUPPORT>()).dump(),
              R"([{"action":2,"id":"73"},{"action":1,"id":"71"}])");

    // Nobody has said yet which hero this is.
    game.push(SC_JZ_TRIAL_FRIEND_SUPPORT_UPDATE{{{SupportId("99"), 1}}});
    // An update for the unknown support 99 carries no hero to show, so it must not add a row to
    // the five.
    EXPECT_EQ(game.find<List>("pgv_friends")->getItemCount(), 5);

    tapAndSettle(game, "btn_myTab");
    const int heroes = game.find<List>("pgv_heroes")->getItemCount();
    tapAndSettle(game, "btn_support");
    // The lent hero leaves the list. A second tap then falls on another hero, but as one is
    // already lent no further request is sent.
    EXPECT_EQ(game.find<List>("pgv_heroes")->getItemCount(), heroes - 1);
    EXPECT_FALSE(record().checkDispatchState());
    tapAndSettle(game, "btn_support");
    EXPECT_EQ(game.sent<CS_JZ_TRIAL_DISPATCH_HERO>().size(), 1u);
}

TEST(CampTrials, AwardsAheadAreListedByCampAndTheNextCampAnnouncesItself) {
    TestGame game;
    runCommand(game, "camp_trial");
    // Run twice to move on by two camps before the screen is entered, so the camp on show differs
    // from the Shu trial that other tests start with.
    runCommand(game, "camp_trial");
    enterFromCity(game);
    tapAndSettle(game, "btn_awardDetail");
    EXPECT_EQ(game.text("lab_goal"), "First pass of wave 25");
    game.tapText("God");
    EXPECT_TRUE(game.shows("All first-pass rewards are claimed"));
    game.tapText("Wei");
    // Goal and progress belong to the chosen camp: God has nothing left to claim while Wei still
    // has wave 50 ahead.
    EXPECT_EQ(game.text("lab_goal"), "First pass of wave 50");
    EXPECT_EQ(game.text("lab_progress"), "3 to go");
    tapAndSettle(game, "btn_sure");

    tapAndSettle(game, "btn_nextCamp");
    EXPECT_TRUE(game.shows("Next: Wu Trial"));
    // Jumps a whole week, 7 times 86,400 seconds. By then the announced camp's turn has come, and
    // its preview must not stay open.
    game.jump(7 * 86400.0);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::NKTrialsPreviewView));
}

TEST(CampTrials, TheRedDotAsksForAClaimALoanAndTheDaysFirstRun) {
    TestGame game;
    // Pushes a standing and asks the model directly, without opening a screen.
    const auto isRedWith = [&game](const SC_JZ_TRIAL_INFO& info) {
        game.push(info);
        return trials().getModel().getIsRed();
    };
    // A pass today and a lent hero together leave nothing to do. The first three cases each break
    // one condition of that: an award waits to be claimed, no hero is lent, or nothing has been
    // passed today. The fourth breaks none and must stay dark.
    EXPECT_TRUE(isRedWith({.camp = CAMP::WU, .todayPass = 1, .fetchId = 5, .isDispatch = 1}));
    EXPECT_TRUE(isRedWith({.camp = CAMP::WU, .todayPass = 1}));
    EXPECT_TRUE(isRedWith({.camp = CAMP::WU, .isDispatch = 1}));
    EXPECT_FALSE(isRedWith({.camp = CAMP::WU, .todayPass = 1, .isDispatch = 1}));
    // Once fight information has come in, the missing first pass of the day no longer lights the
    // dot. The standing below is the one that was red two checks earlier.
    game.push(SC_JZ_TRIAL_FIGHT_INFO{});
    EXPECT_FALSE(isRedWith({.camp = CAMP::WU, .isDispatch = 1}));
}

TEST(CampTrials, ARunGoesOnWithoutThePlayerAndOverALostLink) {
    TestGame game;
    enterFromCity(game);
    startRun(game);
    tapAndSettle(game, "btn_choose");
    tapAndSettle(game, "btn_city");
    // The link is cut while the player is in the city, and the run must neither stop nor pull him
    // back into the battle.
    game.server().cutLinks();
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    // Waits up to 300 for the run to reach 41 by itself, which is where the next offer is due.
    EXPECT_TRUE(game.advanceUntil([] { return record().getCurId() == 41; }, 300));
    enterFromCity(game);
    // The waiting offer has to be answered first. Entering from the hub once more then leads
    // straight into the running battle.
    tapAndSettle(game, "btn_choose");
    game.tapText("Fight waves for rare rewards");
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::NKTrialsBattleView));
}

}  // namespace
