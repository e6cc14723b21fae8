#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the cross-server menu.
class CrosswarModel : public BaseModel {
public:
    // Both over all the modes of its menu.
    bool getIsBattling() const;
    bool getHasRedPt() const;
};
