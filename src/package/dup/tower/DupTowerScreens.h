/*
 * Declares the towers' screens together with the argument type each one takes, so that a call to
 * `openUI` and the view agree on what is passed.
 */
#pragma once

#include "package/battle/BattleResult.h"
#include "package/common/CourseView.h"
#include "package/onhook/OnHookProtocol.h"

/// Sells the paid course of any mode.
SCREEN(UnlockTowerCourseView, CourseOffer)

struct TowerFloorArgs {
    int floor = 0;
};
// Shared by the video views of both towers. The controller fills it by position from a packet's
// list, so `records` has to stay the first field.
struct TowerVideoArgs {
    std::vector<StageVideoRecord> records;
};

SCREEN(TrialTowerView)
SCREEN(TowerFloorInfoView, TowerFloorArgs)
SCREEN(TowerPassAwrdView, CourseViewArgs)
SCREEN(TowerVideoView, TowerVideoArgs)

SCREEN(HightTowerView)
SCREEN(HightTowerInfoView, TowerFloorArgs)
/// Lists the floors that lack stars.
SCREEN(HightTowerScreenView)
SCREEN(HightTowerStarAward, CourseViewArgs)
SCREEN(HightTowerShopView)
SCREEN(HightTowerUnlockView)
SCREEN(HightTowerVideoView, TowerVideoArgs)
SCREEN(HightTowerBattleSuccView, BattleResult)
SCREEN(HightTowerChallengeSuccView, BattleResult)
SCREEN(HightTowerChallengeFailView, BattleResult)
