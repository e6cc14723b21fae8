#include "core/mvc/ModuleDefine.h"
#include "package/link/LinkController.h"

void registerLinkFeature(ModuleDefine& modules) {
    modules.addController<LinkController>(ModuleID::Link);
}
