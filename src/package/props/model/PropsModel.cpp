/*
 * Indexes the magic stone table twice, by template and level and by quality, level and kind, so
 * `init` must run before any lookup. Of rows with the same key the last one wins.
 */
#include "package/props/model/PropsModel.h"

#include "base/Ranges.h"

void PropsModel::init() {
    for (const ConfigRow<MagicStoneCfg> stone : ConfigManager::getMagicStoneConfig()) {
        _magicStone[{stone->tid, stone->lv}] = stone;
        _magicStoneByKind[{stone->quality, stone->lv, stone->type}] = stone;
    }
}

ConfigRow<MagicStoneCfg> PropsModel::getMagicStoneByLv(int stoneTid, int level) const {
    return getOr(_magicStone, std::pair(stoneTid, level), {nullptr, ConfigManager::getMagicStoneConfig.name, stoneTid});
}

ConfigRow<MagicStoneCfg> PropsModel::getMagicStoneByKind(int quality, int level, int kind) const {
    return getOr(_magicStoneByKind, std::tuple(quality, level, kind));
}

// Keys sort by template and then level, so this lands on the template's lowest level from 0 up, or
// on another template when it has none.
int PropsModel::getStoneTypeByItemTid(int stoneTid) const {
    const auto first = _magicStone.lower_bound({stoneTid, 0});
    return first != _magicStone.end() && first->first.first == stoneTid ? first->second->type : 0;
}
