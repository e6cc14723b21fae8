#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/Course.h"
#include "package/formation/model/FormationCondition.h"
#include "package/hero/HeroTables.h"

/// What a city asks of the line-up.
struct JourneyConditionCfg {
    struct Value {
        /// A camp or a job, and how many heroes of it.
        int group = 0, count = 0;
        FIELDS(group, count)
    };

    FormationCondition::Kind type{};
    Value value;
    TextId cond;
    FIELDS(type, value, cond)

    operator FormationCondition() const { return {type, value.group, value.count, cond}; }
};

struct JourneyCityCfg {
    static constexpr int kBossType = 1;

    /// Within its route; also the key of its awards.
    int city_number = 0;
    /// From 1: the middle, the left and the right one. The boss is on none.
    int line = 0;
    int city_type = 0;
    /// Takes the floor and, unless it is the boss's, the number of the city.
    TextId city_name;
    RowKey<"pass_formation_config"> monster_id;
    Amount power = 0;
    TextId cond;
    /// Up to two.
    std::vector<JourneyConditionCfg> cond_list;
    FIELDS(city_number, line, city_type, city_name, monster_id, power, cond, cond_list)

    bool isBoss() const { return city_type == kBossType; }
};

struct JourneyAwardCfg {
    struct Stars {
        ItemCounts award_list;
        FIELDS(award_list)
    };

    ItemCounts first_award, normal_award;
    /// Of a victory over the boss, by the stars of the buffs that it was won with.
    std::map<int, Stars> star_award;
    FIELDS(first_award, normal_award, star_award)
};

struct JourneyBuffKey {
    RowKey<"journey_buff_config"> buff_id;
    FIELDS(buff_id)
};

struct JourneyCoefficient {
    int line = 0;
    /// In ten-thousandths.
    int value = 0;
    FIELDS(line, value)
};

/// A floor: twelve cities on three routes, and the boss's. The floors run from 1 without a gap.
struct JourneyFloorCfg {
    std::map<int, JourneyCityCfg> city_list;
    std::map<int, JourneyAwardCfg> city_award_list;
    /// Those on offer against the boss.
    std::vector<JourneyBuffKey> buff_id_list;
    /// One for each route, by its place; the first is for cities on none.
    std::vector<JourneyCoefficient> award_coef_list;
    int choose_buff_limit = 0;
    FIELDS(city_list, city_award_list, buff_id_list, award_coef_list, choose_buff_limit)
};
TABLE(getJZFightCfg, "journey_floor_config", JourneyFloorCfg)

/// What makes the boss harder to beat, and the victory worth more.
struct JourneyBuffCfg {
    static constexpr int kTypes = 3;

    int type = 0, sub_type = 0;
    int star = 0;
    TextId sub_type_name, sub_type_des;
    std::vector<SkillKey> buff_id_list;
    FIELDS(type, sub_type, star, sub_type_name, sub_type_des, buff_id_list)
};
TABLE(getJZFightBuffCfg, "journey_buff_config", JourneyBuffCfg)

/// A level of difficulty, in ten-thousandths.
struct JourneyDifficultyCfg {
    int award_coef = 0, fight_factor = 0;
    FIELDS(award_coef, fight_factor)
};
TABLE(getJZFightDiffCfg, "journey_difficulty_config", JourneyDifficultyCfg)

/// Row 1 is the only one.
struct JourneyCourseCfg {
    std::vector<StarTierCfg> basic_award, unlock_award;
    ItemCounts purchase_award, summary_unlock_award;
    FIELDS(basic_award, unlock_award, purchase_award, summary_unlock_award)
};
TABLE(getJourneyCourseCfg, "journey_course_config", JourneyCourseCfg)
