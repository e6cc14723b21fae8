#pragma once

#include <optional>

#include "package/props/model/vo/ItemVo.h"

/// What several equal items become, and for what.
struct ForgeCompound {
    /// The tab of the chooser that lists the items.
    int kind = 0;
    int targetTid = 0;
    ItemCounts cost;
    /// The random attributes that a new treasure takes over from the old ones.
    int attrCount = 0;
};

namespace ForgeRules {

/// Of a treasure, a magic stone or a gem; none at the last grade.
std::optional<ForgeCompound> getCompound(const ItemVo& item);

/// What "add all" picks. Equal items stand together in the list.
/// The first `size` items of one template or, where no template has so many, those of the last one.
std::vector<ItemId> pickSet(const ItemVos& items, int size);
/// Up to `most` runes of the first quality with at least two or, where none has, the last rune.
std::vector<ItemId> pickRunes(const ItemVos& runes, int most);

}  // namespace ForgeRules
