/*
 * Registers the bag's controller under its module id and, on the handle that this returns, the
 * screens that belong to it. The bag itself takes the full screen and is registered with its cache
 * disabled, while the rest are plain screens, two of them with the touch-close option set.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/bag/view/AwardBoxChooseView.h"
#include "package/bag/view/BagView.h"
#include "package/bag/view/BatchUseItemView.h"
#include "package/bag/view/BulkSaleViews.h"
#include "package/bag/view/FushiOptionalAttrView.h"
#include "package/bag/view/GiftBagTipsView.h"

void registerBagFeature(ModuleDefine& modules) {
    auto bag = modules.addController<BagController>(ModuleID::Bag);
    bag.addFullScreen(UI::BagView, {.disableCache = true});
    bag.addScreen(UI::GiftBagTipsView, {.touchClose = true});
    bag.addScreen(UI::BatchUseItemView);
    bag.addScreen(UI::AwardBoxChooseView);
    bag.addScreen(UI::AwardBoxChooseView2);
    bag.addScreen(UI::FushiOptionalAttrView, {.touchClose = true});
    bag.addScreen(UI::GemSellView);
    bag.addScreen(UI::GemSellPreview);
    bag.addScreen(UI::DragonBallSellView);
    bag.addScreen(UI::DragonBallSellPreview);
}
