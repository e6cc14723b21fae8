/*
 * Keeps the level of the main vein and runs the trials of the level bosses, both from the
 * session's Vein. A battle request with target 0 starts a trial: it is refused as a battle, but
 * the outcome is decided and a fight is recorded for each team. Later requests name a team from 1
 * up and get the plan of that fight. When the client reports the end, a win pays the award and
 * moves on to the next boss.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/hero/vein/HeroVeinProtocol.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/onhook/OnHookTables.h"
#include "package/video/VideoProtocol.h"
#include "standin/Script.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Video.h"

// The dragon vein, and the trial of the level bosses. The fights of a trial are all made at its start; the client gets
// them as a list and asks for one after the other.

namespace standin {
namespace {

constexpr int kMainVein = 1;
constexpr std::array kTeams{Formation_Type::DragonDestiny1, Formation_Type::DragonDestiny2,
                            Formation_Type::DragonDestiny3};
constexpr std::array kMonsterCells{5, 2, 8, 4, 6};

struct Vein {
    // Empty until a panel or a first raise fills it.
    std::optional<Amount> level;
    std::optional<SC_LV_BOSS_INFO> boss;
    int trials = 0;
    bool isBossBeaten = false;
};

void raiseLevel(Session& session, const CS_UP_DRAGON_DESTINY& request) {
    // The old value is read before emplace replaces it, so a known level stays and an empty one
    // becomes 0.
    Amount& level = session.state<Vein>().level.emplace(session.state<Vein>().level.value_or(0));
    const auto* next = findRow<ConfigManager::getDragonDestinyUp>(static_cast<int>(level) + 1);
    // The row of the level aimed at sets the terms, row 5 for a raise from 4. takeCost stands last
    // because it alone takes something.
    if (!next || Player(session).level() < next->role_lv || !takeCost(session, next->cost)) return;
    session.send(SC_UPDATE_DRAGON_DESTINY{request.id, static_cast<int>(++level)});
}

std::vector<BattleElement> monstersOf(int groupId) {
    std::vector<BattleElement> monsters;
    const std::array<int, 5> ids = findRow<ConfigManager::getMonsterCfg>(groupId)->getMonsters();
    // A monster without a row is left out, but the others keep their cells: the third stands on 8
    // even if the second is missing.
    for (std::size_t place = 0; place < ids.size(); ++place)
        if (const auto* monster = findRow<ConfigManager::getPassHeroCfg>(ids[place]))
            monsters.push_back(fighter(monster->tid, kMonsterCells[place], monster->lev, monster->star));
    return monsters;
}

/// The trial's fight against that team of the boss, from 0.
void planFight(Session& session, const LevelBossCfg& boss, int team, BattlePlan& plan) {
    plan.left.units = fightersOf(session, findLineUp(session, kTeams.at(team)));
    plan.right = {BattlePlayerInfo{.player_name = "Gatekeeper", .level = boss.lv}, monstersOf(boss.boss_id.at(team))};
    // Fights before this one carry their winner, this and later ones 0, so the second of three
    // gets a winner, 0 and 0.
    for (int fight = 0; fight < std::ssize(boss.boss_id); ++fight)
        plan.dataList.emplace_back(fight < team ? (leftWins(session) ? BATTLE_LEFT : BATTLE_RIGHT) : 0);
}

void startTrial(Session& session, int bossId, const LevelBossCfg& boss) {
    Vein& vein = session.state<Vein>();
    const int trial = ++vein.trials;
    vein.isBossBeaten = leftWins(session);
    VideoVsRecord match{.battle_number = BattleId(std::to_string(560'000 + trial)),
                        .type = BattleListType::DragonDestiny,
                        .win_side = vein.isBossBeaten ? BATTLE_LEFT : BATTLE_RIGHT,
                        .data_list = {bossId}};
    // Counted from 1, since 0 starts a trial. The second trial files match 560002 with fights
    // 570021, 570022 and so on; the factor of ten keeps them apart from the first trial's.
    for (int team = 1; team <= std::ssize(boss.boss_id); ++team) {
        const BattleId id(std::to_string(570'000 + 10 * trial + team));
        recordBattle(session, id,
                     {.battleType = BATTLE_TYPE::DragonDestinyTest, .id = bossId, .target = std::to_string(team)}, {});
        match.video_id_list.push_back(id);
    }
    fileMatch(session, match);
    session.send(SC_GET_PVP_VIDEO{BattleListType::DragonDestiny, 0, {match}, boss.award});
}

/// Asked for by the client, and then for each fight with the number of its team as the target.
void planTrial(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const auto* boss = findRow<ConfigManager::getLevelBossCfg>(request.id);
    const int team = std::stoi(request.target);
    if (boss && team > 0) return planFight(session, *boss, team - 1, plan);
    plan.isRefused = true;
    // Only the boss the player has reached can be started.
    const auto& current = session.state<Vein>().boss;
    if (boss && current && current->bossId == request.id) startTrial(session, request.id, *boss);
}

void finishTrial(Session& session, const CS_LV_BOSS_FINISH&) {
    Vein& vein = session.state<Vein>();
    // Clearing the flag while reading it makes a repeated finish pay nothing. A set flag also
    // means that startTrial ran, which planTrial allows only with a boss present.
    if (!std::exchange(vein.isBossBeaten, false)) return;
    giveItems(session, findRow<ConfigManager::getLevelBossCfg>(vein.boss->bossId)->award);
    const bool hasNext = findRow<ConfigManager::getLevelBossCfg>(vein.boss->bossId + 1) != nullptr;
    // Moves on only after the award, which belongs to the boss just beaten. 0 stands for none
    // left.
    vein.boss->bossId = hasNext ? vein.boss->bossId + 1 : 0;
    session.send(*vein.boss);
}

}  // namespace

void registerHeroVein(Script& script) {
    script.amend<SC_DRAGON_DESTINY_PANEL>([](Session& session, SC_DRAGON_DESTINY_PANEL& panel) {
        for (TypeValue& vein : panel.veins) {
            std::optional<Amount>& level = session.state<Vein>().level;
            // The first panel supplies the level; later ones are given the stored value, so raises
            // are not lost.
            if (vein.type == kMainVein) vein.value = level.emplace(level.value_or(vein.value));
        }
    });
    keep(script, &Vein::boss);
    script.on<CS_UP_DRAGON_DESTINY>(raiseLevel);
    onBattle(script, BATTLE_TYPE::DragonDestinyTest, planTrial);
    script.on<CS_LV_BOSS_FINISH>(finishTrial);
}

}  // namespace standin
