#pragma once

#include "core/mvc/BaseModel.h"

/// Answers other features as a wrangle that is always closed.
class WrangleModel : public BaseModel {
public:
    bool hasSweepChapter() const { return false; }
    bool hasWrangleRedPt() const { return false; }
    /// The rounds within which a floor must be won for its third star.
    int getFloorRound(int /*floor*/) const { return 0; }
    int getPayId() const { return 0; }
    int getPrice() const { return 0; }
};
