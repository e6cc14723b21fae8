/*
 * Declares the main UI's screens, which other code names through UI::.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(MainUITopleftView)
SCREEN(MainUIBottomView)
SCREEN(MainUIBottomRightView)
SCREEN(MainUITopRightView)
SCREEN(MainUIHelpTipsView)
SCREEN(MainUIMidLeftView)
SCREEN(MainUIChatView)
SCREEN(MainUIRunningView)
