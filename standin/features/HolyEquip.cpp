/*
 * Keeps holy equipment: what heroes wear, the saved loadouts, the recast of attributes, sale and
 * conversion. A piece lies either in the bag's stacks or in the worn list of HolyEquipState, while
 * heroes and loadouts hold just its id. moveToHeroes and moveToBag carry a piece across, and fill
 * and empty build on them to keep a hero's slots in step. Handlers take a copy through findPiece
 * and write changes back with putPiece. A changed ServerHero is likewise a copy, and putHero has
 * to follow.
 */
#include "base/Error.h"
#include "package/bag/BagProtocol.h"
#include "package/equip/EquipProtocol.h"
#include "package/equip/HolyEquipTables.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"

namespace standin {
namespace {

constexpr int kEssence = 128, kDust = 10441;
// Slots are numbered 1 to 4, and loadouts 1 to 5.
constexpr int kSlots = 4, kMostPlans = 5;

// Empty attrs mean that nothing waits to be saved. times counts the recasts of the piece so far
// and is not set back by saving, because roll derives its results from it.
struct PendingRecast {
    int times = 0;
    AttrValues attrs;
};

/// The data files fill the first two at the first entry.
struct HolyEquipState {
    bool isWornSeeded = false;
    /// What the heroes wear.
    ServerItems worn;
    std::vector<ServerHolyPlan> plans;
    // Keyed by the piece and not by its place, so an unsaved recast survives a move between hero
    // and bag.
    std::map<ItemId, PendingRecast> recasts;
};

HolyEquipState& stateOf(Session& session) {
    return session.state<HolyEquipState>();
}

// The pieces.

std::optional<ServerItem> findPiece(Session& session, const ItemId& id) {
    // The result is a copy, which stays usable while the piece moves between the two lists.
    // Changes to it are lost unless putPiece stores them.
    const ServerItem* piece = findBy(stateOf(session).worn, &ServerItem::id, id);
    if (!piece) piece = findBy(bagStacks(session), &ServerItem::id, id);
    return piece ? std::optional(*piece) : std::nullopt;
}

/// Stores a changed piece where it is.
void putPiece(Session& session, const ServerItem& piece) {
    // The worn list decides: a piece found there is overwritten in place, and one that is not goes
    // to the bag.
    ServerItem* worn = findBy(stateOf(session).worn, &ServerItem::id, piece.id);
    if (!worn) return static_cast<void>(putStack(session, piece));
    *worn = piece;
    session.send(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .updated = {piece}});
}

void moveToHeroes(Session& session, const ServerItem& piece) {
    // The piece joins the worn list before it leaves the bag, so findPiece can find it at every
    // moment. The argument should be a copy, as findPiece returns, because the bag's own entry may
    // vanish in the last step.
    stateOf(session).worn.push_back(piece);
    session.send(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .added = {piece}});
    takeFromStack(session, piece.id, 1);
}

void moveToBag(Session& session, const ItemId& id) {
    ServerItems& worn = stateOf(session).worn;
    const ServerItem* piece = findBy(worn, &ServerItem::id, id);
    if (!piece) return;
    // The pointer leads into worn, so the bag must receive the piece before the erase below
    // destroys it.
    putStack(session, *piece);
    session.send(SC_PACKAGE_UPDATE{.bagType = BAG_TYPE::HOlYEQUIP, .removed = {id}});
    eraseFirstIf(worn, [&](const ServerItem& item) { return item.id == id; });
}

// Changes the hero passed in and not the stored one; the caller has to store it. An empty slot is
// no error.
void empty(Session& session, ServerHero& hero, int pos) {
    for (const ServerWornItem& slot : hero.hero_god_list)
        if (slot.pos == pos) moveToBag(session, slot.item_id);
    // The slots are removed after the loop, since erasing inside it would invalidate the
    // iteration.
    std::erase_if(hero.hero_god_list, [pos](const ServerWornItem& slot) { return slot.pos == pos; });
}

/// Another hero who wears the piece loses it.
void fill(Session& session, const HeroId& heroId, int pos, const ItemId& id) {
    // The loop runs over a copy, so that storing a hero inside it cannot disturb the iteration.
    const std::vector<ServerHero> heroes = ownedHeroes(session);
    for (ServerHero other : heroes)
        if (eraseFirstIf(other.hero_god_list, [&](const ServerWornItem& slot) { return slot.item_id == id; }))
            putHero(session, other);
    // Read after the loop on purpose: if this same hero wore the piece in another slot, he has
    // just been stored without it, and an earlier copy would bring that slot back. The hero must
    // exist, which wear and usePlan check beforehand.
    ServerHero hero = *findHero(session, heroId);
    empty(session, hero, pos);
    // A piece taken from a hero is still in the worn list and merely changes its slot; one lying
    // in the bag has to move first.
    if (findBy(bagStacks(session), &ServerItem::id, id)) moveToHeroes(session, *findPiece(session, id));
    if (findPiece(session, id)) hero.hero_god_list.push_back({pos, id});
    putHero(session, hero);
}

void wear(Session& session, const CS_SET_GOD_EQUIP& request) {
    const bool isPossible = findHero(session, request.heroId) && findPiece(session, request.itemId);
    if (isPossible) fill(session, request.heroId, request.pos, request.itemId);
    // The client gets an answer either way. On a refusal nothing has been changed.
    session.send(SC_SET_GOD_EQUIP{.result = isPossible});
}

void takeOff(Session& session, const CS_UNSET_GOD_EQUIP& request) {
    std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (hero) {
        empty(session, *hero, request.pos);
        putHero(session, *hero);
    }
    // Success means that the hero exists, even if the slot was already empty.
    session.send(SC_UNSET_GOD_EQUIP{.result = hero.has_value()});
}

void takeAllOff(Session& session, const CS_ONE_KEY_UNSET& request) {
    if (std::optional<ServerHero> hero = findHero(session, request.heroId)) {
        takeOffHolyEquip(session, *hero);
        putHero(session, *hero);
    }
}

// The loadouts.

void sendPlan(Session& session, const ServerHolyPlan& plan) {
    session.send(SC_UPDATE_GOD_MANAGER{{plan}});
}

// The pointer leads into the plans vector and holds until a loadout is added.
ServerHolyPlan* findPlan(Session& session, int id) {
    return findBy(stateOf(session).plans, &ServerHolyPlan::id, id);
}

/// Whichever loadout holds the piece loses it.
void takeFromPlans(Session& session, const ItemId& id) {
    for (ServerHolyPlan& plan : stateOf(session).plans)
        if (eraseFirstIf(plan.god_list, [&](const ServerHolyPlanSlot& slot) { return slot.god_id == id; }))
            sendPlan(session, plan);
}

void setPlanSlot(Session& session, int planId, int pos, const ItemId& id) {
    // Clearing the other places first means that a piece set to a second slot of the same loadout
    // moves there and is not listed twice. An empty id just clears the slot.
    if (id) takeFromPlans(session, id);
    ServerHolyPlan* plan = findPlan(session, planId);
    if (!plan) return;
    std::erase_if(plan->god_list, [pos](const ServerHolyPlanSlot& slot) { return slot.pos == pos; });
    if (id) plan->god_list.push_back({pos, id});
    sendPlan(session, *plan);
}

void savePlan(Session& session, const CS_SAVE_HERO_MANAGER& request) {
    const std::optional<ServerHero> hero = findHero(session, request.heroId);
    if (!hero) return;
    for (int pos = 1; pos <= kSlots; ++pos) {
        const ServerWornItem* worn = findBy(hero->hero_god_list, &ServerWornItem::pos, pos);
        // Slots the hero leaves empty are cleared in the loadout too, so it ends up mirroring him.
        // Pieces saved here leave the other loadouts.
        setPlanSlot(session, request.planId, pos, worn ? worn->item_id : ItemId{});
    }
}

void usePlan(Session& session, const CS_USE_GOD_MANAGER& request) {
    const ServerHolyPlan* plan = findPlan(session, request.planId);
    if (!plan || !findHero(session, request.heroId)) return;
    for (int pos = 1; pos <= kSlots; ++pos) {
        const ServerHolyPlanSlot* slot = findBy(plan->god_list, &ServerHolyPlanSlot::pos, pos);
        // A slot whose piece can no longer be found is treated like an empty one, and the hero's
        // slot is cleared. Each slot cleared this way also sends the answer of takeOff.
        if (slot && findPiece(session, slot->god_id))
            fill(session, request.heroId, pos, slot->god_id);
        else
            takeOff(session, {request.heroId, pos});
    }
}

void unlockPlan(Session& session, const CS_UNLOCK_GOD_MANAGER& request) {
    std::vector<ServerHolyPlan>& plans = stateOf(session).plans;
    const Amount price = request.planNumber == kMostPlans ? 500 : 200;
    // Loadouts open strictly in order: with two present, number 3 alone passes. The payment is
    // tried after this check, so a refused number costs nothing.
    const bool isNext = request.planNumber == std::ssize(plans) + 1 && request.planNumber <= kMostPlans;
    const bool isPaid = isNext && takeCost(session, {{kDiamondTid, price}});
    if (isPaid) sendPlan(session, plans.emplace_back(ServerHolyPlan{.id = request.planNumber}));
    session.send(SC_UNLOCK_GOD_MANAGER{.result = isPaid});
}

void namePlan(Session& session, const CS_SET_MANAGER_NAME& request) {
    if (ServerHolyPlan* plan = findPlan(session, request.planId)) {
        plan->name = request.name;
        sendPlan(session, *plan);
    }
}

// The recast.

/// Where the server would draw lots, the rolls go through the attributes and their ranges.
AttrValues roll(const ServerItem& piece, const std::vector<int>& kept, int times) {
    const auto& range = findRow<ConfigManager::getHolyEquipCfg>(piece.tid)->rand_attr;
    AttrValues attrs = piece.god_attrs;
    for (int line = 0; AttrValue & attr : attrs) {
        ++line;
        if (contains(kept, attr.type)) continue;
        int next = line + times;
        // The types on the piece count as taken, including the line's own present one, so a rolled
        // line changes its type and no type appears twice. The range must offer a type the piece
        // lacks, or the search below would not end.
        const auto isTaken = [&](int type) { return findBy(attrs, &AttrValue::type, type) != nullptr; };
        while (isTaken(range[next % range.size()].type)) ++next;
        const HolyEquipCfg::RandomAttr& rolled = range[next % range.size()];
        const Amount percent = std::min((line * 35 + times * 45) % 105, 100);
        attr = {rolled.type, rolled.min_value + (rolled.max_value - rolled.min_value) * percent / 100};
    }
    return attrs;
}

void sendRecast(Session& session, const CS_GET_GOD_RECAST_INFO& request) {
    // The lookup creates a blank entry for a piece not yet recast, which answers with 0 times and
    // no attributes.
    const PendingRecast& pending = stateOf(session).recasts[request.itemId];
    session.send(SC_GET_GOD_RECAST_INFO{request.bagType, request.itemId, pending.times, pending.attrs,
                                        HeroId{itemIdOf(request.heroId).value}});
}

void recast(Session& session, const CS_GOD_RECAST& request) {
    // Indexed by the number of kept attributes: none is free, one costs 20 diamonds and two cost
    // 50. There is no price for more.
    constexpr std::array<Amount, 3> kLockPrices{0, 20, 50};
    const std::optional<ServerItem> piece = findPiece(session, request.itemId);
    bool isDone = false;
    if (piece && !piece->god_attrs.empty()) {
        // A copy, because the diamonds are added to it and the table row must stay as it is.
        ItemCounts cost = findRow<ConfigManager::getHolyEquipCfg>(piece->tid)->up_cost;
        cost.push_back({kDiamondTid, at(kLockPrices, std::ssize(request.keptAttrs))});
        isDone = takeCost(session, cost);
    }
    if (isDone) {
        PendingRecast& pending = stateOf(session).recasts[request.itemId];
        // The roll starts from the attributes stored on the piece, not from an earlier unsaved
        // result, which is overwritten. The count rises before the roll, so the first one uses 1.
        pending.attrs = roll(*piece, request.keptAttrs, ++pending.times);
    }
    session.send(SC_GOD_RECAST{isDone});
}

void saveRecast(Session& session, const CS_SAVE_GOD_RECAST_INFO& request) {
    std::optional<ServerItem> piece = findPiece(session, request.itemId);
    AttrValues& pending = stateOf(session).recasts[request.itemId].attrs;
    const bool isDone = piece && !pending.empty();
    if (isDone) {
        // Emptying the pending attributes lets each recast be saved once; a second save reports
        // failure.
        piece->god_attrs = {std::exchange(pending, {})};
        putPiece(session, *piece);
    }
    session.send(
        SC_SAVE_GOD_RECAST_INFO{request.bagType, request.itemId, HeroId{itemIdOf(request.heroId).value}, isDone});
}

// Sale and switch.

ItemCounts worthOf(const ServerItems& pieces) {
    // Prices are summed before the division, so small ones add up: two pieces priced 30 bring 60 /
    // 50 = 1 dust, while each alone would bring none. The coins come to 12000.
    const Amount worth = sumOf(
        pieces, [](const ServerItem& piece) { return findRow<ConfigManager::getHolyEquipCfg>(piece.tid)->price; });
    return {{kCoinTid, worth * 200}, {kDust, worth / 50}};
}

ServerItems piecesFor(Session& session, const std::vector<int>& stars, const std::vector<int>& steps) {
    // Just the bag is searched, so worn pieces are left out of a sale by stars and steps.
    return filtered(bagStacks(session), [&](const ServerItem& stack) {
        const ItemCfg* item = findRow<ConfigManager::getItemConfig>(stack.tid);
        return item && item->type == ITEM_TYPE::EQUIP_UP && contains(stars, item->star) && contains(steps, item->step);
    });
}

ServerItems pieceInBag(Session& session, const ItemId& id) {
    return filtered(bagStacks(session), [&](const ServerItem& stack) { return stack.id == id; });
}

void sell(Session& session, const ServerItems& pieces) {
    for (const ServerItem& piece : pieces) {
        // The loadouts let go of the piece first, so none is left naming a piece that has been
        // sold.
        takeFromPlans(session, piece.id);
        takeFromStack(session, piece.id, 1);
    }
    if (!pieces.empty()) payAward(session, worthOf(pieces));
}

/// A worn piece that no longer fits its slot goes to the bag.
void switchPiece(Session& session, const CS_CHANGE_GOD_EQUIP& request) {
    const std::optional<ServerHero> hero = findHero(session, HeroId{itemIdOf(request.heroId).value});
    const ServerWornItem* worn = hero ? findBy(hero->hero_god_list, &ServerWornItem::pos, request.pos) : nullptr;
    // A piece worn in the named slot takes precedence; the item id counts when the hero or the
    // slot yields nothing.
    std::optional<ServerItem> piece = findPiece(session, worn ? worn->item_id : itemIdOf(request.itemId));
    const HolyEquipCfg* target = findRow<ConfigManager::getHolyEquipCfg>(request.targetTid);
    if (!piece || !target) return;
    const HolyEquipCfg* source = findRow<ConfigManager::getHolyEquipCfg>(piece->tid);
    // The fee is 100 diamonds per star, 500 for a piece of five stars. The essence covers a rise
    // in price, from 200 to 300 it is 100, and a cheaper target gives nothing back.
    const Amount diamonds = Amount{100} * findRow<ConfigManager::getItemConfig>(piece->tid)->star;
    if (!takeCost(session, {{kDiamondTid, diamonds}, {kEssence, std::max<Amount>(target->price - source->price, 0)}}))
        return;
    // The id and the attributes stay, so the hero's slot and the loadouts still refer to the same
    // piece.
    piece->tid = request.targetTid;
    putPiece(session, *piece);
    // The new kind is stored before this, so the bag receives the piece already switched.
    if (worn && target->sub_type != request.pos) takeOff(session, {hero->id, request.pos});
}

}  // namespace

// Hands out the stored list itself. Changes made through it are not announced to the client here.
ServerItems& wornHolyEquip(Session& session) {
    return stateOf(session).worn;
}

void takeOffHolyEquip(Session& session, ServerHero& hero) {
    // The hero's list is detached first, and the loop runs over the old one.
    for (const ServerWornItem& slot : std::exchange(hero.hero_god_list, {})) moveToBag(session, slot.item_id);
}

void registerHolyEquip(Script& script) {
    script.amend<SC_PACKAGE_DATA>([](Session& session, SC_PACKAGE_DATA& package) {
        if (package.bagType != BAG_TYPE::HOlYEQUIP) return;
        HolyEquipState& state = stateOf(session);
        // The first package message seeds the list. Later ones are overwritten from it, so pieces
        // moved since then stay where they are.
        if (!std::exchange(state.isWornSeeded, true)) state.worn = package.items;
        package.items = state.worn;
    });
    keep(script, &SC_SEND_GOD_MANAGER::plans, &HolyEquipState::plans);

    script.on<CS_SET_GOD_EQUIP>(wear);
    script.on<CS_UNSET_GOD_EQUIP>(takeOff);
    script.on<CS_ONE_KEY_UNSET>(takeAllOff);

    script.on<CS_SET_MANAGER_INFO>([](Session& session, const CS_SET_MANAGER_INFO& request) {
        setPlanSlot(session, request.planId, request.pos, request.itemId);
    });
    script.on<CS_UNSET_MANAGER_INFO>([](Session& session, const CS_UNSET_MANAGER_INFO& request) {
        // The empty id tells setPlanSlot to clear the slot.
        setPlanSlot(session, request.planId, request.pos, {});
    });
    script.on<CS_SET_MANAGER_NAME>(namePlan);
    script.on<CS_SAVE_HERO_MANAGER>(savePlan);
    script.on<CS_USE_GOD_MANAGER>(usePlan);
    script.on<CS_UNLOCK_GOD_MANAGER>(unlockPlan);

    script.on<CS_GET_GOD_RECAST_INFO>(sendRecast);
    script.on<CS_GOD_RECAST>(recast);
    script.on<CS_SAVE_GOD_RECAST_INFO>(saveRecast);

    script.on<CS_SELL_GOD_PREVIEW>([](Session& session, const CS_SELL_GOD_PREVIEW& request) {
        // The preview picks and values pieces through the same functions as the sale, so both come
        // to the same sum for the same bag. A piece not in the bag is worth 0.
        session.send(SC_SELL_GOD_PREVIEW{request.itemId, recordsOf(worthOf(pieceInBag(session, request.itemId)))});
    });
    script.on<CS_SELL_GOD>(
        [](Session& session, const CS_SELL_GOD& request) { sell(session, pieceInBag(session, request.itemId)); });
    script.on<CS_ONE_KEY_SELL_PREVIEW>([](Session& session, const CS_ONE_KEY_SELL_PREVIEW& request) {
        const ServerItems pieces = piecesFor(session, request.stars, request.steps);
        session.send(SC_ONE_KEY_SELL_PREVIEW{static_cast<int>(pieces.size()), recordsOf(worthOf(pieces))});
    });
    script.on<CS_ONE_KEY_SELL>([](Session& session, const CS_ONE_KEY_SELL& request) {
        // The pieces are picked afresh, so changes to the bag since the preview count.
        sell(session, piecesFor(session, request.stars, request.steps));
    });
    script.on<CS_CHANGE_GOD_EQUIP>(switchPiece);
}

}  // namespace standin
