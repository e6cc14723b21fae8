/*
 * Registers the main UI with the module system: its config table, its controller and its head-up
 * screens. The screens take their options from one local helper, so they differ only in their
 * order and in the border they are fixed to.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIScreens.h"
#include "package/mainUI/model/MainUIModel.h"
#include "package/mainUI/view/MainUIBottomRightView.h"
#include "package/mainUI/view/MainUIBottomView.h"
#include "package/mainUI/view/MainUIChatView.h"
#include "package/mainUI/view/MainUIHelpTipsView.h"
#include "package/mainUI/view/MainUIMidLeftView.h"
#include "package/mainUI/view/MainUIRunningView.h"
#include "package/mainUI/view/MainUITopRightView.h"
#include "package/mainUI/view/MainUITopleftView.h"

void registerMainUIFeature(ModuleDefine& modules) {
    // MainUIModel::getTaskGuideList reads this table and leaves out any play that has no row in
    // it.
    modules.addTables(ConfigManager::getTaskListCfg);
    auto mainUI = modules.addController<MainUIController>(ModuleID::MainUI);

    const auto headUp = [](int order, UIBorderFix fix = UI_BORDER_FIX_NONE) {
        return ScreenOptions{.style = UIStyle::NONE,
                             .order = order,
                             .disableCache = true,
                             .allwayAlive = true,
                             .ui_border_fix = fix,
                             .coversNothing = true};
    };
    // The bars that the controller moves out of a screen's way share UI_ORDER_MAIN_BAR; the other
    // views use UI_ORDER_MAIN_UI.
    mainUI.addScreen(UI::MainUITopleftView, headUp(UI_ORDER_MAIN_BAR, UI_BORDER_FIX_TOP));
    mainUI.addScreen(UI::MainUIBottomView, headUp(UI_ORDER_MAIN_BAR, UI_BORDER_FIX_BOTTOM));
    mainUI.addScreen(UI::MainUIChatView, headUp(UI_ORDER_MAIN_BAR));
    mainUI.addScreen(UI::MainUIRunningView, headUp(UI_ORDER_MAIN_UI));
    mainUI.addScreen(UI::MainUITopRightView, headUp(UI_ORDER_MAIN_UI, UI_BORDER_FIX_TOP));
    mainUI.addScreen(UI::MainUIBottomRightView, headUp(UI_ORDER_MAIN_UI, UI_BORDER_FIX_BOTTOM));
    mainUI.addScreen(UI::MainUIHelpTipsView, headUp(UI_ORDER_MAIN_UI));
    mainUI.addScreen(UI::MainUIMidLeftView, headUp(UI_ORDER_MAIN_UI));
}
