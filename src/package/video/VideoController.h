#pragma once

#include "core/mvc/BaseController.h"
#include "package/battle/model/BattleDefine.h"
#include "package/common/GameTypes.h"
#include "package/video/model/VideoDefine.h"

class VideoModel;
struct SC_GET_PVP_VIDEO;
struct SC_VIDEO_ACTION;
struct SC_VIDEO_LIST;

/// The entry point of battle records. It also receives the records of every mode that keeps some, and hands them on.
class VideoController : public Controller<VideoController, VideoModel> {
public:
    void openVideoView(VideoIndex tab = VideoIndex::WeekHot);
    /// The player's matches in the team arena.
    void openTeamArenaVideo();
    /// Those of the Beauty Battle.
    void openLshyTeamVideo();
    /// The statistics of every battle of a match.
    void openTeamHarmListView(TeamVideoFunType funType, const BattleId& battleNumber);

    /// Asks for a list of the record hall.
    void reqVideoData(VideoIndex listNumber);
    /// Both open their list when it arrives: the player's collection, and his own battles.
    void reqCollectList();
    void reqSelfList();
    void reqVideoOpt(const BattleId& battleId, VideoAction action);

    void reqGetPvpVideo(BattleListType listType, int param = 0);
    /// The battles of a match of the team arena, whose list opens.
    void reqTeamArenaVideoDetailList(const BattleId& battleNumber);
    /// The same for a match of the Beauty Battle, over the open list of these.
    void reqLshyVideoDetailList(const BattleId& battleNumber);
    /// After a replay: the match of that mode that was last listed, if any.
    void showMatchAgain(BATTLE_TYPE type);
    /// The answer fires `TEAM_VIDEO_DATALIST`.
    void reqTeamVideoDetailList(TeamVideoFunType funType, const BattleId& battleNumber);

private:
    void registerSocketHandler() override;
    void onSCVideoList(const SC_VIDEO_LIST& packet);
    void onSCGetPvpVideo(const SC_GET_PVP_VIDEO& packet);
    void onSCVideoAction(const SC_VIDEO_ACTION& packet);

    /// Words the answer.
    VideoAction _preOptType{};
};
