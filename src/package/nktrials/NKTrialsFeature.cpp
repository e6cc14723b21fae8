#include "core/mvc/ModuleDefine.h"
#include "package/nktrials/NKTrialsController.h"

void registerNKTrialsFeature(ModuleDefine& modules) {
    modules.addController<NKTrialsController>(ModuleID::NKTrials);
}
