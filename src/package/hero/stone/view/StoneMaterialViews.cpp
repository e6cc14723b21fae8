/*
 * Runs two dialogs about stones that are to be used up. The first offers the bag's stones that
 * match one cost entry, collects ids in _chosen up to the number needed, and hands them to the
 * caller's callback when confirmed. The second ticks qualities and types straight into sets that
 * the stone model owns, then asks for a sale preview if some stone in the bag matches. Both draw
 * their state in active, and global events keep that state current while they are open.
 */
#include "package/hero/stone/view/StoneMaterialViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/common/LongPress.h"
#include "package/common/Ticks.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/view/StoneRows.h"
#include "package/props/PropsController.h"
#include "package/props/model/PropsModel.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kStoneIsLocked{540030}, kEnoughChosen{540051}, kChosenCount{540052};
constexpr TextId kChooseSomething{540036}, kNoSuchStone{540037};

HeroStoneModel& choices() {
    return HeroStoneController::get().getModel();
}

}  // namespace

void StoneUpLvChooseView::bindAllEvents() {
    // The button does not ask for the full number: a smaller or empty choice goes back to the
    // caller as well. Both values are copied out beforehand, so the call needs nothing of the view
    // once it is closed.
    onClick("btn_sure", [this] {
        // Closing first: the caller may open the next picker.
        const auto [callBack, chosen] = std::pair(_args.callBack, _chosen);
        close();
        callBack(chosen);
    });
}

void StoneUpLvChooseView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &StoneUpLvChooseView::dropLockedStones);
}

void StoneUpLvChooseView::active(const StoneUpLvChooseArgs& args) {
    _args = args;
    // Starting from the caller's earlier choice lets the player amend it, and stones already
    // picked are marked at once.
    _chosen = args.selectItemVoList;
    _offered = BagController::get().getModel().getFushiByCondition(
        {.kind = args.needStoneType, .level = args.needStoneLv, .quality = args.needStoneQuality});
    showChosen();
}

void StoneUpLvChooseView::showChosen() {
    find<Label>("lab_num")->setText(lang(kChosenCount, _chosen.size(), _args.needStoneNum));
    // One cell more than there are stones: with 5 offered, cells 0 to 4 hold stones and cell 5
    // leads to where more can be got.
    _list->setRows(static_cast<int>(_offered.stones.size()) + 1,
                   [this](Widget& cell, int index) { fillCell(cell, index); });
}

void StoneUpLvChooseView::fillCell(Widget& cell, int index) {
    // Null for the extra last cell, which is how the two looks of a cell are told apart.
    const Ref<ItemVo>* stone = tryAt(_offered.stones, index);
    dynamic_cast<StateContainer&>(cell).setState(stone ? 0 : 1);
    if (!stone) return onClick(cell.find("wt_empty"), &StoneUpLvChooseView::openSource);
    PropItem::createItem(cell.find("wt_item"), *stone, {.isShowTips = false, .isShowName = true, .fit = true})
        .updateBagLvShow();
    cell.find("img_select")->setVisible(contains(_chosen, (*stone)->getID()));
    cell.find("img_hight")->setVisible(isOutstanding(**stone, _offered.bestTypes));
    // The handlers capture the Ref itself, not the pointer into _offered, so they stay valid if
    // that list is replaced.
    bindPress(cell.find("wt_has"), {.onTap = whileAlive([this, stone = *stone] { onStoneTapped(stone); }),
                                    .onLongPress = whileAlive([this, stone = *stone] { openDetail(stone); })});
}

void StoneUpLvChooseView::onStoneTapped(const Ref<ItemVo>& stone) {
    if (stone->isLock()) return TipsController::get().showTips(kStoneIsLocked);
    // Erasing doubles as the test: a count of 0 means that the stone was not chosen, so this tap
    // adds it. The limit is checked only then, so a full choice can still be reduced. With 3
    // needed and 3 chosen, a fourth stone is refused, while tapping a chosen one leaves 2.
    if (std::erase(_chosen, stone->getID()) == 0) {
        if (std::ssize(_chosen) >= _args.needStoneNum) return TipsController::get().showTips(kEnoughChosen);
        _chosen.push_back(stone->getID());
    }
    showChosen();
}

void StoneUpLvChooseView::openDetail(const Ref<ItemVo>& stone) const {
    HeroStoneController::get().openStoneWearView({.itemVo = stone,
                                                  .heroVo = _args.heroVo,
                                                  .notShowBtn = true,
                                                  .bestAttrIdList = getOr(_offered.bestTypes, stone->getID()),
                                                  .isInBag = true});
}

void StoneUpLvChooseView::openSource() const {
    // Type 0 asks for no particular type, so the source of the generic stone is shown. For other
    // types the matching table row gives the item, and without such a row nothing opens.
    if (_args.needStoneType == 0) return PropsController::get().openProItemSourceView({.tid = kAnyStone});
    const auto row = PropsController::get().getModel().getMagicStoneByKind(_args.needStoneQuality, _args.needStoneLv,
                                                                           _args.needStoneType);
    if (row) PropsController::get().openProItemSourceView({.tid = row->tid});
}

/// The player may lock a stone in its detail.
void StoneUpLvChooseView::dropLockedStones() {
    const auto isDropped = [this](const ItemId& id) {
        const Ref<ItemVo>* stone = findBy(_offered.stones, &ItemVo::getID, id);
        return stone && (*stone)->isLock();
    };
    // A locked stone cannot be tapped off again, because onStoneTapped turns it away, so it has to
    // leave the choice here.
    if (std::erase_if(_chosen, isDropped) > 0) showChosen();
}

void FuShiResolveView::bindAllEvents() {
    onClick("btn_ok", &FuShiResolveView::confirm);
    onClick("btn_cancel", &FuShiResolveView::close);
}

void FuShiResolveView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_INFO_ALL, &FuShiResolveView::active);  // with it the choices begin anew
}

void FuShiResolveView::active() {
    // The set is taken by reference, since the ticks must land in the model, where confirm reads
    // them. A copy would lose them.
    const auto bind = [this](std::string_view group, std::set<int>& chosen) {
        const auto boxes =
            mapped(findNumbered(group), [](const auto& cell) { return cell->template find<Checkbox>("cb1"); });
        bindTicks(boxes, chosen, {.keepsOne = kChooseSomething});
    };
    bind("wt_choose", choices().getFuShiResolveSelectQuality());
    bind("wt_choose1", choices().getFuShiResolveSelectType());
}

void FuShiResolveView::confirm() {
    const std::set<int>&qualities = choices().getFuShiResolveSelectQuality(),
          &types = choices().getFuShiResolveSelectType();
    if (qualities.empty() || types.empty()) return TipsController::get().showTips(kChooseSomething);
    const ItemVos stones = BagController::get().getModel().getBagItemListByType(ITEM_TYPE::FuShi);
    // One stone has to meet both conditions. With qualities {2, 3} and type {1}, a stone of
    // quality 3 and type 2 does not count.
    const bool isAny = std::ranges::any_of(stones, [&](const Ref<ItemVo>& stone) {
        return qualities.contains(stone->getQuality()) && types.contains(stone->getSubType());
    });
    if (!isAny) return TipsController::get().showTips(kNoSuchStone);
    // The request carries the chosen qualities and types, not stone ids. The earlier returns leave
    // the dialog open so that the player can change the ticks.
    HeroStoneController::get().reqMagicStoneSellPreview({qualities.begin(), qualities.end()},
                                                        {types.begin(), types.end()});
    close();
}
