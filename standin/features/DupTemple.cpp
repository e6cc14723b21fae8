/*
 * Plays a temple of six boss seats, whose holders and strength live in the session's Temple. A
 * challenge stores the chosen upgrade and starts a battle; planFight sets up the defender, and a
 * victory calls takeSeat, which adds the stored upgrade to the seat and moves the player's title.
 * The panel, boss data and record answers read the same seats. The upgrade has to be stored before
 * the battle starts, because takeSeat gets just the boss id from the battle.
 */
#include "base/Error.h"
#include "base/Text.h"
#include "package/dup/temple/DupTempleProtocol.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/onhook/OnHookTables.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Arena.h"
#include "standin/features/Battle.h"
#include "standin/features/Ornament.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

namespace standin {
namespace {

/// Of whoever has not fought in the arena yet.
constexpr int kUnranked = 2000;
/// The substitute stands beyond them.
constexpr int kCells = 9;

// The holder is the part the panel sends. Evolution belongs to the seat and stays when the holder
// leaves.
struct Seat {
    ServerTempleSeat holder;
    int evolution = 0;
};

ServerTempleSeat freeSeat(int bossId) {
    return {bossId, PlayerId("0")};
}

ServerTempleSeat heldBy(int bossId, const Person& person) {
    return {bossId, person.id, person.name, person.head};
}

// Seats stand in boss order, so boss N is at index N - 1. Lookups rely on this, and a new seat
// must keep it.
struct Temple {
    std::vector<Seat> seats{{heldBy(1, people().at(3)), 64},
                            {heldBy(2, people().at(2)), 41},
                            {freeSeat(3), 12},
                            {heldBy(4, people().at(1)), 23},
                            {freeSeat(5), 5},
                            {freeSeat(6), 0}};
    int upgrade = 0;
};

void sendSeats(Session& session) {
    session.send(SC_TEMPLE_PANEL{mapped(session.state<Temple>().seats, &Seat::holder)});
}

void onBossData(Session& session, const CS_TEMPLE_BOSS_DATA& request) {
    const Seat* seat = tryAt(session.state<Temple>().seats, request.bossId - 1);
    if (!seat) return;
    const ServerTempleSeat& holder = seat->holder;
    // The index counts from 0, so the leader gets rank 1; a player missing from the ranking gets
    // 2000.
    const auto rank = indexOf(mapped(arenaRanking(session), &ArenaPlace::id), Player(session).id());
    session.send(SC_TEMPLE_BOSS_DATA{request.bossId, holder.player_id, holder.player_name,
                                     personOf(session, holder.player_id).level, holder.image, seat->evolution,
                                     rank ? static_cast<int>(*rank) + 1 : kUnranked});
}

void takeSeat(Session& session, int bossId) {
    Temple& temple = session.state<Temple>();
    const Player player(session);
    const auto titleOf = [](int id) { return findRow<ConfigManager::getTempleBossCfg>(id)->title.value; };
    // Old seats are freed before the new one is taken, so the player ends with one seat and one
    // title. A holder of seat 3 who beats boss 5 with upgrade 10 leaves seat 3 free at 12, and
    // seat 5 rises from 5 to 15.
    for (Seat& seat : temple.seats) {
        if (seat.holder.player_id != player.id()) continue;
        takeTitle(session, titleOf(seat.holder.boss_id));
        seat.holder = freeSeat(seat.holder.boss_id);
    }
    Seat& seat = at(temple.seats, bossId - 1);
    seat = {heldBy(bossId, player.asPerson()), seat.evolution + temple.upgrade};
    giveTitle(session, titleOf(bossId));
    sendSeats(session);
}

void planFight(Session&, const CS_BATTLE& request, BattlePlan& plan) {
    const TempleBossCfg* boss = findRow<ConfigManager::getTempleBossCfg>(request.id);
    plan.isRefused = !boss;
    if (plan.isRefused) return;
    // Whoever holds the seat, a guardian of level 400 with 13 stars defends it from cell 5.
    // boss_tid is a key of the pass hero table, and the fighter's tid comes from that row.
    plan.right = {BattlePlayerInfo{.player_name = "Guardian"},
                  {fighter(findRow<ConfigManager::getPassHeroCfg>(boss->boss_tid)->tid, 5, 400, 13)}};
    plan.award = {};
    // The boss id is copied because this runs later, when the request may be gone.
    plan.onAward = [bossId = request.id](Session& session, bool won) {
        if (won) takeSeat(session, bossId);
    };
}

ServerTempleRecord recordOf(const SC_BATTLE& battle, std::int64_t time, int upgrade) {
    const BattlePlayerInfo& winner = battle.attack_player_info.value();
    ServerTempleRecord record{battle.battleId, winner.player_name, time, winner.fomation, winner.power, upgrade};
    for (const BattleElement& unit : battle.elementList)
        if (unit.side == BATTLE_LEFT && unit.type == BattleUnitKind::Hero && unit.position <= kCells)
            record.hero_list.push_back({.id = HeroId(toText(unit.id)),
                                        .hero_tid = unit.tid,
                                        .hero_level = unit.level,
                                        .hero_star = unit.star});
    return record;
}

/// Those who have beaten the boss, the one who holds his seat first. Nobody else has beaten the last.
void sendRecords(Session& session, const CS_TEMPLE_BOSS_RECORD& request) {
    constexpr int kUnbeaten = 6;
    struct Past {
        int hoursAgo, upgrade;
    };
    // Paired by index with the winners below, so there must be at least as many entries as
    // winners.
    constexpr Past kPast[]{{2, 10}, {29, 5}, {72, 1}};
    const Temple& temple = session.state<Temple>();
    const Seat* seat = tryAt(temple.seats, request.bossId - 1);
    if (!seat) return;
    SC_TEMPLE_BOSS_RECORD answer;
    const auto& battles = recordedBattles(session);
    // Each match replaces the list, so at most one of the player's own victories is shown: the
    // last that foughtBattles yields.
    if (seat->holder.player_id == Player(session).id())
        for (const BattleId& id : foughtBattles(session, BATTLE_TYPE::StarRiverTemple))
            if (const SC_BATTLE& own = battles.at(id); own.dupId == request.bossId && own.result == 1)
                answer.records = {recordOf(own, own.battleStartTime, temple.upgrade)};
    std::vector<Person> winners{people().at(3), people().at(2), people().at(1)};
    std::ranges::stable_partition(winners, [&](const Person& each) { return each.id == seat->holder.player_id; });
    if (request.bossId == kUnbeaten) winners.clear();
    for (std::size_t place = 0; place < winners.size(); ++place) {
        // The id depends on boss and person alone, so asking again yields the same ids. The battle
        // is recorded first because recordOf reads it back through battles.
        const BattleId id(fmt::format("26{}{}", request.bossId, winners[place].id));
        recordBattle(session, id, {BATTLE_TYPE::StarRiverTemple, request.bossId}, teamOf(winners[place]));
        answer.records.push_back(
            recordOf(battles.at(id), session.now() - kPast[place].hoursAgo * kHour, kPast[place].upgrade));
    }
    session.send(answer);
}

}  // namespace

void registerDupTemple(Script& script) {
    script.on<CS_TEMPLE_PANEL>([](Session& session, const CS_TEMPLE_PANEL&) { sendSeats(session); });
    script.on<CS_TEMPLE_BOSS_DATA>(&onBossData);
    script.on<CS_TEMPLE_CHALLENGE>([](Session& session, const CS_TEMPLE_CHALLENGE& request) {
        session.state<Temple>().upgrade = request.upgrade;
        startBattle(session, {BATTLE_TYPE::StarRiverTemple, request.bossId});
    });
    script.on<CS_TEMPLE_BOSS_RECORD>(&sendRecords);
    onBattle(script, BATTLE_TYPE::StarRiverTemple, &planFight);
}

}  // namespace standin
