#pragma once

#include "core/ui/Screen.h"

SCREEN(ActivityBeautyBattleLSHYView)
/// Takes the player's camp.
SCREEN(ActivityBeautyBattleGreetLSHYView, int)
SCREEN(ActivityBeautyBattlePromptLSHYView)
SCREEN(ActivityBeautyBattleStrategyLSHYView)
SCREEN(ActivityBeautyBattleRankLSHYView)
SCREEN(ActivityBeautyBattleAwardView)
SCREEN(ActivityBeautyBattleShopView)
SCREEN(ActivityBeautyBattleFormationView)
SCREEN(ActivityBeautyBattleMatchView)

// These take an area.
SCREEN(ActivityBeautyBattleVoteLSHYView, int)
SCREEN(ActivityBeautyBattlePveLSHYView, int)
SCREEN(ActivityBeautyBattlePvpLSHYView, int)
