/*
 * Registers this feature's tables, controller and screens with the module system. One call of the
 * function hands over the config getters first, then creates the controller entry and hangs each
 * screen on it, with options that set how the screen behaves. A screen declared in
 * HeroDetailScreens.h needs its entry here as well.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/detail/view/ChangeTalentView.h"
#include "package/hero/detail/view/HeroAttrTipsView.h"
#include "package/hero/detail/view/HeroCommentView.h"
#include "package/hero/detail/view/HeroDestinyView.h"
#include "package/hero/detail/view/HeroExclusivePopups.h"
#include "package/hero/detail/view/HeroExclusiveView.h"
#include "package/hero/detail/view/HeroFightUpEffectView.h"
#include "package/hero/detail/view/HeroFuseView.h"
#include "package/hero/detail/view/HeroGiftChangeView.h"
#include "package/hero/detail/view/HeroGrowthViews.h"
#include "package/hero/detail/view/HeroInfoView.h"
#include "package/hero/detail/view/HeroSelectView.h"
#include "package/hero/detail/view/HeroSkillTipsView.h"
#include "package/hero/detail/view/HeroTalentViews.h"
#include "package/hero/detail/view/HeroView.h"

void registerHeroDetailFeature(ModuleDefine& modules) {
    // These are the six tables declared in HeroDetailTables.h; a table added there belongs in this
    // list too.
    modules.addTables(ConfigManager::getHeroFuseConfig, ConfigManager::getExclusiveActivateCfg,
                      ConfigManager::getExclusiveCfg, ConfigManager::getExclusiveSuitCfg,
                      ConfigManager::getTalentRecommendCfg, ConfigManager::getTalentRecastCfg);
    // The screens below are added to this entry, which ties them to HeroDetailController under its
    // module id.
    auto detail = modules.addController<HeroDetailController>(ModuleID::HeroDetail);
    // `touchClose` is given to the popups one by one; a screen added without it keeps the default,
    // as HeroExclusiveView does.
    detail.addScreen(UI::HeroSelectView, {.touchClose = true});
    detail.addScreen(UI::HeroUpStarChooseResView, {.touchClose = true});
    detail.addScreen(UI::HeroSkillTipsView, {.touchClose = true});
    detail.addScreen(UI::HeroUnlockSkillTipsView, {.touchClose = true});
    detail.addScreen(UI::HeroAttrTipsView, {.touchClose = true});
    detail.addScreen(UI::OtherHeroAttrTipsView, {.touchClose = true});
    detail.addScreen(UI::HeroCommentView, {.touchClose = true});
    detail.addScreen(UI::HeroDestinyView, {.touchClose = true});
    detail.addScreen(UI::HeroGetTalentView, {.touchClose = true});
    detail.addScreen(UI::HeroUpTalentView, {.touchClose = true});
    detail.addScreen(UI::HeroTalentListView, {.touchClose = true});
    detail.addScreen(UI::ChangeTalentView, {.touchClose = true});
    detail.addScreen(UI::HeroGiftChangeView, {.touchClose = true});
    detail.addScreen(UI::HeroInfoView, {.touchClose = true});
    detail.addScreen(UI::HeroExclusiveView);
    detail.addScreen(UI::HeroExclusiveGradeupView, {.touchClose = true});
    detail.addScreen(UI::ExclusivePreview, {.touchClose = true});
    // The fusion screen and the hero screen are the two registered as full screens, and neither
    // passes options.
    detail.addFullScreen(UI::HeroFuseView);
    detail.addFullScreen(UI::HeroView);
    detail.addScreen(UI::HeroUpStepTipsView, {.touchClose = true});
    detail.addScreen(UI::HeroUpStepResultView, {.touchClose = true});
    detail.addScreen(UI::HeroUpStarResultView, {.touchClose = true});
    // The fight-power effect is the one entry with its own style and order: it has no window
    // style, sits at the order of tips, and is marked as covering nothing, so that it can play
    // over the screen in use.
    detail.addScreen(UI::HeroFightUpEffectView, {.style = UIStyle::NONE, .order = UI_ORDER_TIP, .coversNothing = true});
}
