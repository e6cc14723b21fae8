#pragma once

#include "base/Json.h"
#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/video/model/VideoDefine.h"

class HeroBattleVo;
class VideoVo;
struct VideoVsRecord;

struct BattleViewArgs {
    Ref<OneBattleDataVo> battle;
};
SCREEN(BattleScene, BattleViewArgs)
SCREEN(BattleStartTipView, BattleViewArgs)
SCREEN(BattleBuffListView, BattleViewArgs)

struct BattleBuffDetailArgs {
    Ref<HeroBattleVo> unit;
};
SCREEN(BattleBuffDetailView, BattleBuffDetailArgs)

struct BattleInfoJzArgs {
    /// 1 in the Nine Provinces arena, 2 in the other matches of several fights.
    int type = 1;
    std::vector<Json> dataList;
};
SCREEN(BattleInfoJzView, BattleInfoJzArgs)

struct BattleInfoJzFightBossArgs {
    std::vector<Json> dataList;
};
SCREEN(BattleInfoJzFightBossView, BattleInfoJzFightBossArgs)

SCREEN(BattleSuccView, BattleResult)

struct BattleFailArgs {
    BattleResult result;
    /// In place of a result, for a lost match of several fights.
    Ref<VideoVsRecord> videoList;
};
SCREEN(BattleFailView, BattleFailArgs)

// Fights for a place, won and lost.
SCREEN(BattleArenaSuccView, BattleResult)
SCREEN(BattleArenaFailView, BattleResult)

/// A match of several fights that has just been played, or skipped.
struct MatchResultArgs {
    Ref<VideoVsRecord> match;
};
SCREEN(BattleJzArenaSuccView, MatchResultArgs)
SCREEN(BattleJzArenaStepupView, MatchResultArgs)
SCREEN(BattleTeamArenaSuccView, MatchResultArgs)
SCREEN(BattleLshySuccView, MatchResultArgs)
SCREEN(BattleLshySuccPveView, BattleResult)

// Victories in modes that reckon something of their own.
SCREEN(BattleExcursionSuccView, BattleResult)
SCREEN(BattleWorldbossSuccView, BattleResult)
SCREEN(BattleWrangleSuccView, BattleResult)

/// The fight just played, or else a stored one.
struct BattleHarmArgs {
    Ref<OneBattleDataVo> battle;
    Ref<VideoVo> video;
};
SCREEN(BattleHarmView, BattleHarmArgs)

struct BattleHarmListArgs {
    TeamVideoFunType funType{};
    BattleId battle_num;
};
SCREEN(BattleHarmListView, BattleHarmListArgs)

SCREEN(SkillEditorView)
