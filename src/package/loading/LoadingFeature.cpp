/*
 * Registers the loading controller under its module and gives it one screen, fullscreen and
 * ordered among the loading layers.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/loading/LoadingController.h"
#include "package/loading/LoadingScreens.h"
#include "package/loading/view/LoadingView.h"

void registerLoadingFeature(ModuleDefine& modules) {
    auto loading = modules.addController<LoadingController>(ModuleID::Loading);
    loading.addScreen(UI::LoadingView, {.style = UIStyle::FULLSCREEN, .order = UI_ORDER_LOADING});
}
