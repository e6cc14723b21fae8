/*
 * Declares the ids under which the seven-day login and the sign-in page are registered.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(LoginSevenDayView)
SCREEN(ActivitySigninView)
