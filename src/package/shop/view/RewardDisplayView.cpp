/*
 * Shows the awards of a draw in a list sized to their number. _draw, looked up from the source
 * type, decides how the view is left: with a repeatable draw there are two buttons, without one a
 * notice and doPropClose().
 */
#include "package/shop/view/RewardDisplayView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/props/RepeatableDraws.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "platform/engine/Action.h"

namespace {

constexpr int kColumns = 4, kLastPoppingCell = 9;

}  // namespace

void RewardDisplayView::bindAllEvents() {
    onClick("btn_left", &RewardDisplayView::close);
    onClick("btn_right", [this] {
        if (_draw) _draw->again();
        close();
    });
}

void RewardDisplayView::doPropClose() {
    // With a repeatable draw this does nothing, so the player has to pick one of the buttons.
    if (!_draw) close();
}

void RewardDisplayView::deactive() {
    removeTitleEffect(_title);
}

void RewardDisplayView::active(const RewardDisplayArgs& args) {
    _draw = findRepeatableDraw(args.sourceType);
    const Ref<Widget> title = find("wt_title");
    _title = addUITitleEffect(*title, "E10005_QM");
    find("img_closeNotice")->setVisible(!_draw);
    find("wt_buttons")->setVisible(_draw != nullptr);
    if (_draw) find<Button>("btn_right")->setText(lang(_draw->caption, _draw->draws));

    _awardCount = static_cast<int>(args.awardList.size());
    // A single row stands in the middle of the list's place; more begin at its top.
    const int columns = std::clamp(_awardCount, 1, kColumns);
    const Size cell = _awards->getItemTemplate()->getSize();
    _awards->setColumns(columns);
    // Three awards give 3 columns and the height of one cell; six give 4 columns and _listHeight,
    // the height measured before any resizing here.
    _awards->setSize({columns * cell.width, _awardCount > kColumns ? _listHeight : cell.height});
    _awards->setItems(
        args.awardList, [this](Widget& cell, const Ref<ItemVo>& award, int index) { fillCell(cell, award, index); },
        ScrollPosition::Reset);
}

void RewardDisplayView::fillCell(Widget& cell, const Ref<ItemVo>& award, int index) {
    PropItem icon = PropItem::createItem(cell.find("wt_item"), award);
    if (award->isFuShiType()) icon.updateBagLvShow();
    const auto name = cell.find<Label>("lab_name");
    name->setTextColor(ITEM_COLOR_TEXT[award->getColor()]);
    UIUtil::itemNameToMinFontSize(*name, award->getName());
    name->setText(award->getName());

    if (!_popsIn) return;
    cell.setScale(1.5);
    cell.runAction(act::scaleTo(0.1, 1));
    // The cell that clears the flag still pops, and later fills do not. With 12 awards the limit
    // is min(9, 11) = 9, so filling in order pops indexes 0 to 9; with 3 awards it is 2, the last
    // one.
    _popsIn = index < std::min(kLastPoppingCell, _awardCount - 1);
}
