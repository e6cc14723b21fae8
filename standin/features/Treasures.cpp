/*
 * Answers the requests around a hero's treasure: unlocking, raising, setting gems and recasting
 * its combinations. The handlers check what they need and then make the change in a callback of
 * `growHero`, which is also given the cost. A recast takes two requests, as the drawn combinations
 * wait in `recast_comb_list` until `saveRecast` moves them over. In `comb_list` the attributes
 * come first and the skill second, and `recast` draws in the same order.
 */
#include "package/hero/HeroTables.h"
#include "package/hero/exclusive/HeroExclusiveProtocol.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Chance.h"
#include "standin/features/Gear.h"
#include "standin/features/HeroGrowth.h"

// The exclusive treasures of heroes. Gems.cpp sells their gems.

namespace standin {
namespace {

using Combinations = std::vector<ServerGemComb>;

/// No treasure asks for more kinds of a type than there are.
const std::vector kDrawnTypes{1, 1, 2, 2, 3, 3};

// Adds an empty treasure if there is none, so even a read may change the hero. `raise` and
// `recast` do their reading on a local copy.
ServerTreasure& treasureOf(ServerHero& hero) {
    return hero.hero_treasure.empty() ? hero.hero_treasure.emplace_back() : hero.hero_treasure.front();
}

// Null if the hero, his row or the row of his treasure is not found.
const ExclusiveTreasureCfg* rowOf(const std::optional<ServerHero>& hero) {
    const HeroCfg* row = hero ? findRow<ConfigManager::getHeroConfig>(hero->hero_tid) : nullptr;
    return row ? findRow<ConfigManager::getExclusiveTreasureCfg>(row->exclusive_treasure) : nullptr;
}

const ExclusiveTreasureLevelCfg* findLevel(const ExclusiveTreasureCfg& row, int step, int level) {
    return findIf(row.base_attr, [&](const auto& rung) { return rung.step == step && rung.lv == level; });
}

/// A combination of attributes, or of the skills.
ServerGemComb draw(Session& session, const ExclusiveTreasureCfg& row, bool isSkill) {
    std::vector<int> ids;
    // Ids count all entries from 1, those of the other sort too: the third entry has id 3 and is
    // `comb_attr[2]` below.
    for (int id = 1; const ExclusiveCombinationCfg& entry : row.comb_attr)
        if (++id; entry.isSkill() == isSkill) ids.push_back(id - 1);
    const int id = pickSome(session, ids, 1).front();
    return {id, pickSome(session, kDrawnTypes, row.comb_attr[id - 1].condition)};
}

void unlock(Session& session, const CS_HERO_UNLOCK_EXCLUSIVE& request) {
    const ExclusiveTreasureCfg* row = rowOf(findHero(session, request.heroId));
    const std::vector<HeroId> materials = addRange(request.firstMaterials, request.secondMaterials);
    const auto isOwned = [&](const HeroId& id) { return findHero(session, id).has_value(); };
    // Both lists count together: costs of 2 and 1 ask for exactly three heroes.
    if (!row || std::ssize(materials) != sumOf(row->unlock_cost, &ExclusiveHeroCostCfg::num) ||
        !std::ranges::all_of(materials, isOwned))
        return;
    consumeHeroes(session, materials);
    growHero(session, request.heroId, {}, [&](ServerHero& hero) {
        ServerGemComb skill = draw(session, *row, true);
        skill.type_list = {1, 1, 2, 3};
        treasureOf(hero) = {.lv = 1, .comb_list = {{1, {1, 2}}, skill}};
    });
}

void raise(Session& session, const CS_TREASURE_UP_LV& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    const ExclusiveTreasureCfg* row = rowOf(hero);
    if (!row) return;
    const ServerTreasure now = treasureOf(*hero);
    const ExclusiveTreasureLevelCfg* rung = findLevel(*row, now.step, now.lv);
    // A rung holds the price for leaving it, so an empty one ends the climb.
    if (!rung || rung->expend.empty()) return;
    // Without a next level in this step, the step rises and the level stays: step 1, level 10
    // becomes step 2, level 10.
    const bool isStepUp = !findLevel(*row, now.step, now.lv + 1);
    growHero(session, request.heroId, rung->expend,
             [&](ServerHero& grown) { ++(isStepUp ? treasureOf(grown).step : treasureOf(grown).lv); });
}

void setGem(Session& session, const CS_TREASURE_SET_GEM& request) {
    // Stays 0 when the request names no item, which empties the hole.
    int tid = 0;
    if (const ItemId id = itemIdOf(request.itemId)) {
        const ServerItem* gem = findBy(bagStacks(session), &ServerItem::id, id);
        if (!gem) return;
        tid = gem->tid;
        takeFromStack(session, id, 1);
    }
    growHero(session, request.heroId, {}, [&](ServerHero& hero) {
        std::vector<ServerGem>& gems = treasureOf(hero).gem_list;
        ServerGem* hole = findBy(gems, &ServerGem::pos, request.pos);
        if (!hole) hole = &gems.emplace_back(ServerGem{.pos = request.pos});
        // The former gem returns to the bag. An emptied hole keeps its entry with 0, which
        // `takeOffGems` skips.
        if (const int former = std::exchange(hole->item_tid, tid); former != 0) giveItems(session, {{former, 1}});
    });
}

void recast(Session& session, const CS_TREASURE_RECAST& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    const ExclusiveTreasureCfg* row = rowOf(hero);
    if (!row) return;
    Combinations drawn{draw(session, *row, false), draw(session, *row, true)};
    const Combinations now = treasureOf(*hero).comb_list;
    // Ids begin at 1, so a `lockedComb` of 0 keeps nothing. With ids 4 and 9 and 9 locked, slot 0
    // takes the new draw and slot 1 keeps 9 with its types.
    for (std::size_t slot = 0; slot < std::min(now.size(), drawn.size()); ++slot)
        if (now[slot].comb_id == request.lockedComb) drawn[slot] = now[slot];
    growHero(session, request.heroId, request.lockedComb ? row->lockingup_cost : row->up_cost,
             [&](ServerHero& grown) { treasureOf(grown).recast_comb_list = drawn; });
}

void saveRecast(Session& session, const CS_TREASURE_SAVE_RECAST& request) {
    growHero(session, request.heroId, {}, [](ServerHero& hero) {
        ServerTreasure& treasure = treasureOf(hero);
        // The exchange empties the waiting list, so a repeated save changes nothing.
        if (!treasure.recast_comb_list.empty()) treasure.comb_list = std::exchange(treasure.recast_comb_list, {});
    });
}

}  // namespace

// Changes the given hero directly, without `growHero`. Each list is emptied as its gems are handed
// back, so a second call gives nothing.
void takeOffGems(Session& session, ServerHero& hero) {
    for (ServerTreasure& treasure : hero.hero_treasure)
        for (const ServerGem& gem : std::exchange(treasure.gem_list, {}))
            if (gem.item_tid != 0) giveItems(session, {{gem.item_tid, 1}});
}

void registerTreasures(Script& script) {
    script.on<CS_HERO_UNLOCK_EXCLUSIVE>(unlock);
    script.on<CS_TREASURE_UP_LV>(raise);
    script.on<CS_TREASURE_SET_GEM>(setGem);
    script.on<CS_TREASURE_RECAST>(recast);
    script.on<CS_TREASURE_SAVE_RECAST>(saveRecast);
}

}  // namespace standin
