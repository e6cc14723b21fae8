#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of excursion maps.
class ExcursionModel : public BaseModel {
public:
    int getDoingFloor() const;
    bool hasExcursionRedPt() const;
};
