#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/CommonRows.h"

/// Keyed by skill type, which is a job.
struct GuildSkillLineCfg {
    /// The attributes that the steps of a level raise in turn.
    std::vector<AttrId> skill;
    FIELDS(skill)
};
TABLE(getGuildSkillAttrCfg, "guild_skill_profession_config", GuildSkillLineCfg)

TABLE(getGuildSkillAttrAddCfg, "guild_skill_config", AttrStepCfg)

/// A step of a skill; keyed by the count of steps that it reaches.
struct GuildSkillUpCfg {
    Amount contribution = 0, gold = 0;
    /// The sworn-hall level needed; 0 for none.
    int gathering_lv = 0;
    FIELDS(contribution, gold, gathering_lv)
};
TABLE(getGuildSkillUpLvlCfg, "guild_skill_up_config", GuildSkillUpCfg)
