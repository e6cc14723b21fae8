#include "core/mvc/ModuleDefine.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/model/ExcursionModel.h"

void registerExcursionFeature(ModuleDefine& modules) {
    modules.addController<ExcursionController>(ModuleID::Excursion);
}
