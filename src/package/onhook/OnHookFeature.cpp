/*
 * Registers the story and idle-income feature with the module system: its config tables, its
 * controller and its screens. The screens are attached to the handle that addController returns,
 * so the controller comes first. A new screen needs an entry here as well as its SCREEN
 * declaration, and a new table belongs in the addTables call.
 */
#include "core/mvc/ModuleDefine.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/view/OnHookAwardView.h"
#include "package/onhook/view/OnHookDescView.h"
#include "package/onhook/view/OnHookDropViews.h"
#include "package/onhook/view/OnHookEarningsView.h"
#include "package/onhook/view/OnHookFastFightView.h"
#include "package/onhook/view/OnHookFightResultView.h"
#include "package/onhook/view/OnHookMapView.h"
#include "package/onhook/view/OnHookTopView.h"
#include "package/onhook/view/OnHookVideoView.h"
#include "package/onhook/view/OnHookView.h"

namespace {
constexpr AudioId kCampaignMusic{1002};
constexpr int kCampaignMusicOrder = 10;
}  // namespace

void registerOnHookFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getOnHookLevelCfg, getOnHookChapterCfg, getOnHookAwardCfg, getOnHookFastFightCfg,
                      getHookRandomBubble, getMonsterCfg, getPassHeroCfg);

    auto stages = modules.addController<OnHookController>(ModuleID::OnHook);
    // The only screen here that brings its own music; like the map screen, it is kept out of the
    // cache.
    stages.addFullScreen(UI::OnHookView,
                         {.disableCache = true, .music = ScreenMusic{kCampaignMusicOrder, {kCampaignMusic}}});
    stages.addScreen(UI::OnHookMapView,
                     {.style = UIStyle::NONE, .order = UI_ORDER_FULL_SCREEN_1, .disableCache = true});
    // Has an order constant of its own, apart from the map's, as the two are separate screens
    // without a window style.
    stages.addScreen(UI::OnHookTopView, {.style = UIStyle::NONE, .order = UI_ORDER_FULL_SCREEN_2});
    stages.addScreen(UI::OnHookWorldLevelView, {.style = UIStyle::MODAL_2});
    stages.addScreen(UI::OnHookFastFightView, {.touchClose = true});
    stages.addScreen(UI::OnHookFightResultView, {.style = UIStyle::MODAL_2});
    stages.addScreen(UI::OnHookEarningsView, {.touchClose = true});
    stages.addScreen(UI::OnHookAwardView, {.touchClose = true});
    stages.addScreen(UI::OnHookDropInfoView, {.touchClose = true});
    // Pages rather than screens of their own, one for each tab of DropTabIndex.
    stages.addPages(UI::OnHookDropBossView, UI::OnHookDropView);
    stages.addScreen(UI::OnHookVideoView, {.touchClose = true});
    stages.addScreen(UI::OnHookDescView, {.style = UIStyle::FULLSCREEN, .hidesMainCity = true});
    stages.addScreen(UI::OnHookDialogView, {.style = UIStyle::MODAL_2});
}
