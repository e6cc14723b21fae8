/*
 * Joins the server's record of a magic form with its config row, which a successful parse must set
 * before the other methods here read level attributes, costs and prices through it.
 */
#include "package/artifact/model/vo/ArtifactMagicVo.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/common/Holdings.h"

void ArtifactMagicVo::parseServerData(const ServerArtifactMagic& record) {
    const auto cfg = ConfigManager::getArtifactMagicCfg(record.id);
    require(cfg, "can't find the artifact_magic_config:{}", record.id);
    _cfg = cfg;
    _record = record;
    _tasks.assign(record.task_list);
}

const AttrValues& ArtifactMagicVo::getCurLevAttr() const {
    // Static, because a reference to it is returned.
    static const AttrValues kNone;
    const ArtifactMagicLevelCfg* level = findValue(_cfg->lv_up_list, getLV());
    return level ? level->attr : kNone;
}

bool ArtifactMagicVo::getLvupMaterialEnough() const {
    return getIsActivate() && ArtifactRules::canRaiseForm(*_cfg, getLV(), Holdings::count);
}

ItemCount ArtifactMagicVo::getPrice() const {
    return isLimited() ? ArtifactRules::getForeverPrice(*_cfg) : ItemCount{_cfg->exchange_tid, _cfg->exchange_num};
}

bool ArtifactMagicVo::getExchangeItemIsEnough() const {
    const ItemCount price = getPrice();
    // A price of 0 would be met by any holding, so it is refused first.
    return price.num > 0 && Holdings::count(price.tid) >= price.num;
}
