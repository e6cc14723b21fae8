/*
 * Registers the hero module at start-up: the config tables for skill effects, composing and
 * attributes, and HeroController under ModuleID::Hero.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"

void registerHeroFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHeroSkillEffectConfig, ConfigManager::getComposeConfig);
    modules.addTables(ConfigManager::getAttributeCfg, ConfigManager::getHeroAttrFightConfig);
    modules.addController<HeroController>(ModuleID::Hero);
}
