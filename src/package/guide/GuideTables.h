#pragma once

#include "base/Json.h"
#include "core/config/ConfigTable.h"
#include "package/guide/model/GuideDefine.h"

struct GuideStepCfg {
    GuideDefine::SubType subType{};
    /// A talk's lines, a conversation, a chapter card or a notice, by `subType`. Opening a screen has its notice
    /// second.
    std::vector<int> canBreak;
    AudioId audio;
    /// A tap anywhere counts as one on the target.
    bool is_nextstep = false;
    /// The speaker of a talk: its kind and, for most kinds, an id.
    std::vector<int> npc;
    TextId npc_name;
    /// The dialogue stays open for the next step.
    bool next_step_is_dialog = false;
    FIELDS(subType, canBreak, audio, is_nextstep, npc, npc_name, next_step_is_dialog)
};

struct GuideCfg {
    int triggerType = 0, triggerParam = 0;
    int limit_player_lvl = 0;
    GuideId nextStep{};
    /// The player may skip it.
    bool jump = false;
    std::vector<GuideStepCfg> step;
    FIELDS(triggerType, triggerParam, limit_player_lvl, nextStep, jump, step)
};
TABLE(getGuideCfg, "guide", GuideCfg)

/// A chapter card. Each field ends the name of a picture.
struct ChapterCardCfg {
    std::string background, pedestal, title, title_name;
    std::vector<std::string> words;
    FIELDS(background, pedestal, title, title_name, words)
};
TABLE(getInsetCfg, "inset_config", ChapterCardCfg)

/// One scene of the opening drama; they play in key order from 1.
struct DramaCfg {
    GuideDefine::DramaType type{};
    /// The first is the number of the aside or the talk.
    std::vector<int> params;
    FIELDS(type, params)
};
TABLE(getDramaCfg, "drama_confg", DramaCfg)

/// A narration whose lines fade in one after the other.
struct DramaAsideCfg {
    /// A text, or the id of one, with "&" between its lines.
    Json content;
    /// Seconds: of one line's fade, and from the start of one line to the next.
    double fadeTime = 0, interval = 0;
    /// The whole aside fades in when it opens.
    bool isFadeShow = false;
    /// Nothing reads it.
    std::string bg;
    FIELDS(content, fadeTime, interval, isFadeShow, bg)

    std::vector<std::string> getLines() const;
};
TABLE(getAsideCfg, "drams_aside_config", DramaAsideCfg)
