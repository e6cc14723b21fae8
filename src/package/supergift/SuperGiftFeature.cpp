/*
 * Registers the gift controller under its module, with the gift view and the purchase tips as two
 * separate screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/supergift/SuperGiftController.h"
#include "package/supergift/model/SuperGiftModel.h"
#include "package/supergift/view/SuperGiftBuyTips.h"
#include "package/supergift/view/SuperGiftView.h"

void registerSuperGiftFeature(ModuleDefine& modules) {
    auto gifts = modules.addController<SuperGiftController>(ModuleID::SuperGift);
    gifts.addScreen(UI::SuperGiftView);
    gifts.addScreen(UI::SuperGiftBuyTips);
}
