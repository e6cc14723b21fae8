#include "core/mvc/ModuleDefine.h"
#include "package/tips/TipsController.h"

void registerTipsFeature(ModuleDefine& modules) {
    modules.addController<TipsController>(ModuleID::Tips);
}
