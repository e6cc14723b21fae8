/*
 * Registers the controller under ModuleID::WorldBoss, with the model's full definition included
 * because the controller's header only forward-declares it.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/worldboss/WorldBossController.h"
#include "package/worldboss/model/WorldBossModel.h"

void registerWorldBossFeature(ModuleDefine& modules) {
    modules.addController<WorldBossController>(ModuleID::WorldBoss);
}
