#pragma once

#include "base/Json.h"
#include "core/config/ConfigTable.h"
#include "package/battle/model/BattleDefine.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

/// Keyed by battle type.
struct BattleRoundCfg {
    /// The round limit that the player is shown.
    int round = 30;
    /// From this round on the balance tip shows; -1 for never.
    int balance_start_round = 0;
    AudioId music;
    FIELDS(round, balance_start_round, music)
};
TABLE(getBattleRoundCfg, "battle_round_config", BattleRoundCfg)

struct BuffCfg {
    struct SkinMark {
        int skill_fashion_id = 0;
        RowKey<"buff_effect_show"> mark;
        FIELDS(skill_fashion_id, mark)
    };

    int id = 0;
    std::string name, desc;
    int icon = 3101;
    /// It has an icon on its unit and in the buff lists.
    bool show = false;
    /// 1 is a gain, 2 a harm.
    int buff_type = 1;
    int round = 0;
    int max_overlying = 1;
    /// It leaves its unit as soon as it has come.
    bool auto_destroy = false;
    RowKey<"buff_effect_show"> buff_effect_show;
    /// Other marks, for casters that wear a skill skin.
    std::vector<SkinMark> buff_display;
    int quality = 0;
    CAMP camp_type{};
    AttrValues values;
    // Only the server reads these.
    int count = 0, deepen_id = 0, fid = 0, is_control = 0, is_dead = 0, rate = 0, type = 0, value = 0;
    std::vector<Json> value2;
    FIELDS(id, name, desc, icon, show, buff_type, round, max_overlying, auto_destroy, buff_effect_show, buff_display,
           quality, camp_type, values, count, deepen_id, fid, is_control, is_dead, rate, type, value, value2)
};
TABLE(getBuffCfg, "buff_data", BuffCfg)

/// The animation that marks a buff.
struct BuffEffectShowCfg {
    std::string action_name;
    std::string subaction_name = "0";
    /// 1 and 2 are drawn on the unit, 3 once for its side of the field.
    int show_type = 0;
    /// 0 feet, 1 top, 2 middle; -1 puts a mark of the field behind the units.
    int body_pos = 0;
    double offset_x = 0, offset_y = 0;
    bool loop = false;
    double delay_show = 0, fadeout_time = 0;
    FIELDS(action_name, subaction_name, show_type, body_pos, offset_x, offset_y, loop, delay_show, fadeout_time)
};
TABLE(getBuffSceneShowCfg, "buff_effect_show", BuffEffectShowCfg)

struct DramaTalkCfg {
    /// How a battle shows the talk.
    enum class Type { Dialogue = 1, Bubbles, Aside };

    struct Step {
        /// A text, or the id of one.
        Json content;
        int heroTid = 0, model_id = 0;
        BattleSide side = BATTLE_LEFT;
        AudioId soundId;
        /// The milliseconds for which a bubble holds the battle.
        int time = 0;
        FIELDS(content, heroTid, model_id, side, soundId, time)

        std::string getText() const;
    };

    Type type{};
    int aside_id = 0;
    std::vector<Step> step;
    FIELDS(type, aside_id, step)
};
TABLE(getTalkCfg, "drama_talk", DramaTalkCfg)
