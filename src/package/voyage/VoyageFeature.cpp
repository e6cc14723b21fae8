/*
 * Adds the voyage controller to the modules under the ID Voyage.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/voyage/VoyageController.h"
#include "package/voyage/model/VoyageModel.h"

void registerVoyageFeature(ModuleDefine& modules) {
    modules.addController<VoyageController>(ModuleID::Voyage);
}
