#include "core/mvc/ModuleDefine.h"
#include "package/login/LoginController.h"

void registerLoginFeature(ModuleDefine& modules) {
    modules.addController<LoginController>(ModuleID::Login);
}
