/*
 * Drives the arena screens and their model through a simulated game and compares what is shown,
 * sent and stored. The scenarios bring one named screen into view each, while the tests play
 * longer courses in which a tap is followed by a wait and then by checks. Controllers and models
 * are reached through singletons, so each test creates its TestGame before it touches them. The
 * last two tests skip the screens and push server messages straight at the model.
 */
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaScreens.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/Holdings.h"
#include "package/global/GameData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideProtocol.h"
#include "package/props/PropsScreens.h"
#include "package/rank/RankController.h"
#include "package/tips/TipsScreens.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using ArenaDefine::ChallengeResult;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Item ids as the holdings count them; the ticket's id also appears as the tid of the purchase
// request checked below.
constexpr int kTicket = 10103, kDiamond = 3;

// Looks the model up on each call, so a test that builds several games in turn keeps no reference
// from an earlier one.
ArenaModel& arena() {
    return ArenaController::get().getModel();
}

// Asks for the player's own arena rank and lets the answer arrive before the view opens at the
// given tab. The view itself is not waited for, so a caller that wants to tap something in it has
// to settle first.
void openPage(TestGame& game, UIName page) {
    RankController::get().reqMyRankInfo(RankType::Arena);
    game.settle();
    Game().UI.openUI(UI::ArenaView, {.tabIndex = page});
}

// Ends a running arena fight by skipping it. The first settle gives a fight just requested time to
// begin, the require stops a test whose fight never started, and the second settle lets the result
// come up.
void finishFight(TestGame& game) {
    game.settle();
    require(BattleController::get().getIsInBattleTime(BATTLE_TYPE::PVP), "no arena fight runs");
    BattleController::get().skipBattle(BATTLE_TYPE::PVP);
    game.settle();
}

// Enters by the city's button instead of the controller, so the way a player takes is covered too.
void openArenaFromCity(TestGame& game) {
    game.tap("btn_pk");
    game.settle();
}

}  // namespace

SCENARIO(ArenaChallengeView) {
    ArenaController::get().openView();
}
SCENARIO(ArenaView) {
    ArenaController::get().openView();
}
SCENARIO(ArenaRankView) {
    openPage(game, UI::ArenaRankView);
}
SCENARIO(ArenaDailyAwardView) {
    openPage(game, UI::ArenaDailyAwardView);
}
SCENARIO(ArenaRankAwardView) {
    openPage(game, UI::ArenaRankAwardView);
}
SCENARIO(ArenaEnterView) {
    ArenaController::get().openEnterView();
}
// Makes the same call as the scenario for ArenaEnterView; the two differ just in the screen they
// name.
SCENARIO(ArenaQualifyingView) {
    ArenaController::get().openEnterView();
}
// front() needs at least one opponent in the list, so the arena report must have arrived with a
// filled one.
SCENARIO(ArenaChallengePlayerView) {
    ArenaController::get().openChallengePlayerView(arena().getArenaInfoVo()->challengeList.front());
}
SCENARIO(ArenaBuyItemView) {
    ArenaController::get().openBuyItemView();
}
SCENARIO(ArenaRecordView) {
    ArenaController::get().openRecordView();
}
// The page has to settle before the tap, since the chest is looked up by its name on the screen.
SCENARIO(ArenaAwardTipsView) {
    openPage(game, UI::ArenaChallengeView);
    game.settle();
    game.tap("wt_box5.wt_chest");
}

// Opens two layers in turn, first the chest's bubble and then the tip of an item inside it, and
// compares their orders. With the tip at or below the bubble, the player could not read what was
// just asked for.
TEST(Arena, WhatAChestHoldsTellsMoreAboveItsBubble) {
    TestGame game;
    openPage(game, UI::ArenaChallengeView);
    game.settle();
    tapAndSettle(game, "wt_box5.wt_chest");
    tapAndSettle(game, "wt_tips.img_icon");
    const Ref<BaseView> tip = Game().UI.getOpenUI(UIName(UI::TipsItemView));
    const Ref<BaseView> bubble = Game().UI.getOpenUI(UIName(UI::ArenaAwardTipsView));
    // Both views are dereferenced next, so a missing one has to end the test here.
    ASSERT_TRUE(tip && bubble);
    EXPECT_GT(tip->getOrder(), bubble->getOrder());
}

// One game runs through an opponent's card, a fight, a chest, the records and a replay. The parts
// build on each other: the score from the result screen is looked for again on the arena page, so
// their order matters.
TEST(Arena, AFightChangesTheScoreAndTheArenaGoesOn) {
    TestGame game;
    // With skipping on, a challenge would go straight to its result and finishFight would find no
    // battle to end.
    arena().setSkipBattle(false);
    openArenaFromCity(game);
    ASSERT_TRUE(game.isOpen(UI::ArenaView));
    tapAndSettle(game, "img_head", 0);
    EXPECT_TRUE(game.isOpen(UI::ArenaChallengePlayerView));
    EXPECT_GE(game.findAll("wt_hero").size(), 5u);
    tapAndSettle(game, "btn_close");

    tapAndSettle(game, "btn_challenge", 0);
    finishFight(game);
    ASSERT_TRUE(game.isOpen(UI::BattleArenaSuccView));
    // The new score already includes the change: 1739 after a gain of 14 means 1725 before. The
    // opponent loses 9, so the two changes do not mirror each other.
    EXPECT_EQ(game.text("wt_my.lbl_score"), "1739");
    EXPECT_EQ(game.text("wt_my.lbl_change_score"), "14");
    EXPECT_EQ(game.text("wt_opponent.lbl_change_score"), "-9");
    tapAndSettle(game, "btn_back_arena");
    EXPECT_FALSE(game.isOpen(UI::BattleArenaSuccView));
    ASSERT_TRUE(game.isOpen(UI::ArenaView));
    EXPECT_EQ(game.text("lbl_score"), "Score: 1739");

    game.tap("wt_box1.wt_chest");
    game.advance(2);
    // The chest's place and the index sent are different numbers: the first box asks for index 5,
    // while its state is the first entry of the model's list.
    EXPECT_EQ(game.lastSent<CS_ARENA_GET_AWARD>(), R"({"index":5})");
    EXPECT_EQ(arena().getAwardStateList()[0]->getState(), ITEM_AWARD_STATE::Got);
    game.advance(2);
    game.tapAt({20, 20});
    game.settle();

    tapAndSettle(game, "btn_record");
    EXPECT_EQ(game.findAll("btn_video").size(), 5u);
    // Opening the records is enough to clear the hint; no single record has to be played for it.
    EXPECT_FALSE(arena().isShowRecordTip());
    game.tap("btn_video");
    game.advance(5);
    EXPECT_TRUE(game.isOpen(UI::BattleScene));
}

// Closing the arena does not lead back to the city at once but to the podium, from which the arena
// can be entered again.
TEST(Arena, ItClosesIntoThePodiumAndOpensFromThere) {
    TestGame game;
    openArenaFromCity(game);
    tapAndSettle(game, "dialog_btn_close");
    EXPECT_FALSE(game.isOpen(UI::ArenaView));
    ASSERT_TRUE(game.isOpen(UI::ArenaQualifyingView));
    EXPECT_EQ(game.findAll("btn_like").size(), 3u);

    tapAndSettle(game, "wt_place1.btn_like");
    // One like leaves two, and the button of the liked place turns gray while still showing its
    // count.
    EXPECT_EQ(arena().getRemainLikeTimes(), 2);
    EXPECT_EQ(game.text("wt_place1.btn_like"), "151");
    EXPECT_TRUE(game.find("wt_place1.btn_like")->isGray());
    // From the podium the way leads directly into the arena, without ArenaEnterView in between.
    tapAndSettle(game, "btn_enter");
    EXPECT_FALSE(game.isOpen(UI::ArenaEnterView));
    EXPECT_TRUE(game.isOpen(UI::ArenaView));
}

// The beginning is noted before a jump of 86400 seconds. If the report after the reconnection made
// the model reckon the beginning anew from the current time, the two values would differ by that
// day.
TEST(Arena, ItsSeasonGoesOnAfterAReconnection) {
    TestGame game;
    const auto begin = ArenaController::get().getModel().getBeginTime();
    game.jump(86400);
    game.server().cutLinks();
    game.advance(3);
    EXPECT_EQ(ArenaController::get().getModel().getBeginTime(), begin);
}

TEST(Arena, WithoutFreeTriesAndTicketsAFightLeadsToTheTickets) {
    TestGame game;
    // Takes all tickets but one, so exactly one paid fight is possible after the free ones.
    standin::takeCost(game.server().session(), {{kTicket, Holdings::count(kTicket) - 1}});
    arena().setSkipBattle(true);
    openArenaFromCity(game);
    constexpr int kFree = 3;
    // Four rounds: fights 0 to 2 are free and show the free label, and fight 3 hides it and uses
    // up the last ticket. The tap on btn_sure leaves the result, so the next round finds the list
    // again.
    for (int fight = 0; fight < kFree + 1; ++fight) {
        EXPECT_EQ(game.isVisible("lbl_free"), fight < kFree);
        tapAndSettle(game, "btn_challenge", 0);
        tapAndSettle(game, "btn_sure");
    }
    EXPECT_EQ(Holdings::count(kTicket), 0);
    EXPECT_EQ(game.findAll("wt_entry1").size(), arena().getArenaInfoVo()->challengeList.size()) << "one price a row";
    tapAndSettle(game, "btn_challenge", 0);
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView));
    // The fifth challenge opened the source of tickets instead of a fight, so the requests stay at
    // 3 + 1 = 4.
    EXPECT_EQ(game.sent<CS_BATTLE>().size(), kFree + 1u);
}

// Three tickets cost 60 diamonds, which makes 20 each. The second half relies on that price.
TEST(Arena, TicketsAreBoughtForDiamonds) {
    TestGame game;
    const Amount tickets = Holdings::count(kTicket), diamonds = Holdings::count(kDiamond);
    openArenaFromCity(game);
    tapAndSettle(game, "wt_held");
    ASSERT_TRUE(game.isOpen(UI::ArenaBuyItemView));
    game.type("edit_count", "3");
    tapAndSettle(game, "btn_sure");
    EXPECT_EQ(game.lastSent<CS_ARENA_BUY_ITEM>(), R"({"tid":10103,"count":3})");
    EXPECT_EQ(Holdings::count(kTicket), tickets + 3);
    EXPECT_EQ(Holdings::count(kDiamond), diamonds - 60);

    // With 19 diamonds, one less than a ticket costs, the amount cannot be raised, and confirming
    // neither closes the view nor sends a second request.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 19);
    ArenaController::get().openBuyItemView();
    game.settle();
    EXPECT_TRUE(game.find("btn_add")->isGray());
    tapAndSettle(game, "btn_sure");
    EXPECT_TRUE(game.isOpen(UI::ArenaBuyItemView));
    EXPECT_EQ(game.sent<CS_ARENA_BUY_ITEM>().size(), 1u);
}

// Follows the button through its rest. The label drops fractions, so it reads 3 right after the
// tap, and 3.5 seconds later, with half a second left, it reads zero while the button is still
// disabled. At 4.5 seconds the rest is over.
TEST(Arena, ARefreshRestsForFourSecondsOnceItIsAccepted) {
    TestGame game;
    openArenaFromCity(game);
    const std::string before = game.screenText();
    game.tap("btn_refresh");
    EXPECT_EQ(game.text("btn_refresh"), "00:00:03");
    EXPECT_NE(game.screenText(), before);
    game.advance(3.5);
    EXPECT_EQ(game.text("btn_refresh"), "00:00:00");
    EXPECT_FALSE(game.find("btn_refresh")->isEnabled());
    game.advance(1);
    EXPECT_EQ(game.text("btn_refresh"), "Refresh");
    EXPECT_TRUE(game.find("btn_refresh")->isEnabled());
}

TEST(Arena, YoungServersUnlockSkippingByFights) {
    TestGame game;
    // Sets the server's opening to the present moment, which makes it a young server where the
    // number of fights decides about skipping.
    GameData::get().openTime = GameData::get().getServerTime();
    arena().setSkipBattle(false);
    openArenaFromCity(game);
    game.tap("wt_skip");
    EXPECT_TRUE(game.shows("Fight 10 arena battles"));
    EXPECT_FALSE(arena().getSkipBattle());
    // Brings the count to the 10 battles that the refusal asked for, so the same tap now succeeds.
    game.push(SC_ARENA_TIMES_UPDATE{1, 10});
    game.tap("wt_skip");
    EXPECT_TRUE(arena().getSkipBattle());
    game.tap("btn_challenge");
    // The request itself carries the skip, which is why no finishFight follows.
    EXPECT_THAT(game.lastSent<CS_BATTLE>(), HasSubstr(R"("skipType":2)"));
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::BattleArenaSuccView)) << "a skipped fight goes straight to its result";
}

// The first card is filled normally. For the second opponent the server leaves the request for
// heroes unanswered, so any hero on that card could only be left over from the first.
TEST(Arena, AnOpponentsCardNeverShowsTheHeroesOfTheLast) {
    TestGame game;
    const auto opponents = arena().getArenaInfoVo()->challengeList;
    ArenaController::get().openChallengePlayerView(opponents[0]);
    game.settle();
    EXPECT_FALSE(game.findAll("wt_hero").empty());
    tapAndSettle(game, "btn_close");
    game.server().ignore<CS_ARENA_PLAYER_HERO_LIST>();
    ArenaController::get().openChallengePlayerView(opponents[1]);
    game.settle();
    EXPECT_TRUE(game.findAll("wt_hero").empty());
}

// Plays the guided lesson once with a victory and once with a defeat, each in a game of its own,
// and expects it to end after a single fight either way.
TEST(Arena, TheLessonEndsWhetherItsFightIsWonOrLost) {
    for (const bool isWon : {true, false}) {
        TestGame game({.settings = R"({"showGuide": true})"});
        game.server().state<standin::BattleOverrides>().leftWins = isWon;
        arena().setSkipBattle(false);
        GuideController::get().startGuideById(GuideId::Arena);
        const auto isOver = [] { return !GuideController::get().isGuiding(GuideId::Arena); };
        // The limit of eight steps turns a lesson that hangs into a failed check instead of an
        // endless loop.
        for (int step = 0; step < 8 && !isOver(); ++step) {
            game.advance(1.5);
            // A running fight comes first, then a lost result waiting to be confirmed, and the
            // guide's button last. One action is taken per step, and a step in which none applies
            // just lets time pass.
            if (BattleController::get().getIsInBattleTime(BATTLE_TYPE::PVP))
                finishFight(game);
            else if (game.isOpen(UI::BattleArenaFailView))
                tapAndSettle(game, "btn_sure");
            else if (game.isVisible("guideBtn"))
                game.tapAt(game.find("guideBtn")->getScreenRect().center());
        }
        EXPECT_TRUE(isOver()) << isWon;
        EXPECT_EQ(game.sent<CS_BATTLE>().size(), 1u);
    }
}

// Updates change an existing arena report and do not create one. Before the first report the model
// stays empty, and asking it about a like must answer false rather than rely on missing data.
TEST(ArenaModel, WhatArrivesBeforeTheFirstReportIsDropped) {
    TestGame game({.boot = Boot::Loaded});
    EXPECT_EQ(ArenaController::get().getArenaState(), std::nullopt);
    EXPECT_FALSE(arena().getBeginTime());
    game.push(SC_ARENA_TIMES_UPDATE{3, 3});
    game.push(SC_ARENA_CHALLENGE_LIST_UPDATE{{{PlayerId("1")}}});
    EXPECT_EQ(arena().getArenaInfoVo(), nullptr);
    EXPECT_FALSE(arena().hasLiked(PlayerId("0")));
}

TEST(ArenaModel, OneReadRecordMarksAllAsRead) {
    TestGame game({.boot = Boot::Loaded});
    // Builds a record from the fields this test is about and leaves the others at their defaults.
    const auto record = [](const char* id, ChallengeResult result, int time, bool isRead) {
        return ArenaRecordVo{.record_id = BattleId(id), .result = result, .record_time = time, .is_read = isRead};
    };
    // An unread attack of the player's own raises no hint; the unread defense in the next message
    // does.
    game.push(SC_ARENA_CHALLENGE_RECORD{{record("1", ChallengeResult::AttackFail, 5, false)}});
    EXPECT_FALSE(arena().isShowRecordTip());
    game.push(SC_ARENA_CHALLENGE_RECORD{{record("2", ChallengeResult::DefenseSucc, 9, false)}});
    EXPECT_TRUE(arena().isShowRecordTip());
    // The record with the later time, 9 against 5, stands first.
    EXPECT_EQ(arena().getRecordList().front().record_id, BattleId("2"));
    // Marks just record 1 as read. The hint goes out although record 2 was never sent as read, so
    // one read record counts for the whole list.
    game.push(SC_ARENA_CHALLENGE_RECORD{{record("1", ChallengeResult::AttackFail, 5, true)}});
    EXPECT_FALSE(arena().isShowRecordTip());
}
