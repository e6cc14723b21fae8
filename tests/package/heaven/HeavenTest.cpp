/*
 * Covers the Heaven stages and the prayer pools. Scenarios open the screens, while the tests
 * fight, sweep, buy tries and pray through the UI, or feed the model with server data and read
 * back what it derives. Chapters, stars, tries and pools live in the model and change with server
 * messages, so many tests push such a message and check that an open screen or a later call
 * follows it.
 */
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/Holdings.h"
#include "package/formation/FormationScreens.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/heaven/HeavenScreens.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenVo.h"
#include "package/link/LinkDefine.h"
#include "package/props/PropsScreens.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "standin/features/Battle.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

HeavenModel& model() {
    return HeavenController::get().getModel();
}

// The chapter list is opened first and the stage list on top of it, as a player would come to it.
// Both need to settle before anything in them is tapped.
void openChapter(TestGame& game, int chapter) {
    HeavenController::get().openHeavenView();
    game.settle();
    Game().UI.openUI(UI::HeavenDuplistView, {chapter});
    game.settle();
}

/// The player fights on for as long as it takes.
void fightOn(TestGame& game) {
    // The wait ends as soon as the success view opens; 300 is the limit after which the helper
    // fails. A failure here returns to the test and does not end it.
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleHeavenSuccView); }, 300));
    game.settle();
}

}  // namespace

SCENARIO(HeavenView) {
    HeavenController::get().openHeavenView();
}
SCENARIO(HeavenView, .variant = "late") {
    runCommand(game, "heaven 13");
    game.advance(3);
    HeavenController::get().openHeavenView();
    game.advance(1);
}
SCENARIO(HeavenDuplistView) {
    openChapter(game, 4);
}
SCENARIO(HeavenDuplistView, .variant = "passed") {
    openChapter(game, 2);
}
SCENARIO(HeavenStarawardView) {
    Game().UI.openUI(UI::HeavenStarawardView, {3});
}
SCENARIO(HeavenRankView) {
    Game().UI.openUI(UI::HeavenRankView);
}
SCENARIO(HeavenBattleInfoView) {
    // One try is granted before the challenge, since without a try reqChallenge offers a purchase
    // instead of a fight. The two frames let the message arrive.
    game.server().session().send(SC_HEAVEN_DUP_TIMES_INFO{1});
    game.frames(2);
    HeavenController::get().reqChallenge(4, 407);
    game.advance(4);
}
SCENARIO(BattleHeavenSuccView) {
    // The battle record is parsed from made-up data, so the success view opens without a fight.
    const auto battle = BattleController::get().getModel().parseBattleServerData(
        {.battleId = BattleId("7"), .result = 1, .battleType = BATTLE_TYPE::Heaven, .dupId = 403});
    HeavenController::get().openBattleHeavenSuccView(
        {battle, {{.tid = 28, .num = 24}, {.tid = 128, .num = 8}, {.tid = 3, .num = 20}}, {{8, 1}, {10, 1}}});
}
SCENARIO(HeavenPrayView) {
    HeavenController::get().openPrayView();
}
SCENARIO(HeavenPrayRecordView) {
    HeavenController::get().reqHeavenPrayDetailRecord(2);
}

TEST(Heaven, ThePlayerWinsAStageThroughItsWavesSweepsAnotherAndOpensAStarBox) {
    TestGame game;
    openFromTaskGuide(game, LinkId::HeavenDup);
    ASSERT_TRUE(game.isOpen(UI::HeavenView));
    game.advance(1);
    game.tapText("Stage 5");
    game.settle();
    // Both conditions for the locked chapter are named in one tip, the missing chapter and the
    // player's level.
    EXPECT_TRUE(game.shows("Pass Stage 4 first, and reach Lv.76"));

    game.tapText("Stage 4");
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::HeavenDuplistView));
    EXPECT_EQ(game.text("lab_stage"), "Floor 7") << "the next one is chosen";
    tapAndSettle(game, "btn_fight");
    ASSERT_TRUE(game.isOpen(UI::FormationView));
    tapAndSettle(game, "btn_battle");
    fightOn(game);
    // One won fight takes three requests. The first names chapter 4; those that follow for the
    // next waves carry 0, because the fight is already under way.
    EXPECT_THAT(mapped(game.sent<CS_HEAVEN_DUP_BATTLE>(), &CS_HEAVEN_DUP_BATTLE::chapter), ElementsAre(4, 0, 0));
    EXPECT_TRUE(game.sent<CS_BATTLE_AWARD>().empty()) << "the server ends the fight";
    // A tap near the top edge closes the result view, and the stage list behind it has moved on to
    // the next floor.
    game.tapAt({360, 20});
    game.settle();

    ASSERT_TRUE(game.isOpen(UI::HeavenDuplistView));
    EXPECT_EQ(game.text("lab_stage"), "Floor 8");
    game.tapText("4-1");
    game.settle();
    tapAndSettle(game, "btn_sweep");
    EXPECT_TRUE(game.isOpen(UI::BattleHeavenSuccView)) << "with no line-up and no battle";
    game.tapAt({360, 20});
    game.settle();

    // The holding is noted just before the box is opened, so the check doesn't depend on what the
    // fight and the sweep gave.
    const Amount seals = Holdings::count(HeavenDefine::Heaven_Shop_Tid);
    game.tap("wt_box1");
    game.advance(1.5);
    // The first box goes by its index 10 in the request, not by its place in the row.
    EXPECT_EQ(game.lastSent<CS_HEAVEN_DUP_GET_STAR_AWARD>(), R"({"chapter":4,"index":10})");
    EXPECT_GT(Holdings::count(HeavenDefine::Heaven_Shop_Tid), seals);
}

TEST(Heaven, ALostWaveEndsTheFight) {
    TestGame game;
    // The override must be in place before the challenge, because the server decides the outcome
    // of the waves.
    game.server().state<standin::BattleOverrides>().leftWins = false;
    openChapter(game, 4);
    HeavenController::get().reqChallenge(4, 407);
    ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleFailView); }, 300));
    // The fight stops after two requests, where a won one takes three, and the stage stays
    // unpassed.
    EXPECT_EQ(game.sent<CS_HEAVEN_DUP_BATTLE>().size(), 2u);
    EXPECT_FALSE(model().getFightingDupVo(407)->getPassed());
}

TEST(Heaven, AStageIsOfferedAsItsStarsHaveIt) {
    TestGame game;
    openChapter(game, 2);
    EXPECT_EQ(game.text("lab_stage"), "Floor 10") << "of a passed chapter";
    // A stage that has its full stars offers the sweep in place of the fight; the two buttons are
    // never shown together here.
    EXPECT_TRUE(game.isVisible("btn_sweep"));
    EXPECT_FALSE(game.isVisible("btn_fight"));
    EXPECT_EQ(game.find<ProgressBar>("pb_star")->getValue(), 99);
    game.tapText("2-10");
    EXPECT_TRUE(game.shows("It can only be swept."));

    tapAndSettle(game, "btn_right");
    EXPECT_EQ(game.text("lab_title"), "Stage 3");
    EXPECT_TRUE(game.isVisible("btn_fight")) << "its last stage lacks a star";
    // The push gives stage 310 its three stars. The panel must change at once, as no frame is run
    // between the push and the check.
    game.push(SC_HEAVEN_DUP_INFO{3, {{310, {1, 2, 3}}}});
    EXPECT_TRUE(game.isVisible("btn_sweep")) << "the panel follows";

    tapAndSettle(game, "btn_right");
    EXPECT_FALSE(game.isVisible("btn_right")) << "the fifth chapter is closed";
}

TEST(Heaven, AChapterThatHasJustOpenedBeginsWithItsFirstStage) {
    TestGame game;
    // The command must run before the list opens, for the chosen floor is worked out from the
    // chapter's progress.
    runCommand(game, "heaven 13");
    openChapter(game, 13);
    EXPECT_EQ(game.text("lab_stage"), "Floor 1");
    EXPECT_TRUE(game.isVisible("btn_fight"));
}

TEST(Heaven, WithoutATryThePlayerBuysOneForTheStageThatHeWants) {
    TestGame game;
    openChapter(game, 4);
    // Sets the tries left, the purchases left and the price of one. The default price of 50 is
    // within the player's means.
    const auto setTimes = [&game](int count, int buyCount, Amount price = 50) {
        game.push(SC_HEAVEN_DUP_TIMES_INFO{count, buyCount, price});
    };
    HeavenController& heaven = HeavenController::get();
    setTimes(0, 0);
    heaven.reqChallenge(4, 407);
    EXPECT_TRUE(game.shows("No tries are left today"));
    game.tap("btn_add");
    EXPECT_TRUE(game.shows("No more can be bought."));

    // A purchase is left but far too dear, so the tap on add leads to the sources of diamonds.
    setTimes(0, 1, 1'000'000);
    game.tap("btn_add");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "for diamonds";
    Game().UI.closeUI(UI::ProItemSourceView);

    setTimes(0, 1);
    EXPECT_TRUE(game.sent<CS_HEAVEN_DUP_BATTLE>().empty());
    // The last argument asks for a sweep, which changes the wording of the question. The purchase
    // carries chapter and stage along, so the result opens after one confirmation and the player
    // need not choose the stage again.
    heaven.reqChallenge(4, 401, true);
    game.settle();
    EXPECT_TRUE(game.shows("sweep at once?"));
    confirm(game);
    EXPECT_EQ(game.lastSent<CS_HEAVEN_DUP_BUY_TIMES>(), R"({"use":2,"chapter":4,"dupId":401})");
    EXPECT_TRUE(game.isOpen(UI::BattleHeavenSuccView));
}

TEST(Heaven, ChaptersFollowTheServer) {
    TestGame game;
    model().updateChapters({{1, HeavenChapterState::Perfect},
                            {2, HeavenChapterState::Passed, 1},
                            {3, HeavenChapterState::Locked, 1},
                            {6, HeavenChapterState::Passed},
                            {7, HeavenChapterState::Locked}});
    // Chapter 6 is passed, yet the current maximum stays at 3. The list to show is a different
    // matter and runs on to 6, with 4 and 5 included although the message leaves them out.
    EXPECT_EQ(model().getCurMaxChapter(), 3);
    EXPECT_EQ(model().getCurFightingChapter(), 3) << "when all that is open is passed";
    const auto numbers = [] { return mapped(model().getShowChapterList(), &HeavenVo::getChapter); };
    EXPECT_THAT(numbers(), ElementsAre(1, 2, 3, 4, 5, 6)) << "the sixth is open, the seventh is not";

    model().updateStarAwards({3, {{20, ITEM_AWARD_STATE::CanGet}}});
    EXPECT_FALSE(model().getHeavenVo(3)->getAwardCanGet()) << "the first award is missing";
    // This message names only award 10, and award 20 from the message before it is kept. Together
    // they make the chapter's award available.
    model().updateStarAwards({3, {{10, ITEM_AWARD_STATE::Got}}});
    EXPECT_TRUE(model().getHeavenVo(3)->getAwardCanGet());
    // A chapter that isn't known is ignored, and no record is made for it.
    model().updateStarAwards({99, {{10, ITEM_AWARD_STATE::CanGet}}});
    EXPECT_FALSE(model().getHeavenVo(99));
    EXPECT_EQ(model().getHeavenVo(2)->getLockTips(), "Pass Stage 1 first");
}

TEST(Heaven, TheTaskGuideCountsTriesAndPurchases) {
    TestGame game;
    struct Case {
        int left, purchasesLeft;
        const char* times;
        FeatureState::Stage stage;
    };
    using enum FeatureState::Stage;
    // With tries left, the text counts tries used out of those had: 1 left and 1 purchase left
    // means 2 free and 1 bought, so 2 of 3 are used. With none left but a purchase open, it counts
    // purchases, so {0, 1} gives 1 of 2. When both are gone it is back to tries, 4 of 4.
    for (const Case& each : {Case{2, 2, "(0/2)", CanAct},
                             {1, 1, "(2/3)", CanAct},
                             {0, 2, "(0/2)", Waiting},
                             {0, 1, "(1/2)", Waiting},
                             {0, 0, "(4/4)", Done}}) {
        game.push(SC_HEAVEN_DUP_TIMES_INFO{each.left, each.purchasesLeft});
        const FeatureState state = HeavenController::get().getHeavenState().value();
        EXPECT_EQ(state.times, each.times);
        EXPECT_EQ(state.state, each.stage);
    }
}

TEST(Heaven, TheBattleShowsWhichConditionsTheLineUpMeets) {
    // The counts differ within jobs and within camps, so a condition that looked at the wrong
    // group would give another result.
    const LineUpFacts lineUp{2, {{JOB::WARRIOR, 2}, {JOB::ASSIST, 1}}, {{CAMP::WEI, 3}, {CAMP::DEVIL, 1}}};
    const auto isMet = [&lineUp](int type, int num) { return StarCondition{type, num}.isMetBy(lineUp); };
    EXPECT_TRUE(isMet(1, 0));
    EXPECT_TRUE(isMet(4, 2) && !isMet(4, 1));
    EXPECT_TRUE(isMet(6, 2) && !isMet(6, 1)) << "at most so many warriors";
    EXPECT_TRUE(isMet(7, 2) && !isMet(7, 3)) << "at least";
    // Among these types an odd number asks for at least so many and an even one for at most. Type
    // 13 holds for 1 assistant and fails for 2, and type 10 with 0 holds because nobody of that
    // job is there.
    EXPECT_TRUE(isMet(13, 1) && !isMet(13, 2) && isMet(10, 0));
    // Three of one camp meet "at least 3" of type 15 and break "at most 2" of type 14.
    EXPECT_TRUE(isMet(15, 3) && !isMet(14, 2));
    EXPECT_TRUE(isMet(23, 1) && !isMet(23, 2) && isMet(20, 0));
    // Types that stand for no such condition are never met, even with the number 0.
    for (const int type : {0, 2, 3, 5, 24, 99}) EXPECT_FALSE(isMet(type, 0)) << type;
}

TEST(HeavenPrayer, ThePlayerPraysOnceAndThenTenTimes) {
    constexpr int kIncense = 17051;
    TestGame game;
    openFromTaskGuide(game, LinkId::HeavenDup);
    EXPECT_TRUE(hasRedDot(game.find("btn_pray")));
    tapAndSettle(game, "btn_pray");
    EXPECT_TRUE(game.shows("great prize: 44"));
    tapAndSettle(game, "btn_lotterOne");
    ASSERT_TRUE(game.isOpen(UI::HeavenPrayResultView)) << "the first is free";
    // The free prayer takes no incense, and 13 pieces are there for the prayers that follow.
    EXPECT_EQ(Holdings::count(kIncense), 13);
    tapAndSettle(game, "btn_sure");
    EXPECT_TRUE(game.shows("great prize: 43"));

    tapAndSettle(game, "btn_LotterTen");
    EXPECT_EQ(game.findAll("wt_item").size(), 10u);
    // Whole-number division gives 0 for any rest below ten, so the check asks just that another
    // ten can't be paid.
    EXPECT_EQ(Holdings::count(kIncense) / 10, 0);
    tapAndSettle(game, "btn_pray_again");
    EXPECT_TRUE(game.shows("on 10 prayers?")) << "too little incense is left";
    confirm(game);
    // A prayer for ten is one request, which makes three in all: the single one, the ten and the
    // ten again.
    EXPECT_EQ(game.sent<CS_HEAVEN_PRAY>().size(), 3u);
    tapAndSettle(game, "btn_sure");

    game.tap("wt_times2.img_award_anim");
    game.advance(1.5);
    EXPECT_EQ(game.lastSent<CS_HEAVEN_PRAY_TARGET_GET>(), R"({"prayId":2,"index":2})");
    game.tapAt({5, 5});  // away from the award
    game.settle();
    tapAndSettle(game, "btn_close");
    // The incense no longer lights the dot once the player has prayed; the pushed free try lights
    // it again.
    EXPECT_FALSE(hasRedDot(game.find("btn_pray"))) << "only free prayers light it from now on";
    game.push(SC_HEAVEN_PRAY_TIMES_UPDATE{1});
    EXPECT_TRUE(hasRedDot(game.find("btn_pray")));
}

TEST(HeavenPrayer, PoolsAndRecordsFollowTheServer) {
    TestGame game;
    HeavenController::get().openPrayView();
    game.settle();
    tapAndSettle(game, "rlbl_look_over");
    EXPECT_TRUE(game.isOpen(UI::HeavenPrayRecordView));
    Game().UI.closeUI(UI::HeavenPrayRecordView);

    // An empty record shows a tip and leaves the record view closed, but it still replaces the
    // lines kept in the prayer view.
    game.push(SC_HEAVEN_PRAY_DETAIL_RECORD{2});
    EXPECT_TRUE(game.shows("No records yet."));
    EXPECT_FALSE(game.isOpen(UI::HeavenPrayRecordView));
    EXPECT_TRUE(textsOf(game, "rlab_line").empty()) << "nor beneath the statue";

    Game().UI.closeUI(UI::HeavenPrayView);
    // The pool arrives while the view is closed, so the next opening has to choose it by itself.
    game.push(SC_HEAVEN_PRAY_LIST_UPDATE{{{.pray_id = 3, .cur_pray_times = 5}}});
    HeavenController::get().openPrayView();
    EXPECT_TRUE(game.shows("great prize: 35")) << "the pool that opened last";
    // A message without pools removes the ones known before, and the view opens with no prayer
    // button.
    game.push(SC_HEAVEN_PRAY_INFO{});
    HeavenController::get().openPrayView();
    game.settle();
    EXPECT_FALSE(game.isVisible("btn_lotterOne")) << "none is open";
}
