/*
 * Ties the hero-rise controller to its module id and adds four screens to that registration: the
 * pass itself, its two purchase popups and the popup for a new level.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/herorise/model/ActivityHeroRiseModel.h"
#include "package/activity/herorise/view/ActivityHeroRisePopups.h"
#include "package/activity/herorise/view/ActivityHeroRiseView.h"

void registerActivityHeroRiseFeature(ModuleDefine& modules) {
    auto rise = modules.addController<ActivityHeroRiseController>(ModuleID::ActivityHeroRise);
    rise.addScreen(UI::ActivityHeroRiseView);
    rise.addScreen(UI::ActivityHeroRisePointView);
    rise.addScreen(UI::ActivityHeroRiseUnlockView);
    rise.addScreen(UI::ActivityHeroRiseUpLevelView);
}
