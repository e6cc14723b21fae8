#pragma once

#include "core/renderobject/EffectAnimationRo.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "platform/qx/Widget.h"

/// The child widget that carries an animation. The animation goes with it, and it goes when its list row is refilled.
template <class Animation>
class AnimationWidget : public Widget {
public:
    Ref<Animation> animation;

protected:
    void onRecycled() override { destroy(); }
    void onDestroy() override {
        Widget::onDestroy();
        if (animation) std::exchange(animation, nullptr)->destroy();
    }
};

using SpineWidget = AnimationWidget<SpineAnimationRo>;
using EffectWidget = AnimationWidget<EffectAnimationRo>;

struct UISpineOptions {
    std::string action = "action";
    /// From the widget's centre.
    Vec2 offset;
    bool loop = false;
    /// 0 means 1.
    double scale = 1;
};

struct UIEffectOptions {
    /// From the widget's centre; the effect row's by default.
    std::optional<double> offsetX, offsetY;
    bool playOnce = false;
    /// With `playOnce`: the child is removed before `onDone` runs.
    bool removeWhenDone = false;
    /// 0 means 1.
    double scale = 1;
    Callback<> onDone;
};

/// Decorates widgets with animations, and runs the short motions with which views open.
class UIEffect {
public:
    /// Plays the animation on the child "spine<name>". A child that is there already keeps its place.
    Ref<SpineWidget> addSpineRo(Widget& widget, const std::string& name, const UISpineOptions& options = {});
    /// Null when the widget does not carry that animation.
    Ref<SpineWidget> findSpine(const Widget& widget, const std::string& name) const;
    void removeSpine(Widget& widget, const std::string& name);
    /// The same for a frame animation, on the child "effect<id>".
    Ref<EffectWidget> addEffectRo(Widget& widget, int effectId, const UIEffectOptions& options = {});
    void removeEffect(Widget& widget, int effectId);

    /// Slides in from the left, to x = 0.
    void runLeftToRightAction(Widget& widget, Callback<> onDone = {});
    /// Pops out of its anchor.
    void runCenterMinToMaxAction(Widget& widget, Callback<> onDone = {});
    void runFlash(Widget& widget, double period = 1);
    void runFadeInAction(Widget& widget, double seconds = 0.5);
    /// From full opacity; the widget is hidden at the end.
    void runFadeOutAction(Widget& widget, double seconds = 2);
};
