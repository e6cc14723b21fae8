#pragma once

#include "package/champion/ChampionProtocol.h"
#include "standin/People.h"

// The championship of an account, which its two files share: its course, and its matches.
namespace standin {
class Session;
}

namespace standin::championship {

using State = ChampionDefine::Champion_State;
using Stage = ChampionDefine::Champion_Battle_Stage;

/// The round of the knockout in which the player is beaten, and his place among all.
inline constexpr int kOwnLastRound = 8, kOwnRank = 12;

struct Match {
    int number = 0;
    PlayerId first, second, winner;

    int round() const { return getRoundOfMatch(number); }
    bool has(const PlayerId& player) const { return first == player || second == player; }
};

struct Bet {
    int number = 0;
    PlayerId player;
    Amount stake = 0, payout = 0;
};

struct Championship {
    State state = State::Not;
    Stage stage = Stage::Close;
    int round = 0;
    std::int64_t stageEnd = 0, begin = 0, end = 0;
    Amount coins = 460;
    std::vector<Match> matches;
    std::vector<Bet> bets;
    std::map<PlayerId, Amount> worship;
};

/// Also for the player himself, who has no heroes there.
Person competitor(Session& session, const PlayerId& id);
/// Who meets whom, and who will win.
void drawRound(Session& session, int round);
/// The match of the round that is open for bets, or null.
const Match* findGuessMatch(Session& session);
/// Of a bet on the first; the less the stronger he is.
int oddsOf(const Person& person, const Person& opponent);

}  // namespace standin::championship
