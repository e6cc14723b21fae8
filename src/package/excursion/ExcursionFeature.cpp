/*
 * Registers the excursion module: its table, its controller and the screens that the controller
 * opens by name. A screen opened there needs its entry here, where its style and its way of
 * closing are set.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionTables.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/view/ExcursionDialogView.h"
#include "package/excursion/view/ExcursionListViews.h"
#include "package/excursion/view/ExcursionObjectViews.h"
#include "package/excursion/view/ExcursionSceneView.h"
#include "package/excursion/view/ExcursionSiegeViews.h"
#include "package/excursion/view/ExcursionView.h"

void registerExcursionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getExcursionCfg);
    auto excursions = modules.addController<ExcursionController>(ModuleID::Excursion);
    // Both cover the bars of the main screen.
    excursions.addScreen(UI::ExcursionView, {.style = UIStyle::FULLSCREEN, .hidesMainCity = true});
    // The only screen here marked to survive a battle. It is closed by closeSceneView once the
    // siege has ended.
    excursions.addScreen(UI::ExcursionSceneView,
                         {.style = UIStyle::FULLSCREEN, .hidesMainCity = true, .survivesBattle = true});
    excursions.addScreen(UI::ExcursionSiegeView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionAwardView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionTotemView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionHeroView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionEnemyView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionTrophyView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionMercenaryView, {.touchClose = true});
    excursions.addScreen(UI::ExcursionHosptialView, {.touchClose = true});
    // Has no touchClose, unlike the other small screens: the guide goes on only through the
    // callback handed to this dialog.
    excursions.addScreen(UI::ExcursionDialogView);
}
