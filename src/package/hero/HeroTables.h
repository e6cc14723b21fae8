#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

// What a hero is: its template, its looks and its skills. How it grows is in HeroGrowthTables.h.

using SkillKey = RowKey<"skill_data">;
using HeroModelKey = RowKey<"hero_model">;

/// For each attribute that grows, a flat amount and a rate in ten-thousandths. Templates, steps and stars each have
/// one.
struct HeroGrowthCfg {
    double atk = 0, def = 0, hp = 0, speed = 0, critical = 0, critical_harm = 0, control = 0, control_dodge = 0,
           critical_dodge = 0, hit = 0, evade = 0, cure = 0, cured = 0, harm_deepen = 0, physics_harm = 0,
           magic_harm = 0, physics_harm_dodge = 0, magic_harm_dodge = 0, hurt_avoid = 0;
    std::optional<double> atk_rate, def_rate, hp_rate, speed_rate, critical_rate, critical_harm_rate, control_rate,
        control_dodge_rate, critical_dodge_rate, hit_rate, evade_rate, cure_rate, cured_rate, harm_deepen_rate,
        physics_harm_rate, magic_harm_rate, physics_harm_dodge_rate, magic_harm_dodge_rate, hurt_avoid_rate;
    FIELDS(atk, def, hp, speed, critical, critical_harm, control, control_dodge, critical_dodge, hit, evade, cure,
           cured, harm_deepen, physics_harm, magic_harm, physics_harm_dodge, magic_harm_dodge, hurt_avoid, atk_rate,
           def_rate, hp_rate, speed_rate, critical_rate, critical_harm_rate, control_rate, control_dodge_rate,
           critical_dodge_rate, hit_rate, evade_rate, cure_rate, cured_rate, harm_deepen_rate, physics_harm_rate,
           magic_harm_rate, physics_harm_dodge_rate, magic_harm_dodge_rate, hurt_avoid_rate)
};

struct HeroCfg {
    int id = 0;
    std::string name;
    JOB type{};
    CAMP camp_type{};
    int init_star = 0, max_star = 0;
    /// The column tried first when the hero joins a line-up: 1 front, 2 middle, 3 back.
    int pos_type = 0;
    /// The template's growth, under its own id.
    std::map<int, HeroGrowthCfg> attribute;

    SkillKey regular_atk;
    /// The base skill of each position.
    std::vector<SkillKey> skill;

    int icon = 0;
    HeroModelKey model;
    AudioId audio;
    std::string drawn;
    /// A picture under "partner/".
    std::string card;
    int formal_resource = 0;
    std::vector<RowKey<"fashion_config">> fashion;
    std::vector<RowKey<"skill_fashion_config">> skill_fashion;

    TextId desc, biographies;
    /// The hero's role, and a line of its own words.
    std::string hero_pos, history;

    ItemTid chip_id;
    int chip_num = 0;
    ItemCounts collect_award;
    int exclusive_treasure = 0;
    int exclusive_open = 0;
    int break_sworn_leve = 0;
    /// Empty, or `[[[year, month, day]]]`: the day from which lists show the hero.
    std::vector<std::vector<std::vector<int>>> begin_time;
    /// The function that must be open for lists to show the hero; 0 for none.
    int show_funcId = 0;
    FIELDS(id, name, type, camp_type, init_star, max_star, pos_type, attribute, regular_atk, skill, icon, model, audio,
           drawn, card, formal_resource, fashion, skill_fashion, desc, biographies, hero_pos, history, chip_id,
           chip_num, collect_award, exclusive_treasure, exclusive_open, break_sworn_leve, begin_time, show_funcId)
};
TABLE(getHeroConfig, "hero_data", HeroCfg)

/// A figure: of a hero, a skin, a boss or an artifact.
struct HeroModelCfg {
    int id = 0;
    std::string res;
    std::vector<std::string> action;
    float width = 0, height = 0;
    float scale = 1;
    float stand_time_scale = 1;
    FIELDS(id, res, action, width, height, scale, stand_time_scale)
};
TABLE(getHeroModelCfg, "hero_model", HeroModelCfg)

/// The aura of a hero of ten stars, keyed by camp, or of a skin at its top level.
struct HeroStarEffectCfg {
    /// Animations before and behind the figure; `back` may be empty.
    std::string front, back;
    /// In battle, where the place of each layer is under the other's name.
    float front_x = 0, front_y = 0, front_scale = 1, back_x = 0, back_y = 0, back_scale = 1;
    float ui_front_x = 0, ui_front_y = 0, ui_front_scale = 1, ui_back_x = 0, ui_back_y = 0, ui_back_scale = 1;
    /// The animation on the hero's head.
    std::string ui;
    float ui_alpha = 1;
    FIELDS(front, back, front_x, front_y, front_scale, back_x, back_y, back_scale, ui_front_x, ui_front_y,
           ui_front_scale, ui_back_x, ui_back_y, ui_back_scale, ui, ui_alpha)
};
TABLE(getStarEffectConfig, "hero_10star_effect", HeroStarEffectCfg)

/// The alternate image of a template.
struct HeroFigureCfg {
    HeroTid hero_tid;
    int is_open = 0;
    std::string name;
    RowKey<"player_head_config"> head_id;
    ItemCounts cost;
    int hero_head_res = 0;
    int bust_res = 0;
    FIELDS(hero_tid, is_open, name, head_id, cost, hero_head_res, bust_res)
};
TABLE(getHeroFigureCfg, "hero_two_image_config", HeroFigureCfg)

struct SkillCfg {
    struct SkinDisplay {
        int skill_fashion_id = 0;
        int display_id = 0;
        FIELDS(skill_fashion_id, display_id)
    };
    struct Section {
        std::vector<RowKey<"effect_data">> effect;
        FIELDS(effect)
    };

    int id = 0;
    std::string name, des;
    int icon = 0;
    int quality = 0;
    /// The levels of one skill share a group and are chained by `next_id`.
    int group = 0, level = 0;
    SkillKey next_id;
    /// 0 is passive.
    int type = 0;
    /// 9 is the skill of a magic stone.
    int class_ = 0;
    int passive_type = 0;
    int is_normal = 0, is_rare = 0, is_proprietary = 0;
    int release_round = 0, cooling_round = 0, balance_count = 0;
    std::vector<Section> sections;
    AttrValues extra_attr;
    std::vector<TextId> buff_name, buff_des;

    int display_id = 0, display_id_first = 0;
    std::vector<SkinDisplay> skill_display;
    int showOnHeroBody = 0, hide_ui = 0;
    AudioId sound_id, move_sound_id, sound_id_sing;
    FIELDS(id, name, des, icon, quality, group, level, next_id, type, class_, passive_type, is_normal, is_rare,
           is_proprietary, release_round, cooling_round, balance_count, sections, extra_attr, buff_name, buff_des,
           display_id, display_id_first, skill_display, showOnHeroBody, hide_ui, sound_id, move_sound_id, sound_id_sing)
};
TABLE(getHeroSkillConfig, "skill_data", SkillCfg)

/// A talent, keyed by its skill.
struct HeroTalentCfg {
    int id = 0;
    /// To learn it, or to raise a talent to it.
    ItemCounts cost;
    /// The star that the hero needs to raise it further.
    int limit_hero_star = 0;
    ItemCounts forget_cost;
    /// What forgetting returns.
    ItemCounts forget;
    FIELDS(id, cost, limit_hero_star, forget_cost, forget)
};
TABLE(getHeroNatureSkillConfig, "natural_skill_data", HeroTalentCfg)

/// A gift-skill slot, keyed from 1.
struct HeroGiftCfg {
    struct Choice {
        SkillKey skill;
        FIELDS(skill)
    };

    /// The first is the default.
    std::vector<Choice> skill;
    int star = 0;
    int unlock_lv = 0;
    /// The sworn-hall level from which the slot is shown.
    int notice_lv = 0;
    TextId lockTip;
    FIELDS(skill, star, unlock_lv, notice_lv, lockTip)
};
TABLE(getHeroGiftCfg, "genius_config", HeroGiftCfg)
