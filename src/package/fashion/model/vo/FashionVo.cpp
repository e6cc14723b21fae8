/*
 * Fills an owned hero skin from its server record and judges by its config row whether it can gain
 * a level.
 */
#include "package/fashion/model/vo/FashionVo.h"

#include "base/Ranges.h"
#include "package/common/Holdings.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionTables.h"

void FashionVo::parseServerData(const ServerFashion& record) {
    _cfg = ConfigManager::getFashionCfg(record.id);
    _id = _cfg->id;
    _time = record.time;
    _lv = record.lv;
}

bool FashionVo::getIsMaxLv() const {
    return _lv >= _cfg->getMaxLv();
}

bool FashionVo::getIsCanUpLv() const {
    if (!getIsForever() || getIsMaxLv()) return false;
    // Costs are filed under the level being left: a skin at level 2 pays lv_up_tid[2].
    const FashionCfg::LevelUpCost* cost = findValue(_cfg->lv_up_tid, _lv);
    return cost && Holdings::count(cost->tid) >= cost->num;
}
