#include "core/mvc/ModuleDefine.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/model/MainUIModel.h"

void registerMainUIFeature(ModuleDefine& modules) {
    modules.addController<MainUIController>(ModuleID::MainUI);
}
