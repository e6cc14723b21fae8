#include "package/heaven/model/HeavenModel.h"

#include "core/NotBuilt.h"

bool HeavenModel::hasPrayRedDot() const {
    return notBuilt<bool>("heaven");
}

Ref<HeavenDupVo> HeavenModel::getFightingDupVo(int) const {
    return notBuilt<Ref<HeavenDupVo>>("heaven");
}
