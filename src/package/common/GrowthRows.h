#pragma once

#include <string>
#include <vector>

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

/// One value before and after a growth: "HP: 1200" and "1500".
struct GrowthValue {
    std::string before, after;
    /// Left out, the texts begin further left.
    std::string icon;
};

/// Fills a panel that includes "ui/growthRows.ui", or has a template "wt_growth" of its own.
void showGrowth(const Ref<Widget>& panel, const std::vector<GrowthValue>& values);

/// The arrow beside a score or a rank: up for a gain, down for a loss, and none without either.
void showChangeArrow(Widget& arrow, Amount gain);
/// What a new rank is for that: the first one ever is a gain, whose size says nothing, and a lost one no change.
Amount rankGain(Amount before, Amount after);
