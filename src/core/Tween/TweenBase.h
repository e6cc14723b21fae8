#pragma once

#include <map>

#include "base/Object.h"
#include "core/Tween/TweenDefine.h"

/// Moves a factor from 0 to 1 over a duration and hands it, eased, to `onUpdate`. A tween is idle until it is played,
/// and stays with the `TweenManager` until `dispose`.
class TweenBase : public Object {
public:
    /// Names a callback for its removal; 0 for an empty one, which is never added.
    using CallbackId = int;

    bool isEnable() const { return _enable; }
    void setEnable(bool enable) { _enable = enable; }
    double getTweenFactor() const { return _factor; }
    void setTweenFactor(double factor) { _factor = clamp01(factor); }
    TWEEN_DIRECTION getDirection() const;
    void setDuration(double seconds) { _duration = seconds; }
    /// Counted on the server's clock, in whole seconds, after every play.
    void setDelay(double seconds) { _delay = seconds; }
    void setTweenStyle(TWEEN_STYLE style) { _tweenStyle = style; }
    void setTweenMethod(TWEEN_METHOD method) { _tweenMethod = method; }

    /// Called when a tween of style `Once` ends.
    CallbackId addFinish(Callback<> callback) { return add(_onFinish, std::move(callback)); }
    CallbackId setFinish(Callback<> callback);
    void removeFinish(CallbackId id) { _onFinish.erase(id); }
    void removeAllFinish() { _onFinish.clear(); }
    /// Called after every sample.
    CallbackId addUpdate(Callback<> callback) { return add(_onUpdate, std::move(callback)); }
    CallbackId setUpdate(Callback<> callback);
    void removeUpdate(CallbackId id) { _onUpdate.erase(id); }
    void removeAllUpdate() { _onUpdate.clear(); }

    /// Registers with the manager.
    void createTween();
    void dispose();
    int getTweenId() const { return _tweenId; }

    /// Goes on from the present factor.
    void play(bool forward);
    void playForward() { play(true); }
    void playReverse() { play(false); }
    void rePlayForward();
    void rePlayReverse();
    void pause() { _enable = false; }
    void resume() { _enable = true; }
    /// Shows the end value when the tween has moved at all, and otherwise the start value.
    void resetToBeginning();

    virtual void doUpdate(double seconds);
    void sample(double factor, bool finished);

    virtual void setStartToCurrentValue() {}
    virtual void setEndToCurrentValue() {}
    virtual void debugLogInfo() const;

    static double lerp(double a, double b, double t) { return a + (b - a) * t; }
    static double clamp01(double number) { return number > 1 ? 1 : number > 0 ? number : 0; }

protected:
    virtual void onUpdate(double /*value*/, bool /*finished*/) {}
    double getDuration() const { return _duration; }

private:
    using Callbacks = std::map<CallbackId, Callback<>>;

    CallbackId add(Callbacks& callbacks, Callback<> callback);
    /// By value, since a callback may change the list.
    static void callAll(Callbacks callbacks);
    void wrapFactor();

    int _tweenId = 0;
    double _factor = 0, _amountPerDelta = 0, _duration = 0, _delay = 0, _startTime = 0;
    bool _enable = false, _started = false;
    Callbacks _onFinish, _onUpdate;
    CallbackId _lastCallbackId = 0;
    TWEEN_METHOD _tweenMethod = TWEEN_METHOD::Linear;
    TWEEN_STYLE _tweenStyle = TWEEN_STYLE::Once;
};
