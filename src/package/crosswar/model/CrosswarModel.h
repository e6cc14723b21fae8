#pragma once

#include "core/mvc/BaseModel.h"

namespace CrosswarDefine {
enum class WarType;
}

/// What the cross-server menu asks of its modes. It all answers false while the menu is locked.
class CrosswarModel : public BaseModel {
public:
    bool getWarHasRedPt(CrosswarDefine::WarType type) const;

    // Both over all the modes of the menu.
    bool getHasRedPt() const;
    bool getIsBattling() const;
};
