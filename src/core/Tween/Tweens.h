#pragma once

#include <cstdint>

#include "base/Geometry.h"
#include "core/Tween/TweenBase.h"
#include "platform/qx/Fwd.h"

/// A tween of one widget. It holds the widget weakly and disposes of itself once that is gone.
class WidgetTween : public TweenBase {
public:
    void doUpdate(double seconds) override;

protected:
    void setUp(const Ref<Widget>& widget, double duration, Callback<> onFinish, double delay);
    virtual void apply(Widget& widget, double value) = 0;
    void logRange(double from, double to) const;
    void logRange(Vec2 from, Vec2 to) const;

private:
    void onUpdate(double value, bool finished) final;

    WeakRef<Widget> _node;
};

/// Gives the tween class `Self` its two values, `setData` and `begin`.
template <class Self, class Value = double, class Target = Widget>
class RangeTween : public WidgetTween {
public:
    /// Registered, and idle until it is played: `TweenAlpha::begin(icon, 0, 1, 0.3)->playForward()`.
    static Ref<Self> begin(const Ref<Target>& widget, Value from, Value to, double duration, Callback<> onFinish = {},
                           double delay = 0) {
        const Ref<Self> tween = make<Self>();
        tween->setData(widget, from, to, duration, std::move(onFinish), delay);
        tween->createTween();
        return tween;
    }

    void setData(const Ref<Target>& widget, Value from, Value to, double duration, Callback<> onFinish = {},
                 double delay = 0) {
        setValue(from, to);
        setUp(widget, duration, std::move(onFinish), delay);
        onTargetSet(*widget);
    }

    void setValue(Value from, Value to) {
        _from = from;
        _to = to;
    }

    void setNewData(Value from, Value to) {
        setValue(from, to);
        resetToBeginning();
    }

    void debugLogInfo() const override { logRange(_from, _to); }

protected:
    virtual void onTargetSet(Target& /*widget*/) {}

    Value _from{}, _to{};
};

class TweenAlpha : public RangeTween<TweenAlpha> {
    void apply(Widget& widget, double value) override;
};

class TweenHeight : public RangeTween<TweenHeight> {
    void apply(Widget& widget, double value) override;
};

/// Moves the widget down by as much as it grows.
class TweenHeightAndPosY : public RangeTween<TweenHeightAndPosY> {
public:
    void setNewStartPos(double y) { _startPos = y; }

private:
    void onTargetSet(Widget& widget) override;
    void apply(Widget& widget, double value) override;

    double _startPos = 0;
};

/// Counts a label's text up or down in whole numbers.
class TweenNumber : public RangeTween<TweenNumber, double, Label> {
public:
    std::int64_t getCurValue() const { return _curValue; }

private:
    void apply(Widget& widget, double value) override;

    std::int64_t _curValue = 0;
};

class TweenPosition : public RangeTween<TweenPosition, Vec2> {
    void apply(Widget& widget, double value) override;
};

class TweenRotate : public RangeTween<TweenRotate> {
    void apply(Widget& widget, double value) override;
};
