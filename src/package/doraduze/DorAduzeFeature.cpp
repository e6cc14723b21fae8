#include "core/mvc/ModuleDefine.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeNoticeViews.h"
#include "package/doraduze/view/DorAduzePlayerInfoView.h"
#include "package/doraduze/view/DorAduzeView.h"

namespace {
constexpr AudioId kWarMusic{1005};
}

void registerDorAduzeFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getHZHappyEncounterConfig, ConfigManager::getHZKillRewardConfig);
    auto doraduze = modules.addController<DorAduzeController>(ModuleID::DorAduze);
    doraduze.addFullScreen(UI::DorAduzeView, {.music = ScreenMusic{1, {kWarMusic}}});
    doraduze.addScreen(UI::DorAduzeScheduleView);
    doraduze.addScreen(UI::DorAduzeStrategyView);
    doraduze.addScreen(UI::DorAduzeAchievementView);
    doraduze.addScreen(UI::DorAduzePlayerInfoView);
}
