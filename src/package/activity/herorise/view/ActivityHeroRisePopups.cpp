/*
 * Runs the three popups of the hero-rise pass. The two that sell something look up the pass by
 * activity id when they open and keep it for the purchase; the third draws the level-up packet it
 * is given. A purchase ends in a request or a payment, and the pass itself changes when the server
 * sends new progress.
 */
#include "package/activity/herorise/view/ActivityHeroRisePopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/herorise/ActivityHeroRiseController.h"
#include "package/activity/herorise/model/ActivityHeroRiseModel.h"
#include "package/activity/herorise/model/ActivityHeroRiseVo.h"
#include "package/common/PassLevel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/vip/VIPController.h"

namespace {

/// Each around the price and the amount.
constexpr TextId kAskForLevels{48029}, kAskForPoints{48028};
constexpr TextId kFreeTrack{48127};
/// Ten steps of points.
constexpr ParamId<int> kMostPoints{254};
constexpr int kPointSteps = 10, kAwardsInLine = 4;

Ref<ActivityHeroRiseVo> findPass(int activityId) {
    return ActivityHeroRiseController::get().getModel().getHeroRiseVo(activityId);
}

}  // namespace

void ActivityHeroRisePointView::active(int activityId) {
    _pass = findPass(activityId);
    // The price and level methods below use the pass unchecked, so no choices are shown without
    // one.
    if (!_pass) return close();
    const int rows = static_cast<int>(_pass->getHightAwardList().size());
    // The order counts: sellsPoints takes index 1 for points. The last row stands for the levels
    // beyond the table, so 51 rows let 50 levels be bought, and no rows give 0. A step of points
    // is a tenth of the parameter, so 1000 would give steps of 100.
    showChoices({{.most = std::max(rows - 1, 0), .ask = kAskForLevels},
                 {.most = kPointSteps,
                  .step = ConfigManager::getSystemParam(kMostPoints) / kPointSteps,
                  .ask = kAskForPoints}});
}

// Takes steps, where buy and getLevelAfter take the amount. At the default costs, 3 steps of
// points come to 90 and 3 levels to 30.
Amount ActivityHeroRisePointView::getPrice(Amount steps) const {
    return steps * (sellsPoints() ? _pass->getBuyExpCost() : _pass->getBuyLevelCost());
}

int ActivityHeroRisePointView::getLevelAfter(Amount amount) const {
    return sellsPoints() ? _pass->getLevelAfter(amount) : _pass->getLevel() + static_cast<int>(amount);
}

void ActivityHeroRisePointView::buy(Amount amount) {
    ActivityHeroRiseController::get().reqBuyLevel(_pass->getId(),
                                                  sellsPoints() ? RisePurchase::Points : RisePurchase::Levels, amount);
}

// Closes the main pass screen, not this popup.
void ActivityHeroRisePointView::leaveToRecharge() {
    Game().UI.closeUI(UI::ActivityHeroRiseView);
}

void ActivityHeroRiseUnlockView::bindAllEvents() {
    onClick("btn_buy", &ActivityHeroRiseUnlockView::buy);
}

void ActivityHeroRiseUnlockView::active(int activityId) {
    _pass = findPass(activityId);
    if (_pass)
        showPassOffer(*getRoot(), PropsController::createServerItemVos(_pass->getUnlockAward()),
                      _pass->getUnlockHighAwardCost());
}

void ActivityHeroRiseUnlockView::buy() {
    // The popup may have opened without finding a pass, and then there is no pay id to use.
    if (!_pass) return;
    // This starts the payment and does not mark the track as bought; getIsBuy turns true when a
    // progress packet brings the high track's type.
    VIPController::get().sendPayByPayIDItemType(_pass->getGoodsID());
    close();
}

void ActivityHeroRiseUpLevelView::bindAllEvents() {
    onClick("btn_ok", &ActivityHeroRiseUpLevelView::close);
}

void ActivityHeroRiseUpLevelView::active(const SC_RISING_UPGRADE_DATA& levelUp) {
    constexpr int kFree = 1, kHigh = SC_RISING_DATA::kHighTrack;
    find<Label>("blab_level")->setText(levelUp.level);
    // Any other type leaves the picture and the tip as they are.
    if (levelUp.type == kFree || levelUp.type == kHigh) {
        find("img_color")->setPicture(levelUp.type == kFree ? "herorise_uplevel_bg2.png" : "herorise_uplevel_bg1.png");
        find<Label>("lab_tip")->setText(levelUp.type == kFree ? lang(kFreeTrack) : "");
    }
    find("wt_award")->setVisible(!levelUp.award_list.empty());
    const auto list = find<List>("pgv1");
    // One column per award, from 1 to 4: 3 awards give 3 columns, 7 give 4, and an empty list
    // still gives 1.
    list->setColumns(std::clamp(static_cast<int>(levelUp.award_list.size()), 1, kAwardsInLine));
    list->setItems(
        PropsController::createServerItemVos(levelUp.award_list),
        [](Widget& cell, const Ref<ItemVo>& award) {
            PropItem::createItem(cell.find("wt_prop"), award, {.isShowName = true, .fit = true});
        },
        ScrollPosition::Reset);
}
