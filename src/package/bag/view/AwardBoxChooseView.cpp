/*
 * Runs the dialog in which the player picks one award from a choice box. Opening it sets up the
 * count and hands the gift row to `showGift`, which lists the choices directly or, in the second
 * class, puts them on tabs. Either way `showChoices` replaces the rows and picks the first open
 * one, and the ok button sends the box, the award and the count. `_chosen` is an index into
 * `_choices`, so the two must change together.
 */
#include "package/bag/view/AwardBoxChooseView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/GiftChoices.h"
#include "package/common/TabStrip.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

void AwardBoxChooseView::bindAllEvents() {
    onClick("btn_ok", &AwardBoxChooseView::onOkClicked);
}

void AwardBoxChooseView::active(const BagItemArgs& args) {
    const ItemVo& box = *args.itemVo;
    _boxId = box.getID();
    // A box held 5 times starts at 5 if it defaults to the maximum, otherwise at 1.
    _picker->reset({.most = box.getNum(), .start = box.isDefaultUseMax() ? box.getNum() : 1});
    find("wt_count")->setVisible(box.getNum() > 1);
    find("wt_body")->restack();
    // Clears the rows and the choice of an earlier box first, since the tabbed class refills them
    // just through its tab callback.
    showChoices({});
    showGift(*ConfigManager::getGiftCfg(box.getItemValue()));
}

void AwardBoxChooseView::showGift(const GiftCfg& gift) {
    showChoices(GiftChoices::getListed(gift));
}

void AwardBoxChooseView2::showGift(const GiftCfg& gift) {
    const auto pages = GiftChoices::getPages(gift);
    // The callback keeps its own copy of the pages, because it can run after this method has
    // returned.
    showTabs(find<List>("pgv_tabs"), mapped(pages, &GiftPage::tabName),
             whileAlive([this, pages](int index) { showChoices(pages[index].choices); }));
}

void AwardBoxChooseView::showChoices(std::vector<GiftChoiceCfg> choices) {
    _choices = std::move(choices);
    // An open choice has no lock text, so the first empty result is the one to pick. If all are
    // locked, nothing is chosen.
    _chosen = indexOf(mapped(_choices, GiftChoices::getLockText), std::nullopt);
    const auto fill = [this](Widget& row, int index) { fillChoice(row, index); };
    _list->setRows(static_cast<int>(_choices.size()), fill, ScrollPosition::Reset);
}

void AwardBoxChooseView::fillChoice(Widget& row, int index) {
    const GiftChoiceCfg& choice = at(_choices, index);
    const auto item = PropsController::createBaseItemVo({choice.tid, choice.num});
    PropItem icon = PropItem::createItem(row.find("wt_icon"), item, {.isShowNum = false, .fit = true});
    icon.setSwallowTouches(true);
    if (item->isFuShiType()) icon.updateBagLvShow();
    row.find<Label>("lab_name")->setText(worded("{} x{}", item->getName(), choice.num));

    const auto lockText = GiftChoices::getLockText(choice);
    row.find("img_select")->setVisible(!lockText);
    row.find<Label>("lab_lock")->setText(lockText.value_or(""));
    markRow(row, index == _chosen);
    onClick(row, [this, index] { chooseOneItem(index); });
}

void AwardBoxChooseView::markRow(Widget& row, bool isChosen) {
    row.find("img_glow")->setVisible(isChosen);
    row.find("img_chosen")->setVisible(isChosen);
}

void AwardBoxChooseView::chooseOneItem(int index) {
    // A locked row answers with the reason, and the earlier choice stays.
    if (const auto lockText = GiftChoices::getLockText(at(_choices, index)))
        return TipsController::get().showTips(*lockText);
    // The former row may have no widget at the moment; `fillChoice` sets the mark from `_chosen`
    // whenever it fills a row.
    if (const auto before = _chosen ? _list->getItem(*_chosen) : nullptr) markRow(*before, false);
    _chosen = index;
    markRow(*_list->getItem(index), true);
}

void AwardBoxChooseView::onOkClicked() {
    // The award goes out by template id, as the index counts within the listed choices and not
    // within the gift row. With nothing chosen the dialog just closes.
    if (_chosen) BagController::get().reqChooseAward(_boxId, at(_choices, *_chosen).tid, _picker->getCount());
    close();
}
