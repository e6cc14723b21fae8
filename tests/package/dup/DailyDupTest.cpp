/*
 * Checks the hub of the dups and above all its daily kinds: how tries are worded, when entries and
 * the red dot open up, and what fights, sweeps and refusals lead to. The daily tests set tries and
 * cleared levels by a server message or by playing, open the view, tap a row's button and compare
 * requests, holdings and texts. The player's level, power, VIP level and diamonds are set
 * directly, often one short of what is needed.
 */
#include "package/dup/DupFixture.h"
#include "package/dup/daily/DupDailyController.h"
#include "package/dup/daily/DupDailyProtocol.h"
#include "package/dup/daily/DupDailyScreens.h"
#include "package/dup/daily/DupDailyTables.h"
#include "package/dup/daily/model/DupDailyModel.h"
#include "package/dup/daily/model/vo/DailyDupVo.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/model/DupStates.h"

using namespace dup_test;

SCENARIO(DupView) {
    DupController::get().openDupView();
}
SCENARIO(DupView, .variant = "locked", .boot = Boot::NewPlayer) {
    DupController::get().openDupView();
}
SCENARIO(DailyDupView) {
    DupDailyController::get().openDailyDupView();
}
SCENARIO(DailyDupView, .variant = "paid") {
    // The power is set before the view opens, so that it shows what this player can take on.
    setPlayer(game, AttributeDefine::KING_FIGHT, 3000);
    DupDailyController::get().openDailyDupView(DailyDupType::EXP);
}
SCENARIO(DailyDupView, .variant = "paidFight") {
    DupDailyController::get().openDailyDupView(DailyDupType::EXP);
}

namespace {

Ref<Widget> startButton(TestGame& game, int row) {
    const auto levels = game.find<List>("pgv_dupList");
    // Rows count from 0. The row is scrolled into view and given a frame before its button is
    // looked up, and callers ask again after a change instead of keeping the button.
    levels->scrollToItem(row);
    game.frames(1);
    return levels->getItem(row)->find("btn_start");
}

TEST(DupStates, WordEveryStage) {
    using namespace DupStates;
    const auto describe = [](const FeatureState& state) {
        // Keeps the raw id of the notice, so the cases do not depend on the wording of the texts.
        return fmt::format("{} {} {}", static_cast<int>(state.state), state.times, state.notice.value);
    };
    // A daily dup is given the tries used and then the limits, free before paid: {2, 0} of {2, 3}
    // reads "(0/3)" while paid ones remain, and {2, 3} reads "(5/5)". An expedition is given the
    // stage it stands at, so 15 means 14 done. A tower is given the tries left, so {0, 1} means
    // two of three paid ones are used.
    const std::vector<std::pair<FeatureState, std::string>> cases{{ofDailyDup({1, 0}, {2, 3}, false), "1 (1/2) 614401"},
                                                                  {ofDailyDup({2, 0}, {2, 3}, false), "2 (0/3) 614402"},
                                                                  {ofDailyDup({2, 0}, {2, 3}, true), "2 (2/2) 614403"},
                                                                  {ofDailyDup({2, 3}, {2, 3}, true), "3 (5/5) 614409"},
                                                                  {ofExpedition(15, false), "1 (14/15) 614401"},
                                                                  {ofExpedition(16, false), "3 (15/15) 614409"},
                                                                  {ofExpedition(16, true), "3 (15/15) 614403"},
                                                                  {ofTower({2, 3}, false), "1 (0/2) 614401"},
                                                                  {ofTower({0, 1}, false), "2 (2/3) 614402"},
                                                                  {ofTower({0, 0}, false), "3 (5/5) 614409"}};
    for (const auto& [state, expected] : cases) EXPECT_EQ(describe(state), expected);
}

TEST(DupHub, ALockedEntryNamesItsLevelAndLowLevelsHaveNoDot) {
    TestGame game({.boot = Boot::NewPlayer});
    enterFromHub(game, DUP_TYPE::ENDLESS);
    EXPECT_FALSE(game.isOpen(UI::EndlessView));
    // Three entries start locked; level 25 below opens one of them, which also allows the dot.
    EXPECT_EQ(game.findAll("wt_not_open").size(), 3u);

    setPlayer(game, AttributeDefine::KING_LEVEL, 14);
    EXPECT_FALSE(DupController::get().checkDupDoc());
    setPlayer(game, AttributeDefine::KING_LEVEL, 25);
    EXPECT_TRUE(DupController::get().checkDupDoc());
    EXPECT_EQ(game.findAll("wt_not_open").size(), 2u);
}

TEST(DailyDup, AnUpdateKeepsOtherKindsAndAPanelDropsThem) {
    TestGame game;
    game.push(SC_DAILY_DUP_UPDATE{{{DailyDupType::COIN, 2, 1}}});
    // The two free tries are used up, so the count is that of the paid ones: 1 of 3.
    EXPECT_EQ(DupDailyController::get().getDailyDupState(DailyDupType::COIN)->times, "(1/3)");
    EXPECT_TRUE(DupDailyController::get().getDailyDupState(DailyDupType::RUNE));
    // A panel replaces all that was known, so the kinds it does not list are gone, while the
    // update above touched only its own.
    game.push(SC_DAILY_DUP_PANEL{{{DailyDupType::COIN}}});
    EXPECT_FALSE(DupDailyController::get().getDailyDupState(DailyDupType::RUNE));

    // With nothing cleared the dot needs the first level's power.
    setPlayer(game, AttributeDefine::KING_FIGHT, 999);
    EXPECT_FALSE(DupDailyController::get().getModel().checkDailyRedDoc());
    setPlayer(game, AttributeDefine::KING_FIGHT, 1000);
    EXPECT_TRUE(DupDailyController::get().getModel().checkDailyRedDoc());

    const DailyDupCfg& coins = *ConfigManager::getDailyDupCfg(1);
    // 40 lies beyond the last entry, so the one for VIP 13 applies.
    EXPECT_EQ(DailyDupRules::getTries(coins, 40).vip_lv, 13);
}

TEST(DailyDup, AFightClearsTheLevelAndReturnsToItsTab) {
    TestGame game;
    enterFromHub(game, DUP_TYPE::DAILY_DUP);
    tapAndSettle(game, "img_icon", 2);
    game.settle();
    game.tap(startButton(game, 1));
    EXPECT_EQ(game.lastSent<CS_BATTLE>(), R"({"battleType":10,"id":302,"target":"0","skipType":0})");

    game.settle();
    // Asking for the view during a fight must not cover it.
    DupDailyController::get().openDailyDupView();
    EXPECT_FALSE(game.isOpen(UI::DailyDupView)) << "the running fight shows instead";

    finishBattle(game, BATTLE_TYPE::HeroDup);
    EXPECT_TRUE(game.isOpen(UI::TowerBattleSuccView));
    EXPECT_FALSE(game.isVisible("btn_nextLayer"));
    tapAndSettle(game, "btn_sure");
    // The level now counts as cleared, so its button offers a sweep for 50 instead of a fight.
    EXPECT_EQ(game.text(startButton(game, 1)), "Sweep 50");
}

TEST(DailyDup, SweepsPayAndSweepAllUsesEveryTry) {
    TestGame game;
    enterFromHub(game, DUP_TYPE::DAILY_DUP);
    game.settle();
    const Amount coins = Holdings::count(kCoins), diamonds = Holdings::count(kDiamonds);
    game.tap(startButton(game, 0));
    game.settle();
    EXPECT_EQ(Holdings::count(kCoins), coins + 110000);
    tapAndSettle(game, "btn_sure");
    EXPECT_EQ(game.text("lab_times"), "Left today: 4");

    game.tap("btn_sweepAll");
    confirm(game);
    // Four of the five tries are left: one is free and three cost 50 each, which makes 150.
    EXPECT_EQ(Holdings::count(kDiamonds), diamonds - 150);
    // Sweeping all plays the best cleared level, at 360,000 a try, not the first row with its
    // 110,000.
    EXPECT_EQ(Holdings::count(kCoins), coins + 110000 + 4 * 360000);
    EXPECT_EQ(game.text("lab_times"), "Left today: 0");
    EXPECT_TRUE(game.find("btn_sweepAll")->isGray());
}

TEST(DailyDup, RefusalsSendNothing) {
    struct Case {
        ServerDailyDup kind;
        int vip;
        Amount diamonds;
        /// The row to start, or none for sweep all.
        std::optional<int> row;
        std::string refusal;
    };
    constexpr auto coin = DailyDupType::COIN;
    // Several cases stop one short of the limit: 49 diamonds for a try at 50, a power of 162,999
    // for 163,000, and 149 diamonds for sweeping all, where two tries are free and three cost 150.
    // The case with 12 bought tries has none left even at VIP 18, and the one with no level
    // cleared has nothing to sweep.
    for (const Case& c : std::vector<Case>{{{coin, 2, 0, {101}}, 0, 999, 0, "Reach VIP 1 to buy this."},
                                           {{coin, 2, 12, {101}}, 18, 999, {}, "No tries left today"},
                                           {{coin, 2, 0, {101}}, 6, 49, 0, "Top up now?"},
                                           {{coin, 0, 0, {101}}, 6, 999, 4, "a power of 163000"},
                                           {{coin}, 6, 999, {}, "Clear a level"},
                                           {{coin, 0, 0, {101}}, 6, 149, {}, "enough diamonds"}}) {
        // A new game for each case, so no request of an earlier one can be taken for its own.
        TestGame game;
        setPlayer(game, AttributeDefine::KING_VIP_LEVEL, c.vip);
        setPlayer(game, AttributeDefine::KING_DIAMOND, c.diamonds);
        setPlayer(game, AttributeDefine::KING_FIGHT, 162999);
        game.push(SC_DAILY_DUP_PANEL{{c.kind}});
        DupDailyController::get().openDailyDupView();
        game.advance(1);
        game.tap(c.row ? startButton(game, *c.row) : game.find("btn_sweepAll"));
        game.settle();
        EXPECT_TRUE(game.shows(c.refusal)) << c.refusal;
        // Both texts are empty when nothing was sent, so the joined text is empty only if neither
        // a fight nor a sweep went out.
        EXPECT_EQ(game.lastSent<CS_BATTLE>() + game.lastSent<CS_DAILY_DUP_SWEEP_PREVIEW>(), "");
    }
}

}  // namespace
