#pragma once

#include "core/NotBuilt.h"
#include "core/mvc/BaseModel.h"
#include "package/guide/model/GuideDefine.h"

/// The state and rules of the tutorial.
class GuideModel : public BaseModel {
public:
    /// Counts from 1; 0 while no guide runs.
    int getCurStep() const;
    bool isEnd() const;
    /// The guide that was current before this one.
    GuideId getOldId() const { return notBuilt<GuideId>("guide"); }
    /// Makes the guide current.
    void updateData(GuideId /*guide*/, int /*step*/ = 1) { notBuilt("guide"); }
    void skipGuide() { notBuilt("guide"); }
    /// Whether the tutorial is past the choice of a name.
    bool getHasSetName() const;
};
