#include "package/heaven/model/HeavenModel.h"

#include "core/NotBuilt.h"
#include "package/heaven/HeavenPrayRecords.h"

bool HeavenModel::hasPrayRedDot() const {
    return notBuilt<bool>("heaven");
}

std::optional<PrayPrice> HeavenModel::getPrayPrice(int, PrayKind) const {
    return notBuilt<std::optional<PrayPrice>>("heaven");
}

Ref<HeavenDupVo> HeavenModel::getFightingDupVo(int) const {
    return notBuilt<Ref<HeavenDupVo>>("heaven");
}
