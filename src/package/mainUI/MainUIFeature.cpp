#include "core/mvc/ModuleDefine.h"
#include "package/mainUI/MainUIController.h"

void registerMainUIFeature(ModuleDefine& modules) {
    modules.addController<MainUIController>(ModuleID::MainUI);
}
