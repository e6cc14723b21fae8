#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"

SCREEN(DupView)

struct DupResultArgs {
    BattleResult result;
    /// Given only when the result has no record.
    std::optional<BATTLE_TYPE> battleType;
};
SCREEN(EndlessBattleSuccView, DupResultArgs)
SCREEN(TowerBattleSuccView, DupResultArgs)
SCREEN(DamageBattleSuccView, BattleResult)
/// The result's extra items are the first-pass awards.
SCREEN(JzFightBattleSuccView, BattleResult)
SCREEN(TempleBattleSuccView, BattleResult)
