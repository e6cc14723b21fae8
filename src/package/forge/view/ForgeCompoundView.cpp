/*
 * Runs a page on which a full set of equal items is compounded into one better item, with the
 * differences between such pages read from `_kind`. Buttons and the base page change the chosen
 * ids, and `redraw()` then derives target, cost and details from the bag and the compound rules. A
 * press on the forge button repeats the lookups before it hands the work to `forgeChosen()`, since
 * the bag may have changed since the last drawing.
 */
#include "package/forge/view/ForgeCompoundView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/BagEvents.h"
#include "package/bag/model/BagModel.h"
#include "package/forge/ForgeController.h"
#include "package/forge/model/ForgeModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNothingChosen{12712};

Ref<ItemVo> findInBag(const ItemId& id) {
    return BagController::get().getModel().getBagItemVoById(id);
}

}  // namespace

ForgeCompoundView::ForgeCompoundView(const ViewInit& init, const CompoundKind& kind)
    : ForgeSlotPage(init, kind.chooser),
      _kind(kind),
      _cost(CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf), .text = kind.costText})) {}

void ForgeCompoundView::bindFrameEvents() {
    ForgeSlotPage::bindFrameEvents();
    onClick("btn_addAll", [this] {
        const ItemVos items = ForgeController::get().getModel().getCompoundItemList(_kind.items);
        choose(
            ForgeRules::pickSet(filtered(items, [](const Ref<ItemVo>& item) { return !item->isLock(); }), _kind.size),
            _kind.nothingToAdd);
    });
    onClick("btn_forge", [this] { compound(); });
}

// An entry counts when its template is one of the page's materials or its type is PROP; anything
// else in the update leaves the page as it is.
void ForgeCompoundView::onBagUpdate(const BagChange& change) {
    const auto isMaterial = [this](const auto& entry) {
        const int tid = entry.second.tid;
        return contains(_kind.materials, tid) || ConfigManager::getItemConfig(tid)->type == ITEM_TYPE::PROP;
    };
    if (std::ranges::any_of(change.updateList, isMaterial)) redraw();
}

void ForgeCompoundView::redraw() {
    showSlots();
    const Ref<ItemVo> source = getChosen().empty() ? nullptr : findInBag(getChosen().back());
    const auto compound = source ? ForgeRules::getCompound(*source) : std::nullopt;
    showTarget(compound ? compound->targetTid : 0);
    _cost->show(compound ? compound->cost : ItemCounts());
    // The details get a pointer to a local value, so an override must copy what it wants to keep
    // after the call.
    showDetails(compound ? &*compound : nullptr);
}

void ForgeCompoundView::compound() {
    if (isForging()) return;
    const std::vector<ItemId>& chosen = getChosen();
    if (chosen.empty()) return TipsController::get().showTips(kNothingChosen);
    if (std::ssize(chosen) < _kind.size) return TipsController::get().showTips(_kind.tooFew);
    const Ref<ItemVo> source = findInBag(chosen.front());
    const auto compound = source ? ForgeRules::getCompound(*source) : std::nullopt;
    if (!compound) return;
    // Only the first missing cost is reported, and `isReady()` comes last, so the player is asked
    // to settle choices only for a compound that can be paid.
    if (const auto lacking = firstMissingCost(compound->cost, Holdings::count)) return _kind.onShort(*lacking);
    if (isReady(*compound)) forgeChosen(_kind.work, makeRequest());
}
