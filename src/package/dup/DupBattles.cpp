/*
 * Resuming means asking to start the type again, which happens only while such a battle runs.
 */
#include "package/dup/DupBattles.h"

#include "package/battle/BattleController.h"

bool DupBattles::isRunning(BATTLE_TYPE type) {
    return static_cast<bool>(BattleController::get().getIsInBattleTime(type));
}

bool DupBattles::resume(BATTLE_TYPE type) {
    if (!isRunning(type)) return false;
    BattleController::get().reqStartBattle(type);
    return true;
}
