/*
 * Follows a draw on the lucky wheel from the tap through the server's answer and the run of the
 * light to the popup with the awards, along with refills, luck awards and the level gate.
 * WheelGame opens the wheel and empties the log; draws() counts requests, keys() what is left to
 * pay with, and lit() finds where the light stands. Timing matters: during a run or a refill the
 * wheel turns taps away, so the tests advance the clock by set amounts to land inside or after it.
 */
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/props/PropsScreens.h"
#include "package/props/PropsTables.h"
#include "package/shop/ShopScreens.h"
#include "package/shop/treasure/LuckyTreasureController.h"
#include "package/shop/treasure/LuckyTreasureEvents.h"
#include "package/shop/treasure/LuckyTreasureScreens.h"
#include "package/shop/treasure/model/LuckyTreasureModel.h"
#include "standin/Server.h"
#include "support/EventLog.h"
#include "support/Scenario.h"
#include "support/Steps.h"

using testing::ElementsAre;

SCENARIO(LuckyTreasureView) {
    LuckyTreasureController::get().openLuckyTreasureView();
}
SCENARIO(LuckyTreasureView, .variant = "advanced") {
    LuckyTreasureController::get().openLuckyTreasureView(LuckyTreasure::Advanced);
}
SCENARIO(LuckyTreasureView, .variant = "chances") {
    LuckyTreasureController::get().openLuckyTreasureView();
    game.settle();
    game.tap("btn_more");
}
SCENARIO(RewardDisplayView, .variant = "wheel") {
    LuckyTreasureController::get().openLuckyTreasureView();
    // A draw asked for this way needs the wheel window open, and it brings up the awards without a
    // run of the light.
    LuckyTreasureController::get().onMoreLuck(LuckyTreasure::Ordinary, LuckyDraw::Many);
}

namespace {

struct WheelGame : TestGame {
    WheelGame() {
        tap(fmt::format("btn_func{}", static_cast<int>(Func_ID_LuckyTreasure)));
        advance(1);
        clearSent();
    }
    std::size_t draws() const { return sent<CS_EXTRACT_TREASURE>().size(); }
    Amount keys() const { return BagController::get().getModel().getBagItemNumByTID(ITEM_TID::LuckyTreasure); }
    /// The cell on which the light stands.
    int lit() const {
        // Cells are numbered from 1 like the index in the server's answer, so the two can be
        // compared directly; 0 means that the light is on no cell.
        for (int cell = 1; cell <= 8; ++cell)
            if (find(fmt::format("wt_cell{}", cell))
                    ->getScreenRect()
                    .contains(find("img_light")->getScreenRect().center()))
                return cell;
        return 0;
    }
};

}  // namespace

TEST(LuckyTreasure, TheLightStopsOnTheAwardAndADoubleTapPaysOnce) {
    WheelGame game;
    const Amount keys = game.keys();
    Heard won(Event::Lucky_Treasure_Reward);
    game.tap("btn_one");
    game.tap("btn_one");
    EXPECT_TRUE(game.shows("The wheel is still turning"));
    // Changing the wheel is tried during the run too; the light must still end on the award of
    // this draw.
    game.tap("sc_tab2");
    EXPECT_EQ(game.draws(), 1);
    EXPECT_EQ(game.keys(), keys - 1);
    game.advance(3.6);
    // A copy, since the draw from the popup further down replaces what won.last() returns.
    const SC_EXTRACT_TREASURE first = won.last();
    EXPECT_EQ(game.lit(), first.index);
    // After 3.6 s the light has stopped but the popup is not open yet, and this gap must not let a
    // second draw through.
    game.tap("btn_one");
    EXPECT_EQ(game.draws(), 1) << "the awards are not shown yet";

    game.advance(1);
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView));
    const auto nameOf = [](const SC_EXTRACT_TREASURE& draw) {
        return ConfigManager::getItemConfig(draw.item_list.front().tid)->name;
    };
    EXPECT_THAT(textsOf(game, "pgv_awards.lab_name"), ElementsAre(nameOf(first)));
    tapAndSettle(game, "btn_right");
    EXPECT_EQ(game.draws(), 2);
    EXPECT_EQ(game.lit(), first.index) << "a draw from the popup needs no run";
    EXPECT_THAT(textsOf(game, "pgv_awards.lab_name"), ElementsAre(nameOf(won.last())));
}

TEST(LuckyTreasure, ARefusedDrawFromThePopupLeavesNothingBehind) {
    WheelGame game;
    LuckyTreasureController::get().onMoreLuck(LuckyTreasure::Ordinary, LuckyDraw::Many);
    game.settle();
    EXPECT_EQ(game.lastSent<CS_EXTRACT_TREASURE>(), R"({"type":1,"drawMode":2})");
    tapAndSettle(game, "btn_right");
    EXPECT_TRUE(game.isOpen(UI::ProItemSourceView)) << "three keys are left";
    Game().UI.closeUI(UI::ProItemSourceView);
    EXPECT_EQ(game.draws(), 1);

    // A draw from the popup skips the run. Had the refused one left that mark behind, this draw
    // would skip it too, and the second tap would not find the wheel turning.
    game.tap("btn_one");
    game.advance(0.3);
    game.tap("btn_one");
    EXPECT_TRUE(game.shows("The wheel is still turning"));

    // Closing the window in the middle of the run shows the awards at once instead of losing them.
    Game().UI.closeUI(UI::LuckyTreasureView);
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView)) << "what was won is shown all the same";
    LuckyTreasureController::get().onMoreLuck(LuckyTreasure::Ordinary, LuckyDraw::One);
    EXPECT_TRUE(game.shows("The wheel is closed"));
}

TEST(LuckyTreasure, WhatWasWonDoesNotOpenOverTheLogin) {
    WheelGame game;
    game.tap("btn_one");
    game.advance(1);
    // Leaving for the login also ends the run early, but here the awards must not come up.
    Game().doBackLogin();
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::RewardDisplayView));
}

TEST(LuckyTreasure, ARefusedDrawLeavesTheWheelReady) {
    WheelGame game;
    game.server().ignore<CS_EXTRACT_TREASURE>();
    game.tap("btn_one");
    // The server stays silent, so this refusal is the one answer; it has to free the wheel without
    // a run.
    game.push(SC_EXTRACT_TREASURE{.result = 2, .type = LuckyTreasure::Ordinary});
    game.tap("btn_one");
    EXPECT_EQ(game.draws(), 2);
}

TEST(LuckyTreasure, LuckBringsAwards) {
    WheelGame game;
    const LuckyTreasureModel& wheels = LuckyTreasureController::get().getModel();
    EXPECT_TRUE(wheels.getShowRed());
    EXPECT_FALSE(wheels.getShowRedById(LuckyTreasure::Advanced));
    game.tapText("450");
    game.settle();
    EXPECT_EQ(game.lastSent<CS_GET_LUCK_AWARD>(), R"({"type":1,"luckValue":450})");
    EXPECT_FALSE(wheels.getShowRed());

    // Luck beyond the last mark is shown as it is, not cut to 1000.
    game.push(SC_GET_LUCK_AWARD{.type = LuckyTreasure::Ordinary, .luck = 1200});
    EXPECT_EQ(game.text("lab_luck"), "1200/1000");
}

TEST(LuckyTreasure, TellsTheChancesAtThePlayersLevel) {
    WheelGame game;
    // Rates are parts of 10,000, so 9750 reads 97.5% and 250 reads 2.5%. Level 30 is the upper end
    // of its band and still belongs to it; the next band has no rates and would give an empty
    // list.
    game.setTable("treasure_language_config", R"({"1": {"lv": [
        {"min_lv": 1, "max_lv": 30, "rate": [[10001, 9750], [10403, 250]]}, {"min_lv": 31, "max_lv": 40, "rate": []}]}})");
    setPlayer(game, AttributeDefine::KING_LEVEL, 30);
    game.tap("btn_more");
    EXPECT_THAT(textsOf(game, "lab_chance"), ElementsAre("97.5%", "2.5%"));
    game.tapAt(game.find("pgv_chances")->getScreenRect().center());
    EXPECT_FALSE(game.isVisible("wt_chances"));
}

TEST(LuckyTreasure, ARingIsRefilledForFreeAndThenForDiamonds) {
    WheelGame game;
    game.tap("btn_refreshFree");
    EXPECT_FALSE(game.isVisible("img_light"));
    game.tap("btn_refresh");
    EXPECT_TRUE(game.shows("The wheel is being filled"));
    game.advance(1.5);
    EXPECT_TRUE(game.isVisible("img_light"));

    game.server().ignore<CS_REFRESH_TREASURE>();
    // The second tap meets the unanswered first, so the two requests are the free refill and one
    // paid one.
    game.tap("btn_refresh");
    game.tap("btn_refresh");
    EXPECT_TRUE(game.shows("New goods are already on their way"));
    EXPECT_EQ(game.sent<CS_REFRESH_TREASURE>().size(), 2u);
    game.tap("sc_tab2");
    // The answer for the first wheel arrives while the second is on the screen. Its refill must
    // not hold up the wheel now shown.
    game.push(SC_REFRESH_TREASURE{LuckyTreasure::Ordinary, 5, {}});
    game.tap("btn_refresh");
    EXPECT_EQ(game.lastSent<CS_REFRESH_TREASURE>(), R"({"type":2})") << "the other wheel does not wait";

    setPlayer(game, AttributeDefine::KING_DIAMOND, 0);
    // The second wheel needs its answer and the end of its refill first, or the tap would be
    // refused for those reasons and not for the missing diamonds.
    game.push(SC_REFRESH_TREASURE{LuckyTreasure::Advanced, 5, {}});
    game.advance(1.5);
    game.tap("btn_refresh");
    EXPECT_TRUE(game.shows("Not enough Diamonds"));
}

TEST(LuckyTreasure, ANewRingNeitherHidesWhatWasWonNorStopsTheWheel) {
    WheelGame game;
    const auto ring = [] {
        return LuckyTreasureController::get().getModel().getLuckyTreasureVo(LuckyTreasure::Ordinary);
    };
    const auto refill = [&game, &ring] {
        game.push(SC_REFRESH_TREASURE{LuckyTreasure::Ordinary, 5, ring()->treasure_list});
    };
    game.tap("btn_one");
    game.advance(0.5);
    // A new ring in the middle of the run must not cancel the popup that is due at its end.
    refill();
    game.advance(4.5);
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView)) << "the ring came during the run";
    Game().UI.closeUI(UI::RewardDisplayView);

    game.server().ignore<CS_EXTRACT_TREASURE>();
    game.tap("btn_one");
    refill();
    // Here the order is turned round: the ring is being filled when the draw is answered. The
    // awards open without waiting for a run, and after the refill the wheel must take a third
    // draw.
    game.push(
        SC_EXTRACT_TREASURE{1, LuckyTreasure::Ordinary, LuckyDraw::One, 2, 0, {{11001, 1}}, ring()->treasure_list});
    game.settle();
    EXPECT_TRUE(game.isOpen(UI::RewardDisplayView)) << "the draw was answered while the ring was filled";
    Game().UI.closeUI(UI::RewardDisplayView);
    game.advance(2);
    game.tap("btn_one");
    EXPECT_EQ(game.draws(), 3);
}

TEST(LuckyTreasure, TheAdvancedWheelIsForHigherLevels) {
    WheelGame game;
    // One level short of 60. The gate is checked on the tab and again when the window is opened
    // straight on the advanced wheel, so neither way leads past it.
    setPlayer(game, AttributeDefine::KING_LEVEL, 59);
    game.tap("sc_tab2");
    EXPECT_TRUE(game.shows("The Dragon Wheel opens at level 60"));
    EXPECT_TRUE(game.shows("Draw 15 Times"));
    Game().UI.closeUI(UI::LuckyTreasureView);
    LuckyTreasureController::get().openLuckyTreasureView(LuckyTreasure::Advanced);
    EXPECT_FALSE(game.isOpen(UI::LuckyTreasureView));
}
