#include "package/common/GoalRow.h"

#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

void showButton(const Ref<Widget>& button, bool isShown, const Callback<>& onTap) {
    button->setVisible(isShown);
    button->setClickHandler(detached([onTap] { onTap(); }));
}

void showCount(ProgressBar& bar, const std::optional<GoalCount>& count) {
    bar.setVisible(count.has_value());
    if (!count) return;
    bar.setProgress(static_cast<double>(count->done), static_cast<double>(count->target));
    bar.find<Label>("lab_goalCount")
        ->setText(Common::getMoneyUnit(count->done) + "/" + Common::getMoneyUnit(count->target));
}

}  // namespace

void showGoal(Widget& row, const Goal& goal) {
    const bool isClaimable = goal.state == GoalState::Claimable, isClaimed = goal.state == GoalState::Claimed;
    const bool isOpen = !isClaimable && !isClaimed;

    row.find<Label>("lab_goal")->setText(goal.title);
    showAwards(row.find("pgv_goalAwards"), goal.awards, {.isGray = isClaimed});
    const auto progress = row.find<Label>("lab_progress");
    progress->setText(goal.progress);
    progress->setVisible(isOpen && !goal.progress.empty());
    showCount(*row.find<ProgressBar>("pb_goal"), goal.count);

    showButton(row.find("btn_go"), isOpen && goal.onGo, goal.onGo);
    showButton(row.find("btn_claim"), isClaimable, goal.onClaim);
    row.find("lab_claimed")->setVisible(isClaimed);
    row.find("wt_goalState")->restack();
    UIUtil::setRedDocVisible(row.find("btn_claim"), isClaimable);
}

int goalSortKey(GoalState state) {
    return state == GoalState::Claimable ? 0 : state == GoalState::Claimed ? 2 : 1;
}
