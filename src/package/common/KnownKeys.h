#pragma once

#include "base/Ranges.h"
#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

struct RuneInfo;

// What KnownRows.h is for items and heroes, for all else that a newer server may have. Each logs a key without a row,
// once in a run. 0 stands for none.

/// Logs it and gives false.
bool tellUnknown(std::string_view table, int key);
template <class Row>
bool isKnownRow(const ConfigGetter<Row>& table, int key) {
    return table(key) || tellUnknown(table.name, key);
}

/// Talents and gifts are skills too.
bool isKnownSkill(int id);
bool isKnownAttr(int type);
/// The skin, or 0 for one that has no row, as its wearer then shows his usual look.
int knownSkin(int fashionId);

/// Attributes of any kind that name theirs as `type`.
template <class Records>
auto knownAttrs(const Records& records) {
    return filtered(records, [](const auto& record) { return isKnownAttr(record.type); });
}
/// Takes from a rune the attributes and skills that are not known.
void leaveOutUnknown(RuneInfo& rune);
