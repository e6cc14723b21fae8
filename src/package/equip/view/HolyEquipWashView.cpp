/*
 * Shows a piece's present random attributes beside the pending roll and lets the player lock
 * lines, roll again or save. Each info packet goes through active, which replaces the whole state
 * of the view. The price of the locks and the list sent to the server both come from getLocked, so
 * what is shown, checked and requested agrees. A roll is requested after the costs are checked and
 * while no other request is marked as running.
 */
#include "package/equip/view/HolyEquipWashView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/KnownKeys.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipEvents.h"
#include "package/equip/HolyEquipTexts.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{32543}, kCount{32528}, kBaseAttr{58035}, kLockPrice{58034};

// Widget names end in these numbers, counted from 1, while the attribute lists count from 0.
constexpr int kLines = 2;

// The price for a number of locks. getLockPrice picks the row by its position, so the rows must be
// sorted by locks and start at one.
struct LockPrice {
    int locks = 0;
    Amount diamonds = 0;
    FIELDS(locks, diamonds)
};
constexpr ParamId<std::vector<LockPrice>> kLockPrices{213};

/// What a line shows.
constexpr int kAttr = 0, kNone = 1, kUnknown = 2;

bool isCoin(const ItemCount& entry) {
    return entry.tid == Holdings::kCoinTid;
}

}  // namespace

void HolyEquipWashView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_wash", &HolyEquipWashView::recast);
    onClick("btn_save",
            [this] { EquipController::get().CSSaveGodRecastInfo(_info.package_type, _info.id, _info.hero_id); });
    for (const Ref<Checkbox>& lock : findNumbered<Checkbox>("cb_lock"))
        onClick(lock, &HolyEquipWashView::showLockPrice);
}

void HolyEquipWashView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_HOLYEQUIP_WASH_SUCCESS, [this] {
        EquipController::get().refreshGodRecastInfo(_info.package_type, _info.id, _info.hero_id);
    });
}

void HolyEquipWashView::active(const SC_GET_GOD_RECAST_INFO& info) {
    // Ends the mark before the item is looked up, so it is released even when the view closes
    // below.
    _recasting.end();
    _info = info;
    _item = BagController::get().getModel().getItemVoById(info.package_type, info.id);
    if (!_item) return close();
    _cfg = ConfigManager::getHolyEquipCfg(_item->getTID());
    showItem();
    for (int line = 1; line <= kLines; ++line) showAttr(line);
    showCost();
    showLockPrice();
    // Without pending attributes there is no result to save.
    find("btn_save")->setVisible(!_info.attrs.empty());
    find("wt_buttons")->restack();
}

void HolyEquipWashView::showItem() {
    PropItem::createItem(find("wt_icon"), _item, {.isShowTips = false, .fit = true});
    find<Label>("lab_name")->setText(_item->getName());
    const AttrValue& base = at(_cfg->base_attr, 0);
    find("img_base")->setPicture(getAttrIconPath(base.type));
    find<Label>("lab_base")->setText(lang(kBaseAttr, getAttrName(base.type), base.value));
    find<Label>("lab_count")->setText(lang(kCount, _info.count));
}

void HolyEquipWashView::showAttr(int line) const {
    const AttrValue* current = tryAt(_item->getItemGod(), line - 1);
    const AttrValue* pending = tryAt(_info.attrs, line - 1);
    const auto show = [&](std::string_view stem, const AttrValue* attr) {
        const auto panel = find<StateContainer>(fmt::format("{}{}", stem, line));
        const bool isKnown = attr && isKnownAttr(attr->type);
        // The present attribute decides first: a line that the piece lacks is empty on both sides.
        // A line with no pending roll yet counts as unknown on the right.
        panel->setState(!current ? kNone : isKnown ? kAttr : kUnknown);
        if (!current || !isKnown) return;
        panel->find("img_icon")->setPicture(getAttrIconPath(attr->type));
        showAttrRoll(*panel, holyAttrRoll(_item->getTID(), *attr));
    };
    show("sc_before", current);
    show("sc_after", pending);
    find(fmt::format("cb_lock{}", line))->setVisible(current != nullptr);
}

void HolyEquipWashView::showCost() {
    // One material has its place beside the coins.
    const auto coins = findIf(_cfg->up_cost, isCoin);
    // Searches from the end, so with coins, A and B as the cost, the coins and B are shown.
    // findShort looks at materials in the same order.
    const auto material = std::ranges::find_if_not(_cfg->up_cost.rbegin(), _cfg->up_cost.rend(), isCoin);
    ItemCounts shown;
    if (coins) shown.push_back(*coins);
    if (material != _cfg->up_cost.rend()) shown.push_back(*material);
    _cost->show(shown);
}

std::vector<int> HolyEquipWashView::getLocked() const {
    std::vector<int> types;
    int index = 0;
    // The index advances for every checkbox, ticked or not, which keeps boxes and attributes
    // paired. A ticked box without an attribute behind it is left out.
    for (const Ref<Checkbox>& lock : findNumbered<Checkbox>("cb_lock"))
        if (const AttrValue* attr = tryAt(_item->getItemGod(), index++); attr && lock->isChecked())
            types.push_back(attr->type);
    return types;
}

Amount HolyEquipWashView::getLockPrice() const {
    const std::vector<LockPrice> prices = ConfigManager::getSystemParam(kLockPrices);
    const auto locks = std::ssize(getLocked());
    // Two locks read row 1. Zero is handled apart, as it would give the index -1.
    return locks == 0 ? 0 : at(prices, locks - 1).diamonds;
}

void HolyEquipWashView::showLockPrice() const {
    const Amount price = getLockPrice();
    find<RichLabel>("rlab_lock")
        ->setText(price == 0 ? ""
                             : lang(CommonText::kAlignRight,
                                    lang(kLockPrice, itemIconMarkup(Holdings::kDiamondTid, 30), price)));
}

std::optional<int> HolyEquipWashView::findShort() const {
    // Coins come first; of the materials the last one counts, and the diamonds for the locks come at the end.
    ItemCounts cost(_cfg->up_cost.rbegin(), _cfg->up_cost.rend());
    // Being stable, it keeps the reversed order among the materials: A, coins, B is reversed to B,
    // coins, A and ends as coins, B, A.
    std::ranges::stable_partition(cost, isCoin);
    // The amount is 0 when nothing is locked.
    cost.push_back({Holdings::kDiamondTid, getLockPrice()});
    const std::optional<ItemCount> missing = firstMissingCost(cost, Holdings::count);
    return missing ? std::optional<int>(missing->tid) : std::nullopt;
}

void HolyEquipWashView::recast() {
    // The check comes before the mark is set, so a shortage sends nothing and leaves the button
    // free for another try.
    if (const std::optional<int> tid = findShort()) return PropsController::get().openProItemSourceView({.tid = *tid});
    // The mark lasts until active ends it, and a click that cannot begin a new one is dropped.
    if (!_recasting.begin(find("btn_wash"))) return;
    EquipController::get().CSGodRecast(_info.package_type, _info.id, _info.hero_id, getLocked());
}
