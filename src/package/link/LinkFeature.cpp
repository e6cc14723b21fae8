/*
 * Registers the jump table, which the lock check reads, and the link controller.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/link/LinkController.h"
#include "package/link/LinkTables.h"

void registerLinkFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getJumpCfg);
    modules.addController<LinkController>(ModuleID::Link);
}
