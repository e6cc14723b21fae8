#include "package/dup/model/DupModel.h"

#include "core/NotBuilt.h"

Ref<TrialTowerVo> DupModel::getTrialTower() const {
    return notBuilt<Ref<TrialTowerVo>>("dup");
}

int DupModel::getTrialTowerCurLv() const {
    return notBuilt<int>("dup");
}

Ref<HeroExpeditionVo> DupModel::getExpeditionInfo() const {
    return notBuilt<Ref<HeroExpeditionVo>>("dup");
}
