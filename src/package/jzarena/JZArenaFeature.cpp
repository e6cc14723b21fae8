#include "core/mvc/ModuleDefine.h"
#include "package/jzarena/JZArenaController.h"

void registerJZArenaFeature(ModuleDefine& modules) {
    modules.addController<JZArenaController>(ModuleID::JZArena);
}
