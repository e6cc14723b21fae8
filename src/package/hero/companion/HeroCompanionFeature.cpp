/*
 * Plugs totems, war flags and vice generals into the module system: first their config tables,
 * then the controller, then the screens attached to that controller.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/view/AddOnTipsViews.h"
#include "package/hero/companion/view/FlagGrowthViews.h"
#include "package/hero/companion/view/FlagListViews.h"
#include "package/hero/companion/view/TotemGrowthViews.h"
#include "package/hero/companion/view/TotemListView.h"
#include "package/hero/companion/view/ViceHeroPopups.h"
#include "package/hero/companion/view/ViceHeroView.h"

void registerHeroCompanionFeature(ModuleDefine& modules) {
    // The model builds its totem list from the keys of the first table, and each FlagVo looks up
    // its row in the second.
    modules.addTables(ConfigManager::getTotemConfig, ConfigManager::getFlagConfig, ConfigManager::getViceHeroCfg);
    // The returned handle is what the screens are attached to, so the controller has to be added
    // before them.
    auto companion = modules.addController<HeroCompanionController>(ModuleID::HeroCompanion);
    companion.addScreen(UI::TotemListView, {.touchClose = true});
    companion.addScreen(UI::TotemDetailView, {.touchClose = true});
    companion.addScreen(UI::TotemUpView, {.touchClose = true});
    // HeroCompanionController has no open method for this screen, so callers open it by its UI
    // key.
    companion.addScreen(UI::TotemTipsView, {.touchClose = true});
    companion.addScreen(UI::FlagListView, {.touchClose = true});
    companion.addScreen(UI::FlagAtlasView, {.touchClose = true});
    companion.addScreen(UI::FlagAttrTipsView, {.touchClose = true});
    companion.addScreen(UI::FlagTipsView, {.touchClose = true});
    companion.addScreen(UI::FlagUpView, {.touchClose = true});
    companion.addScreen(UI::FlagWashView, {.touchClose = true});
    companion.addScreen(UI::ViceHeroView, {.touchClose = true});
    companion.addScreen(UI::ViceHeroSelect, {.touchClose = true});
    companion.addScreen(UI::HeroViceLibView, {.touchClose = true});
    companion.addScreen(UI::ViceHeroResolveView, {.touchClose = true});
    // Opened by the reply to a bulk preview request, not directly by the request.
    companion.addScreen(UI::ViceHeroReslovePreview, {.touchClose = true});
}
