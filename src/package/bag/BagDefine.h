#pragma once

#include "package/props/PropsDefine.h"

inline namespace BagDefine {

/// The server keeps the player's items in numbered packages.
enum class BAG_TYPE {
    /// The main bag: all that is not worn.
    BAG = 1,
    /// The runes that heroes wear.
    WAREHOUSE,
    /// The holy equipment that heroes wear.
    HOlYEQUIP,
};

enum class BAG_TAB_INDEX {
    /// No tab of the screen: every stack.
    All,
    EQUIP,
    PROP,
    CHIP,
    SPECIAL,
    EQUIP_UP,
    DRAGON_BALL,
    VICE_HERO,
    ExclusiveEquip,
    FuShi,
    Flag,
};

struct BagTab {
    BAG_TAB_INDEX tabIndex;
    ITEM_TYPE itemType;
    /// Its place in the strip; lower comes first.
    int sort;
    TextId tabName;
    /// Null for a tab that always shows.
    bool (*isOpen)() = nullptr;
};

/// The item type that a tab shows; none for an index that is no tab.
std::optional<ITEM_TYPE> BAG_TAB_INDEX_TYPE(BAG_TAB_INDEX tab);
/// The tabs that the player has unlocked, in the order of the strip.
std::vector<BagTab> getOpenBagTabs();

/// A tab shows at least so many cells, the spare ones empty.
inline constexpr int BAG_MIN_CELL_NUM = 30;

}  // namespace BagDefine
