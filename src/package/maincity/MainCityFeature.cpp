#include "core/mvc/ModuleDefine.h"
#include "package/maincity/MainCityController.h"

void registerMainCityFeature(ModuleDefine& modules) {
    modules.addController<MainCityController>(ModuleID::MainCity);
}
