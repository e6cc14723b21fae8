/*
 * Shows the daily recharge rewards, one tab for each. Opening the view requests the list and
 * empties the display; each `UpdateDailyCharge` then rebuilds the tabs and their red dots, and
 * choosing a tab shows its reward. The button reads the state of the chosen reward to decide
 * between recharging, claiming and a tip.
 */
#include "package/activity/recharge/view/ActivityDailyChargeView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/ActivityRecords.h"
#include "package/activity/recharge/ActivityRechargeController.h"
#include "package/activity/recharge/ActivityRechargeEvents.h"
#include "package/activity/recharge/view/ChargeButton.h"
#include "package/common/AwardRow.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/BitmapLabel.h"

using enum ITEM_AWARD_STATE;

namespace {

/// Around the amount to recharge.
constexpr TextId kTab{48131};
constexpr TextId kAlreadyClaimed{21512};
// As a floating-point number, so that the division keeps fractions: 300 diamonds give 30, and 65
// give 6.5.
constexpr double kDiamondsPerMoney = 10;

/// The last reward that can be claimed, or else the first.
int findStart(const std::vector<DailyPayReward>& rewards) {
    // Runs from the end and stops before index 0, which is the fallback anyway. So an empty list
    // also gives 0, without being read.
    for (int index = static_cast<int>(rewards.size()) - 1; index > 0; --index)
        if (at(rewards, index).state == CanGet) return index;
    return 0;
}

std::string_view wordsOf(ITEM_AWARD_STATE state) {
    return state == Got ? ChargeWords::kClaimed : state == CanGet ? ChargeWords::kClaim : ChargeWords::kRecharge;
}

}  // namespace

void ActivityDailyChargeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateDailyCharge, &ActivityDailyChargeView::update);
}

void ActivityDailyChargeView::active() {
    ActivityRechargeController::get().reqDailyPayInfo();
    // An empty list makes `update` treat the next packet as the first and pick the starting tab
    // again.
    _rewards.clear();
    _tabs->show({});
    find("wt_reward")->setVisible(false);
}

void ActivityDailyChargeView::update(const SC_DAILY_PAY_INFO& packet) {
    // Has to be read before the list is replaced on the next line.
    const bool isFirst = _rewards.empty();
    _rewards = packet.list;
    find("wt_reward")->setVisible(!_rewards.empty());
    const auto titleOf = [](const DailyPayReward& reward) {
        return lang(kTab, static_cast<double>(reward.total_pay) / kDiamondsPerMoney);
    };
    // Only the first packet picks the tab by `findStart`. Later ones, such as after a claim, keep
    // the tab the player is on. The handler looks its reward up by index when called, so it reads
    // the current list.
    _tabs->show({.titles = mapped(_rewards, titleOf),
                 .start = isFirst ? findStart(_rewards) : _tabs->getChosen().value_or(0),
                 .onChosen = whileAlive([this](int index) { showReward(at(_rewards, index)); })});
    for (int index = 0; index < _tabs->getCount(); ++index)
        _tabs->setRedDot(index, at(_rewards, index).state == CanGet);
}

void ActivityDailyChargeView::showReward(const DailyPayReward& reward) {
    find<BitmapLabel>("blbl_charge_num")->setText(toText(reward.remain_pay));
    find("wt_remain")->restack();
    showAwards(find("pgv_award"), PropsController::createServerItemVos(reward.award));
    showChargeButton(find("btn_get"), wordsOf(reward.state), reward.state == Got);
}

void ActivityDailyChargeView::press() {
    // Without a chosen tab the index is -1, which finds no reward, so a press before the list has
    // arrived does nothing.
    const DailyPayReward* reward = tryAt(_rewards, _tabs->getChosen().value_or(-1));
    if (!reward) return;
    if (reward->state == NotGet) return ActivityController::get().openWelfareViewByCharge();
    if (reward->state == CanGet) return ActivityRechargeController::get().reqDailyPayGetAward(reward->id);
    TipsController::get().showTips(kAlreadyClaimed);
}
