#pragma once

#include <vector>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// An award that shows a hero of ten stars where others show their tip.
struct HeroAward {
    int itemTid = 0, heroTid = 0;
};

struct AwardRowOptions {
    /// The side of a cell in a `Row` or `Grid`; by default the container's height. A `List` has its template's.
    std::optional<double> cellSize;
    bool isShowTips = true;
    /// For awards that were claimed.
    bool isGray = false;
    /// For awards that wait for a purchase.
    bool isLocked = false;
    /// The same for one of them.
    ItemTid lockedItem = {};
    /// For awards that only a first victory brings.
    bool isFirst = false;
    std::optional<HeroAward> heroAward;
};

/// Shows an item cell for each award, in place of those shown before. `container` is an empty `Row` or `Grid` or, for
/// awards that may not fit, a `List` whose template is a square.
void showAwards(const Ref<Widget>& container, const ItemCounts& awards, const AwardRowOptions& options = {});
void showAwards(const Ref<Widget>& container, const std::vector<Ref<ItemVo>>& awards,
                const AwardRowOptions& options = {});
/// Only says what kinds of awards there are.
void showAwards(const Ref<Widget>& container, const std::vector<ItemTid>& kinds);
