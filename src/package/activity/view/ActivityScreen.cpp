/*
 * Ties a screen to one activity and handles its requests, answers and countdowns. `showActivity`
 * sets the id, disables the buttons that need data and sends the request; the first answer that
 * `hear` lets through enables them in `onAnswer`. End times come from the controller's model and
 * not from the answers. `countToEnd` keeps one count for each label, and `followEnd` runs them
 * again once the model has a different end.
 */
#include "package/activity/view/ActivityScreen.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/model/vo/ActivityVo.h"
#include "package/common/Countdown.h"
#include "package/link/LinkEvents.h"

void ActivityScreen::showActivity(int activityId) {
    _activityId = activityId;
    // Cleared at each opening. Left true, it would make `onAnswer` return at once, and the buttons
    // disabled below would stay so.
    _hasData = false;
    for (const Ref<Widget>& button : _needData) setWidgetEnabled(button, false);
    requestData();
}

Ref<ActivityVo> ActivityScreen::getActivity() const {
    return ActivityController::get().getModel().getActivityInfoById(_activityId);
}

Seconds ActivityScreen::getTimeLeft() const {
    return ActivityController::get().getModel().getEndTimeById(_activityId) - serverTime();
}

void ActivityScreen::requestData() {
    ActivityController::get().reqActivityInfo(_activityId);
}

void ActivityScreen::reportVisit() {
    ActivityController::get().reqActivityYunyingHit(_activityId);
}

void ActivityScreen::claim(int itemId) const {
    ActivityController::get().reqActivityYunyingAward(_activityId, itemId);
}

void ActivityScreen::follow(const ActivityProgressVo& goal) const {
    // A link of 0 means that the goal leads nowhere.
    if (goal.getLinkID() == 0) return;
    if (!getParent()) Game().UI.setNotesUIName(getName());
    fireGlobalEvent(Event::LINK_OPEN_VIEW, {goal.getLinkID()});
}

void ActivityScreen::bindHelp(std::string_view button) {
    const Ref<Widget> widget = find(button);
    onClick(widget, [this, &place = *widget] { ActivityController::get().openHelp(_activityId, place); });
}

void ActivityScreen::onAnswer() {
    // `exchange` yields the old value, so just the first answer after `showActivity` gets past
    // this line.
    if (std::exchange(_hasData, true)) return;
    for (const Ref<Widget>& button : _needData) setWidgetEnabled(button, true);
}

void ActivityScreen::countToEnd(const Ref<Label>& label, Callback<> count) {
    // The whole list comes after a lost link.
    addGlobalEventHandler(Event::ActivityUpdate, &ActivityScreen::followEnd);
    addGlobalEventHandler(Event::InitActivity, &ActivityScreen::followEnd);
    _countedEnd = ActivityController::get().getModel().getEndTimeById(_activityId);
    // Run before the move below, which takes the callback out of `count`.
    count();
    _counts[&*label] = std::move(count);
}

void ActivityScreen::countDown(const Ref<Label>& label, Callback<std::string(Seconds)> format) {
    countToEnd(label, whileAlive([this, &label = *label, format = std::move(format)] {
                   startCountdown(refOf(label), getTimeLeft(), {.format = format});
               }));
}

/// A new count would put off what is due at an end that has not moved.
void ActivityScreen::followEnd() {
    const Ref<ActivityVo> activity = getActivity();
    // The new end is stored and the old one compared in one step: from 1000 to 1000 nothing
    // happens, from 1000 to 2000 all counts run again. A deleted activity leaves them as they are.
    if (!activity || std::exchange(_countedEnd, activity->getEndTime()) == activity->getEndTime()) return;
    for (const auto& [label, count] : _counts) count();
}

void ActivityScreen::showTimeLeft(const Ref<Label>& label, const TimeLeftLine& line) const {
    const std::string color =
        line.color.empty() ? ActivityController::get().getModel().getTimeColor(_activityId) : line.color;
    const auto format = [line, color](Seconds left) {
        return lang(line.text, color, left > 0 ? TimeUtil::getRemainTime3(left) : lang(line.ended));
    };
    // An activity that is over gets its closing words without a countdown, hence without `onEnd`.
    // A label that is still counting goes on to `startCountdown` even then.
    if (getTimeLeft() <= 0 && !isCountingDown(*label)) return label->setText(format(0));
    startCountdown(label, getTimeLeft(), {.format = detached(format), .onEnd = line.onEnd});
}
