/*
 * Takes in what the server reports about the item packages and tells the rest of the game. A full
 * list fills a package stack by stack, while an update runs through removals, additions and
 * changes in turn. These steps share one `BagChange`, which collects what happened to each stack
 * and goes out at the end if the main bag was concerned. Each step changes the package before it
 * fires its event, so listeners that query the model see that step's result.
 */
#include "package/bag/model/BagModel.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "package/common/Holdings.h"
#include "package/common/KnownRows.h"
#include "package/props/PropsController.h"

namespace {

std::vector<ReceivedItem> received(const ServerItems& records) {
    return mapped(knownItems(records, &ServerItem::tid), [](const ServerItem& record) { return ReceivedItem{record}; });
}

void noteGain(BagChange& change, ReceivedItem& record, Amount gain) {
    // Gains add up by stack: an id added with 5 and then updated to 8 in the same update ends at 5
    // + 3 = 8.
    ItemCount& gained = change.newAddItemList[record.id];
    gained = {record.tid, gained.num + gain};
    record.isSkinIncrease = true;
}

/// Listeners run between the steps of an update, and one that fails must not cost the bag the steps that follow.
template <class Payload>
void announce(const EventKey<Payload>& event, const Payload& payload) {
    guard([&] { fireGlobalEvent(event, payload); });
}

}  // namespace

void BagModel::initPackageData(BAG_TYPE bagType, const ServerItems& records) {
    for (const ServerItem& record : received(records)) addOneItem(bagType, record);
    fireGlobalEvent(Event::initPackage);
    if (bagType == BAG_TYPE::BAG) fireGlobalEvent(Event::HOLDINGS_UPDATE);
    fireGlobalEvent(Event::UpdateMainUIBagBtnRed);
}

void BagModel::packageUpdate(const SC_PACKAGE_UPDATE& update) {
    BagChange change;
    // Removal comes first because `addOneItem` refuses an id that is still held, so an id both
    // removed and added in one update would otherwise lose its new stack.
    removeStacks(update.bagType, update.removed, change);
    addStacks(update.bagType, received(update.added), change);
    updateStacks(update.bagType, received(update.updated), change);
    if (update.bagType != BAG_TYPE::BAG) return;
    // Guarded as well, so that a failing listener cannot keep `HOLDINGS_UPDATE` from going out.
    announce(Event::bagUpdate, change);
    fireGlobalEvent(Event::HOLDINGS_UPDATE);
}

bool BagModel::addOneItem(BAG_TYPE bagType, const ServerItem& record) {
    if (getItemVoById(bagType, record.id)) {
        logError("bag item exists itemID : {}", record.tid);
        return false;
    }
    _packageList[bagType].fill(record.id, [&](ItemVo& stack) { stack.parseServerData(record); });
    return true;
}

void BagModel::removeStacks(BAG_TYPE bagType, const std::vector<ItemId>& ids, BagChange& change) {
    if (ids.empty()) return;
    auto* const package = findValue(_packageList, bagType);
    for (const ItemId& id : ids) {
        // The removed stack is kept until its template id is noted, since by then the package can
        // no longer be asked for it.
        const Ref<ItemVo> stack = package ? package->remove(id) : nullptr;
        if (stack) change.updateList[id] = {.tid = stack->getTID(), .isRemoved = true};
    }
    announce(Event::deleteItem, ids);
}

void BagModel::addStacks(BAG_TYPE bagType, std::vector<ReceivedItem> records, BagChange& change) {
    if (records.empty()) return;
    for (ReceivedItem& record : records) {
        // A refused record leaves no entry in the change and counts as no gain.
        if (!addOneItem(bagType, record)) continue;
        change.updateList[record.id] = {.tid = record.tid};
        noteGain(change, record, record.num);
    }
    announce(Event::addItem, records);
}

void BagModel::updateStacks(BAG_TYPE bagType, std::vector<ReceivedItem> records, BagChange& change) {
    if (records.empty() || !_packageList.contains(bagType)) return;
    for (ReceivedItem& record : records) {
        const Ref<ItemVo> stack = getItemVoById(bagType, record.id);
        if (!stack) continue;
        // The gain must be worked out before the stack takes over the new number. Going from 5 to
        // 8 notes 3; going from 8 to 5 notes no gain, though the stack still enters `updateList`.
        if (record.num > stack->getNum()) noteGain(change, record, record.num - stack->getNum());
        stack->parseServerData(record);
        change.updateList[record.id] = {.tid = record.tid};
    }
    announce(Event::updateItem, records);
}

void BagModel::parseItemExchangeInfo(const std::vector<ItemExchangeState>& states) {
    // States merge into those already known: a later message replaces the items it names and
    // leaves the others as they were.
    for (const auto& [tid, state] : states) _itemExchangeDic[tid] = state;
}

bool BagModel::itemExchangeIsEnd(int tid) const {
    return getOr(_itemExchangeDic, tid) == ItemExchangeState::kEnded;
}

void BagModel::clearData() {
    for (auto& [type, package] : _packageList) package.clear();
    _itemExchangeDic.clear();
}
