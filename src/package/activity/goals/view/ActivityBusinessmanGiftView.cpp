/*
 * Shows an activity's description and a countdown from what ActivityModel already holds. For the
 * activities in kSilentActivities the description gives way to a help button, so exactly one of
 * the two is visible.
 */
#include "package/activity/goals/view/ActivityBusinessmanGiftView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"

namespace {

constexpr TextId kTimeLeft{25235}, kEnded{25399};
/// They keep what they say behind a button.
constexpr int kSilentActivities[] = {537, 538};

}  // namespace

HallLook ActivityBusinessmanGiftView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("activity_bg_{}", getActivityId())),
            .hasTimeLeft = false,
            .hasHelp = false};
}

void ActivityBusinessmanGiftView::bindAllEvents() {
    bindHelp("btn_tips");
}

void ActivityBusinessmanGiftView::active() {
    const ActivityModel& activities = ActivityController::get().getModel();
    const bool isSilent = contains(kSilentActivities, getActivityId());
    const auto notice = find<Label>("lab_notice");
    notice->setText(activities.getDesById(getActivityId()));
    notice->setVisible(!isSilent);
    find("btn_tips")->setVisible(isSilent);
    // Restacked only after the visibility of the notice and the button is settled.
    find("wt_panel")->restack(Fit::Self);

    // The colour is captured by value and the page is not captured at all, which lets the
    // formatter be detached from it. At 0 or below, the text for an ended activity replaces the
    // time.
    const auto format = [color = activities.getTimeColor(getActivityId())](Seconds left) {
        return lang(kTimeLeft, color, left > 0 ? TimeUtil::getBuildRemainTime(left) : lang(kEnded));
    };
    countDown(find<Label>("rlab_openTime"), detached(format));
}
