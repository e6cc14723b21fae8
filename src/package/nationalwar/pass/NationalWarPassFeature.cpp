/*
 * Registers the controller of the pass under its module id and attaches its four screens to it:
 * two forms of the pass itself and two that sell something.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"
#include "package/nationalwar/pass/view/NationalWarScorePurchases.h"
#include "package/nationalwar/pass/view/NationalWarScoreView.h"

void registerNationalWarPassFeature(ModuleDefine& modules) {
    auto pass = modules.addController<NationalWarPassController>(ModuleID::NationalWarPass);
    pass.addScreen(UI::NationalWarScoreView);
    pass.addScreen(UI::NationalWarScoreView2);
    pass.addScreen(UI::NationalWarScoreBuyView);
    pass.addScreen(UI::NationalWarScoreBuyLvView);
}
