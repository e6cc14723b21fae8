#pragma once

#include "core/utils/ServerClock.h"
#include "package/uncommonstep/KingUncommonProtocol.h"

/// Where the player stands in the king tier, with the opponents on offer.
class KingMatchVo {
public:
    /// `mayChallenge` is false for a player who cannot use the challenges that are left, and needs no red dot for them.
    void parseServerData(const SC_GET_PLAYER_ZZDWS_INFO& info, bool mayChallenge);
    void updatePlayerList(std::vector<KingPlayerVo> players);
    void updateBattleTimes(int challenges, int bought);
    void refreshRedInfo(std::vector<KingRedKind> kinds) { _redKinds = std::move(kinds); }
    void updateThumbsRed(int left);

    /// 0 for none.
    int getRank() const { return _info.rank; }
    /// When the challenges begin and end.
    Timestamp getOpenTime() const;
    Timestamp getEndTimeStamp() const { return _info.end_time; }
    int getChallengeCount() const { return _info.challenge_count; }
    int getBuyCount() const { return _info.buy_count; }
    /// By rank.
    const std::vector<KingPlayerVo>& getPlayerList() const { return _info.players; }

    bool getRedDoc() const { return !_redKinds.empty(); }
    bool getGiveThumbsRedDoc() const;

private:
    static constexpr int kThumbsUpsPerDay = 3;

    bool isChallengeTime() const;
    void updateRedDoc(int count, KingRedKind kind);

    SC_GET_PLAYER_ZZDWS_INFO _info;
    std::vector<KingRedKind> _redKinds;
    int _thumbsUps = kThumbsUpsPerDay;
};
