/*
 * Names the temple's screens and the arguments each opens with: none, a boss packet or the past
 * challenges.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/dup/temple/DupTempleProtocol.h"
#include "package/dup/temple/model/vo/TempleBattleRecordVo.h"

SCREEN(StarRiverInfoView)
SCREEN(StarRiverChallengeView, SC_TEMPLE_BOSS_DATA)

struct StarRiverRecordArgs {
    std::vector<TempleBattleRecordVo> records;
};
SCREEN(StarRiverRecordView, StarRiverRecordArgs)
