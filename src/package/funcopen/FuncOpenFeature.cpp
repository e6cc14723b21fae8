#include "core/mvc/ModuleDefine.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/model/FuncOpenModel.h"

void registerFuncOpenFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getModuleOpenCfg);
    modules.addController<FuncOpenController>(ModuleID::FuncOpen);
}
