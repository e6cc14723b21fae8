#pragma once

#include "core/mvc/BaseController.h"

class MergeServerModel;
enum class GuildWarLogType;
struct BattleResult;
struct MergeDefender;
struct SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER;
struct SC_GET_MERGE_BATTLE_PLAYER_BASE;
struct SC_GET_MERGE_BATTLE_POS_INFO;
struct SC_GET_MERGE_BATTLE_SERVER_LIST;
struct SC_GET_MERGE_BATTLE_STATE;
struct SC_MERGE_BATTLE_RED_LIST;
struct SC_UPDATE_MERGE_BATTLE_POS_STATE;

/// The entry point of the merge-server battle: servers that are about to be merged fight their way to their partners,
/// city by city.
class MergeServerController : public Controller<MergeServerController, MergeServerModel> {
public:
    /// The map of the servers, or the player's fight while one runs.
    void openMergeView();
    void openMergeShop();
    void openBattleMergeServerSuccView(const BattleResult& result);
    /// The player's own.
    int getServerId() const;

    void reqMergeServerList();
    void reqMergeServerLineInfo(int partnerId);
    void reqGetMergeServerBaseInfo();
    /// The answer opens a screen, as those to the following do. Refused while the city before it is not taken.
    void reqMergeBattlePosInfo(int partnerId, int city);
    void reqGetMergeBattleLog(GuildWarLogType type);
    void reqMergeServerRank();
    void reqGetMergeBattlePlayerDefenceInfo(int recordServerId, int city, int place);
    // The answers to these are events.
    void reqGetMergeBattlePlayerInfo(const MergeDefender& defender, int city);
    void reqGetMergeBattleLinkRank();

private:
    void registerSocketHandler() override;

    void onSCGetMergeBattleState(const SC_GET_MERGE_BATTLE_STATE& packet);
    void onSCGetMergeBattleServerList(const SC_GET_MERGE_BATTLE_SERVER_LIST& packet);
    void onSCGetMergeBattleLineInfoByServer(const SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER& packet);
    void onSCUpdateMergeBattlePosState(const SC_UPDATE_MERGE_BATTLE_POS_STATE& packet);
    void onSCGetMergeBattlePlayerBase(const SC_GET_MERGE_BATTLE_PLAYER_BASE& packet);
    void onSCMergeBattleRedList(const SC_MERGE_BATTLE_RED_LIST& packet);
    void onSCGetMergeBattlePosInfo(const SC_GET_MERGE_BATTLE_POS_INFO& packet);
};
