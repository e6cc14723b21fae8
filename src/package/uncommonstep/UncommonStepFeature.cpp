/*
 * Registers the ranked season feature with the module system: its config tables, its controller
 * and its screens. The handle returned for the controller collects the screens, so the controller
 * has to be added before them. Screens that the controller opens by their UI name, such as the
 * matching and result ones, get their window behaviour here.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/uncommonstep/DanTables.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/HistoryRecordView.h"
#include "package/uncommonstep/view/KingUncommonViews.h"
#include "package/uncommonstep/view/UnLockUncommonRiseView.h"
#include "package/uncommonstep/view/UncommonChampionClashView.h"
#include "package/uncommonstep/view/UncommonChampionPages.h"
#include "package/uncommonstep/view/UncommonChamptionMatchView.h"
#include "package/uncommonstep/view/UncommonStepExperienceView.h"
#include "package/uncommonstep/view/UncommonStepListViews.h"
#include "package/uncommonstep/view/UncommonStepPersonalViews.h"
#include "package/uncommonstep/view/UncommonStepResultViews.h"
#include "package/uncommonstep/view/UncommonStepView.h"
#include "package/uncommonstep/view/UncommonstepMatchingView.h"

void registerUncommonStepFeature(ModuleDefine& modules) {
    // The getters are passed uncalled, which leaves it to ModuleDefine when each table is fetched.
    modules.addTables(ConfigManager::getArenaEliteCfg, ConfigManager::getDanAreaCfg, ConfigManager::getDanCourseCfg,
                      ConfigManager::getDanRankCfg, ConfigManager::getKingRankAwardCfg);
    auto season = modules.addController<UncommonStepController>(ModuleID::UncommonStep);
    season.addFullScreen(UI::UncommonStepView);
    season.addFullScreen(UI::UncommonstepMatchingView);
    // Both outcomes of a fight carry touchClose, so a win and a loss are dismissed in the same
    // way.
    season.addScreen(UI::UncommonStepSuccView, {.touchClose = true});
    season.addScreen(UI::UncommonStepFailView, {.touchClose = true});
    season.addScreen(UI::UncommonStepPersonalView);
    season.addScreen(UI::UncommonStepSharePersonalView);
    season.addScreen(UI::UncommonStepAwardView);
    season.addScreen(UI::UncommonStepFightRecordView);
    season.addScreen(UI::UncommonStepfightVideoView);
    season.addScreen(UI::UncommonStepZoneListView);
    season.addFullScreen(UI::HistoryRecordView);
    season.addScreen(UI::KingUncommonEnemyView);
    season.addScreen(UI::KingUncommonTopView);
    season.addScreen(UI::KingMatchRankAwardView);

    season.addFullScreen(UI::UncommonChamptionMatchView);
    // Four pages can cover the five values of KnockoutTab: UnCommonChampionRankView takes an
    // UncommonRankType, so the same page can serve ChampionRank and UncommonRank.
    season.addPages(UI::UncommonChampionMyMatchView, UI::UncommonChampionGuessView, UI::UncommonChampionClashView,
                    UI::UnCommonChampionRankView);
    // As the championship's.
    season.addScreen(
        UI::UncommonBarrageView,
        {.style = UIStyle::NONE, .order = UI_ORDER_FULL_SCREEN_1, .disableCache = true, .coversNothing = true});

    season.addScreen(UI::UncommonStepExperienceView);
    season.addScreen(UI::UnLockUncommonRiseView);
}
