#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/FeatureState.h"

/// The state and rules of the journey floors.
class JzFightModel : public BaseModel {
public:
    std::optional<FeatureState> getJzFightState() const;
    bool getIsRed() const;
};
