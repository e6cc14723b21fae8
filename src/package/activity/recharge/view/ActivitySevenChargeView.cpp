/*
 * Shows seven recharge goals as day cells, with the further awards, the progress and the claim
 * button of the day that is chosen. The goals arrive by event: the first list sets the chosen day
 * to today, while later updates keep the player's choice. show() stores the list and then draws
 * both halves, which read it by day number less one. choose() only moves the chosen day and draws
 * the same two halves again.
 */
#include "package/activity/recharge/view/ActivitySevenChargeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"

using enum ITEM_AWARD_STATE;

namespace {

constexpr TextId kTimeLeft{25154}, kProgress{56018}, kHelp{25105};
constexpr TextId kNotYet{12314};
constexpr int kLastDay = 7;

TextId wordsOf(ITEM_AWARD_STATE state) {
    // Every state but CanGet and Got reads as not yet, AgainGet included.
    return state == CanGet ? CommonText::kClaim : state == Got ? CommonText::kClaimed : kNotYet;
}

}  // namespace

HallLook ActivitySevenChargeView::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_seven_charge"), .hasTimeLeft = false, .hasHelp = false};
}

void ActivitySevenChargeView::bindAllEvents() {
    onClick(_lastDay, [this] { choose(kLastDay); });
    // Reads _day at the moment of the tap, so it claims the day chosen then.
    onClick("btn_get", [this] { claim(_day); });
    bindHelpButton(find("btn_help"), kHelp);
}

void ActivitySevenChargeView::addAllGlobalEventHandler() {
    hear(Event::InitActivityProgressList, [this](const auto& packet) {
        // Must come before show(), which marks the chosen cell and fills the lower half from _day.
        _day = getToday();
        show(packet.list);
    });
    hear(Event::UpdateActivityProgressList, [this](const auto& packet) { show(packet.list); });
}

void ActivitySevenChargeView::active() {
    // Hidden until a full list of goals has come.
    find("wt_goals")->setVisible(false);
    const auto format = [](Seconds left) { return lang(kTimeLeft, TimeUtil::getBuildRemainTime(left)); };
    countDown(find<Label>("lbl_remain_time"), detached(format));
}

int ActivitySevenChargeView::getToday() const {
    const Timestamp start = ActivityController::get().getModel().getStartTimeById(getActivityId());
    const auto days = (serverTime() - start) / TimeUtil::kDay;
    // Thirty hours after the start one whole day has passed, which gives day 2. The clamp keeps
    // day 7 after the week is over and day 1 before the start.
    return static_cast<int>(std::clamp<Seconds>(days + 1, 1, kLastDay));
}

void ActivitySevenChargeView::show(const ActivityGoals& goals) {
    _goals = goals;
    // Any other count hides the goals, since the drawing below reads all seven by index.
    find("wt_goals")->setVisible(std::ssize(_goals) == kLastDay);
    if (std::ssize(_goals) != kLastDay) return;
    showDays();
    showChosen();
}

void ActivitySevenChargeView::choose(int day) {
    // exchange stores the new day and returns the old one, so a tap on the chosen day draws
    // nothing anew.
    if (std::exchange(_day, day) == day) return;
    showDays();
    showChosen();
}

void ActivitySevenChargeView::showDays() {
    // The list holds days 1 to 6, with index 0 for day 1. The seventh has its own widget.
    _days->setRows(kLastDay - 1, [this](Widget& cell, int index) {
        fillDay(cell, index + 1);
        onClick(cell, [this, index] { choose(index + 1); });
    });
    fillDay(*_lastDay, kLastDay);
}

void ActivitySevenChargeView::fillDay(Widget& cell, int day) {
    const ActivityProgressVo& goal = at(_goals, day - 1);
    const Ref<Widget> icon = cell.find("img_award"), mark = cell.find("wt_iconMask");
    PropItem::createItem(icon, atOr(PropsController::createServerItemVos(goal.award_list), 0),
                         {.isShowTips = false, .fit = true});
    UIUtil::setRedDocVisible(refOf(cell), goal.state == CanGet);
    // Two states share the mark and differ in its picture. The others hide it.
    mark->setVisible(goal.state == Got || goal.state == AgainGet);
    mark->find("img_icon")->setPicture(goal.state == Got ? "actionsevencharge_2.png" : "actionsevencharge_1.png");
    cell.find("img_selected")->setVisible(day == _day);
    cell.find<Label>("lbl_charge")->setText(lang(goal.name, goal.id, goal.max_progress));
}

void ActivitySevenChargeView::showChosen() {
    const ActivityProgressVo& goal = at(_goals, _day - 1);
    ItemVos awards = PropsController::createServerItemVos(goal.award_list);
    // Erasing from an empty vector is undefined, hence the check.
    if (!awards.empty()) awards.erase(awards.begin());  // the day's cell shows it
    showAwards(find("pgv_item"), awards);
    find<ProgressBar>("pb_charge")
        ->setProgress(static_cast<double>(goal.cur_progress), static_cast<double>(goal.max_progress));
    find<Label>("lbl_pb_charge")->setText(lang(kProgress, goal.cur_progress, goal.max_progress));
    const auto button = find<Button>("btn_get");
    button->setText(lang(wordsOf(goal.state)));
    setWidgetEnabled(button, goal.state == CanGet);
}
