#include "core/mvc/ModuleDefine.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactTables.h"
#include "package/artifact/model/ArtifactModel.h"

void registerArtifactFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getArtifactCfg, ConfigManager::getArtifactMagicCfg,
                      ConfigManager::getArtifactSmeltfig);
    modules.addController<ArtifactController>(ModuleID::Artifact);
}
