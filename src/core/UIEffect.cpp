/*
 * Hangs spine and frame animations on widgets as named child widgets, and runs short motions on
 * the widgets themselves. No state is kept here: adding, finding and removing build the same child
 * name again and look it up in the widget. A child whose animation is still alive is reused and
 * played anew; otherwise a new one is attached in its place. The two opening motions first put the
 * widget in a transparent starting pose, then animate it to rest and call back.
 */
#include "core/UIEffect.h"

#include "platform/engine/Action.h"

namespace {

constexpr int kAnimationOrder = 999;
// Separate tags let a repeated fade replace only its own kind: a new fade-in stops a running
// fade-in, not a fade-out.
constexpr int kFadeInTag = 0xFADE1, kFadeOutTag = 0xFADE0;
constexpr double kSlideOvershoot = 30;
constexpr double kPopOvershoot = 1.1;

std::string spineChildName(const std::string& name) {
    return "spine" + name;
}

std::string effectChildName(int effectId) {
    return fmt::format("effect{}", effectId);
}

template <class Child>
Ref<Child> findChild(const Widget& widget, const std::string& name) {
    return widget.getChildByName(name).as<Child>();
}

template <class Animation>
Ref<AnimationWidget<Animation>> attach(Widget& widget, const std::string& name, Ref<Animation> animation, Vec2 offset) {
    // The clone of a decorated widget has a plain child of that name, with no animation.
    if (const Ref<Node> copied = widget.getChildByName(name)) copied->destroy();
    const auto child = make<AnimationWidget<Animation>>();
    child->setName(name);
    child->setPosition(widget.getSize().center() + offset);
    child->animation = animation;
    animation->setParent(child);
    widget.addChild(child, kAnimationOrder);
    return child;
}

// Also runs on a reused child, so one that was hidden or scaled since is reset.
void showScaled(Widget& child, double scale) {
    child.setVisible(true);
    child.setScale(scale == 0 ? 1 : scale);
}

// Stops everything that runs on the widget, an endless flash included, so that no older action
// pulls against the opening.
void beginOpening(Widget& widget) {
    widget.stopAllActions();
    widget.setVisible(true);
    widget.setAlpha(0);
}

}  // namespace

Ref<SpineWidget> UIEffect::addSpineRo(Widget& widget, const std::string& name, const UISpineOptions& options) {
    Ref<SpineWidget> child = findSpine(widget, name);
    if (!child) child = attach(widget, spineChildName(name), SpineAnimationRo::create(name), options.offset);
    child->removeAllEvents();
    showScaled(*child, options.scale);
    if (const auto animation = child->animation) animation->playCustom(options.action, {.loop = options.loop});
    return child;
}

// A child whose animation has died counts as absent, which makes addSpineRo build a new one.
Ref<SpineWidget> UIEffect::findSpine(const Widget& widget, const std::string& name) const {
    const auto child = findChild<SpineWidget>(widget, spineChildName(name));
    return child && child->animation && child->animation->isAlive() ? child : nullptr;
}

// Looks the child up without findSpine's test for life, so a child with a dead animation is
// removed too.
void UIEffect::removeSpine(Widget& widget, const std::string& name) {
    if (const auto child = findChild<SpineWidget>(widget, spineChildName(name))) child->destroy();
}

Ref<EffectWidget> UIEffect::addEffectRo(Widget& widget, int effectId, const UIEffectOptions& options) {
    const std::string name = effectChildName(effectId);
    Ref<EffectWidget> child = findChild<EffectWidget>(widget, name);
    if (!child || !child->animation || !child->animation->isAlive()) {
        const ConfigRow<EffectCfg> row = ConfigManager::getEffect(effectId);
        // Each axis falls back by itself: with offsetX = 5 and no offsetY, x is 5 and y comes from
        // the row, or is 0 without a row.
        const Vec2 offset{options.offsetX.value_or(row ? row->offsetX : 0),
                          options.offsetY.value_or(row ? row->offsetY : 0)};
        child = attach(widget, name, EffectAnimationRo::create(effectId), offset);
    }
    child->removeAllEvents();
    showScaled(*child, options.scale);
    // Holds the child by plain reference; whileAlive below keeps it from running once the child is
    // gone.
    const auto finish = [&carrier = *child, removes = options.removeWhenDone, onDone = options.onDone] {
        if (removes) carrier.destroy();
        onDone();
    };
    if (child->animation)
        child->animation->playAnimation(1, {.loop = !options.playOnce, .onDone = child->whileAlive(finish)});
    return child;
}

void UIEffect::removeEffect(Widget& widget, int effectId) {
    if (const auto child = findChild<EffectWidget>(widget, effectChildName(effectId))) child->destroy();
}

void UIEffect::runLeftToRightAction(Widget& widget, Callback<> onDone) {
    beginOpening(widget);
    // A widget 200 wide starts at x = -100, overshoots to 30 in 0.1 s and settles at 0 in 0.05 s,
    // with y unchanged.
    widget.setPositionX(-widget.getWidth() / 2);
    const double y = widget.getPositionY();
    widget.runAction(act::sequence(act::spawn(act::moveTo(0.1, {kSlideOvershoot, y}), act::fadeIn(0.1)),
                                   act::moveTo(0.05, {0, y}), act::call(std::move(onDone))));
}

// Grows from 0 to 1.1 in 0.2 s, then shrinks to 1 in 0.1 s, so onDone comes after about 0.3 s.
void UIEffect::runCenterMinToMaxAction(Widget& widget, Callback<> onDone) {
    beginOpening(widget);
    widget.setScale(0);
    widget.runAction(act::sequence(act::spawn(act::scaleTo(0.2, kPopOvershoot), act::fadeIn(0.2)), act::scaleTo(0.1, 1),
                                   act::call(std::move(onDone))));
}

// Has no end of its own and no tag; stopAllActions, as in beginOpening, ends it.
void UIEffect::runFlash(Widget& widget, double period) {
    widget.runAction(act::repeatForever(act::sequence(act::fadeTo(period / 2, 0), act::fadeTo(period / 2, 255))));
}

void UIEffect::runFadeInAction(Widget& widget, double seconds) {
    widget.stopActionByTag(kFadeInTag);
    widget.runAction(act::fadeIn(seconds), kFadeInTag);
}

void UIEffect::runFadeOutAction(Widget& widget, double seconds) {
    widget.stopActionByTag(kFadeOutTag);
    // An earlier fade-out leaves the widget hidden and transparent, so both are reset before
    // fading again.
    widget.setVisible(true);
    widget.setAlpha(1);
    widget.runAction(act::sequence(act::fadeOut(seconds), act::hide()), kFadeOutTag);
}
