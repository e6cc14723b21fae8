/*
 * Registers the controller under its module id and attaches the view's screen to it.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/gm/GMController.h"
#include "package/gm/GMScreens.h"
#include "package/gm/model/GMModel.h"
#include "package/gm/view/GMView.h"

void registerGMFeature(ModuleDefine& modules) {
    modules.addController<GMController>(ModuleID::GM).addScreen(UI::GMView);
}
