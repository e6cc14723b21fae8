#pragma once

#include <string>
#include <vector>

#include "platform/qx/Fwd.h"

/// One value before and after a growth: "HP: 1200" and "1500".
struct GrowthValue {
    std::string before, after;
    /// Left out, the texts begin further left.
    std::string icon;
};

/// Fills a panel that includes "ui/growthRows.ui", or has a template "wt_growth" of its own.
void showGrowth(const Ref<Widget>& panel, const std::vector<GrowthValue>& values);
