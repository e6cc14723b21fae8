#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of hero skins and skill skins.
class FashionModel : public BaseModel {
public:
    bool getFashionLiuBeiRed() const;
};
