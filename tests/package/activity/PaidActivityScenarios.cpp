/*
 * Brings the screens of the paid activities, such as the pass, cards, funds, shops and gifts, into
 * the state that a scenario is named for. A scenario opens its page through a controller or by
 * activity id, and some then tap or push a server message to reach a variant or a screen on top.
 * Where a step needs the finished page, game.settle() comes between opening and acting. Season and
 * boot options decide which game the steps run in.
 */
#include "core/utils/ServerClock.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/card/ActivityCardScreens.h"
#include "package/activity/fund/ActivityFundController.h"
#include "package/activity/fund/ActivityFundScreens.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/herorise/ActivityHeroRiseScreens.h"
#include "package/activity/limitbuy/ActivityLimitBuyController.h"
#include "package/activity/limitbuy/ActivityLimitBuyScreens.h"
#include "package/activity/magicbox/ActivityMagicBoxController.h"
#include "package/activity/magicbox/ActivityMagicBoxScreens.h"
#include "support/Scenario.h"
#include "support/Steps.h"

namespace {

constexpr int kPass = ActivityDefine::ACTIVITY_ID_Rise;

// Settles before it returns, so callers can tap or push at once.
void openPass(TestGame& game) {
    ActivityHeroRiseController::get().openActivityHeroRiseView();
    game.settle();
}

// Does not settle, unlike openPass. A scenario that goes on to push or tap has to settle first, as
// the "pieces" variant does.
void openActivity(int id) {
    ActivityController::get().openActivityViewById(id);
}

}  // namespace

SCENARIO(ActivityHeroRiseView) {
    openPass(game);
}
// The steps equal those of the plain scenario; only the boot as a new player makes the difference.
SCENARIO(ActivityHeroRiseView, .variant = "new", .boot = Boot::NewPlayer) {
    openPass(game);
}
SCENARIO(ActivityHeroRiseView, .variant = "tasks") {
    openPass(game);
    tapAndSettle(game, "sc2.btn_up");
}
// Pushed after the page is open, so the new record has to update a page already on show: level 4,
// with 20 of 100 points towards the next.
SCENARIO(ActivityHeroRiseView, .variant = "bought") {
    openPass(game);
    game.push(SC_RISING_DATA{.activityId = kPass, .level = 4, .exp = 20, .max_exp = 100, .type = 2});
}
SCENARIO(ActivityHeroRiseUnlockView) {
    openPass(game);
    game.tap("btn_unlock");
}
// Opened directly through the UI with the pass id as its argument, on top of the pass page and
// without a tap.
SCENARIO(ActivityHeroRisePointView) {
    openPass(game);
    Game().UI.openUI(UI::ActivityHeroRisePointView, kPass);
}
// No page is opened first, because the upgrade message alone has to bring up this screen.
SCENARIO(ActivityHeroRiseUpLevelView) {
    game.push(SC_RISING_UPGRADE_DATA{
        kPass, 12, 1, {{.tid = 3, .num = 50}, {.tid = 10403, .num = 1}, {.tid = 11003, .num = 10}}});
}

SCENARIO(ActivityMonthCardView) {
    openActivity(11);
}
SCENARIO(ActivityMonthCardView, .variant = "new", .boot = Boot::NewPlayer) {
    ActivityController::get().openWelfareView(11);
}
SCENARIO(ActivityWeekCardView, .season = Season::Autumn) {
    openActivity(508);
}
// Differs from the scenario above only in the activity id, 643 instead of 508, as both lead to the
// same screen.
SCENARIO(ActivityWeekCardView, .variant = "plain", .season = Season::Autumn) {
    openActivity(643);
}
SCENARIO(ActivityWeekCardPayTypeView, .season = Season::Contests) {
    openActivity(523);
}
SCENARIO(ActivityRecruitCardView, .season = Season::Autumn) {
    openActivity(555);
}

SCENARIO(ActivityFundView) {
    ActivityFundController::get().openFundView();
}
SCENARIO(ActivityFundView, .variant = "bought") {
    ActivityFundController::get().openFundView();
    game.settle();
    game.tap("sc_fund2.btn_up");
}
SCENARIO(ActivityFundAwardPreview) {
    ActivityFundController::get().openFundAwardPreview(ConfigManager::getMonthFundConfig(1)->list);
}
SCENARIO(ActivityGrowthFundView) {
    openActivity(14);
}

SCENARIO(ActivityLimitPurchaseView) {
    ActivityLimitBuyController::get().openActivityLimitPurchaseView();
}
SCENARIO(ActivityNewServerShopView, .boot = Boot::NewPlayer) {
    ActivityLimitBuyController::get().openNewServerShopView();
}

SCENARIO(ActivityMagicBoxView) {
    ActivityMagicBoxController::get().openMagicBoxView();
}
SCENARIO(ActivityAdvanceLogView, .boot = Boot::NewPlayer) {
    ActivityMagicBoxController::get().openAdvanceLogView();
}
SCENARIO(ActivityMagicBoxRewardView) {
    ActivityMagicBoxController::get().openMagicBoxView();
    game.settle();
    game.tap("img_task.btn_more");
}

// Reaches the same reward screen as the scenario above, but from the button in img_charge instead
// of the one in img_task.
SCENARIO(ActivityMagicBoxRewardView, .variant = "topup") {
    ActivityMagicBoxController::get().openMagicBoxView();
    game.settle();
    game.tap("img_charge.btn_more");
}

SCENARIO(ActivityKeepingTheSupremeView, .season = Season::Summer) {
    openActivity(720);
}
SCENARIO(ActivityKeepingTheSupremeView, .variant = "garden", .season = Season::Summer) {
    openActivity(663);
}
SCENARIO(ActivityCustomizedGiftView, .season = Season::Summer) {
    openActivity(642);
}
SCENARIO(ActivitySuccubusView, .season = Season::Summer) {
    openActivity(619);
}
SCENARIO(ActivitySuccubusView, .variant = "pieces", .season = Season::Summer) {
    openActivity(619);
    game.settle();
    using enum ITEM_AWARD_STATE;
    // Two of the four entries can be claimed, and only the first carries a param_list. Entries 3
    // and 4 leave their state at its default, so the page shows both kinds side by side.
    game.push(SC_ACTIVITY_YUNYING_PROGRESS_INFO{
        619,
        0,
        {{.id = 1, .state = CanGet, .param_list = {{1, 61007}}}, {.id = 2, .state = CanGet}, {.id = 3}, {.id = 4}}});
}
