#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of recruiting heroes.
class RecruitModel : public BaseModel {
public:
    bool getAdvanceIsFree() const;
    bool getShowRed() const;
};
