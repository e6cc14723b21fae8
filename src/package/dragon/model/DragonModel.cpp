#include "package/dragon/model/DragonModel.h"

#include "core/NotBuilt.h"

int DragonModel::getDragonUnlockLv() const {
    return notBuilt<int>("dragon");
}

bool DragonModel::isUnlockAllTask() const {
    return notBuilt<bool>("dragon");
}

Ref<DragonSlotInfoVo> DragonModel::getDragonSlotInfoVo(int) const {
    return notBuilt<Ref<DragonSlotInfoVo>>("dragon");
}

Ref<DragonBallCfgVo> DragonModel::getDragonBallCfgVo(int) const {
    return notBuilt<Ref<DragonBallCfgVo>>("dragon");
}

bool DragonModel::checkIsShowHeroBagRed() const {
    return notBuilt<bool>("dragon");
}
