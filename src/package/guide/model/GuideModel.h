#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the tutorial.
class GuideModel : public BaseModel {
public:
    /// Counts from 1; 0 while no guide runs.
    int getCurStep() const;
    bool isEnd() const;
    /// Whether the tutorial is past the choice of a name.
    bool getHasSetName() const;
};
