#include "core/mvc/ModuleDefine.h"
#include "package/kingInfo/KingInfoController.h"

void registerKingInfoFeature(ModuleDefine& modules) {
    modules.addController<KingInfoController>(ModuleID::KingInfo);
}
