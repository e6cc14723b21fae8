#include "core/mvc/ModuleDefine.h"
#include "package/setting/SettingController.h"

void registerSettingFeature(ModuleDefine& modules) {
    modules.addController<SettingController>(ModuleID::Setting);
}
