/*
 * Raises heroes in level, step and star, changes their equipment and removes those that are used
 * up. The handlers pass a cost and a change to growHero, which loads the hero, charges, applies
 * the change and stores the result. Heroes used as materials go through consumeHeroes, which
 * returns what they wear before they are taken.
 */
#include "standin/features/HeroGrowth.h"

#include "package/hero/HeroGrowthTables.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/Task.h"

namespace standin {
namespace {

ItemCounts costOfLevels(int level, int count) {
    ItemCounts cost;
    // Each row carries the cost of reaching its next_level, so the rows wanted are those above the
    // present level up to the target. From level 10 by 5, these are the rows with next_level 11 to
    // 15.
    for (const auto& [key, row] : allRows<ConfigManager::getHeroLevelConfig>())
        if (row.next_level > level && row.next_level <= level + count) appendAll(cost, row.cost);
    return cost;
}

void raiseLevel(Session& session, const CS_HERO_LVL_UPGRADE& request) {
    // For an unknown hero the default only feeds the cost table; growHero then finds no hero and
    // refuses before charging.
    const int level = findHero(session, request.heroId).value_or(ServerHero{}).hero_level;
    const bool isRaised = growHero(session, request.heroId, costOfLevels(level, request.levels),
                                   [&](ServerHero& hero) { hero.hero_level += request.levels; });
    session.send(SC_HERO_LVL_UPGRADE{request.heroId, isRaised});
    if (isRaised) noteDeed(session, Deed::HeroLevel);
}

void raiseStep(Session& session, const CS_HERO_STEP_UPGRADE& request) {
    const int step = findHero(session, request.heroId).value_or(ServerHero{}).hero_step;
    const auto* row = findRowIf<ConfigManager::getHeroStepConfig>(
        [step](const HeroStepCfg& candidate) { return candidate.step == step; });
    // Without a row for the present step there is nothing to pay or change, and the answer reports
    // failure.
    const bool isRaised =
        row && growHero(session, request.heroId, row->cost, [](ServerHero& hero) { ++hero.hero_step; });
    session.send(SC_HERO_STEP_UPGRADE{request.heroId, isRaised});
}

/// Fusion raises a star too.
void raiseStar(Session& session, const CS_HERO_STAR_UPGRADE& request) {
    const ServerHero before = findHero(session, request.heroId).value_or(ServerHero{});
    const auto* row = findRowIf<ConfigManager::getHeroStarConfig>([&](const HeroStarCfg& candidate) {
        return candidate.hero_id == before.hero_tid && candidate.star == before.hero_star;
    });
    const std::vector<HeroId> materials = addRange(request.fixedMaterials, request.otherMaterials);
    const auto isOwned = [&](const HeroId& id) { return findHero(session, id).has_value(); };
    // All materials must be owned before the cost is taken. Both cost lists go into a single call,
    // so that they are accepted or refused together.
    const bool isRaised =
        row && std::ranges::all_of(materials, isOwned) && takeCost(session, addRange(row->cost, row->cost_other));
    if (isRaised) {
        // The materials go first: the screens that redraw with the hero offer what is left.
        consumeHeroes(session, materials);
        // The cost is empty because it has already been paid above. growHero loads the hero
        // afresh, so whatever changed since `before` was read is not overwritten.
        growHero(session, request.heroId, {}, [](ServerHero& hero) { ++hero.hero_star; });
    }
    session.send(SC_HERO_STAR_UPGRADE{request.heroId, isRaised});
}

/// Puts a piece from the bag into the slot, or with none empties it. What was there goes to the bag.
void changeEquip(Session& session, ServerHero& hero, int pos, ItemTid tid) {
    // A slot missing from the hero's list is added empty, so the exchange below has a place to
    // write.
    ServerHeroEquip* slot = findBy(hero.hero_equip_list, &ServerHeroEquip::pos, pos);
    if (!slot) slot = &hero.hero_equip_list.emplace_back(ServerHeroEquip{.pos = pos});
    // A tid of 0 means that the slot is to be emptied and costs nothing. If the piece is not in
    // the bag, the slot keeps what it had.
    if (tid != 0 && !takeCost(session, {{tid, 1}})) return;
    if (const ItemTid former = std::exchange(slot->item_tid, tid); former != 0) giveItems(session, {{former, 1}});
}

void putOnEquip(Session& session, const CS_SET_HERO_EQUIP& request) {
    // Used with no cost, only for loading and storing the hero. The pieces are taken from the bag
    // one by one inside the change.
    const bool isDone = growHero(session, request.heroId, {}, [&](ServerHero& hero) {
        for (const auto& [pos, tid] : request.entries) changeEquip(session, hero, pos, tid);
    });
    session.send(SC_SET_HERO_EQUIP{request.heroId, isDone});
}

void takeOffEquip(Session& session, const CS_UNSET_HERO_EQUIP& request) {
    const bool isDone = growHero(session, request.heroId, {}, [&](ServerHero& hero) {
        for (const int pos : request.positions) changeEquip(session, hero, pos, 0);
    });
    session.send(SC_UNSET_HERO_EQUIP{request.heroId, isDone});
}

}  // namespace

// The hero is looked up before the cost is taken, so an unknown id costs nothing. The change gets
// a copy, which putHero then stores.
bool growHero(Session& session, const HeroId& id, const ItemCounts& cost,
              const std::function<void(ServerHero&)>& change) {
    std::optional<ServerHero> hero = findHero(session, id);
    if (!hero || !takeCost(session, cost)) return false;
    change(*hero);
    putHero(session, *hero);
    return true;
}

// Everything worn is returned first, while findHero can still read the heroes; takeHeroes removes
// them at the end. The stripped copies are not stored, since the heroes are about to go. Ids
// without a hero are skipped in the loop.
void consumeHeroes(Session& session, const std::vector<HeroId>& ids) {
    for (const HeroId& id : ids)
        if (std::optional<ServerHero> hero = findHero(session, id)) {
            for (const ServerHeroEquip& worn : hero->hero_equip_list)
                if (worn.item_tid != 0) giveItems(session, {{worn.item_tid, 1}});
            takeOffRunes(session, *hero);
            takeOffHolyEquip(session, *hero);
            takeOffStones(session, *hero);
            takeOffGems(session, *hero);
            takeOffCompanions(session, *hero);
        }
    takeHeroes(session, ids);
}

void registerHeroGrowth(Script& script) {
    script.on<CS_HERO_LVL_UPGRADE>(raiseLevel);
    script.on<CS_HERO_STEP_UPGRADE>(raiseStep);
    script.on<CS_HERO_STAR_UPGRADE>(raiseStar);
    script.on<CS_SET_HERO_EQUIP>(putOnEquip);
    script.on<CS_UNSET_HERO_EQUIP>(takeOffEquip);
}

}  // namespace standin
