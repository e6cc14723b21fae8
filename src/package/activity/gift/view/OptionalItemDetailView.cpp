/*
 * Lets the player fill the slots of a pack one by one and hands the result to the caller's
 * onConfirm. active() takes a copy of the arguments, narrows each slot to the allowed items and
 * starts at slot 1. select() and choose() change the state and then call redraw(), which rebuilds
 * the slots, the list and the description from it. next() moves on until each slot has a choice,
 * then closes the dialog and confirms.
 */
#include "package/activity/gift/view/OptionalItemDetailView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CostSlot.h"
#include "package/common/KnownRows.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kNextSlot{543098};
constexpr int kFeatureCondition = 1;

// Only the first condition counts, and no condition means allowed. For kFeatureCondition the value
// is a feature's id; for other types it is the least level, so a value of 30 admits level 30 but
// not 29.
bool isAllowed(const OptionalGiftChoice& choice) {
    if (choice.select_limit.empty()) return true;
    const TypeValue& condition = choice.select_limit.front();
    if (condition.type == kFeatureCondition)
        return FuncOpenController::get().isFuncOpen(static_cast<int>(condition.value));
    return KingData::get().getLevel() >= condition.value;
}

ItemCount countOf(const OptionalGiftChoice& choice) {
    return {choice.item_tid, choice.item_num};
}

}  // namespace

std::string optionalGiftLimit(const OptionalGift& gift) {
    constexpr TextId kLimit{543094}, kDailyLimit{543102}, kWeeklyLimit{543103};
    const TextId text = gift.limit_buy_type <= 1 ? kLimit : gift.limit_buy_type == 2 ? kDailyLimit : kWeeklyLimit;
    // With a limit of 3 and one pack bought, the text gets 3, 1, 3.
    return lang(text, gift.limit_buy_count, gift.already_buy_count, gift.limit_buy_count);
}

void OptionalItemDetailView::bindAllEvents() {
    // Slots count from 1 here and in _selectedID, while select_list counts from 0; getSlot() takes
    // off the difference.
    for (int slot = 1; const Ref<Widget>& widget : _slots) {
        onClick(widget, [this, slot] { select(slot); });
        ++slot;
    }
    onClick("btnCance", [this] { close(); });
    onClick("btnNext", &OptionalItemDetailView::next);
    onClick("btn_source", [this] { openSourcesOf(countOf(_selectedData.at(_selectedID))); });
}

void OptionalItemDetailView::active(const OptionalItemDetailArgs& args) {
    _args = args;
    // The pack needs at least one slot, because redraw() reads slot 1 through at(), which throws
    // on an empty list.
    for (OptionalGiftSlot& slot : _args.data.select_list) slot.select_list = filtered(slot.select_list, &isAllowed);
    _selectedID = 1;
    // The choices of an earlier opening must not carry over to another pack.
    _selectedData.clear();

    find("wt_pack")->setVisible(args.showsPack);
    find<Label>("lablLimitTime")->setText(optionalGiftLimit(args.data));
    if (!args.data.permanent_award.empty()) {
        const TypeValue& award = args.data.permanent_award.front();
        PropItem::createItem(find("wt_itemA"), ItemCount{award.type, award.value}, {.fit = true});
    }
    find("btnCance")->setVisible(!args.showsPack);
    getRoot()->restack();
    redraw();
}

void OptionalItemDetailView::select(int slot) {
    _selectedID = slot;
    redraw();
}

void OptionalItemDetailView::choose(const OptionalGiftChoice& choice) {
    _selectedData.insert_or_assign(_selectedID, choice);
    redraw();
}

void OptionalItemDetailView::next() {
    // Goes round the slots in a ring: of three, slot 1 leads to 2 and slot 3 back to 1. It may
    // stop at a slot that already has a choice.
    if (!isSelectedAll()) return select(_selectedID % static_cast<int>(_args.data.select_list.size()) + 1);
    // Copies are taken first, so that the callback runs after close() without relying on the
    // dialog's own fields.
    const OptionalItemDetailArgs args = _args;
    const OptionalGiftChoices chosen = _selectedData;
    close();
    args.onConfirm(chosen);
}

void OptionalItemDetailView::redraw() {
    showSlots();
    showChoices();
    showDescription();
    const auto button = find<Button>("btnNext");
    button->setText(isSelectedAll() ? _args.confirmLabel : lang(kNextSlot));
    // One choice is enough to enable the button, as it leads to the next slot until all are filled
    // and only then confirms.
    setWidgetEnabled(button, !_selectedData.empty());
}

void OptionalItemDetailView::showSlots() {
    for (int slot = 1; const Ref<Widget>& widget : _slots) {
        const Ref<Widget> icon = widget->find("wt_icon");
        const OptionalGiftChoice* chosen = findValue(_selectedData, slot);
        widget->setVisible(slot <= std::ssize(_args.data.select_list));
        widget->find("img_select")->setVisible(slot == _selectedID);
        if (chosen)
            PropItem::createItem(icon, countOf(*chosen), {.isShowTips = false, .fit = true});
        else
            PropItem::clear(icon);
        ++slot;
    }
    find("wt_slots")->restack();
}

void OptionalItemDetailView::showChoices() {
    const OptionalGiftChoice* chosen = findValue(_selectedData, _selectedID);
    const auto fill = [this, tid = chosen ? chosen->item_tid : ItemTid()](Widget& cell,
                                                                          const OptionalGiftChoice& choice) {
        const bool isChosen = choice.item_tid == tid;
        PropItem::createItem(cell.find("wt_icon"), countOf(choice), {.isShowTips = false, .fit = true});
        cell.find("img_select")->setVisible(isChosen);
        onClick(cell, [this, choice] { choose(choice); });
    };
    _choices->setItems(knownItems(getSlot().select_list, &OptionalGiftChoice::item_tid), fill);
}

void OptionalItemDetailView::showDescription() {
    const OptionalGiftChoice* chosen = findValue(_selectedData, _selectedID);
    find("wt_itemDescription")->setVisible(chosen != nullptr);
    find("lab2")->setVisible(!chosen);
    if (!chosen) return;
    const Ref<ItemVo> item = PropsController::createBaseItemVo(countOf(*chosen));
    const auto name = find<Label>("lab_itemName");
    name->setText(item->getName());
    name->setTextColor(TINT_ITEM_COLOR_TEXT[item->getColor()]);
    const auto area = find<ScrollView>("lv_itemDes");
    find<RichLabel>("rlab_itemDes")->setText(item->getDes());
    // The new text changes the height, so the area is laid out again before it returns to the top;
    // otherwise it could stay scrolled to where the last item's text was left.
    area->restack();
    area->jumpToTop();
}
