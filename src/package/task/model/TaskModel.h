#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of tasks and achievements.
class TaskModel : public BaseModel {
public:
    bool hasTaskCanCommit() const;
    bool hasAwardCanGet() const;
};
