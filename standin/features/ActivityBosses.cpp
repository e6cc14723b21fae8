/*
 * Plans the fights against event bosses, keeps their hit points and the player's points, and pays
 * for targets reached. A server fight is worked out at once in `planServerFight`, which also hurts
 * the shared boss. A pair fight takes three steps: a search brings a partner, `planPairFight`
 * records two battles and sends them as videos, and `claimPairFight` pays afterwards. The state is
 * in `Bosses`, where one counter of fights makes the damage grow for both kinds.
 */
#include "standin/features/ActivityBosses.h"

#include "package/activity/ActivityRecords.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/boss/BossTables.h"
#include "package/hero/HeroTables.h"
#include "package/props/ItemLists.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Video.h"

// The bosses whom the whole server or two players fight: their hit points, the player's fights, points and targets, and
// his partners.

namespace standin {
namespace {

constexpr int kYearBeast = 536, kBossPlace = 5, kBossLevel = 200;
constexpr Amount kPointsPerFight = 120;
constexpr Amount kFirstDamage = 3'600'000, kDamageGrowth = 450'000;
constexpr double kSearchTime = 1;

struct BossLook {
    int activityId = 0;
    /// The hero who stands for the boss in a fight, and what the fight brings.
    int tid = 0;
    ItemCounts award;
};
// The first row also stands in for activities that have none, so the list must not be empty.
const std::vector<BossLook> kBosses{{536, 99002, {{80103, 60}, {3, 20}}},   {557, 50509, {{11012, 6}, {1, 50000}}},
                                    {561, 10502, {{11012, 6}, {1, 50000}}}, {573, 30509, {{11012, 6}, {1, 50000}}},
                                    {588, 99004, {{38175, 30}, {3, 20}}},   {613, 20501, {{11012, 6}, {1, 50000}}},
                                    {645, 50508, {{38238, 30}, {3, 20}}},   {660, 30506, {{38248, 30}, {3, 20}}}};

// `fights` goes up with each damage that is dealt, so a pair fight adds two. `partners` counts the
// partners brought and picks the next.
struct Bosses {
    std::map<int, SC_YUNYING_SERVER_BOSS> server;
    std::map<int, SC_YUNYING_TEAM_BOSS> team;
    int partners = 0, fights = 0;
    /// By activity.
    std::map<int, Amount> damage;
    /// A fight of a pair, whose award the client claims in the end.
    std::optional<int> unclaimedPair;
    // Only has a meaning while `unclaimedPair` is set.
    Amount pairDamage = 0;
};

Bosses& bossesOf(Session& session) {
    return session.state<Bosses>();
}

const BossLook& lookOf(int activityId) {
    const BossLook* look = findBy(kBosses, &BossLook::activityId, activityId);
    return look ? *look : kBosses.front();
}

/// What the points have reached can be claimed. The activity's red count says how much of it there is.
template <class Boss>
void sendBoss(Session& session, Boss& boss) {
    // Opens the targets before sending, or the client would see a reached one as closed until the
    // next packet.
    openReached(boss.target_list, &ScoreTarget::need, boss.integral);
    session.send(boss);
    setRedCount(session, boss.activityId, countClaimable(boss.target_list));
}

// Serves both kinds of boss, as each has targets and points of the same form.
template <class Boss>
void claimTarget(Session& session, Boss* boss, int targetId) {
    ScoreTarget* target = boss ? findBy(boss->target_list, &ScoreTarget::id, targetId) : nullptr;
    if (!takeAward(target)) return;
    const ItemCounts award = target->awards;
    sendBoss(session, *boss);
    payAward(session, award);
}

// Each call uses up a step, so it must be called once per fight: first 3,600,000, then 4,050,000,
// then 4,500,000.
Amount nextDamage(Session& session) {
    return kFirstDamage + kDamageGrowth * bossesOf(session).fights++;
}

BattleTeam bossTeam(int activityId, Amount damage) {
    // It falls to whatever the player deals.
    const int tid = lookOf(activityId).tid;
    BattleElement unit = fighter(tid, kBossPlace, kBossLevel, 10);
    // These are the hit points for this one fight and not those in the boss's record. In the first
    // fight they are 3,600,000.
    unit.hp = damage;
    const BattlePlayerInfo name{.player_name = findRow<ConfigManager::getHeroConfig>(tid)->name, .level = kBossLevel};
    return {name, {unit}};
}

/// A beaten boss comes back a level higher, but for the last.
void hurtBoss(SC_YUNYING_SERVER_BOSS& boss, Amount damage) {
    // Damage beyond the last hit point is lost and does not carry over to the next level.
    boss.cur_hp = std::max<Amount>(boss.cur_hp - damage, 0);
    const ServerBossCfg* row = findRow<ConfigManager::getYunYingServerBossConfig>(boss.activityId);
    // Without a row in the table, or at its highest level, a beaten boss stays at 0.
    if (boss.cur_hp > 0 || !row || boss.boss_lv >= row->getHighestLevel()) return;
    ++boss.boss_lv;
    // A quarter more than before: 4,000,000 becomes 5,000,000. Multiplying first matters, as 5 / 4
    // alone would be 1 in whole numbers.
    boss.max_hp = boss.cur_hp = boss.max_hp * 5 / 4;
}

void planServerFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    SC_YUNYING_SERVER_BOSS* boss = findValue(bossesOf(session).server, request.id);
    // Checked before `nextDamage`, so a refused fight neither uses up a step nor changes the boss.
    plan.isRefused = !boss || boss->times >= boss->limit;
    if (plan.isRefused) return;
    const Amount damage = nextDamage(session);
    plan.right = bossTeam(request.id, damage);
    plan.damage = damage;
    // The same award is set for both outcomes.
    plan.award = plan.consolation = lookOf(request.id).award;
    ++boss->times;
    boss->integral += kPointsPerFight;
    // Only server fights are added up here, and `yearBeastDamage` reads from it.
    bossesOf(session).damage[request.id] += damage;
    hurtBoss(*boss, damage);
    sendBoss(session, *boss);
}

// The partner.

void bringPartner(Session& session, int activityId) {
    SC_YUNYING_TEAM_BOSS* boss = findValue(bossesOf(session).team, activityId);
    if (!boss) return;
    // Steps through the people by nine, starting at index 4, and wraps round at the end. With 20
    // people the indexes are 4, 13 and 2.
    const Person& person = people().at((4 + 9 * bossesOf(session).partners++) % people().size());
    boss->cfdwsVsInfo = {{.player_name = person.name,
                          .player_server_id = person.server,
                          .player_sex = person.sex,
                          .player_fight = person.power,
                          .formation = formationOf(person),
                          .deploy = deployOf(person),
                          .player_image = person.avatar}};
    session.send(*boss);
}

/// Both fight the boss, one after the other. The client plays the two fights in a row, and then claims their award.
void planPairFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Bosses& bosses = bossesOf(session);
    SC_YUNYING_TEAM_BOSS* boss = findValue(bosses.team, request.id);
    // Stays true even when the pair does fight. The battles are recorded and sent from here, so
    // the plan that was asked for is not used; only its copy is allowed.
    plan.isRefused = true;
    if (!boss || boss->times >= boss->limit || boss->cfdwsVsInfo.empty()) return;
    // Takes the partner out of the record, so the next fight needs a new search.
    const TeamBossPartner partner = std::exchange(boss->cfdwsVsInfo, {}).front();
    // The name leads back to the person, so the partner must be one of `people()`, as those from
    // `bringPartner` are.
    const Person& person = *findBy(people(), &Person::name, partner.player_name);

    // Two steps of the same growth: if these are the first fights, 3,600,000 and 4,050,000,
    // together 7,650,000 for the award screen.
    const Amount own = nextDamage(session), partners = nextDamage(session);
    // `fights` has just gone up by two, so each pair gets another number. The first one has 760002
    // followed by the player's id, and its two battles add a 1 or a 2 to that.
    const BattleId match(fmt::format("{}{}", 760'000 + bosses.fights, Player(session).id()));
    const BattleId first(match.value + "1"), second(match.value + "2");
    const BattlePlayerInfo self = plan.left.player.value_or(BattlePlayerInfo());
    BattlePlan fight = plan;
    fight.isRefused = false;
    fight.right = bossTeam(request.id, own);
    fight.damage = own;
    recordBattle(session, first, fight);
    // The partner takes the player's side against a fresh boss, with hit points for his own
    // damage.
    fight.left = teamOf(person);
    fight.right = bossTeam(request.id, partners);
    fight.damage = partners;
    // The damage counter of the second fight goes on from that of the first.
    fight.dataList = {Json(own)};
    recordBattle(session, second, fight);

    VideoVsRecord record{.battle_number = match,
                         .type = BattleListType::ActivityDragon,
                         .video_id_list = {first, second},
                         .win_side = BATTLE_LEFT,
                         .timestamp = session.now(),
                         .atk_player = {memberOf(self), memberOf(battlePlayer(person))}};
    // Filed as one match with two videos. The client then gets two records with one video each.
    fileMatch(session, record);
    record.video_id_list = {first};
    VideoVsRecord rest = record;
    rest.video_id_list = {second};
    session.send(SC_GET_PVP_VIDEO{BattleListType::ActivityDragon, 0, {record, rest}});

    ++boss->times;
    boss->integral += kPointsPerFight;
    // Marks the award as due. The points and the use of a fight are booked now, whether or not the
    // client claims it.
    bosses.unclaimedPair = request.id;
    bosses.pairDamage = own + partners;
    sendBoss(session, *boss);
}

bool claimPairFight(Session& session, const CS_BATTLE_AWARD& request) {
    // False passes awards of other battles on. A claim of this type is always answered with true,
    // and without an unclaimed pair nothing is paid.
    if (request.battleType != BATTLE_TYPE::ActivityBlackDragonTrial) return false;
    Bosses& bosses = bossesOf(session);
    if (!bosses.unclaimedPair) return true;
    // Empties the mark while reading it, so a second claim brings nothing.
    const ItemCounts award = lookOf(*std::exchange(bosses.unclaimedPair, {})).award;
    giveItems(session, award);
    session.send(SC_BATTLE_AWARD{request.battleType,
                                 recordsOf(award),
                                 {{static_cast<int>(RESULT_ATTR_KEY::BossTotalDamage), bosses.pairDamage}}});
    return true;
}

// Gives back only the fights. Hit points, levels, points and targets go on.
void renewFights(Session& session) {
    Bosses& bosses = bossesOf(session);
    for (auto& [id, boss] : bosses.server) boss.times = 0, session.send(boss);
    for (auto& [id, boss] : bosses.team) boss.times = 0, session.send(boss);
}

void changeBoss(Session& session, const CommandWords& words) {
    Bosses& bosses = bossesOf(session);
    // Any other word counts as a new beginning.
    const bool isBeaten = words.text(0) == "beaten";
    for (auto& [id, boss] : bosses.server) {
        const ServerBossCfg* row = findRow<ConfigManager::getYunYingServerBossConfig>(id);
        // At the highest level with no hit points left, `hurtBoss` cannot bring it back a level
        // higher.
        if (isBeaten) boss.cur_hp = 0, boss.boss_lv = row ? row->getHighestLevel() : 0;
        if (!isBeaten) boss.cur_hp = boss.max_hp, boss.boss_lv = 1;
        // For a new beginning `renewFights` sends the bosses below, so sending here too would do
        // it twice.
        if (isBeaten) session.send(boss);
    }
    if (!isBeaten) renewFights(session);
}

}  // namespace

// The total over the server fights against this one boss, for features outside.
Amount yearBeastDamage(Session& session) {
    return getOr(bossesOf(session).damage, kYearBeast);
}

void registerActivityBosses(Script& script) {
    keepEach(script, &SC_YUNYING_SERVER_BOSS::activityId, &Bosses::server);
    keepEach(script, &SC_YUNYING_TEAM_BOSS::activityId, &Bosses::team);
    script.on<CS_YUNYING_SERVER_BOSS_TARGET_AWARD>(
        [](Session& session, const CS_YUNYING_SERVER_BOSS_TARGET_AWARD& request) {
            claimTarget(session, findValue(bossesOf(session).server, request.activityId), request.targetId);
        });
    script.on<CS_YUNYING_TEAM_BOSS_TARGET_AWARD>(
        [](Session& session, const CS_YUNYING_TEAM_BOSS_TARGET_AWARD& request) {
            claimTarget(session, findValue(bossesOf(session).team, request.activityId), request.targetId);
        });
    onBattle(script, BATTLE_TYPE::YUNYING_SERVER_BOSS, &planServerFight);

    script.on<CS_YUNYING_TEAM_BOSS_MATCH>([](Session& session, const CS_YUNYING_TEAM_BOSS_MATCH& request) {
        // Captures the id by value, as the request may be gone when the search ends.
        session.later(kSearchTime, [id = request.activityId](Session& session) { bringPartner(session, id); });
    });
    onBattle(script, BATTLE_TYPE::ActivityBlackDragonTrial, &planPairFight);
    // Other battles claim with the same request, so this handler has to be able to decline it.
    script.tryOn<CS_BATTLE_AWARD>(&claimPairFight);
    onNewDay<&renewFights>(script);
    script.onCommand("event_boss", "Bosses",
                     {{"The event bosses are beaten", "beaten"}, {"The event bosses begin anew", "anew"}}, &changeBoss);
}

}  // namespace standin
