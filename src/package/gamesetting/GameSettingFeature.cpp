/*
 * Registers the four settings screens under SettingController. The menu and its two pages get the
 * same order and differ in style, while the speed screen keeps the default order and, like the
 * menu, closes on touch.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/gamesetting/GameSettingScreens.h"
#include "package/gamesetting/view/GameSettingPages.h"
#include "package/gamesetting/view/GameSettingTimescaleView.h"
#include "package/gamesetting/view/GameSettingView.h"
#include "package/setting/SettingController.h"

void registerGameSettingFeature(ModuleDefine& modules) {
    auto setting = modules.screensOf<SettingController>();
    // The menu shares the layer of its pages, which therefore cover it.
    setting.addScreen(UI::GameSettingView, {.order = UI_ORDER_FULL_SCREEN_2, .touchClose = true});
    // Needs the same order as the menu; a lower one would put the page beneath it.
    setting.addScreen(UI::GameSettingAudioView, {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_2});
    setting.addScreen(UI::GameSettingSystemView, {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_FULL_SCREEN_2});
    setting.addScreen(UI::GameSettingTimescaleView, {.touchClose = true});
}
