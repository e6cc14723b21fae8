/*
 * Registers the config tables, the controller and the screens of the hero stones and their
 * lotteries with the module system. The screens are added through the handle that addController()
 * returns, which ties them to this controller's module.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/hero/stone/view/GemPrayerViews.h"
#include "package/hero/stone/view/StoneInheritViews.h"
#include "package/hero/stone/view/StoneMaterialViews.h"
#include "package/hero/stone/view/StonePrayerViews.h"
#include "package/hero/stone/view/StoneTipViews.h"
#include "package/hero/stone/view/ZhenFaView.h"

void registerHeroStoneFeature(ModuleDefine& modules) {
    // The table getters are handed over as functions and not called here.
    modules.addTables(ConfigManager::getArraySuitConfig, ConfigManager::getMagicStonePrayConfig,
                      ConfigManager::getGemstonePrayConfig, ConfigManager::getLotteryHallCfg);
    auto stone = modules.addController<HeroStoneController>(ModuleID::HeroStone);
    stone.addScreen(UI::ZhenFaView);
    stone.addScreen(UI::ZhenFaInheritView);
    stone.addScreen(UI::ZhenFaInheritView2);
    // A screen takes default options unless it is given some, so touchClose has to be set for each
    // one that wants it.
    stone.addScreen(UI::StoneWearView, {.touchClose = true});
    stone.addScreen(UI::StoneTipView, {.touchClose = true});
    stone.addScreen(UI::FakeStoneTipView, {.touchClose = true});
    stone.addScreen(UI::StoneUpLvChooseView);
    stone.addScreen(UI::FuShiResolveView);
    stone.addScreen(UI::LotteryEnterView);
    stone.addScreen(UI::FushiLotteryView);
    stone.addScreen(UI::LotteryGemView);
    stone.addScreen(UI::LotteryGemResultView);
    // Registered once, though the stone and the gem records both open it.
    stone.addScreen(UI::MagicStonePrepRecordView, {.touchClose = true});
}
