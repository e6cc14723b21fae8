/*
 * Fills two popups of the way home, one for a task and one for a building, from arguments copied
 * when they open. The state in those arguments decides which buttons show: claiming, or leaving
 * without an award. Claiming sends a request and closes at once, so neither popup waits for the
 * answer or redraws itself.
 */
#include "package/activity/collection/view/WenjiGoHomePopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/link/LinkEvents.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kNotDone{612194}, kFarAway{612195}, kReached{612196};
/// The picture of the first building.
constexpr int kFirstPicture = 9;

}  // namespace

void ActivityWenjiGoHomeTaskView::bindAllEvents() {
    onClick("btn_claim", &ActivityWenjiGoHomeTaskView::claim);
    onClick("btn_cancel", &ActivityWenjiGoHomeTaskView::close);
    onClick("btn_go", [this] {
        // Reads the jump target from _args before the popup closes.
        fireGlobalEvent(Event::LINK_OPEN_VIEW, {_args.award.jumpId});
        close();
    });
}

void ActivityWenjiGoHomeTaskView::active(const WenjiGoHomeTaskArgs& args) {
    _args = args;
    const WenjiTask& task = args.task;
    showAwards(find("pgv_awards"), args.award.itemList);
    // Progress past the goal is cut for both the text and the bar: 7 of 5 shows as 5/5.
    const Amount progress = std::min(task.curPro, task.maxPro);
    find<Label>("rlab_task")->setText(lang(task.taskName, task.maxPro));
    find<Label>("lab_progress")->setText(fmt::format("{}/{}", progress, task.maxPro));
    find<ProgressBar>("pb_progress")->setProgress(static_cast<double>(progress), static_cast<double>(task.maxPro));
    // Only CanGet offers the claim; every other state shows the two other buttons instead.
    const bool isDone = task.taskState == ITEM_AWARD_STATE::CanGet;
    find("btn_claim")->setVisible(isDone);
    UIUtil::setRedDocVisible(find("btn_claim"), isDone);
    for (const char* button : {"btn_go", "btn_cancel"}) find(button)->setVisible(!isDone);
    // Comes after the visibility changes, so that the row is laid out for the buttons now shown.
    find("wt_buttons")->restack();
}

void ActivityWenjiGoHomeTaskView::claim() {
    // The button is hidden in the other states, so this check repeats the rule of active at the
    // moment of the tap.
    if (_args.task.taskState != ITEM_AWARD_STATE::CanGet) return TipsController::get().showTips(kNotDone);
    const SC_WEN_JI_TASK_AWARD_INFO& award = _args.award;
    // The activity and the key come from the award record, the id from the task; the arguments
    // must hold a matching pair.
    ActivityCollectionController::get().reqGetWenjiTaskAward(award.activityId, award.keyIndex, _args.task.taskId);
    close();
}

void ActivityWenjiGoHomeTargetView::bindAllEvents() {
    onClick("btn_cancel", &ActivityWenjiGoHomeTargetView::close);
    onClick("btn_claim", [this] {
        ActivityCollectionController::get().reqGetWenjiTargetAward(_args.award.activityId, _args.target.targetId);
        close();
    });
}

void ActivityWenjiGoHomeTargetView::active(const WenjiGoHomeTargetArgs& args) {
    _args = args;
    const WenjiTarget& target = args.target;
    showAwards(find("pgv_awards"), args.award.itemList);
    const std::string name = lang(target.targetName);
    find<Label>("lab_title")->setText(name);
    const Ref<Widget> building = find("img_building");
    // Target ids count from 1, hence the minus 1: target 1 uses picture 9, target 3 picture 11.
    building->setPicture(fmt::format("wenji_gohome_build_{}.png", target.targetId + kFirstPicture - 1));
    // Needs the picture set first, as the size is taken from it.
    building->sizeToPicture();

    // Reaching the exact number is enough: a need of 20 is met by a total of 20, not by 19.
    const bool isReached = target.targetNeed <= args.total;
    const std::string need = isReached ? lang(kReached, name) : lang(kFarAway, target.targetNeed, name);
    // The finished sentence goes into a second text that centres it, so the language lookup runs
    // twice.
    find<Label>("rlab_need")->setText(lang(CommonText::kAlignCenter, need));
    find("btn_claim")->setVisible(isReached);
    find("btn_cancel")->setVisible(!isReached);
    find("wt_buttons")->restack();
    UIUtil::setRedDocVisible(find("btn_claim"), target.targetState == 0);
}
