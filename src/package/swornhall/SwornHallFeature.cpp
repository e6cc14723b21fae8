#include "core/mvc/ModuleDefine.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

void registerSwornHallFeature(ModuleDefine& modules) {
    modules.addController<SwornHallController>(ModuleID::SwornHall);
}
