/*
 * Declares the UI identifiers that the feature registers its pages and screens under.
 */
#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityInviteCodeView)
SCREEN(ActivityKeyView)
SCREEN(ActivityBhksView)

SCREEN(ActivityDownloadGiftView)
SCREEN(ActivityRealNameGiftView)
SCREEN(ActivityVIPQQService)
