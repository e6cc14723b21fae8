/*
 * Decides what a touch on an item cell does. `bindEvent` installs either the caller's handler or
 * the default one, which leads to `openTips` and comes with a press animation. `openTips` then
 * picks the view by the kind of item, and helpers settle the kinds that need a further look.
 */
#include "base/Error.h"
#include "package/bag/BagController.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/props/GiftTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kPressTime = 0.1, kPressShrink = 0.1, kBounceGrowth = 0.2;

// At scale 1 the cell shrinks to 0.9 on touch, then grows to 1.2 and settles at 1 on release or
// when the finger leaves. Running actions are stopped first, so that two scalings never compete.
void addPressFeedback(Widget& cell, double scale) {
    cell.subscribeEvent(WidgetEvent::TouchBegan, detached([scale](const WidgetEventArgs& event) {
                            event.widget->stopAllActions();
                            event.widget->runAction(act::scaleTo(kPressTime, scale - kPressShrink));
                        }));
    const WidgetHandler bounce = detached([scale](const WidgetEventArgs& event) {
        event.widget->stopAllActions();
        event.widget->runAction(
            act::sequence(act::scaleTo(kPressTime, scale + kBounceGrowth), act::scaleTo(kPressTime, scale)));
    });
    cell.subscribeEvent(WidgetEvent::TouchEnded, bounce);
    cell.subscribeEvent(WidgetEvent::TouchLeaved, bounce);
}

void openItemTips(const Ref<ItemVo>& item) {
    TipsController::get().openItemTips(item->getTID(), {.itemVo = item});
}

void openBoxTips(const Ref<ItemVo>& box) {
    const auto gift = ConfigManager::getGiftCfg(box->getItemValue());
    // A box without a gift row opens nothing.
    if (!gift) return;
    if (!gift->is_special_tips) return openItemTips(box);
    BagController::get().openGiftBagTipsView(GiftTipsType::Preview, box);
}

void openStoneTips(const Ref<ItemVo>& stone) {
    HeroController& heroes = HeroController::get();
    if (!stone->hasFushiAttr()) return heroes.openFakeStoneTipsView({.itemVo = stone, .isCurItem = true});
    // A stone without an id shows no lock button.
    heroes.openStoneTipsView({.itemVo = stone, .isInBag = true, .notShowBtn = true, .notShowLockBtn = !stone->getID()});
}

void openBeautyTips(const ItemVo& item) {
    BeautyController& beauties = BeautyController::get();
    if (const auto beauty = beauties.getModel().getBookBeautyVo(item.getSubType())) beauties.openMainView(beauty);
}

}  // namespace

void PropItem::bindEvent(const PropItemOptions& options) {
    // Set before the early returns, so touches also pass through cells that do not answer taps.
    setSwallowTouches(false);
    if (!options.isShowTips) return;
    // A caller's handler gets no press animation.
    if (options.onTap) return setTap(options.onTap);
    // The handler holds the item itself, not the cell object, which is a value that may be gone by
    // the time of the tap.
    setTap(detached([item = _itemVo] { openTips(item); }));
    addPressFeedback(root(), _scale);
}

void PropItem::openTips(const Ref<ItemVo>& item) {
    // The first match wins, so the order counts. A vice chip passes the second check and goes on
    // to the later ones.
    if (item->isFakeEquipUpType())
        return TipsController::get().openItemTips(item->getTID(),
                                                  {.isShowBtn = true, .itemVo = item, .isInBag = false});
    if (item->isVice() && !item->isViceChip()) return TipsController::get().openViceView(item);
    if (item->isChooseBoxType()) return openBoxTips(item);
    if (item->isFuShiType()) return openStoneTips(item);
    if (item->isBeautyType()) return openBeautyTips(*item);
    if (item->isTotemType())
        return HeroController::get().openTotemTipsView(atOr(item->itemCfgData->value, 0, 1), 1, 1, {});
    if (item->isFlagType()) return HeroController::get().openFlagTipsView(item);
    openItemTips(item);
}
