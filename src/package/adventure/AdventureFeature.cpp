#include "core/mvc/ModuleDefine.h"
#include "package/adventure/AdventureController.h"

void registerAdventureFeature(ModuleDefine& modules) {
    modules.addController<AdventureController>(ModuleID::Adventure);
}
