#include "package/landStrength/model/LandStrengthModel.h"

#include "core/NotBuilt.h"

AttrMap LandStrengthModel::getDishaAttr(CAMP) const {
    return notBuilt<AttrMap>("landStrength");
}

bool LandStrengthModel::isLandStrengthCost(int) const {
    return notBuilt<bool>("landStrength");
}
