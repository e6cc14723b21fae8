#pragma once

#include "package/arena/ArenaProtocol.h"
#include "package/battle/model/BattleDefine.h"

class RankInfoVo;

/// What several screens of the arena share.
namespace ArenaParts {

/// What a challenge costs once the free ones are spent.
inline constexpr ParamId<ItemCount> kChallengeCost{110};

/// Begins the fight while a challenge is free or paid for; otherwise it leads to where the tickets come from.
void challenge(const PlayerId& opponent, BATTLE_SKIP_TYPE skip = BATTLE_SKIP_TYPE::Normal);

/// The player's row of the ranking; null until it has arrived.
Ref<RankInfoVo> getOwnRank();
/// 0 while he is not ranked.
int getOwnRankNumber();

}  // namespace ArenaParts
