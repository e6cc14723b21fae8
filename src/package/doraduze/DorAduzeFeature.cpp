#include "core/mvc/ModuleDefine.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/model/DorAduzeModel.h"

void registerDorAduzeFeature(ModuleDefine& modules) {
    modules.addController<DorAduzeController>(ModuleID::DorAduze);
}
