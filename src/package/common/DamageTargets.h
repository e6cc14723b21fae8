#pragma once

#include <functional>
#include <string>
#include <vector>

#include "package/common/GameTypes.h"
#include "platform/qx/Fwd.h"

/// A damage as the boards write it: whole hundred millions or, below them, whole ten thousands; a small one in full.
std::string shortDamage(Amount damage);

/// What it earns to deal so much damage in one fight.
struct DamageTarget {
    Amount damage = 0;
    ItemCounts awards;
};

struct DamageTargetOptions {
    /// A target in hundred millions also names its ten thousands when there are none.
    bool showsEmptyRest = false;
    /// For what the layout adds to a row, such as a claim; the index counts from 0.
    std::function<void(Widget& row, int index)> onFill;
};

/// Fills a `List` of "ui/damageTarget.ui" with targets in rising order, marks the last one that the damage reaches, and
/// scrolls to it.
void showDamageTargets(const Ref<List>& list, const std::vector<DamageTarget>& targets, Amount damage,
                       const DamageTargetOptions& options = {});
