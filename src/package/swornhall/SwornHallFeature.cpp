/*
 * Registers the sworn hall's config tables, its controller and its screens with the module list.
 * The entries match the tables in SwornHallTables.h and the screens in SwornHallScreens.h, so a
 * new one has to be added here too.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/view/PeachRecastViews.h"
#include "package/swornhall/view/PeachSwornViews.h"
#include "package/swornhall/view/SwornHallView.h"
#include "package/swornhall/view/SwornLevelViews.h"
#include "package/swornhall/view/SwornSeatViews.h"
#include "package/swornhall/view/SwornSkillViews.h"

void registerSwornHallFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getGatheringHallCfg, ConfigManager::getGatheringHallUpCfg,
                      ConfigManager::getScienceSkillProfessionCfg, ConfigManager::getScienceSkillCfg,
                      ConfigManager::getScienceSkillUpCfg, ConfigManager::getGemRecastCfg);
    // The screens below are added through the handle returned here, which ties them to this
    // controller's module.
    auto hall = modules.addController<SwornHallController>(ModuleID::SwornHall);
    hall.addFullScreen(UI::SwornHallView);
    hall.addScreen(UI::SwornLvInfoView);
    hall.addScreen(UI::SwornLvUpTipsView);
    hall.addScreen(UI::SwornBuySeatTips);
    hall.addScreen(UI::SwornDelHeroView);
    hall.addScreen(UI::SwornSelectHeroView);
    // Only the two result screens set touchClose. The controller opens both by itself when a
    // server packet reports the change.
    hall.addScreen(UI::SwornResultView, {.touchClose = true});
    hall.addScreen(UI::PeachSwornTipsView);
    hall.addScreen(UI::PeachSwornResultView, {.touchClose = true});
    hall.addScreen(UI::PeachHeroRefrshEquipView);
    hall.addScreen(UI::SwornRuneResetView);
    hall.addScreen(UI::SwornSkillView);
    hall.addScreen(UI::SwornSkillResetView);
}
