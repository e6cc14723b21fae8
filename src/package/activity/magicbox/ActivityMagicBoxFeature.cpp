/*
 * Registers the controller and ties three screens to it, the advance log's among them, since the
 * one controller opens them all.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/magicbox/ActivityMagicBoxController.h"
#include "package/activity/magicbox/view/ActivityMagicBoxRewardView.h"
#include "package/activity/magicbox/view/ActivityMagicBoxView.h"

void registerActivityMagicBoxFeature(ModuleDefine& modules) {
    auto boxes = modules.addController<ActivityMagicBoxController>(ModuleID::ActivityMagicBox);
    boxes.addScreen(UI::ActivityMagicBoxView);
    boxes.addScreen(UI::ActivityAdvanceLogView);
    boxes.addScreen(UI::ActivityMagicBoxRewardView);
}
