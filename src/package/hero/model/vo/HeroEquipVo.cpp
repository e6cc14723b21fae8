/*
 * Stores what the server says of a slot and looks up the rest in the config on each call. Star and
 * quality come from the worn item's row, and fall back to 0 without one.
 */
#include "package/hero/model/vo/HeroEquipVo.h"

#include "package/hero/HeroRecords.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/props/PropsTables.h"

void HeroEquipVo::parseServerData(const ServerHeroEquip& entry) {
    _position = entry.pos;
    _equipId = entry.item_tid;
    _exclusiveLv = entry.exclusive_lvl;
}

ConfigRow<ItemCfg> HeroEquipVo::getCfg() const {
    return ConfigManager::getItemConfig(_equipId);
}

int HeroEquipVo::getStar() const {
    const auto item = getCfg();
    return item ? item->star : 0;
}

int HeroEquipVo::getQuality() const {
    const auto item = getCfg();
    return item ? item->quality : 0;
}

int HeroEquipVo::getValidExclusiveLv() const {
    // The count depends on the worn item as well as the level, so changing the item can change it.
    return ExclusiveRules::getCountedLevel(_exclusiveLv, _equipId);
}

AttrValues HeroEquipVo::getExclusiveActAttr() const {
    // Keyed by the slot's position, not by the worn item; a position without a row gives no
    // attributes.
    const auto activation = ConfigManager::getExclusiveActivateCfg(_position);
    return activation ? activation->attr_list : AttrValues();
}
