/*
 * Shows one stack with its name and held count, and sends a use request for the amount picked. The
 * item stored by active is what the button later reads, so active has to run before a tap.
 */
#include "package/bag/view/BatchUseItemView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kChosenCount{48122}, kHeldCount{48123};

}  // namespace

void BatchUseItemView::bindAllEvents() {
    onClick("btn_use", [this] {
        BagController::get().reqUscByID(_itemVo->getID(), _picker->getCount());
        close();
    });
}

void BatchUseItemView::active(const BagItemArgs& args) {
    _itemVo = args.itemVo;
    const Amount held = _itemVo->getNum();
    PropItem::createItem(find("wt_icon"), _itemVo, {.isShowTips = false, .isShowNum = false});
    find<Label>("lab_name")->setText(_itemVo->getName());
    find<Label>("lab_name")->setTextColor(TINT_ITEM_COLOR_TEXT[_itemVo->getColor()]);
    find<Label>("lab_held")->setText(lang(kHeldCount, held));

    const auto showCount = [this](Amount count) { find<Label>("lab_chosen")->setText(lang(kChosenCount, count)); };
    // With 30 held, the picker starts at 30 if the item defaults to its maximum and at 1
    // otherwise; 30 is the limit either way.
    _picker->reset({.most = held, .start = _itemVo->isDefaultUseMax() ? held : 1, .onChange = whileAlive(showCount)});
}
