/*
 * Keeps the player's bag for the session and is the way in for giving, counting and paying items.
 * A gift goes by its kind to the player's currencies, to the heroes, onto a pile or into the bag
 * as single pieces. A payment is added up and checked as a whole before takeItem removes anything.
 * Changes to the stacks go through putStack and takeFromStack, which also send the client its
 * update; the first SC_PACKAGE_DATA for the main bag fills the list.
 */
#include "standin/features/Bag.h"

#include "base/Error.h"
#include "package/bag/BagProtocol.h"
#include "package/equip/HolyEquipTables.h"
#include "package/global/Currencies.h"
#include "package/props/ItemLists.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

// `isSeeded` is separate from `stacks` because a bag may be empty after everything is spent, and
// must not be filled again then.
struct BagState {
    bool isSeeded = false;
    ServerItems stacks;
    /// Above the ids of the data files.
    int nextId = 500'000;
};

ServerItems& stacksOf(Session& session) {
    return session.state<BagState>().stacks;
}

// The pointer leads into a vector, so it is good only until a stack is added or removed.
ServerItem* findStack(Session& session, const ItemId& id) {
    return findBy(stacksOf(session), &ServerItem::id, id);
}

/// Pieces that carry values of their own lie in the bag one by one.
bool piles(const ItemCfg& item) {
    using enum ITEM_TYPE;
    // Vice generals pile only as chips, and dragon balls only until they are evolved.
    if (item.type == VICE_HERO) return item.use_type == ITEM_USE_TYPE::VICE_CHIP;
    if (item.type == DRAGON_BALL) return item.sub_type != ITEM_SUB_TYPE::Dragon_Envolutioned;
    return !contains(std::array{SPECIAL, EQUIP_UP, Exclusive_Equip, FuShi, Flag}, item.type);
}

/// Each step after the first brings a random attribute. `pick` chooses which.
ServerItem holyPiece(int tid, int step, int pick) {
    ServerItem piece{.tid = tid, .num = 1};
    const auto& rolls = findRow<ConfigManager::getHolyEquipCfg>(tid)->rand_attr;
    for (int made = 0; made < step - 1; ++made) {
        // `pick` sets the first roll and the following steps go on from there, wrapping at the
        // end: with 5 rolls, a pick of 7 and step 4, rolls 2, 3 and 4 are used. The value is the
        // middle of the range, so 10 to 20 gives 15.
        const HolyEquipCfg::RandomAttr& roll = rolls[(pick + made) % rolls.size()];
        piece.god_attrs.push_back({roll.type, (roll.min_value + roll.max_value) / 2});
    }
    return piece;
}

/// A row that stands for a stone or a vice general at some level gives that.
ServerItem singlePiece(int tid, const ItemCfg& item, int pick) {
    if (item.type == ITEM_TYPE::EQUIP_UP) return holyPiece(tid, item.step, pick);
    ServerItem piece{.tid = tid, .num = 1};
    // For stones and vice generals the row's two values are the real tid and the level. With fewer
    // than two, the piece keeps the row's own tid.
    if (item.value.size() < 2) return piece;
    if (item.type == ITEM_TYPE::FuShi) return {.tid = item.value[0], .num = 1, .fushi_lv = item.value[1]};
    if (item.type == ITEM_TYPE::VICE_HERO) return {.tid = item.value[0], .num = 1, .vice_lv = item.value[1]};
    return piece;
}

void giveItem(Session& session, const ItemCount& gift) {
    // Currencies come first, since they need no item row. After that, items without a row and
    // virtual ones are dropped silently.
    if (Player(session).addIfCurrency(gift)) return;
    const ItemCfg* item = findRow<ConfigManager::getItemConfig>(gift.tid);
    if (!item || item->type == ITEM_TYPE::VIRTUAL) return;

    if (item->type == ITEM_TYPE::HERO) {
        for (Amount made = 0; made < gift.num; ++made) giveHero(session, atOr(item->value, 0), item->star);
    } else if (piles(*item)) {
        const ServerItem* held = findBy(stacksOf(session), &ServerItem::tid, gift.tid);
        // A copy of the held stack keeps its id, so putStack replaces that stack. Without one the
        // id is empty and putStack assigns it.
        ServerItem stack = held ? *held : ServerItem{.tid = gift.tid};
        stack.num += gift.num;
        putStack(session, stack);
    } else {
        // putStack raises `nextId` for a new piece, so pieces given in a row get different picks
        // and start at different rolls.
        for (Amount made = 0; made < gift.num; ++made)
            putStack(session, singlePiece(gift.tid, *item, session.state<BagState>().nextId));
    }
}

// Relies on takeCost having checked the amount: the lookup below is dereferenced without a test.
void takeItem(Session& session, ItemCount cost) {
    if (Player(session).addIfCurrency({cost.tid, -cost.num})) return;
    while (cost.num > 0) {
        // A copy, because takeFromStack may erase the stack while its id and number are still
        // needed. A cost of 5 from stacks of 3 and 4 empties the first and takes 2 from the
        // second.
        const ServerItem stack = *findBy(stacksOf(session), &ServerItem::tid, cost.tid);
        const Amount taken = std::min(cost.num, stack.num);
        takeFromStack(session, stack.id, taken);
        cost.num -= taken;
    }
}

}  // namespace

void payAward(Session& session, const ItemCounts& award, int source) {
    giveItems(session, award);
    session.send(SC_AWARD_ITEM_LIST{.items = recordsOf(award), .source = source});
}

void giveItems(Session& session, const ItemCounts& items) {
    for (const ItemCount& item : items)
        if (item.num > 0) giveItem(session, item);
}

void giveIfNone(Session& session, const ItemCount& item) {
    if (heldCount(session, item.tid) == 0) giveItems(session, {item});
}

bool canPay(Session& session, const ItemCounts& cost) {
    // Repeated items are added up first. With 5 held, a cost of 3 and 3 of the same item fails,
    // though either entry alone would pass.
    ItemCounts total;
    addItems(total, cost);
    return std::ranges::all_of(total,
                               [&session](const ItemCount& item) { return heldCount(session, item.tid) >= item.num; });
}

bool takeCost(Session& session, const ItemCounts& cost) {
    // Negative entries have to be refused here, because addItems skips them and they would pass as
    // free. An empty cost succeeds.
    const bool isSound = std::ranges::none_of(cost, [](const ItemCount& item) { return item.num < 0; });
    if (!isSound || !canPay(session, cost)) return false;
    ItemCounts total;
    addItems(total, cost);
    for (const ItemCount& item : total) takeItem(session, item);
    return true;
}

Amount heldCount(Session& session, int tid) {
    // Some currencies have no place in the player record, and lie in the bag.
    const Currency currency = currencyOfItem(tid);
    if (currency.attribute != AttributeDefine{}) return Player(session).held(currency.type);
    // Added up over the stacks, since single pieces of one tid lie apart.
    return sumOf(stacksOf(session), [tid](const ServerItem& stack) { return stack.tid == tid ? stack.num : 0; });
}

ItemCounts contentsOf(const ServerItems& award) {
    return mapped(award, [](const ServerItem& item) { return ItemCount{item.tid, item.num}; });
}

ItemCounts timesOf(ItemCounts items, Amount count) {
    for (ItemCount& item : items) item.num *= count;
    return items;
}

void addItems(ItemCounts& sum, const ItemCounts& more) {
    for (const ItemCount& item : more) {
        // Leaves out zero and negative numbers, so they can't reduce an entry already in the sum.
        if (item.num <= 0) continue;
        if (ItemCount* known = findBy(sum, &ItemCount::tid, item.tid))
            known->num += item.num;
        else
            sum.push_back(item);
    }
}

// An id that is not text becomes an empty one.
ItemId itemIdOf(const IdOrZero& id) {
    return id.isText() ? ItemId(id.asText()) : ItemId();
}

const ServerItems& bagStacks(Session& session) {
    return stacksOf(session);
}

// Replaces a stack with the same id as a whole instead of adding to it, so the caller passes the
// new total. A stack without an id gets the next free one.
ItemId putStack(Session& session, ServerItem stack) {
    if (!stack.id) stack.id = ItemId{std::to_string(session.state<BagState>().nextId++)};
    if (ServerItem* held = findStack(session, stack.id)) {
        *held = stack;
        session.send(SC_PACKAGE_UPDATE{.updated = {stack}});
    } else {
        stacksOf(session).push_back(stack);
        session.send(SC_PACKAGE_UPDATE{.added = {stack}});
    }
    return stack.id;
}

bool takeFromStack(Session& session, const ItemId& id, Amount count) {
    ServerItem* stack = findStack(session, id);
    // A negative count would enlarge the stack, so it is refused, as is more than the stack holds.
    // Nothing has changed by then.
    if (!stack || count < 0 || stack->num < count) return false;
    stack->num -= count;
    if (stack->num > 0) {
        session.send(SC_PACKAGE_UPDATE{.updated = {*stack}});
    } else {
        // Sent before the erase, because `id` may refer to the very stack that is about to go.
        session.send(SC_PACKAGE_UPDATE{.removed = {id}});
        stacksOf(session).erase(stacksOf(session).begin() + (stack - stacksOf(session).data()));
    }
    return true;
}

void registerBag(Script& script) {
    script.onCommand("add_item", "Items",
                     {{"A million coins", "1 1000000"},
                      {"5,000 diamonds", "3 5000"},
                      {"Hero souls", "11 500"},
                      {"Arena points", "8 500"}},
                     [](Session& session, const CommandWords& words) {
                         giveItems(session, {{words.number(0), words.number(1)}});
                     });
    // The data file fills the main bag at the first entry; later ones find it as it was left.
    script.amend<SC_PACKAGE_DATA>([](Session& session, SC_PACKAGE_DATA& package) {
        // Other bags pass through as the data file has them.
        if (package.bagType != BAG_TYPE::BAG) return;
        BagState& bag = session.state<BagState>();
        // The exchange tests and sets the mark in one step, so only the first entry copies the
        // file's items.
        if (!std::exchange(bag.isSeeded, true)) bag.stacks = package.items;
        package.items = bag.stacks;
    });
}

}  // namespace standin
