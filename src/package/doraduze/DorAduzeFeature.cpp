/*
 * Registers the war with the module system: its two config tables, its controller, and on that
 * controller each screen that DorAduzeScreens.h declares. Only the map is added as a full screen,
 * and it alone brings music. The rest keep the default options, except the guess screen, which
 * sets its own order and closes on a touch.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeCampView.h"
#include "package/doraduze/view/DorAduzeGuessDialogs.h"
#include "package/doraduze/view/DorAduzeGuessView.h"
#include "package/doraduze/view/DorAduzeNoticeViews.h"
#include "package/doraduze/view/DorAduzePlayerInfoView.h"
#include "package/doraduze/view/DorAduzeSituationView.h"
#include "package/doraduze/view/DorAduzeTripsView.h"
#include "package/doraduze/view/DorAduzeView.h"
#include "package/doraduze/view/DorAduzeWarDetailsView.h"

namespace {
constexpr AudioId kWarMusic{1005};
}

void registerDorAduzeFeature(ModuleDefine& modules) {
    // The encounter table gives the march log its wording, looked up by each entry's id.
    modules.addTables(ConfigManager::getHZHappyEncounterConfig, ConfigManager::getHZKillRewardConfig);
    auto doraduze = modules.addController<DorAduzeController>(ModuleID::DorAduze);
    // The screens below are added to the same handle, so they all belong to this one controller.
    doraduze.addFullScreen(UI::DorAduzeView, {.music = ScreenMusic{1, {kWarMusic}}});
    doraduze.addScreen(UI::DorAduzeScheduleView);
    doraduze.addScreen(UI::DorAduzeStrategyView);
    doraduze.addScreen(UI::DorAduzeAchievementView);
    doraduze.addScreen(UI::DorAduzePlayerInfoView);
    doraduze.addScreen(UI::DorAduzeCampView);
    doraduze.addScreen(UI::DorAduzeTripsView);
    doraduze.addScreen(UI::DorAduzeSituationView);
    doraduze.addScreen(UI::DorAduzeWarDetailsView);
    doraduze.addScreen(UI::DorAduzeReportView);
    // Like the map, beneath a fight that begins while it is open.
    doraduze.addScreen(UI::DorAduzeGuessView, {.order = UI_ORDER_FULL_SCREEN_1, .touchClose = true});
    doraduze.addScreen(UI::DorAduzeGuessLogView);
    doraduze.addScreen(UI::DorAduzeGuessBetView);
}
