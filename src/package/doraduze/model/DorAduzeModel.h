#pragma once

#include <optional>
#include <set>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/doraduze/DorAduzeProtocol.h"

/// The war as it stands for this player.
struct DorAduzeVo {
    using Stage = DorAduzeDefine::Stage;

    Stage stage = Stage::NotOpen;
    /// When the stage ends.
    Timestamp timestamp = 0;
    bool isSign = false;
    /// 0 when no opponent was found.
    int vsServerId = 0;
    /// The route of the player's troop, or `kNoRoute`.
    int joinTeamId = DorAduzeDefine::kNoRoute;
    Timestamp marchStartTime = 0, battleStartTime = 0;

    bool is(Stage other) const { return stage == other; }
    /// The routes are fought over, or have been.
    bool isFought() const { return stage >= Stage::Battle; }
    bool getIsOpen() const { return stage != Stage::NotOpen && stage != Stage::End; }
    bool getIsJoinTeam() const { return joinTeamId != DorAduzeDefine::kNoRoute; }
};

/// The state and rules of the Doraduze war, which two servers fight on three routes.
class DorAduzeModel : public BaseModel {
public:
    using Stage = DorAduzeDefine::Stage;
    using GuessStage = DorAduzeDefine::DorAduze_Battle_Stage;
    using RedId = DorAduzeDefine::RED_ID;

    // Each announces the change.
    void parseDorAduzeServerData(const SC_PUSH_HZ_STAGE& packet);
    void parseDorAduzeScheduleData(const SC_GET_HZ_STAGE& packet);
    void updateSignUpStageInfo(const SC_GET_HZ_SIGN_UP_STAGE_INFO& packet);
    void updateMatchStageInfo(const SC_GET_HZ_MATCH_STAGE_INFO& packet);
    void updatePrepareStageInfo(const SC_GET_HZ_PREPARE_STAGE_INFO& packet);
    void updateMarchStageInfo(const SC_GET_HZ_MARCH_STAGE_INFO& packet);
    void updateBattleStageInfo(const SC_GET_HZ_BATTLE_STAGE_INFO& packet);
    /// Adds to the reminders that stand already.
    void updateRedList(const std::vector<RedId>& ids);
    void updateRed(RedId id, bool isSet);
    void updateGuessStage(const SC_UPDATE_HZ_GUESS_STAGE& packet);
    void updateGuessPlayer(const SC_GET_HZ_MY_GUESS_COIN& packet);
    /// Announces nothing.
    void updateJoinTeamId(int route) { _war.joinTeamId = route; }

    const DorAduzeVo& getDorAduzeVo() const { return _war; }
    /// None until the player has asked for it.
    const std::optional<SC_GET_HZ_STAGE>& getScheduleVo() const { return _schedule; }
    bool getIsRed(RedId id) const { return _reds.contains(id); }

    /// The player's own.
    int getServerId() const;
    std::string getServerName(int serverId) const;
    std::string getServerName() const { return getServerName(getServerId()); }
    /// Also for an opponent that is no real server.
    std::string getVsServerName(int serverId) const;
    std::string getVsServerName() const { return getVsServerName(_war.vsServerId); }
    /// Whether no opponent was found.
    bool getIsEmptyVs() const { return _war.stage > Stage::Match && _war.vsServerId == 0; }

    /// The player has yet to choose a route.
    bool getFormationRed() const { return _war.is(Stage::Prepare) && getIsRed(RedId::No_JoinTeam); }
    /// What the troop found on its march waits for the player, even after the war.
    bool getHaveTripsAward() const { return _war.stage >= Stage::March && getIsRed(RedId::Trips_Award); }

    bool getIsGuessState() const { return _guess.stage == GuessStage::GUESS; }
    /// Also true while the server has not told.
    bool getIsHaveGuessPlayer() const { return _coins.player_id.value != "0"; }
    Amount getGuessCoin() const { return _coins.num; }

    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const { return _war.is(Stage::March) || _war.is(Stage::Battle); }
    std::string getUITimeStr() const;

    /// Whether the war has started and not ended.
    bool getDorAduzeIsOpen() const { return _war.getIsOpen(); }
    /// Whether the war waits for something that the player can do.
    bool getDorAduzeRed() const;

private:
    DorAduzeVo _war;
    std::optional<SC_GET_HZ_STAGE> _schedule;
    std::set<RedId> _reds;
    SC_UPDATE_HZ_GUESS_STAGE _guess;
    SC_GET_HZ_MY_GUESS_COIN _coins;
};
