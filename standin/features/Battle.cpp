/*
 * Turns a request for a fight into a plan, the plan into a scripted battle, and the battle into
 * messages. `planOf` fills in a sample and lets the registered planners change it, `archiveBattle`
 * settles the winner and files the result, and `sendBattle` sends it in pieces. The plan then
 * waits in the player's session until `claimBattle` pays it or a newer fight of the same type
 * takes its place. Planners, archive and the forced result belong to the server and are shared by
 * its players.
 */
#include "standin/features/Battle.h"

#include "base/Ranges.h"
#include "package/hero/HeroRecords.h"
#include "package/props/ItemLists.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Session.h"
#include "standin/features/Bag.h"
#include "standin/features/Dragon.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

constexpr int kChunkSize = 12;
constexpr int kAfterPlayerData = 1500;
/// Five cells of the grid, and the substitute's.
constexpr std::array kCells{2, 4, 6, 8, 5, 11};
// Both sample lists have six entries to match `kCells`, since `sampleUnits` walks templates and
// cells with one index.
constexpr std::array kOwnSamples{30501, 30509, 30508, 30506, 40502, 30510};
constexpr std::array kEnemySamples{20501, 50509, 20401, 20510, 20507, 50401};

struct Planners {
    std::vector<std::shared_ptr<const BattlePlanner>> ofEveryType;
    std::map<BATTLE_TYPE, BattlePlanner> byType;
};

// The plan stays beside the id because the claim pays from the plan, while a resend reads the
// battle from the archive.
struct Fight {
    BattlePlan plan;
    BattleId id;
};

// Kept per session. There is one unclaimed fight for each type, but `fought` keeps every id in the
// order of the fights.
struct Fights {
    std::map<BATTLE_TYPE, Fight> unclaimed;
    std::map<BATTLE_TYPE, std::vector<BattleId>> fought;
};

// `lastNumber` is both the seed of a fight and the source of its id. References into the map stay
// valid as other fights are added, which lets the functions below hand them out.
struct Archive {
    int lastNumber = 0;
    std::map<BattleId, SC_BATTLE> battles;
};

// `count` may be six at most; beyond that `at` throws.
std::vector<BattleElement> sampleUnits(const std::array<int, 6>& tids, std::size_t count, int level) {
    std::vector<BattleElement> units;
    for (std::size_t i = 0; i < count; ++i) units.push_back(fighter(tids.at(i), kCells.at(i), level));
    return units;
}

std::vector<BattleElement> bestHeroes(Session& session) {
    std::vector<ServerHero> heroes = ownedHeroes(session);
    // Level counts before stars: level 60 with 3 stars comes ahead of level 59 with 5.
    sortByDescending(heroes, [](const ServerHero& hero) { return std::pair(hero.hero_level, hero.hero_star); });
    std::vector<BattleElement> units;
    // A template is used once, by its strongest copy, and each unit takes the next cell: the third
    // stands on 6, the sixth on 11 as the substitute.
    for (const ServerHero& hero : heroes)
        if (units.size() < kCells.size() && !findBy(units, &BattleElement::tid, hero.hero_tid.value))
            units.push_back(fighter(hero, kCells[units.size()]));
    // The result is never empty, which `samplePlan` relies on when it reads the first unit's
    // level.
    return units.empty() ? sampleUnits(kOwnSamples, kCells.size(), 1) : units;
}

BattlePlan samplePlan(Session& session, const CS_BATTLE& request) {
    const Player player(session);
    const Amount power = player.get(AttributeDefine::KING_FIGHT);
    const std::vector<BattleElement> own = bestHeroes(session);
    // The enemy gets as many units as the player, all at the level of his best hero. Power is
    // multiplied before it is divided to keep the remainder: 1005 becomes 904, not 900.
    return {.type = request.battleType,
            .dupId = request.id,
            .skip = request.skipType,
            .left = {ownPlayer(session), own},
            .right = {BattlePlayerInfo{.player_name = "Wei Vanguard", .level = player.level(), .power = power * 9 / 10},
                      sampleUnits(kEnemySamples, own.size(), own.front().level)},
            .award = {{1, 12000}, {22, 3600}, {3, 20}}};
}

bool hasDragon(const BattleTeam& team) {
    return findBy(team.units, &BattleElement::type, BattleUnitKind::Dragon) != nullptr;
}

BattlePlan planOf(Session& session, const CS_BATTLE& request) {
    const Planners& planners = session.server().state<Planners>();
    BattlePlan plan = samplePlan(session, request);
    // The order matters: the planner of the type runs last and can override what the general ones
    // have set.
    for (const auto& planner : planners.ofEveryType) (*planner)(session, request, plan);
    if (const BattlePlanner* planner = findValue(planners.byType, request.battleType))
        (*planner)(session, request, plan);
    // Has to follow the planners, since they may bring an enemy dragon or replace the left team.
    if (hasDragon(plan.right) && !hasDragon(plan.left)) bringDragon(plan.left, ownDragon(session));
    return plan;
}

const SC_BATTLE& archiveBattle(Session& session, BattlePlan& plan, BattleId id = {}) {
    Archive& archive = session.server().state<Archive>();
    // Written back into the caller's plan before the script is made, so that the log and the award
    // claimed later agree on the winner, even when the result is forced.
    plan.leftWins = leftWins(session, plan.leftWins);

    SC_BATTLE battle = scriptBattle(plan, ++archive.lastNumber);
    // The first fight gets the id 500001. A fight with an id of its own uses up a number too, and
    // replaces any battle already filed under that id.
    battle.battleId = id ? id : BattleId(std::to_string(500'000 + archive.lastNumber));
    battle.battleStartTime = session.now();
    // The assignment yields the element in the map, so the reference outlives the local `battle`.
    return archive.battles[battle.battleId] = battle;
}

/// An id that nobody has recorded gets a fight when it is first asked for.
const SC_BATTLE& storedBattle(Session& session, const BattleId& id) {
    // The fight made below is filed under the id asked for, so asking again brings the same one.
    if (const SC_BATTLE* battle = findValue(session.server().state<Archive>().battles, id)) return *battle;
    BattlePlan plan = samplePlan(session, {.battleType = BATTLE_TYPE::PVP});
    return archiveBattle(session, plan, id);
}

/// A fight that a lost link has cut off goes on.
void resendFights(Session& session) {
    for (const auto& [type, fight] : session.state<Fights>().unclaimed) {
        // A copy, because the resend mark must not get into the archive.
        SC_BATTLE battle = storedBattle(session, fight.id);
        battle.isResend = BattleResend::Resent;
        sendBattle(session, std::move(battle));
    }
}

void onVideoRequest(Session& session, const CS_BATTLE_VIDEO& request) {
    // The changes below apply to this copy alone; the archived fight keeps its own skip type and
    // can be asked for again.
    SC_BATTLE battle = storedBattle(session, request.battleId);
    battle.isResend = BattleResend::Replay;
    battle.skiptype = BATTLE_SKIP_TYPE::Normal;
    battle.source = request.source;
    battle.channel = request.channel;
    sendBattle(session, std::move(battle));
}

/// Buffs and skills are hits, too, but take no hit points.
Amount damageTaken(const SC_BATTLE& battle, int unitId) {
    // These give hit points back and are left out: hits of 300 and 200 with a `Cure` of 150
    // between them make 500 taken.
    constexpr std::array kHeals{HURT_TYPE::Cure, HURT_TYPE::CureBj, HURT_TYPE::Recover, HURT_TYPE::Relive};
    Amount taken = 0;
    for (const BattleLogEntry& attack : battle.logList)
        for (const BattleHit& hit : attack.list)
            if (hit.id == unitId && hit.update == HURT_UPDATE_TYPE::Target && !contains(kHeals, hit.type))
                taken += hit.value;
    return taken;
}

void onReportRequest(Session& session, const CS_BATTLE_ELEMENT& request) {
    const SC_BATTLE& battle = storedBattle(session, request.battleId);
    // Damage dealt and healing are read from the unit itself; damage taken has to be added up from
    // the log.
    const auto reportOf = [&battle](const BattleElement& unit) {
        return BattleReportUnit{
            unit.type, unit.side, unit.tid, unit.star, unit.level, unit.hurt, damageTaken(battle, unit.id), unit.cure};
    };
    const auto nameOf = [](const std::optional<BattlePlayerInfo>& player) { return player ? player->player_name : ""; };
    session.send(SC_BATTLE_ELEMENT{request.reportType, battle.battleId, nameOf(battle.attack_player_info),
                                   nameOf(battle.def_player_info), battle.result == 1 ? BATTLE_LEFT : BATTLE_RIGHT,
                                   mapped(battle.elementList, reportOf)});
}

}  // namespace

BattleElement fighter(int tid, int position, int level, int star) {
    // Template 20101 at level 60 with 5 stars has (400 + 5400) * 7 + 22 * 7 = 40754 hit points.
    // The last term sets templates of equal level and star apart by at most 672.
    return {.position = position,
            .tid = tid,
            .level = level,
            .star = star,
            .hp = (400 + 90 * level) * (star + 2) + tid % 97 * 7};
}

BattleElement fighter(const ServerHero& hero, int position) {
    BattleElement unit = fighter(hero.hero_tid, position, hero.hero_level, hero.hero_star);
    unit.fashion_id = hero.fashion_id;
    unit.fashion_lvl = hero.fashion_lv;
    return unit;
}

// The script is shared and keeps no state, so each server learns the planners when a player first enters it.
void onBattle(Script& script, BATTLE_TYPE type, BattlePlanner planner) {
    // Assigned anew at each entry. If two planners are registered for one type, the one whose
    // entry handler runs later stays.
    script.onEnter([=](Session& session) { session.server().state<Planners>().byType[type] = planner; }, 0);
}

void onEveryBattle(Script& script, BattlePlanner planner) {
    // Made once, outside the handler, so that each entry offers the same pointer and
    // `insertUnique` can recognise it. Functions themselves cannot be compared, and a planner
    // added twice would run twice.
    const auto shared = std::make_shared<const BattlePlanner>(std::move(planner));
    script.onEnter([=](Session& session) { insertUnique(session.server().state<Planners>().ofEveryType, shared); }, 0);
}

bool leftWins(Session& session, bool planned) {
    // An empty override leaves the plan's result as it is; a set one decides every fight on this
    // server.
    return session.server().state<BattleOverrides>().leftWins.value_or(planned);
}

BattleTeam teamOf(BattlePlayerInfo player, std::vector<BattleElement> units) {
    // Overwrites the positions the units came with. More than six units make `at` throw.
    for (std::size_t i = 0; i < units.size(); ++i) units[i].position = kCells.at(i);
    return {std::move(player), std::move(units)};
}

BattlePlayerInfo battlePlayer(const Person& person, int rank) {
    return {.player_name = person.name,
            .player_id = person.id,
            .player_head = person.head,
            .level = person.level,
            .rank = rank,
            .server_id = person.server,
            .power = person.power};
}

BattlePlayerInfo ownPlayer(Session& session, int rank) {
    return battlePlayer(Player(session).asPerson(), rank);
}

BattleTeam teamOf(const Person& person, int rank) {
    // Unlike the overload above, this keeps the cells of the person's own line-up.
    BattleTeam team{battlePlayer(person, rank), mapped(deployOf(person), [](const ServerChampionHero& hero) {
                        return fighter(hero.hero_tid, hero.position, hero.hero_level, hero.hero_star);
                    })};
    team.player->fomation = formationOf(person);
    bringDragon(team, dragonOf(person));
    return team;
}

void recordBattle(Session& session, const BattleId& id, const CS_BATTLE& request, std::optional<BattleTeam> team) {
    BattlePlan plan = planOf(session, request);
    // Replaces the left side after the planners and the dragon step have run, so `team` must bring
    // its own dragon. The fight is only filed: it enters neither the fought list nor the unclaimed
    // ones.
    if (team) plan.left = std::move(*team);
    archiveBattle(session, plan, id);
}

const SC_BATTLE& recordBattle(Session& session, const BattleId& id, BattlePlan plan) {
    return archiveBattle(session, plan, id);
}

const std::map<BattleId, SC_BATTLE>& recordedBattles(Session& session) {
    return session.server().state<Archive>().battles;
}

const std::vector<BattleId>& foughtBattles(Session& session, BATTLE_TYPE type) {
    // A type never fought gets an empty list here, so there is always something to refer to.
    return session.state<Fights>().fought[type];
}

void startBattle(Session& session, const CS_BATTLE& request) {
    BattlePlan plan = planOf(session, request);
    // A refused fight ends before it takes a number or reaches the archive.
    if (plan.isRefused) return;

    const SC_BATTLE& battle = archiveBattle(session, plan);
    sendBattle(session, battle);
    // A fight for fun can still be replayed by its id, but leaves nothing to claim and is not
    // listed as fought.
    if (plan.isForFun) return;
    session.state<Fights>().fought[request.battleType].push_back(battle.battleId);
    // Filed under the type of the request, by which the claim will look for it; a planner may have
    // changed `plan.type`. An older unclaimed fight of this type is lost, with its award.
    session.state<Fights>().unclaimed[request.battleType] = {std::move(plan), battle.battleId};
}

const BattlePlan* findUnclaimed(Session& session, BATTLE_TYPE type) {
    const Fight* fight = findValue(session.state<Fights>().unclaimed, type);
    return fight ? &fight->plan : nullptr;
}

void claimBattle(Session& session, BATTLE_TYPE type) {
    // Taken out of the map before anything is paid, so a repeated claim finds nothing. `onAward`
    // may also start the next fight of the same type without its entry being removed afterwards.
    // The extracted node keeps the plan alive until the end.
    const auto claim = session.state<Fights>().unclaimed.extract(type);
    if (!claim) return;
    const BattlePlan& plan = claim.mapped().plan;
    const ItemCounts award = plan.leftWins ? plan.award : plan.consolation;
    const ItemCounts extra = plan.leftWins ? plan.extraAward : ItemCounts{};
    // Both parts are given silently, since the message below shows them, in separate lists.
    giveItems(session, addRange(award, extra));
    if (plan.onAward) plan.onAward(session, plan.leftWins);
    if (plan.leftWins) noteDeed(session, Deed::Victory);
    session.send(SC_BATTLE_AWARD{plan.type, recordsOf(award), plan.attrs, recordsOf(extra)});
}

void sendBattle(Session& session, SC_BATTLE battle) {
    const std::vector<BattleLogEntry> log = std::move(battle.logList);
    // Positions count from 1 and include both ends. A log of 30 entries leaves as 12 with the
    // header, then 13 to 24, then the last 6.
    battle.logList = subTable(log, 1, kChunkSize);
    session.send(battle);
    for (int sent = kChunkSize; sent < std::ssize(log); sent += kChunkSize)
        session.send(SC_BATTLE_LOG{battle.battleId, subTable(log, sent + 1, sent + kChunkSize)});
    // The empty chunk is sent even when the whole log fitted into the header.
    session.send(SC_BATTLE_LOG{battle.battleId});
}

void registerBattle(Script& script) {
    script.onCommand("lose_fights", "Fights", {{"Lose every fight", "1"}, {"Win again", "0"}},
                     [](Session& session, const CommandWords& words) {
                         const bool loses = words.number(0) != 0;
                         // Winning again clears the override instead of setting it to true, so
                         // fights planned as defeats are still lost.
                         session.server().state<BattleOverrides>().leftWins =
                             loses ? std::optional(false) : std::nullopt;
                     });
    script.onEnter(&resendFights, kAfterPlayerData);
    script.on<CS_BATTLE>(&startBattle);
    script.on<CS_BATTLE_AWARD>(
        [](Session& session, const CS_BATTLE_AWARD& request) { claimBattle(session, request.battleType); });
    script.on<CS_BATTLE_VIDEO>(&onVideoRequest);
    script.on<CS_BATTLE_ELEMENT>(&onReportRequest);
}

}  // namespace standin
