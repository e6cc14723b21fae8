#pragma once

#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/swornhall/SwornHallTables.h"

/// The science skill of a job: eight steps a level, for every hero of that job.
class SwornSkillVo : public GuildSkillVo {
public:
    static constexpr int kStepsPerLevel = 8;

    ConfigRow<ScienceStepCfg> getNextUpLvlSkillCfg() const;
    std::vector<Cost> getSkillUpLvlNeedItemList() const override;
    UpState getUpLvlState() const override;
    int getMaxLvl() const override;

private:
    int getStepsPerLevel() const override { return kStepsPerLevel; }
    Amount getStepGain(int attrType) const override;
};
