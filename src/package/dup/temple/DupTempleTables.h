#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A boss of the star-river temple.
struct TempleBossCfg {
    TextId name;
    /// The last arena rank that may challenge it.
    int limit = 0;
    RowKey<"player_title_config"> title;
    RowKey<"pass_hero_config"> boss_tid;
    FIELDS(name, limit, title, boss_tid)
};
TABLE(getTempleBossCfg, "universe_challenge_config", TempleBossCfg)

/// The skills of a temple boss over a span of its evolutions.
struct TempleSkillCfg {
    /// The boss.
    int type = 0;
    int min_evolution = 0, max_evolution = 0;
    std::vector<RowKey<"skill_data">> skill_positive, skill_passive;
    FIELDS(type, min_evolution, max_evolution, skill_positive, skill_passive)
};
TABLE(getTempleSkillCfg, "universe_challenge_skill_config", TempleSkillCfg)

namespace DupDefine {

/// The evolutions that a won challenge adds to its boss.
inline constexpr std::array Select_Upgrade{1, 5, 10};

}  // namespace DupDefine
