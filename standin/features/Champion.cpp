#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/champion/ChampionProtocol.h"
#include "package/formation/FormationTables.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Arena.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"

// The championship: the game master leads it from stage to stage. The player is beaten in the second round of the
// knockout.

namespace standin {
namespace {

using namespace ChampionDefine;
using State = Champion_State;
using Stage = Champion_Battle_Stage;

constexpr std::int64_t kHour = 3600, kDay = 24 * kHour;
constexpr int kGroups = 4, kGroupSize = 8, kFinalists = 32, kOwnLastRound = 8, kFirstFinalRound = 10;
constexpr int kMatchesPerRound = 100'000;
constexpr int kRoundAtEntry = 4, kOwnRank = 12;
constexpr Amount kCoins = 460, kMostStaked = 200;
constexpr Amount kTopScore = 186, kTopWorship = 128;
constexpr std::array kScoresWon{32, 27, 35, 30, 38, 29};
/// Of the scored rounds.
constexpr std::array kOwnDefeats{2, 5};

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
    Amount coins = kCoins;
    std::vector<Match> matches;
    std::vector<Bet> bets;
    std::map<PlayerId, Amount> worship;
};

Championship& cupOf(Session& session) {
    return session.state<Championship>();
}

/// The player's own row among the others.
Person competitor(Session& session, const PlayerId& id) {
    const Player own(session);
    if (id != own.id()) return personOf(id);
    return {.id = own.id(),
            .name = own.name(),
            .head = static_cast<int>(own.get(AttributeDefine::KING_HEAD)),
            .level = own.level(),
            .power = own.get(AttributeDefine::KING_FIGHT)};
}

// The matches.

PlayerId winnerOf(Session& session, int number, const PlayerId& first, const PlayerId& second) {
    const PlayerId own = Player(session).id();
    const int round = getRoundOfMatch(number);
    if (first == own || second == own) {
        const bool wins = round < kOwnLastRound && !contains(kOwnDefeats, round);
        return wins == (first == own) ? first : second;
    }
    const bool isUpset = number % 5 == 3;
    return (competitor(session, first).power >= competitor(session, second).power) != isUpset ? first : second;
}

/// In pairs: who meets whom in that round of the knockout.
std::vector<PlayerId> playersOfRound(Session& session, int round) {
    if (round > kFirstKnockoutRound) {
        std::vector<PlayerId> winners;
        for (const Match& match : cupOf(session).matches)
            if (match.round() == round - 1) winners.push_back(match.winner);
        return winners;
    }
    std::vector<PlayerId> seeds = mapped(subTable(people(), 1, kFinalists - 1), &Person::id);
    seeds.insert(seeds.begin() + kOwnRank - 1, Player(session).id());
    std::vector<PlayerId> players;
    for (int group = 0; group < kGroups; ++group)
        for (int place = 0; place < kGroupSize; ++place) {
            // The best of a group meets its weakest.
            const int tier = place % 2 == 0 ? place / 2 : kGroupSize - 1 - place / 2;
            players.push_back(seeds.at(tier * kGroups + group));
        }
    return players;
}

void drawRound(Session& session, int round) {
    std::vector<PlayerId> players;
    if (round < kFirstKnockoutRound) {
        const auto at = [round](int place) { return people().at((place + 7 * round) % people().size()).id; };
        players = {Player(session).id(), at(11), at(0), at(3)};
    } else {
        players = playersOfRound(session, round);
    }
    for (int place = 0; place + 1 < std::ssize(players); place += 2) {
        const int number = round * kMatchesPerRound + place / 2 + 1;
        const PlayerId &first = players[place], &second = players[place + 1];
        cupOf(session).matches.push_back({number, first, second, winnerOf(session, number, first, second)});
    }
}

const Match* findOwnMatch(Session& session) {
    const PlayerId own = Player(session).id();
    const Match* last = nullptr;
    for (const Match& match : cupOf(session).matches)
        if (match.has(own)) last = &match;
    return last;
}

/// The match of the round on which the players bet.
const Match* findGuessMatch(Session& session) {
    const Championship& cup = cupOf(session);
    return findIf(cup.matches,
                  [&](const Match& match) { return match.round() == cup.round && !match.has(Player(session).id()); });
}

bool isFought(const Championship& cup, const Match& match) {
    return match.round() < cup.round || cup.stage == Stage::BATTLE || cup.state == State::Close;
}

bool isDecided(const Championship& cup, const Match& match) {
    return match.round() < cup.round || cup.state == State::Close;
}

PlayerId shownWinner(const Championship& cup, const Match& match) {
    return isDecided(cup, match) ? match.winner : PlayerId("0");
}

// What the client is told of them.

std::vector<ServerChampionHero> lineUpOf(Session& session, const Person& person, int formation) {
    std::vector<ServerChampionHero> heroes;
    if (person.heroes.empty()) {
        const ServerFormation saved = findLineUp(session, Formation_Type::Championships);
        const ServerFormation lineUp = saved.list.empty() ? findLineUp(session, Formation_Type::Main) : saved;
        for (const BattleElement& unit : fightersOf(session, lineUp))
            heroes.push_back({unit.position, unit.tid, unit.level, unit.star, unit.fashion_id});
        return heroes;
    }
    std::vector<int> cells = findRow<ConfigManager::getFormationCfg>(formation)->pos;
    cells.push_back(FormationDefine::AlternatePos::Pos1);
    for (std::size_t place = 0; place < person.heroes.size(); ++place)
        heroes.push_back({cells.at(place), person.heroes[place], person.level * 2, 5 + person.level / 30});
    return heroes;
}

/// Between 1.5 and 2, and the less the stronger he is.
int oddsOf(const Person& person, const Person& opponent) {
    const double share =
        fractionOf(static_cast<double>(person.power), static_cast<double>(person.power + opponent.power));
    return 200 - roundToInt(50 * share);
}

ChampionVsPlayerInfoVo sideOf(Session& session, const Person& person, const Person& opponent) {
    const int formation = person.heroes.empty() ? FormationDefine::kDefaultFormationId : 1 + person.level % 6;
    return {.player_id = person.id,
            .player_name = person.name,
            .player_head = person.head,
            .player_lvl = person.level,
            .player_fight = person.power,
            .formation = formation,
            .deploy = lineUpOf(session, person, formation),
            .odds = oddsOf(person, opponent),
            .dragon_level = person.level / 3,
            .dragon_slot_list = {{1, 1001}, {2, 0}, {3, 1003}}};
}

BattleTeam teamOf(const Person& person, const ChampionVsPlayerInfoVo& side) {
    return {battlePlayer(person), mapped(side.deploy, [](const ServerChampionHero& hero) {
                return fighter(hero.hero_tid, hero.position, hero.hero_level, hero.hero_star);
            })};
}

BattleId battleOf(Session& session, const Match& match) {
    if (!isFought(cupOf(session), match)) return BattleId("0");
    BattleId id(fmt::format("{}{}", match.number, Player(session).id()));
    if (findValue(recordedBattles(session), id)) return id;
    const Person first = competitor(session, match.first), second = competitor(session, match.second);
    recordBattle(session, id,
                 {.type = BATTLE_TYPE::Chamption,
                  .left = teamOf(first, sideOf(session, first, second)),
                  .right = teamOf(second, sideOf(session, second, first)),
                  .leftWins = match.winner == match.first});
    return id;
}

/// The logs call a match decided that names its battle.
BattleId decidedBattleOf(Session& session, const Match& match) {
    return isDecided(cupOf(session), match) ? battleOf(session, match) : BattleId("0");
}

std::vector<ChampionVsInfoVo> recordOf(Session& session, const Match* match) {
    if (!match) return {};
    const Person first = competitor(session, match->first), second = competitor(session, match->second);
    return {{match->number, battleOf(session, *match), sideOf(session, first, second), sideOf(session, second, first),
             shownWinner(cupOf(session), *match)}};
}

ChampionPlayer nameOf(Session& session, const PlayerId& id) {
    const Person person = competitor(session, id);
    return {person.id, person.name, person.head};
}

/// The pairings of the rounds, last one first.
std::vector<ChampionGroup> groupOf(Session& session, int firstRound, int lastRound, int group, int groups) {
    const Championship& cup = cupOf(session);
    ChampionGroup record;
    for (int round = firstRound; round <= lastRound; ++round) {
        const auto matches = filtered(cup.matches, [round](const Match& match) { return match.round() == round; });
        const std::size_t size = matches.size() / groups;
        for (std::size_t place = group * size; place < (group + 1) * size; ++place) {
            const Match& match = matches[place];
            record.group_vs_info.push_back(
                {match.number, shownWinner(cup, match), {nameOf(session, match.first), nameOf(session, match.second)}});
        }
    }
    std::ranges::reverse(record.group_vs_info);
    return {record};
}

int guessNumber(Session& session) {
    const Match* match = findGuessMatch(session);
    return match ? match->number : 0;
}

void sendCoins(Session& session) {
    const Championship& cup = cupOf(session);
    const Bet* bet = findBy(cup.bets, &Bet::number, guessNumber(session));
    session.send(SC_GET_MY_GUESS_COIN{cup.coins, bet ? bet->player : PlayerId("0")});
}

Amount worshipOf(Session& session, const Person& person) {
    const Amount place = findBy(people(), &Person::id, person.id) - people().data();
    return std::max<Amount>(kTopWorship - 3 * place, 0) + getOr(cupOf(session).worship, person.id);
}

void sendBaseInfo(Session& session) {
    const Championship& cup = cupOf(session);
    const bool isKnown = cup.state != State::Not;
    const std::int64_t begin = isKnown ? cup.begin : session.now() + 3 * kDay;
    SC_GET_CHAMPION_BASE_INFO info{.state = cup.state,
                                   .timestamp = cup.state == State::Doing ? cup.end : begin,
                                   .now_rank = cup.state == State::Doing || cup.state == State::Close ? kOwnRank : 0,
                                   .history_rank = 9,
                                   .begin_time = begin,
                                   .end_time = isKnown ? cup.end : begin + 4 * kDay,
                                   .stage = cup.stage,
                                   .round = cup.round,
                                   .stage_timestamp = cup.stageEnd};
    for (int place = 0; place < 3; ++place) {
        const Person& person = people().at(place);
        info.rank_list.push_back({person.id, person.name, worshipOf(session, person), 1 + place});
    }
    session.send(info);
}

void sendRanking(Session& session) {
    SC_GET_CHAMPION_RANK answer;
    const Player own(session);
    std::vector<PlayerId> players = mapped(people(), &Person::id);
    if (cupOf(session).state != State::Not) players.insert(players.begin() + kOwnRank - 1, own.id());
    for (int rank = 1; const PlayerId& id : players) {
        const Person person = competitor(session, id);
        const Amount worship = id == own.id() ? 17 : worshipOf(session, person);
        answer.rank_list.push_back(
            {rank, id, person.name, person.power, person.head, person.level, kTopScore - 3 * rank, worship});
        ++rank;
    }
    session.send(answer);
}

void sendOwnMatches(Session& session) {
    const PlayerId own = Player(session).id();
    const Championship& cup = cupOf(session);
    SC_GET_MY_CHAMPION_VS_LOG answer;
    for (const Match& match : cup.matches) {
        if (!match.has(own)) continue;
        const bool hasWon = match.winner == own;
        const Amount score = hasWon ? kScoresWon.at(match.round() % kScoresWon.size()) : 8;
        const auto result = hasWon ? ChampionMatchLog::Won : ChampionMatchLog::Lost;
        answer.log_list.push_back({match.round(), decidedBattleOf(session, match),
                                   isDecided(cup, match) ? result : ChampionMatchLog::Undecided,
                                   isDecided(cup, match) ? score : 0,
                                   nameOf(session, match.first == own ? match.second : match.first)});
    }
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

void sendBets(Session& session) {
    const Championship& cup = cupOf(session);
    SC_GET_MY_CHAMPION_GUESS_LOG answer;
    for (const Bet& bet : cup.bets) {
        const Match& match = *findBy(cup.matches, &Match::number, bet.number);
        answer.log_list.push_back({match.round(), decidedBattleOf(session, match), shownWinner(cup, match), bet.player,
                                   bet.payout > 0 ? bet.payout : bet.stake, nameOf(session, match.first),
                                   nameOf(session, match.second)});
    }
    std::ranges::reverse(answer.log_list);
    session.send(answer);
}

// The course of a championship.

Amount payoutOf(Session& session, const Bet& bet) {
    const Match& match = *findBy(cupOf(session).matches, &Match::number, bet.number);
    if (match.winner != bet.player) return 0;
    const PlayerId& other = match.first == bet.player ? match.second : match.first;
    const int odds = oddsOf(competitor(session, bet.player), competitor(session, other));
    return rounding(static_cast<double>(bet.stake * odds) / 100);
}

void payBets(Session& session) {
    Championship& cup = cupOf(session);
    for (Bet& bet : cup.bets) {
        if (getRoundOfMatch(bet.number) != cup.round) continue;
        bet.payout = payoutOf(session, bet);
        cup.coins += bet.payout;
        if (bet.payout > 0) session.send(SC_GET_CHAMPION_COIN{cup.round, bet.payout});
    }
}

void finish(Session& session) {
    Championship& cup = cupOf(session);
    cup.state = State::Close;
    cup.stage = Stage::Close;
    cup.end = session.now();
    sendBaseInfo(session);
    const Match& final = cup.matches.back();
    const auto entryOf = [&session](int rank, const PlayerId& id) {
        const Person person = competitor(session, id);
        return ChampionTop3Entry{rank, person.name, person.head, person.level};
    };
    const Match& semiFinal = cup.matches.at(cup.matches.size() - 2);
    const PlayerId& third = semiFinal.winner == semiFinal.first ? semiFinal.second : semiFinal.first;
    session.send(SC_CHAMPION_TOP3_RESULT{
        InfoType::Champion,
        session.now(),
        {entryOf(1, final.winner), entryOf(2, final.winner == final.first ? final.second : final.first),
         entryOf(3, third)}});
    session.send(SC_MY_CHAMPION_RESULT{InfoType::Champion, kOwnRank, kOwnLastRound, 5});
}

void enterRound(Session& session, int round) {
    Championship& cup = cupOf(session);
    cup.round = round;
    cup.stage = Stage::READY;
    drawRound(session, round);
}

void begin(Session& session, State state = State::Doing) {
    Championship& cup = cupOf(session);
    cup = {.state = state, .begin = session.now(), .end = session.now() + 4 * kDay, .worship = cup.worship};
    if (state == State::Prepare) {
        cup.begin += kDay;
        cup.end += kDay;
    } else {
        enterRound(session, 1);
    }
}

/// To the next stage; false at the end.
bool step(Session& session) {
    Championship& cup = cupOf(session);
    if (cup.stage != Stage::BATTLE) {
        cup.stage = cup.stage == Stage::READY ? Stage::GUESS : Stage::BATTLE;
    } else {
        payBets(session);
        if (cup.round == kLastRound) return false;
        enterRound(session, cup.round + 1);
    }
    cup.stageEnd = session.now() + (cup.stage == Stage::BATTLE ? kHour : 3 * kHour);
    return true;
}

void sendStage(Session& session) {
    const Championship& cup = cupOf(session);
    // A new round has nobody to bet on yet.
    sendCoins(session);
    session.send(SC_UPDATE_CHAMPION_STAGE{cup.stage, cup.round, cup.stageEnd});
}

void goOn(Session& session) {
    if (cupOf(session).state != State::Doing) {
        begin(session);
        sendBaseInfo(session);
    } else if (!step(session)) {
        return finish(session);
    }
    sendStage(session);
}

void goTo(Session& session, int round) {
    require(round >= 1 && round <= kLastRound, "A championship has {} rounds.", kLastRound);
    if (cupOf(session).state != State::Doing || cupOf(session).round >= round) begin(session);
    while (cupOf(session).round < round) step(session);
    sendBaseInfo(session);
    sendStage(session);
}

void command(Session& session, const CommandWords& words) {
    const std::string& word = words.text(0);
    if (word == "next") return goOn(session);
    if (word == "prepare") {
        begin(session, State::Prepare);
        return sendBaseInfo(session);
    }
    if (word != "end") return goTo(session, words.number(0));
    if (cupOf(session).state != State::Doing) begin(session);
    while (step(session)) continue;
    finish(session);
}

/// The veteran comes in the fourth round, and has made three bets.
void enterRunning(Session& session) {
    begin(session);
    Championship& cup = cupOf(session);
    cup.begin -= kDay;
    while (cup.round < kRoundAtEntry) {
        const Match& match = *findGuessMatch(session);
        const Bet bet{match.number, cup.round == 2 ? match.second : match.first, 20 * cup.round};
        cup.bets.push_back(bet);
        cup.bets.back().payout = payoutOf(session, bet);
        enterRound(session, cup.round + 1);
    }
    cup.stageEnd = session.now() + 3 * kHour;
}

void onEntry(Session& session) {
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    if (isVeteran && session.account().season == Season::Contests && cupOf(session).state == State::Not)
        enterRunning(session);
    if (cupOf(session).state == State::Not) return;
    sendBaseInfo(session);
    sendCoins(session);
}

void onBet(Session& session, const CS_CHAMPION_PLAYER_GUESS& request) {
    Championship& cup = cupOf(session);
    const Match* match = findGuessMatch(session);
    const bool isTaken = cup.state == State::Doing && cup.stage == Stage::GUESS && match &&
                         match->number == request.battle_number && match->has(request.player_id) &&
                         request.amount > 0 && request.amount <= std::min(cup.coins, kMostStaked) &&
                         !findBy(cup.bets, &Bet::number, match->number);
    if (isTaken) {
        cup.coins -= request.amount;
        cup.bets.push_back({match->number, request.player_id, request.amount});
    }
    session.send(SC_CHAMPION_PLAYER_GUESS{isTaken ? 1 : 0});
    sendCoins(session);
}

void onWorship(Session& session, const CS_WORSHIP_PLAYER& request) {
    const Person person = personOf(request.player_id);
    const bool isDone = findBy(people(), &Person::id, person.id) && takeLike(session, person.id);
    if (isDone) ++cupOf(session).worship[person.id];
    session.send(SC_WORSHIP_PLAYER{request.player_id, isDone ? worshipOf(session, person) : 0,
                                   isDone ? SC_WORSHIP_PLAYER::Done : SC_WORSHIP_PLAYER::Refused});
    if (isDone) sendLikes(session);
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
        const Match* match = findBy(cupOf(session).matches, &Match::number, request.battle_number);
        session.send(SC_GET_CHAMPION_VS_INFO{request.type, recordOf(session, match)});
    });
}

}  // namespace

void registerChampion(Script& script) {
    script.onEnter(&onEntry);
    answerMatches(script);
    answerBracket(script);
    script.on<CS_GET_CHAMPION_BASE_INFO>([](Session& session, const auto&) { sendBaseInfo(session); });
    script.on<CS_GET_MY_GUESS_COIN>([](Session& session, const auto&) { sendCoins(session); });
    script.on<CS_GET_MY_CHAMPION_VS_LOG>([](Session& session, const auto&) { sendOwnMatches(session); });
    script.on<CS_GET_MY_CHAMPION_GUESS_LOG>([](Session& session, const auto&) { sendBets(session); });
    script.on<CS_GET_CHAMPION_RANK>([](Session& session, const auto&) { sendRanking(session); });
    script.on<CS_CHAMPION_PLAYER_GUESS>(&onBet);
    script.on<CS_WORSHIP_PLAYER>(&onWorship);
    script.onCommand("champion", "Championship",
                     {{"Announce a championship", "prepare"},
                      {"Begin a championship", "1"},
                      {"The next stage", "next"},
                      {"The last 32", "7"},
                      {"The semi-finals", "10"},
                      {"The final", "11"},
                      {"End the championship", "end"}},
                     &command);
}

}  // namespace standin
