#include "core/mvc/ModuleDefine.h"
#include "package/excursion/ExcursionController.h"

void registerExcursionFeature(ModuleDefine& modules) {
    modules.addController<ExcursionController>(ModuleID::Excursion);
}
