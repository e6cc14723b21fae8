#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the sky ladder.
class SkyladderModel : public BaseModel {
public:
    bool getIsOpen() const;
};
