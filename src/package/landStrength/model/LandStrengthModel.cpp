#include "package/landStrength/model/LandStrengthModel.h"

#include "core/NotBuilt.h"

AttrMap LandStrengthModel::getDishaAttr(CAMP) const {
    return notBuilt<AttrMap>("landStrength");
}

int LandStrengthModel::getLv(CAMP) const {
    return notBuilt<int>("landStrength");
}

bool LandStrengthModel::isLandStrengthCost(int) const {
    return notBuilt<bool>("landStrength");
}
