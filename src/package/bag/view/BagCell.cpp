/*
 * Draws one cell of the bag's grid from a stack or from null. The flags are worked out first, then
 * each part is shown or hidden, and after that the parts in use are filled in.
 */
#include "package/bag/view/BagCell.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"

namespace {

void showChipProgress(ProgressBar& bar, const ItemVo& chip) {
    const int need = chip.getItemChipNeedNum();
    // A chip held 30 times that needs 50 fills the bar to 30 of 50.
    bar.setProgress(static_cast<double>(chip.getNum()), need);
    bar.find<Label>("lab_chips")->setText(lang(CommonText::kFraction, chip.getNum(), need));
}

void showViceCount(Widget& badge, const ItemVo& chip) {
    badge.find<Label>("lab_viceCount")->setText(lang(CommonText::kFraction, chip.getNum(), chip.getViceFragmentNun()));
    badge.restack(Fit::Self);
}

}  // namespace

void fillBagCell(Widget& cell, const Ref<ItemVo>& item) {
    const Ref<Widget> holder = cell.find("wt_item"), viceCount = cell.find("wt_viceCount");
    const Ref<ProgressBar> chipBar = cell.find<ProgressBar>("pb_chips");
    const bool isChip = item && item->isChipType(), isViceChip = item && item->isViceChip();
    const bool canCompose = item && (item->getChipItemIsCompose() || item->getViceChipIsCompose());

    // Visibility is set both ways on every call, so a cell that showed another stack before keeps
    // none of its parts.
    holder->setVisible(static_cast<bool>(item));
    chipBar->setVisible(isChip);
    viceCount->setVisible(isViceChip);
    cell.find("img_red")->setVisible(canCompose);
    // Chips hide the icon's number because the progress bar already states it.
    if (item) PropItem::createItem(holder, item, {.isShowTips = false, .isShowNum = !isChip}).updateBagLvShow();
    if (isChip) showChipProgress(*chipBar, *item);
    if (isViceChip) showViceCount(*viceCount, *item);
}
