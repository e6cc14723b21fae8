#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// The stats of a piece of equipment.
struct EquipCfg {
    Amount score = 0;
    Amount sell_coin = 0;
    /// 0 for none.
    int suit = 0;
    /// The main attribute, and on better pieces a percentage.
    AttrValues attribute;
    FIELDS(score, sell_coin, suit, attribute)
};
TABLE(getEquipConfig, "equip_config", EquipCfg)

/// The bonus of a suit from a number of worn pieces on.
struct EquipSuitCfg {
    int suit = 0;
    /// The pieces needed.
    int index = 0;
    AttrId key;
    Amount value = 0;
    TextId name;
    FIELDS(suit, index, key, value, name)
};
TABLE(getEquipSuitConfig, "equip_suit_config", EquipSuitCfg)

/// `wornTids` are the item templates of the pieces that a hero wears.
namespace EquipRules {

/// The stats of an equipment item.
ConfigRow<EquipCfg> getEquipOfItem(int itemTid);
ConfigRow<EquipSuitCfg> getSuitBonus(int suit, int pieces);

/// The pieces' own attributes, summed by type.
AttrValues getEquipAttrs(std::span<const int> wornTids);
/// The worn pieces by suit id.
std::map<int, int> countSuitPieces(std::span<const int> wornTids);
/// Every bonus that the pieces reach, summed by type.
AttrValues getSuitAttrs(std::span<const int> wornTids);

}  // namespace EquipRules
