#include "package/jzfight/model/JzFightModel.h"

#include "core/NotBuilt.h"

std::optional<FeatureState> JzFightModel::getJzFightState() const {
    return notBuilt<std::optional<FeatureState>>("jzfight");
}

bool JzFightModel::getIsRed() const {
    return notBuilt<bool>("jzfight");
}
