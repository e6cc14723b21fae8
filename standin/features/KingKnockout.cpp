/*
 * Plays a seven-round knockout as a chain of timed stages, with the player in the bracket and free
 * to bet on a match of others. step makes the changes: it draws rounds, pays bets and notes the
 * time, but sends nothing to the player, which is left to its callers. The heartbeat moves on when
 * a stage has run out, and enterKnockoutRound jumps to a round by repeating the same steps.
 * Winners are settled as a round is drawn, so the pages ask stateOf what may be shown yet. Matches
 * and bets share one Knockout per session and are reset together.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/champion/ChampionProtocol.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/KingUncommonProtocol.h"
#include "standin/Server.h"
#include "standin/Tournament.h"
#include "standin/features/Chat.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"
#include "standin/features/UncommonStep.h"

// The knockout of the king tier's best: its stages, which the game master may cut short, its matches, and the bets.

namespace standin {
namespace {

using namespace tournament;
using Stage = ChampionDefine::Champion_Battle_Stage;
using GroupType = UncommonChampionGroupType;

constexpr std::int64_t kStageSeconds = 300;
// Sixteen groups of eight make 128 seats, which seven halvings bring down to one winner.
constexpr int kRounds = 7, kGroups = 16, kGroupSize = 8;
/// Among all who take part. He is beaten in the second part of the bracket.
constexpr int kOwnSeed = 20, kOwnLastRound = 5;
/// Whoever meets one of these has a bye.
constexpr std::array kFreeSeeds{116, 127};
constexpr int kFirstStranger = 7051;
/// What the players shout as a stage begins.
constexpr std::array kComments{"Here we go #30", "My coins are on {0} #31", "Show them, {0}! #33"};

// A stageBegin of 0 means that no step has been made yet, which announceKnockout relies on.
// Resetting the whole value also brings back a purse of 300 coins.
struct Knockout {
    Stage stage = Stage::Close;
    int round = 0;
    std::int64_t stageBegin = 0;
    std::vector<Match> matches;
    Purse purse{.coins = 300};
};

bool isRunning(Stage stage) {
    return stage == Stage::READY || stage == Stage::GUESS || stage == Stage::BATTLE;
}

// Tells how much of a match is public. In the battle stage of round 3, matches of rounds 1 and 2
// are decided, while those of round 3 are fought but undecided. The final has no later round to
// decide it, so ACTIVITY_END does.
MatchState stateOf(const Knockout& knockout, const Match& match) {
    const bool isDecided = match.round() < knockout.round || knockout.stage == Stage::ACTIVITY_END;
    return {.isFought = isDecided || knockout.stage == Stage::BATTLE,
            .isDecided = isDecided,
            .battleType = BATTLE_TYPE::KingUncommonStep,
            .lineUp = Formation_Type::KingUncommonType,
            .idOffset = ChampionDefine::kLastRound * kMatchesPerRound};
}

// The draw.

std::vector<PlayerId> firstPlayers(Session& session) {
    std::vector<Person> all = people();
    // Strangers with ids from 7051 upwards fill the field when there are fewer than 128 people.
    for (int number = kFirstStranger; std::ssize(all) < std::ptrdiff_t{kGroups} * kGroupSize; ++number)
        all.push_back(personOf(PlayerId(std::to_string(number))));
    // Sorting comes before the player is inserted, so his seat is 20 whatever his power, and
    // everyone from there on moves down by one. The free seats are set last because the insertion
    // would shift them.
    sortByDescending(all, &Person::power);
    std::vector<PlayerId> seeds = mapped(all, &Person::id);
    seeds.insert(seeds.begin() + kOwnSeed, Player(session).id());
    for (const int seed : kFreeSeeds) seeds.at(seed) = PlayerId("0");

    return drawGroups(seeds, kGroups);
}

// Settles a match as it is drawn. An empty seat loses to anyone, matches between others go to
// favouriteOf, and the player wins until round 5.
PlayerId winnerOf(Session& session, int number, const PlayerId& first, const PlayerId& second) {
    if (!first || !second) return first ? first : second;
    const PlayerId own = Player(session).id();
    if (first != own && second != own) return favouriteOf(session, number, first, second);
    const bool wins = getRoundOfMatch(number) < kOwnLastRound;
    // Comparing the two truths covers both seats: if the player wins and sits second, true ==
    // false picks second; if he loses from there, false == false picks first.
    return wins == (first == own) ? first : second;
}

// Rounds must be drawn in order, since each one after the first takes its players from the winners
// of the round before.
void drawRound(Session& session, int round) {
    std::vector<Match>& matches = session.state<Knockout>().matches;
    addRound(session, matches, round, round == 1 ? firstPlayers(session) : winnersOf(matches, round - 1), &winnerOf);
}

const Match* findOwnMatch(Session& session) {
    const Knockout& knockout = session.state<Knockout>();
    return findIf(knockout.matches, [&](const Match& match) {
        return match.round() == knockout.round && match.has(Player(session).id());
    });
}

/// The match of the round that is open for bets, or null.
const Match* findGuessMatch(Session& session) {
    const Knockout& knockout = session.state<Knockout>();
    if (!isRunning(knockout.stage)) return nullptr;
    // The first match with two players and without the session's own player is taken, so the whole
    // round offers the same one for bets, comments and the bracket.
    return findIf(knockout.matches, [&](const Match& match) {
        return match.round() == knockout.round && match.first && match.second && !match.has(Player(session).id());
    });
}

// The stages.

std::int64_t lengthOf(Stage stage) {
    return stage == Stage::ACTIVITY_MATCH || stage == Stage::ACTIVITY_PREPARE ? 2 * kStageSeconds : kStageSeconds;
}

/// The day ends when it suits the stage, so that its countdown always runs.
std::int64_t dayEndOf(Stage stage, std::int64_t begin) {
    constexpr std::int64_t kDrawn = kHour / 2, kBegin = 20 * kHour + 300, kEnd = 20 * kHour + 2400;
    // Finds the day end for which the clock shows timeOfDay once the given seconds have passed. In
    // ACTIVITY_PREPARE that is 20:05 after 600 seconds: begin + 600 + 86400 - 72300, or begin +
    // 14700.
    const auto endingIn = [begin](std::int64_t seconds, std::int64_t timeOfDay) {
        return begin + seconds + kDay - timeOfDay;
    };
    switch (stage) {
        case Stage::ACTIVITY_MATCH: return endingIn(lengthOf(stage), kDrawn);
        case Stage::ACTIVITY_PREPARE: return endingIn(lengthOf(stage), kBegin);
        case Stage::ACTIVITY_END: return begin + kHour;
        case Stage::Close: return begin + 2 * kDay;
        default: return endingIn(5 * kStageSeconds, kEnd);
    }
}

void sendCoins(Session& session) {
    const Purse& purse = session.state<Knockout>().purse;
    session.send(SC_GET_MY_ZZ_GUESS_COIN{purse.coins, chosenIn(purse, findGuessMatch(session))});
}

void sendStage(Session& session) {
    const Knockout& knockout = session.state<Knockout>();
    // A new round has nobody to bet on yet.
    sendCoins(session);
    // Both times count from stageBegin, so this must follow the step that sets it.
    session.send(SC_ZZ_CHAMPION_STAGE_INFO{knockout.stage, knockout.round,
                                           knockout.stageBegin + lengthOf(knockout.stage),
                                           dayEndOf(knockout.stage, knockout.stageBegin)});
}

void comment(Session& session) {
    const Knockout& knockout = session.state<Knockout>();
    const Match* match = findGuessMatch(session);
    if (!match) return;
    // The texts are indexed by the distance from READY, so READY, GUESS and BATTLE must follow one
    // another in the enum. Other stages do not get here, because findGuessMatch returns null for
    // them.
    const char* text = kComments.at(static_cast<int>(knockout.stage) - static_cast<int>(Stage::READY));
    // The speaker changes with the round: round 3 is commented by the person at index 3.
    // fmt::runtime is needed because the text is chosen while running.
    sayInChat(session, ChatDefine::channelID::Uncommon, people().at(knockout.round),
              fmt::format(fmt::runtime(text), personOf(session, match->first).name));
}

// Needs a finished knockout, with the final as the last match drawn and a semi-final just before
// it. That semi-final's loser takes third place; there is no match for it.
void sendResults(Session& session) {
    using ChampionDefine::InfoType;
    const std::vector<Match>& matches = session.state<Knockout>().matches;
    const Match &final = matches.back(), &semiFinal = matches.at(matches.size() - 2);
    session.send(SC_CHAMPION_TOP3_RESULT{InfoType::UncommonStep,
                                         session.now(),
                                         {placeOf(session, 1, final.winner), placeOf(session, 2, final.loser()),
                                          placeOf(session, 3, semiFinal.loser())}});
    // Ranks count from 1. Out in round 5 with four wins, the player stands behind the four winners
    // of that round, and his power decides among those who fell with him.
    const int rank = indexOf(knockoutRanks(session), Player(session).id()).value_or(0) + 1;
    session.send(SC_MY_CHAMPION_RESULT{InfoType::UncommonStep, rank, kOwnLastRound, kOwnLastRound - 1});
    mailForPlace(session, "Your place in the tournament", rank,
                 bandOf<ConfigManager::getKingRankAwardCfg>(rank)->rank_awards);
}

void enterRound(Session& session, int round) {
    Knockout& knockout = session.state<Knockout>();
    knockout.round = round;
    knockout.stage = Stage::READY;
    // Round 1 has been drawn by the time it is entered, since ACTIVITY_MATCH ends with its draw,
    // and must not be added twice. Later rounds are drawn here.
    if (knockout.matches.empty() || knockout.matches.back().round() < round) drawRound(session, round);
}

// Moves on by exactly one stage. Each round passes through READY, GUESS and BATTLE; after the
// seventh comes ACTIVITY_END, then Close.
void step(Session& session) {
    Knockout& knockout = session.state<Knockout>();
    switch (knockout.stage) {
        // The old matches and bets last until this point, so they can still be looked up after the
        // end.
        case Stage::Close: knockout = {.stage = Stage::ACTIVITY_MATCH}; break;
        case Stage::ACTIVITY_MATCH:
            drawRound(session, 1);
            knockout.stage = Stage::ACTIVITY_PREPARE;
            break;
        case Stage::ACTIVITY_PREPARE: enterRound(session, 1); break;
        case Stage::READY: knockout.stage = Stage::GUESS; break;
        case Stage::GUESS: knockout.stage = Stage::BATTLE; break;
        case Stage::BATTLE:
            // Bets are paid before enterRound raises the round, as payRound is told which round to
            // settle.
            payRound(session, knockout.purse, knockout.matches, knockout.round);
            if (knockout.round == kRounds)
                knockout.stage = Stage::ACTIVITY_END;
            else
                enterRound(session, knockout.round + 1);
            break;
        default: knockout.stage = Stage::Close; break;
    }
    // Set after the switch because leaving Close replaces the whole Knockout and its stageBegin
    // with it.
    knockout.stageBegin = session.now();
}

// The bracket.

struct Part {
    int firstRound, lastRound, groups;
};

// The 64 matches of round 1 give each of 16 groups 4, then 2, then 1. Rounds 4 and 5 give each of
// 4 groups 2, then 1, and the last two rounds form a single group.
Part partOf(GroupType type) {
    switch (type) {
        case GroupType::Top128: return {1, 3, kGroups};
        case GroupType::Top32: return {4, 5, 4};
        default: return {6, kRounds, 1};
    }
}

BracketPlayer bracketPlayer(Session& session, const PlayerId& id) {
    // An empty seat has no person to look up, so only its id is sent.
    if (!id) return {.player_id = id};
    const Person person = personOf(session, id);
    return {id, person.name, person.head, person.frame, person.server};
}

void sendGroup(Session& session, const CS_GET_ZZ_TOP_GROUP_INFO& request) {
    const Knockout& knockout = session.state<Knockout>();
    const Match* open = findGuessMatch(session);
    SC_GET_ZZ_TOP_GROUP_INFO answer{request.type, request.group_type, request.group_id, open ? open->number : 0};
    const Part part = partOf(request.group_type);
    for (int round = part.firstRound; round <= part.lastRound; ++round) {
        const auto matches = filtered(knockout.matches, [round](const Match& match) { return match.round() == round; });
        // Group 3 of the first page shows places 8 to 11 in round 1 and 4 to 5 in round 2. A round
        // not drawn yet has size 0 and adds nothing.
        const int size = static_cast<int>(matches.size()) / part.groups, first = (request.group_id - 1) * size;
        for (int place = first; place < first + size; ++place) {
            const Match* match = tryAt(matches, place);
            // A group number past the last one runs out of matches here, and the answer stays
            // empty.
            if (!match) break;
            answer.group_info_list.push_back(
                {match->number,
                 shownWinner(*match, stateOf(knockout, *match)),
                 {bracketPlayer(session, match->first), bracketPlayer(session, match->second)}});
        }
    }
    session.send(answer);
}

/// The player's, counted from 1; 0 when he has not come so far.
int ownGroup(Session& session, GroupType type) {
    const Part part = partOf(type);
    const auto matches = filtered(session.state<Knockout>().matches,
                                  [&part](const Match& match) { return match.round() == part.firstRound; });
    // Multiplying before dividing keeps the integer result useful: place 9 of 64 in 16 groups
    // gives 9 * 16 / 64 = 2, so group 3, the same one sendGroup shows it in.
    for (int place = 0; place < std::ssize(matches); ++place)
        if (matches[place].has(Player(session).id())) return place * part.groups / static_cast<int>(matches.size()) + 1;
    return 0;
}

// The pages.

std::vector<ChampionVsInfoVo> recordOf(Session& session, const Match* match) {
    if (!match) return {};
    return {tournament::recordOf(session, *match, stateOf(session.state<Knockout>(), *match))};
}

void sendOwnMatch(Session& session, const CS_GET_MY_ZZ_CHAMPION_INFO& request) {
    const Knockout& knockout = session.state<Knockout>();
    // Before the first round the list is empty; afterwards a player without a current match gets
    // one blank record. At ACTIVITY_END this goes for everyone, the winner included.
    const bool hasBegun = isRunning(knockout.stage) || knockout.stage == Stage::ACTIVITY_END;
    const Match* match = isRunning(knockout.stage) ? findOwnMatch(session) : nullptr;
    // A record without a match tells the player that he is out.
    const std::vector<ChampionVsInfoVo> none{hasBegun ? 1u : 0u};
    session.send(SC_GET_MY_ZZ_CHAMPION_INFO{request.type, match ? recordOf(session, match) : none});
}

void sendBets(Session& session, const CS_GET_MY_ZZ_CHAMPION_GUESS_LOG&) {
    const Knockout& knockout = session.state<Knockout>();
    SC_GET_MY_ZZ_CHAMPION_GUESS_LOG answer;
    for (const Bet& bet : knockout.purse.bets) {
        // The match is found because bets and matches are dropped together, so no bet outlives the
        // match it names.
        const Match& match = *findBy(knockout.matches, &Match::number, bet.number);
        answer.log_list.push_back(betRecordOf(session, match, bet, stateOf(knockout, match)));
    }
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

void onBet(Session& session, const CS_ZZ_CHAMPION_PLAYER_GUESS& request) {
    Knockout& knockout = session.state<Knockout>();
    // Bets are taken in GUESS only, although the match is already known in READY and stays known
    // in BATTLE.
    const Match* match = knockout.stage == Stage::GUESS ? findGuessMatch(session) : nullptr;
    const bool isTaken =
        match && takeBet(knockout.purse, *match, {request.battle_number, request.player_id, request.amount});
    // A refused bet is answered with 0, and the coins follow either way, so the player sees the
    // true balance.
    session.send(SC_ZZ_CHAMPION_PLAYER_GUESS{isTaken ? kSuccess : 0});
    sendCoins(session);
}

}  // namespace

// Ranks everyone drawn so far by wins, then by power. Only decided matches count, so a round in
// play does not give away its winners.
std::vector<PlayerId> knockoutRanks(Session& session) {
    const Knockout& knockout = session.state<Knockout>();
    struct Standing {
        PlayerId id;
        int wins = 0;
        Amount power = 0;
    };
    std::vector<Standing> standings;
    for (const Match& match : knockout.matches) {
        // Players return in each round they reach, so they are added only when not yet listed.
        // This comes before the win is counted, which needs the winner's entry.
        for (const PlayerId& id : {match.first, match.second})
            if (id && !findBy(standings, &Standing::id, id))
                standings.push_back({.id = id, .power = personOf(session, id).power});
        if (stateOf(knockout, match).isDecided) ++findBy(standings, &Standing::id, match.winner)->wins;
    }
    // Negated values turn the ascending sort round: four wins with power 900 come before three
    // wins with power 5000.
    sortBy(standings, [](const Standing& standing) { return std::pair(-standing.wins, -standing.power); });
    return mapped(standings, &Standing::id);
}

void resumeKnockout(Session& session) {
    if (session.state<Knockout>().stage != Stage::Close) sendStage(session);
}

// Returns true only for a session's first knockout. Two steps then lead from Close to
// ACTIVITY_PREPARE, with round 1 drawn but nothing sent.
bool announceKnockout(Session& session) {
    if (session.state<Knockout>().stageBegin > 0) return false;
    while (session.state<Knockout>().stage != Stage::ACTIVITY_PREPARE) step(session);
    return true;
}

// The step comes first, since the rest describes the new stage. Results go out once, on reaching
// ACTIVITY_END.
void nextKnockoutStage(Session& session) {
    step(session);
    sendStage(session);
    comment(session);
    if (session.state<Knockout>().stage == Stage::ACTIVITY_END) sendResults(session);
}

void enterKnockoutRound(Session& session, int round) {
    // The range matters to the loop below: a round above 7 would never come, because the steps
    // would pass Close and begin again at round 0.
    require(round >= 1 && round <= kRounds, "The knockout has {} rounds.", kRounds);
    // Starting from nothing lets each earlier round be drawn in turn. Round 3 takes nine steps and
    // ends in READY, with a new purse and no bets.
    session.state<Knockout>() = {};
    while (session.state<Knockout>().round < round) step(session);
    sendStage(session);
    comment(session);
}

void registerKingKnockout(Script& script) {
    // Moves on by one stage per beat at most, and the next countdown starts from that moment.
    // Close has no end here: it waits for an outside call.
    script.onHeartbeat([](Session& session) {
        const Knockout& knockout = session.state<Knockout>();
        const std::int64_t end = knockout.stageBegin + lengthOf(knockout.stage);
        if (knockout.stage != Stage::Close && isOver(session.now(), end)) nextKnockoutStage(session);
    });
    script.on<CS_GET_ZZ_TOP_GROUP_INFO>(&sendGroup);
    script.on<CS_GET_PLAYER_ZZ_TOP_GROUP>([](Session& session, const CS_GET_PLAYER_ZZ_TOP_GROUP& request) {
        session.send(SC_GET_PLAYER_ZZ_TOP_GROUP{request.group_type, ownGroup(session, request.group_type)});
    });
    script.on<CS_GET_MY_ZZ_CHAMPION_INFO>(&sendOwnMatch);
    script.on<CS_GET_MY_ZZ_GUESS_VS_INFO>([](Session& session, const CS_GET_MY_ZZ_GUESS_VS_INFO& request) {
        session.send(SC_GET_MY_ZZ_GUESS_VS_INFO{request.type, recordOf(session, findGuessMatch(session))});
    });
    script.on<CS_GET_ZZ_CHAMPION_VS_INFO>([](Session& session, const CS_GET_ZZ_CHAMPION_VS_INFO& request) {
        const Match* match = findBy(session.state<Knockout>().matches, &Match::number, request.battle_number);
        session.send(SC_GET_ZZ_CHAMPION_VS_INFO{{}, recordOf(session, match)});
    });
    script.on<CS_GET_MY_ZZ_GUESS_RESULT>([](Session& session, const auto&) { sendCoins(session); });
    script.on<CS_GET_MY_ZZ_CHAMPION_GUESS_LOG>(&sendBets);
    script.on<CS_ZZ_CHAMPION_PLAYER_GUESS>(&onBet);
}

}  // namespace standin
