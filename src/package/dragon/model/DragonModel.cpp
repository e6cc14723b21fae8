#include "package/dragon/model/DragonModel.h"

#include "core/NotBuilt.h"

int DragonModel::getDragonUnlockLv() const {
    return notBuilt<int>("dragon");
}

bool DragonModel::isUnlockAllTask() const {
    return notBuilt<bool>("dragon");
}
