#include "core/mvc/ModuleDefine.h"
#include "package/arena/ArenaController.h"

void registerArenaFeature(ModuleDefine& modules) {
    modules.addController<ArenaController>(ModuleID::Arena);
}
