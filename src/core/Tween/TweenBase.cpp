/*
 * Turns frame time into an eased value and runs the callbacks of one tween. `play` sets a signed
 * speed and arms the tween; `doUpdate` then waits out the delay, moves `_factor`, wraps or ends it
 * by style, and passes it through `sample` to `onUpdate` and the update callbacks. The manager
 * drives a tween only after `createTween` has registered it.
 */
#include "core/Tween/TweenBase.h"

#include <cmath>

#include "base/Log.h"
#include "core/Tween/TweenEasing.h"
#include "core/Tween/TweenManager.h"
#include "core/utils/ServerClock.h"

TWEEN_DIRECTION TweenBase::getDirection() const {
    return _amountPerDelta < 0 ? TWEEN_DIRECTION::Reverse : TWEEN_DIRECTION::Forward;
}

TweenBase::CallbackId TweenBase::setFinish(Callback<> callback) {
    removeAllFinish();
    return addFinish(std::move(callback));
}

TweenBase::CallbackId TweenBase::setUpdate(Callback<> callback) {
    removeAllUpdate();
    return addUpdate(std::move(callback));
}

TweenBase::CallbackId TweenBase::add(Callbacks& callbacks, Callback<> callback) {
    if (!callback) return 0;
    callbacks.emplace(++_lastCallbackId, std::move(callback));
    return _lastCallbackId;
}

void TweenBase::callAll(Callbacks callbacks) {
    for (const auto& [id, callback] : callbacks) callback();
}

void TweenBase::createTween() {
    _tweenId = TweenManager::get().playTween(refOf(*this));
}

void TweenBase::dispose() {
    // Ids start again after the manager's `destroy`, so that of a removed tween may by now be another's.
    if (!isDestroyed()) TweenManager::get().removeTweenById(_tweenId);
}

void TweenBase::play(bool forward) {
    // Factor per second: a duration of 0.5 gives 2, or -2 in reverse.
    _amountPerDelta = (_duration > 0 ? 1 / _duration : 1000) * (forward ? 1 : -1);
    _enable = true;
    _started = false;
}

void TweenBase::rePlayForward() {
    _factor = 0;
    playForward();
}

void TweenBase::rePlayReverse() {
    _factor = 1;
    playReverse();
}

void TweenBase::resetToBeginning() {
    _started = false;
    _factor = _factor > 0 ? 1 : 0;
    sample(_factor, false);
}

void TweenBase::doUpdate(double seconds) {
    if (!_enable) return;
    const auto now = static_cast<double>(serverTime());
    if (!_started) {
        // The first update adds no time, and the delay is counted from here rather than from
        // `play`.
        seconds = 0;
        _started = true;
        _startTime = now + _delay;
    }
    // The clock has whole seconds: started at 100 with a delay of 0.3, the tween waits for 101.
    if (now < _startTime) return;

    _factor += _amountPerDelta * seconds;
    wrapFactor();
    const bool finished = _tweenStyle == TWEEN_STYLE::Once && (_duration == 0 || _factor > 1 || _factor < 0);
    if (!finished) return sample(_factor, false);

    // A zero duration jumps straight to the end of its direction, 1 or 0.
    _factor = _duration == 0 ? getDirection() == TWEEN_DIRECTION::Forward : clamp01(_factor);
    sample(_factor, true);
    // Cleared before the callbacks, so that one of them can play the tween again.
    _enable = false;
    callAll(_onFinish);
}

void TweenBase::wrapFactor() {
    if (_tweenStyle == TWEEN_STYLE::Loop && _factor > 1) {
        _factor -= std::floor(_factor);
    } else if (_tweenStyle == TWEEN_STYLE::PingPong && (_factor > 1 || _factor < 0)) {
        // Reflects the excess: 1.1 becomes 0.9, and -0.2 becomes 0.2.
        const double overshoot = std::fmod(std::abs(_factor), 1);
        _factor = _factor > 1 ? 1 - overshoot : overshoot;
        _amountPerDelta = -_amountPerDelta;
    }
}

void TweenBase::sample(double factor, bool finished) {
    onUpdate(TweenEasing::ease(_tweenMethod, clamp01(factor)), finished);
    callAll(_onUpdate);
}

void TweenBase::debugLogInfo() const {
    logInfo("subject classs implements");
}
