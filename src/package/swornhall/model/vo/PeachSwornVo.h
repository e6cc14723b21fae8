#pragma once

#include "package/common/GameTypes.h"

/// A seat of the peach garden.
class PeachSwornVo {
public:
    /// The hero on it.
    HeroId getId() const;
};
