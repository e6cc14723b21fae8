#pragma once

#include <array>

#include "core/config/ConfigManager.h"
#include "package/common/GameTypes.h"

/// A story stage. The keys grow along the chain.
struct StoryCfg {
    std::string name;
    /// Its place in the chain, from 1.
    int level = 0;
    int map_id = 0;
    RowKey<"on_hook_chapter"> chapter_id;
    RowKey<"story_config"> next_id;
    RowKey<"pass_formation_config"> unit_id;
    /// The recommended fight power.
    Amount power = 0;
    /// What it drops.
    ItemCounts index;
    /// 1 lists it among the boss drops, or among the idle drops.
    int boss_drop = 0, on_hook_drop = 0;
    /// The income of a minute, in the order of `OnHookDefine::Income`.
    ItemCounts per_hook_items;
    /// The most voyage that the player can hold here.
    Amount energy_max = 0;
    /// The player level that the boss asks for.
    int lev_limit = 0;
    FIELDS(name, level, map_id, chapter_id, next_id, unit_id, power, index, boss_drop, on_hook_drop, per_hook_items,
           energy_max, lev_limit)
};
TABLE(getOnHookLevelCfg, "story_config", StoryCfg)

/// Chapters count from 1, without gaps.
struct OnHookChapterCfg {
    int chapter_id = 0;
    std::string chapter_name;
    TextId desc;
    FIELDS(chapter_id, chapter_name, desc)
};
TABLE(getOnHookChapterCfg, "on_hook_chapter", OnHookChapterCfg)

/// What passing the stage of its key earns.
struct OnHookAwardCfg {
    ItemCounts awards;
    FIELDS(awards)
};
TABLE(getOnHookAwardCfg, "on_hook_award_config", OnHookAwardCfg)

struct QuickFightCfg {
    /// 1 with the quick-fight privilege, else 0.
    int vip_limit = 0;
    /// The number of the purchase, from 1.
    int counts = 0;
    Amount pay_price = 0;
    FIELDS(vip_limit, counts, pay_price)
};
TABLE(getOnHookFastFightCfg, "quick_fight_config", QuickFightCfg)

/// A line that heroes say in the idle fight while the player's level is in the range.
struct HookBubbleCfg {
    int level_down = 0, level_up = 0;
    TextId desc;
    FIELDS(level_down, level_up, desc)
};
TABLE(getHookRandomBubble, "hook_random_help", HookBubbleCfg)

struct PassHeroCfg {
    HeroTid tid;
    int star = 1, lev = 1;
    FIELDS(tid, star, lev)
};
TABLE(getPassHeroCfg, "pass_hero_config", PassHeroCfg)

/// An enemy line-up; 0 leaves a slot empty.
struct PassFormationCfg {
    /// Of a group that a mode names.
    std::string name;
    RowKey<"pass_hero_config"> monster1, monster2, monster3, monster4, monster5;
    FIELDS(name, monster1, monster2, monster3, monster4, monster5)

    std::array<int, 5> getMonsters() const { return {monster1, monster2, monster3, monster4, monster5}; }
};
TABLE(getMonsterCfg, "pass_formation_config", PassFormationCfg)

namespace OnHookParam {
/// The minutes of income that a quick fight grants.
inline constexpr ParamId<int> kQuickFightMinutes{88};
inline constexpr ParamId<int> kMostIdleMinutes{90};
}  // namespace OnHookParam
