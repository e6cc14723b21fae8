#pragma once

#include "package/common/AttrRoll.h"
#include "package/hero/HeroCalculate.h"

struct HolySuitTextOptions {
    /// "#rrggbb".
    std::string_view color;
    /// A second suit begins a line of its own.
    bool breaksLines = false;
};

/// The suits in force, as rich text: from the highest down, whose pieces count for the lower ones too, and no further
/// than a full one. Empty when there is none.
std::string holySuitText(const HeroCalculate::SuitPieces& pieces, const HolySuitTextOptions& options);

/// A random attribute beside what its template allows.
AttrRoll holyAttrRoll(int tid, const AttrValue& attr);
