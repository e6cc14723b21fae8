#pragma once

#include "core/ui/Screen.h"

// Most screens come in two skins. The contest runs in the one called "LSHY"; nothing opens the plain one any more.

SCREEN(ActivityBeautyBattleLSHYView)
SCREEN(ActivityBeautyBattleView)
/// Takes the player's camp.
SCREEN(ActivityBeautyBattleGreetLSHYView, int)
SCREEN(ActivityBeautyBattleGreetView, int)
SCREEN(ActivityBeautyBattlePromptLSHYView)
SCREEN(ActivityBeautyBattlePromptView)
SCREEN(ActivityBeautyBattleStrategyLSHYView)
SCREEN(ActivityBeautyBattleRankLSHYView)
SCREEN(ActivityBeautyBattleRankView)
SCREEN(ActivityBeautyBattleAwardView)
SCREEN(ActivityBeautyBattleShopView)
SCREEN(ActivityBeautyBattleFormationView)
SCREEN(ActivityBeautyBattleMatchView)

// These take an area.
SCREEN(ActivityBeautyBattleVoteLSHYView, int)
SCREEN(ActivityBeautyBattleVoteView, int)
SCREEN(ActivityBeautyBattlePveLSHYView, int)
SCREEN(ActivityBeautyBattlePveView, int)
SCREEN(ActivityBeautyBattlePvpLSHYView, int)
SCREEN(ActivityBeautyBattlePvpView, int)
