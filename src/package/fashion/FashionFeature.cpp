#include "core/mvc/ModuleDefine.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/model/FashionModel.h"

void registerFashionFeature(ModuleDefine& modules) {
    modules.addController<FashionController>(ModuleID::Fashion);
}
