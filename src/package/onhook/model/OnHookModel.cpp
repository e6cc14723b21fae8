#include "package/onhook/model/OnHookModel.h"

#include "core/NotBuilt.h"

int OnHookModel::getCurLevel() const {
    return notBuilt<int>("onhook");
}

Ref<OnHookInfoVo> OnHookModel::getOnHookInfoVo() const {
    return notBuilt<Ref<OnHookInfoVo>>("onhook");
}

Ref<LevelCfgVo> OnHookModel::getLevelCfgVo(int) const {
    return notBuilt<Ref<LevelCfgVo>>("onhook");
}

bool OnHookModel::checkAllGot() const {
    return notBuilt<bool>("onhook");
}

Ref<ItemAwardStateVo> OnHookModel::getNextAwardState() const {
    return notBuilt<Ref<ItemAwardStateVo>>("onhook");
}
