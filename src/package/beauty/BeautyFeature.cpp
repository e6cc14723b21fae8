/*
 * Registers what the beauty feature consists of: its config tables, its controller and its
 * screens. The screens are added through the handle that addController returns, so the controller
 * has to be registered before them.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/view/BeautyDeals.h"
#include "package/beauty/view/BeautyDialogView.h"
#include "package/beauty/view/BeautyGrowthViews.h"
#include "package/beauty/view/BeautyMainView.h"
#include "package/beauty/view/BeautyPages.h"
#include "package/beauty/view/BeautyShowView.h"
#include "package/beauty/view/BeautySlimResultView.h"
#include "package/beauty/view/BeautyView.h"
#include "package/beauty/view/BeautyVisitView.h"

void registerBeautyFeature(ModuleDefine& modules) {
    modules.addTables(ConfigManager::getBeautyCfg, ConfigManager::getBeautySlimCfg,
                      ConfigManager::getBeautyPatronizeCfg, ConfigManager::getBeautySkillCfg,
                      ConfigManager::getBeautyStoryCfg);
    auto beauty = modules.addController<BeautyController>(ModuleID::Beauty);
    beauty.addFullScreen(UI::BeautyView);
    // These are registered as pages, apart from the screens below. BeautyBarrageView is among
    // them, which the controller opens with the screen it belongs to as its argument.
    beauty.addPages(UI::BeautyListView, UI::BeautyBookView, UI::BeautyAttrView, UI::BeautyBarrageView);
    beauty.addScreen(UI::BeautyMainView);
    // Three screens set touchClose: this one, the slimming result and the review. The others keep
    // the default options.
    beauty.addScreen(UI::BeautyGetView, {.touchClose = true});
    beauty.addScreen(UI::BeautyShowView);
    beauty.addScreen(UI::BeautyLookOtherView);
    beauty.addScreen(UI::BeautySlimView);
    beauty.addScreen(UI::BeautySlimResultView, {.touchClose = true});
    beauty.addScreen(UI::BeautyAwardView);
    beauty.addScreen(UI::BeautySkillView);
    beauty.addScreen(UI::BeautyPatronizeView);
    beauty.addScreen(UI::BeautyVisitView);
    beauty.addScreen(UI::BeautyStoryView);
    beauty.addScreen(UI::BeautyDialogView);
    beauty.addScreen(UI::BeautyReviewView, {.touchClose = true});
    beauty.addScreen(UI::BeautyContractView);
    beauty.addScreen(UI::BeautyChangeView);
}
