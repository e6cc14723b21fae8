#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the cross-server boss.
class CrossBossModel : public BaseModel {
public:
    bool isShowRedPt() const;
};
