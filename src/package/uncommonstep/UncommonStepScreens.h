#pragma once

#include "core/ui/Screen.h"
#include "package/battle/BattleResult.h"
#include "package/uncommonstep/KingUncommonProtocol.h"
#include "package/uncommonstep/UncommonStepProtocol.h"

class VideoVo;

// The regular season.

struct UncommonStepArgs {
    UncommonStepDefine::MATCH_TYPE page = UncommonStepDefine::MATCH_TYPE::CONVENTION;
};
SCREEN(UncommonStepView, UncommonStepArgs)
SCREEN(UncommonstepMatchingView)
SCREEN(UncommonStepSuccView, BattleResult)
SCREEN(UncommonStepFailView, BattleResult)

SCREEN(UncommonStepPersonalView)
SCREEN(UncommonStepSharePersonalView, SC_CHAT_CFDWS_SEASON_NOTES_INFO)
SCREEN(UncommonStepAwardView)
SCREEN(UncommonStepFightRecordView)
/// The battles of one match.
struct SeasonBattlesArgs {
    std::vector<Ref<VideoVo>> videoList;
};
SCREEN(UncommonStepfightVideoView, SeasonBattlesArgs)
SCREEN(UncommonStepZoneListView)

struct HistoryRecordArgs {
    /// Left out, the player's own zone.
    std::optional<int> area;
};
SCREEN(HistoryRecordView, HistoryRecordArgs)

// The king tier and its knockout.

SCREEN(KingUncommonEnemyView, SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO)
SCREEN(KingUncommonTopView)
SCREEN(KingMatchRankAwardView)

struct UncommonChampionMatchArgs {
    UncommonStepDefine::KnockoutTab tabIndex = UncommonStepDefine::KnockoutTab::MyMatch;
};
SCREEN(UncommonChamptionMatchView, UncommonChampionMatchArgs)
SCREEN(UncommonChampionMyMatchView)
SCREEN(UncommonChampionGuessView)
SCREEN(UncommonChampionClashView)
SCREEN(UnCommonChampionRankView, UncommonRankType)
SCREEN(UncommonBarrageView)

// The paid course.

SCREEN(UncommonStepExperienceView)

/// The course, as it is on sale.
struct DanCourseSale {
    /// The key of the course's row.
    int buyGroup = 0;
    int payId = 0;
    /// In hundredths.
    int price = 0;
};
SCREEN(UnLockUncommonRiseView, DanCourseSale)
