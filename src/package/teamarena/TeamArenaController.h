#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/teamarena/model/TeamArenaDefine.h"

class TeamArenaModel;
enum class TeamHallTab;
struct SC_GET_TEAM_ARENA_INFO;

/// How a team lets players in: two places in the lists of `TeamArenaRules`, from 1 on, and whether its leader agrees to
/// each.
struct TeamConditions {
    int fightIndex = 1, levelIndex = 1;
    bool verify = false;
};

/// The entry point of the team league.
class TeamArenaController : public Controller<TeamArenaController, TeamArenaModel> {
public:
    /// Says why while the feature is locked.
    void openTeamArenaView();
    void openTeamHallView(TeamHallTab tab);
    void openWarReportView();

    std::optional<FeatureState> getTeamArenaState() const;

    /// The answer fires `Update_TeamArena_List`, as those of the pages and searches do.
    void reqTeamArenaInfo(TeamArenaDefine::TeamArena_Info_Type type);
    void reqTeamArenaPageInfo(TeamArenaDefine::TeamArena_Info_Type type, int page);

    void reqCreateTeam(const std::string& name, const TeamConditions& conditions);
    void reqModifyTeamName(const std::string& name);
    void reqModifyTeamCondition(const TeamConditions& conditions);
    void reqTransferLeader(const PlayerId& playerId);
    void reqKickOffTeam(const PlayerId& playerId);
    void reqLeaveTeam();
    /// Signs the team up, or withdraws it.
    void reqSignBattle();

    void reqSearchTeam(const std::string& name);
    void reqApplyTeam(const ArenaTeamId& team);
    /// Applies for a place in a team that has invited players in the chat.
    void reqJoinTeam(const ArenaTeamId& team);
    void reqAgreeTeam(bool agrees, const PlayerId& playerId);
    void reqSearchPlayer(const std::string& name);
    void reqInvitePlayer(const PlayerId& playerId);
    /// Invite everybody, by a message in the chat.
    void reqInviteWorld();
    void reqInviteGuild();
    void reqAgreeInvite(bool agrees, const ArenaTeamId& team);
    void reqClearInvite();

    /// Who fights first, second and third, and whose line-up stays hidden.
    void reqFormationPos(const std::array<PlayerId, TeamArenaDefine::kTeamSize>& order, const PlayerId& hidden);
    void reqReqBattle(const ArenaTeamId& opponent);
    void reqGetZhlsAward(int challengeNum);

private:
    void registerSocketHandler() override;
    void addAllGlobalEventHandler() override;
    void onSCGetTeamArenaInfo(const SC_GET_TEAM_ARENA_INFO& packet);
    void onSCTeamArenaJoinTeam();
    void goToShop();
};
