/*
 * Events that carry a pass whose stored data has just been replaced.
 */
#pragma once

#include "core/base/EventDispatcher.h"

class ActivityHeroRiseVo;

EVENT(HeroRiseAwardChange, Ref<ActivityHeroRiseVo>)
EVENT(HeroRiseTaskChange, Ref<ActivityHeroRiseVo>)
