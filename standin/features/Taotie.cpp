/*
 * Keeps a session's state of an event in which heroes dig goods in mines that beasts raid, while
 * the Taotie comes and goes. The first SC_TAOTIE_COME_INFO becomes that state; from then on the
 * heartbeat, the player's requests and the command change it, and sendState passes it on. A fight
 * is computed when a raid or visit ends, not when it begins, and its report is stored by mine id
 * or under the Taotie's own key. The damage summed over the Taotie's visits opens the awards in
 * claimAward, while payRank mails the ranking's awards on a new day.
 */
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/hero/HeroTables.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/ActivityBosses.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Kept.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Rank.h"

// The coming of the Taotie: what the heroes dig up in the mines, the beasts that raid them, and the Taotie itself,
// which meets the player's defence.

namespace standin {
namespace {

// kTaotieReport is the Taotie's key in Taotie::reports. Mine ids are keys of the same map, so no
// mine may have the id 99.
constexpr int kTaotieReport = 99, kBossPlace = 5;
// A raid lasts kRaidTime with kQuietTime after it, a visit kVisitTime with kAbsence after it, all
// in the unit of session.now().
constexpr std::int64_t kRaidTime = 120, kQuietTime = 2 * kHour, kVisitTime = 1200, kAbsence = 3 * kHour;
// The damage follows from the number of earlier fights, not from the heroes: 21,000,000 in the
// first, 23,600,000 in the second, 26,200,000 in the third.
constexpr Amount kFirstDamage = 21'000'000, kDamageGrowth = 2'600'000;

// The heap of uncollected goods stops growing at most. At 720 an hour and a limit of 600, the
// first is full after 50 minutes.
struct Yield {
    int tid = 0;
    Amount perHour = 0, most = 0;
};
// The order matters: refresh takes a mine's red point from the first entry.
constexpr Yield kYields[] = {{38218, 720, 600}, {38231, 360, 300}, {1, 9000, 9000}};

struct Report {
    BattleId battleId;
    bool isWon = false;
    std::int64_t time = 0;
    Amount hurt = 0;
};

struct Taotie {
    // Empty until the first info packet has passed the handler in registerTaotie. Code that reads
    // it must check for that, as the callers of setTaotie do on its behalf.
    std::optional<SC_TAOTIE_COME_INFO> info;
    std::optional<SC_TAOTIE_COME_HURT_AWARD_INFO> awards;
    std::optional<SC_TAOTIE_COME_DAILY_RANK_INFO> rankAwards;
    /// By mine: since when its heroes have dug, and its last fight.
    std::map<int, std::int64_t> since;
    std::map<int, Report> reports;
    // Raids and visits share this count, which sets the damage and keeps the battle ids of a
    // session apart.
    int fights = 0;
};

Taotie& taotieOf(Session& session) {
    return session.state<Taotie>();
}

// Relies on consecutive enumerators: mine 1 gives ActivityTaotieSmallBoss_1, mine 3 the value two
// above it. The id is not checked here.
Formation_Type teamOf(int mineId) {
    return Formation_Type{static_cast<int>(Formation_Type::ActivityTaotieSmallBoss_1) + mineId - 1};
}

// Points into the stored info, so a change made through it lasts. Null for an unknown mine or
// before there is any info.
TaotieMine* findMine(Session& session, int mineId) {
    auto& info = taotieOf(session).info;
    return info ? findBy(info->mineData, &TaotieMine::id, mineId) : nullptr;
}

// Works the heap out from the time passed, so nothing has to be added up on a timer. A quarter of
// an hour gives 180, 90 and 2250. A mine without a start time still lists the goods, with 0 of
// each.
std::vector<TaotieCollect> outputOf(Session& session, int mineId) {
    const std::int64_t* since = findValue(taotieOf(session).since, mineId);
    std::vector<TaotieCollect> output;
    for (const Yield& yield : kYields) {
        const Amount dug = since ? yield.perHour * (session.now() - *since) / kHour : 0;
        output.push_back({yield.tid, std::min(dug, yield.most), yield.most, static_cast<int>(yield.perHour * 100)});
    }
    return output;
}

// Both marks depend on the line-up and the clock and go stale by themselves, so they are worked
// out anew just before the info is sent.
void refresh(Session& session, SC_TAOTIE_COME_INFO& info) {
    for (TaotieMine& mine : info.mineData) {
        mine.collectState = findLineUp(session, teamOf(mine.id)).list.empty() ? 0 : 1;
        mine.redPoint = outputOf(session, mine.id).front().curNum > 0 ? 1 : 0;
    }
}

void sendState(Session& session) {
    auto& info = taotieOf(session).info;
    if (!info) return;
    refresh(session, *info);
    session.send(*info);
}

void sendOutput(Session& session, const CS_TAOTIE_COME_MINE_INFO& request) {
    const Report* last = findValue(taotieOf(session).reports, request.mineId);
    // The last value is 1 for a won fight, 2 for a lost one and 0 while the mine has had none.
    session.send(SC_TAOTIE_COME_MINE_INFO{request.activityId, outputOf(session, request.mineId),
                                          last ? last->battleId : BattleId(), last ? (last->isWon ? 1 : 2) : 0});
}

void collect(Session& session, const CS_TAOTIE_COME_GET_COLLECT& request) {
    ItemCounts goods;
    for (const TaotieCollect& output : outputOf(session, request.mineId))
        if (output.curNum > 0) goods.push_back({output.tid, output.curNum});
    // Returning here leaves the start time alone, so digging that has not yet yielded a whole
    // piece still counts later.
    if (goods.empty()) return;
    // The clock restarts for all goods at once; fractions of a piece and whatever the limit cut
    // off are not carried over.
    taotieOf(session).since[request.mineId] = session.now();
    payAward(session, goods);
    sendState(session);
}

/// New heroes go on where the last ones stopped.
template <int mineId>
void sendHeroes(Session& session) {
    // try_emplace keeps a start time that is already there, so changing the team does not empty
    // the heap. Only a mine without one starts from now.
    taotieOf(session).since.try_emplace(mineId, session.now());
    sendState(session);
}

// Erasing the start time also drops what was not collected; the next team saved for this mine
// starts from zero.
void withdraw(Session& session, const CS_UNSET_TAOTIE_COME_FORMATION& request) {
    ServerFormation team = findLineUp(session, teamOf(request.mineId));
    team.list.clear();
    putLineUp(session, team);
    taotieOf(session).since.erase(request.mineId);
    sendState(session);
}

// The fights, which the server computes without the player.

void fight(Session& session, int place, Formation_Type team, BATTLE_TYPE type, int enemy) {
    std::vector<BattleElement> heroes = fightersOf(session, findLineUp(session, team));
    if (heroes.empty()) return;
    Taotie& taotie = taotieOf(session);
    const Player own(session);
    // The count goes up here, after its old value has been used: the first fight adds nothing to
    // kFirstDamage, yet its id below begins with 770001.
    const Amount hurt = kFirstDamage + kDamageGrowth * taotie.fights++;
    BattleElement beast = fighter(enemy, kBossPlace, 200, 10);
    beast.hp = hurt;
    const BattleId id(fmt::format("{}{}", 770'000 + taotie.fights, own.id()));
    const SC_BATTLE& battle = recordBattle(
        session, id,
        {.type = type,
         .left = {ownPlayer(session), heroes},
         .right = {BattlePlayerInfo{.player_name = findRow<ConfigManager::getHeroConfig>(enemy)->name}, {beast}},
         .damage = hurt});
    taotie.reports[place] = {id, battle.result == 1, session.now(), hurt};
}

// Ending a raid that is under way fights it out first, so the old state must be read before it is
// overwritten. Ending one that is not there only restarts the quiet time, and starting one twice
// only prolongs it.
void setRaid(Session& session, TaotieMine& mine, bool comes) {
    if (!comes && mine.smallBossState == 1)
        fight(session, mine.id, teamOf(mine.id),
              BATTLE_TYPE{static_cast<int>(BATTLE_TYPE::TaotieSmallBoss1) + mine.id - 1}, 99002);
    mine.smallBossState = comes ? 1 : 0;
    mine.smallBossTime = session.now() + (comes ? kRaidTime : kQuietTime);
}

// Needs the stored info. As with a raid, the fight belongs to the end of a visit; its damage goes
// into totalHurt, which taotieDamage reads.
void setTaotie(Session& session, bool comes) {
    SC_TAOTIE_COME_INFO& info = *taotieOf(session).info;
    if (!comes && info.bossState == 1) {
        fight(session, kTaotieReport, Formation_Type::ActivityTaotieBoss, BATTLE_TYPE::TaotieBigBoss, 99003);
        if (const Report* report = findValue(taotieOf(session).reports, kTaotieReport)) {
            info.totalHurt += report->hurt;
            info.maxHurt = std::max(info.maxHurt, report->hurt);
            info.battleId = report->battleId;
        }
    }
    info.bossState = comes ? 1 : 0;
    info.comeTime = session.now() + (comes ? kVisitTime : kAbsence);
}

// Switches whatever is due to its other state. The new time counts from now, not from the missed
// moment, so a long pause brings one switch and not a series. All changes go out in one packet.
void keepTime(Session& session) {
    auto& info = taotieOf(session).info;
    if (!info) return;
    bool hasChanged = false;
    // Also notes that something changed, so it must be asked last in a condition: a mine that is
    // not open never gets as far as this call.
    const auto isDue = [&](std::int64_t time) { return time <= session.now() && (hasChanged = true); };
    for (TaotieMine& mine : info->mineData)
        if (mine.openState == 1 && isDue(mine.smallBossTime)) setRaid(session, mine, mine.smallBossState != 1);
    if (isDue(info->comeTime)) setTaotie(session, info->bossState != 1);
    if (hasChanged) sendState(session);
}

void sendReport(Session& session, const CS_TAOTIE_COME_MINE_ACT_INFO& request) {
    const Report report = getOr(taotieOf(session).reports, request.mineId);
    session.send(SC_TAOTIE_COME_MINE_ACT_INFO{request.activityId, request.mineId, report.battleId, report.isWon ? 1 : 0,
                                              report.time, report.isWon ? 1 : 2, report.hurt});
}

void claimAward(Session& session, const CS_TAOTIE_COME_GET_HURT_AWARD& request) {
    auto& awards = taotieOf(session).awards;
    TaotieHurtGoal* goal = awards ? findBy(awards->goals, &TaotieHurtGoal::id, request.awardId) : nullptr;
    // The goal must exist, be untaken and lie within the damage done so far. Marking it before
    // paying makes a second request stop here.
    if (!goal || goal->state != 0 || goal->hurt > taotieDamage(session)) return;
    goal->state = 1;
    // Awards are matched by the goal's position, counted from 1, and not by its id: the first goal
    // takes row 1.
    payAward(session, awardsOfRow(awards->awards, static_cast<int>(goal - awards->goals.data()) + 1));
}

/// Whoever has read what the ranking pays finds it in his mail.
void payRank(Session& session) {
    const auto& offered = taotieOf(session).rankAwards;
    // The rank stays 0, which means no mail, if the offer was never stored or its activity is not
    // running.
    const int rank = offered && isRunning(session, offered->activityId) ? rankOn(session, RankType::TaotieCome) : 0;
    if (rank == 0) return;
    for (const ActivityRankBand& band : offered->bands)
        if (band.min_rank <= rank && rank <= band.max_rank)
            mailForPlace(session, "The Taotie's day", rank, awardsOfRow(offered->awards, band.id));
}

/// Three heroes of the veteran work in the first mine already.
void sendFirstHeroes(Session& session) {
    if (session.account().kind != AccountKind::Veteran || taotieOf(session).since.contains(1)) return;
    putLineUp(session, teamOf(1), {{2, 113}, {4, 114}, {5, 115}});
    // A quarter of an hour's digging is waiting at once: 180, 90 and 2250 pieces.
    taotieOf(session).since[1] = session.now() - kHour / 4;
}

std::string command(Session& session, const CommandWords& words) {
    if (!taotieOf(session).info) return "Open the Taotie's page first.";
    if (words.text(0) == "raid") setRaid(session, *findMine(session, words.number(1)), true);
    // Raids under way are fought out, and the other mines start their quiet time afresh.
    if (words.text(0) == "calm")
        for (TaotieMine& mine : taotieOf(session).info->mineData) setRaid(session, mine, false);
    if (words.text(0) == "come" || words.text(0) == "leave") setTaotie(session, words.text(0) == "come");
    sendState(session);
    return "Done.";
}

}  // namespace

Amount taotieDamage(Session& session) {
    const auto& info = taotieOf(session).info;
    return info ? info->totalHurt : 0;
}

void registerTaotie(Script& script) {
    keep(script, &Taotie::awards);
    keep(script, &Taotie::rankAwards);
    onNewDay<&payRank>(script);
    // Only the first packet is taken over. Later ones are overwritten with the session's state, or
    // the scripted values would undo raids, visits and damage.
    script.amend<SC_TAOTIE_COME_INFO>([](Session& session, SC_TAOTIE_COME_INFO& packet) {
        auto& info = taotieOf(session).info;
        if (!info) info = packet;
        refresh(session, *info);
        packet = *info;
    });
    script.onEnter(Season::Games, &sendFirstHeroes);
    script.onHeartbeat(&keepTime);

    script.on<CS_TAOTIE_COME_MINE_INFO>(&sendOutput);
    script.on<CS_TAOTIE_COME_GET_COLLECT>(&collect);
    script.on<CS_UNSET_TAOTIE_COME_FORMATION>(&withdraw);
    script.on<CS_TAOTIE_COME_MINE_ACT_INFO>(&sendReport);
    script.on<CS_TAOTIE_COME_GET_HURT_AWARD>(&claimAward);
    using enum FormationSaveFlag;
    // The mine id is a template argument because the handler receives only the session. Another
    // mine would need its own line here, with the same number in both places.
    onLineUpSaved(script, teamOf(1), &sendHeroes<1>, SaveButton);
    onLineUpSaved(script, teamOf(2), &sendHeroes<2>, SaveButton);
    onLineUpSaved(script, teamOf(3), &sendHeroes<3>, SaveButton);

    script.onCommand("taotie", "Bosses",
                     {{"A beast raids the first mine", "raid 1"},
                      {"A beast raids the second mine", "raid 2"},
                      {"The raids are over", "calm"},
                      {"The Taotie comes", "come"},
                      {"The Taotie leaves", "leave"}},
                     &command);
}

}  // namespace standin
