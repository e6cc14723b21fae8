#include "package/task/model/TaskModel.h"

#include "core/NotBuilt.h"

bool TaskModel::hasTaskCanCommit() const {
    return notBuilt<bool>("task");
}

bool TaskModel::hasAwardCanGet() const {
    return notBuilt<bool>("task");
}
