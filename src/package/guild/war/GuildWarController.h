#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"
#include "package/common/GameTypes.h"

class GuildWarModel;
enum class GuildWarLogType;
struct BattleResult;
struct SC_CHALLENGE_FOE_GUILD;
struct SC_CROSS_GUILD_BATTLE_STATE;
struct SC_GET_GUILD_BATTLE_INFO;
struct SC_GET_GUILD_BATTLE_LOG;
struct SC_GET_MY_GUILD_BATTLE_INFO;
struct SC_OPEN_GUILD_BATTLE_BOX;
struct SC_RED_LIST;

/// The entry point of the guild war, which pairs the player's guild with one of another server. The members stand as
/// towers on a map, and each may challenge some of the foe's.
class GuildWarController : public Controller<GuildWarController, GuildWarModel> {
public:
    /// The map.
    void openGuildWarView();
    void openBattleGuildWarSuccView(const BattleResult& result);
    std::optional<FeatureState> getGuildWarState() const;

    void reqGetGuildBattleInfo();
    // The answers to those below open a screen, or redraw it.
    void reqGetGuildBattleMatchList();
    void reqGetFoeGuildBattleInfo(const PlayerId& playerId);
    void reqGetMyGuildBattleInfo(const PlayerId& playerId);
    void reqGetGuildBattleRank();
    /// The player has then seen what is new in the logs.
    void reqGetGuildBattleLog(GuildWarLogType type);
    /// There are boxes once the war is decided; before that, and afterwards, an empty list opens at once.
    void reqGetGuildBattleBox();
    void reqOpenGuildBattleBox(int boxId);
    /// Refused outside the fight. The level is 1 to 3, or 0 for a ruin.
    void reqChallengeFoeGuild(const PlayerId& playerId, int level);

private:
    void registerSocketHandler() override;
    void disconnect() override;

    void onSCCrossGuildBattleState(const SC_CROSS_GUILD_BATTLE_STATE& packet);
    void onSCGetGuildBattleInfo(const SC_GET_GUILD_BATTLE_INFO& packet);
    void onSCGetMyGuildBattleInfo(const SC_GET_MY_GUILD_BATTLE_INFO& packet);
    void onSCGetGuildBattleLog(const SC_GET_GUILD_BATTLE_LOG& packet);
    void onSCChallengeFoeGuild(const SC_CHALLENGE_FOE_GUILD& packet);
    void onSCOpenGuildBattleBox(const SC_OPEN_GUILD_BATTLE_BOX& packet);
    void onSCRedList(const SC_RED_LIST& packet);
};
