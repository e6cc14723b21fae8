/*
 * Registers the line-up tables, the controller and its screens with the game's modules. The
 * screens are added through the handle that addController returns, so the controller has to be
 * registered before them.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/view/DragonDestinyFormatView.h"
#include "package/formation/view/EquityPvpFormatView.h"
#include "package/formation/view/FormationEffectView.h"
#include "package/formation/view/FormationFilterView.h"
#include "package/formation/view/FormationSelectView.h"
#include "package/formation/view/FormationSupportTask.h"
#include "package/formation/view/JZArenaFormationViews.h"

void registerFormationFeature(ModuleDefine& modules) {
    // Covers each table declared in FormationTables.h; a new one there needs its entry here too.
    modules.addTables(ConfigManager::getFormationCfg, ConfigManager::getFormationQualityCfg,
                      ConfigManager::getFormatRestrictCfg, ConfigManager::getAlternateCfg);
    auto formation = modules.addController<FormationController>(ModuleID::Formation);
    // The editors are added without options, whereas the small pickers and the task screen further
    // down ask for touchClose.
    formation.addScreen(UI::FormationView);
    formation.addScreen(UI::FormationSupportView);
    formation.addScreen(UI::FormationExpeditionView);
    formation.addScreen(UI::FormationFilterView);
    formation.addScreen(UI::DragonDestinyFormatView);
    formation.addScreen(UI::JZArenaAtkFormationView);
    formation.addScreen(UI::JZArenaDefFormationView);
    formation.addScreen(UI::EquityPvpFormatView);
    formation.addScreen(UI::FormationSelectView, {.touchClose = true});
    formation.addScreen(UI::FormationEffectView, {.touchClose = true});
    formation.addScreen(UI::FormationSupportTask, {.touchClose = true});
    // A black mask with an alpha of 220 out of 255, so about 86 percent opaque.
    formation.addScreen(UI::FormationSupportTaskAward, {.style = UIStyle::MODAL_2, .maskColor = {0, 0, 0, 220}});
    // Nothing opens this one.
    formation.addScreen(UI::JZArenaFormationView);
}
