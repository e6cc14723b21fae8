#include "core/mvc/ModuleDefine.h"
#include "package/eletemple/EleTempleController.h"

void registerEleTempleFeature(ModuleDefine& modules) {
    modules.addController<EleTempleController>(ModuleID::EleTemple);
}
