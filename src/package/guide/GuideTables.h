#pragma once

#include "base/Json.h"
#include "core/config/ConfigTable.h"
#include "package/guide/model/GuideDefine.h"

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
