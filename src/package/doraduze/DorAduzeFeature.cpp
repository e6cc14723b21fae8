#include "core/mvc/ModuleDefine.h"
#include "package/doraduze/DorAduzeController.h"

void registerDorAduzeFeature(ModuleDefine& modules) {
    modules.addController<DorAduzeController>(ModuleID::DorAduze);
}
