/*
 * Sells flags from the bag for coins, either a single one or all of the chosen qualities. Both
 * ways have a preview that picks the flags and reckons their worth with the same functions as the
 * sale, so the coins shown and the coins paid agree as long as the bag doesn't change in between.
 */
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {

template <class Test>
ServerItems flagsWhere(Session& session, Test test) {
    // Stacks without an item row are dropped here, which lets `worthOf` read the row unchecked.
    return filtered(bagStacks(session), [&](const ServerItem& stack) {
        const ItemCfg* item = findRow<ConfigManager::getItemConfig>(stack.tid);
        return item && item->type == ITEM_TYPE::Flag && test(stack, *item);
    });
}

ServerItems flag(Session& session, const ItemId& id) {
    return flagsWhere(session, [&](const ServerItem& stack, const ItemCfg&) { return stack.id == id; });
}

ServerItems flagsOf(Session& session, const std::vector<int>& qualities) {
    return flagsWhere(session,
                      [&](const ServerItem&, const ItemCfg& item) { return contains(qualities, item.quality); });
}

ItemCounts worthOf(const ServerItems& flags) {
    // Counts one flag per stack, as `sell` takes one of each. Level 2 at quality 4 gives (2 + 1) *
    // 4 * 5000 = 60000 coins.
    const Amount worth = sumOf(flags, [](const ServerItem& flag) {
        return Amount{flag.flag_lv + 1} * findRow<ConfigManager::getItemConfig>(flag.tid)->quality;
    });
    return worth == 0 ? ItemCounts() : ItemCounts{{kCoinTid, worth * 5000}};
}

// The list holds copies, so the worth can still be reckoned after the stacks are taken.
void sell(Session& session, const ServerItems& flags) {
    for (const ServerItem& sold : flags) takeFromStack(session, sold.id, 1);
    if (!flags.empty()) payAward(session, worthOf(flags));
}

}  // namespace

void registerFlagSale(Script& script) {
    script.on<CS_SELL_FLAG_PREVIEW>([](Session& session, const CS_SELL_FLAG_PREVIEW& request) {
        session.send(SC_SELL_FLAG_PREVIEW{request.itemId, {worthOf(flag(session, request.itemId))}});
    });
    script.on<CS_SELL_FLAG>(
        [](Session& session, const CS_SELL_FLAG& request) { sell(session, flag(session, request.itemId)); });
    script.on<CS_SELL_ALL_FLAG_PREVIEW>([](Session& session, const CS_SELL_ALL_FLAG_PREVIEW& request) {
        const ServerItems flags = flagsOf(session, request.qualities);
        session.send(SC_SELL_ALL_FLAG_PREVIEW{static_cast<int>(flags.size()), {worthOf(flags)}});
    });
    script.on<CS_SELL_ALL_FLAG>(
        [](Session& session, const CS_SELL_ALL_FLAG& request) { sell(session, flagsOf(session, request.qualities)); });
}

}  // namespace standin
