/*
 * Shared steps for the tests of this directory: reaching a screen through the hub list, ending a
 * running battle at once, and building a won result by hand so that a result screen opens without
 * a fight. The steps that drive the game settle it before they return, so a caller can read the
 * screen straight away.
 */
#pragma once

#include "package/battle/BattleController.h"
#include "package/battle/BattleProtocol.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/Holdings.h"
#include "package/dup/DupController.h"
#include "package/dup/DupScreens.h"
#include "platform/qx/List.h"
#include "standin/Server.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace dup_test {

inline constexpr int kCoins = 1, kDiamonds = 3;

/// Opens the hub and taps one of its entries.
inline void enterFromHub(TestGame& game, DUP_TYPE type) {
    DupController::get().openDupView();
    game.settle();
    // Types count from 1 and list items from 0, so type 1 is item 0.
    game.tap(game.find<List>("pgv_dupList")->getItem(static_cast<int>(type) - 1));
    game.settle();
}

inline void finishBattle(TestGame& game, BATTLE_TYPE type) {
    game.settle();
    // Checked before the skip, so a fight that never began is reported here.
    require(BattleController::get().getIsInBattleTime(type), "no such battle runs");
    BattleController::get().skipBattle(type);
    game.settle();
}

/// A won fight that was never played.
inline BattleResult resultOf(BATTLE_TYPE type, int dupId,
                             const ItemCounts& awards = {{1, 24000}, {3, 25}, {10001, 50}}) {
    BattleResult result{make<OneBattleDataVo>()};
    result.battle->parseServerData({.battleId = BattleId("1"), .result = 1, .battleType = type, .dupId = dupId});
    for (const auto [tid, num] : awards) result.items.push_back({.tid = tid, .num = num});
    return result;
}

}  // namespace dup_test
