#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/jzarena/JZArenaRecords.h"
#include "package/jzarena/model/JZArenaDefine.h"

class JZArenaModel;
struct SC_JZ_ARENA_CHALLENGE_PLAYER_INFO;
struct VideoVsRecord;

/// The entry point of the Nine Provinces arena.
class JZArenaController : public Controller<JZArenaController, JZArenaModel> {
public:
    /// Says why while the feature is locked.
    void openJZArenaView();

    std::optional<FeatureState> getJZArenaState() const;
    /// How many teams fight at the player's dan.
    int getTeamNum() const;
    /// The line-ups of those teams.
    std::vector<Formation_Type> getFormationList(
        JZArenaDefine::FormationType kind = JZArenaDefine::FormationType::Attack) const;

    void reqJZArenaInfo();
    /// The answer opens the way into the fight. The match for the next dan names no player.
    void reqJZArenaChallengeInfo(JZArenaDefine::ChallengeType type, const PlayerId& playerId = {}, int rank = 0);
    void reqJZArenaRefreshChallenge();
    void reqJzArenaBoxGet(int index);
    void reqJZArenaHonourInfo();
    void reqJZArenaGiveThumbs(const PlayerId& playerId);
    /// The answer fires `JZArena_Update_Rank`.
    void reqJZArenaRankInfo(int dan);
    void reqJZArenaFormation(JZArenaDefine::FormationType kind, const JZArenaTeams& teams, bool fromDefenceEditor);
    /// The answer fires `JZArena_UpdateVideoList`.
    void reqJZArenaVideo(JZArenaDefine::RecordList list);
    /// The answer fires `TEAM_VIDEO_DATALIST`.
    void reqJZArenaVideoDetails(JZArenaDefine::RecordList list, const BattleId& battleNumber);
    void reqClearCD();
    /// The answer is that player's card; the player's own is refused.
    void reqPlayerInfo(const PlayerId& playerId, int dan, JZArenaDefine::CardSource source);
    void reqJZarenaDanAward(int id);

    /// The player's recorded matches.
    void onSCGetVideo(const std::vector<VideoVsRecord>& matches);

private:
    void registerSocketHandler() override;
    void onSCJzArenaChallengePlayerInfo(const SC_JZ_ARENA_CHALLENGE_PLAYER_INFO& packet);
};
