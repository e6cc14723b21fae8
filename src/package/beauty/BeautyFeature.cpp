#include "core/mvc/ModuleDefine.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/model/BeautyModel.h"

void registerBeautyFeature(ModuleDefine& modules) {
    modules.addController<BeautyController>(ModuleID::Beauty);
}
