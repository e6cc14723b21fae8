/*
 * Runs a boss for each day of the week and reckons the player's damage on him against a ranking
 * made by formula. The session's Raids hold the day's state and counts beside the damage on each
 * boss; planFight adds to them, and beginDay first mails the awards they earned and then resets
 * the counts. Nearly every change is followed by sendBoss, which tells the client the whole state
 * anew. The other players' damage isn't stored: crossBossDamageAt derives it from their place, for
 * the rank and the top three alike.
 */
#include "standin/features/CrossBoss.h"

#include "package/common/RankBands.h"
#include "package/crossboss/CrossBossProtocol.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/onhook/OnHookTables.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Mail.h"

// The cross-server boss of the day: his state, the player's challenges, and the damage of everybody.

namespace standin {
namespace {

using CrossBossDefine::BossState;

// The challenges that come free each day, and the place where the boss stands in his line-up.
constexpr int kChallenges = 2, kBossPlace = 5;
constexpr Amount kFirstDamage = 21'400'000, kDamageGrowth = 1'150'000;

/// What the player dealt on a boss's last day.
struct Raid {
    // Counted in days, as dayOf gives it; beginDay uses it to tell when the damage is a week old.
    std::int64_t day = 0;
    BossDamage damage;
};

// Fought and bought count for the current day. LastBoss is who was fought last, since after
// midnight todaysBoss already names the next one.
struct Raids {
    BossState state = BossState::Open;
    int fought = 0, bought = 0, lastBoss = 0;
    bool hasVisited = false, isSeeded = false;
    /// By boss.
    std::map<int, Raid> byBoss;
};

Raids& raidsOf(Session& session) {
    return session.state<Raids>();
}

/// The bosses are numbered after the days from Monday on.
int todaysBoss(Session& session) {
    return weekdayOf(session.now());
}

// Needs a row in the table for each weekday.
const CrossBossCfg& bossOf(Session& session) {
    return *findRow<ConfigManager::getCrossBossCfg>(todaysBoss(session));
}

// An open boss stays until the next midnight: the division drops the part of the day gone by, so
// 3.4 days become 3, and one more gives 4. The other ends are reckoned from the moment of asking.
std::int64_t endOf(Session& session, BossState state) {
    switch (state) {
        case BossState::Ahead: return session.now() + 2 * kHour;
        case BossState::Open: return (session.now() / kDay + 1) * kDay;
        case BossState::Counting: return session.now() + kHour;
        case BossState::Over: break;
    }
    return session.now() + 7 * kDay;
}

void sendBoss(Session& session) {
    const Raids& raids = raidsOf(session);
    // The length of the price list is also the limit on purchases.
    const int boss = todaysBoss(session), purchases = static_cast<int>(bossOf(session).price.size());
    SC_CROSS_BOSS_MY_MAX_HURT hurts;
    for (const auto& [id, raid] : raids.byBoss) hurts.hurts.push_back({id, raid.damage.best});
    session.send(hurts);
    // With two fights fought and one challenge bought, 2 + 1 - 2 leaves one.
    session.send(SC_CROSS_BOSS_INFO{boss, raids.state, kChallenges + raids.bought - raids.fought,
                                    purchases - raids.bought, crossBossDamage(session, boss).best,
                                    endOf(session, raids.state)});
}

// Seeds the veteran once, so a later entry doesn't overwrite what he has dealt since. The bosses
// are counted back around the week: on day 2, three days ago gives (2 + 6 - 3) % 7 + 1 = 6. His
// damage is that of places 26, 22 and 18.
void enter(Session& session) {
    Raids& raids = raidsOf(session);
    // The veteran fought the last three bosses.
    if (session.account().kind == AccountKind::Veteran && !std::exchange(raids.isSeeded, true))
        for (int daysAgo = 1; daysAgo <= 3; ++daysAgo)
            raids.byBoss[(todaysBoss(session) + 6 - daysAgo) % 7 + 1] = {dayOf(session.now()) - daysAgo,
                                                                         crossBossDamageAt(30 - 4 * daysAgo)};
    // The mark is 1 until the client first asks for the boss's state, and 0 from then on.
    session.send(SC_CROSS_BOSS_STATE{raids.hasVisited ? 0 : 1});
    sendBoss(session);
}

/// For the boss whose day is over: by the best damage, and by the place among all.
void mailAwards(Session& session, int boss) {
    const BossDamage damage = crossBossDamage(session, boss);
    ItemCounts forBest;
    // The last target that was reached wins, so the table must list its targets from low to high.
    for (const auto& target : findRow<ConfigManager::getCrossBossHurtAwardCfg>(boss)->awards)
        if (target.hurt <= damage.best) forBest = target.hurt_award;
    if (!forBest.empty())
        sendMail(session, "Yesterday's boss", fmt::format("My lord, your best fight dealt {} damage.", damage.best),
                 forBest);
    const int rank = crossBossRank(session, boss);
    // No band fits a rank beyond the table's, and then no second mail is sent.
    const auto* band = findRankBand(findRow<ConfigManager::getCrossBossAwardCfg>(1)->day_rank, rank);
    if (band) mailForPlace(session, "Yesterday's boss", rank, band->awards);
}

/// At midnight another boss comes, and the challenges begin anew. Whoever comes again has forgotten last week.
void beginDay(Session& session) {
    Raids& raids = raidsOf(session);
    // Mailed before anything is reset: if the player comes back after a week or more, the loop
    // below would already have cleared the damage that the awards depend on.
    if (raids.fought > 0) mailAwards(session, raids.lastBoss);
    for (auto& [boss, raid] : raids.byBoss)
        if (raid.day <= dayOf(session.now()) - 7) raid.damage = {};
    raids.state = BossState::Open;
    // Unused purchases lapse with the day.
    raids.fought = raids.bought = 0;
    sendBoss(session);
}

void buyChallenge(Session& session, const CS_CROSS_BOSS_BUY_TIME&) {
    Raids& raids = raidsOf(session);
    // Null once every purchase on the list has been made.
    const Amount* price = tryAt(bossOf(session).price, raids.bought);
    // The cost stands last, so diamonds are taken only if the boss is open and a price is left.
    const bool isSold = raids.state == BossState::Open && price && takeCost(session, {{kDiamondTid, *price}});
    if (isSold) ++raids.bought, sendBoss(session);
    session.send(SC_CROSS_BOSS_BUY_TIME{isSold ? kSuccess : 0});
}

/// He falls to whatever damage the player deals: no boss has a health of his own.
void planFight(Session& session, const CS_BATTLE&, BattlePlan& plan) {
    // The damage is counted here, when the fight is planned, and not when its award is collected.
    Raids& raids = raidsOf(session);
    plan.isRefused = raids.state != BossState::Open || raids.fought >= kChallenges + raids.bought;
    if (plan.isRefused) return;

    // Remembered for the mail that beginDay sends after midnight.
    const int boss = raids.lastBoss = todaysBoss(session);
    const PassFormationCfg& formation = *findRow<ConfigManager::getMonsterCfg>(bossOf(session).pass_id);
    const PassHeroCfg& monster = *findRow<ConfigManager::getPassHeroCfg>(formation.monster1);
    // Grows with the fights already fought today: 21,400,000 in the first, 22,550,000 in the
    // second. The increment also uses up the challenge.
    const Amount damage = kFirstDamage + kDamageGrowth * raids.fought++;
    BattleElement unit = fighter(monster.tid, kBossPlace, monster.lev, monster.star);
    unit.hp = damage;
    plan.damage = damage;
    plan.right = {BattlePlayerInfo{.player_name = formation.name, .level = monster.lev}, {unit}};
    // Each boss has a line-up of his own, and their types must follow one another in the enum:
    // boss 3 uses CrossBoss_1 plus 2.
    const Formation_Type lineUp{static_cast<int>(Formation_Type::CrossBoss_1) + boss - 1};
    // Without a saved line-up the plan keeps the fighters it came with.
    if (auto own = fightersOf(session, findLineUp(session, lineUp)); !own.empty()) plan.left.units = std::move(own);

    // The second item turns with the boss: boss 3 gives 10604, boss 4 gives 10601. The consolation
    // is the same award, so the outcome doesn't change the pay.
    plan.award = {{54, 300}, {10600 + boss % 4 + 1, 3}, {1, 60000}};
    plan.consolation = plan.award;
    raids.byBoss[boss].day = dayOf(session.now());
    BossDamage& total = raids.byBoss[boss].damage;
    // Must come before the attributes below, since the rank is read from the stored total and has
    // to include this fight.
    total = {total.total + damage, std::max(total.best, damage)};
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::CrossBossRank), crossBossRank(session, boss)},
                  {static_cast<int>(RESULT_ATTR_KEY::CrossBossDamage), damage},
                  {static_cast<int>(RESULT_ATTR_KEY::CrossBossTotalDamage), total.total}};
    plan.onAward = [](Session& session, bool) { sendBoss(session); };
    sendBoss(session);
}

// Uses the same formula as the rank, place 0 being the best.
void sendTopThree(Session& session, const CS_CROSS_BOSS_SHOW_PLAYER&) {
    SC_CROSS_BOSS_SHOW_PLAYER answer;
    for (int place = 0; place < 3; ++place) {
        const Person& person = people()[place];
        CrossBossPlayer player{.player_id = person.id,
                               .server_id = person.server,
                               .player_name = person.name,
                               .head_id = person.head,
                               .head_bg = person.frame,
                               .lvl = person.level,
                               .hurt = crossBossDamageAt(place).best,
                               .hero_list = lineUpOf(person)};
        answer.list.push_back(player);
    }
    session.send(answer);
}

void setState(Session& session, const CommandWords& words) {
    // The number is cast directly, so the choices in registerCrossBoss must keep to the order of
    // BossState.
    raidsOf(session).state = BossState{words.number(0)};
    sendBoss(session);
}

}  // namespace

// A boss never fought gives zero damage, and asking about him doesn't add him to the raids.
BossDamage crossBossDamage(Session& session, int bossId) {
    return getOr(raidsOf(session).byBoss, bossId).damage;
}

// Zero means no rank, for a player who hasn't dealt anything.
int crossBossRank(Session& session, int bossId) {
    const Amount total = crossBossDamage(session, bossId).total;
    if (total == 0) return 0;
    // Counts those with strictly more, so a tie goes to the player. A total of 43,950,000 lies
    // between 13 and 14 squared times 250,000, so everyone 14 or more places from the end is ahead
    // of him. The loop ends at the latest one past the last person, whose formula gives zero.
    int rank = 1;
    while (crossBossDamageAt(rank - 1).total > total) ++rank;
    return rank;
}

BossDamage crossBossDamageAt(int place) {
    // Falls with the square of the distance to the end of the list: ten places from it the total
    // is 25,000,000 and the best fight 6,250,000. The place must not exceed the number of people,
    // or the square would rise again.
    const Amount distance = std::ssize(people()) - place;
    const Amount total = 250'000 * distance * distance;
    return {total, total / 4};
}

void registerCrossBoss(Script& script) {
    script.onEnter(&enter);
    onNewDay<&beginDay>(script);
    script.on<CS_CROSS_BOSS_BUY_TIME>(&buyChallenge);
    script.on<CS_CROSS_BOSS_SHOW_PLAYER>(&sendTopThree);
    script.on<CS_CROSS_BOSS_STATE>([](Session& session, const CS_CROSS_BOSS_STATE&) {
        raidsOf(session).hasVisited = true;
        session.send(SC_CROSS_BOSS_STATE{0});
    });
    onBattle(script, BATTLE_TYPE::CrossBoss, &planFight);
    script.onCommand("cross_boss", "Bosses",
                     {{"He wakes in two hours", "0"},
                      {"He is awake", "1"},
                      {"The ranks are counted", "2"},
                      {"His day is over", "3"}},
                     &setState);
}

}  // namespace standin
