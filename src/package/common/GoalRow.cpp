/*
 * Fills a row from a goal, and ranks goal states for sorting. showGoal first reduces state and
 * lock to claimable, claimed, open or locked. Together with the waiting and ended texts, these
 * decide which button or label stands at the row's end. The visibility of these parts is set anew
 * at each call, so a row can be reused for another goal.
 */
#include "package/common/GoalRow.h"

#include "core/config/Lang.h"
#include "core/utils/Common.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/Countdown.h"
#include "platform/qx/Button.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Around the time.
constexpr TextId kEndsIn{13013};

// The handler is replaced even on a hidden button, so a reused row doesn't keep the one of its
// former goal.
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

void showTimeLeft(const Ref<Label>& label, Timestamp end) {
    label->setVisible(end > 0);
    label->getParentWidget()->restack();
    // A reused row may still be counting down for its former goal.
    if (end == 0) return stopCountdown(label);
    // The countdown takes a duration, not a moment: an end at 1000 with the server at 940 runs for
    // 60 seconds.
    startCountdown(label, end - serverTime(),
                   {.format = detached([](Seconds left) { return lang(kEndsIn, TimeUtil::getRemainTime12(left)); })});
}

}  // namespace

void showGoal(Widget& row, const Goal& goal) {
    // A lock overrules the state: a locked goal is neither claimable, claimed nor open, even if
    // its state is CanGet. Without a lock, each state besides CanGet and Got counts as open.
    const bool isClaimable = goal.state == ITEM_AWARD_STATE::CanGet && !goal.isLocked;
    const bool isClaimed = goal.state == ITEM_AWARD_STATE::Got && !goal.isLocked;
    const bool isOpen = !isClaimable && !isClaimed && !goal.isLocked, hasEnded = !goal.ended.empty();

    row.find<Label>("lab_goal")->setText(goal.title);
    showTimeLeft(row.find<Label>("lab_goalTime"), goal.endTime);
    showAwards(
        row.find("pgv_goalAwards"), goal.awards,
        {.isGray = isClaimed, .isLocked = goal.isLocked, .lockedItem = goal.lockedItem, .heroAward = goal.heroAward});
    const auto progress = row.find<Label>("lab_progress");
    progress->setText(goal.progress);
    progress->setVisible((isOpen || goal.keepsProgress) && !goal.progress.empty());
    showCount(*row.find<ProgressBar>("pb_goal"), goal.count);

    const bool isWaiting = isOpen && !goal.waiting.empty();
    const auto rest = row.find<Button>("btn_rest");
    // An ended text takes precedence over everything else here. A claimable goal that has ended
    // shows this button with the ended text, and no claim button.
    showButton(rest, hasEnded || isWaiting, goal.onGo);
    rest->setText(hasEnded ? goal.ended : goal.waiting);
    rest->setGray(true);
    // Grey is only the look. While the goal has not ended, the button still takes taps if there is
    // somewhere to go.
    rest->setEnabled(!hasEnded && goal.onGo);
    // Comes after btn_rest is settled, because the go button gives way to it.
    showButton(row.find("btn_go"), isOpen && !rest->isVisible() && goal.onGo, goal.onGo);
    showButton(row.find("btn_claim"), isClaimable && !hasEnded, goal.onClaim);
    row.find("lab_claimed")->setVisible(isClaimed && !hasEnded);
    if (const auto lock = row.findOptional("img_goalLock")) lock->setVisible(goal.isLocked);
    row.find("wt_goalState")->restack();
    UIUtil::setRedDocVisible(row.find("btn_claim"), isClaimable);
}

// A smaller key comes first, and a state not named here goes to the end.
int goalSortKey(ITEM_AWARD_STATE state) {
    switch (state) {
        case ITEM_AWARD_STATE::CanGet: return 0;
        case ITEM_AWARD_STATE::NotGet: return 1;
        case ITEM_AWARD_STATE::Got: return 2;
        default: return 3;
    }
}
