#include "core/mvc/ModuleDefine.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/model/NKTrialsModel.h"

void registerNKTrialsFeature(ModuleDefine& modules) {
    modules.addController<NKTrialsController>(ModuleID::NKTrials);
}
