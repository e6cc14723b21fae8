/*
 * Leads a championship from its announcement through the rounds to the awards, with all its data
 * in the session's Championship. A round goes through READY, GUESS and BATTLE. step moves on by
 * one of these, pays the round's bets after BATTLE and returns false after the last round,
 * whereupon the caller has to call finish. The heartbeat calls goOn when a stage or the wait for
 * the start is over, and the command uses the same functions to go faster. Winners and worship
 * outlast a championship and shape the ranking of the next.
 */
#include "standin/features/Champion.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "package/champion/ChampionTables.h"
#include "standin/Server.h"
#include "standin/features/Arena.h"
#include "standin/features/Chat.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// The course of the championship, whose stages the game master may cut short: its schedule, its bets and its end.

namespace standin {
namespace {

using namespace ChampionDefine;
using namespace championship;

constexpr int kRoundAtEntry = 4;
constexpr Amount kTopScore = 186, kTopWorship = 128;
/// What the players shout as a stage begins.
constexpr std::array kComments{"Ready your teams! #30", "All my coins on {0} #31", "Show them, {0}! #33"};

void sendCoins(Session& session) {
    const Purse& purse = session.state<Championship>().purse;
    session.send(SC_GET_MY_GUESS_COIN{purse.coins, chosenIn(purse, findGuessMatch(session))});
}

/// Everybody but the player: first those who won the last championship.
std::vector<PlayerId> rankingOf(Session& session) {
    // Starts from a copy, so the winners lead in their order and are skipped when the others
    // follow.
    std::vector<PlayerId> players = session.state<Championship>().winners;
    for (const Person& person : people())
        if (!contains(players, person.id)) players.push_back(person.id);
    return players;
}

Amount worshipOf(Session& session, const Person& person) {
    const std::vector<PlayerId> players = rankingOf(session);
    const Amount place = std::ranges::find(players, person.id) - players.begin();
    // The place counts from 0: the first has 128, the second 125, and from the 44th on the base is
    // 0, as 128 - 3 * 43 would be negative. Worship given by the player comes on top.
    return std::max<Amount>(kTopWorship - 3 * place, 0) + getOr(session.state<Championship>().worship, person.id);
}

void sendBaseInfo(Session& session) {
    Championship& cup = session.state<Championship>();
    // A start of 0 means that nothing is planned yet. The first look sets one three days ahead and
    // four days long, and keepTime then waits for it.
    if (cup.begin == 0) {
        cup.begin = session.now() + 3 * kDay;
        cup.end = cup.begin + 4 * kDay;
    }
    SC_GET_CHAMPION_BASE_INFO info{.state = cup.state,
                                   .timestamp = cup.state == State::Doing ? cup.end : cup.begin,
                                   .now_rank = cup.state == State::Doing || cup.state == State::Close ? kOwnRank : 0,
                                   .history_rank = 9,
                                   .begin_time = cup.begin,
                                   .end_time = cup.end,
                                   .stage = cup.stage,
                                   .round = cup.round,
                                   .stage_timestamp = cup.stageEnd};
    for (const PlayerId& id : subTable(rankingOf(session), 1, 3)) {
        const Person person = personOf(id);
        info.rank_list.push_back({person.id, person.name, worshipOf(session, person), person.avatar});
    }
    session.send(info);
}

void sendRanking(Session& session) {
    SC_GET_CHAMPION_RANK answer;
    const Player own(session);
    std::vector<PlayerId> players = rankingOf(session);
    // The player goes in at index kOwnRank - 1 and pushes those behind down by one. Before the
    // first championship he has no place, and the list is without him.
    if (session.state<Championship>().state != State::Not) players.insert(players.begin() + kOwnRank - 1, own.id());
    for (int rank = 1; const PlayerId& id : players) {
        const Person person = personOf(session, id);
        const Amount worship = id == own.id() ? own.get(AttributeDefine::KING_FANS) : worshipOf(session, person);
        answer.rank_list.push_back(
            {rank, id, person.name, person.power, person.head, person.level, kTopScore - Amount{3} * rank, worship});
        ++rank;
    }
    session.send(answer);
}

void payBets(Session& session) {
    Championship& cup = session.state<Championship>();
    // A round that brings nothing sends no packet.
    if (const Amount sum = payRound(session, cup.purse, cup.matches, cup.round); sum > 0)
        session.send(SC_GET_CHAMPION_COIN{cup.round, sum});
}

void finish(Session& session) {
    Championship& cup = session.state<Championship>();
    cup.state = State::Close;
    cup.stage = Stage::Close;
    cup.end = session.now();
    // Relies on the last two matches being the final and the one whose loser becomes third, so all
    // rounds have to be drawn first. The winners are set before sendBaseInfo, whose list begins
    // with them.
    const Match& final = cup.matches.back();
    const Match& semiFinal = cup.matches.at(cup.matches.size() - 2);
    cup.winners = {final.winner, final.loser(), semiFinal.loser()};
    sendBaseInfo(session);
    session.send(SC_CHAMPION_TOP3_RESULT{InfoType::Champion,
                                         session.now(),
                                         {placeOf(session, 1, cup.winners[0]), placeOf(session, 2, cup.winners[1]),
                                          placeOf(session, 3, cup.winners[2])}});
    session.send(SC_MY_CHAMPION_RESULT{InfoType::Champion, kOwnRank, kOwnLastRound, 5});
    mailForPlace(session, "Your place in the tournament", kOwnRank,
                 bandOf<ConfigManager::getChampionAwardsCfg>(kOwnRank)->awards);
}

void enterStage(Session& session, Stage stage) {
    Championship& cup = session.state<Championship>();
    cup.stage = stage;
    // Left to the clock, a round takes 3 + 3 + 1 = 7 hours.
    cup.stageEnd = session.now() + (stage == Stage::BATTLE ? kHour : 3 * kHour);
}

void enterRound(Session& session, int round) {
    session.state<Championship>().round = round;
    enterStage(session, Stage::READY);
    drawRound(session, round);
}

void begin(Session& session, State state = State::Doing) {
    Championship& cup = session.state<Championship>();
    // Everything else falls back to its start, purse and matches included. The new value is
    // complete before it is assigned, so reading worship and winners from the old one works.
    cup = {.state = state,
           .begin = session.now(),
           .end = session.now() + 4 * kDay,
           .worship = cup.worship,
           .winners = cup.winners};
    // An announced championship starts a day later and has no round yet; keepTime begins it anew
    // when its time comes.
    if (state == State::Prepare) {
        cup.begin += kDay;
        cup.end += kDay;
    } else {
        enterRound(session, 1);
    }
}

/// To the next stage; false at the end.
bool step(Session& session) {
    Championship& cup = session.state<Championship>();
    if (cup.stage != Stage::BATTLE) {
        enterStage(session, cup.stage == Stage::READY ? Stage::GUESS : Stage::BATTLE);
    } else {
        // Bets are paid before the next round is entered, since payBets goes by the current round.
        // The last round is paid as well before the end is reported.
        payBets(session);
        if (cup.round == kLastRound) return false;
        enterRound(session, cup.round + 1);
    }
    return true;
}

void sendStage(Session& session) {
    const Championship& cup = session.state<Championship>();
    // A new round has nobody to bet on yet.
    sendCoins(session);
    session.send(SC_UPDATE_CHAMPION_STAGE{cup.stage, cup.round, cup.stageEnd});
    // Needs a drawn round, as the match is used without a test; the callers come here while a
    // championship is running.
    const std::string favourite = personOf(session, findGuessMatch(session)->first).name;
    // The distance from READY picks the comment, so READY, GUESS and BATTLE have to follow one
    // another as kComments does.
    const char* comment = kComments.at(static_cast<int>(cup.stage) - static_cast<int>(Stage::READY));
    sayInChat(session, ChatDefine::channelID::champion, people().at(cup.round),
              fmt::format(fmt::runtime(comment), favourite));
}

void goOn(Session& session) {
    // Whatever is not running begins from the first round, an announced or a closed championship
    // too. At the end finish sends its own packets, and no stage is announced.
    if (session.state<Championship>().state != State::Doing) {
        begin(session);
        sendBaseInfo(session);
    } else if (!step(session)) {
        return finish(session);
    }
    sendStage(session);
}

// Must start from a running championship. Each round still left is drawn and its bets are paid,
// but the stages on the way are not sent.
void endAtOnce(Session& session) {
    while (step(session)) continue;
    finish(session);
}

/// What was announced begins, and each stage gives way to the next. Whoever comes back after the last day finds it
/// over.
void keepTime(Session& session) {
    const Championship& cup = session.state<Championship>();
    const bool isRunning = cup.state == State::Doing;
    // The end of the whole is tested first. Otherwise a late return would crawl through one stage
    // per heartbeat, as each new stage gets its full time from now.
    if (isRunning && isOver(session.now(), cup.end)) return endAtOnce(session);
    const bool isToCome = cup.state == State::Prepare || cup.state == State::Not;
    if ((isRunning || isToCome) && isOver(session.now(), isRunning ? cup.stageEnd : cup.begin)) goOn(session);
}

void goTo(Session& session, int round) {
    require(round >= 1 && round <= kLastRound, "A championship has {} rounds.", kLastRound);
    // There is no way back, so the current or an earlier round means a fresh start: from round 4,
    // a call for 4 begins at 1 and steps up again, with a new purse. The steps stop as soon as the
    // round is reached, in its READY stage.
    if (session.state<Championship>().state != State::Doing || session.state<Championship>().round >= round)
        begin(session);
    while (session.state<Championship>().round < round) step(session);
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
    // Without a running championship there would be no matches to take the winners from.
    if (session.state<Championship>().state != State::Doing) begin(session);
    endAtOnce(session);
}

/// The veteran comes in the fourth round, and has made three bets.
void enterRunning(Session& session) {
    begin(session);
    Championship& cup = session.state<Championship>();
    // The start moves a day back, but the end stays four days from now.
    cup.begin -= kDay;
    // Bets 20, 40 and 60 in rounds 1 to 3, in round 2 on the second player and else on the first.
    // It calls enterRound instead of step, so nothing is paid out on the way and no stage is
    // passed.
    while (cup.round < kRoundAtEntry) {
        const Match& match = *findGuessMatch(session);
        cup.purse.bets.push_back({match.number, cup.round == 2 ? match.second : match.first, Amount{20} * cup.round});
        enterRound(session, cup.round + 1);
    }
}

void onEntry(Session& session) {
    const bool isVeteran = session.account().kind == AccountKind::Veteran;
    // A championship already under way is kept, so coming back does not reset it. The base info
    // follows, since it has to show the round just entered.
    if (isVeteran && session.account().season == Season::Contests && session.state<Championship>().state == State::Not)
        enterRunning(session);
    sendBaseInfo(session);
    if (session.state<Championship>().state != State::Not) sendCoins(session);
}

void onBet(Session& session, const CS_CHAMPION_PLAYER_GUESS& request) {
    Championship& cup = session.state<Championship>();
    const Match* match = findGuessMatch(session);
    // A bet counts in the GUESS stage alone. takeBet comes after this test because it changes the
    // purse; a refused bet gets an answer too, and the coins are sent again either way.
    const bool isOpen = match && cup.state == State::Doing && cup.stage == Stage::GUESS;
    const bool isTaken =
        isOpen && takeBet(cup.purse, *match, {request.battle_number, request.player_id, request.amount});
    session.send(SC_CHAMPION_PLAYER_GUESS{isTaken ? kSuccess : 0});
    sendCoins(session);
}

void onWorship(Session& session, const CS_WORSHIP_PLAYER& request) {
    const Person person = personOf(request.player_id);
    // The person is looked up first, so an unknown id does not use up a like.
    const bool isDone = findBy(people(), &Person::id, person.id) && takeLike(session, person.id);
    // Counted before the answer is built, so the number sent includes this like: 128 for the first
    // becomes 129.
    if (isDone) ++session.state<Championship>().worship[person.id];
    session.send(SC_WORSHIP_PLAYER{request.player_id, isDone ? worshipOf(session, person) : 0,
                                   isDone ? SC_WORSHIP_PLAYER::Done : SC_WORSHIP_PLAYER::Refused});
    if (isDone) sendLikes(session);
}

}  // namespace

void registerChampion(Script& script) {
    script.onEnter(&onEntry);
    script.onHeartbeat(&keepTime);
    script.on<CS_GET_CHAMPION_BASE_INFO>([](Session& session, const auto&) { sendBaseInfo(session); });
    script.on<CS_GET_MY_GUESS_COIN>([](Session& session, const auto&) { sendCoins(session); });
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
