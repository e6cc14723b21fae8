#include "package/common/GoalRow.h"

#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "platform/qx/Button.h"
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

bool canClaim(ITEM_AWARD_STATE state) {
    return state == ITEM_AWARD_STATE::CanGet || state == ITEM_AWARD_STATE::AgainGet;
}

}  // namespace

void showGoal(Widget& row, const Goal& goal) {
    const bool isClaimable = canClaim(goal.state), isClaimed = goal.state == ITEM_AWARD_STATE::Got;
    const bool isOpen = !isClaimable && !isClaimed;

    row.find<Label>("lab_goal")->setText(goal.title);
    showAwards(row.find("pgv_goalAwards"), goal.awards, {.isGray = isClaimed});
    const auto progress = row.find<Label>("lab_progress");
    progress->setText(goal.progress);
    progress->setVisible(isOpen && !goal.progress.empty());
    showCount(*row.find<ProgressBar>("pb_goal"), goal.count);

    const bool waits = isOpen && !goal.waiting.empty();
    showButton(row.find("btn_go"), isOpen && !waits && goal.onGo, goal.onGo);
    const auto claim = row.find<Button>("btn_claim");
    showButton(claim, isClaimable || waits, waits ? goal.onGo : goal.onClaim);
    if (!goal.waiting.empty()) claim->setText(waits ? goal.waiting : lang(CommonText::kClaim));
    claim->setGray(waits);
    claim->setEnabled(!waits || goal.onGo);
    row.find("lab_claimed")->setVisible(isClaimed);
    row.find("wt_goalState")->restack();
    UIUtil::setRedDocVisible(claim, isClaimable);
}

int goalSortKey(ITEM_AWARD_STATE state) {
    return canClaim(state) ? 0 : state == ITEM_AWARD_STATE::Got ? 2 : 1;
}
