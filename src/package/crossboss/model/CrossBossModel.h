#pragma once

#include "core/mvc/BaseModel.h"
#include "package/crossboss/model/CrossBossDefine.h"

/// The state and rules of the cross-server boss, and the red dots of the hub that leads to it.
class CrossBossModel : public BaseModel {
public:
    /// The boss can be fought, and a challenge is left.
    bool hasCrossBossRedPt() const;
    /// Whether any mode of the hub needs the player, or that one.
    bool isShowRedPt() const;
    bool isShowRedPt(CrossBossDefine::ViewIndex mode) const;
};
