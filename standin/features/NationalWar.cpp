/*
 * Runs a season of war over a map of cities, held in the session. The map, logs and counts are
 * filled once, while the city list is still empty; after that, handlers change this state and send
 * the parts they touched. A fight for a neighbouring city costs an attack and, if won, hands the
 * city to the player's server; going to a city may cost a move. The heartbeat restores attacks and
 * moves and carries the stage from not open through open to over, which a command can also set
 * directly. Deeds are counted along the way for the tasks.
 */
#include "standin/features/NationalWar.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/nationalwar/NationalWarProtocol.h"
#include "standin/Deployment.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// The national war of four servers, of which the last is allied with the veteran's. He stands in Xiangyang. Two of his
// server's cities in the north are cut off from its capital.

namespace standin {
namespace {

using NationalWarDefine::Stage;

constexpr int kSeason = 1, kStart = 11;
constexpr std::int64_t kRecovery = kHour / 2;
constexpr int kMostAttacks = 8, kMostMoves = 5, kFoes = 40;
// The full city is an id counted from 1, but the guard is an index counted from 0, so he takes the
// third place.
constexpr int kFullCity = 7, kGuard = 2;
constexpr int kTokens = 12;

/// The owners of the cities: 1 is the veteran's server, 4 its ally, and 0 nobody.
constexpr std::array kOwners{1, 4, 2, 3, 0, 1, 1, 1, 4, 2, 1, 0, 4, 4, 2, 0, 3, 3, 2, 1, 3, 1};

// An empty city list means that the war has not begun. A reward of 1 can be claimed, and 0 has
// been. Deeds without an entry, such as Reward, count from zero.
struct War {
    SC_NATIONAL_WAR_STAGE stage;
    std::vector<SC_NATIONAL_WAR_EVENT> events;
    SC_NATIONAL_WAR_ST counts;
    int reward = 1;
    std::map<NationalLogType, Columns<NationalLogEntry>> logs;
    std::map<WarDeed, int> deeds{{WarDeed::Attack, 12},
                                 {WarDeed::Move, 3},
                                 {WarDeed::LookAround, 1},
                                 {WarDeed::Conquest, 1},
                                 {WarDeed::Draw, 2}};
};

War& warOf(Session& session) {
    return session.state<War>();
}

const NationalWarCfg& season() {
    return *findRow<ConfigManager::getNationalWarConfig>(kSeason);
}

const NationalCityCfg& cityCfg(int cityId) {
    return at(season().city_list, cityId - 1);
}

// Relies on begin having added the cities in the order of their ids, so that id 11 stands at index
// 10. Before begin has run there is no city to return.
NationalWarCityVo& cityOf(Session& session, int cityId) {
    return at(warOf(session).stage.cities, cityId - 1);
}

// Places 1 to 4 become consecutive server ids from kServerId on, and 0 stays 0 for a city without
// an owner.
constexpr int serverAt(int place) {
    return place == 0 ? 0 : kServerId + place - 1;
}

void log(Session& session, NationalLogType type, std::string text) {
    warOf(session).logs[type].push_back({session.now(), std::move(text)});
}

// Callers run this while the city list is empty; a second run would wipe out conquests and give
// the tokens again.
void begin(Session& session) {
    const std::int64_t now = session.now();
    War& war = warOf(session);
    war.stage = {.stage = Stage::IsOpen,
                 .endTime = now + 75 * kHour,
                 .season = kSeason,
                 .myServerId = kServerId,
                 .myCityId = kStart};
    for (int id = 1; const int owner : kOwners) {
        const int room = cityCfg(id).num_limit;
        // With a room of 40, city 10 gets 70 % 20 + 3 = 13 players; a room below 2 would make the
        // remainder divide by zero. Owned cities were taken at staggered times, city 3 for
        // instance 3 * 3 + 2 = 11 hours and 754 seconds ago.
        war.stage.cities.push_back({.id = id,
                                    .server_id = serverAt(owner),
                                    .player_num = id == kFullCity ? room : (id * 7) % (room / 2) + 3,
                                    .occupied_time = owner == 0 ? 0 : now - kHour * (3 * id + 2) - 754});
        ++id;
    }
    // Until these times have passed, moveTo charges a move for entering the city: going to city 8
    // costs one for the next 95 minutes.
    for (const auto& [city, minutes] : {std::pair{8, 95}, {15, 40}, {21, 170}})
        cityOf(session, city).timestamp = now + std::int64_t{60} * minutes;
    // The player's own server has to stay first, because conquer credits and sends the front
    // entry.
    war.stage.servers = {{serverAt(1), kServerNames[0], {serverAt(4)}, 48'200, 1},
                         {serverAt(2), kServerNames[1], {}, 51'900, 3},
                         {serverAt(3), kServerNames[2], {}, 46'350, 2},
                         {serverAt(4), kServerNames[3], {serverAt(1)}, 39'700, 1}};
    enum { kEssence = 1, kShop = 3, kCrystals = 5 };
    war.events = {{6, kShop, now + 5 * kHour},
                  {21, kShop, now + 2 * kHour},
                  {13, kEssence, now + 4 * kHour},
                  {12, kCrystals, now + 9 * kHour}};
    war.counts = {5, now + kRecovery, 3, now + kRecovery / 2};
    war.logs[NationalLogType::War] = {{now - 9 * kHour, "S2 has taken Wancheng from S1."},
                                      {now - 6 * kHour, "S4 and S1 are allies now."},
                                      {now - 2 * kHour, "S3 attacks Puyang."}};
    war.logs[NationalLogType::Own] = {{now - 3 * kHour, "You have gone to Xiangyang."}};
    giveItems(session, {{NationalWarDefine::LuckyTreasureItemTid, kTokens}});
}

void sendAll(Session& session) {
    const War& war = warOf(session);
    session.send(war.stage);
    // In the other stages the events stay stored, and they go out again once the war is reopened.
    if (war.stage.stage == Stage::IsOpen)
        for (const SC_NATIONAL_WAR_EVENT& event : war.events) session.send(event);
    session.send(war.counts);
    session.send(SC_NATIONAL_REWARD{war.reward});
    sendFlagTasks(session);
    sendWarPass(session);
    sendWarTasks(session);
}

/// The next attack and the next move come by themselves.
void refill(Session& session) {
    War& war = warOf(session);
    if (war.stage.stage != Stage::IsOpen) return;
    SC_NATIONAL_WAR_ST& counts = war.counts;
    // Both results are taken before the test, since calling recover inside the || would skip the
    // moves whenever an attack had come back.
    const bool hasAttack = recover(session.now(), counts.attacks, counts.attackRecovery, kRecovery, kMostAttacks);
    const bool hasMove = recover(session.now(), counts.moves, counts.moveRecovery, kRecovery, kMostMoves);
    if (hasAttack || hasMove) session.send(counts);
}

void sendCities(Session& session, std::initializer_list<int> ids) {
    SC_NATIONAL_UPDATE_CITY_LIST update;
    for (const int id : ids) update.cities.push_back(cityOf(session, id));
    session.send(update);
}

void sendNotes(Session& session, const std::string& first) {
    for (const std::string& text :
         {first, std::string("S3 gathers its players in Puyang."), std::string("S4 sends help to Shouchun.")})
        session.send(SC_NATIONAL_NOTE{text});
}

void conquer(Session& session, int cityId) {
    War& war = warOf(session);
    NationalWarCityVo& city = cityOf(session, cityId);
    // Replaces the whole record, so fields not named here, such as timestamp, fall back to their
    // defaults. The player stays where he is, as myCityId is not touched.
    city = {.id = cityId, .server_id = kServerId, .player_num = 1, .occupied_time = session.now()};
    sendCities(session, {cityId});
    war.stage.servers.front().integral += cityCfg(cityId).integral;
    session.send(SC_NATIONAL_UPDATE_SERVER_LIST{{war.stage.servers.front()}});
    const std::string news = fmt::format("S1 has taken {}.", cityCfg(cityId).name);
    log(session, NationalLogType::War, news);
    log(session, NationalLogType::Own, fmt::format("You have conquered {}.", cityCfg(cityId).name));
    sendNotes(session, news);
    noteWarDeed(session, WarDeed::Conquest);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    War& war = warOf(session);
    // The city must be near the one he stands in. The stage is tested first, so the city's row is
    // not looked up while the war is not open.
    plan.isRefused = !isNationalWarOpen(session) || war.counts.attacks <= 0 ||
                     !contains(cityCfg(request.id).near, war.stage.myCityId);
    if (plan.isRefused) return;
    // The attack is paid while planning, so a lost fight costs it too.
    --war.counts.attacks;
    session.send(war.counts);
    // The foe follows from the city: for city 15 it is index 45 % 40 = 5 every time. The list of
    // people must therefore hold at least forty.
    plan.right = teamOf(people()[(request.id * 3) % kFoes]);
    plan.award = {{1, 20'000}, {50, 60}, {NationalWarDefine::LuckyTreasureItemTid, 1}};
    plan.consolation = {{1, 5'000}, {50, 10}};
    plan.onAward = [cityId = request.id](Session& fighter, bool won) {
        if (won) conquer(fighter, cityId);
    };
    noteWarDeed(session, WarDeed::Attack);
}

void moveTo(Session& session, const CS_NATIONAL_MOVE_CITY& request) {
    War& war = warOf(session);
    if (!isNationalWarOpen(session)) return;
    // Both references are bound before myCityId changes; otherwise from would be the new city. If
    // the two are the same city, its head count goes down and up again and ends unchanged.
    NationalWarCityVo &from = cityOf(session, war.stage.myCityId), &to = cityOf(session, request.cityId);
    if (to.timestamp > session.now()) {
        if (war.counts.moves <= 0) return;
        --war.counts.moves;
        session.send(war.counts);
    }
    --from.player_num;
    ++to.player_num;
    war.stage.myCityId = to.id;
    log(session, NationalLogType::Own, fmt::format("You have gone to {}.", cityCfg(to.id).name));
    session.send(SC_NATIONAL_UPDATE_LAST_CITY{to.id});
    sendCities(session, {from.id, to.id});
    noteWarDeed(session, WarDeed::Move);
}

/// The player himself is among those in his city, and everywhere there is a guard who has no card.
void sendPlayers(Session& session, const CS_NATIONAL_CITY_INFO& request) {
    // Between two seasons the map can be looked at, but nobody is there.
    const NationalWarCityVo* city = tryAt(warOf(session).stage.cities, request.cityId - 1);
    // An unknown city, or a map not yet begun, is answered with an empty list.
    const int count = city ? city->player_num : 0;
    SC_NATIONAL_CITY_INFO answer{.cityId = request.cityId};
    for (int place = 0; place < count; ++place) {
        // Places in a city are filled with consecutive people: city 3 starts at index 33, and the
        // remainder wraps at the end of the list.
        const Person& person = people()[(request.cityId * 11 + place) % people().size()];
        answer.players.push_back({person.id, person.name});
    }
    // Guard and player replace people already listed, so the length still equals player_num; the
    // tests on count keep both indices inside the list.
    if (count > kGuard) answer.players[kGuard] = {PlayerId("0"), "City Guard"};
    const Player player(session);
    if (count > 0 && warOf(session).stage.myCityId == request.cityId)
        answer.players.front() = {player.id(), player.name()};
    session.send(answer);
    noteWarDeed(session, WarDeed::LookAround);
}

void claimReward(Session& session, const CS_NATIONAL_REWARD&) {
    War& war = warOf(session);
    // Swaps in 0 while reading, so a repeated request returns before anything is paid.
    if (std::exchange(war.reward, 0) != 1) return;
    session.send(SC_NATIONAL_REWARD{war.reward});
    payAward(session, {{1, 50'000}, {50, 200}, {kDiamondTid, 50}});
    noteWarDeed(session, WarDeed::Reward);
}

void sendRank(Session& session, const CS_NATIONAL_RANK_LIST& request) {
    enum { kConquests = 1 };
    constexpr int kListed = 20, kOwnRank = 8;
    const int best = request.type == kConquests ? 46 : 9800, step = request.type == kConquests ? 2 : 310;
    // His value is that of the row he replaces below, 46 - 2 * 7 = 32 for conquests and 9800 - 310
    // * 7 = 7630 otherwise, so the list keeps its falling order.
    SC_NATIONAL_RANK_LIST answer{.type = request.type, .rank = kOwnRank, .value = best - step * (kOwnRank - 1)};
    for (int place = 0; place < kListed; ++place) {
        const Person& person = people()[place];
        answer.list.push_back({serverAt(person.server), person.name, best - step * place});
    }
    answer.list[kOwnRank - 1] = {kServerId, Player(session).name(), answer.value};
    session.send(answer);
}

void setStage(Session& session, Stage stage) {
    War& war = warOf(session);
    war.stage.stage = stage;
    // Each change of stage starts a fresh 75 hours, after which keepTime acts.
    war.stage.endTime = session.now() + 75 * kHour;
    sendAll(session);
}

// These numbers are the words given in the command list of registerNationalWar, so both must keep
// the same order. FinishFlagTasks has to stay last: it is the upper bound in onCommand, and the
// default case handles it.
enum Command { Prepare = 1, Open, End, Suspend, Notes, Recover, FinishFlagTasks };

void onCommand(Session& session, int command) {
    War& war = warOf(session);
    require(command >= Prepare && command <= FinishFlagTasks, "There is no step {}.", command);
    // Lets the steps work for an account whose war was not begun on entering.
    if (war.stage.cities.empty()) begin(session);
    switch (command) {
        case Prepare: return setStage(session, Stage::NotOpen);
        case Open: return setStage(session, Stage::IsOpen);
        case End: return setStage(session, Stage::IsEnd);
        case Suspend: war.stage.isSuspended = 1 - war.stage.isSuspended; return session.send(war.stage);
        case Notes: return sendNotes(session, "S2 marches on Hanzhong.");
        case Recover:
            war.counts.attacks = kMostAttacks;
            war.counts.moves = kMostMoves;
            return session.send(war.counts);
        default: return finishFlagTasks(session);
    }
}

void keepTime(Session& session) {
    const SC_NATIONAL_WAR_STAGE& war = warOf(session).stage;
    // Once over, the war stays over until a command sets another stage.
    if (war.stage == Stage::IsEnd || !isOver(session.now(), war.endTime)) return;
    setStage(session, war.stage == Stage::NotOpen ? Stage::IsOpen : Stage::IsEnd);
}

}  // namespace

int warDeeds(Session& session, WarDeed deed) {
    return warOf(session).deeds[deed];
}

// Counts before sending, so tasks that read warDeeds already include the new deed.
void noteWarDeed(Session& session, WarDeed deed) {
    ++warOf(session).deeds[deed];
    sendWarTasks(session);
    sendFlagTasks(session);
}

bool isNationalWarOpen(Session& session) {
    return warOf(session).stage.stage == Stage::IsOpen;
}

bool isNationalWarOver(Session& session) {
    return warOf(session).stage.stage == Stage::IsEnd;
}

std::int64_t nationalWarEnd(Session& session) {
    return warOf(session).stage.endTime;
}

void registerNationalWar(Script& script) {
    script.onEnter(Season::Contests, [](Session& session) {
        if (session.account().kind != AccountKind::Veteran) return;
        if (warOf(session).stage.cities.empty()) begin(session);
        sendAll(session);
    });
    script.onHeartbeat(&keepTime);
    script.onHeartbeat(&refill);
    // Turns the request into a general battle, which planFight then receives with the city as
    // request.id.
    script.on<CS_NATIONAL_BATTLE_CITY>([](Session& session, const CS_NATIONAL_BATTLE_CITY& request) {
        startBattle(session, {BATTLE_TYPE::NationalWar, request.cityId});
    });
    onBattle(script, BATTLE_TYPE::NationalWar, &planFight);
    script.on<CS_NATIONAL_MOVE_CITY>(&moveTo);
    script.on<CS_NATIONAL_CITY_INFO>(&sendPlayers);
    script.on<CS_NATIONAL_REWARD>(&claimReward);
    script.on<CS_NATIONAL_RANK_LIST>(&sendRank);
    // Indexing creates an empty log for a type without entries, so the answer is then an empty
    // list.
    script.on<CS_NATIONAL_LOGS>([](Session& session, const CS_NATIONAL_LOGS& request) {
        session.send(SC_NATIONAL_LOGS{request.type, warOf(session).logs[request.type]});
    });
    script.onCommand("national_war", "Fights",
                     {{"Before the national war", "1"},
                      {"The national war runs", "2"},
                      {"The national war is over", "3"},
                      {"Suspend it, or go on", "4"},
                      {"Three notes", "5"},
                      {"All attacks and moves", "6"},
                      {"Finish the flag tasks", "7"}},
                     [](Session& session, const CommandWords& words) { onCommand(session, words.number(0)); });
}

}  // namespace standin
