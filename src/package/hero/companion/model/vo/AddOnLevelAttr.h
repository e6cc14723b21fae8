#pragma once

#include "base/Error.h"
#include "package/common/GameTypes.h"

/// An attribute of a totem or a war flag at one level.
struct AddOnLevelAttr {
    int type = 0;
    /// The gain of this level, and the sum of all levels up to it.
    Amount value = 0, totolValue = 0;
    /// The gain of the next level; none at the top.
    std::optional<Amount> addValue;
    bool operator==(const AddOnLevelAttr&) const = default;
};

/// The attributes of `row`, which is one of `rows`. The entries of each row's `attr` correspond by position.
template <class Row>
std::vector<AddOnLevelAttr> getAddOnLevelAttrs(const std::vector<Row>& rows, const Row& row) {
    const auto index = &row - rows.data();
    const Row* next = tryAt(rows, index + 1);
    std::vector<AddOnLevelAttr> attrs;
    for (const AttrValue& gain : row.attr) {
        const auto position = std::ssize(attrs);
        AddOnLevelAttr& attr = attrs.emplace_back(AddOnLevelAttr{gain.type, gain.value});
        for (const Row* reached = rows.data(); reached <= &row; ++reached)
            attr.totolValue += atOr(reached->attr, position).value;
        if (next) attr.addValue = atOr(next->attr, position).value;
    }
    return attrs;
}
