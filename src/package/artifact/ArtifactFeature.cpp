#include "core/mvc/ModuleDefine.h"
#include "package/artifact/ArtifactController.h"

void registerArtifactFeature(ModuleDefine& modules) {
    modules.addController<ArtifactController>(ModuleID::Artifact);
}
