#pragma once

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// How good a random attribute is within the range of its template. A value above the range counts as `Low`, beside its
/// mark as the best.
enum class RollGrade { Low, Middle, High };

struct AttrRoll {
    int type = 0;
    Amount value = 0, least = 0, most = 0;

    RollGrade getGrade() const;
    bool isBest() const { return value >= most; }
};

/// Fills "ui/attrRoll.ui": the attribute's name and value, with a bar.
void showAttrRoll(const Widget& panel, const AttrRoll& roll);
