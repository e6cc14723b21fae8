/*
 * Ties the settings controller to its module id and registers its three screens on it; two of them
 * take the touchClose option, the feedback form does not.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/setting/SettingController.h"
#include "package/setting/SettingScreens.h"
#include "package/setting/view/BugfeedbackView.h"
#include "package/setting/view/GiftexchangeView.h"
#include "package/setting/view/SettingView.h"

void registerSettingFeature(ModuleDefine& modules) {
    auto setting = modules.addController<SettingController>(ModuleID::Setting);
    setting.addScreen(UI::SettingView, {.touchClose = true});
    setting.addScreen(UI::BugfeedbackView);
    setting.addScreen(UI::GiftexchangeView, {.touchClose = true});
}
