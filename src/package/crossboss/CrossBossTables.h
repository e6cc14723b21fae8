#pragma once

#include <functional>

#include "core/config/ConfigTable.h"
#include "package/common/CommonRows.h"

// The modes of the cross-server hub, by their index there.
TABLE(getCrossCfg, "cross_config", HubEntryCfg)

namespace CrossHubRules {

/// The open modes first, each group in key order.
std::vector<ConfigRow<HubEntryCfg>> getModes(const std::function<bool(int funcId)>& isOpen);

}  // namespace CrossHubRules

/// A boss. The keys count from 1.
struct CrossBossCfg {
    /// In diamonds, of each challenge that can be bought on a day.
    std::vector<Amount> price;
    /// Has his name.
    RowKey<"pass_formation_config"> pass_id;
    /// Has his figure and skills.
    HeroTid monster_id;
    /// Tells on what day he opens.
    TextId open_desc;
    /// 1 is Monday.
    int open_week = 0;
    /// The heroes advised against him, and what they gain.
    std::vector<HeroTid> hero_list;
    TextId attr_desc;
    FIELDS(price, pass_id, monster_id, open_desc, open_week, hero_list, attr_desc)
};
TABLE(getCrossBossCfg, "mj_boss_config", CrossBossCfg)

/// The row 1 has the awards for the ranks of a day.
struct CrossBossAwardCfg {
    struct Band {
        int min = 0, max = 0;
        ItemCounts awards;
        FIELDS(min, max, awards)
    };
    std::vector<Band> day_rank;
    FIELDS(day_rank)
};
TABLE(getCrossBossAwardCfg, "mj_boss_rank_config", CrossBossAwardCfg)

/// The awards for the best damage to the boss of the key.
struct CrossBossHurtAwardCfg {
    struct Target {
        Amount hurt = 0;
        ItemCounts hurt_award;
        FIELDS(hurt, hurt_award)
    };
    std::vector<Target> awards;
    FIELDS(awards)
};
TABLE(getCrossBossHurtAwardCfg, "mj_boss_target_reward_config", CrossBossHurtAwardCfg)
