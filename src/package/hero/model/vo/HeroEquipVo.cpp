#include "package/hero/model/vo/HeroEquipVo.h"

#include "package/hero/ExclusiveTables.h"
#include "package/hero/HeroRecords.h"

void HeroEquipVo::parseServerData(const ServerHeroEquip& entry) {
    _position = entry.pos;
    _equipId = entry.item_tid;
    _exclusiveLv = entry.exclusive_lvl;
}

int HeroEquipVo::getValidExclusiveLv() const {
    return ExclusiveRules::getCountedLevel(_exclusiveLv, _equipId);
}

AttrValues HeroEquipVo::getExclusiveActAttr() const {
    const auto activation = ConfigManager::getExclusiveActivateCfg(_position);
    return activation ? activation->attr_list : AttrValues();
}
