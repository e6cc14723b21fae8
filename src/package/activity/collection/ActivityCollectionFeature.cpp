/*
 * Registers one controller for the collection module and ties its screens to it. Four pages are
 * bound to the activity ids 8501 to 8504, one id each, while the two popups of the way home are
 * added without an id.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/activity/collection/view/ActivityArtifactManualView.h"
#include "package/activity/collection/view/ActivityHeroSkinView.h"
#include "package/activity/collection/view/ActivityWenjiGoHomeView.h"
#include "package/activity/collection/view/ActivityWenjiStrangeTreasuresView.h"
#include "package/activity/collection/view/WenjiGoHomePopups.h"

void registerActivityCollectionFeature(ModuleDefine& modules) {
    auto collections = modules.addController<ActivityCollectionController>(ModuleID::ActivityCollection);
    addActivityPage(collections, UI::ActivityHeroSkinView, {8501});
    addActivityPage(collections, UI::ActivityArtifactManualView, {8502});
    addActivityPage(collections, UI::ActivityWenjiGoHomeView, {8503});
    addActivityPage(collections, UI::ActivityWenjiStrangeTreasuresView, {8504});
    // These take arguments: the way home page has the controller open them once an award answer
    // has arrived.
    collections.addScreen(UI::ActivityWenjiGoHomeTaskView);
    collections.addScreen(UI::ActivityWenjiGoHomeTargetView);
}
