#include "package/dragon/model/DragonModel.h"

#include "core/NotBuilt.h"
#include "core/config/ConfigManager.h"

namespace {

constexpr ParamId<int> kUnlockLevel{280};

}  // namespace

int DragonModel::getDragonUnlockLv() const {
    return ConfigManager::getSystemParam(kUnlockLevel);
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
