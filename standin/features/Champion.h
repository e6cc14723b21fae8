#pragma once

#include "package/champion/ChampionProtocol.h"
#include "standin/Tournament.h"

// The championship of an account, which its two files share: its course, and its matches.
namespace standin::championship {

using namespace tournament;

using State = ChampionDefine::Champion_State;
using Stage = ChampionDefine::Champion_Battle_Stage;

/// The round of the knockout in which the player is beaten, and his place among all.
inline constexpr int kOwnLastRound = 8, kOwnRank = 12;

struct Championship {
    State state = State::Not;
    Stage stage = Stage::Close;
    int round = 0;
    std::int64_t stageEnd = 0, begin = 0, end = 0;
    std::vector<Match> matches;
    Purse purse{.coins = 460};
    std::map<PlayerId, Amount> worship;
    /// The first three of the last championship.
    std::vector<PlayerId> winners;
};

/// Who meets whom, and who will win.
void drawRound(Session& session, int round);
/// The match of the round that is open for bets, or null.
const Match* findGuessMatch(Session& session);

}  // namespace standin::championship
