#include "core/mvc/ModuleDefine.h"
#include "package/rune/RuneController.h"

void registerRuneFeature(ModuleDefine& modules) {
    modules.addController<RuneController>(ModuleID::Rune);
}
