#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// A piece of holy equipment, keyed by its item template.
struct HolyEquipCfg {
    struct RandomAttr {
        AttrId type;
        Amount min_value = 0, max_value = 0;
        FIELDS(type, min_value, max_value)
    };

    int id = 0;
    /// The kind by which the forge sorts it.
    int type = 0;
    /// The slot.
    int sub_type = 0;
    RowKey<"god_suit_config"> suit;
    /// The first entry counts.
    AttrValues base_attr;
    std::vector<RandomAttr> rand_attr;
    /// What a compound makes of it, and how many random attributes that has.
    ItemTid next_id;
    int num_rand = 0;
    ItemCounts compose_expend;
    /// Of one recast.
    ItemCounts up_cost;
    /// What a switch to a dearer piece has to make up for.
    Amount price = 0;
    FIELDS(id, type, sub_type, suit, base_attr, rand_attr, next_id, num_rand, compose_expend, up_cost, price)
};
TABLE(getHolyEquipCfg, "god_equip_config", HolyEquipCfg)

struct HolySuitCfg {
    /// The pieces that bring the first effect, and those that bring both.
    static constexpr int kHalf = 2, kFull = 4;
    /// An attribute, or with the type `kSkill` a skill id.
    struct Effect {
        static constexpr int kSkill = 8888;
        int type = 0;
        Amount value = 0;
        int num = 0;
        FIELDS(type, value, num)
    };

    int id = 0;
    TextId name;
    int icon = 0;
    /// The family.
    int type = 0;
    int star = 0;
    /// Of two pieces, then of four.
    std::vector<Effect> effect;
    FIELDS(id, name, icon, type, star, effect)
};
TABLE(getHolyEquipSuitCfg, "god_suit_config", HolySuitCfg)
