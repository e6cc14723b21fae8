#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureFixture.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Holdings.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "support/EventLog.h"

using namespace AdventureDefine;
using namespace adventure_test;
using enum EventParamKey;
using testing::ElementsAre;

namespace {

void tapGrid(TestGame& game, int gridId) {
    tapAndSettle(game, fmt::format("gridItem{}.wt_click_area", gridId));
}

/// Past what a screen of rewards shows.
void takeRewards(TestGame& game) {
    EXPECT_TRUE(game.advanceUntil([&] { return game.shows("Tap to continue"); }));
    game.tapAt({360, 1200});
    game.settle();
}

void winFight(TestGame& game) {
    tapAndSettle(game, "btn_fight");
    BattleController::get().skipBattle(BATTLE_TYPE::Adventure);
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::BattleScene); }));
    game.settle();
}

}  // namespace

TEST(Adventure, FiveHeroesExploreAFloorAndGoOnToTheNext) {
    TestGame game;
    standin::takeCost(game.server().session(), {{ITEM_TID::AdventureKey, Holdings::count(ITEM_TID::AdventureKey)}});
    tapAndSettle(game, "btn_mijing");
    tapAndSettle(game, "wt_adventure", 0);
    tapAndSettle(game, "btn_enter");
    EXPECT_TRUE(game.shows("Choose a hero first"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "wt_slot2");
    game.tap(game.find("lab_sworn")->getParentWidget());
    EXPECT_TRUE(game.shows("Sworn brothers cannot fight in one team"));
    tapAndSettle(game, "btn_embattle");
    tapAndSettle(game, "btn_enter");
    ASSERT_TRUE(game.isOpen(UI::AdventureGodView));

    tapGrid(game, 24);
    EXPECT_TRUE(game.shows("You cannot get there yet"));
    tapGrid(game, 1);

    // The quiz.
    tapGrid(game, 2);
    tapGrid(game, 2);
    tapAndSettle(game, "btn_start");
    game.tapText("Zhuge Liang");
    game.settle();
    game.shot("AdventureRightAnswer");
    game.settle();
    game.tapText("A bamboo grove");
    game.settle();
    game.shot("AdventureWrongAnswer");
    game.settle();
    EXPECT_EQ(game.text("lab_progress"), "Question 3 of 3");
    game.tapText("Red Hare");
    takeRewards(game);
    game.settle();
    EXPECT_FALSE(game.isOpen(UI::AdventureAnswerView));

    // A chest without a key, a game of morra, and a key.
    tapGrid(game, 3);
    tapGrid(game, 3);
    tapAndSettle(game, "btn_open");
    EXPECT_TRUE(game.shows("You need a Bronze Key"));
    tapAndSettle(game, "btn_close");
    tapGrid(game, 4);
    tapGrid(game, 4);
    const Amount coins = Holdings::count(Holdings::kCoinTid);
    tapAndSettle(game, "wt_stake1");
    tapAndSettle(game, "btn_bet");
    game.advance(0.8);
    game.shot("AdventureShakenCups");
    game.advance(1.5);
    game.shot("AdventureLiftedCup");
    EXPECT_TRUE(game.shows("You win!"));
    EXPECT_TRUE(game.advanceUntil([&] { return !game.isOpen(UI::AdventureMorraView); }, 3));
    EXPECT_EQ(Holdings::count(Holdings::kCoinTid), coins + 20000);
    tapGrid(game, 6);
    tapGrid(game, 6);
    takeRewards(game);
    tapGrid(game, 3);
    tapAndSettle(game, "btn_open");
    takeRewards(game);

    // A merchant.
    tapGrid(game, 7);
    tapGrid(game, 7);
    tapAndSettle(game, "wt_price");
    confirm(game);
    takeRewards(game);
    EXPECT_TRUE(game.isVisible("img_sellFinish"));
    game.shot("AdventureMerchant");
    tapAndSettle(game, "btn_close");

    // The first guard wounds a hero, whom another relieves.
    tapGrid(game, 5);
    tapGrid(game, 5);
    winFight(game);
    const HeroId first = model().getChooseHeroId();
    const auto isWounded = [&] {
        const AdventureHeroInfoVo& hero = *model().getAdventureInfoVo()->getHeroInfoVo(first);
        return hero.hp < hero.hp_max;
    };
    EXPECT_TRUE(isWounded());
    game.shot("AdventureWounded");
    tapAndSettle(game, "wt_hero", 1);
    EXPECT_NE(model().getChooseHeroId(), first);
    tapAndSettle(game, "btn_hp_medicine");
    tapAndSettle(game, "btn_ok");
    EXPECT_TRUE(game.shows("This hero is not wounded"));
    tapAndSettle(game, "wt_hero", 0);
    tapAndSettle(game, "btn_ok");
    EXPECT_FALSE(isWounded());

    // The next is poisoned, which earns an award.
    tapGrid(game, 10);
    tapAndSettle(game, "btn_poison_medicine");
    tapAndSettle(game, "wt_guard");
    tapAndSettle(game, "btn_ok");
    EXPECT_EQ(game.text("lbl_kill_num"), "5/10");
    tapAndSettle(game, "img_box_anim");
    takeRewards(game);

    for (const int gridId : {9, 12, 14, 17, 19, 22, 24}) tapGrid(game, gridId);
    tapGrid(game, 24);
    game.shot("AdventureBoss");
    winFight(game);
    tapGrid(game, 24);
    confirm(game);
    game.shot("AdventureFloorCleared");
    takeRewards(game);
    EXPECT_EQ(game.text("lbl_floor"), "Floor 11");
    game.shot("AdventureNextFloor");
}
