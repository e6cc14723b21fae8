/*
 * Makes the team dragon known to the client in a fixed sequence: first the config tables it reads,
 * then its controller, then the screens that the controller opens. The screens hang on the handle
 * that the controller's registration returns, so that step cannot move below them. Screens listed
 * without options take the defaults.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonTables.h"
#include "package/dragon/model/DragonModel.h"
#include "package/dragon/view/DragonBallBookViews.h"
#include "package/dragon/view/DragonBallGrowthViews.h"
#include "package/dragon/view/DragonBallSlotViews.h"
#include "package/dragon/view/DragonCompassViews.h"
#include "package/dragon/view/DragonStoneTipsView.h"
#include "package/dragon/view/DragonSupportTaskView.h"

void registerDragonFeature(ModuleDefine& modules) {
    // The getters are passed uncalled; no row is looked up here.
    modules.addTables(ConfigManager::getDragonConfig, ConfigManager::getDragonBallConfig,
                      ConfigManager::getDragonEvolutionConfig, ConfigManager::getDragonTaskConfig,
                      ConfigManager::getSeekDragonBallSpeedConfig, ConfigManager::getSeekDragonBallWeightConfig);
    auto dragon = modules.addController<DragonController>(ModuleID::Dragon);
    dragon.addScreen(UI::DragonSupportTaskView);
    dragon.addScreen(UI::DragonStoneTipsView, {.touchClose = true});
    // This one floats over whatever is open, hence the tip order, no window style and nothing
    // counted as covered beneath it.
    dragon.addScreen(UI::DragonUpAttrEffectView,
                     {.style = UIStyle::NONE, .order = UI_ORDER_TIP, .coversNothing = true});

    dragon.addScreen(UI::DragonCompassUnlockView);
    dragon.addScreen(UI::DragonCompassUpgradeView);
    dragon.addScreen(UI::DragonStoneChooseView);
    dragon.addScreen(UI::DragonStoneBuyView);
    dragon.addScreen(UI::DragonExploreFinishView);

    dragon.addScreen(UI::DragonBallChooseView);
    dragon.addScreen(UI::DragonBallChangeView);
    dragon.addScreen(UI::DragonBallUpgradeView);
    dragon.addScreen(UI::DragonBallEvolutionView);
    dragon.addScreen(UI::DragonBallCollectView, {.touchClose = true});
    dragon.addScreen(UI::DragonBallDecomposeView);
}
