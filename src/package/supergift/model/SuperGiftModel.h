#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of super gift packs.
class SuperGiftModel : public BaseModel {
public:
    bool getSuperGiftIsCanFreeReceive() const;
};
