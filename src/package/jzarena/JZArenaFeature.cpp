#include "core/mvc/ModuleDefine.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/model/JZArenaModel.h"

void registerJZArenaFeature(ModuleDefine& modules) {
    modules.addController<JZArenaController>(ModuleID::JZArena);
}
