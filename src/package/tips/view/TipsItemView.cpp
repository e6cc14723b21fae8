/*
 * Fills the plain item tip and its row of up to three actions. active stores the template and
 * options, then shows the details, asks getButtons which actions apply and lets placeButtons
 * assign them to the slots; a press goes through act, which closes the tip. getButtons and
 * showDetails are the two steps that the skill fashion variant replaces. The panel is restacked
 * last, once it is settled which parts are visible.
 */
#include "package/tips/view/TipsItemView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/ButtonLook.h"
#include "package/common/CommonTexts.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kTimeLeft{819};

/// The button that uses the item is red, the others are gold.
void colorButton(Button& button, bool uses) {
    button.setPicture(uses ? "ui/common/button_red.png" : "ui/common/button_gold.png");
    colorCaption(button, uses ? ButtonLook::Red : ButtonLook::Gold);
}

}  // namespace

// Remembers where the layout puts the slots before placeButtons moves any of them.
void TipsItemView::bindAllEvents() {
    std::ranges::transform(_slots, _slotX.begin(), &Node::getPositionX);
}

void TipsItemView::active(const ItemTipsArgs& args) {
    _cfg = ConfigManager::getItemConfig(args.tid);
    _options = args.options;

    find<Label>("lab_name")->setText(_cfg->name);
    find<Label>("lab_name")->setTextColor(ITEM_COLOR_TEXT[_cfg->quality]);
    find<Label>("lab_type")->setText(_cfg->type_desc);
    // The icon's own tip is turned off, as it would only open this tip again.
    PropItem::createItem(find("wt_icon"), ItemCount{args.tid}, {.isShowTips = false, .isShowNum = false});
    find<RichLabel>("rlab_des")->setText(lang(CommonText::kAlignLeft, lang(_cfg->desc)));
    showDetails();
    placeButtons(getButtons());
    _panel->restack(Fit::Self);
}

void TipsItemView::showDetails() {
    find<Label>("lab_use")->setText(_cfg->use_desc);
    find("lab_use")->setVisible(!_cfg->use_desc.empty());

    const Ref<ItemVo>& stack = _options.itemVo;
    // The timer starts only for a stack with an expiry time, so showTimeLeft can rely on itemVo
    // being set.
    const bool expires = stack && stack->getIsLimitTimeType() && stack->getExpiredTime() > 0;
    find("lab_time")->setVisible(expires);
    if (!expires) return;
    // Called once directly, so that the label is not blank until the timer's first tick.
    showTimeLeft();
    setTimer(1, &TipsItemView::showTimeLeft);
}

void TipsItemView::showTimeLeft() {
    const Seconds left = secondsUntil(_options.itemVo->getExpiredTime());
    const std::string time = ColorUtil::getColorTxt(TimeUtil::getRemainTime3(left), ColorUtil::STR_GREEN);
    find<RichLabel>("lab_time")->setText(lang(kTimeLeft, time));
}

// The order of the pushes is the order of the slots. A relic gets heaven_book in place of
// goods_use, so at most three buttons come out. The source button needs no permission to act; with
// isShowBtn false it is the only one possible.
std::vector<TIPS_BTN_TYPE> TipsItemView::getButtons() const {
    using enum TIPS_BTN_TYPE;
    const bool mayAct = _options.isShowBtn;
    const bool isRelic = _cfg->sub_type == ITEM_SUB_TYPE::FakeEquipUp;
    const bool isUsable = _cfg->is_direct_use == ItemUse::AtOnce || _cfg->is_direct_use == ItemUse::Elsewhere;

    std::vector<TIPS_BTN_TYPE> buttons;
    if (mayAct && isUsable && !isRelic) buttons.push_back(goods_use);
    if (!_cfg->source.empty()) buttons.push_back(source);
    if (mayAct && _cfg->can_sell && _options.isInBag) buttons.push_back(item_sell);
    if (mayAct && isRelic) buttons.push_back(heaven_book);
    return buttons;
}

// Each slot is reset first, so nothing of an earlier item remains: a slot beyond the list is
// hidden and has no handler. With slots at 100, 200 and 300, a single button goes to 200, and a
// pair to 100 and 300.
void TipsItemView::placeButtons(const std::vector<TIPS_BTN_TYPE>& buttons) {
    _buttonRow->setVisible(!buttons.empty());
    for (std::size_t index = 0; index < _slots.size(); ++index) {
        const Ref<Button>& slot = _slots[index];
        slot->setVisible(index < buttons.size());
        slot->setPositionX(_slotX[index]);
        slot->setClickHandler(nullptr);
        if (index >= buttons.size()) continue;
        slot->setText(lang(TIPS_BTN_TITLE(buttons[index])));
        colorButton(*slot, buttons[index] == TIPS_BTN_TYPE::goods_use);
        onClick(slot, [this, button = buttons[index]] { act(button); });
    }
    // One button stands in the middle, and two at the ends.
    if (buttons.size() == 1) _slots[0]->setPositionX(_slotX[1]);
    if (buttons.size() == 2) _slots[1]->setPositionX(_slotX[2]);
}

// Slots count from 1 here. Call it after active, which resets every slot. An empty handler leaves
// the slot's present one in place, and a custom handler does not close the tip by itself.
void TipsItemView::setCustomBtn(int slot, std::string_view label, Callback<> handler) {
    const Ref<Button>& button = at(_slots, slot - 1);
    button->setVisible(true);
    button->setText(label);
    if (handler) onClick(button, [handler] { handler(); });
    _buttonRow->setVisible(true);
    _panel->restack(Fit::Self);
}

void TipsItemView::act(TIPS_BTN_TYPE button) {
    switch (button) {
        case TIPS_BTN_TYPE::goods_use: _options.callback(); break;
        case TIPS_BTN_TYPE::source: PropsController::get().openProItemSourceView({.tid = _cfg->id}); break;
        case TIPS_BTN_TYPE::item_sell:
            // Selling needs the player's own stack; with only a template the press just closes the
            // tip.
            if (_options.itemVo) Game().UI.openUI(UI::TipsSellItemView, {_options.itemVo});
            break;
        case TIPS_BTN_TYPE::heaven_book: LinkController::get().openView(_cfg->uicode); break;
    }
    close();
}

// Unlike the base, this ignores the template's source, sale and use fields: the source is always
// offered, and use is added when actions are allowed.
std::vector<TIPS_BTN_TYPE> TipsSkillFahionItemView::getButtons() const {
    if (!_options.isShowBtn) return {TIPS_BTN_TYPE::source};
    return {TIPS_BTN_TYPE::source, TIPS_BTN_TYPE::goods_use};
}

// Replaces the use text and the countdown with attributes, taken from entry 0 of the skin's
// lv_attr. An item without a skin passes an empty list.
void TipsSkillFahionItemView::showDetails() {
    const auto skin = FashionController::get().getSkillFashionIdByItemTid(_cfg->id);
    showAttrSlots(*find("wt_attrs"), skin ? getOr(skin->lv_attr, 0).attr : AttrValues{}, attrGainText);
}
