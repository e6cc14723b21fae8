#pragma once

#include "core/base/EventDispatcher.h"
#include "package/battle/model/BattleDefine.h"

struct BattleTypeNotice {
    BATTLE_TYPE battleType{};
    bool isReplay = false;
};

EVENT(BATTLE_START, BattleTypeNotice)
EVENT(BATTLE_SERVER_DATA, BattleTypeNotice)
EVENT(BATTLE_END, BattleTypeNotice)
/// Every held battle was stopped and dropped.
EVENT(ALL_BATTLE_CLEAR)
/// The player was attacked in that mode, or has looked at the attack.
EVENT(BE_CHALLENGE, BattleTypeNotice)

// A wave is won, and the mode may ask for the next.
EVENT(ENDLESS_WAVE_FINISH, BattleTypeNotice)
EVENT(JzTrialBattleWaveFinish, BattleTypeNotice)

// The battle scene has closed, and the mode returns to its screen.
EVENT(DUP_BATTLE_END_OPEN_VIEW, BATTLE_TYPE)
EVENT(JzTrialBattleEndOpenView, BATTLE_TYPE)

// The battle scene has opened or closed.
EVENT(BATTLE_PLAYER_OPENED)
EVENT(BATTLE_PLAYER_ENDED)
/// Asks the battle scene to close.
EVENT(CLOSE_CUR_BATTLE_SCENE)
