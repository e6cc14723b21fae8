/*
 * Registers the recruit controller and the screens of its three activities under one module. Each
 * activity has one page, added through addActivityPage, and its popups follow as plain screens.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/activity/recruit/view/ActivityBattleOfTheGodsAndDevils.h"
#include "package/activity/recruit/view/ActivityHeroRecruitingView.h"
#include "package/activity/recruit/view/ActivityRecordOfGeneralsView.h"
#include "package/activity/recruit/view/ActivityRecruitAwardView.h"
#include "package/activity/recruit/view/RecordOfGeneralsPopups.h"

void registerActivityRecruitFeature(ModuleDefine& modules) {
    auto recruit = modules.addController<ActivityRecruitController>(ModuleID::ActivityRecruit);
    addActivityPage(recruit, UI::ActivityHeroRecruitingView, {8801});
    recruit.addScreen(UI::ActivityHeroRecruitingBoxView);
    recruit.addScreen(UI::ActivityRecruitAwardView);

    addActivityPage(recruit, UI::ActivityRecordOfGeneralsView, {8802});
    recruit.addScreen(UI::ActivityRecordOfGeneralsBoxView);
    recruit.addScreen(UI::ActivityRecordOfGeneralsSelectHeroView);
    recruit.addScreen(UI::ActivityRecordOfGeneralsGetItemView, {.touchClose = true});

    // The controller asks whether this page is open by the same UI constant, and the page opens
    // its preview by the one below, so a renamed screen must change there too.
    addActivityPage(recruit, UI::ActivityBattleOfTheGodsAndDevils, {8803});
    recruit.addScreen(UI::ActivityBattleOfTheGodsAndDevilsPreview, {.touchClose = true});
}
