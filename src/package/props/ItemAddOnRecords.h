#pragma once

#include "package/common/GameTypes.h"

// What the server rolled for one item. These travel with the item, and with a hero that wears it.

struct RuneInfo {
    AttrValues attrs;
    std::vector<int> skills;
    /// The refine level; 0 until it is refined.
    int plus_lvl = 0;
    Amount score = 0;
    FIELDS(attrs, skills, plus_lvl, score)
    bool operator==(const RuneInfo&) const = default;
};

/// The random attributes of a piece of holy equipment.
struct GodInfo {
    AttrValues attrs;
    FIELDS(attrs)
    bool operator==(const GodInfo&) const = default;
};

/// A random attribute of a war flag; `index` is its place in the list.
struct FlagAttr {
    AttrId type;
    Amount value = 0;
    int index = 0;
    FIELDS(type, value, index)
    bool operator==(const FlagAttr&) const = default;
};
