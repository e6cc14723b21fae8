/*
 * Keeps registered tweens alive in a map by rising id and updates them from one scheduler
 * callback, which `playTween` starts when it is not running. Tweens leave through
 * `removeTweenById`, also when the whole list is cleared.
 */
#include "core/Tween/TweenManager.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/Tween/TweenBase.h"

void TweenManager::play() {
    if (Scheduler::get().isScheduled(_updateHandle)) return;
    _updateHandle = Scheduler::get().schedule(detached([](double seconds) { TweenManager::get().update(seconds); }));
}

void TweenManager::update(double seconds) {
    for (const Ref<TweenBase>& tween : valuesOf(_tweenList))
        if (!tween->isDestroyed()) guard([&] { tween->doUpdate(seconds); });
}

int TweenManager::playTween(Ref<TweenBase> tween) {
    _tweenList[++_tweenID] = std::move(tween);
    play();
    return _tweenID;
}

void TweenManager::removeTweenById(int id) {
    // Taken out of the map first, so that code run by `destroy` no longer finds the id.
    if (const auto entry = _tweenList.extract(id)) entry.mapped()->destroy();
}

void TweenManager::clear() {
    for (const int id : keysOf(_tweenList)) removeTweenById(id);
}

void TweenManager::destroy() {
    clear();
    // Reset only once the list is empty, or new ids would overwrite tweens still in it.
    _tweenID = 0;
    Scheduler::get().unschedule(std::exchange(_updateHandle, 0));
}

void TweenManager::debugLogLength() const {
    logInfo("tween length = {}", _tweenList.size());
}

void TweenManager::debugLogAllTweenInfo() const {
    for (const auto& [id, tween] : _tweenList) tween->debugLogInfo();
}
