/*
 * Declares the journey's screens, each with the struct of arguments it is opened with, if it takes
 * any.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/common/CourseView.h"

SCREEN(JzFightView)

struct JzFightCityArgs {
    /* JzFightController fills these by position, floor first, so their order must not change on
       its own. */
    int nowFloor = 0, cityId = 0;
};
SCREEN(JzFightEnemyView, JzFightCityArgs)
SCREEN(JzFightBossView, JzFightCityArgs)
SCREEN(JzFightVideoView, JzFightCityArgs)

struct JzFightBossSkillArgs {
    std::vector<int> skillList;
};
SCREEN(JzFightBossSkillView, JzFightBossSkillArgs)

struct JzFightBuffSelectArgs {
    /* Also filled by position: the floor, then the limit. */
    int nowFloor = 0, maxBuffNum = 0;
};
SCREEN(JzFightBuffSelectView, JzFightBuffSelectArgs)

struct JzFightBuffTipsArgs {
    std::vector<int> buffList;
};
SCREEN(JzFightSelectBuffTipsView, JzFightBuffTipsArgs)

SCREEN(JzFightPassStarView)
SCREEN(JzFightFistPassAwardView)
SCREEN(JzFightTargetView, CourseViewArgs)
SCREEN(JzFightShopView)
