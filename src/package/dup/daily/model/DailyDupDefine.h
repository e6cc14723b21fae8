/*
 * Numbers the daily kinds from 1 and pairs each with a battle type by position, so the enum and
 * the array must change together.
 */
#pragma once

#include <array>

#include "base/Error.h"
#include "package/battle/model/BattleDefine.h"

namespace DupDefine {

enum class DailyDupType { COIN = 1, EXP, HERO, ARTIFACT, RUNE, VICE };

/// In the order of the kinds.
inline constexpr std::array kDailyBattleTypes{BATTLE_TYPE::CoinDup,     BATTLE_TYPE::ExpDup,  BATTLE_TYPE::HeroDup,
                                              BATTLE_TYPE::ArtifactDup, BATTLE_TYPE::RuneDup, BATTLE_TYPE::ViceHero};
inline BATTLE_TYPE DailyDupBattleType(DailyDupType type) {
    // RUNE is 5, so index 4 gives RuneDup.
    return at(kDailyBattleTypes, static_cast<int>(type) - 1);
}

}  // namespace DupDefine

using DupDefine::DailyDupType;
