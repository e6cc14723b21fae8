#include "core/mvc/ModuleDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/view/HeavenPrayPopups.h"

void registerHeavenFeature(ModuleDefine& modules) {
    auto heaven = modules.addController<HeavenController>(ModuleID::Heaven);
    heaven.addScreen(UI::HeavenPrayResultView);
    heaven.addScreen(UI::HeavenPrayAwardView, {.touchClose = true});
}
