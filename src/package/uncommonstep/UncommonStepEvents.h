#pragma once

#include "package/champion/ChampionEvents.h"

struct LadderRankRow;
struct SC_GET_CFDWS_GROUP_LIST;
struct SC_GET_CFDWS_GROUP_RANK_INFO;
struct SC_GET_CFDWS_SEASON_NOTES_INFO;
struct SC_GET_DAN_COURSE_INFO;
struct SC_GET_ZZDWS_SEASON_LEGEND_INFO;
struct SC_GET_ZZ_TOP_GROUP_INFO;
struct SC_ZZDWS_GIVE_THUMBS;
struct VideoVsRecord;

// The regular season.

struct UncommonFightCountdown {
    /// The seconds left before the matched fight.
    int endTime = 0;
};

EVENT(UpdateFightEndTimer, UncommonFightCountdown)
/// An opponent has come after the search for one had ended.
EVENT(SeasonOpponentCame)
/// A fight of the season has left the scene.
EVENT(UNCOMMON_STEP_OPEN_VIEW)
EVENT(UpdateSeasonData)
EVENT(UpdateUncommonStepBuyCount)
EVENT(UpdateUncommonStepRed)
EVENT(UpdateSeasonNotesData, SC_GET_CFDWS_SEASON_NOTES_INFO)
/// The player's recorded matches.
EVENT(UpdateCfdwsVideoList, std::vector<VideoVsRecord>)
EVENT(UpdateCfdwsGroupList, SC_GET_CFDWS_GROUP_LIST)
EVENT(UpdateCfdwsGroupRankInfo, SC_GET_CFDWS_GROUP_RANK_INFO)
EVENT(UncommonCourseAwardInfo, SC_GET_DAN_COURSE_INFO)

// The king tier.

EVENT(King_UncommonStep)
EVENT(RefreshKingUncommonStepPlayer)
EVENT(KingUncommonStepFightTime)
/// A challenge was bought.
EVENT(KingUncommonBuyFightTime)
EVENT(KingUncommonStepRedDoc)
EVENT(KingSeasonLegendInfo, SC_GET_ZZDWS_SEASON_LEGEND_INFO)
/// A thumbs-up was given or refused.
EVENT(KingThumbsUp, SC_ZZDWS_GIVE_THUMBS)

// Its knockout.

EVENT(KingUncommon_Champion_Update_Info, ChampionInfoChange)
EVENT(KingUncommon_Champion_Update_Coin)
EVENT(KingUncommon_Champion_Update_MyMatchInfo, ChampionMatchAnswer)
EVENT(KingUncommon_Champion_Update_MyGuessInfo, ChampionMatchAnswer)
EVENT(KingUncommon_Champion_Watch_Match, ChampionMatchAnswer)
EVENT(KingUncommon_Champion_Update_Clash_Info, SC_GET_ZZ_TOP_GROUP_INFO)
/// By rank.
EVENT(KingUncommon_Champion_Rank_List, std::vector<LadderRankRow>)
