#pragma once

#include <set>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/common/RankBands.h"
#include "package/props/PropsDefine.h"
#include "package/teamarena/model/vo/TeamArenaVo.h"

/// An award for a number of challenges.
struct TeamArenaAward {
    int id = 0, challenge_num = 0;
    ItemCounts awards;
    ITEM_AWARD_STATE state{};
};

/// The state and rules of the team league. Each change fires its event, and `Update_TeamArena_Red` where it may move
/// the red dot.
class TeamArenaModel : public BaseModel {
public:
    void updateStage(TeamArenaDefine::Stage stage, Timestamp end);
    void updateMyTeam(const TeamArenaVo& team);
    void updateReceiveInviteList(std::vector<TeamArenaVo> teams);
    void updateApplyList(std::vector<TeamArenaPlayerInfoVo> players);
    void updateAttrValue(const std::vector<TeamArenaAttr>& attrs);
    void updateAwardData(const std::vector<ITEM_AWARD_STATE>& states);
    void leaveTeam();

    void removeInviteTeamId(const ArenaTeamId& teamId);
    void removeApplyPlayer(const PlayerId& playerId);
    void clearInviteList() { updateReceiveInviteList({}); }
    void clearApplyList() { updateApplyList({}); }
    /// The screens that show these lists clear the flags.
    void setReceiveInviteRed(bool isRed);
    void setApplyRed(bool isRed);

    /// The teams to which the player applied since the main screen was opened.
    void setApplyTeam(const ArenaTeamId& teamId) { _appliedTeams.insert(teamId); }
    bool getIsApplyTeam(const ArenaTeamId& teamId) const { return _appliedTeams.contains(teamId); }
    void resetApplyTeamList() { _appliedTeams.clear(); }

    TeamArenaDefine::Stage getStage() const { return _stage; }
    bool getIsBattleStage() const { return _stage == TeamArenaDefine::Stage::Challenge; }
    /// Until the end of the stage.
    Seconds getTimeLeft() const;

    /// Without an id while the player has no team.
    const TeamArenaVo& getMyTeamVo() const { return _myTeam; }
    bool getHasTeam() const { return !_myTeam.team_id.value.empty(); }
    bool getIsLeader() const;
    bool getIsSign() const { return _myTeam.getIsSign(); }

    const std::vector<TeamArenaVo>& getInviteList() const { return _inviteList; }
    const std::vector<TeamArenaPlayerInfoVo>& getApplyList() const { return _applyList; }
    bool getReceiveInviteRed() const { return _inviteRed; }
    bool getApplyRed() const { return _applyRed; }

    /// Claimable ones first, claimed ones last. Empty until their states have come.
    std::vector<TeamArenaAward> getAwardList() const;
    bool getHasAward() const { return _hasAward.value_or(false); }
    static std::vector<RankAwardCfg> getAwardCfgList();
    static ItemCounts getRankAwardList(int rank);

    bool getNotTeamRed() const { return _stage != TeamArenaDefine::Stage::End && !getHasTeam(); }
    static bool getHasNewVideo();
    bool getTeamArenaRed() const;
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const { return _stage != TeamArenaDefine::Stage::End; }
    std::string getUITimeStr() const;

    /// Whether the player wants to see results alone.
    static bool getIsSkipBattle();
    static void updateSkipState(bool skips);

private:
    TeamArenaDefine::Stage _stage{};
    Timestamp _timestamp = 0;
    TeamArenaVo _myTeam;
    std::vector<TeamArenaVo> _inviteList;
    std::vector<TeamArenaPlayerInfoVo> _applyList;
    bool _inviteRed = false, _applyRed = false;
    std::vector<TeamArenaAward> _awardList;
    std::optional<bool> _hasAward;
    std::set<ArenaTeamId> _appliedTeams;
};
