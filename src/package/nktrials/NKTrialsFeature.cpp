/*
 * Makes the camp trials known to the program: their two config tables, the controller under its
 * module id, and the screens with their opening options. A screen that the controller opens by
 * name has its entry here.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/NKTrialsScreens.h"
#include "package/nktrials/NKTrialsTables.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/view/NKTrialsAwardViews.h"
#include "package/nktrials/view/NKTrialsRunViews.h"
#include "package/nktrials/view/NKTrialsSupportViews.h"
#include "package/nktrials/view/NKTrialsView.h"

void registerNKTrialsFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getJZTrialCfg, ConfigManager::getJZTrialBuffCfg);
    auto trials = modules.addController<NKTrialsController>(ModuleID::NKTrials);
    trials.addFullScreen(UI::NKTrialsView);
    // Shown without a window style and placed in the order of the battle scene's UI.
    trials.addScreen(UI::NKTrialsBattleView, {.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI});
    trials.addScreen(UI::NKTrialsChatpterAward, {.touchClose = true});
    trials.addScreen(UI::NKTrialsRewardView, {.touchClose = true});
    trials.addScreen(UI::NKTrialsPreviewView, {.touchClose = true});
    trials.addScreen(UI::NKTrialsSelectBuffView);
    trials.addScreen(UI::NKTrialsSupportView);
    trials.addScreen(UI::NKTrialsRankMasterView);
    // Pages are shown inside a frame and not opened alone; the two support lists below, for
    // example, belong to NKTrialsSupportView.
    trials.addPages(UI::NKTrialsRankView, UI::NKTrialsRankAwardView);
    trials.addPages(UI::NKTrialsFriendListView, UI::NKTrialsSelfListView);
}
