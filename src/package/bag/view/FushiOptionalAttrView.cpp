/*
 * Shows the top attributes a magic stone can roll, one job tab at a time, and in the bag lets the
 * player tick four and send them. The stone's config row is looked up first, since the base
 * attribute and the tabs both read it. _isChoosing separates browsing from choosing and decides
 * which buttons and tick boxes show. The ticks live in _chosenTypes and not in the rows, so they
 * survive a change of tab and count across tabs.
 */
#include "package/bag/view/FushiOptionalAttrView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/view/BagItemHeader.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/TabStrip.h"
#include "package/hero/stone/StoneJobs.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kChooseFour{605253}, kChosenCount{605254}, kTooFew{605255}, kTooMany{605256}, kTopValue{605258};
constexpr std::size_t kAttrsToChoose = 4;

void paintAttrRow(Widget& row, int quality) {
    for (const auto name : {"lab_name", "lab_value"})
        row.find<Label>(name)->setTextColor(DARK_ITEM_COLOR_TEXT[quality]);
}

// The row is set 50 to the right and made transparent, then moves back by the same distance, so it
// ends where it was when called. Row 0 waits 0.03 seconds and row 4 waits 0.15, which makes the
// rows arrive one after another.
void slideIn(Widget& row, int index) {
    constexpr Vec2 kDistance{50, 0};
    row.setAlpha(0);
    row.setPosition(row.getPosition() + kDistance);
    row.runAction(
        act::sequence(act::delay(0.03 * (index + 1)), act::spawn(act::moveBy(0.24, -kDistance), act::fadeIn(0.25))));
}

}  // namespace

void FushiOptionalAttrView::bindAllEvents() {
    onClick("btn_cancel", &FushiOptionalAttrView::close);
    onClick("btn_use", &FushiOptionalAttrView::onBtnUseClicked);
    onClick("btn_ok", &FushiOptionalAttrView::onOkBtnClick);
    onClick("btn_source", [this] { PropsController::get().openProItemSourceView({.tid = _itemVo->getTID()}); });
}

void FushiOptionalAttrView::active(const FushiOptionalAttrArgs& args) {
    _itemVo = args.itemVo;
    _type = args.type;
    // The choice of an earlier opening is dropped before rows are filled, because fillAttr reads
    // both the set and the flag.
    _chosenTypes.clear();
    _isChoosing = false;
    _stone = PropsController::get().getModel().getMagicStoneByLv(_itemVo->getItemValue(), 0);
    // Leaves before the steps below, which dereference the row.
    if (!_stone) {
        logError("item {} names the stone {}, which has no row", _itemVo->getTID(), _itemVo->getItemValue());
        return close();
    }

    showBagItemHeader(*find("wt_header"), _itemVo);
    showBaseAttr();
    showButtons();
    updateSelectNum();
    // The list is filled only through this callback, so the stone and the choosing state must be
    // settled by now.
    showTabs(find<List>("pgv_tabs"), mapped(kStoneJobTabs, [](const StoneJobTab& tab) { return lang(tab.title); }),
             whileAlive([this](int tab) { selectTabIndex(tab); }));
}

void FushiOptionalAttrView::showBaseAttr() {
    find<Label>("lab_score")->setText(_itemVo->getFushiOptionalScore());
    Widget& row = *find("wt_baseAttr");
    // Only the first fixed attribute is shown; a stone without one hides the row.
    const AttrValue* base = tryAt(_stone->fix_attr, 0);
    row.setVisible(base != nullptr);
    if (!base) return;
    showAttrRow(row, base->type, attrGainText(*base));
    paintAttrRow(row, _itemVo->getQuality());
}

// From the bag, the use button shows while browsing and gives way to ok and cancel while choosing.
// In other modes the source button shows, provided the item has a source.
void FushiOptionalAttrView::showButtons() {
    const bool isFromBag = _type == FushiOptionalMode::FromBag;
    find("btn_use")->setVisible(isFromBag && !_isChoosing);
    find("btn_ok")->setVisible(_isChoosing);
    find("btn_cancel")->setVisible(_isChoosing);
    find("btn_source")->setVisible(!isFromBag && !_itemVo->getGetSourceList().empty());
    find("wt_buttons")->restack();
}

void FushiOptionalAttrView::selectTabIndex(int tab) {
    const auto isOffered = [tab](const StoneRollCfg& roll) {
        return roll.color == StoneRollCfg::kTopColor && contains(kStoneJobTabs[tab].potentials, roll.type);
    };
    const auto fill = [this](Widget& row, const StoneRollCfg& roll) { fillAttr(row, roll); };
    // Changing tab refills the list from the top, and the rows that have a widget then slide in.
    setItemsOrNotice(*_list, filtered(_stone->rand_attr, isOffered), fill, {}, ScrollPosition::Reset);
    for (int index = 0; index < _list->getItemCount(); ++index)
        if (const auto row = _list->getItem(index)) slideIn(*row, index);
}

void FushiOptionalAttrView::fillAttr(Widget& row, const StoneRollCfg& roll) {
    showAttrRow(row, roll.type, setAttrPercentStr(roll.type, roll.max, true) + " " + lang(kTopValue));
    paintAttrRow(row, ITEM_COLOR_TYPE::RED);
    const auto box = row.find<Checkbox>("cb_choose");
    box->setVisible(_isChoosing);
    // Restores the tick from the set, so that an attribute chosen earlier is still ticked when its
    // tab is opened again.
    box->setChecked(_chosenTypes.contains(roll.type));
    onClick(box, [this, &box = *box, type = roll.type] { onTicked(box, type); });
}

// The box already holds its new state here. With four chosen, a fifth tick is taken back and a tip
// shown, so the set stays at four; unticking one makes room again.
void FushiOptionalAttrView::onTicked(Checkbox& box, int type) {
    if (!box.isChecked()) {
        _chosenTypes.erase(type);
    } else if (_chosenTypes.size() < kAttrsToChoose) {
        _chosenTypes.insert(type);
    } else {
        box.setChecked(false);
        TipsController::get().showTips(kTooMany);
    }
    updateSelectNum();
}

void FushiOptionalAttrView::updateSelectNum() {
    find<Label>("lab_selectNum")->setText(_isChoosing ? lang(kChosenCount, _chosenTypes.size()) : lang(kChooseFour));
}

// The flag is set first because the buttons, the counter and rows filled later all depend on it.
// Rows that already exist are changed in place, which lets their boxes fade in without the rows
// sliding in anew.
void FushiOptionalAttrView::onBtnUseClicked() {
    _isChoosing = true;
    showButtons();
    updateSelectNum();
    for (int index = 0; index < _list->getItemCount(); ++index) {
        const auto row = _list->getItem(index);
        if (!row) continue;
        const auto box = row->find("cb_choose");
        box->setVisible(true);
        box->setAlpha(0);
        box->runAction(act::fadeIn(0.25));
    }
}

// Together with the upper limit in onTicked, this lets exactly four types through, sent in
// ascending order because they come from a set.
void FushiOptionalAttrView::onOkBtnClick() {
    if (_chosenTypes.size() < kAttrsToChoose) return TipsController::get().showTips(kTooFew);
    BagController::get().reqInitFushiAttr(_itemVo->getID(), {_chosenTypes.begin(), _chosenTypes.end()});
    close();
}
