/*
 * Shows a cost as a set of entry widgets and decides whether the player can pay it. `create`
 * collects fixed entries or remembers a template, and `show` stores the cost, adds copies where
 * the template has too few, and calls `refresh`. `refresh` reads the holdings again and redraws,
 * also on `HOLDINGS_UPDATE` if the slot is live. `pay` checks the stored cost against the same
 * `held` function that the entries display, so text and button agree.
 */
#include "package/common/CostSlot.h"

#include "base/Ranges.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/Common.h"
#include "core/utils/PathUtil.h"
#include "package/common/CostLine.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr auto kItemName = "lab_itemName";

/// An entry's other parts are known by their kind, since layouts name them after what is paid.
template <class Part>
Ref<Part> firstPart(Widget& entry) {
    // The first match in the tree wins. The label with the item's name is passed over, or it could
    // be taken for the amount.
    for (const Ref<Widget>& widget : entry.collectTree())
        if (auto part = widget.as<Part>(); part && part->getName() != kItemName) return part;
    return nullptr;
}

/// The red that can be read where text of the other colour can: light text stands on a dark ground.
Color shortColorBeside(Color held) {
    // Compares the average channel with 128: white sums to 765, above 384, so its ground is taken
    // to be dark.
    const bool isOnDark = held.r + held.g + held.b > 3 * 128;
    return isOnDark ? Color::hex(0xff6a55) : ColorUtil::TINT_RED;
}

auto heldOfNeeded(int decimals) {
    return [decimals](Amount held, Amount needed) {
        return Common::getMoneyUnit(held, decimals) + "/" + Common::getMoneyUnit(needed, decimals);
    };
}

}  // namespace

void openSourcesOf(const ItemCount& entry) {
    PropsController::get().openProItemSourceView({.tid = entry.tid});
}

void openTipsOf(const ItemCount& entry) {
    TipsController::get().openItemTips(entry.tid);
}

CostSlotOptions growthCostOptions(TextId shortToast) {
    return {.shortEntry = ShortEntry::Last,
            .onShort = detached([shortToast](const ItemCount& entry) {
                TipsController::get().showTips(shortToast);
                openSourcesOf(entry);
            }),
            .onTap = detached(&openTipsOf),
            .text = [](Amount held, Amount needed) {
                const std::string heldText = Common::getMoneyUnit(held, 1);
                // A need of 0 shows what is held alone, without "/0".
                return needed == 0 ? heldText : heldText + "/" + Common::getMoneyUnit(needed, 1);
            }};
}

Ref<CostSlot> CostSlot::create(const Ref<Widget>& row, CostSlotOptions options) {
    const auto slot = make<CostSlot>(std::move(options));
    slot->_row = row;
    slot->_template = row->find("wt_entry");
    // A list row is filled again and again, each time with a new slot.
    for (const Ref<Widget>& former : row->getChildWidgets())
        if (former != slot->_template && former->getName().starts_with("wt_entry")) former->destroy();
    slot->listen();
    return slot;
}

Ref<CostSlot> CostSlot::create(const std::vector<Ref<Widget>>& entries, CostSlotOptions options) {
    const auto slot = make<CostSlot>(std::move(options));
    // No template is set here, so `show` makes no copies and these entries are all there are.
    for (const Ref<Widget>& entry : entries) slot->addEntry(entry);
    slot->listen();
    return slot;
}

void CostSlot::listen() {
    // Comes before the first `show`, because `showEntry` calls `text` without a check.
    if (!_options.text) _options.text = heldOfNeeded(_options.decimals);
    if (_options.isLive) addGlobalEventHandler(Event::HOLDINGS_UPDATE, &CostSlot::refresh);
}

void CostSlot::addEntry(const Ref<Widget>& widget) {
    const auto label = firstPart<Label>(*widget);
    if (!label) fail("{} has no label for a cost", widget->describe());
    // Has to be read before `showEntry` can paint the label red. Copies come from the template,
    // which is never painted itself, so later ones start with the layout's colour too.
    const Color heldColor = label->getTextColor();
    const Color shortColor = _options.shortColor.value_or(shortColorBeside(heldColor));
    _entries.push_back(
        {widget, firstPart<Picturebox>(*widget), widget->findOptional<Label>(kItemName), label, heldColor, shortColor});
}

void CostSlot::show(ItemCounts cost) {
    _cost = std::move(cost);
    // Entries are added but not removed: after a cost of three items, one of two leaves the third
    // entry for `refresh` to hide.
    while (_template && _entries.size() < _cost.size()) {
        const Ref<Widget> entry = _template->clone();
        entry->setName(fmt::format("wt_entry{}", _entries.size() + 1));
        _row->addChild(entry);
        addEntry(entry);
    }
    refresh();
}

void CostSlot::refresh() {
    for (std::size_t index = 0; index < _entries.size(); ++index) {
        const Entry& entry = _entries[index];
        const bool isUsed = index < _cost.size();
        entry.widget->setVisible(isUsed);
        if (isUsed) showEntry(entry, _cost[index]);
    }
    // Hidden entries change the layout of the row, so it is stacked after the visibility is
    // settled. Fixed entries have no row.
    if (_row) _row->restack();
}

void CostSlot::showEntry(const Entry& entry, const ItemCount& cost) const {
    const Amount held = _options.held(cost.tid);
    if (entry.icon) entry.icon->setPicture(itemIconPath(cost.tid));
    if (const auto item = ConfigManager::getItemConfig(cost.tid); entry.name)
        entry.name->setText(item ? item->name : "");
    entry.label->setText(_options.text(held, cost.num));
    entry.label->setTextColor(held < cost.num ? entry.shortColor : entry.heldColor);
    // The handler keeps its own copy of the cost, so it is set anew on each redraw to match what
    // the entry shows.
    if (_options.onTap) entry.widget->setClickHandler(detached([onTap = _options.onTap, cost] { onTap(cost); }));
}

std::optional<ItemCount> CostSlot::getShort() const {
    if (_options.shortEntry == ShortEntry::First) return firstMissingCost(_cost, _options.held);
    // Searching a reversed copy makes the last short entry come first: if the second and third of
    // three are short, the third is returned.
    return firstMissingCost({_cost.rbegin(), _cost.rend()}, _options.held);
}

bool CostSlot::pay() const {
    // Nothing is deducted here. The caller sends its request on true; on false, `onShort` has
    // already run with the entry chosen by `shortEntry`.
    const std::optional<ItemCount> lacking = getShort();
    if (lacking) _options.onShort(*lacking);
    return !lacking;
}
