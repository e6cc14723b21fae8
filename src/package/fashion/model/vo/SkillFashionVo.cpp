/*
 * Fills an owned skill skin from its server record, and works out from its config row whether it
 * can gain a level and what it returns when replaced.
 */
#include "package/fashion/model/vo/SkillFashionVo.h"

#include "base/Ranges.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionTables.h"

void SkillFashionVo::parseServerData(const ServerSkillFashion& record) {
    _cfg = ConfigManager::getSkillFashionConfig(record.id);
    _id = _cfg->id;
    _time = record.time;
    _lv = record.lv;
}

bool SkillFashionVo::getIsMaxLv() const {
    return _lv >= _cfg->getMaxLv();
}

bool SkillFashionVo::getIsCanUpLv() const {
    if (!getIsForever() || getIsMaxLv()) return false;
    const std::optional<ItemCount> cost = _cfg->getCost(_lv);
    return cost && isCostHeld({*cost}, Holdings::count);
}

Amount SkillFashionVo::getReturnNum() const {
    const Amount once = at(_cfg->change, 0).num;
    // The second test also keeps a period of 0 out of the division below.
    if (getIsForever() || _cfg->time == 0) return once;
    const Seconds left = secondsUntil(_time);
    // Rounds up to whole periods: with a period of 100 and 250 seconds left, 349 / 100 gives 3, so
    // `once` counts three times.
    return (left + _cfg->time - 1) / _cfg->time * once;
}
