/*
 * Handles the client's requests to use, open, combine, carve and sell what lies in the bag. A
 * handler first finds the table row, then takes the items, and pays only when that has succeeded,
 * so a request that cannot be met yields nothing. Stacks named by id go through `take`, which also
 * supplies the row, and requests by template go through `takeCost`. Results go out through
 * `payAward`, except heroes and carved stones, which need an award list built here.
 */
#include "base/Error.h"
#include "package/bag/BagProtocol.h"
#include "package/equip/EquipTables.h"
#include "package/props/GiftTables.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsTables.h"
#include "standin/Tables.h"
#include "standin/features/Artifact.h"
#include "standin/features/Bag.h"
#include "standin/features/Fashion.h"
#include "standin/features/Heroes.h"
#include "standin/features/Stones.h"

namespace standin {
namespace {

using namespace ITEM_SOURCE_TYPE;

const ItemCfg* rowOf(int tid) {
    return findRow<ConfigManager::getItemConfig>(tid);
}

/// The row of what was taken; null when the stack does not hold so many.
const ItemCfg* take(Session& session, const ItemId& id, Amount count) {
    const ServerItem* stack = findBy(bagStacks(session), &ServerItem::id, id);
    // The row is found before anything is taken: the template comes from the stack, which may be
    // gone afterwards, and an item without a row stays in the bag.
    const ItemCfg* item = stack && count > 0 ? rowOf(stack->tid) : nullptr;
    return item && takeFromStack(session, id, count) ? item : nullptr;
}

/// The sample props that pay something name it in `value`, as a template and a count.
void payForUse(Session& session, const ItemCfg* item, Amount count) {
    // A value of {1, 500} used 3 times pays 1500 of template 1. A null row or a list of another
    // length pays nothing.
    if (item && item->value.size() == 2) payAward(session, {{item->value[0], item->value[1] * count}}, SOURCE_USE_ITEM);
}

void chooseGift(Session& session, const CS_OPTIONAL_GIFT& request) {
    const ServerItem* box = findBy(bagStacks(session), &ServerItem::id, request.id);
    const GiftCfg* gift = box ? findRow<ConfigManager::getGiftCfg>(atOr(rowOf(box->tid)->value, 0)) : nullptr;
    const GiftChoiceCfg* choice = gift ? findBy(gift->choice_list, &GiftChoiceCfg::tid, request.awardTid) : nullptr;
    // The choice is tested before `take`, so a pick that is not on the gift's list costs no box.
    if (choice && take(session, request.id, request.count))
        payAward(session, {{choice->tid, choice->num * request.count}}, SOURCE_GIFT);
}

// Equipment has its price in the equipment table, under the first entry of `value`, and always
// sells for coins; other items name currency and price themselves.
ItemCount priceOf(const ItemCfg& item) {
    if (item.type != ITEM_TYPE::EQUIP) return atOr(item.sell_item, 0);
    const EquipCfg* equip = findRow<ConfigManager::getEquipConfig>(atOr(item.value, 0));
    return {kCoinTid, equip ? equip->sell_coin : 0};
}

void sell(Session& session, const std::vector<StackCount>& stacks) {
    ItemCounts proceeds;
    // Stacks are taken one by one, so one that fails does not stop the others, and all proceeds go
    // out in a single award.
    for (const auto& [id, count] : stacks) {
        const ItemCfg* item = take(session, id, count);
        const ItemCount price = item ? priceOf(*item) : ItemCount{};
        if (price.num > 0) proceeds.push_back({price.tid, price.num * count});
    }
    if (!proceeds.empty()) payAward(session, proceeds);
}

/// Where the server would draw among several heroes, they come in turn.
void composeHeroes(Session& session, const CS_CHIP_COMPOUND& request) {
    const ChipCompoundCfg* chip = findRow<ConfigManager::getChipCompoundCfg>(request.tid);
    // The count is checked before the cost is worked out, as a negative one would give a negative
    // cost. With 30 chips to a hero, a count of 2 takes 60.
    if (!chip || request.count < 1 || !takeCost(session, {{request.tid, chip->num * request.count}})) return;

    const std::vector<ChipCandidateCfg>& candidates = at(chip->rand_list, 0).rand_list;
    SC_AWARD_ITEM_LIST award{.source = SOURCE_CHIP_COMPOUND};
    for (Amount made = 0; made < request.count; ++made) {
        // Three candidates and five heroes give the indices 0, 1, 2, 0, 1.
        const int tid = at(candidates, made % std::ssize(candidates)).hero_tid;
        giveHero(session, tid);
        award.items.push_back({.tid = tid, .num = 1});
    }
    session.send(award);
}

void composeViceGenerals(Session& session, const CS_VICE_COMPOUND& request) {
    const ItemCfg* chip = rowOf(request.tid);
    // The chip's `value` holds the result and the chips needed for one: {500, 20} and a count of 3
    // turn 60 chips into 3 of template 500.
    if (chip && request.count > 0 && takeCost(session, {{request.tid, at(chip->value, 1) * request.count}}))
        payAward(session, {{chip->value[0], request.count}});
}

/// The stone gets the top value of each attribute chosen.
void carveChosen(Session& session, const CS_INIT_FUSHI_ATTR& request) {
    const ItemCfg* uncarved = take(session, request.id, 1);
    if (!uncarved) return;
    ServerItem stone{.tid = at(uncarved->value, 0), .num = 1};
    // Without a row the stone is still given, with no attributes. Chosen types that have no roll
    // of the top colour are passed over.
    if (const MagicStoneCfg* row = findStoneRow(stone.tid, 0))
        for (const StoneRollCfg& roll : row->rand_attr)
            if (roll.color == StoneRollCfg::kTopColor && contains(request.attrTypes, roll.type.value))
                stone.fushi_attrs.push_back({.type = roll.type, .value = roll.max, .isMax = 1, .color = roll.color});
    // The record sent below needs the id that the bag assigns here. The `rune_info` is set
    // afterwards, so the stack in the bag goes in without it.
    stone.id = putStack(session, stone);
    stone.rune_info.emplace();  // marks a full record
    session.send(SC_AWARD_ITEM_LIST{.items = {stone}, .source = SOURCE_USE_ITEM});
}

}  // namespace

void registerBagRequests(Script& script) {
    script.on<CS_USC_BY_ID>([](Session& session, const CS_USC_BY_ID& request) {
        const ServerItem* stack = findBy(bagStacks(session), &ServerItem::id, request.id);
        // Copied before `take`, which may remove the stack that the pointer refers to.
        const int tid = stack ? stack->tid.value : 0;
        const ItemCfg* item = take(session, request.id, request.count);
        if (item && !useSkinItem(session, tid) && !useFormItem(session, tid)) payForUse(session, item, request.count);
    });
    script.on<CS_USC_BY_TID>([](Session& session, const CS_USC_BY_TID& request) {
        if (request.count > 0 && takeCost(session, {{request.tid, request.count}}))
            payForUse(session, rowOf(request.tid), request.count);
    });
    script.on<CS_OPTIONAL_GIFT>(chooseGift);
    script.on<CS_ITEM_SELL>([](Session& session, const CS_ITEM_SELL& request) { sell(session, request.stacks); });
    script.on<CS_EQUIP_SELL>([](Session& session, const CS_EQUIP_SELL& request) { sell(session, request.stacks); });
    script.on<CS_CHIP_COMPOUND>(composeHeroes);
    script.on<CS_VICE_COMPOUND>(composeViceGenerals);
    script.on<CS_INIT_FUSHI_ATTR>(carveChosen);
}

}  // namespace standin
