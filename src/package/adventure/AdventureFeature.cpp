#include "core/mvc/ModuleDefine.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/model/AdventureModel.h"

void registerAdventureFeature(ModuleDefine& modules) {
    modules.addController<AdventureController>(ModuleID::Adventure);
}
