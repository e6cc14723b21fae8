#include "core/mvc/ModuleDefine.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"

void registerArtifactFeature(ModuleDefine& modules) {
    modules.addController<ArtifactController>(ModuleID::Artifact);
}
