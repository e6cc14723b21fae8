#include "core/mvc/ModuleDefine.h"
#include "package/fashion/FashionController.h"

void registerFashionFeature(ModuleDefine& modules) {
    modules.addController<FashionController>(ModuleID::Fashion);
}
