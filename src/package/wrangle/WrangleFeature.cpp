/*
 * Registers the controller under ModuleID::Wrangle, including the model that the controller's
 * header only forward-declares.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/model/WrangleModel.h"

void registerWrangleFeature(ModuleDefine& modules) {
    modules.addController<WrangleController>(ModuleID::Wrangle);
}
