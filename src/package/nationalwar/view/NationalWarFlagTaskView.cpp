/*
 * Shows the tasks for the season's flag as goal rows, the finished groups as stars, and the flag
 * itself, all read from the model. Opening draws all three parts. A task update redraws only the
 * rows and the flag, and the stars follow when the reward screen closes. Claims go out as requests
 * through the controller, and nothing is marked as claimed here before an update event arrives.
 * The screen closes itself once the war is no longer open.
 */
#include "package/nationalwar/view/NationalWarFlagTaskView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/hero/HeroController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/props/PropsController.h"
#include "package/props/PropsScreens.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kCanClaim{606832}, kToEarn{606833};
constexpr auto kGlow = "E24151_QM";

NationalWarController& war() {
    return NationalWarController::get();
}

const NationalWarModel& model() {
    return war().getModel();
}

Goal describe(int taskId, const NationalFlagTaskCfg& task) {
    // A task without a record in the model is drawn as not started, with 0 done and the state
    // NotGet.
    const NationalWarFlagTaskInfoVo* info = model().getFlagTaskVoById(taskId);
    // Capped at the target, so 12 done out of 10 reads as 10.
    const Amount done = std::min(info ? info->value : 0, task.value);
    Goal goal{.title = lang(task.title, task.value, done, task.value),
              .state = info ? info->state : ITEM_AWARD_STATE::NotGet,
              .onClaim = detached([taskId] { war().reqNationalFlagTaskAward(taskId); }),
              .waiting = lang(CommonText::kClaim)};
    goal.awards = PropsController::createBaseItemVos(subTable(task.reward, 1, 1));
    return goal;
}

/// Until he can claim it, the player reads what it does.
void claimFlag() {
    if (model().getFlagFinalAwardCanReceive()) return war().reqNationalFlagTaskFinalAward();
    if (const auto season = model().getSeasonCfg()) HeroController::get().openFlagTipsView(season->war_flag);
}

}  // namespace

void NationalWarFlagTaskView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_FlagTask_Update, [this] {
        showTasks();
        showFlag();
    });
    // A new star waits until the player has seen what the last task of its group has brought.
    addGlobalEventHandler(Event::UI_CLOSE, [this](const UIChange& screen) {
        if (screen.name == UI::GetItemView) showStars();
    });
    addGlobalEventHandler(Event::NationalWar_UpdateInfo, [this] {
        if (!model().getIsOpening()) close();
    });
}

void NationalWarFlagTaskView::active() {
    showTasks();
    showStars();
    showFlag();
}

void NationalWarFlagTaskView::showTasks() {
    const auto season = model().getSeasonCfg();
    find<List>("pgv_task")->setItems(model().getFlagTaskList(), [season](Widget& row, int taskId) {
        // Task ids count from 1 and the season's table from 0, so task 3 reads index 2.
        showGoal(row, describe(taskId, season->war_flag_task.at(taskId - 1)));
    });
}

void NationalWarFlagTaskView::showStars() {
    // A task without a record counts as not received and keeps the group open. An empty list
    // counts as done, since all_of is true for it.
    const bool isGroupDone = std::ranges::all_of(model().getFlagTaskList(), [](int taskId) {
        const NationalWarFlagTaskInfoVo* task = model().getFlagTaskVoById(taskId);
        return task && task->getIsReceive();
    });
    // The current group counts only when all its rewards have been taken. With a show type of 3
    // the bar stands at 2 until then, and at 3 afterwards.
    find<StarBar>("spb_star")->setValue(model().getFlagTaskShowType() - (isGroupDone ? 0 : 1));
}

void NationalWarFlagTaskView::showFlag() {
    const auto season = model().getSeasonCfg();
    if (!season) return;
    const Ref<Widget> cell = find("wt_flag");
    // The tap runs claimFlag in every state of the flag, and claimFlag asks the model at that
    // moment whether to claim or to show the tips.
    PropItem::createItem(cell, ItemCount{season->war_flag, 1}, {.onTap = detached(&claimFlag)});
    if (const auto item = ConfigManager::getItemConfig(season->war_flag)) {
        find<Label>("lab_flag")->setText(item->name);
        find<Label>("lab_flag")->setTextColor(ITEM_COLOR_TEXT[item->quality]);
    }

    const bool isClaimed = model().getFlagFinalAwardIsReceive(), canClaim = model().getFlagFinalAwardCanReceive();
    find("img_claimed")->setVisible(isClaimed);
    const auto bubble = find<Label>("lab_talk");
    // The bubble goes once the flag has been claimed. Until then its text tells whether it can be
    // claimed now or must still be earned.
    bubble->setVisible(!isClaimed);
    bubble->setText(lang(canClaim ? kCanClaim : kToEarn));
    // Every redraw settles the glow one way or the other, so it also goes away after the claim.
    if (canClaim)
        Game().UIEffect.addSpineRo(*cell, kGlow, {.action = "action1", .offset = {-2, 0}, .loop = true, .scale = 1.1});
    else
        Game().UIEffect.removeSpine(*cell, kGlow);
}
