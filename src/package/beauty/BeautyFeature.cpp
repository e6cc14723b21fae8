#include "core/mvc/ModuleDefine.h"
#include "package/beauty/BeautyController.h"

void registerBeautyFeature(ModuleDefine& modules) {
    modules.addController<BeautyController>(ModuleID::Beauty);
}
