#pragma once

#include "core/config/ConfigTable.h"
#include "package/activity/ActivityRecords.h"

// The rules of the catching games. Lengths are in design units, with y upwards.

enum class SmallGameDir {
    /// Things fall from above the screen.
    Vertical = 1,
    /// They cross it from the left, against the scenery.
    Horizontal
};
enum class OPT_TYPE {
    /// A figure catches what touches it.
    DROP_COLLISION = 1,
    /// The player taps it.
    DROP_CLICK
};

/// How fast everything is in a part of the run.
struct SmallGameSpeed {
    double time_start = 0, time_end = 0, factor = 1;
    FIELDS(time_start, time_end, factor)
};
struct SmallGameTarget {
    /// The most of it in a run.
    int maxNum = 0;
    /// Its chance when the choice comes to it; the first kind takes what is left.
    int percent = 0;
    int point = 1;
    FIELDS(maxNum, percent, point)
};
/// Some animations above the scenery, one after another.
struct SmallGameDecoration {
    std::string effectName;
    int num = 0;
    double scale = 1, x = 0, y = 0, disStep = 0;
    FIELDS(effectName, num, scale, x, y, disStep)
};

struct SmallGameDefine {
    SmallGameDir mapScrollDir{};
    double mapScrollSpeed = 0;
    OPT_TYPE optType{};
    /// Of the figure: its height, its step, and how near it comes to the edge.
    double playerYOffset = 0, playerMoveDis = 0, playerLeftMinDis = 0;
    /// By default it is a picture.
    std::string playerEffect;
    double collisionDis = 0;
    /// So many things come in so many seconds, each way at that speed.
    double targetDropFactor = 0, targetDropCellTime = 1, targetDropSpeed = 0;
    /// What the place where a thing enters leaves free at either end.
    int targetDropRange1 = 0, targetDropRange2 = 0;
    /// Seconds after the countdown.
    double gameMaxTime = 0;
    std::vector<SmallGameSpeed> speedStep;
    /// By their kind, from 1.
    std::vector<SmallGameTarget> targetList;
    std::vector<SmallGameDecoration> effectList;
    FIELDS(mapScrollDir, mapScrollSpeed, optType, playerYOffset, playerMoveDis, playerLeftMinDis, playerEffect,
           collisionDis, targetDropFactor, targetDropCellTime, targetDropSpeed, targetDropRange1, targetDropRange2,
           gameMaxTime, speedStep, targetList, effectList)
};
TABLE(getSmallGameDefine, "small_game_define", SmallGameDefine)

/// What a score earns, by the activity.
struct SmallGameCfg {
    std::vector<RankBandAwards> award_list;
    FIELDS(award_list)
};
TABLE(getSmallGameCfg, "small_game_config", SmallGameCfg)
