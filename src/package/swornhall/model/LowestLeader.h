#pragma once

#include <span>

#include "base/Ref.h"

class HeroVo;

/// The leader whom the hall marks, since he holds its level down.
struct LowestLeader {
    /// None without a leader.
    std::optional<int> index;
    int level = 0;
};

/// `leaders` has a null for each one whom the roster does not know.
LowestLeader findLowestLeader(std::span<const Ref<HeroVo>> leaders);
