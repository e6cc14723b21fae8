#include "core/mvc/ModuleDefine.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

void registerUncommonStepFeature(ModuleDefine& modules) {
    modules.addController<UncommonStepController>(ModuleID::UncommonStep);
}
