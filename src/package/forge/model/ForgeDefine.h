#pragma once

#include "package/props/PropsDefine.h"

namespace ForgeDefine {

enum class ForgeTabIndex { Equip = 1, Rune, Treasure, Stone, Gem };

/// How the forging of runes, treasures, stones or gems has ended.
enum class ForgeResult { Succ = 1, Fail };

struct EquipSlot {
    /// Of the items that fit it.
    int subType = 0;
    TextId name;
};
/// The tabs of the merge page.
inline constexpr EquipSlot EquipTabList[] = {{ITEM_SUB_TYPE::WEAPON, TextId{12703}},
                                             {ITEM_SUB_TYPE::CLOTHES, TextId{12704}},
                                             {ITEM_SUB_TYPE::CASQUE, TextId{12705}},
                                             {ITEM_SUB_TYPE::SHOES, TextId{12706}}};

}  // namespace ForgeDefine

using ForgeDefine::ForgeTabIndex;
