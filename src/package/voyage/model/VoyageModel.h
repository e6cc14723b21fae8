#pragma once

#include "core/mvc/BaseModel.h"

/// Answers other features as a voyage that is always closed.
class VoyageModel : public BaseModel {
public:
    bool isOpen() const { return false; }
    bool canGetTaskAward() const { return false; }
};
