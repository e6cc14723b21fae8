/*
 * Declares the screens of the boss activities and, for those that need something from their
 * opener, the struct that carries it. Such a struct is plain data filled in at the call: BossPage,
 * for one, opens ActivityGodHeroesRankAwardView with the hurt_award bands of its activity's row,
 * or with none if there is no row. The preview screen takes a server packet as its argument.
 */
#pragma once

#include "base/Callback.h"
#include "core/ui/Screen.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/BossTables.h"

SCREEN(ActivitySoloView)

// The bosses whom a server or a team fights together.

SCREEN(ActivityBlackDragonTrialChallengeView)
SCREEN(ActivityGodHeroesView)
SCREEN(ActivityYearBeastView)

struct TeamBossMatchingArgs {
    int activityId = 0;
    std::vector<TeamBossPartner> cfdwsVsInfo;
};
SCREEN(ActivityBlackDragonTrialMatchingView, TeamBossMatchingArgs)

struct BossDamageAwardArgs {
    std::vector<BossAwardBand> rankList;
};
SCREEN(ActivityGodHeroesRankAwardView, BossDamageAwardArgs)

struct BossLevelAwardArgs {
    std::vector<BossLevelAward> bossList;
};
SCREEN(ActivityYearBeastRewardView, BossLevelAwardArgs)

// The coming of the Taotie.

SCREEN(ActivityTaotieComeMainView)

struct TaotieMineArgs {
    int activityId = 0, mineId = 0;
    Amount power = 0;
};
SCREEN(ActivityTaotieComeMineView, TaotieMineArgs)

struct TaotieSelectHeroArgs {
    TaotieMineArgs mine;
    // ActivityTaotieComeMainView gives openTaotieSelectHeroView a callback that opens the page of
    // the mine.
    Callback<> callBack;
};
SCREEN(ActivityTaotieComeSelectHeroView, TaotieSelectHeroArgs)

struct TaotieReportArgs {
    int activityId = 0;
    /// 99 for the Taotie itself.
    int mineId = 0;
};
SCREEN(ActivityTaotieComeReportView, TaotieReportArgs)

struct TaotieRankArgs {
    int activityId = 0;
};
SCREEN(ActivityTaotieComeDailyRankView, TaotieRankArgs)

struct TaotieHurtAwardArgs {
    int activityId = 0;
    /// The player's damage in all.
    Amount hurt = 0;
};
SCREEN(ActivityTaotieComeHurtAwardView, TaotieHurtAwardArgs)

SCREEN(ActivityTaotiePreviewView, SC_MI_KU_AWARD_INFO)
