#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// An entry of the dungeon hub.
struct DuplicateListCfg {
    TextId des;
    std::string icon;
    std::vector<ItemTid> awards;
    FIELDS(des, icon, awards)
};
TABLE(getDuplicateListCfg, "duplicate_list_config", DuplicateListCfg)

struct DailyDupStageCfg {
    int difficulty = 0;
    std::string title_name;
    int lev_limit = 0;
    Amount power = 0;
    int monster = 0;
    ItemCounts awards;
    FIELDS(difficulty, title_name, lev_limit, power, monster, awards)
};

/// The tries of a day at one VIP level.
struct DailyDupTriesCfg {
    int vip_lv = 0;
    int free_times = 0, buy_times = 0;
    Amount buy_cost = 0;
    FIELDS(vip_lv, free_times, buy_times, buy_cost)
};

/// A kind of daily dungeon.
struct DailyDupCfg {
    int id = 0;
    TextId name;
    std::string icon, banner;
    int lev_limit = 0;
    /// The player level and best hero star from which it is listed while still locked.
    int show_lev = 0, show_star = 0;
    /// By kind * 100 + n.
    std::map<int, DailyDupStageCfg> dup_list;
    /// By kind * 1000 + VIP level + 1.
    std::map<int, DailyDupTriesCfg> cost_list;
    FIELDS(id, name, icon, banner, lev_limit, show_lev, show_star, dup_list, cost_list)
};
TABLE(getDailyDupCfg, "daily_dup_config", DailyDupCfg)

struct ExpeditionFloorCfg {
    int floor = 0;
    RowKey<"expedition_box_config"> box_index;
    ItemCounts awards;
    FIELDS(floor, box_index, awards)
};

/// A difficulty of the expedition.
struct ExpeditionCfg {
    Amount need_fight = 0;
    std::vector<ExpeditionFloorCfg> floor_list;
    /// The sum of its floors and boxes.
    ItemCounts awards_show;
    FIELDS(need_fight, floor_list, awards_show)

    bool canChoose(Amount fight) const { return fight >= need_fight; }
};
TABLE(getExpeditionCfg, "expedition_config", ExpeditionCfg)

struct ExpeditionBoxCfg {
    ItemCounts awards;
    FIELDS(awards)
};
TABLE(getExpeditionBoxCfg, "expedition_box_config", ExpeditionBoxCfg)

/// A wave of the endless trial.
struct TrialCfg {
    ItemCounts first_award;
    /// 0 on the last wave.
    int next_id = 0;
    FIELDS(first_award, next_id)
};
TABLE(getTrialCfg, "trial_config", TrialCfg)

struct TrialBuffCfg {
    RowKey<"buff_data"> buff_id;
    std::string icon;
    /// A line beyond the buff's own description, or none.
    TextId buff_des;
    FIELDS(buff_id, icon, buff_des)
};
TABLE(getTrialBuffCfg, "trial_buff_config", TrialBuffCfg)

struct TrialRankCfg {
    int min = 0, max = 0;
    ItemCounts award;
    FIELDS(min, max, award)
};
TABLE(getTrialRankCfg, "trial_rank_config", TrialRankCfg)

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

/// A floor of the trial tower.
struct TowerCfg {
    ItemCounts first_awards;
    FIELDS(first_awards)
};
TABLE(getTowerCfg, "tower_config", TowerCfg)

namespace DailyDupRules {

bool isListed(const DailyDupCfg& kind, int playerLevel, int bestHeroStar);
/// A VIP level without a row has the tries of level 13.
const DailyDupTriesCfg& getTries(const DailyDupCfg& kind, int vip);
/// Free and buyable tries together.
int getTriesLeft(const DailyDupCfg& kind, int vip, int used);
/// The lowest VIP level that can buy more tries.
std::optional<int> getNextVip(const DailyDupCfg& kind, int vip);
/// `highestPassed` is a stage id, or 0.
int getRecommendedStage(const DailyDupCfg& kind, int highestPassed, int playerLevel, Amount fight);

enum class StageLock { None, Level, Power };
StageLock getStageLock(const DailyDupStageCfg& stage, int playerLevel, Amount fight);

}  // namespace DailyDupRules
