#pragma once

#include "base/Geometry.h"
#include "core/config/ConfigTable.h"

/// A frame-animation effect, whose frames are in "effect/<id>/<id>.csprite".
struct EffectCfg {
    /// 1: one animation for each of five directions.
    int dirtype = 0;
    int totalFrame = 0;
    /// The first and the last frame of each direction.
    std::vector<int> dir_1, dir_2, dir_3, dir_4, dir_5;
    /// Seconds for each frame.
    double delay = 0;
    /// 0 means 1.
    double scalex = 0, scaley = 0;
    double offsetX = 0, offsetY = 0;
    /// 1: additive.
    int blend_mode = 0;
    /// The extension pack that holds its files, and what is shown until that has arrived.
    std::string ext;
    RowKey<"effect"> replaceId;
    FIELDS(dirtype, totalFrame, dir_1, dir_2, dir_3, dir_4, dir_5, delay, scalex, scaley, offsetX, offsetY, blend_mode,
           ext, replaceId)

    bool isDirectional() const { return dirtype == 1; }
    bool isAdditive() const { return blend_mode == 1; }
    Vec2 getScale() const { return {scalex == 0 ? 1 : scalex, scaley == 0 ? 1 : scaley}; }
};

TABLE(getEffect, "effect", EffectCfg)
