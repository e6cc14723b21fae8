#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/BattleScreens.h"
#include "package/common/DamageTargets.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossProtocol.h"
#include "package/crossboss/CrossBossScreens.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/formation/FormationProtocol.h"
#include "package/formation/FormationScreens.h"
#include "package/formation/FormationTestKit.h"
#include "package/global/KingData.h"
#include "package/rank/RankProtocol.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using CrossBossDefine::BossState;

namespace {

// setDay names this boss as the day's. Tests that use it may therefore write 3 into rank types and
// widget names, while the long test has to ask the model.
constexpr int kToday = 3;

CrossBossController& bosses() {
    return CrossBossController::get();
}

CrossBossModel& model() {
    return bosses().getModel();
}

// The defaults are an open boss with nothing used up. The 7509 seconds left are 02:05:09, which
// the time labels are checked against.
struct Day {
    BossState state = BossState::Open;
    int challenges = 2, purchases = 2;
    Amount best = 0;
    Seconds left = 7509;
};
// The packet carries a moment and not a span, so left is added to the server's time, and a
// negative left means a moment already past.
void setDay(TestGame& game, const Day& day) {
    game.push(SC_CROSS_BOSS_INFO{kToday, day.state, day.challenges, day.purchases, day.best, serverTime() + day.left});
}

}  // namespace

SCENARIO(CrossBossMainView) {
    bosses().openMainView();
}
SCENARIO(CrossBossMainView, .variant = "ahead") {
    setDay(game, {.state = BossState::Ahead});
    bosses().openMainView();
}
SCENARIO(CrossBossView) {
    setDay(game, {.best = 21'400'000});
    bosses().openView();
}
SCENARIO(CrossBossView, .variant = "asleep") {
    setDay(game, {.state = BossState::Counting, .challenges = 0, .purchases = 0});
    bosses().openView();
}
// The day's boss is 3, so 7 is one that cannot be fought now.
SCENARIO(CrossBossView, .variant = "otherDay") {
    setDay(game, {});
    bosses().openView(7);
}
SCENARIO(CrossBossTopThreeView) {
    bosses().openTopThreeView(1);
}
SCENARIO(CrossBossHurtAwardView) {
    game.push(SC_CROSS_BOSS_MY_MAX_HURT{{{{2, 21'400'000}}}});
    bosses().openHurtAwardView(2);
}
SCENARIO(CrossBossHurtAwardView, .variant = "far") {
    game.push(SC_CROSS_BOSS_MY_MAX_HURT{{{{2, 987'654'321}}}});
    bosses().openHurtAwardView(2);
}
SCENARIO(CrossBossRankView) {
    bosses().openRankView();
}
SCENARIO(CrossBossAwardView) {
    setDay(game, {});
    bosses().openAwardView();
    // The opening has to finish first, so that rank 41 arrives last and is the one shown.
    game.settle();
    game.push(SC_RANK_MY_INFO{RankType::CrossBossHurt_3, {.attr_list = {{RankAttrKey::Rank, 41}}}});
}
SCENARIO(CrossBossShopView) {
    bosses().openShopView();
}

namespace {

TEST(CrossBoss, TodaysBossIsFoughtUntilNoChallengeCanBeBought) {
    TestGame game;
    tapAndSettle(game, "btn_crossboss");
    game.tap(game.find<List>("pgv_list")->getItem(0));
    game.settle();
    ASSERT_TRUE(game.isOpen(UI::CrossBossMainView));
    const int today = model().getOpenBossId();
    tapAndSettle(game, fmt::format("wt_city{}", today));
    ASSERT_TRUE(game.isOpen(UI::CrossBossView));

    // Two challenges are free and two more can be bought, for 50 and then 100. Fights 3 and 4
    // therefore begin with a purchase, after which 4 - 3 = 1 and 4 - 4 = 0 purchases remain.
    for (int fight = 1; fight <= 4; ++fight) {
        if (fight > 2) {
            // Without a challenge left this button offers a purchase; it takes another tap to go
            // to the line-up.
            tapAndSettle(game, "btn_start");
            EXPECT_TRUE(game.shows(fight == 3 ? "50?" : "100?"));
            confirm(game);
            EXPECT_EQ(model().getRemainBuyTimes(), 4 - fight);
        }
        tapAndSettle(game, "btn_start");
        ASSERT_TRUE(game.isOpen(UI::FormationView));
        // Each boss has a line-up of his own, which is kept.
        if (fight == 1)
            for (int hero = 0; hero < 3; ++hero) formationtest::pick(game, formationtest::listItem(game, hero));
        tapAndSettle(game, "btn_battle");
        // The line-up's type follows the boss's number: boss 3 has type 20.
        if (fight == 1) EXPECT_EQ(static_cast<int>(game.sent<CS_FORMATION>().back().type), 17 + today);
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleScene); }, 10));
        BattleController::get().skipBattle(BATTLE_TYPE::CrossBoss);
        ASSERT_TRUE(game.advanceUntil([&] { return game.isOpen(UI::BattleWorldbossSuccView); }, 30));
        game.settle();
        if (fight == 1) EXPECT_EQ(game.text("lab_damage1"), "21400000");
        tapAndSettle(game, "btn_back_arena");
        ASSERT_TRUE(game.isOpen(UI::CrossBossView));
        // One free challenge is left after the first fight. Later each fight uses up the last one,
        // be it free or just bought.
        EXPECT_EQ(game.text("lbl_remain_times"), fight == 1 ? "1" : "0");
    }
    // Now both are used up, and the two buttons refuse with different words.
    tapAndSettle(game, "btn_start");
    EXPECT_TRUE(game.shows("You have no challenge left"));
    tapAndSettle(game, "btn_add");
    EXPECT_TRUE(game.shows("No more can be bought."));

    tapAndSettle(game, "btn_back");
    ASSERT_TRUE(game.isOpen(UI::CrossBossMainView)) << "the way back leads over the map";
    tapAndSettle(game, "btn_rank");
    EXPECT_EQ(game.find("wt_my_rank")->find<Label>("lbl_total_hurt")->getText(), "Total 92500K");
    tapAndSettle(game, "btn_close");

    // Read before buying, so that the price of 120 shows as a difference.
    const Amount points = KingData::get().getCrossBossScore();
    tapAndSettle(game, "btn_shop");
    game.tap(game.find<List>("pgv1")->getItem(0));
    game.settle();
    tapAndSettle(game, "btn_buy");
    EXPECT_EQ(KingData::get().getCrossBossScore(), points - 120);

    // The command sets the state on the server's side, and the model has to follow it each time.
    for (const BossState state : {BossState::Ahead, BossState::Counting, BossState::Over, BossState::Open}) {
        runCommand(game, fmt::format("cross_boss {}", static_cast<int>(state)));
        EXPECT_EQ(model().getBossState(), state);
    }
}

TEST(CrossBoss, OnlyTodaysBossIsFoughtAndOnlyWhileHeIsAwake) {
    TestGame game;
    // Gives the refusal that the button brings up, or an empty text if the line-up opened after
    // all. It takes the last message on the screen, since earlier ones may still be there.
    const auto refusalOf = [&game](const Day& day, int bossId, const char* button) {
        setDay(game, day);
        bosses().openView(bossId);
        game.settle();
        game.advance(5);
        tapAndSettle(game, button);
        return game.isOpen(UI::FormationView) ? "" : textsOf(game, "rlab_message").back();
    };
    // The text names just the weekday, so the seconds spent in the cases below do not have to be
    // counted.
    const std::string opensOn = "Tiger of Jiangdong opens on " + TimeUtil::getWeekStr(serverTime() + 7509);
    EXPECT_EQ(refusalOf({}, 7, "btn_start"), "This boss is not awake today");
    EXPECT_EQ(refusalOf({.state = BossState::Ahead}, kToday, "btn_start"), opensOn);
    EXPECT_EQ(refusalOf({.state = BossState::Counting}, kToday, "btn_start"),
              "The ranks are being counted. Come back tomorrow.");
    // In the same state the other button gives the day of opening and not the word about the
    // ranks.
    EXPECT_EQ(refusalOf({.state = BossState::Counting}, kToday, "btn_add"), opensOn);
    // The refusal comes from the client itself, before anything is sent.
    EXPECT_TRUE(game.sent<CS_CROSS_BOSS_BUY_TIME>().empty());
}

TEST(CrossBoss, TheMapMarksTodaysBossAndReportsTheVisitUntilItIsNoted) {
    TestGame game;
    // With the server silent, the visit counts as not noted, and the client has to report it
    // again.
    game.server().ignore<CS_CROSS_BOSS_STATE>();
    setDay(game, {.state = BossState::Ahead});
    bosses().openMainView();
    game.settle();
    const auto stateOf = [&game](int boss) { return game.text(fmt::format("wt_city{}.lbl_time", boss)); };
    // The last digit is left open, as the clock may have moved on a little from 02:05:09.
    EXPECT_TRUE(stateOf(kToday).starts_with("In 02:05:0"));
    // A boss's number is his weekday, so 5 is Friday.
    EXPECT_EQ(stateOf(5), "Opens on Friday");
    EXPECT_TRUE(game.sent<CS_CROSS_BOSS_STATE>().empty());

    // Each news of an open boss brings one report while no answer has come, so two make 2.
    setDay(game, {});
    setDay(game, {});
    EXPECT_TRUE(stateOf(kToday).starts_with("Fight: 02:05:0"));
    EXPECT_EQ(game.sent<CS_CROSS_BOSS_STATE>().size(), 2);
    // This answer notes the visit. The open day pushed next must not add a third report.
    game.push(SC_CROSS_BOSS_STATE{0});
    // The end has already passed, so no time is written though the state is still open.
    setDay(game, {.left = -1});
    EXPECT_EQ(stateOf(kToday), "");
    EXPECT_EQ(game.sent<CS_CROSS_BOSS_STATE>().size(), 2);
    setDay(game, {.state = BossState::Over});
    EXPECT_EQ(stateOf(kToday), "Over for today");
}

TEST(CrossBoss, TheTaskGuideCountsChallengesAndThenPurchases) {
    TestGame game;
    struct Case {
        int challenges, purchases;
        FeatureState::Stage stage;
        const char *times, *notice;
    };
    using enum FeatureState::Stage;
    // While challenges are left, the count is used against owned: with 1 left and 1 purchase gone,
    // 2 + 1 = 3 are owned and 2 used. With none left but a purchase still possible it changes to
    // purchases, 1 of 2. When both are gone it is 4 of 4.
    for (const auto& [challenges, purchases, stage, times, notice] :
         {Case{2, 2, CanAct, "(0/2)", "Ready"}, Case{1, 1, CanAct, "(2/3)", "Ready"},
          Case{0, 1, Waiting, "(1/2)", "More tries can be bought"}, Case{0, 0, Done, "(4/4)", "Done for today"}}) {
        setDay(game, {.challenges = challenges, .purchases = purchases});
        const FeatureState state = bosses().getCrossBossState().value();
        EXPECT_EQ(state.state, stage);
        EXPECT_EQ(state.times, times);
        EXPECT_EQ(lang(state.notice), notice);
        // A purchase that is still possible does not raise the red point.
        EXPECT_EQ(model().hasCrossBossRedPt(), challenges > 0);
    }
}

TEST(CrossBoss, TheBoardBeginsWithTodaysBossAndTheRankEarnsItsAward) {
    TestGame game;
    setDay(game, {});
    bosses().openRankView();
    game.settle();
    // The rank type is 110 plus the boss, so 113 is the day's boss and 115 the fifth.
    EXPECT_EQ(game.lastSent<CS_RANK_INFO>(), R"({"rankType":113,"subtype":1})");
    tapAndSettle(game, "sc_boss5");
    EXPECT_EQ(game.lastSent<CS_RANK_MY_INFO>(), R"({"rankType":115})");
    tapAndSettle(game, "btn_close");

    bosses().openAwardView();
    game.settle();
    const auto own = game.find("wt_my_rank");
    // Without a rank there is nothing to award, and the list stays empty until the packet below
    // brings rank 7.
    EXPECT_EQ(own->find<List>("pgv_award")->getItemCount(), 0);
    game.push(SC_RANK_MY_INFO{RankType::CrossBossHurt_3, {.attr_list = {{RankAttrKey::Rank, 7}}}});
    EXPECT_EQ(game.text("wt_my_rank.lbl_rank"), "7");
    EXPECT_EQ(own->find<List>("pgv_award")->getItemCount(), 3);
}

/// The damage awards of the first boss, of which the player has reached the second.
std::vector<std::string> damageTargets(TestGame& game) {
    // A small table of its own keeps the test apart from the real awards. The best hurt of
    // 5,000,000 equals the second entry exactly, which must count as reached.
    game.setTable("mj_boss_target_reward_config", R"({"1": {"awards": [{"hurt": 5000}, {"hurt": 5000000},
                  {"hurt": 200000000}, {"hurt": 250000000}]}})");
    game.push(SC_CROSS_BOSS_MY_MAX_HURT{{{{1, 5'000'000}}}});
    bosses().openHurtAwardView(1);
    game.settle();
    std::vector<std::string> texts;
    const auto list = game.find<List>("pgv_award");
    for (int index = 0; index < 4; ++index) texts.push_back(TestGame::text(list->getItem(index)));
    return texts;
}

TEST(DamageTargets, AreWrittenInThousandsAndMillionsAndTheLastOneReachedIsMarked) {
    TestGame game;
    // Shortening begins at 10,000; one less is still written out in full.
    EXPECT_EQ(shortDamage(9999), "9999");
    EXPECT_EQ(shortDamage(10'000), "10K");
    EXPECT_EQ(shortDamage(250'000'000), "250M");
    // The rows hold bare numbers, so 5000 and 5,000,000 both read 5, and the mark alone tells them
    // apart.
    EXPECT_THAT(damageTargets(game), testing::ElementsAre("5", "You are here\n5", "200", "250"));
    // The best hurt was pushed for boss 1, and must not show up under boss 2.
    bosses().openHurtAwardView(2);
    game.settle();
    EXPECT_EQ(game.text("blbl_max_hurt"), "1") << "a boss that was never fought";
}

}  // namespace
