/*
 * Appends the sections of an item's card to `_card`, in the order in which they are called for.
 * Fitting the card afterwards is left to the caller.
 */
#include "package/common/ItemCardView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"

Ref<Widget> ItemCardView::addHead(const Ref<ItemVo>& item) {
    const Ref<Widget> head = _card.add("item_head");
    // Picture and text colour are both looked up by this number, so qualities above red share
    // those of red.
    const int quality = std::min(item->getQuality(), ITEM_COLOR_TYPE::RED);
    head->find("img_banner")->setPicture(fmt::format("tips_{}.png", quality));
    head->find<Label>("lab_name")->setText(item->getName());
    head->find<Label>("lab_name")->setTextColor(DARK_ITEM_COLOR_TEXT[quality]);
    PropItem::createItem(head->find("wt_icon"), item, {.isShowTips = false, .isShowNum = false, .fit = true});
    return head;
}

void ItemCardView::addDescription(const ItemVo& item) {
    _card.addText(lang(CommonText::kAlignLeft, item.getDes()));
}

void ItemCardView::addButtons(const std::vector<CardButton>& buttons) {
    const Ref<Widget> section = _card.add("item_buttons");
    int index = 0;
    for (const Ref<Widget>& slot : section->findNumbered("btn_action")) {
        // The layout's slots lead, not the list: a slot past the end of the list gets null and is
        // hidden.
        const CardButton* button = tryAt(buttons, index++);
        slot->setVisible(button && !button->label.empty());
        if (!button) continue;
        slot.as<Button>()->setText(button->label);
        setWidgetEnabled(slot, button->isEnabled);
        // Copies, because the caller's list may be gone by the time of the tap.
        onClick(slot, [this, onPress = button->onPress, keepsCard = button->keepsCard] {
            onPress();
            if (!keepsCard) close();
        });
    }
    // Goes by the length of the list, so entries without a label count too.
    section->find("wt_more")->setVisible(buttons.size() > 2);
    section->restack(Fit::Self);
}
