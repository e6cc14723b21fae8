#include "core/mvc/ModuleDefine.h"
#include "package/uncommonstep/UncommonStepController.h"

void registerUncommonStepFeature(ModuleDefine& modules) {
    modules.addController<UncommonStepController>(ModuleID::UncommonStep);
}
