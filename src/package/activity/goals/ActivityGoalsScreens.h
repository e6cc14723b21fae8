/*
 * Declares one screen name for each page that registerActivityGoalsFeature adds, so both lists
 * must be kept in step.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityProgressView)
SCREEN(ActivityProgressTwoView)
SCREEN(ActivityProgressThreeView)
SCREEN(ActivityProgressFourView)
SCREEN(ActivityQixiFestivalView)
SCREEN(ActivityDoubleHoliday)
SCREEN(ActivityExquisiteView)
SCREEN(ActivityBusinessmanGiftView)
SCREEN(ActivitySeptemberAndAutumnView)
SCREEN(ActivityStartworkView)
