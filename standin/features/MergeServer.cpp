/*
 * Plays the merge-server battle from one MergeBattle per session, which holds the cities, scores,
 * fights and logs. begin sets up the battle on a veteran's entry or by command, and the heartbeat
 * ends it when its time is over. Between these, planFight uses up a fight and leaves the outcome
 * to onVictory, which adds the scores, takes the city and opens the next. Defenders are not
 * stored: their ids and states follow from city and place, so each request finds the same ones.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/mergeserver/MergeServerProtocol.h"
#include "package/mergeserver/MergeServerTables.h"
#include "standin/Deployment.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// The merge-server battle between six servers in three pairs. On the line of the veteran's server, the first city is
// taken and the second nearly.

namespace standin {
namespace {

// Partners are three ids apart: the first server with the fourth, the second with the fifth, the
// third with the sixth.
constexpr int kOwnServer = kServerId, kPartner = kServerId + 3;
// Victories open the cities up to kOwnCities one after the other; the Complete command gives those
// to the own side and the rest to the other.
constexpr int kCities = 10, kOwnCities = 5, kDefenders = 5, kFirstDefender = 8200;
constexpr int kNearly = 2, kFull = 3;
constexpr Amount kPoints = 2400;
constexpr std::array kCityNames{"Willow Ford", "Crane Hill",  "Iron Pass",   "Red Bridge",  "Stone Gate",
                                "Moon Lake",   "Tiger Ridge", "Silent Pass", "Plum Market", "Eagle Rock"};
constexpr TextId kBeat{1060001}, kBeatenBack{1060002}, kTook{1060003};

// An empty list of cities means that no battle was ever begun. The other defaults are the opening
// values, which begin restores by assigning a new battle.
struct MergeBattle {
    MergeState state{};
    std::int64_t endTime = 0;
    int fights = 1;
    Amount score = 180, serverScore = 23'400, buffPoints = 150;
    std::vector<MergeCity> cities;
    std::map<GuildWarLogType, std::vector<GuildWarLog>> logs;
};

MergeBattle& battleOf(Session& session) {
    return session.state<MergeBattle>();
}

// City 2, place 5 is person 8200 + 20 + 5 = 8225. Places have to stay below 10, or the ids of
// neighbouring cities would overlap.
Person defenderAt(int city, int place) {
    return personOf(PlayerId(std::to_string(kFirstDefender + 10 * city + place)));
}

/// The leader of a city is marked, the next one is not, the third is new, and so on.
int stateOf(int place) {
    constexpr std::array kStates{1, 2, 0};
    // Places count from 1 and the pattern repeats after three: place 4 gives index 0 and so state
    // 1, like place 1.
    return kStates.at((place - 1) % kStates.size());
}

void begin(Session& session) {
    MergeBattle& battle = battleOf(session);
    // Replaces the whole battle, so scores, fights and logs of an earlier one are gone. The new
    // one lasts 20 hours.
    battle = {.state = MergeState::Battling, .endTime = session.now() + 20 * kHour};
    for (int pos = 1; pos <= kCities; ++pos)
        battle.cities.push_back({.pos = pos, .name = kCityNames.at(pos - 1), .maxProgress = kFull});
    battle.cities[0].state = MergeCityState::Taken;
    battle.cities[0].progress = kFull;
    battle.cities[1].state = MergeCityState::Contested;
    battle.cities[1].progress = kNearly;
    battle.cities[1].isBattling = 1;

    // Makes an entry that is the given minutes old: who fought, against which defender, and in
    // which city. The entries below fit the cities above, with the first taken 64 minutes ago and
    // the later fights in the second.
    const auto at = [&](int minutes, TextId text, const Person& first, int city, int place) {
        return GuildWarLog{session.now() - kHour / 60 * minutes,
                           text,
                           {first.name, defenderAt(city, place).name, kCityNames.at(city - 1)}};
    };
    battle.logs[GuildWarLogType::Guild] = {at(6, kBeat, people()[4], 2, 5), at(17, kBeatenBack, people()[9], 2, 1),
                                           at(31, kBeat, people()[1], 2, 3), at(64, kTook, people()[0], 1, 1),
                                           at(80, kBeat, people()[7], 1, 2)};
}

void sendState(Session& session) {
    const MergeBattle& battle = battleOf(session);
    session.send(SC_GET_MERGE_BATTLE_STATE{battle.state, battle.endTime});
}

void sendBase(Session& session) {
    const MergeBattle& battle = battleOf(session);
    session.send(SC_GET_MERGE_BATTLE_PLAYER_BASE{battle.fights, battle.score, battle.serverScore});
}

/// A fight waits for the player.
void sendNews(Session& session) {
    const MergeBattle& battle = battleOf(session);
    // The same two conditions let planFight accept a fight, so the news goes away with the last
    // fight or the end of the battle.
    const bool canFight = battle.state == MergeState::Battling && battle.fights > 0;
    session.send(SC_MERGE_BATTLE_RED_LIST{canFight ? std::vector{1} : std::vector<int>()});
}

/// How far the veteran's server has come in linking with its partner.
int linkPercent(Session& session) {
    // Multiplied before the division, as whole numbers would otherwise give 0 for anything short
    // of all cities: 3 held of 10 make 300 / 10 = 30.
    return 100 * static_cast<int>(std::ranges::count_if(battleOf(session).cities, &MergeCity::isHeld)) / kCities;
}

void setCity(Session& session, int pos, MergeCityState state) {
    // Positions count from 1. The cities must have been set up by begin, or at() throws.
    MergeCity& city = battleOf(session).cities.at(pos - 1);
    city.state = state;
    city.isBattling = 0;
    // Asked after the new state is in place; a held city counts as fully taken, however far it had
    // come before.
    if (city.isHeld()) city.progress = kFull;
    session.send(SC_UPDATE_MERGE_BATTLE_POS_STATE{{{kOwnServer, kPartner, pos, state}}});
}

void sendServers(Session& session) {
    // Both servers of the pair get the same flag, since the link is one fact seen from two sides.
    const int isLinked = linkPercent(session) == MergeLinkRank::kLinked ? 1 : 0;
    session.send(SC_GET_MERGE_BATTLE_SERVER_LIST{{{kServerId, kServerId + 3, 9, isLinked},
                                                  {kServerId + 1, kServerId + 4, 8, 0},
                                                  {kServerId + 2, kServerId + 5, 8, 1},
                                                  {kServerId + 3, kServerId, 9, isLinked},
                                                  {kServerId + 4, kServerId + 1, 7, 0},
                                                  {kServerId + 5, kServerId + 2, 7, 1}}});
}

void sendLine(Session& session, const CS_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER& request) {
    const MergeBattle& battle = battleOf(session);
    // Only the line to the own partner is answered, and only once a battle has been set up.
    if (request.partnerId != kPartner || battle.cities.empty()) return;
    session.send(SC_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER{kOwnServer, {kPartner}, battle.cities, {battle.buffPoints}});
}

void sendDefenders(Session& session, const CS_GET_MERGE_BATTLE_POS_INFO& request) {
    SC_GET_MERGE_BATTLE_POS_INFO answer{.pos = request.pos};
    for (int place = 1; place <= kDefenders; ++place) {
        const Person person = defenderAt(request.pos, place);
        answer.defenders.push_back(
            {place, person.name, kPartner, person.power, person.head, person.level, stateOf(place)});
    }
    session.send(answer);
}

void sendDefender(Session& session, const CS_GET_MERGE_BATTLE_PLAYER_INFO& request) {
    const Person person = defenderAt(request.pos, request.place);
    session.send(SC_GET_MERGE_BATTLE_PLAYER_INFO{{}, person.head, person.frame, person.level, 1, lineUpOf(person)});
}

void sendDefences(Session& session, const CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO& request) {
    const Person defender = defenderAt(request.pos, request.place);
    SC_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO answer{defender.id, 1, lineUpOf(defender), {}};
    // Nobody has attacked a new one yet.
    for (int attack = 0; attack < stateOf(request.place) * 2; ++attack) {
        // Attackers are three people apart, so one defender does not meet the same one twice. The
        // highest index is 3 * 3 + 5 = 14, at place 5.
        const Person& attacker = people()[3 * attack + request.place];
        const BattleId id(fmt::format("merge{}-{}", defender.id.value, attack));
        // The attacks lie half an hour apart, the latest 30 minutes ago. Only that one succeeded,
        // as leftWins says in the battle recorded under the same id.
        answer.record_list.push_back({id, session.now() - kHour * (attack + 1) / 2, attacker.name, 1,
                                      lineUpOf(attacker), 1, attack == 0 ? 1 : 0});
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::MergeServer,
                      .dupId = request.pos,
                      .left = teamOf(attacker),
                      .right = teamOf(defender),
                      .leftWins = attack == 0});
    }
    session.send(answer);
}

void sendRank(Session& session) {
    std::vector<GuildWarRank> list;
    for (int place = 0; place < 20; ++place) {
        const Person& person = people()[place];
        // The scores fall from 900 by 40 a place down to 140, so the player, who opens with 180,
        // starts near the end of the list and climbs as he wins.
        list.push_back({0, person.id, person.name, person.head, person.level, 14 - place / 2, 900 - 40 * place});
    }
    const Player player(session);
    list.push_back({0, player.id(), player.name(), static_cast<int>(player.get(AttributeDefine::KING_HEAD)),
                    player.level(), 3, battleOf(session).score});
    sortByDescending(list, &GuildWarRank::score);
    // Ranks are given after sorting, as the player's place is not known before; the 0 in each
    // entry only holds the room.
    for (int rank = 1; GuildWarRank & entry : list) entry.rank = rank++;
    session.send(SC_GET_MERGE_BATTLE_RANK{list});
}

void sendLinks(Session& session) {
    const int own = linkPercent(session);
    // The partner shows the same percentage as the own server, since they link with each other.
    // Ranks are numbered after sorting, so equal values still get ranks that follow each other.
    std::vector<MergeLinkRank> list{
        {0, kServerNames[0], own, 9 * kHour}, {0, kServerNames[1], 64, 0}, {0, kServerNames[2], 100, 5 * kHour + 754},
        {0, kServerNames[3], own, 9 * kHour}, {0, kServerNames[4], 64, 0}, {0, kServerNames[5], 100, 5 * kHour + 754}};
    sortByDescending(list, &MergeLinkRank::value);
    for (int rank = 1; MergeLinkRank & server : list) server.rank = rank++;
    session.send(SC_GET_MERGE_BATTLE_LINK_RANK{list});
}

/// A victory takes the city, and opens the next.
void onVictory(Session& session, int pos, const MergeBattleChallengeCfg& award, bool isMarked, const Person& foe) {
    MergeBattle& battle = battleOf(session);
    // A marked defender pays by fx_score and adds to the buff points; any other pays by
    // win_my_score. The player and his server gain the same amount.
    const Amount score = isMarked ? award.fx_score : award.win_my_score;
    battle.score += score;
    battle.serverScore += score;
    if (isMarked) battle.buffPoints += award.buff_exp;
    const GuildWarLog entry{session.now(), kTook, {Player(session).name(), foe.name, kCityNames.at(pos - 1)}};
    // The victory appears both in the player's own log and in the guild's.
    for (const auto type : {GuildWarLogType::Own, GuildWarLogType::Guild}) battle.logs[type].push_back(entry);
    setCity(session, pos, MergeCityState::Taken);
    // The index counts from 0, so cities[pos] is the city after the one just taken: a victory in
    // city 2 looks at cities[2], which is city 3. Only a closed city is opened, so one already
    // taken or contested keeps its state.
    if (pos < kOwnCities && battle.cities[pos].state == MergeCityState::Closed)
        setCity(session, pos + 1, MergeCityState::Contested);
}

/// This mode's request has the defender's place where others say whether to skip.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    MergeBattle& battle = battleOf(session);
    const int place = static_cast<int>(request.skipType);
    // The row's key joins city and place: city 2, place 5 is 2005. A pair without a row is
    // refused.
    const auto* award = findRow<ConfigManager::getMergeBattleChallengeCfg>(request.id * 1000 + place);
    plan.isRefused = battle.state != MergeState::Battling || battle.fights <= 0 || !award;
    if (plan.isRefused) return;

    const bool isMarked = stateOf(place) == MergeDefender::Marked;
    const Person foe = defenderAt(request.id, place);
    // Set here because skipType carried the place and says nothing about skipping.
    plan.skip = BATTLE_SKIP_TYPE::Normal;
    plan.right = teamOf(foe);
    plan.award = isMarked ? award->fix_award : award->win_award;
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::MergeServerId), kPartner}};
    // Runs after this function has returned, so it holds copies of the position, the mark and the
    // defender instead of references to locals.
    plan.onAward = [=, pos = request.id](Session& winner, bool won) {
        if (won) onVictory(winner, pos, *award, isMarked, foe);
    };
    // The fight is used up when it is planned, so a defeat costs one too.
    --battle.fights;
    sendBase(session);
    sendNews(session);
}

// The values match the words of the command's menu in registerMergeServer, and onCommand checks
// their range by the first and the last.
enum Command { GiveFight = 1, Complete, End, Begin };

void onCommand(Session& session, int command) {
    MergeBattle& battle = battleOf(session);
    require(command >= GiveFight && command <= Begin, "There is no step {}.", command);
    // Any step sets up a battle if there is none, as setCity needs the cities. GiveFight then
    // leaves 2 fights: the opening one and the one added. begin assigns to the same object, so the
    // reference stays valid.
    if (command == Begin || battle.cities.empty()) begin(session);
    if (command == GiveFight) {
        ++battle.fights;
    } else if (command == Complete) {
        // Cities 1 to 5 become Taken and 6 to 10 Lost, each with its own update to the client.
        for (int pos = 1; pos <= kCities; ++pos)
            setCity(session, pos, pos <= kOwnCities ? MergeCityState::Taken : MergeCityState::Lost);
    } else if (command == End) {
        battle.state = MergeState::Over;
        battle.endTime = session.now();
    }
    // Sent after each step, as any of them can change the state, the fights or the scores.
    sendState(session);
    sendBase(session);
    sendNews(session);
}

}  // namespace

void registerMergeServer(Script& script) {
    script.onCommand("merge_battle", "Fights",
                     {{"Another fight", "1"}, {"Hold every city", "2"}, {"End the battle", "3"}, {"A new battle", "4"}},
                     [](Session& session, const CommandWords& words) { onCommand(session, words.number(0)); });
    script.onEnter(Season::Contests, [](Session& session) {
        if (session.account().kind != AccountKind::Veteran) return;
        // Only the first entry begins a battle and sets the points; a later one finds the cities
        // and keeps what was won.
        if (battleOf(session).cities.empty()) {
            begin(session);
            Player(session).set(AttributeDefine::KING_MERGE_SERVER_POINT, kPoints);
        }
        sendState(session);
        sendNews(session);
    });
    script.onHeartbeat([](Session& session) {
        const MergeBattle& battle = battleOf(session);
        // End changes the state to Over, so the condition fails on the next beat and the battle
        // ends only once.
        if (battle.state == MergeState::Battling && isOver(session.now(), battle.endTime)) onCommand(session, End);
    });
    script.on<CS_GET_MERGE_BATTLE_SERVER_LIST>([](Session& session, const auto&) { sendServers(session); });
    script.on<CS_GET_MERGE_BATTLE_LINE_INFO_BY_SERVER>(&sendLine);
    script.on<CS_GET_MERGE_BATTLE_PLAYER_BASE>([](Session& session, const auto&) { sendBase(session); });
    script.on<CS_GET_MERGE_BATTLE_POS_INFO>(&sendDefenders);
    script.on<CS_GET_MERGE_BATTLE_PLAYER_INFO>(&sendDefender);
    script.on<CS_GET_MERGE_BATTLE_PLAYER_DEFENCE_INFO>(&sendDefences);
    script.on<CS_GET_MERGE_BATTLE_LOG>([](Session& session, const CS_GET_MERGE_BATTLE_LOG& request) {
        session.send(SC_GET_MERGE_BATTLE_LOG{request.type, battleOf(session).logs[request.type]});
    });
    script.on<CS_GET_MERGE_BATTLE_RANK>([](Session& session, const auto&) { sendRank(session); });
    script.on<CS_GET_MERGE_BATTLE_LINK_RANK>([](Session& session, const auto&) { sendLinks(session); });
    onBattle(script, BATTLE_TYPE::MergeServer, &planFight);
}

}  // namespace standin
