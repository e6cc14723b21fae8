/*
 * Draws the championship's rounds and answers the requests that show its brackets, fights and
 * bets. drawRound picks the players and hands them, with winnerOf as the judge, to addRound,
 * together with the match list in the session's Championship that the answers then read. A
 * knockout round takes its players from the winners of the round before, so the rounds must be
 * drawn in order. Because a match carries its winner before it is fought, stateOf works out from
 * the cup's round and stage how much of it counts as known.
 */
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/formation/FormationTables.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"
#include "standin/features/Champion.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"

// The matches of the championship: who fights whom, with what, and what the pages and logs say of it.

namespace standin {
namespace championship {
namespace {

using namespace ChampionDefine;

// The knockout rounds before round 10 are shown in four groups; from round 10 on they form a
// single bracket.
constexpr int kGroups = 4, kFinalists = 32, kFirstFinalRound = 10;
// Indexed by the round modulo six: a win in round 7 scores the second entry, 27.
constexpr std::array kScoresWon{32, 27, 35, 30, 38, 29};
constexpr Amount kScoreLost = 8;
/// Of the scored rounds.
constexpr std::array kOwnDefeats{2, 5};

// The player's own results are fixed: he loses rounds 2 and 5 and whatever he plays from round 8
// on, and wins the others. Matches between two other people go to favouriteOf.
PlayerId winnerOf(Session& session, int number, const PlayerId& first, const PlayerId& second) {
    const PlayerId own = Player(session).id();
    const int round = getRoundOfMatch(number);
    if (first == own || second == own) {
        // The comparison binds before the question mark, so this works from either side: if he
        // wins as the second player, true == false picks second, which is himself; if he loses as
        // the second, false == false picks first.
        const bool wins = round < kOwnLastRound && !contains(kOwnDefeats, round);
        return wins == (first == own) ? first : second;
    }
    return favouriteOf(session, number, first, second);
}

/// In pairs: who meets whom in that round of the knockout.
std::vector<PlayerId> playersOfRound(Session& session, int round) {
    // Needs the matches of the round before to be in the list already.
    if (round > kFirstKnockoutRound) return winnersOf(session.state<Championship>().matches, round - 1);
    // 31 others are seeded, and the player makes the 32nd.
    std::vector<PlayerId> seeds = mapped(subTable(people(), 1, kFinalists - 1), &Person::id);
    // Seeds count from one, so seed 12 goes in at index 11 and those behind him move down by one.
    seeds.insert(seeds.begin() + kOwnRank - 1, Player(session).id());
    return drawGroups(seeds, kGroups);
}

// The latest match wins, because the list is in the order of the rounds. The pointer leads into
// the session's vector, so don't keep it while a round is added.
const Match* findOwnMatch(Session& session) {
    const PlayerId own = Player(session).id();
    const Match* last = nullptr;
    for (const Match& match : session.state<Championship>().matches)
        if (match.has(own)) last = &match;
    return last;
}

// With the cup in round 6 and its stage at BATTLE, a match of round 5 is fought and decided, while
// one of round 6 is fought but still undecided. Once the cup is closed, the last round counts as
// decided too.
MatchState stateOf(const Championship& cup, const Match& match) {
    const bool isDecided = match.round() < cup.round || cup.state == State::Close;
    return {.isFought = isDecided || cup.stage == Stage::BATTLE, .isDecided = isDecided};
}

// The answers want a list, so no match becomes an empty list and a match becomes a list of one.
std::vector<ChampionVsInfoVo> recordOf(Session& session, const Match* match) {
    if (!match) return {};
    return {tournament::recordOf(session, *match, stateOf(session.state<Championship>(), *match))};
}

/// The pairings of the rounds, last one first.
std::vector<ChampionGroup> groupOf(Session& session, int firstRound, int lastRound, int group, int groups) {
    const Championship& cup = session.state<Championship>();
    ChampionGroup record;
    for (int round = firstRound; round <= lastRound; ++round) {
        // A round that isn't drawn yet leaves this empty, which makes the size zero and adds
        // nothing to the record.
        const auto matches = filtered(cup.matches, [round](const Match& match) { return match.round() == round; });
        const std::size_t size = matches.size() / groups;
        // Each group owns a run of neighbouring matches. With 16 matches in four groups the size
        // is 4, and group 2 shows places 8 to 11. This relies on the matches keeping the order in
        // which the groups were drawn.
        for (std::size_t place = group * size; place < (group + 1) * size; ++place) {
            const Match& match = matches[place];
            record.group_vs_info.push_back({match.number,
                                            shownWinner(match, stateOf(cup, match)),
                                            {nameOf(session, match.first), nameOf(session, match.second)}});
        }
    }
    std::ranges::reverse(record.group_vs_info);
    return {record};
}

void sendOwnMatches(Session& session) {
    const PlayerId own = Player(session).id();
    const Championship& cup = session.state<Championship>();
    SC_GET_MY_CHAMPION_VS_LOG answer;
    for (const Match& match : cup.matches) {
        if (!match.has(own)) continue;
        const bool hasWon = match.winner == own;
        // Worked out from the stored winner even for a match still to come; it is the isDecided
        // test below that keeps the result and the score from being told early.
        const Amount score = hasWon ? kScoresWon.at(match.round() % kScoresWon.size()) : kScoreLost;
        const auto result = hasWon ? ChampionMatchLog::Won : ChampionMatchLog::Lost;
        const MatchState state = stateOf(cup, match);
        answer.log_list.push_back({match.round(), decidedBattleOf(session, match, state),
                                   state.isDecided ? result : ChampionMatchLog::Undecided, state.isDecided ? score : 0,
                                   nameOf(session, match.first == own ? match.second : match.first)});
    }
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

void sendBets(Session& session) {
    const Championship& cup = session.state<Championship>();
    SC_GET_MY_CHAMPION_GUESS_LOG answer;
    for (const Bet& bet : cup.purse.bets) {
        // The result is dereferenced at once, so a match must stay in the list for as long as a
        // bet on it is kept.
        const Match& match = *findBy(cup.matches, &Match::number, bet.number);
        answer.log_list.push_back(betRecordOf(session, match, bet, stateOf(cup, match)));
    }
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

// Zero tells the client that no match is open for bets.
int guessNumber(Session& session) {
    const Match* match = findGuessMatch(session);
    return match ? match->number : 0;
}

void answerBracket(Script& script) {
    script.on<CS_GET_TOP_32_GROUP_INFO>([](Session& session, const CS_GET_TOP_32_GROUP_INFO& request) {
        const auto group = [&session](int index) {
            return groupOf(session, kFirstKnockoutRound, kFirstFinalRound - 1, index, kGroups);
        };
        session.send(
            SC_GET_TOP_32_GROUP_INFO{request.type, guessNumber(session), group(0), group(1), group(2), group(3)});
    });
    script.on<CS_GET_TOP_4_GROUP_INFO>([](Session& session, const CS_GET_TOP_4_GROUP_INFO& request) {
        session.send(SC_GET_TOP_4_GROUP_INFO{request.type, guessNumber(session),
                                             groupOf(session, kFirstFinalRound, kLastRound, 0, 1)});
    });
}

void answerMatches(Script& script) {
    script.on<CS_GET_MY_COMPETITION_INFO>([](Session& session, const CS_GET_MY_COMPETITION_INFO& request) {
        session.send(SC_GET_MY_COMPETITION_INFO{request.type, recordOf(session, findOwnMatch(session))});
    });
    script.on<CS_GET_MY_GUESS_VS_INFO>([](Session& session, const CS_GET_MY_GUESS_VS_INFO& request) {
        session.send(SC_GET_MY_GUESS_VS_INFO{request.type, recordOf(session, findGuessMatch(session))});
    });
    script.on<CS_GET_CHAMPION_VS_INFO>([](Session& session, const CS_GET_CHAMPION_VS_INFO& request) {
        // An unknown number finds null, which recordOf turns into an empty list.
        const Match* match = findBy(session.state<Championship>().matches, &Match::number, request.battle_number);
        session.send(SC_GET_CHAMPION_VS_INFO{request.type, recordOf(session, match)});
    });
}

}  // namespace

void drawRound(Session& session, int round) {
    std::vector<PlayerId> players;
    if (round < kFirstKnockoutRound) {
        // Shifts the opponents by seven places a round and wraps at the end of the list: in round
        // 1 the places 11, 0 and 3 become 18, 7 and 10, in round 2 they become 25, 14 and 17.
        const auto at = [round](int place) { return people().at((place + 7 * round) % people().size()).id; };
        players = {Player(session).id(), at(11), at(0), at(3)};
    } else {
        players = playersOfRound(session, round);
    }
    addRound(session, session.state<Championship>().matches, round, players, &winnerOf);
}

// Takes the first match of the current round in which the player doesn't fight himself, so he
// can't bet on his own. It is null while the current round has no such match.
const Match* findGuessMatch(Session& session) {
    const Championship& cup = session.state<Championship>();
    return findIf(cup.matches,
                  [&](const Match& match) { return match.round() == cup.round && !match.has(Player(session).id()); });
}

}  // namespace championship

void registerChampionMatches(Script& script) {
    championship::answerMatches(script);
    championship::answerBracket(script);
    script.on<CS_GET_MY_CHAMPION_VS_LOG>([](Session& session, const auto&) { championship::sendOwnMatches(session); });
    script.on<CS_GET_MY_CHAMPION_GUESS_LOG>([](Session& session, const auto&) { championship::sendBets(session); });
}

}  // namespace standin
