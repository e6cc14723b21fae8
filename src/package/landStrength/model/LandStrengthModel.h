#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/AttrMap.h"
#include "package/hero/model/HeroDefine.h"

/// The state and rules of land-strength training.
class LandStrengthModel : public BaseModel {
public:
    /// What the land gives each hero of that camp.
    AttrMap getDishaAttr(CAMP camp) const;

    int getLv(CAMP camp) const;
    bool isLandStrengthCost(int itemTid) const;
};
