#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the merge-server battle.
class MergeServerModel : public BaseModel {
public:
    bool isOpen() const;
    bool isShowRedDot() const;
};
