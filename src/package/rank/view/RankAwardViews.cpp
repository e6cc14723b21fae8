/*
 * Shows a board's goals with their awards and first achievers, and in a second view the first
 * players to reach one goal. The goals are read from the rank model and drawn again on each update
 * of it. The achievers bypass the model: the second view asks for them when it opens and fills its
 * list straight from the answering event. Claims and the opening of the second view go through the
 * rank controller.
 */
#include "package/rank/view/RankAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/RankBoard.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropItem.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/RankTables.h"
#include "package/rank/model/RankModel.h"

namespace {

constexpr TextId kNobodyYet{613205};
constexpr double kJumpDelay = 0.1;

/// The icon claims the award; before and after it shows what the award is.
void showAward(const Widget& row, const RankTaskAwardVo& task) {
    const Ref<Widget> holder = row.find("img_item");
    const auto goal = ConfigManager::getRankTaskAwardCfg(task.taskId);
    row.find<Label>("lbl_task")->setText(goal ? lang(goal->task_name, goal->value) : "");
    // Covers both a goal without configuration and one without items, so `front` below is never
    // called on an empty list. Only the first item of an award is shown.
    if (!goal || goal->award.empty()) return PropItem::clear(holder);

    // Stays empty unless the award can be claimed, so a tap on the icon sends a request in that
    // state alone.
    Callback<> claim;
    if (task.state == ITEM_AWARD_STATE::CanGet)
        claim = detached([id = task.taskId] { RankController::get().reqRankTaskAwardGet(id); });
    PropItem::createItem(holder, goal->award.front(), {.onTap = claim, .fit = true});
}

// Any state but `NotGet` counts as reached, so the achiever stays visible after the player has
// claimed the award.
void showFirstAchiever(Widget& row, const RankTaskAwardVo& task) {
    const Ref<Widget> block = row.find("wt_player");
    const bool isReached = task.state != ITEM_AWARD_STATE::NotGet;
    block->setVisible(isReached);
    row.find<Label>("lbl_empty")->setText(lang(kNobodyYet));
    row.find("lbl_empty")->setVisible(!isReached);
    row.restack();
    row.find("wt_goal")->restack();
    // The achiever's block is hidden by now, so its head, name and button need no filling.
    if (!isReached) return;
    PropHead::createHead(block->find("img_head"), task.playerHead,
                         {.frameId = task.playerHeadBg, .lv = task.playerLv, .playerId = task.playerId, .fit = true});
    block->find<Label>("lbl_name")->setText(task.playerName);
    // The id is copied into the handler, which runs long after the reference to `task` has gone.
    block->find("btn_look")->setClickHandler(detached([id = task.taskId] {
        RankController::get().openTopFiveView(id);
    }));
}

void fillTask(Widget& row, const RankTaskAwardVo& task) {
    showAward(row, task);
    // Shown in both `NotGet` and `Got`. A claimed goal therefore shows this image together with
    // `img_got`, and a claimable one shows only the red dot.
    row.find("img_not_get")->setVisible(task.state != ITEM_AWARD_STATE::CanGet);
    row.find("img_got")->setVisible(task.state == ITEM_AWARD_STATE::Got);
    row.find("img_red_dot")->setVisible(task.state == ITEM_AWARD_STATE::CanGet);
    showFirstAchiever(row, task);
}

void fillAchiever(Widget& row, const RankAchiever& player) {
    showRankedPlayer(row,
                     {.rank = player.rank,
                      .id = player.playerId,
                      .name = player.playerName,
                      .head = player.playerHead,
                      .frame = player.playerHeadBg,
                      .level = player.playerLv},
                     {.opensCard = true});
    row.find<Label>("lbl_time")->setText(TimeUtil::getRemainTime10(player.finishTime));
}

}  // namespace

void RankAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_TASK_AWARD_UPDATE, &RankAwardView::refreshView);
}

// The type must be set first, as both calls below filter by it. The jump is made only on opening,
// so later updates do not move the list to another goal.
void RankAwardView::active(RankType type) {
    _rankType = type;
    refreshView();
    jumpToAward();
}

void RankAwardView::refreshView() {
    _list->setItems(RankController::get().getModel().getRankTaskAwardList(_rankType), &fillTask);
}

void RankAwardView::jumpToAward() {
    const auto tasks = RankController::get().getModel().getRankTaskAwardList(_rankType);
    std::optional<int> target;
    for (int i = 0; i < std::ssize(tasks); ++i) {
        // The target follows each reached goal and the loop stops at the first claimable one.
        // States Got, Got, CanGet, NotGet give index 2; Got, Got, NotGet give 1; if none is
        // reached there is no target and no scrolling.
        if (tasks[i].state != ITEM_AWARD_STATE::NotGet) target = i;
        if (tasks[i].state == ITEM_AWARD_STATE::CanGet) break;
    }
    if (target) delayCallback(kJumpDelay, [this, target] { _list->scrollToItem(*target); });
}

void RankTopFiveView::active(int taskId) {
    // Only sends the request; the rows come with the event handled below.
    RankController::get().reqRankTaskAward(taskId);
}

void RankTopFiveView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_TASK_AWARD, [this](const SC_RANK_TASK_AWARD& answer) {
        find<List>("pgv_rank")->setItems<RankAchiever>(answer.rankList, &fillAchiever, ScrollPosition::Reset);
    });
}
