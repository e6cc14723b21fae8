#include "package/dup/tower/model/DupTowerModel.h"

#include "core/NotBuilt.h"
#include "package/dup/tower/model/vo/HightTowerVo.h"
#include "package/dup/tower/model/vo/TrialTowerVo.h"

Ref<TrialTowerVo> DupTowerModel::getTrialTower() const {
    return notBuilt<Ref<TrialTowerVo>>("tower");
}

Ref<HightTowerVo> DupTowerModel::getHightTowerVo() const {
    return notBuilt<Ref<HightTowerVo>>("tower");
}

int DupTowerModel::getTrialTowerCurLv() const {
    return notBuilt<int>("tower");
}

bool DupTowerModel::getTrialTowerRedDoc() const {
    return notBuilt<bool>("tower");
}
