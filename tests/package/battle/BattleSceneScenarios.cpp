/*
 * Shows the battle scene at chosen moments of four fights, and plays one whole fight to its award.
 * Three of the scenarios request their fight through BattleController, while the boss one pushes a
 * scripted record and its log itself. Each then advances the clock to the moment it wants to show.
 */
#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "standin/features/Battle.h"
#include "support/Scenario.h"

namespace {

/// Both sides with an artifact, a dragon and a beauty.
SC_BATTLE fightWithCompanions(BATTLE_TYPE type) {
    // The companions stand at their own fixed positions outside the four fighters' cells, with a
    // single hit point each.
    const auto team = [](std::string name, std::array<int, 4> tids, int beauty) {
        using standin::fighter;
        return standin::BattleTeam{
            BattlePlayerInfo{.player_name = std::move(name)},
            {fighter(tids[0], 1, 120, 10),
             fighter(tids[1], 3, 120),
             fighter(tids[2], 5, 120),
             fighter(tids[3], 8, 120),
             {.position = BattleDefine::ARTIFACT_POS,
              .tid = 1,
              .hp = 1,
              .type = BattleUnitKind::Artifact,
              .fashion_id = 1},
             {.position = BattleDefine::Dragon_Pos, .tid = 99001, .hp = 1, .type = BattleUnitKind::Dragon},
             {.position = BattleDefine::Beauty_Pos, .tid = beauty, .hp = 1, .type = BattleUnitKind::Beauty}}};
    };
    SC_BATTLE battle = standin::scriptBattle({.type = type,
                                              .left = team("Crouching Tiger", {30501, 30509, 30508, 30506}, 1),
                                              .right = team("Hidden Dragon", {20501, 50509, 20401, 20510}, 2)},
                                             1);
    battle.battleId = BattleId("1");
    battle.isResend = BattleResend::Replay;
    return battle;
}

void startDuel() {
    // Must come before the request: if the arena skipped the fight, there would be no scene to
    // show.
    ArenaController::get().getModel().setSkipBattle(false);
    BattleController::get().reqStartBattle(BATTLE_TYPE::PVP);
}

}  // namespace

SCENARIO(BattleScene) {
    startDuel();
    game.advance(5);
}

SCENARIO(BattleScene, .variant = "story") {
    BattleController::get().reqStartBattle(BATTLE_TYPE::Story);
    game.advance(10);
}

SCENARIO(BattleScene, .variant = "tower") {
    BattleController::get().reqStartBattle(BATTLE_TYPE::TowerDup, {.id = 157});
    game.advance(3);
}

SCENARIO(BattleScene, .variant = "boss") {
    const SC_BATTLE battle = fightWithCompanions(BATTLE_TYPE::WorldBoss);
    game.push(battle);
    // The log names its fight by id, so it has to carry the id of the record pushed just before.
    game.push(SC_BATTLE_LOG{battle.battleId});
    game.advance(10);
}

// Under `./dev shots Film`, also a picture for every so many frames.
TEST(BattleFilmShots, AWholeFightPlaysToItsAward) {
    TestGame game;
    startDuel();
    game.settle();
    // At most 200 steps of 0.9 s, or 180 s, so a fight that never ends fails the check below
    // instead of hanging. The 36 pictures cover the first 32 s.
    for (int picture = 0; picture < 200 && game.isOpen(UI::BattleScene); ++picture) {
        game.advance(0.9);
        if (picture < 36) game.shot(fmt::format("BattleFilm_{:02}", picture));
    }
    EXPECT_FALSE(game.isOpen(UI::BattleScene));
    EXPECT_EQ(game.sent<CS_BATTLE_AWARD>().size(), 1u);
}
