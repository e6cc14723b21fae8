#pragma once

#include "core/ui/Screen.h"

SCREEN(EndlessView)
SCREEN(EndlessBattleView)
SCREEN(EndlessChatpterAward)
SCREEN(EndlessRewardView)
SCREEN(EndlessSelectBuffView)
SCREEN(EndlessSupportView)
SCREEN(EndlessFriendListView)
SCREEN(EndlessSelfListView)
