#include "core/mvc/ModuleDefine.h"
#include "package/funcopen/FuncOpenController.h"

void registerFuncOpenFeature(ModuleDefine& modules) {
    modules.addController<FuncOpenController>(ModuleID::FuncOpen);
}
