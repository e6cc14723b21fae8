#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of artifacts.
class ArtifactModel : public BaseModel {
public:
    bool isShowSmelt() const;
};
