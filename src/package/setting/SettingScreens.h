/*
 * Declares the three settings screens, none of which takes arguments.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(SettingView)
SCREEN(BugfeedbackView)
SCREEN(GiftexchangeView)
