#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroController.h"

void registerHeroFeature(ModuleDefine& modules) {
    modules.addController<HeroController>(ModuleID::Hero);
}
