/*
 * Registers the endless trial with the module system: its configuration tables, its controller
 * and, through the controller's entry, its screens. A screen that kTraits names for this trial has
 * to be registered here too, except the hub, which belongs to the dungeon feature as a whole.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/dup/endless/DupEndlessScreens.h"
#include "package/dup/endless/DupEndlessTables.h"
#include "package/dup/endless/model/DupEndlessModel.h"
#include "package/dup/endless/view/EndlessAwardViews.h"
#include "package/dup/endless/view/EndlessBattleView.h"
#include "package/dup/endless/view/EndlessRankViews.h"
#include "package/dup/endless/view/EndlessSelectBuffView.h"
#include "package/dup/endless/view/EndlessSupportViews.h"
#include "package/dup/endless/view/EndlessView.h"

void registerDupEndlessFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getTrialCfg, ConfigManager::getTrialBuffCfg, ConfigManager::getTrialRankCfg);
    auto endless = modules.addController<DupEndlessController>(ModuleID::DupEndless);
    endless.addScreen(UI::EndlessView);
    // Drawn without a window style and at the battle scene's interface order, as it accompanies a
    // battle that is being shown.
    endless.addScreen(UI::EndlessBattleView, {.style = UIStyle::NONE, .order = UI_ORDER_BATTLESCENE_UI});
    endless.addScreen(UI::EndlessChatpterAward, {.touchClose = true});
    endless.addScreen(UI::EndlessRewardView, {.touchClose = true});
    endless.addScreen(UI::EndlessSelectBuffView);
    endless.addScreen(UI::EndlessSupportView);
    endless.addScreen(UI::EndlessRankMasterView);
    // These are added as pages, unlike the screens above.
    endless.addPages(UI::EndlessRankView, UI::EndlessRankAwardView);
    endless.addPages(UI::EndlessFriendListView, UI::EndlessSelfListView);
}
