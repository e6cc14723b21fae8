#pragma once

#include "core/ui/Screen.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/skyladder/model/SkyladderDefine.h"
#include "package/video/model/VideoDefine.h"
#include "package/video/model/vo/VideoEntry.h"

SCREEN(SkyladderView)
SCREEN(SkyladderTop3View)
SCREEN(SkyladderRankAwardView)

/// The rank list, also that of the king tier.
struct SkyladderRankArgs {
    SkyladderDefine::RankListType rankType = SkyladderDefine::RankListType::SkyLadderRank;
    int rank = 0;
    /// The player's best rank, where one is kept.
    std::optional<int> rankMax;
    std::vector<LadderRankRow> rankList;
};
SCREEN(SkyladderRankView, SkyladderRankArgs)

/// Recorded fights of the ladder, or of the peak season.
struct SkyLadderVideoArgs {
    SkyladderDefine::ReportList index = SkyladderDefine::ReportList::Own;
    std::vector<VideoEntry> videoList;
    TeamVideoFunType funType = TeamVideoFunType::Tianti;
};
SCREEN(SkyLadderVideoView, SkyLadderVideoArgs)
