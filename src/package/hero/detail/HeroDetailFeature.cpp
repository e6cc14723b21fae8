#include "core/mvc/ModuleDefine.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/detail/view/HeroSelectView.h"
#include "package/hero/detail/view/HeroSkillTipsView.h"

void registerHeroDetailFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroFuseConfig, ConfigManager::getExclusiveActivateCfg,
                      ConfigManager::getExclusiveCfg, ConfigManager::getExclusiveSuitCfg);
    auto detail = modules.addController<HeroDetailController>(ModuleID::HeroDetail);
    detail.addScreen(UI::HeroSelectView, {.touchClose = true});
    detail.addScreen(UI::HeroUpStarChooseResView, {.touchClose = true});
    detail.addScreen(UI::HeroSkillTipsView, {.touchClose = true});
    detail.addScreen(UI::HeroUnlockSkillTipsView, {.touchClose = true});
}
