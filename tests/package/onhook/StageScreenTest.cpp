/*
 * Tests the stage screen and quick fight from the player's side: the earnings summary, the chest,
 * level gates, reminders, the result of a victory and the price of a quick fight. Pushed messages
 * set idle time, stage and tries, taps act on them, and the tests compare labels, balances and the
 * requests sent. Where a request must not go out, they check that lastSent is empty or that the
 * count has not grown. Simulated time moves only by advance, settle and the like, so the waits are
 * exact.
 */
#include "core/config/Lang.h"
#include "package/battle/BattleScreens.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/onhook/OnHookFixture.h"
#include "platform/qx/ProgressBar.h"
#include "standin/Server.h"
#include "support/Steps.h"

using OnHookDefine::AwardState;

namespace {

/// At the veteran's stage.
constexpr int kVoyageCap = 4'500'000, kVoyagePerMinute = 6;

/// So that no payout brings the level-up screen.
void avoidLevelUp(TestGame& game) {
    setPlayer(game, AttributeDefine::KING_LEVEL, 190);
}

// Settles first so that the question is on screen when its button is looked up by text, and again
// so that the caller sees the outcome.
void answer(TestGame& game, TextId button) {
    game.settle();
    game.tapText(lang(button));
    game.settle();
}

constexpr TextId kOk{2}, kCancel{3};

TEST(StageScreen, OnlyTheFirstIdleTimeOfARunCanOpenTheSummary) {
    for (const int minutes : {59, 60}) {
        TestGame game;
        // One minute below the limit and exactly on it. The first message uses up the chance
        // either way, so 500 minutes open nothing, even in the run that began with 59.
        game.push(SC_ON_HOOK_TIME{minutes});
        EXPECT_EQ(game.isOpen(UI::OnHookEarningsView), minutes == 60);
        Game().UI.closeUI(UI::OnHookEarningsView);
        game.push(SC_ON_HOOK_TIME{500});
        EXPECT_FALSE(game.isOpen(UI::OnHookEarningsView));
    }
}

TEST(StageScreen, TheVeteranIsGreetedWithEarningsAndCollectsThemOnce) {
    TestGame game;
    avoidLevelUp(game);
    tapAndSettle(game, "btn_challenge");
    // 200 minutes of idling, the figure behind the coins counted below.
    EXPECT_TRUE(game.shows("Idle time: 03:20:00"));
    game.tap("btn_go");
    game.advance(1);
    EXPECT_EQ(game.text("pt_time"), "03:20");
    EXPECT_EQ(game.text("lab_rate3"), "320/m");

    const Amount coins = KingData::get().getCoin();
    game.tap("btn_reward_anim");
    // The second tap comes before any time has passed and must not send a second request.
    game.tap("btn_reward_anim");
    game.advance(1.5);
    EXPECT_EQ(game.sent<CS_ON_HOOK_GET_AWARD>().size(), 1u);
    // 200 minutes at 320 coins each make 64000, the same number the result shows.
    EXPECT_EQ(KingData::get().getCoin(), coins + 200 * 320);
    EXPECT_EQ(game.text("wt_award3.lab_num"), "64000");

    game.tapAt({360, 900});
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::OnHookFightResultView));
    game.tap("btn_reward_anim");
    game.advance(1);
    EXPECT_TRUE(game.shows("Nothing to collect"));
    // An empty chest is turned down with a message alone, so the count is still the one from the
    // first claim.
    EXPECT_EQ(game.sent<CS_ON_HOOK_GET_AWARD>().size(), 1u);

    game.advance(120);
    // The clock started again from zero with the claim and did not go on from 03:20.
    EXPECT_EQ(game.text("pt_time"), "00:01");
}

TEST(StageScreen, TheChestFollowsTheIdleTimeAndWarnsOfLostVoyage) {
    TestGame game;
    openStageScreen(game);
    // The chest changes its picture between four and five minutes, which shows in its width.
    for (const auto& [minutes, width] : {std::pair{4, 120}, {5, 530}}) {
        game.push(SC_ON_HOOK_TIME{minutes});
        game.advance(0.6);
        EXPECT_EQ(game.find("btn_reward_anim")->getWidth(), width);
    }
    // One above the cap brings a question before the claim. At exactly the cap, further down, the
    // claim goes out without one.
    game.push(SC_ON_HOOK_TIME{900, kVoyageCap + 1});
    EXPECT_EQ(game.text("pt_time"), "15:00");
    EXPECT_EQ(game.find<ProgressBar>("pt_time")->getRatio(), 1);

    game.tap("btn_reward_anim");
    answer(game, kCancel);
    game.advance(1);
    // lastSent gives an empty string as long as no such request was sent.
    EXPECT_EQ(game.lastSent<CS_ON_HOOK_GET_AWARD>(), "");

    game.push(SC_ON_HOOK_TIME{900, kVoyageCap});
    game.tap("btn_reward_anim");
    game.advance(1);
    EXPECT_EQ(game.lastSent<CS_ON_HOOK_GET_AWARD>(), R"({"type":1})");
}

TEST(StageScreen, TheBossAndTheButtonsWaitForThePlayersLevel) {
    TestGame game({.boot = Boot::NewPlayer});
    openStageScreen(game);
    EXPECT_FALSE(game.isVisible("btn_online_award"));
    EXPECT_FALSE(game.isVisible("btn_rank"));
    game.tap("btn_voyage");
    EXPECT_TRUE(game.shows("The voyage opens"));

    game.push(SC_ON_HOOK_INFO{10100});
    EXPECT_EQ(game.text("wt_panel.btn_challenge"), "Opens at level 12");
    game.tap("wt_panel.btn_challenge");
    game.settle();
    EXPECT_TRUE(game.shows("Reach level 12"));

    // The new level alone must open the boss and the button; the screen is not opened again.
    setPlayer(game, AttributeDefine::KING_LEVEL, 12);
    EXPECT_TRUE(game.isVisible("wt_open"));
    EXPECT_TRUE(game.isVisible("btn_rank"));
}

TEST(StageScreen, EachReminderShowsForFiveSecondsWhereItBelongs) {
    TestGame game;
    openStageScreen(game);
    using Kind = OnHookDefine::GUIDE_TYPE;
    for (const Kind kind : {Kind::Onhook, Kind::Ovyage}) {
        // The kind must be set before the event, which reads it and puts it back to None, so that
        // a reminder is shown once.
        stageModel().setNoticeType(kind);
        fireGlobalEvent(Event::SHOW_NOTICE_GUIDE);
        EXPECT_EQ(game.isVisible("wt_onhookNotice"), kind == Kind::Onhook);
        EXPECT_EQ(game.isVisible("wt_voyageNotice"), kind == Kind::Ovyage);
        EXPECT_EQ(stageModel().getNoticeType(), Kind::None);
        game.advance(5.1);
        EXPECT_FALSE(game.isVisible("wt_onhookNotice") || game.isVisible("wt_voyageNotice"));
    }
}

TEST(StageScreen, AVictoryShowsTheRiseInIncomeAndTheWayToTheExtraAward) {
    TestGame game;
    openStageScreen(game);
    game.push(SC_ON_HOOK_INFO{10510});
    // Closing a lost battle must not show the rise, even though the stage has just changed.
    fireGlobalEvent(Event::UI_CLOSE, {UI::BattleFailView});
    EXPECT_FALSE(game.isVisible("wt_resultTip"));

    fireGlobalEvent(Event::UI_CLOSE, {UI::BattleSuccView});
    EXPECT_EQ(game.text("wt_line3.lab_before"), "320");
    EXPECT_EQ(game.text("wt_line3.lab_now"), "326/m");
    // Stage 51 is current, so 50 are cleared and two are left until 52.
    EXPECT_EQ(game.text("pt_award"), "50/52");
    EXPECT_EQ(game.text("rlab_hint"), "Clear 2 more to win Guan Yu");
    game.advance(10.1);
    EXPECT_FALSE(game.isVisible("wt_resultTip") || game.isVisible("rlab_hint"));

    // Once the award is claimable, the same button claims it.
    game.push(SC_STORY_EXTRA{{{.index = 52, .state = AwardState::CanGet, .hero_tid = 30509}}});
    game.tap("btn_pass_award");
    EXPECT_EQ(game.lastSent<CS_STORY_EXTRA_GET>(), R"({"index":52})");
}

TEST(QuickFight, TheFirstIsFreeAndTheNextCostsDiamonds) {
    TestGame game;
    avoidLevelUp(game);
    openStageScreen(game);
    tapAndSettle(game, "btn_fast_fight");
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.shows("Quick fight time: 02:00:00"));
    // A tap beside the result closes it, which uncovers the quick fight dialog and its new price.
    game.tapAt({360, 900});
    game.settle();

    const Amount diamonds = KingData::get().getDiamond();
    EXPECT_EQ(game.text("lab_price"), "50");
    game.tap("btn_fight");
    answer(game, kOk);
    EXPECT_TRUE(game.isOpen(UI::OnHookFightResultView));
    // The second fight costs the 50 shown before it, and the price then rises to 100.
    EXPECT_EQ(KingData::get().getDiamond(), diamonds - 50);
    EXPECT_EQ(game.text("lab_price"), "100");
    EXPECT_THAT(game.text("wt_form.lab_times"), testing::EndsWith("today: 2"));
}

TEST(QuickFight, APurchaseNeedsTriesDiamondsAndRoomForTheVoyage) {
    TestGame game;
    // Leaves the request unanswered, so only its sending is looked at.
    game.server().ignore<CS_ON_HOOK_GET_AWARD>();
    fireGlobalEvent(Event::ON_HOOK_OPEN_FAST_FIGHT_VIEW);
    game.settle();
    // A zero in the third field leaves no tries, and the tap ends in a message.
    game.push(SC_ON_HOOK_VIP{0, 0, 0, 3});
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.shows("No quick fights left"));

    game.push(SC_ON_HOOK_VIP{1, 0, 2, 5});
    EXPECT_FALSE(game.isVisible("rlbl_goto"));
    EXPECT_EQ(game.text("lab_price"), "100");
    // One diamond short of the price of 100; the next attempt has exactly enough.
    setPlayer(game, AttributeDefine::KING_DIAMOND, 99);
    tapAndSettle(game, "btn_fight");
    EXPECT_TRUE(game.shows(lang(TextId{122})));

    setPlayer(game, AttributeDefine::KING_DIAMOND, 100);
    // Two hours at 6 a minute bring 720, and the start value of 4,499,281 lifts that to 4,500,001,
    // one above the cap. That is why a second question follows the first, and only the second OK
    // sends the request.
    setPlayer(game, AttributeDefine::KING_VOYAGE, kVoyageCap - 120 * kVoyagePerMinute + 1);
    game.tap("btn_fight");
    answer(game, kOk);
    EXPECT_EQ(game.lastSent<CS_ON_HOOK_GET_AWARD>(), "");
    answer(game, kOk);
    EXPECT_EQ(game.lastSent<CS_ON_HOOK_GET_AWARD>(), R"({"type":2})");
}

TEST(StageScreen, TheTutorialLeadsOnAPlayerWhoFoundTheScreenWithoutTheFinger) {
    TestGame game{{.settings = R"({"showGuide": true})"}};
    // Puts the tutorial at the first fight before the screen opens, as if the player had come here
    // without being led.
    GuideController::get().getModel().updateData(GuideId::FirstFight);
    openStageScreen(game);
    game.tapAt(game.find("guideBtn")->getScreenRect().center());
    game.advance(1);
    EXPECT_TRUE(game.isOpen({"FormationView"}));
    EXPECT_TRUE(game.isVisible("guideBtn")) << "at step " << GuideController::get().getCurStep();
}

}  // namespace
