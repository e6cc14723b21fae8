/*
 * Runs an expedition of numbered floors at a difficulty the player chooses once. `Expedition`
 * holds the whole state: floor, boxes, awards, revivals and lent heroes. Choosing a difficulty
 * cleared before sweeps the first floors; after that `planFight` admits the current floor alone,
 * and a victory goes through `clearFloor`, which moves on and may leave a box to open. Wounds,
 * hired heroes and revivals are kept in the expedition's line-up. A new day replaces an expedition
 * that was begun.
 */
#include "base/Error.h"
#include "package/dup/expedition/DupExpeditionProtocol.h"
#include "package/dup/expedition/DupExpeditionTables.h"
#include "package/props/PropsDefine.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/DupLending.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

/// A difficulty that was cleared before begins with this many floors done.
constexpr int kSweptFloors = 6;
constexpr std::array kEnemyNames{"IronTiger", "NightRider", "RedCliff", "PlumBlossom", "OldFisherman"};
// More heroes than `kEnemyCells` has cells, so the six neighbours that `getEnemies` takes are all
// different.
constexpr std::array kEnemyHeroes{20501, 10502, 50509, 20510, 10504, 20507, 10505, 50510, 10507};
constexpr std::array kEnemyCells{2, 4, 6, 8, 5, 11};

struct Expedition {
    // Empty until the difficulty packet first arrives. The handlers read it without asking, so
    // that packet has to come before them.
    std::optional<int> highestCleared;
    // A difficulty of 0 means that none has been chosen yet.
    SC_EXPEDITION_INFO info{.curFloor = 1};
    SC_EXPEDITION_REVIVE_INFO revivals{3, 3, 50};
    Lending lending;

    // Floors count from 1, the list from 0. Null for a difficulty without a row or a floor past
    // the last; `clearFloor` recognises the end of the expedition by it.
    const ExpeditionFloorCfg* findFloor(int floor) const {
        const ExpeditionCfg* cfg = findRow<ConfigManager::getExpeditionCfg>(info.difficulty);
        return cfg ? tryAt(cfg->floor_list, floor - 1) : nullptr;
    }

    void clearFloor() {
        // The current floor must exist. `curFloor` moves on here, so the check for the end below
        // already looks at the next floor.
        const ExpeditionFloorCfg& floor = *findFloor(info.curFloor++);
        if (floor.box_index) info.boxes.push_back({floor.box_index, static_cast<int>(ITEM_AWARD_STATE::CanGet)});
        // A running total for the panel. Nothing is paid here; that is left to the callers.
        addItems(info.awards, floor.awards);
        if (!findFloor(info.curFloor)) highestCleared = std::max(*highestCleared, info.difficulty);
    }
};

// Depends on the floor alone, so the enemies shown by `onFloorInfo` are those that `planFight`
// brings. Floor 7 takes places 7, 8, 0, 1, 2 and 3 of the heroes, with 80 + 28 = 108 and 5 + 7 / 4
// = 6 as the last two values.
std::vector<BattleElement> getEnemies(int floor) {
    std::vector<BattleElement> units;
    for (const int cell : kEnemyCells)
        units.push_back(
            fighter(kEnemyHeroes[(floor + units.size()) % kEnemyHeroes.size()], cell, 80 + 4 * floor, 5 + floor / 4));
    return units;
}

void sendProgress(Session& session) {
    const Expedition& expedition = session.state<Expedition>();
    session.send(SC_EXPEDITION_DIFFICULTY_INFO{expedition.info.difficulty, *expedition.highestCleared});
    session.send(expedition.info);
}

void onChoose(Session& session, const CS_EXPEDITION_DIFFICULTY_CHOOSE& request) {
    Expedition& expedition = session.state<Expedition>();
    // A difficulty can't be changed once chosen; `beginDay` makes the choice free again.
    if (expedition.info.difficulty != 0 || !findRow<ConfigManager::getExpeditionCfg>(request.difficulty)) return;
    expedition.info.difficulty = request.difficulty;
    if (request.difficulty > *expedition.highestCleared) return sendProgress(session);

    // Clears floors 1 to 6 and leaves the player on 7. Each difficulty needs at least that many
    // floors, since `clearFloor` doesn't check.
    while (expedition.info.curFloor <= kSweptFloors) {
        expedition.clearFloor();
        noteDeed(session, Deed::ExpeditionFloor);
    }
    sendProgress(session);
    // The total began empty, so at this point it holds exactly the awards of the swept floors. The
    // packet below shows the same items.
    giveItems(session, expedition.info.awards);
    SC_BATTLE_AWARD award{BATTLE_TYPE::HeroExpedition};
    for (const auto [tid, num] : expedition.info.awards) award.items.push_back({.tid = tid, .num = num});
    award.attrs.push_back({0, kSweptFloors});
    session.send(award);
}

void onFloorInfo(Session& session, const CS_EXPEDITION_FLOOR_INFO& request) {
    const Expedition& expedition = session.state<Expedition>();
    const int floor = request.floor;
    if (!expedition.findFloor(floor)) return;
    // The last value grows with floor and difficulty: floor 10 at difficulty 2 gives (400000 +
    // 317000) * 2 = 1434000.
    SC_EXPEDITION_FLOOR_INFO enemy{floor,
                                   kEnemyNames[floor % kEnemyNames.size()],
                                   60 + 2 * floor,
                                   1 + floor % 7,
                                   0,
                                   Amount{400'000 + 31'700 * floor} * expedition.info.difficulty};
    // On floors already cleared the enemies are shown with no health left.
    for (const BattleElement& unit : getEnemies(floor))
        enemy.heroes.push_back(
            {unit.tid, unit.star, unit.level, floor < expedition.info.curFloor ? 0 : unit.hp, unit.hp});
    enemy.substitutes = {Json(enemy.heroes.back().hero_tid)};
    session.send(enemy);
}

/// Each victory costs the line-up's last own hero, so that there is somebody to revive.
void loseAHero(Session& session) {
    ServerFormation lineUp = findLineUp(session, Formation_Type::Expedition);
    const PlayerId self = Player(session).id();
    const auto own = filtered(lineUp.list, [&](const FormationEntry& entry) { return entry.player_id == self; });
    // The last own hero stays, or the player would have nobody to fight with. Hired ones don't
    // count.
    if (own.size() < 2) return;
    // An older entry for the hero goes first, so that he isn't listed twice with different health.
    std::erase_if(lineUp.hero_hp_list, [&](const FormationHeroHp& hero) { return hero.hero_id == own.back().hero_id; });
    lineUp.hero_hp_list.push_back({self, own.back().hero_id, 0});
    std::erase(lineUp.list, own.back());
    putLineUp(session, lineUp);
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const Expedition& expedition = session.state<Expedition>();
    const ExpeditionFloorCfg* floor = expedition.findFloor(request.id);
    // Floors are fought strictly in order; neither a cleared one nor a later one is admitted.
    plan.isRefused = !floor || request.id != expedition.info.curFloor;
    if (plan.isRefused) return;
    plan.right = {BattlePlayerInfo{.player_name = kEnemyNames[request.id % kEnemyNames.size()]},
                  getEnemies(request.id)};
    plan.award = floor->awards;
    // Keeps the floor's number and reads the state afresh. A new expedition stands on floor 1
    // before a difficulty is chosen, so comparing numbers isn't enough and the floor has to be
    // found as well.
    plan.onAward = [floor = request.id](Session& session, bool won) {
        Expedition& expedition = session.state<Expedition>();
        // A new day may have begun another one.
        if (!won || expedition.info.curFloor != floor || !expedition.findFloor(floor)) return;
        expedition.clearFloor();
        loseAHero(session);
        sendProgress(session);
        noteDeed(session, Deed::ExpeditionFloor);
    };
}

void onOpenBox(Session& session, const CS_EXPEDITION_GET_AWARD& request) {
    TypeValue* box = findBy(session.state<Expedition>().info.boxes, &TypeValue::type, request.boxId);
    if (!box || box->value != static_cast<int>(ITEM_AWARD_STATE::CanGet)) return;
    // Marked before the pay, so a second request finds the box already opened.
    box->value = static_cast<int>(ITEM_AWARD_STATE::Got);
    session.send(SC_EXPEDITION_BOX_UPDATE{{*box}});
    payAward(session, findRow<ConfigManager::getExpeditionBoxCfg>(request.boxId)->awards);
}

void onHire(Session& session, const CS_EXPEDITION_CHOOSE_SUPPORT& request) {
    ServerLentHero* hero = findBy(session.state<Expedition>().lending.offered, &ServerLentHero::id, request.id);
    // Sets the mark and tests the old one in a single step, so a hero is hired once. Unlike in the
    // trials, he can't be given back, and others may join him.
    if (!hero || std::exchange(hero->is_choose, 1)) return;
    session.send(SC_EXPEDITION_FRIEND_SUPPORT_UPDATE{{*hero}});
    ServerFormation lineUp = findLineUp(session, Formation_Type::Expedition);
    lineUp.support_list.push_back(toSupport(*hero));
    putLineUp(session, lineUp);
}

void onRevive(Session& session, const CS_EXPEDITION_REVIVE& request) {
    SC_EXPEDITION_REVIVE_INFO& revivals = session.state<Expedition>().revivals;
    // The price is per hero, but one request uses up one revival: three heroes cost three times
    // the price and lower `left` by 1. `left` is tested first, so nothing is charged when none
    // remain.
    if (revivals.left == 0 || !Player(session).take(MoneyType::Diamond, revivals.price * std::ssize(request.heroIds)))
        return;
    --revivals.left;
    session.send(revivals);
    ServerFormation lineUp = findLineUp(session, Formation_Type::Expedition);
    // A hero without an entry counts as unhurt. `list` isn't touched, so the revived aren't put
    // back into their cells here.
    std::erase_if(lineUp.hero_hp_list,
                  [&](const FormationHeroHp& hero) { return contains(request.heroIds, hero.hero_id); });
    putLineUp(session, lineUp);
}

void sendLending(Session& session) {
    const Lending& lending = session.state<Expedition>().lending;
    session.send(SC_EXPEDITION_FRIEND_SUPPORT_PANEL{lending.dispatched, lending.offered});
}

/// Another one, with unhurt heroes and a difficulty of the player's choice.
void beginDay(Session& session) {
    Expedition& expedition = session.state<Expedition>();
    // An expedition that hasn't been started carries over as it is.
    if (expedition.info.difficulty == 0) return;
    // Everything but the highest cleared difficulty returns to its initial value, the revivals and
    // the lending included.
    expedition = {.highestCleared = expedition.highestCleared};
    session.send(SC_EXPEDITION_DIFFICULTY_INFO{0, *expedition.highestCleared});
    session.send(expedition.revivals);
    sendLending(session);
    ServerFormation lineUp = findLineUp(session, Formation_Type::Expedition);
    // Hired heroes leave with the old expedition, along with the wounds and the support list
    // below.
    std::erase_if(lineUp.list, [self = Player(session).id()](const auto& hero) { return hero.player_id != self; });
    lineUp.hero_hp_list.clear();
    lineUp.support_list.clear();
    putLineUp(session, lineUp);
}

}  // namespace

void registerDupExpedition(Script& script) {
    script.amend<SC_EXPEDITION_DIFFICULTY_INFO>([](Session& session, SC_EXPEDITION_DIFFICULTY_INFO& packet) {
        Expedition& expedition = session.state<Expedition>();
        // The first packet's value is kept; later packets are overwritten with the player's own
        // progress.
        expedition.highestCleared = expedition.highestCleared.value_or(packet.highestCleared);
        packet = {expedition.info.difficulty, *expedition.highestCleared};
    });
    script.onEnter([](Session& session) {
        const Expedition& expedition = session.state<Expedition>();
        // Before a difficulty is chosen there is no floor to show, but revivals and lending are
        // sent regardless.
        if (expedition.info.difficulty != 0) session.send(expedition.info);
        session.send(expedition.revivals);
        sendLending(session);
    });
    onNewDay<&beginDay>(script);
    onBattle(script, BATTLE_TYPE::HeroExpedition, &planFight);
    script.on<CS_EXPEDITION_DIFFICULTY_CHOOSE>(&onChoose);
    script.on<CS_EXPEDITION_FLOOR_INFO>(&onFloorInfo);
    script.on<CS_EXPEDITION_GET_AWARD>(&onOpenBox);
    script.on<CS_EXPEDITION_FRIEND_SUPPORT_PANEL>([](Session& session, const auto&) { sendLending(session); });
    script.on<CS_EXPEDITION_DISPATCH_HERO>([](Session& session, const CS_EXPEDITION_DISPATCH_HERO& request) {
        Lending& lending = session.state<Expedition>().lending;
        const bool isLent = lending.dispatch(session, request.heroId);
        // 0 for success and 1 for a refusal; the list of lent heroes goes along in both cases.
        session.send(SC_EXPEDITION_DISPATCH_HERO{isLent ? 0 : 1, lending.dispatched});
    });
    script.on<CS_EXPEDITION_CHOOSE_SUPPORT>(&onHire);
    script.on<CS_EXPEDITION_REVIVE>(&onRevive);
}

}  // namespace standin
