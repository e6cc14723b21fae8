#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"

/// The player's heroes.
class HeroModel : public BaseModel {
public:
    bool hasHeroByTid(int /*tid*/) const { return notBuilt<bool>("hero"); }
};
