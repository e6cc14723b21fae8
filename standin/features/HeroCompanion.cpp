/*
 * Manages what accompanies a hero: totems, war flags and vice generals. Totems stay in TotemState
 * and name the hero that wears them, while flags and vice generals move between bag stacks and
 * lists inside the hero. Since findHero gives a copy, a change to a hero lasts only once putHero
 * has written it back. Previews and the actions they announce use the same functions for their
 * amounts, so both come to the same result.
 */
#include "base/Error.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

constexpr int kManuals = 10004;

// Totems. The data file tells which the player has.

struct TotemState {
    std::vector<ServerTotem> totems;
};

std::vector<ServerTotem>& totemsOf(Session& session) {
    return session.state<TotemState>().totems;
}

void sendTotems(Session& session) {
    session.send(SC_SEND_TOTEM_INFO{.list = totemsOf(session)});
}

/// The rows that the totem has behind it, and the one on which it stands.
std::span<const TotemLevelCfg> passedRows(const ServerTotem& totem) {
    // The type must have a table row, and the totem's step and level must match one of its
    // entries, because neither result is checked for null. The entries must stand in the order in
    // which a totem passes them.
    const std::vector<TotemLevelCfg>& rows = findRow<ConfigManager::getTotemConfig>(totem.type)->totem_attribute;
    const TotemLevelCfg* row =
        findIf(rows, [&](const TotemLevelCfg& level) { return level.step == totem.step && level.lv == totem.lv; });
    // The 1 includes the row on which the totem stands: on the third row, the distance is 2 and
    // the span holds 3 rows.
    return {rows.data(), static_cast<std::size_t>(row - rows.data() + 1)};
}

ItemCounts totemRefund(const ServerTotem& totem) {
    ItemCounts refund;
    const auto passed = passedRows(totem);
    // The present row is left out because its expend is the price of the next raise and has not
    // been paid. A totem on the third row gets back the costs of the first two.
    for (const TotemLevelCfg& row : passed.first(passed.size() - 1)) addItems(refund, row.expend);
    return refund;
}

void wearTotem(Session& session, const CS_HERO_SET_TOTEM& request) {
    // Keeps one totem to a hero and one hero to a totem. The old link is cleared before the new
    // one is set; the other way round, choosing the totem that the hero already wears would take
    // it off.
    for (ServerTotem& totem : totemsOf(session)) {
        if (totem.hero_id == request.heroId) totem.hero_id = HeroId{"0"};
        if (totem.type == request.type) totem.hero_id = request.heroId;
    }
    sendTotems(session);
}

void raiseTotem(Session& session, const CS_TOTEM_UP& request) {
    ServerTotem* totem = findBy(totemsOf(session), &ServerTotem::type, request.type);
    if (!totem) return;
    const auto& rows = findRow<ConfigManager::getTotemConfig>(totem->type)->totem_attribute;
    const auto passed = passedRows(*totem);
    // The number of passed rows is the index of the next one: on the third row, 3 points to the
    // fourth. On the last row there is none, and nothing is charged.
    const TotemLevelCfg* next = tryAt(rows, std::ssize(passed));
    if (!next || !takeCost(session, passed.back().expend)) return;
    totem->step = next->step;
    totem->lv = next->lv;
    sendTotems(session);
}

void previewTotemReset(Session& session, const CS_RESET_TOTEM_PREVIEW& request) {
    if (const ServerTotem* totem = findBy(totemsOf(session), &ServerTotem::type, request.type))
        session.send(SC_RESET_TOTEM_PREVIEW{request.type, totemRefund(*totem)});
}

void resetTotem(Session& session, const CS_RESET_TOTEM& request) {
    ServerTotem* totem = findBy(totemsOf(session), &ServerTotem::type, request.type);
    if (!totem) return;
    // The refund depends on step and level, so it is computed before both go back to 1.
    const ItemCounts refund = totemRefund(*totem);
    totem->step = totem->lv = 1;
    sendTotems(session);
    payAward(session, refund);
}

// War flags, which have one form in the bag and another on a hero.

ServerHeroFlag asWorn(const ServerItem& stack) {
    return {stack.tid, stack.flag_lv, stack.flag_recast_times, stack.flag_attrs, stack.flag_recast_attrs};
}

// The reverse of asWorn for one piece. changeFlag passes the id of the stack it found, so that the
// changed flag goes back under the same id.
ServerItem asStack(const ServerHeroFlag& flag, const ItemId& id = {}) {
    return {.id = id,
            .tid = flag.tid,
            .num = 1,
            .flag_lv = flag.lv,
            .flag_attrs = flag.attrs,
            .flag_recast_attrs = flag.recast_attrs,
            .flag_recast_times = flag.times};
}

/// A piece that leaves the bag for a hero.
std::optional<ServerItem> takePiece(Session& session, const ItemId& id) {
    const ServerItem* stack = findBy(bagStacks(session), &ServerItem::id, id);
    if (!stack) return std::nullopt;
    // Copied before the piece is taken, because the stack behind the pointer may change or vanish
    // with it.
    const ServerItem piece = *stack;
    takeFromStack(session, id, 1);
    return piece;
}

// Empties the list in the caller's copy of the hero and puts each flag in the bag. The caller must
// store the hero afterwards if it lives on.
void takeOffFlag(Session& session, ServerHero& hero) {
    for (const ServerHeroFlag& former : std::exchange(hero.hero_flag, {})) putStack(session, asStack(former));
}

void wearFlag(Session& session, const CS_HERO_SET_FLAG& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero) return;
    // With no such item in the bag, nothing is chosen and the request only takes off the present
    // flag.
    const std::optional<ServerItem> chosen = takePiece(session, itemIdOf(request.itemId));
    takeOffFlag(session, *hero);
    if (chosen) hero->hero_flag.push_back(asWorn(*chosen));
    putHero(session, *hero);
    session.send(SC_HERO_SET_FLAG{request.heroId, kSuccess});
}

/// Has the flag changed where it is: in the bag, or on the hero when there is no item. False when `change` refuses.
template <class Change>
bool changeFlag(Session& session, const ItemId& itemId, const HeroId& heroId, Change change) {
    if (const ServerItem* stack = findBy(bagStacks(session), &ServerItem::id, itemId)) {
        // The change works on a copy, as it may take its cost from the same bag that holds the
        // stack. The stack pointer is not used after that call, and a refusal writes nothing back.
        ServerHeroFlag flag = asWorn(*stack);
        if (!change(flag)) return false;
        putStack(session, asStack(flag, itemId));
        return true;
    }
    std::optional<ServerHero> hero = findHero(session, heroId);
    if (!hero || hero->hero_flag.empty() || !change(hero->hero_flag.front())) return false;
    putHero(session, *hero);
    return true;
}

ItemCounts asCost(const std::vector<FlagCostCfg>& cost) {
    return mapped(cost, [](const FlagCostCfg& entry) { return ItemCount{entry.item, entry.num}; });
}

/// Where the server would draw lots, the rolls go through the attributes and their ranges.
FlagAttr rollAttr(const FlagCfg& row, int slot, int times) {
    // Neighbouring slots with the same times get neighbouring attributes, and each recast moves a
    // slot on by one. With 4 attributes, slot 1 at times 1 reads index 2. The list must not be
    // empty, as its size is the divisor.
    const FlagRollCfg& roll = at(row.rand_attr, (slot + times) % std::ssize(row.rand_attr));
    // The same slot and times give the same percent. Slot 1 gets 35 at times 0, 80 at times 1 and,
    // since 125 wraps at 105, 20 at times 2. For a range from 10 to 30, 80 percent gives 10 + 20 *
    // 80 / 100 = 26.
    const Amount percent = (slot * 35 + times * 45) % 105;
    return {roll.type, roll.min_value + (roll.max_value - roll.min_value) * std::min<Amount>(percent, 100) / 100, slot};
}

void raiseFlag(Session& session, const CS_FLAG_UP_LV& request) {
    const bool isRaised = changeFlag(session, itemIdOf(request.itemId), request.heroId, [&](ServerHeroFlag& flag) {
        const FlagCfg& row = *findRow<ConfigManager::getFlagConfig>(flag.tid);
        // A flag at level 0 pays by the row of level 1.
        const FlagLevelCfg* level = findBy(row.base_attr, &FlagLevelCfg::lv, std::max(flag.lv, 1));
        // The number of base rows is the highest level. The cost comes last, so a flag at the top
        // is not charged.
        if (!level || flag.lv >= std::ssize(row.base_attr) || !takeCost(session, asCost(level->up_cost))) return false;
        ++flag.lv;
        const int slots = findRow<ConfigManager::getItemConfig>(flag.tid)->quality - 1;
        const auto filled = static_cast<int>(flag.attrs.size());
        // The first attribute is due at once and a further one at each tenth level, up to quality
        // - 1, with at most one added per raise. For quality 4, a flag that reaches level 10 with
        // one attribute may have min(3, 2) = 2 and gets its second.
        if (filled < std::min(slots, flag.lv / 10 + 1)) flag.attrs.push_back(rollAttr(row, filled + 1, flag.times));
        return true;
    });
    session.send(SC_FLAG_UP_LV{itemIdOf(request.itemId), request.heroId, {}, isRaised});
}

void recastFlag(Session& session, const CS_FLAG_RECAST& request) {
    const bool isDone = changeFlag(session, itemIdOf(request.itemId), request.heroId, [&](ServerHeroFlag& flag) {
        const FlagCfg& row = *findRow<ConfigManager::getFlagConfig>(flag.tid);
        if (flag.attrs.empty() || !takeCost(session, asCost(row.wash_cost))) return false;
        // Counted before the rolls, which depend on it; otherwise a recast would repeat the former
        // result.
        ++flag.times;
        // The new rolls wait beside the present attributes until saveFlag takes them over. A
        // further recast replaces those that wait. Each keeps its slot through attr.index.
        flag.recast_attrs =
            mapped(flag.attrs, [&](const FlagAttr& attr) { return rollAttr(row, attr.index, flag.times); });
        return true;
    });
    session.send(SC_FLAG_RECAST{isDone});
}

void saveFlag(Session& session, const CS_SAVE_FLAG_RECAST& request) {
    const bool isDone = changeFlag(session, itemIdOf(request.itemId), request.heroId, [](ServerHeroFlag& flag) {
        if (flag.recast_attrs.empty()) return false;
        // The exchange also empties the waiting list, so a second save without a new recast is
        // refused.
        flag.attrs = std::exchange(flag.recast_attrs, {});
        return true;
    });
    session.send(SC_SAVE_FLAG_RECAST{.result = isDone});
}

// Vice generals.

void takeOffVice(Session& session, ServerHero& hero) {
    // Only the item and its level go back to the bag; the position belongs to the hero and is
    // lost.
    for (const ServerVice& former : std::exchange(hero.vice_list, {}))
        putStack(session, {.tid = former.item_tid, .num = 1, .vice_lv = former.lv});
}

void setVice(Session& session, const CS_SET_HERO_VICE& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero) return;
    const std::optional<ServerItem> chosen = takePiece(session, itemIdOf(request.itemId));
    takeOffVice(session, *hero);
    // The former vice general has already been taken off, so the list holds at most one. raiseVice
    // relies on this when it reads the front.
    if (chosen) hero->vice_list.push_back({request.pos, chosen->tid, chosen->vice_lv});
    putHero(session, *hero);
}

void raiseVice(Session& session, const CS_UP_HERO_VICE& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero || hero->vice_list.empty()) return;
    ServerVice& vice = hero->vice_list.front();
    const ViceLevelCfg level = getOr(findRow<ConfigManager::getViceHeroCfg>(vice.item_tid)->level_up, vice.lv);
    // The first cost entry tells how many pieces must be offered as materials, and the rest are
    // ordinary costs. With entries of 2 pieces and 500 coins, the request must name two stacks and
    // takeCost takes the 500. The last level is refused before front() reads its costs.
    if (level.next_lv == 0 || std::ssize(request.materials) != level.level_up_cost.front().num) return;
    if (!takeCost(session, {level.level_up_cost.begin() + 1, level.level_up_cost.end()})) return;
    for (const ItemId& id : request.materials) takeFromStack(session, id, 1);
    vice.lv = level.next_lv;
    putHero(session, *hero);
}

/// Shards stay.
ServerItems vicesOf(Session& session, const std::vector<int>& qualities) {
    return filtered(bagStacks(session), [&](const ServerItem& stack) {
        const ItemCfg* item = findRow<ConfigManager::getItemConfig>(stack.tid);
        return item && item->type == ITEM_TYPE::VICE_HERO && item->use_type != ITEM_USE_TYPE::VICE_CHIP &&
               contains(qualities, item->quality);
    });
}

ItemCounts viceAwards(const ServerItems& vices) {
    // Worth is level times quality, summed over the stacks. Level 3 of quality 4 and level 1 of
    // quality 3 make 12 + 3 = 15, which pays 75000 coins and 60 manuals. Each stack counts as one
    // piece, as resolveVices takes one from each.
    Amount worth = 0;
    for (const ServerItem& vice : vices)
        worth += Amount{vice.vice_lv} * findRow<ConfigManager::getItemConfig>(vice.tid)->quality;
    if (worth == 0) return {};
    return {{kCoinTid, worth * 5000}, {kManuals, worth * 4}};
}

void resolveVices(Session& session, const ServerItems& vices) {
    for (const ServerItem& vice : vices) takeFromStack(session, vice.id, 1);
    // The list holds copies, so the awards can still be worked out after the stacks have been
    // reduced.
    if (!vices.empty()) payAward(session, viceAwards(vices));
}

// Gives a list so that a single sale can share the code of the bulk one. An unknown id gives an
// empty list, for which nothing is taken or paid.
ServerItems viceOf(Session& session, const ItemId& id) {
    return filtered(bagStacks(session), [&](const ServerItem& stack) { return stack.id == id; });
}

void previewResolve(Session& session, const CS_SELL_ALL_VICE_PREVIEW& request) {
    const ServerItems vices = vicesOf(session, request.qualities);
    session.send(SC_SELL_ALL_VICE_PREVIEW{static_cast<int>(vices.size()), viceAwards(vices)});
}

void previewSale(Session& session, const CS_SELL_VICE_PREVIEW& request) {
    const ItemCounts awards = viceAwards(viceOf(session, request.itemId));
    session.send(SC_SELL_VICE_PREVIEW{request.itemId, recordsOf(awards)});
}

}  // namespace

// Called by consumeHeroes before a hero is removed. Flags and vice generals go to the bag, while
// the totem stays in its list and only loses its wearer. The hero itself is not stored here.
void takeOffCompanions(Session& session, ServerHero& hero) {
    takeOffFlag(session, hero);
    takeOffVice(session, hero);
    if (ServerTotem* totem = findBy(totemsOf(session), &ServerTotem::hero_id, hero.id)) {
        totem->hero_id = HeroId{"0"};
        sendTotems(session);
    }
}

void registerHeroCompanion(Script& script) {
    keep(script, &SC_SEND_TOTEM_INFO::list, &TotemState::totems);
    script.on<CS_HERO_SET_TOTEM>(wearTotem);
    script.on<CS_TOTEM_UP>(raiseTotem);
    script.on<CS_RESET_TOTEM_PREVIEW>(previewTotemReset);
    script.on<CS_RESET_TOTEM>(resetTotem);

    script.on<CS_HERO_SET_FLAG>(wearFlag);
    script.on<CS_FLAG_UP_LV>(raiseFlag);
    script.on<CS_FLAG_RECAST>(recastFlag);
    script.on<CS_SAVE_FLAG_RECAST>(saveFlag);

    script.on<CS_SET_HERO_VICE>(setVice);
    script.on<CS_UP_HERO_VICE>(raiseVice);
    script.on<CS_SELL_VICE_PREVIEW>(previewSale);
    script.on<CS_SELL_HERO_VICE>([](Session& session, const CS_SELL_HERO_VICE& request) {
        resolveVices(session, viceOf(session, request.itemId));
    });
    script.on<CS_SELL_ALL_VICE_PREVIEW>(previewResolve);
    script.on<CS_SELL_ALL_VICE>([](Session& session, const CS_SELL_ALL_VICE& request) {
        resolveVices(session, vicesOf(session, request.qualities));
    });
}

}  // namespace standin
