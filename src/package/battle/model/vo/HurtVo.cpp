/*
 * Looks up the names behind a hit's value, which is a buff id or a skill id depending on the hit's
 * type, so the type is checked first.
 */
#include "package/battle/model/vo/HurtVo.h"

#include "package/battle/BattleTables.h"
#include "package/hero/HeroTables.h"

std::string HurtVo::getBuffName() const {
    if (!getIsAddBuff() && !getIsDelBuff()) return "";
    const auto buff = ConfigManager::getBuffCfg(getValueId());
    return buff ? buff->name : "";
}

bool HurtVo::getIsFushiSkillName() const {
    constexpr int kMagicStoneClass = 9;
    if (!getShowSkillName()) return false;
    const auto skill = ConfigManager::getHeroSkillConfig(getValueId());
    return skill && skill->class_ == kMagicStoneClass;
}
