#pragma once

#include "core/mvc/BaseModel.h"
#include "package/common/GameTypes.h"

/// The state and rules of battle records.
class VideoModel : public BaseModel {
public:
    /// The battle list whose details were last asked for.
    BattleId getCurVideoListId() const;
    bool getHasRedPt() const;
};
