/*
 * Moves magic stones between the bag and the holes of heroes, raises them, passes attributes on
 * and resolves them for items. A stone has two shapes: a bag item with fushi fields, and a hole
 * record whose id is the hole's number and whose tid is 0 when empty. Heroes and bag stones are
 * handled as copies, so a change lasts only once putHero or putStack stores it. The handlers find
 * stones through findStone or findKinds, which let through only items with a stone row, and later
 * steps use that row without another check.
 */
#include "standin/features/Stones.h"

#include "package/hero/stone/HeroStoneProtocol.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/Heroes.h"

namespace standin {
namespace {

constexpr int kFailed = 0;
constexpr int kInheritMaterial = 906000;
/// What a resolved stone gives, for each step of its quality.
constexpr ItemCount kProceeds{10441, 20};

ServerStone* holeOf(ServerHero& hero, int hole) {
    return findBy(hero.hero_stone, &ServerStone::id, hole);
}

/// False when there is no such hole.
template <class Change>
bool changeHole(Session& session, const HeroId& heroId, int id, Change change) {
    // This is a copy: without putHero below, the change to the hole would be lost.
    std::optional<ServerHero> hero = findHero(session, heroId);
    ServerStone* hole = hero ? holeOf(*hero, id) : nullptr;
    if (!hole) return false;
    change(*hole);
    putHero(session, *hero);
    return true;
}

std::optional<ServerItem> findStone(Session& session, const ItemId& id) {
    const ServerItem* stone = findBy(bagStacks(session), &ServerItem::id, id);
    // Items that are no stones have no row and are turned away here, which lets fits and
    // proceedsOf dereference the row of what this returns.
    return stone && findStoneRow(stone->tid, stone->fushi_lv) ? std::optional(*stone) : std::nullopt;
}

void putBack(Session& session, const ServerStone& worn) {
    // An empty hole has nothing to return, so callers needn't check first.
    if (worn.tid == 0) return;
    // No item id is set, since the id of a worn stone is only the number of its hole.
    ServerItem stone{.tid = worn.tid, .num = 1, .fushi_lv = worn.lv, .is_lock = worn.lock};
    for (const ServerStoneAttr& attr : worn.attrs)
        stone.fushi_attrs.push_back({.type = attr.type, .value = attr.value, .isMax = attr.best, .color = attr.color});
    putStack(session, stone);
}

void wear(Session& session, const CS_HERO_WEAR_STONE& request) {
    const std::optional<ServerItem> stone = findStone(session, request.itemId);
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    ServerStone* hole = stone && hero ? holeOf(*hero, request.hole) : nullptr;
    // Stone, hero and hole are all known before anything is taken, so a refusal changes nothing.
    if (!hole) return session.send(SC_HERO_WEAR_STONE{kFailed});
    takeFromStack(session, stone->id, 1);
    // The old stone must go back before the hole is overwritten, or it would be lost. The new one
    // is a copy, so it outlives its stack.
    putBack(session, *hole);
    *hole = {.id = request.hole, .tid = stone->tid, .lv = stone->fushi_lv, .lock = stone->is_lock};
    for (const FushiAttrVo& attr : stone->fushi_attrs)
        hole->attrs.push_back({attr.type, attr.value, attr.color, attr.isMax});
    putHero(session, *hero);
    session.send(SC_HERO_WEAR_STONE{kSuccess});
}

void takeOff(Session& session, const CS_HERO_UNLOAD_STONE& request) {
    const bool isDone = changeHole(session, request.heroId, request.hole, [&](ServerStone& hole) {
        // The exchange empties the hole but keeps its number, and hands the former stone to
        // putBack.
        putBack(session, std::exchange(hole, {.id = request.hole}));
    });
    session.send(SC_HERO_UNLOAD_STONE{isDone});
}

/// Which of the entries each stone pays for is left to the player, as long as every stone fits one.
bool fits(const std::vector<StoneMaterialCfg>& cost, const std::vector<ServerItem>& stones) {
    // Only the total is counted: a cost of two stones of one kind and one of another asks for
    // three stones, and three of the first kind pass. An entry of type 0 takes any type.
    return sumOf(cost, &StoneMaterialCfg::num) == std::ssize(stones) &&
           std::ranges::all_of(stones, [&](const ServerItem& stone) {
               const MagicStoneCfg& row = *findStoneRow(stone.tid, stone.fushi_lv);
               return findIf(cost, [&](const StoneMaterialCfg& entry) {
                          return entry.quality == row.quality && entry.lv == row.lv &&
                                 (entry.type == 0 || entry.type == row.type);
                      }) != nullptr;
           });
}

void levelUp(Session& session, const CS_HERO_STONE_UP_LV& request) {
    const auto refuse = [&] { session.send(SC_HERO_STONE_UP_LV{kFailed}); };
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    ServerStone* hole = hero ? holeOf(*hero, request.hole) : nullptr;
    const MagicStoneCfg* row = hole ? findStoneRow(hole->tid, hole->lv) : nullptr;
    std::vector<ServerItem> materials;
    for (const ItemId& id : request.materials)
        if (const auto stone = findStone(session, id); stone && !stone->is_lock) materials.push_back(*stone);
    // A stone named twice would be found twice and count as two materials; the set shrinks and
    // gives that away.
    const std::set<ItemId> distinct(request.materials.begin(), request.materials.end());
    // takeCost stands last because it is the one check with an effect: no coins go unless all the
    // others pass.
    if (!row || row->up_cost.empty() || distinct.size() != request.materials.size() || !fits(row->up_cost, materials) ||
        !takeCost(session, {{kCoinTid, row->up_assets}}))
        return refuse();

    for (const ItemId& id : request.materials) takeFromStack(session, id, 1);
    // With a next_tid the stone turns into another one, with new attributes picked by the hole's
    // number and the old lock kept. Otherwise only its level rises and its attributes stay.
    if (row->next_tid != 0) {
        const ServerItem next = carveStone(row->next_tid, hole->id);
        *hole = {.id = hole->id, .tid = next.tid, .lock = hole->lock};
        for (const FushiAttrVo& attr : next.fushi_attrs) hole->attrs.push_back({attr.type, attr.value, attr.color});
    } else {
        ++hole->lv;
    }
    putHero(session, *hero);
    session.send(SC_HERO_STONE_UP_LV{kSuccess});
}

void lock(Session& session, const CS_MAGIC_STONE_LOCK& request) {
    // The bag is tried first; the hero's hole is used only when the item isn't a stone in the bag.
    if (std::optional<ServerItem> stone = findStone(session, itemIdOf(request.itemId))) {
        stone->is_lock = request.lock;
        putStack(session, *stone);
    } else {
        changeHole(session, request.heroId, request.hole, [&](ServerStone& hole) { hole.lock = request.lock; });
    }
}

Amount inheritCost(int color) {
    const auto rows = paramValue(kStoneInheritCosts);
    const StoneInheritCostCfg* row = findBy(rows, &StoneInheritCostCfg::color, color);
    // A color without a row costs nothing.
    return row ? row->count : 0;
}

/// The stone that gives the attribute is used up.
void passOn(Session& session, const CS_MAGIC_STONE_INHERIT& request) {
    const std::optional<ServerItem> source = findStone(session, request.itemId);
    const FushiAttrVo* given = source ? findBy(source->fushi_attrs, &FushiAttrVo::type, request.newAttr) : nullptr;
    if (!given || !findHero(session, request.heroId) ||
        !takeCost(session, {{kInheritMaterial, inheritCost(given->color)}}))
        return;
    takeFromStack(session, source->id, 1);
    changeHole(session, request.heroId, request.hole, [&](ServerStone& hole) {
        if (ServerStoneAttr* old = findBy(hole.attrs, &ServerStoneAttr::type, request.oldAttr))
            *old = {given->type, given->value, given->color, given->isMax};
    });
}

std::vector<ServerItem> findKinds(Session& session, const std::vector<int>& qualities, const std::vector<int>& types) {
    return filtered(bagStacks(session), [&](const ServerItem& stack) {
        const MagicStoneCfg* row = findStoneRow(stack.tid, stack.fushi_lv);
        // Both lists must name the stone, so an empty list of qualities or types matches nothing.
        // Locked stones are left out.
        return row && !stack.is_lock && contains(qualities, row->quality) && contains(types, row->type);
    });
}

ItemCount proceedsOf(const std::vector<ServerItem>& stones) {
    const int steps =
        sumOf(stones, [](const ServerItem& stone) { return findStoneRow(stone.tid, stone.fushi_lv)->quality; });
    // Stones of quality 2 and 3 make 5 steps, which give 5 * 20 = 100. Each record counts as one
    // stone, just as resolveStones takes one from each stack.
    return {kProceeds.tid, kProceeds.num * steps};
}

ServerItems asRecords(const ItemCount& award) {
    return {{.tid = award.tid, .num = award.num}};
}

void resolveStones(Session& session, const std::vector<ServerItem>& stones) {
    for (const ServerItem& stone : stones) takeFromStack(session, stone.id, 1);
    // With no stones there would be an award of zero, so none is paid.
    if (!stones.empty()) payAward(session, {proceedsOf(stones)});
}

}  // namespace

const MagicStoneCfg* findStoneRow(int tid, int level) {
    // So the sample rows are keyed.
    return findRow<ConfigManager::getMagicStoneConfig>(tid * 100 + level);
}

ServerItem carveStone(int tid, int pick) {
    ServerItem stone{.tid = tid, .num = 1};
    const MagicStoneCfg* row = findStoneRow(tid, 0);
    // An unknown tid gives a stone without attributes.
    if (!row) return stone;
    const int rolls = static_cast<int>(row->rand_attr.size());
    for (int made = 0; made < row->attr_num; ++made) {
        // Past an attribute that the stone has already.
        int next = (pick * 3 + made * 5) % rolls;
        while (findBy(stone.fushi_attrs, &FushiAttrVo::type, row->rand_attr[next].type.value))
            next = (next + 1) % rolls;
        const StoneRollCfg& roll = row->rand_attr[next];
        stone.fushi_attrs.push_back({.type = roll.type, .value = (roll.min + roll.max) / 2, .color = roll.color});
    }
    return stone;
}

void openHoles(ServerHero& hero) {
    // Holes are numbered from 1 in the order of the star thresholds, and the number advances even
    // past a hole that stays shut. Holes already there are kept with their stones, so this can run
    // again after each new star.
    for (int id = 1; const int star : paramValue(kStoneHoleStars)) {
        if (hero.hero_star >= star && !holeOf(hero, id)) hero.hero_stone.push_back({.id = id});
        ++id;
    }
}

void takeOffStones(Session& session, ServerHero& hero) {
    // Only the caller's hero is emptied here, while the stones go to the bag at once; the caller
    // has to store the hero.
    for (ServerStone& hole : hero.hero_stone) putBack(session, std::exchange(hole, {.id = hole.id}));
}

void registerStones(Script& script) {
    script.on<CS_HERO_WEAR_STONE>(wear);
    script.on<CS_HERO_UNLOAD_STONE>(takeOff);
    script.on<CS_HERO_STONE_UP_LV>(levelUp);
    script.on<CS_MAGIC_STONE_LOCK>(lock);
    script.on<CS_MAGIC_STONE_INHERIT>(passOn);
    script.on<CS_MAGIC_STONE_SELL_PREVIEW>([](Session& session, const CS_MAGIC_STONE_SELL_PREVIEW& request) {
        // Preview and sale choose through the same findKinds, so the player is shown what the sale
        // would pay for the bag as it stands.
        const auto stones = findKinds(session, request.qualities, request.types);
        session.send(SC_MAGIC_STONE_SELL_PREVIEW{static_cast<int>(stones.size()), asRecords(proceedsOf(stones))});
    });
    script.on<CS_MAGIC_STONE_SELL>([](Session& session, const CS_MAGIC_STONE_SELL& request) {
        resolveStones(session, findKinds(session, request.qualities, request.types));
    });
    script.on<CS_MAGIC_STONE_SELL_ONE_PREVIEW>([](Session& session, const CS_MAGIC_STONE_SELL_ONE_PREVIEW& request) {
        if (const auto stone = findStone(session, request.itemId))
            session.send(SC_MAGIC_STONE_SELL_ONE_PREVIEW{stone->id, asRecords(proceedsOf({*stone}))});
    });
    script.on<CS_MAGIC_STONE_SELL_ONE>([](Session& session, const CS_MAGIC_STONE_SELL_ONE& request) {
        if (const auto stone = findStone(session, request.itemId); stone && !stone->is_lock)
            resolveStones(session, {*stone});
    });
}

}  // namespace standin
