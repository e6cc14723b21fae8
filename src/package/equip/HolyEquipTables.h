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
    int type = 0;
    /// The slot.
    int sub_type = 0;
    RowKey<"god_suit_config"> suit;
    /// The first entry counts.
    AttrValues base_attr;
    std::vector<RandomAttr> rand_attr;
    int num_rand = 0;
    /// What a compound makes of it.
    ItemTid next_id;
    struct Expense {
        ItemTid item;
        Amount num = 0;
        FIELDS(item, num)
    };
    std::vector<Expense> compose_expend;
    Amount price = 0;
    FIELDS(id, type, sub_type, suit, base_attr, rand_attr, num_rand, next_id, compose_expend, price)
};
TABLE(getHolyEquipCfg, "god_equip_config", HolyEquipCfg)

struct HolySuitCfg {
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
