#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of adventure floors.
class AdventureModel : public BaseModel {
public:
    // Both over all the modes of its menu.
    bool getIsBattling() const;
    bool getHasRedPt() const;
};
