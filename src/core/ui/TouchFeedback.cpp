/*
 * Answers touches with global events, a scale animation and a click sound. `installTouchFeedback`
 * subscribes the handlers: the start of a touch shrinks a pressable widget, its end or leaving
 * makes it bounce back to full size, and a click plays a sound chosen by the widget's parameters,
 * kind and name.
 */
#include "core/ui/TouchFeedback.h"

#include "base/Log.h"
#include "base/Text.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "platform/qx/WidgetManager.h"

namespace {

constexpr double kStepTime = 0.1, kPressedScale = 0.9, kBounceScale = 1.2;
constexpr int kFeedbackTag = 7001;

bool isButtonLike(const Widget& widget) {
    const std::string_view type = widget.getType();
    return type == "Button" || type == "Checkbox" || type == "RadioButton" || type == "StateContainer";
}

bool isPressable(const Widget& widget) {
    return isButtonLike(widget) || widget.getType() == "Picturebox";
}

bool isUsable(const Widget& widget) {
    return widget.isEnabled() && widget.isTouchEnabled();
}

bool mayMove(const Widget& widget) {
    // Any text in `scale_disabled` forbids the movement, even "0" or "false".
    return isUsable(widget) && widget.getParameter("scale_disabled").empty();
}

void animate(Widget& widget, Ref<Action> action) {
    if (!mayMove(widget)) return;
    // Both animations share one tag, so a quick tap replaces the shrinking with the bounce;
    // otherwise the two would drive the scale at once.
    widget.stopActionByTag(kFeedbackTag);
    widget.runAction(std::move(action), kFeedbackTag);
}

void onTouchBegan(const WidgetEventArgs& event) {
    // Fired ahead of the check, so touches without a sender are announced too.
    fireGlobalEvent(Event::TOUCH_SCREEN);
    if (!event.sender) return;
    logInfo("{}", event.widget->getName());
    if (isPressable(*event.widget)) animate(*event.widget, act::scaleTo(kStepTime, kPressedScale));
}

void onTouchOver(const WidgetEventArgs& event) {
    // `scale_force` lets other kinds of widget bounce, though they do not shrink when the touch
    // begins. `animate` still leaves out those that are disabled or have `scale_disabled`.
    if (!event.sender || (!isPressable(*event.widget) && event.widget->getParameter("scale_force").empty())) return;
    animate(*event.widget, act::sequence(act::scaleTo(kStepTime, kBounceScale), act::scaleTo(kStepTime, 1)));
}

/// A widget with a sound of its own has it whatever its kind is; 0 is silence.
int clickSoundOf(const Widget& widget) {
    // A value that is no number gives silence, not the sound of the widget's kind.
    if (const std::string own = widget.getParameter("audio_id"); !own.empty()) return parseInt(own).value_or(0);
    if (!isButtonLike(widget)) return 0;
    // The match is case-sensitive and may lie anywhere in the name: "btn_close" gets the closing
    // sound, "btnClose" the ordinary one.
    return widget.getName().find("close") == std::string::npos ? CommonSound::kClick : CommonSound::kClose;
}

void onClicked(const WidgetEventArgs& event) {
    fireGlobalEvent(Event::ClickWidget);
    if (!event.sender) return;
    const Widget& widget = *event.widget;
    if (isUsable(widget) && widget.getParameter(UI_PARAM::AudioDisable).empty())
        Game().Audio.play(clickSoundOf(widget));
}

}  // namespace

// Tells whether a touch shrinks the widget; one that bounces only through `scale_force` gives
// false.
bool movesWhenPressed(const Widget& widget) {
    return isPressable(widget) && mayMove(widget);
}

void installTouchFeedback() {
    qx::WidgetManager& widgets = qx::WidgetManager::get();
    widgets.subscribeEvent(WidgetEvent::TouchBegan, detached(&onTouchBegan));
    widgets.subscribeEvent(WidgetEvent::TouchEnded, detached(&onTouchOver));
    widgets.subscribeEvent(WidgetEvent::TouchLeaved, detached(&onTouchOver));
    widgets.subscribeEvent(WidgetEvent::Clicked, detached(&onClicked));
}
