/*
 * Registers the VIP feature with the game: its config table, its controller and, through that, its
 * screens. VIPView and PaySuccessView are screens of their own, while the four pages, in the order
 * of `VIPTab`, go through `addPages`.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/vip/VIPController.h"
#include "package/vip/VIPTables.h"
#include "package/vip/model/VIPModel.h"
#include "package/vip/view/PaySuccessView.h"
#include "package/vip/view/VIPGoodsPages.h"
#include "package/vip/view/VIPLevelView.h"
#include "package/vip/view/VIPRechargeView.h"
#include "package/vip/view/VIPView.h"

void registerVIPFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getVIPCfg);
    auto vip = modules.addController<VIPController>(ModuleID::VIP);
    vip.addScreen(UI::VIPView);
    vip.addPages(UI::VIPRechargeView, UI::VIPLevelView, UI::VIPDailyGiftView, UI::VIPPrivilegeView);
    vip.addScreen(UI::PaySuccessView, {.touchClose = true});
}
