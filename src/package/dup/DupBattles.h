#pragma once

#include "package/battle/model/BattleDefine.h"

/// An opener of a mode returns to the mode's battle while that runs.
namespace DupBattles {

bool isRunning(BATTLE_TYPE type);
/// False when no battle of that type runs.
bool resume(BATTLE_TYPE type);

}  // namespace DupBattles
