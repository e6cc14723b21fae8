/*
 * Declares the screens that the card feature registers as pages.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityMonthCardView)
SCREEN(ActivityWeekCardView)
SCREEN(ActivityWeekCardPayTypeView)
SCREEN(ActivityRecruitCardView)
