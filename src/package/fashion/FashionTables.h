#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A hero skin.
struct FashionCfg {
    struct Level {
        /// The whole bonus at this level.
        AttrValues attr;
        int next_lv = 0;
        FIELDS(attr, next_lv)
    };
    struct LevelUpCost {
        ItemTid tid;
        Amount num = 0;
        int lv = 0;
        FIELDS(tid, num, lv)
    };

    int id = 0;
    /// The skin's item, whose first value is the hero template.
    ItemTid tid;
    /// Shared by the variants of one look.
    int type = 0;
    /// 0 for a permanent variant.
    int time = 0;
    RowKey<"fashion_config"> to_forever;
    TextId name;
    int icon = 0;
    /// The bust.
    int picture = 0;
    RowKey<"hero_model"> model;
    /// Both by level, from 0.
    std::map<int, Level> lv_attr;
    std::map<int, LevelUpCost> lv_up_tid;
    ItemCounts change;
    int back_num = 0;
    int direct_purchase = 0;
    RowKey<"fashion_config"> max_preview;
    RowKey<"hero_10star_effect"> max_lv_effect;
    float effect_scale = 1, effect_x = 0, effect_y = 0, back_x = 0, back_y = 0;
    FIELDS(id, tid, type, time, to_forever, name, icon, picture, model, lv_attr, lv_up_tid, change, back_num,
           direct_purchase, max_preview, max_lv_effect, effect_scale, effect_x, effect_y, back_x, back_y)

    /// The highest level that can be reached; 0 for a skin without costs.
    int getMaxLv() const {
        int highest = 0;
        for (const auto& [level, cost] : lv_up_tid) highest = std::max(highest, cost.lv);
        return highest;
    }
    /// The last level that has a bonus.
    int getTopLv() const { return static_cast<int>(lv_attr.size()) - 1; }
};
TABLE(getFashionCfg, "fashion_config", FashionCfg)

struct SkillFashionCfg {
    struct Level {
        /// What this level adds to those below.
        AttrValues attr;
        ItemCounts cost, back;
        TextId des;
        /// The skill position awakened from this level on; 0 for none.
        int awaken = 0;
        FIELDS(attr, cost, back, des, awaken)
    };

    int id = 0;
    ItemTid tid;
    int type = 0;
    /// Seconds of one period; 0 for a permanent variant.
    int time = 0;
    ItemCounts change;
    /// By level, from 0.
    std::map<int, Level> lv_attr;
    /// A name and a preview animation for each skill.
    std::vector<TextId> skill_name;
    std::vector<std::string> picture;
    FIELDS(id, tid, type, time, change, lv_attr, skill_name, picture)

    /// The last level that costs nothing more.
    int getMaxLv() const {
        int highest = 0;
        for (int level = 1; lv_attr.contains(level); ++level)
            if (lv_attr.at(level).cost.empty()) highest = level;
        return highest;
    }
    /// What the level above this one costs; none at the top.
    std::optional<ItemCount> getCost(int level) const {
        const auto row = lv_attr.find(level);
        if (row == lv_attr.end() || row->second.cost.empty()) return std::nullopt;
        return row->second.cost.front();
    }
};
TABLE(getSkillFashionConfig, "skill_fashion_config", SkillFashionCfg)
