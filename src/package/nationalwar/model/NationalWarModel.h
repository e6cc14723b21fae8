#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the national war.
class NationalWarModel : public BaseModel {
public:
    bool getIsOpening() const;
    int getSeason() const;
};
