#include "core/mvc/ModuleDefine.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/model/EquityPVPModel.h"

void registerEquityPVPFeature(ModuleDefine& modules) {
    modules.addController<EquityPVPController>(ModuleID::EquityPVP);
}
