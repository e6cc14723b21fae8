/*
 * Plays the knockout matches of a tournament and handles the bets on them. `drawGroups` puts the
 * seeds in pairs, `addRound` makes matches of them and has the referee name the winners at once,
 * and `winnersOf` gives the players for the next round. `MatchState` then governs how much of a
 * settled match is shown. The battles are recorded when first asked for, with the winner already
 * fixed, and bets go from `takeBet` to `payRound` through the purse.
 */
#include "standin/Tournament.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "standin/Server.h"
#include "standin/features/Dragon.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"

namespace standin::tournament {
namespace {

// The limit for a single bet, whatever the purse holds.
constexpr Amount kMostStaked = 200;

// A person without heroes stands for the session's own player, whose team and dragon are taken
// from the session instead.
bool isOwn(const Person& person) {
    return person.heroes.empty();
}

BattleTeam teamFor(Session& session, const Person& person, Formation_Type type) {
    return isOwn(person) ? ownTeam(session, type) : teamOf(person);
}

/// As his team comes to the battle.
ChampionVsPlayerInfoVo sideOf(Session& session, const Person& person, const Person& opponent, Formation_Type type) {
    const BattleTeam team = teamFor(session, person, type);
    const Dragon dragon = isOwn(person) ? ownDragon(session) : dragonOf(person);
    ChampionVsPlayerInfoVo side{.player_id = person.id,
                                .player_name = person.name,
                                .player_head = person.head,
                                .player_lvl = person.level,
                                .player_fight = person.power,
                                .formation = team.player->fomation,
                                .odds = oddsOf(person, opponent),
                                .dragon_level = dragon.level,
                                .dragon_slot_list = dragon.slots};
    // The team may hold units of other kinds, which do not belong in the list of heroes.
    for (const BattleElement& unit : team.units)
        if (unit.type == BattleUnitKind::Hero)
            side.deploy.push_back({unit.position, unit.tid, unit.level, unit.star, unit.fashion_id});
    return side;
}

// Gives "0" before the fight. The id is the match number plus the offset, followed by the player's
// id: number 200003, offset 0 and player 77 make "20000377". A battle already recorded under that
// id is reused, so repeated calls show the same one.
BattleId battleOf(Session& session, const Match& match, const MatchState& state) {
    if (!state.isFought) return BattleId("0");
    BattleId id(fmt::format("{}{}", match.number + state.idOffset, Player(session).id()));
    if (findValue(recordedBattles(session), id)) return id;
    const Person first = personOf(session, match.first), second = personOf(session, match.second);
    // The first player stands on the left, and the battle is told who wins, so it has to agree
    // with `match.winner`.
    recordBattle(session, id,
                 {.type = state.battleType,
                  .left = teamFor(session, first, state.lineUp),
                  .right = teamFor(session, second, state.lineUp),
                  .leftWins = match.winner == match.first});
    return id;
}

// Odds are in hundredths and include the stake: 40 coins at 165 bring 66. A lost bet brings 0. The
// bet does not store its odds, so they are worked out again from both players' power.
Amount payoutOf(Session& session, const Match& match, const Bet& bet) {
    if (match.winner != bet.player) return 0;
    const int odds = oddsOf(personOf(session, match.winner), personOf(session, match.loser()));
    return rounding(static_cast<double>(bet.stake * odds) / 100);
}

}  // namespace

// Needs at least eight seeds for each group; `at` throws when there are fewer.
std::vector<PlayerId> drawGroups(const std::vector<PlayerId>& seeds, int groups) {
    constexpr int kGroupSize = 8;
    std::vector<PlayerId> players;
    for (int group = 0; group < groups; ++group)
        for (int place = 0; place < kGroupSize; ++place) {
            // Places 0 to 7 take tiers 0, 7, 1, 6, 2, 5, 3, 4, so neighbours add up to 7. With
            // four groups, place 1 of group 1 gets seed 7 * 4 + 1 = 29, counted from 0.
            const int tier = place % 2 == 0 ? place / 2 : kGroupSize - 1 - place / 2;
            players.push_back(seeds.at(tier * groups + group));
        }
    return players;
}

// The winners keep the order of the matches, which is what pairs them for the next round.
std::vector<PlayerId> winnersOf(const std::vector<Match>& matches, int round) {
    return mapped(filtered(matches, [round](const Match& match) { return match.round() == round; }), &Match::winner);
}

void addRound(Session& session, std::vector<Match>& matches, int round, const std::vector<PlayerId>& players,
              Referee* winnerOf) {
    // Neighbours meet; a last player without a partner gets no match.
    for (int place = 0; place + 1 < std::ssize(players); place += 2) {
        // The round is read back from the number, so a round must have fewer than 100,000 matches.
        // The third pair of round 2 starts at place 4 and gets 200003.
        const int number = round * kMatchesPerRound + place / 2 + 1;
        const PlayerId &first = players[place], &second = players[place + 1];
        // The winner is known from here on; `shownWinner` holds it back until the match is
        // decided.
        matches.push_back({number, first, second, winnerOf(session, number, first, second)});
    }
}

int oddsOf(const Person& person, const Person& opponent) {
    // Between 1.5 and 2.
    const double share =
        fractionOf(static_cast<double>(person.power), static_cast<double>(person.power + opponent.power));
    // Equal power gives 200 - 25 = 175. With power 300 against 200 the share is 0.6, so the
    // stronger stands at 170 and the weaker at 180.
    return 200 - roundToInt(50 * share);
}

PlayerId favouriteOf(Session& session, int number, const PlayerId& first, const PlayerId& second) {
    // Match numbers ending in 3 or 8 go to the weaker player. The rule uses no chance, so the same
    // match with the same powers ends the same way. On equal power the first wins, or the second
    // in an upset.
    const bool isUpset = number % 5 == 3;
    return (personOf(session, first).power >= personOf(session, second).power) != isUpset ? first : second;
}

bool takeBet(Purse& purse, const Match& match, const Bet& bet) {
    // The bet must name the open match and one of its two players, with a positive stake within
    // the purse and the limit, and there may be just one bet per match. A refused bet leaves the
    // purse untouched.
    const bool isTaken = match.number == bet.number && match.has(bet.player) && bet.stake > 0 &&
                         bet.stake <= std::min(purse.coins, kMostStaked) &&
                         !findBy(purse.bets, &Bet::number, bet.number);
    if (!isTaken) return false;
    // The stake is gone from now on, so a lost bet needs no further deduction in `payRound`.
    purse.coins -= bet.stake;
    purse.bets.push_back(bet);
    return true;
}

// Accepts null for when no match is at hand, and answers as if there were no bet.
PlayerId chosenIn(const Purse& purse, const Match* match) {
    const Bet* bet = match ? findBy(purse.bets, &Bet::number, match->number) : nullptr;
    return bet ? bet->player : PlayerId("0");
}

// Call this once for a round: the bets stay in the purse unmarked, and a second call would pay
// them again. `matches` must hold the match of each bet on that round, since the lookup is
// dereferenced directly.
Amount payRound(Session& session, Purse& purse, const std::vector<Match>& matches, int round) {
    Amount sum = 0;
    for (const Bet& bet : purse.bets)
        if (getRoundOfMatch(bet.number) == round)
            sum += payoutOf(session, *findBy(matches, &Match::number, bet.number), bet);
    purse.coins += sum;
    return sum;
}

ChampionVsInfoVo recordOf(Session& session, const Match& match, const MatchState& state) {
    const Person first = personOf(session, match.first), second = personOf(session, match.second);
    // Asking for a fought match's record also records its battle if that has not happened yet. The
    // second side is built with the players swapped, so that its odds are its own.
    return {match.number, battleOf(session, match, state), sideOf(session, first, second, state.lineUp),
            sideOf(session, second, first, state.lineUp), shownWinner(match, state)};
}

ChampionPlayer nameOf(Session& session, const PlayerId& id) {
    const Person person = personOf(session, id);
    return {person.id, person.name, person.head};
}

PlayerId shownWinner(const Match& match, const MatchState& state) {
    return state.isDecided ? match.winner : PlayerId("0");
}

// A match can be fought before it is decided; the log withholds the battle until then, because it
// would give the winner away.
BattleId decidedBattleOf(Session& session, const Match& match, const MatchState& state) {
    return state.isDecided ? battleOf(session, match, state) : BattleId("0");
}

ChampionGuessLog betRecordOf(Session& session, const Match& match, const Bet& bet, const MatchState& state) {
    return {.round = match.round(),
            .battle_id = decidedBattleOf(session, match, state),
            .win_player_id = shownWinner(match, state),
            .guess_player_id = bet.player,
            .champion_coin = bet.stake,
            .vs_player_1 = nameOf(session, match.first),
            .vs_player_2 = nameOf(session, match.second)};
}

ChampionTop3Entry placeOf(Session& session, int rank, const PlayerId& id) {
    const Person person = personOf(session, id);
    return {rank, person.name, person.head, person.level};
}

}  // namespace standin::tournament
