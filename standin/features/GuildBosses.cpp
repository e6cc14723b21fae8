/*
 * Runs the guild's bosses for a session: their health, the damage rankings, the player's tries and
 * the replies to the client. The state sits in a Bosses record that is filled on first use and
 * reached through bossesOf. A battle request goes to planFight, which spends a try and fixes the
 * damage and awards in advance; the callback it leaves then has hurtBoss apply the blow and
 * sendBosses report it. Killing the current boss opens the next one. The deeds noted on the way
 * feed the tasks in GuildGrowth.cpp.
 */
#include "base/Ranges.h"
#include "package/guild/GuildTables.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Guild.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

using enum AttributeDefine;

namespace standin {
namespace {

/// Of a day, and the prices of further ones.
constexpr int kTries = 2;
// Indexed by the purchases already made: with 4 left buyTry charges 50, with 1 left 160. beginDay
// takes the daily number of purchases from this array's size.
constexpr std::array<Amount, 4> kTryPrices{50, 80, 120, 160};
constexpr Amount kBoostPrice = 60, kBoostStep = 500, kHighestBoost = 2500;
constexpr std::int64_t kBoostTime = 7200, kRallyPause = 1800;
constexpr TextId kLastBlow{973137};

// The panel is the stored state and the message to the client at once, so a change to it shows up
// with the next sendBosses.
struct Bosses {
    SC_GUILD_DUP_PANEL panel;
    /// Of each boss.
    std::map<int, std::vector<GuildDupRankEntry>> rankings;
    std::map<int, std::vector<PlayerId>> praised;
};

Amount healthOf(int boss) {
    return Amount{4'000'000} * boss;
}

// Fills the list on first use, and again after forgetGuildBosses has emptied it: full health, with
// boss 1 open and the others locked.
Bosses& bossesOf(Session& session) {
    Bosses& bosses = session.state<Bosses>();
    if (!bosses.panel.list.empty()) return bosses;
    for (const auto& [id, row] : allRows<ConfigManager::getGuildDupCfg>())
        bosses.panel.list.push_back({.id = id,
                                     .hp = healthOf(id),
                                     .max_hp = healthOf(id),
                                     .state = id == 1 ? GuildBossState::Current : GuildBossState::Locked});
    return bosses;
}

void sendBosses(Session& session) {
    Bosses& bosses = bossesOf(session);
    // The short list in the panel is rebuilt from the rankings at each send, so the rankings are
    // the place to change. A boss that nobody has hurt gets an empty one from the map.
    for (GuildDupVo& boss : bosses.panel.list)
        boss.hurt_rank = mapped(bosses.rankings[boss.id], [](const GuildDupRankEntry& entry) {
            return GuildDupHarm{entry.player_name, entry.hurt};
        });
    session.send(bosses.panel);
}

void sendRanking(Session& session, int bossId) {
    Bosses& bosses = bossesOf(session);
    session.send(SC_GUILD_DUP_RANK{bosses.rankings[bossId], bosses.praised[bossId]});
}

// A tenth of full health, so boss 1 loses 400,000 of its 4,000,000 per blow and falls to the
// tenth. planFight and hurtBoss both rely on this figure; if they differed, the kill award would
// not match the kill.
Amount blowOn(const GuildDupVo& boss) {
    return boss.max_hp / 10;
}

/// The last blow brings the next boss.
void hurtBoss(Session& session, int bossId) {
    Bosses& bosses = bossesOf(session);
    GuildDupVo* boss = findBy(bosses.panel.list, &GuildDupVo::id, bossId);
    // A locked or defeated boss stays as it is: no damage, no deed and no ranking entry.
    if (!boss || boss->state != GuildBossState::Current) return;
    const Player player(session);
    const Amount damage = blowOn(*boss);
    noteDeed(session, Deed::GuildBossFight);
    boss->hp = std::max<Amount>(boss->hp - damage, 0);
    boss->hurt = damage;
    boss->is_sweep = 1;
    std::vector<GuildDupRankEntry>& ranking = bosses.rankings[bossId];
    GuildDupRankEntry* own = findBy(ranking, &GuildDupRankEntry::player_id, player.id());
    // The player enters the ranking with his first blow; later blows add to the same entry.
    if (!own)
        own = &ranking.emplace_back(
            GuildDupRankEntry{player.id(), player.name(), static_cast<int>(player.get(KING_HEAD)), player.level()});
    own->hurt += damage;
    if (boss->hp > 0) return;
    boss->state = GuildBossState::Killed;
    logInGuild(session, GUILD_LOG_TYPE::DUP, kLastBlow, {player.name(), std::to_string(bossId)});
    noteDeed(session, Deed::GuildBossKill);
    // After the last boss there is no next id, and nothing opens.
    if (GuildDupVo* next = findBy(bosses.panel.list, &GuildDupVo::id, bossId + 1))
        next->state = GuildBossState::Current;
}

bool buyTry(Session& session) {
    Player player(session);
    // A negative count turns into a huge unsigned number, so the range check rejects it too. The
    // diamonds are taken last, after the index is known to be valid.
    const auto left = static_cast<std::size_t>(player.get(KING_GUILD_DUP_BUY_TIME));
    if (left == 0 || left > kTryPrices.size() || !player.take(MoneyType::Diamond, kTryPrices[kTryPrices.size() - left]))
        return false;
    player.set(KING_GUILD_DUP_BUY_TIME, static_cast<Amount>(left) - 1);
    player.set(KING_GUILD_DUP_TIME, player.get(KING_GUILD_DUP_TIME) + 1);
    return true;
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const GuildDupCfg* row = findRow<ConfigManager::getGuildDupCfg>(request.id);
    Player player(session);
    // A sweep without a try buys it.
    const bool hasTry =
        player.get(KING_GUILD_DUP_TIME) > 0 || (request.skipType == BATTLE_SKIP_TYPE::Sweep && buyTry(session));
    plan.isRefused = !row || !hasTry;
    if (plan.isRefused) return;
    // A try bought just above was added to the same counter, so this spends it again.
    player.set(KING_GUILD_DUP_TIME, player.get(KING_GUILD_DUP_TIME) - 1);
    // Found whenever the row is, since the boss list is built from the same table.
    const GuildDupVo* boss = findBy(bossesOf(session).panel.list, &GuildDupVo::id, request.id);
    plan.damage = blowOn(*boss);
    // It falls to that blow.
    BattleElement unit = fighter(row->hero, 5, 120 + 10 * request.id, 10);
    unit.hp = blowOn(*boss);
    plan.right = {BattlePlayerInfo{.player_name = "Guild Boss"}, {unit}};
    // Foretells what hurtBoss will do in the callback, because the awards must be fixed before the
    // blow is applied. Nothing is changed here but the player's tries.
    const bool kills = boss->state == GuildBossState::Current && boss->hp <= blowOn(*boss);
    plan.award = kills ? addRange(row->damage_awards, row->kill_awards) : row->damage_awards;
    plan.onAward = [id = request.id](Session& session, bool) {
        hurtBoss(session, id);
        sendBosses(session);
    };
}

void boost(Session& session, const CS_GUILD_DUP_ADD_ATTACK&) {
    GuildDupVo* boss = findBy(bossesOf(session).panel.list, &GuildDupVo::state, GuildBossState::Current);
    if (!boss || !Player(session).take(MoneyType::Diamond, kBoostPrice)) return;
    // A bonus that has run out counts as nothing, while a running one is built upon: 500, 1000 and
    // so on up to 2500 with the fifth purchase. Each purchase also restarts the time in full.
    const Amount running = boss->add_left_time > session.now() ? boss->attack_add : 0;
    boss->attack_add = std::min(running + kBoostStep, kHighestBoost);
    boss->add_left_time = session.now() + kBoostTime;
    sendBosses(session);
}

void praise(Session& session, const CS_GUILD_DUP_PRAISE& request) {
    Bosses& bosses = bossesOf(session);
    GuildDupRankEntry* entry = findBy(bosses.rankings[request.dupId], &GuildDupRankEntry::player_id, request.playerId);
    // The count rises only when the id is new to the praised list, so a second praise for the same
    // player changes nothing. The ranking is sent back either way.
    if (entry && insertUnique(bosses.praised[request.dupId], request.playerId)) ++entry->praise;
    sendRanking(session, request.dupId);
}

void beginDay(Session& session) {
    if (!isInGuild(session)) return;
    Player player(session);
    player.set(KING_GUILD_DUP_TIME, kTries);
    player.set(KING_GUILD_DUP_BUY_TIME, std::ssize(kTryPrices));
}

}  // namespace

void seedGuildBosses(Session& session) {
    // The first two are defeated, and the third is down to a half.
    constexpr int kFirstAlive = 3;
    Bosses& bosses = bossesOf(session);
    // Stopping at the first higher id requires the list to be in ascending order. The rankings are
    // appended to, so this belongs on fresh state.
    for (GuildDupVo& boss : bosses.panel.list) {
        if (boss.id > kFirstAlive) break;
        const bool isAlive = boss.id == kFirstAlive;
        boss.state = isAlive ? GuildBossState::Current : GuildBossState::Killed;
        boss.hp = isAlive ? boss.max_hp / 2 : 0;
        // The five entries come from people() at 0, 5, 10, 15 and 20, which must exist. Their
        // damage falls from a fifth of full health to a seventeenth, and their praise from 12 to
        // 4.
        for (int place = 0; place < 5; ++place) {
            const int strength = 5 * place;
            const Person& person = people()[strength];
            bosses.rankings[boss.id].push_back(
                {person.id, person.name, person.head, person.level, boss.max_hp / (5 + 3 * place), 12 - 2 * place});
        }
    }
}

void forgetGuildBosses(Session& session) {
    // The emptied list makes the next bossesOf build the bosses anew.
    session.state<Bosses>() = {};
}

void registerGuildBosses(Script& script) {
    onNewDay<&beginDay>(script);
    script.on<CS_GUILD_DUP_PANEL>([](Session& session, const CS_GUILD_DUP_PANEL&) { sendBosses(session); });
    script.on<CS_GUILD_DUP_BUY_TIME>([](Session& session, const CS_GUILD_DUP_BUY_TIME&) { buyTry(session); });
    script.on<CS_GUILD_DUP_ADD_ATTACK>(&boost);
    script.on<CS_GUILD_DUP_CONCENTRATE>([](Session& session, const CS_GUILD_DUP_CONCENTRATE&) {
        bossesOf(session).panel.concentrateTime = session.now() + kRallyPause;
        sendBosses(session);
    });
    script.on<CS_GUILD_DUP_RANK>(
        [](Session& session, const CS_GUILD_DUP_RANK& request) { sendRanking(session, request.dupId); });
    script.on<CS_GUILD_DUP_PRAISE>(&praise);
    onBattle(script, BATTLE_TYPE::GuildDup, &planFight);
}

}  // namespace standin
