#pragma once

#include "base/Error.h"
#include "core/config/ConfigManager.h"
#include "package/common/GameTypes.h"

/// Merges several pieces of one kind of equipment into a better one.
struct ForgeEquipCfg {
    ItemTid target_item;
    /// The material, then the coins.
    ItemCounts need_item;
    FIELDS(target_item, need_item)

    const ItemCount& getMaterial() const { return at(need_item, 0); }
    Amount getCoins() const { return at(need_item, 1).num; }
    /// The merges for which so much material lasts.
    Amount countMerges(Amount held) const { return getMaterial().num > 0 ? held / getMaterial().num : 0; }
};
TABLE(getForgeEquipCfg, "forge_equip_config", ForgeEquipCfg)

/// What a number of runes of one quality can become.
struct ForgeRuneCfg {
    int quality = 0, num = 0;
    /// In hundredths of a percent.
    int rate = 0;
    /// In coins.
    Amount cost = 0;
    /// What the page shows; the server decides.
    ItemTid target;
    int level_limit = 0;
    FIELDS(quality, num, rate, cost, target, level_limit)
};
TABLE(getForgeRuneCfg, "rune_exchange_config", ForgeRuneCfg)

/// The award for smelting, and the smelt value that it takes.
inline constexpr ParamId<ItemCount> kSmeltAward{97};
/// The fewest runes that can be forged.
inline constexpr ParamId<int> kFewestRunes{98};

/// Either level opens the merging of everything.
struct MergeAllLevels {
    int player = 0, vip = 0;
    FIELDS(player, vip)
    bool areReached(int playerLevel, int vipLevel) const { return playerLevel >= player || vipLevel >= vip; }
};
inline constexpr ParamId<MergeAllLevels> kMergeAllLevels{99};
