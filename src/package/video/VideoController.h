#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/video/model/VideoDefine.h"

class VideoModel;
struct SC_GET_PVP_VIDEO;

/// The entry point of battle records.
class VideoController : public Controller<VideoController, VideoModel> {
public:
    void openVideoView();
    /// Asks for the player's own battle records; the answer opens their list.
    void reqSelfList();

    void openTeamHarmListView(TeamVideoFunType funType, const BattleId& battleNumber);
    /// The answer fires `TEAM_VIDEO_DATALIST`.
    void reqTeamVideoDetailList(TeamVideoFunType funType, const BattleId& battleNumber);
    void reqTeamArenaVideoDetailList(const BattleId& battleNumber);

private:
    void registerSocketHandler() override;
    void onSCGetPvpVideo(const SC_GET_PVP_VIDEO& packet);
};
