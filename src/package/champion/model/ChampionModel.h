#pragma once

#include "core/mvc/BaseModel.h"
#include "package/champion/ChampionProtocol.h"
#include "package/champion/model/Tournament.h"

/// The championship's schedule, as the server last told it.
class ChampionModel : public BaseModel, public Tournament {
public:
    void paraseChampionBaseInfo(const SC_GET_CHAMPION_BASE_INFO& info);
    void updateChampionState(const SC_UPDATE_CHAMPION_STATE& update);
    /// Invites the player when bets open, unless he is there already.
    void udateChampionStage(const SC_UPDATE_CHAMPION_STAGE& update);
    void updateMyGuessCoin(const SC_GET_MY_GUESS_COIN& coins);
    /// Of a player in the hall.
    void setWorshipCount(const PlayerId& playerId, Amount count);

    State getState() const override { return _info.state; }
    Timestamp getTimeStamp() const override { return _info.timestamp; }
    Stage getStage() const override { return _info.stage; }
    Timestamp getStageTimestamp() const override { return _info.stage_timestamp; }
    int getRound() const override { return _info.round; }
    Amount getGuessCoin() const override { return _coins.guessCoin; }
    const PlayerId& getGuessPlayerId() const override { return _coins.guessPlayerId; }

    /// 0 for none.
    int getNowRank() const { return _info.now_rank; }
    int getHistoryRank() const { return _info.history_rank; }
    Timestamp getBeginTime() const { return _info.begin_time; }
    Timestamp getEndTime() const { return _info.end_time; }
    /// The best of the last championship, in order.
    const std::vector<ChampionHallEntry>& getRankList() const { return _info.rank_list; }

    std::string getRoundName(int round) const override;
    std::string getMatchTitle() const override;
    std::string getStageTitle() const override;
    std::string getStateTitle() const;

private:
    SC_GET_CHAMPION_BASE_INFO _info;
    SC_GET_MY_GUESS_COIN _coins{.guessPlayerId = PlayerId("0")};
};
