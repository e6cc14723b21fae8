#pragma once

#include <array>
#include <optional>

#include "package/battle/model/BattleDefine.h"

namespace DupDefine {

/// The entries of the hub, and the rows of its table.
enum class DUP_TYPE { DAILY_DUP = 1, ENDLESS, HERO_EXPEDITION, STAR_TEMPLE };
inline constexpr std::array kDupTypes{DUP_TYPE::DAILY_DUP, DUP_TYPE::ENDLESS, DUP_TYPE::HERO_EXPEDITION,
                                      DUP_TYPE::STAR_TEMPLE};

/// The feature that unlocks an entry; the daily dungeons open with the hub.
std::optional<int> Dup_FuncId(DUP_TYPE type);
/// The player level that opens an entry, while the player is below it.
std::optional<int> getMissingOpenLevel(DUP_TYPE type);

enum class DailyDupType { COIN = 1, EXP, HERO, ARTIFACT, RUNE, VICE };

/// In the order of the kinds.
inline constexpr std::array kDailyBattleTypes{BATTLE_TYPE::CoinDup,     BATTLE_TYPE::ExpDup,  BATTLE_TYPE::HeroDup,
                                              BATTLE_TYPE::ArtifactDup, BATTLE_TYPE::RuneDup, BATTLE_TYPE::ViceHero};
BATTLE_TYPE DailyDupBattleType(DailyDupType type);

enum class SupportPanelKind { Endless = 1, Expedition };
enum class SupportAction { Take = 1, GiveBack };
/// The pages of the two support dialogs.
enum class ShowType { mySupport = 1, FriendSupport };

/// The waves of a day that pay awards.
inline constexpr int kEndlessPaidWaves = 5;
inline constexpr int kExpeditionFloors = 15;
/// The evolutions that a won temple challenge adds to its boss.
inline constexpr std::array Select_Upgrade{1, 5, 10};

}  // namespace DupDefine

using DupDefine::DailyDupType;
using DupDefine::DUP_TYPE;
