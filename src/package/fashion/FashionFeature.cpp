/*
 * Declares the two skin tables and registers the controller of hero and skill skins with its four
 * screens. Of these only the tips popup is registered with touchClose.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/fashion/view/FashionPopups.h"
#include "package/fashion/view/FashionView.h"
#include "package/fashion/view/SkillFashionView.h"

void registerFashionFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getFashionCfg, ConfigManager::getSkillFashionConfig);
    auto fashion = modules.addController<FashionController>(ModuleID::Fashion);
    fashion.addScreen(UI::FashionView);
    fashion.addScreen(UI::SkillFashionView);
    fashion.addScreen(UI::FashionTipsView, {.touchClose = true});
    fashion.addScreen(UI::FashionAwardView);
}
