#pragma once

#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/vein/HeroVeinTables.h"

/// One dragon vein: a ladder of eight steps a level, whose attributes go to every hero.
class DragonDestinyVo : public GuildSkillVo {
public:
    int getSkillLv() const { return getSkillLvl(); }
    ConfigRow<DragonDestinyUpCfg> getNextUpLvlSkillCfg() const;
    std::vector<Cost> getSkillUpLvlNeedItemList() const override;
    UpState getUpLvlState() const override;

private:
    int getStepsPerLevel() const override { return DragonVeinRules::kStepsPerLevel; }
    int getMaxLvl() const override { return DragonVeinRules::getTopLevel(); }
    Amount getStepGain(int attrType) const override;
};
