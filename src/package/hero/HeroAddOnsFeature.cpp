/*
 * Hands the config tables behind hero add-ons and collections to the module registry, in two calls
 * that both pass table getters.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroAddOnTables.h"
#include "package/hero/HeroCollectionTables.h"

void registerHeroAddOnsFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getHeroHolyCfg, getTotemConfig, getFlagConfig, getViceHeroCfg, getLevelBossCfg);
    modules.addTables(getHeroFuseConfig, getHeroCatalogueConfig, getHeroResolveCfg, getHeroDisplaceCfg,
                      getHeroBackConfig);
}
