#include "base/Error.h"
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

namespace standin {
namespace {

/// Of whoever has not fought in the arena yet.
constexpr int kUnranked = 2000;

struct Seat {
    ServerTempleSeat holder;
    int evolution = 0;
};

ServerTempleSeat freeSeat(int bossId) {
    return {bossId, PlayerId("0")};
}

ServerTempleSeat heldBy(int bossId, const Person& person, int image) {
    return {bossId, person.id, person.name, image};
}

struct Temple {
    std::vector<Seat> seats{{heldBy(1, people().at(3), 6), 64},
                            {heldBy(2, people().at(2), 4), 41},
                            {freeSeat(3), 12},
                            {heldBy(4, people().at(1), 3), 23},
                            {freeSeat(5), 5},
                            {freeSeat(6), 0}};
    int upgrade = 0, askedBoss = 0;
};

void sendSeats(Session& session) {
    session.send(SC_TEMPLE_PANEL{mapped(session.state<Temple>().seats, &Seat::holder)});
}

void onBossData(Session& session, const CS_TEMPLE_BOSS_DATA& request) {
    const Seat* seat = tryAt(session.state<Temple>().seats, request.bossId - 1);
    if (!seat) return;
    const ServerTempleSeat& holder = seat->holder;
    const auto rank = indexOf(mapped(arenaRanking(session), &ArenaPlace::id), Player(session).id());
    session.send(SC_TEMPLE_BOSS_DATA{request.bossId, holder.player_id, holder.player_name,
                                     personOf(session, holder.player_id).level, holder.image, seat->evolution,
                                     rank ? static_cast<int>(*rank) + 1 : kUnranked});
}

void takeSeat(Session& session, int bossId) {
    Temple& temple = session.state<Temple>();
    const Player player(session);
    const auto titleOf = [](int id) { return findRow<ConfigManager::getTempleBossCfg>(id)->title.value; };
    for (Seat& seat : temple.seats) {
        if (seat.holder.player_id != player.id()) continue;
        takeTitle(session, titleOf(seat.holder.boss_id));
        seat.holder = freeSeat(seat.holder.boss_id);
    }
    Seat& seat = at(temple.seats, bossId - 1);
    seat = {heldBy(bossId, player.asPerson(), 1), seat.evolution + temple.upgrade};
    giveTitle(session, titleOf(bossId));
    sendSeats(session);
}

void planFight(Session&, const CS_BATTLE& request, BattlePlan& plan) {
    const TempleBossCfg* boss = findRow<ConfigManager::getTempleBossCfg>(request.id);
    plan.isRefused = !boss;
    if (plan.isRefused) return;
    plan.right = {BattlePlayerInfo{.player_name = "Guardian"},
                  {fighter(findRow<ConfigManager::getPassHeroCfg>(boss->boss_tid)->tid, 5, 400, 13)}};
    plan.award = {};
    plan.onAward = [bossId = request.id](Session& session, bool won) {
        if (won) takeSeat(session, bossId);
    };
}

void onRecordRequest(Session& session, const CS_TEMPLE_BOSS_RECORD& request) {
    session.state<Temple>().askedBoss = request.bossId;
    session.answerFromData(request);
}

void recordFight(Session& session, const ServerTempleRecord& record) {
    const auto units = mapped(record.hero_list, [](const ServerOtherHero& hero) {
        return fighter(hero.hero_tid, 0, hero.hero_level, hero.hero_star);
    });
    const BattlePlayerInfo player{.player_name = record.player_name, .level = Player(session).level()};
    recordBattle(session, record.battle_id, {BATTLE_TYPE::StarRiverTemple, session.state<Temple>().askedBoss},
                 teamOf(player, units));
}

}  // namespace

void registerDupTemple(Script& script) {
    script.on<CS_TEMPLE_PANEL>([](Session& session, const CS_TEMPLE_PANEL&) { sendSeats(session); });
    script.on<CS_TEMPLE_BOSS_DATA>(&onBossData);
    script.on<CS_TEMPLE_CHALLENGE>([](Session& session, const CS_TEMPLE_CHALLENGE& request) {
        session.state<Temple>().upgrade = request.upgrade;
        startBattle(session, {BATTLE_TYPE::StarRiverTemple, request.bossId});
    });
    script.on<CS_TEMPLE_BOSS_RECORD>(&onRecordRequest);
    script.amend<SC_TEMPLE_BOSS_RECORD>([](Session& session, SC_TEMPLE_BOSS_RECORD& list) {
        for (const ServerTempleRecord& record : list.records) recordFight(session, record);
    });
    onBattle(script, BATTLE_TYPE::StarRiverTemple, &planFight);
}

}  // namespace standin
