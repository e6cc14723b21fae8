#pragma once

#include "base/Json.h"
#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// How a head is won. The new heads have a page of their own.
enum class HeadSource { Given, Condition, Skin, Hero, Activity, NewHero };

struct PlayerHeadCfg {
    int id = 0;
    HeadSource sourcet{};
    /// The first entry is the condition's number, the skin or the hero.
    std::vector<int> value;
    int act_id = 0;
    int resource = 0;
    FIELDS(id, sourcet, value, act_id, resource)
};
TABLE(getHeadCfg, "player_head_config", PlayerHeadCfg)

struct PlayerHeadFrameCfg {
    int id = 0;
    /// Above 0: listed only while the server names it.
    int activity = 0;
    ItemTid tid;
    int resource = 0;
    TextId get_des;
    /// Seconds; 0 is permanent.
    int time = 0;
    AttrValues attr;
    FIELDS(id, activity, tid, resource, get_des, time, attr)
};
TABLE(getHeadFrameCfg, "player_head_frame_config", PlayerHeadFrameCfg)

/// The figure that stands for a player: a hero, or a skin.
struct PlayerImageCfg {
    static constexpr int kSkinSource = 3;

    int id = 0;
    std::vector<int> sourcet;
    HeroTid hero;
    /// Of a skin figure, its skins. Of a hero figure, what unlocks it: [[hero, star], player level].
    std::vector<Json> value;
    AttrValues attr;
    FIELDS(id, sourcet, hero, value, attr)

    bool isSkin() const { return !sourcet.empty() && sourcet.front() == kSkinSource; }
    /// Of a skin figure: the skin that it looks like, and the one whose level chooses its attributes.
    int getShownSkin() const { return static_cast<int>(at(value, 0).asInteger()); }
    int getLevelSkin() const { return static_cast<int>(at(value, 1).asInteger()); }
};
TABLE(getHeadImageCfg, "player_image_config", PlayerImageCfg)

struct PlayerTitleCfg {
    int id = 0;
    /// Seconds; 0 is permanent.
    int time = 0;
    int resource = 0;
    AttrValues attr;
    TextId get_des;
    LinkKey jump_id;
    FIELDS(id, time, resource, attr, get_des, jump_id)
};
TABLE(getTitleCfg, "player_title_config", PlayerTitleCfg)
