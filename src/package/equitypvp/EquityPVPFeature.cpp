#include "core/mvc/ModuleDefine.h"
#include "package/equitypvp/EquityPVPController.h"

void registerEquityPVPFeature(ModuleDefine& modules) {
    modules.addController<EquityPVPController>(ModuleID::EquityPVP);
}
