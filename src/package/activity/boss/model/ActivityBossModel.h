#pragma once

#include "core/mvc/BaseModel.h"

class ActivityBossModel : public BaseModel {
public:
    /// As the server last said.
    int clickYearMonsterNum = 0;
};
