#pragma once

#include "package/common/GameTypes.h"

/// The player's running expedition.
class HeroExpeditionVo {
public:
    /// Whether its fights may be skipped.
    bool isCanSkip() const;
};
