/*
 * Adds the controller that hears of the timed wars under the ID WarActivity.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/waractivity/WarActivityController.h"
#include "package/waractivity/model/WarActivityModel.h"

void registerWarActivityFeature(ModuleDefine& modules) {
    modules.addController<WarActivityController>(ModuleID::WarActivity);
}
