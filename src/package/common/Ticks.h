#pragma once

#include <set>
#include <vector>

#include "base/Ids.h"
#include "platform/qx/Fwd.h"

struct TickRules {
    /// What the first box stands for; each further one stands for the next number.
    int first = 1;
    /// With it the last tick stays, and this tells the player so.
    TextId keepsOne;
};

/// Ticks the boxes of what is chosen. From then on the taps change both, so what is chosen must outlast the boxes.
void bindTicks(const std::vector<Ref<qx::Checkbox>>& boxes, std::set<int>& chosen, const TickRules& rules = {});
/// The same in the order of choosing.
void bindTicks(const std::vector<Ref<qx::Checkbox>>& boxes, std::vector<int>& chosen, const TickRules& rules = {});
