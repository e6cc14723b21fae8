/*
 * Fits a dragon vein to the guild skill base class by answering its questions from the vein
 * tables. Player level and held items are read at each call and not stored, so a result holds only
 * for the moment it was asked.
 */
#include "package/hero/vein/model/vo/DragonDestinyVo.h"

#include "base/Ranges.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/hero/vein/HeroVeinTables.h"

ConfigRow<DragonDestinyUpCfg> DragonDestinyVo::getNextUpLvlSkillCfg() const {
    return ConfigManager::getDragonDestinyUp(getNextServerSkillLvl());
}

// Pairs each item of the next step's cost with the number needed and the number held now.
std::vector<GuildSkillVo::Cost> DragonDestinyVo::getSkillUpLvlNeedItemList() const {
    return mapped(getNextUpLvlSkillCfg()->cost, [](const ItemCount& cost) {
        return Cost{cost.tid, cost.num, Holdings::count(cost.tid)};
    });
}

GuildSkillVo::UpState DragonDestinyVo::getUpLvlState() const {
    // The two enumerations number their states alike.
    return static_cast<UpState>(
        DragonVeinRules::getStepState(getServerSkillLvl(), KingData::get().getLevel(), Holdings::count));
}

Amount DragonDestinyVo::getStepGain(int attrType) const {
    return ConfigManager::getDragonDestinySkillCfg(attrType)->add;
}
