/*
 * Registers the boss activities with the game: their config table, their controller and the
 * screens that belong to it. Pages are tied to activities by a list of numbers, while popups and
 * the matching screen are added by name alone.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/model/ActivityBossModel.h"
#include "package/activity/boss/view/ActivitySoloView.h"
#include "package/activity/boss/view/ActivityTaotieComeMainView.h"
#include "package/activity/boss/view/ServerBossViews.h"
#include "package/activity/boss/view/TaotieAwardViews.h"
#include "package/activity/boss/view/TaotieMineViews.h"
#include "package/activity/boss/view/TeamBossViews.h"

void registerActivityBossFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getYunYingServerBossConfig);
    // Everything below is added through this handle, so the controller has to be registered first.
    auto bosses = modules.addController<ActivityBossController>(ModuleID::ActivityBoss);

    // The braces hold a list, so one page can serve several activities; each page here has one
    // number, and no number is used twice.
    addActivityPage(bosses, UI::ActivityBlackDragonTrialChallengeView, {9101});
    bosses.addFullScreen(UI::ActivityBlackDragonTrialMatchingView);
    addActivityPage(bosses, UI::ActivityGodHeroesView, {9102});
    addActivityPage(bosses, UI::ActivityYearBeastView, {9103});
    bosses.addScreen(UI::ActivityGodHeroesRankAwardView, {.touchClose = true});
    bosses.addScreen(UI::ActivityYearBeastRewardView, {.touchClose = true});

    addActivityPage(bosses, UI::ActivitySoloView, {9105});

    addActivityPage(bosses, UI::ActivityTaotieComeMainView, {9104});
    // The popups up to the damage awards keep the default for `touchClose`; of the Taotie popups
    // only the preview sets it.
    bosses.addScreen(UI::ActivityTaotieComeMineView);
    bosses.addScreen(UI::ActivityTaotieComeSelectHeroView);
    bosses.addScreen(UI::ActivityTaotieComeReportView);
    bosses.addScreen(UI::ActivityTaotieComeDailyRankView);
    bosses.addScreen(UI::ActivityTaotieComeHurtAwardView);
    bosses.addScreen(UI::ActivityTaotiePreviewView, {.touchClose = true});
}
