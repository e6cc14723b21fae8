/*
 * Fills an item from a configuration entry or a server record. Each way in goes through
 * `initItemConfig` first, because the kind checks, the quality and the parameters are all read
 * from the row that it binds.
 */
#include "package/props/model/vo/ItemVo.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "package/common/KnownKeys.h"
#include "package/hero/companion/model/vo/FlagVo.h"

void ItemVo::parseBaseConfigItemVo(const ItemCount& item) {
    initItemConfig(item.tid);
    _num = item.num;

    // With parameters {5001, 3} a stone's row gives template 5001 at level 3, while name, icon and
    // quality still come from the original row. Without a second parameter a stone is at level 0
    // and a vice general at level 1. Chips are left out because their second parameter is the
    // number of chips needed.
    const std::vector<int>& standsFor = getEffectParam();
    if (standsFor.empty()) return;
    if (isFuShiType()) {
        _tid = standsFor.front();
        _fushiLv = atOr(standsFor, 1, 0);
    } else if (isVice() && !isViceChip()) {
        _tid = standsFor.front();
        _viceLv = atOr(standsFor, 1, 1);
    }
}

void ItemVo::parseServerData(const ServerItem& record) {
    parseServerMiniData(record.id, {record.tid, record.num});
    _isLock = record.is_lock == 1;
    _expiredTime = record.expired_time;
    _source = record.source;
    _runeInfo = record.rune_info;
    if (_runeInfo) leaveOutUnknown(*_runeInfo);
    _godInfo = record.god_attrs;
    _viceLv = record.vice_lv;
    _dragonBallEvoLv = record.dragon_ball_evolution_lvl;
    // Both calls depend on the template and row bound above. A flag has no step of its own in the
    // record, so its quality is passed as the step.
    parseFushiData(record);
    parseFlagData({.itemId = _id,
                   .lv = record.flag_lv,
                   .step = getQuality(),
                   .washedNum = record.flag_recast_times,
                   .randAttrList = record.flag_attrs,
                   .washAttrList = record.flag_recast_attrs});
}

void ItemVo::parseServerMiniData(const ItemId& id, const ItemCount& item) {
    initItemConfig(item.tid);
    _id = id;
    _num = item.num;
}

// The attributes are put in order of their index first, whatever order they arrived in.
void ItemVo::parseFlagData(FlagState state) {
    if (!_flagVo) return;
    sortBy(state.randAttrList, &FlagAttr::index);
    sortBy(state.washAttrList, &FlagAttr::index);
    _flagVo->parseServerData(std::move(state));
}

// The row is checked before any member is set, so a throw leaves the item as it was.
void ItemVo::initItemConfig(int tid) {
    const ConfigRow<ItemCfg> row = ConfigManager::getItemConfig(tid);
    require(row, "can't find the item:{}", tid);
    _tid = tid;
    itemCfgData = row;
    initFlagData();
}

void ItemVo::initFlagData() {
    _flagVo = isFlagType() ? make<FlagVo>() : nullptr;
    if (_flagVo) _flagVo->initLocalData(_tid);
}

std::string ItemVo::getDes() const {
    return lang(itemCfgData->desc);
}

std::string ItemVo::getIconPath() const {
    return PathUtil::getItemIconPath(itemCfgData->icon);
}

int ItemVo::getItemValue() const {
    return atOr(getEffectParam(), 0);
}

int ItemVo::getViceFragmentNun() const {
    return atOr(getEffectParam(), 1);
}

void ItemVo::setDragonBallVirtualData(const ItemId& id, int evolutionLevel) {
    _id = id;
    _dragonBallEvoLv = evolutionLevel;
}
