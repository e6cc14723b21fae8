#pragma once

#include "package/champion/ChampionRecords.h"
#include "package/formation/model/FormationDefine.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"

// The matches of the championship and of the king tier's knockout: who meets whom and with what, the battle between
// them, and the bets.
namespace standin::tournament {

inline constexpr int kMatchesPerRound = 100'000;

struct Match {
    int number = 0;
    PlayerId first, second, winner;

    int round() const { return getRoundOfMatch(number); }
    bool has(const PlayerId& player) const { return first == player || second == player; }
    const PlayerId& loser() const { return winner == first ? second : first; }
};

/// Who meets whom at first, in pairs: in each group of eight the best meets the weakest. The seeds are in order.
std::vector<PlayerId> drawGroups(const std::vector<PlayerId>& seeds, int groups);
/// In pairs too: those of the next round.
std::vector<PlayerId> winnersOf(const std::vector<Match>& matches, int round);
using Referee = PlayerId(Session& session, int number, const PlayerId& first, const PlayerId& second);
void addRound(Session& session, std::vector<Match>& matches, int round, const std::vector<PlayerId>& players,
              Referee* winnerOf);

struct Bet {
    int number = 0;
    PlayerId player;
    Amount stake = 0;
};

/// The coins that the player bets, and on whom.
struct Purse {
    Amount coins = 0;
    std::vector<Bet> bets;
};

/// How far a match has come, and how its tournament fights.
struct MatchState {
    bool isFought = false, isDecided = false;
    BATTLE_TYPE battleType = BATTLE_TYPE::Chamption;
    Formation_Type lineUp = Formation_Type::Championships;
    /// Keeps the battles of the tournaments apart.
    int idOffset = 0;
};

/// Of a bet on the first; the less the stronger he is.
int oddsOf(const Person& person, const Person& opponent);
/// The stronger one, but for some surprises.
PlayerId favouriteOf(Session& session, int number, const PlayerId& first, const PlayerId& second);

/// Refuses what the client should not have sent. `match` is the one that is open for bets.
bool takeBet(Purse& purse, const Match& match, const Bet& bet);
/// On whom the player has bet there; "0" for nobody.
PlayerId chosenIn(const Purse& purse, const Match* match);
/// For the bets of a round that is over. Gives what they have brought.
Amount payRound(Session& session, Purse& purse, const std::vector<Match>& matches, int round);

ChampionVsInfoVo recordOf(Session& session, const Match& match, const MatchState& state);
ChampionPlayer nameOf(Session& session, const PlayerId& id);
PlayerId shownWinner(const Match& match, const MatchState& state);
/// None for the logs until the match is decided.
BattleId decidedBattleOf(Session& session, const Match& match, const MatchState& state);
ChampionGuessLog betRecordOf(Session& session, const Match& match, const Bet& bet, const MatchState& state);
ChampionTop3Entry placeOf(Session& session, int rank, const PlayerId& id);

}  // namespace standin::tournament
