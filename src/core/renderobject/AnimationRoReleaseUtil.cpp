/*
 * Keeps a count for each pair of type and id, and a countdown for those that fell to zero. A new
 * user cancels the countdown; if none comes, the timer removes the sets from the cache. Only
 * addRef starts the timer, so a release relies on an earlier addRef.
 */
#include "core/renderobject/AnimationRoReleaseUtil.h"

#include "platform/device/NativeBridge.h"
#include "platform/engine/Scheduler.h"
#include "platform/engine/animation/FrameAnimationSet.h"

namespace {

constexpr double kCheckInterval = 2;
constexpr double kRemainTime = 20, kIosEffectRemainTime = 5, kIosModelRemainTime = 2;

}  // namespace

double AnimationRoReleaseUtil::getRemainTime(Type type) {
    const NativeBridge* bridge = NativeBridge::tryGet();
    if (!bridge || bridge->getTargetPlatform() != TargetPlatform::Ios) return kRemainTime;
    return type == Type::Effect ? kIosEffectRemainTime : kIosModelRemainTime;
}

void AnimationRoReleaseUtil::start() {
    if (std::exchange(_started, true)) return;
    Scheduler::get().schedule(whileAlive([this] { update(kCheckInterval); }), kCheckInterval);
}

void AnimationRoReleaseUtil::addRef(Type type, int id) {
    start();
    ++_counts[{type, id}];
    _pending.erase({type, id});
}

// An id that was never counted is ignored. One release too many leaves the count at 0 and starts
// the wait anew.
void AnimationRoReleaseUtil::releaseRef(Type type, int id, std::vector<int> setIds) {
    const auto found = _counts.find({type, id});
    if (found == _counts.end() || --found->second > 0) return;
    found->second = 0;
    _pending[{type, id}] = {getRemainTime(type), std::move(setIds)};
}

std::shared_ptr<void> AnimationRoReleaseUtil::lease(Type type, int id) {
    addRef(type, id);
    const Callback<> release = whileAlive([this, type, id] { releaseRef(type, id, {id}); });
    // The pointer itself is null and tests false, but its deleter still runs when the last copy
    // goes.
    return {nullptr, [release](void*) { release(); }};
}

int AnimationRoReleaseUtil::getRefCount(Type type, int id) const {
    const auto found = _counts.find({type, id});
    return found == _counts.end() ? 0 : found->second;
}

void AnimationRoReleaseUtil::releaseAnimationSet(const std::vector<int>& setIds) {
    for (const int id : setIds) FrameAnimationCache::get().remove(id);
    // What the sets were cut from keeps the pictures.
    SpriteContainerCache::get().removeUnused();
}

// Sets go at the tick that takes their time below 0, not to it. With 20 seconds and ticks of 2,
// the tenth leaves 0 and the eleventh removes them.
void AnimationRoReleaseUtil::update(double seconds) {
    for (auto& [key, release] : _pending) {
        release.timeLeft -= seconds;
        if (release.timeLeft < 0) releaseAnimationSet(release.setIds);
    }
    std::erase_if(_pending, [](const auto& entry) { return entry.second.timeLeft < 0; });
}
