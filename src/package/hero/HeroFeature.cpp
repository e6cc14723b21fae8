#include "core/mvc/ModuleDefine.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"

void registerHeroFeature(ModuleDefine& modules) {
    modules.addController<HeroController>(ModuleID::Hero);
}
