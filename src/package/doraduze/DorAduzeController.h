#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/doraduze/DorAduzeScreens.h"

class DorAduzeModel;
struct SC_GET_HZ_BATTLE_INFO_BY_NUM;
struct SC_GET_HZ_COIN;
struct SC_GET_HZ_HAPPY_ENCOUNTER_REWARD;
struct SC_GET_HZ_STAGE;
struct SC_HZ_JOIN_TEAM;
struct SC_PUSH_HZ_STAGE;
struct SC_UPDATE_HZ_GUESS_STAGE;

/// The entry point of the Doraduze war.
class DorAduzeController : public Controller<DorAduzeController, DorAduzeModel> {
public:
    /// Tells why, while the war is closed to the player.
    void openDorAduzeView();
    void openDorAduzeShopView();
    void openDorAduzeSituation(int route, DorAduzeDefine::SituationTab tab = DorAduzeDefine::SituationTab::Fights);
    void openDorAduzeCampView(int route);
    void openDorAduzeWarDetailsView(const DorAduzeBattleInfoVo& fight);
    void openDorAduzeGuessView(DorAduzeDefine::GuessTab tab = DorAduzeDefine::GuessTab::Kills);
    void openDorAduzeGuessLogView();
    void openDorAduzeReportView(const ChampionReport& report);
    void openDorAduzeTripsView();
    void openDorAduzeGuessBetView(const DorAduzeGuessBetArgs& args);
    /// Another player, met in the war.
    void openDorAduzePlayerInfoView(const SC_GET_PLAYER_INFO& player);
    void openDorAduzeStrategyView();
    void openDorAduzeAchievementView();

    std::optional<FeatureState> getDorAduzeState() const;
    /// Until the player has seen the way to the strategy, once on each device.
    bool getIsFirstOpen() const;
    void setFirstOpenState();

    /// The answer opens the schedule.
    void reqSchedule();
    void reqStateInfo();
    void reqSign();
    void reqTeamInfo(int route);
    void reqTeamPageInfo(int route, int page);
    /// Route 0 takes the player's troop off.
    void reqJoinTeam(int route);
    void reqBattleInfoByTroop(int route);
    void reqVsListByPage(int route, int page);
    void reqSurplusPlayerListByPage(int route, int page);
    /// The answer opens the fight, with that player on the left.
    void reqBattleInfoByNum(int battleNumber, const PlayerId& player);
    void reqHistoryHzBattleInfoByTroop(int route);
    void reqHistoryByPage(int route, int page);
    void reqPlayerKillList();
    void reqKillListByPage(int page);
    void reqGuessInfo();
    void reqMyGuessCoin();
    void reqPlayerGuess(int battleNumber, Amount coins, const PlayerId& player);
    void reqGuessLog();
    void reqHappyEncounterLog();
    void reqHzHappyEncounterReward();
    /// Opens the report of a fight.
    void reqReport(const BattleId& battle);

private:
    void registerSocketHandler() override;
    void registerStageHandlers();

    void onSCPushHzStage(const SC_PUSH_HZ_STAGE& packet);
    void onSCGetHzStage(const SC_GET_HZ_STAGE& packet);
    void onSCHzJoinTeam(const SC_HZ_JOIN_TEAM& packet);
    void onSCGetHzBattleInfoByNum(const SC_GET_HZ_BATTLE_INFO_BY_NUM& packet);
    void onSCUpdateHzGuessStage(const SC_UPDATE_HZ_GUESS_STAGE& packet);
    void onSCGetHzCoin(const SC_GET_HZ_COIN& packet);
    void onSCGetHzHappyEncounterReward(const SC_GET_HZ_HAPPY_ENCOUNTER_REWARD& packet);

    void inviteToGuess();
};
