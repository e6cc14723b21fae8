/*
 * Declares the screens of the contest, each with the type of the arguments it is opened with, if
 * it takes any. Two of them take a server packet as it is, and the record details borrow their
 * arguments from JZArena.
 */
#pragma once

#include "core/ui/Screen.h"
#include "package/equitypvp/EquityPVPProtocol.h"
#include "package/jzarena/JZArenaScreens.h"

class HeroVo;
struct VideoVsRecord;

SCREEN(EquityPvpView)
SCREEN(EquityPvpMatchView)
SCREEN(EquityPvpScoreChangeView, SC_ALL_PEOPLE_COMPETITION_SCORE_CHANGE)
SCREEN(EquityPvpEnemyView)
SCREEN(EquityPvpHeroLibView)

struct EquityHeroInfoArgs {
    Ref<HeroVo> heroVo;
};
SCREEN(EquityHeroInfo, EquityHeroInfoArgs)

struct EquityResultArgs {
    Ref<VideoVsRecord> record;
};
SCREEN(EquityPvpBattleResult, EquityResultArgs)

struct EquityRecordArgs {
    /// Newest first.
    std::vector<EquityBattleRecord> records;
};
SCREEN(EquityPvpRecrod, EquityRecordArgs)
SCREEN(EquityPvpRecordDetailView, JZArenaRecordDetailArgs)

SCREEN(EquityPvpAwardView)
SCREEN(EquityPvpStepRank, SC_GET_ALL_PEOPLE_COMPETITION_DAN_INFO)
SCREEN(EquityPvpTaskView)
