#include "package/landStrength/model/LandStrengthModel.h"

#include "core/NotBuilt.h"

AttrMap LandStrengthModel::getDishaAttr(int) const {
    return notBuilt<AttrMap>("landStrength");
}
