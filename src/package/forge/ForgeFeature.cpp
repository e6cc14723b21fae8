/*
 * Registers the forge with the module system: first the two tables it reads, then its controller
 * under its module id and, on the handle that comes back, the screens. The forge is the
 * full-screen one, its five tabs are pages, and the choosers and popups are separate screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/forge/ForgeController.h"
#include "package/forge/ForgeTables.h"
#include "package/forge/model/ForgeModel.h"
#include "package/forge/view/ForgeChooseView.h"
#include "package/forge/view/ForgeCompoundView.h"
#include "package/forge/view/ForgeEquipView.h"
#include "package/forge/view/ForgePopups.h"
#include "package/forge/view/ForgeRuneView.h"
#include "package/forge/view/ForgeView.h"
#include "package/forge/view/GemTipsView.h"

void registerForgeFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getForgeEquipCfg, ConfigManager::getForgeRuneCfg);
    auto forge = modules.addController<ForgeController>(ModuleID::Forge);
    forge.addFullScreen(UI::ForgeView);
    forge.addPages(UI::ForgeEquipView, UI::ForgeRuneView, UI::ForgeTreasureView, UI::ForgeStoneView, UI::ForgeGemView);
    forge.addScreen(UI::ForgeRuneChooseView);
    forge.addScreen(UI::ForgeTreasureChooseView);
    forge.addScreen(UI::ForgeStoneChooseView);
    forge.addScreen(UI::ForgeGemChooseView);
    forge.addScreen(UI::ForgeAllEquipView);
    forge.addScreen(UI::ForgeAllFushiView);
    // From here on a touch closes the screen; the choosers and the two merge-all screens above
    // keep the default.
    forge.addScreen(UI::ForgeRecordView, {.touchClose = true});
    forge.addScreen(UI::ForgeSmeltAwardView, {.touchClose = true});
    forge.addScreen(UI::GemTipsView, {.touchClose = true});
}
