#include "core/mvc/ModuleDefine.h"
#include "package/swornhall/SwornHallController.h"

void registerSwornHallFeature(ModuleDefine& modules) {
    modules.addController<SwornHallController>(ModuleID::SwornHall);
}
