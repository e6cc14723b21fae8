/*
 * Cuts animations out of the joined frames of several sprite containers. The constructor sets up
 * one animation for each range, `load` requests the containers, and `onContainerSettled` fills in
 * the frames when the last has settled, then runs the waiting callbacks. `FrameAnimationCache`
 * shares the sets by id and starts loading new ones.
 */
#include "platform/engine/animation/FrameAnimationSet.h"

#include "base/Error.h"

// Takes the greatest width and the greatest height separately: frames of 40 by 60 and 50 by 30
// give a box of 50 by 60 from (-25, -30). Without frames it is empty.
Rect FrameAnimationData::getBoundingBox() const {
    Size size;
    for (const SpriteFrame& frame : frames)
        size = {std::max(size.width, frame.rect.width), std::max(size.height, frame.rect.height)};
    return {-size.width / 2, -size.height / 2, size.width, size.height};
}

FrameAnimationSet::FrameAnimationSet(FrameAnimationRequest request) : _request(std::move(request)) {
    require(!_request.containers.empty(), "animation set {} names no sprite container", _request.id);
    for (const FrameRange range : _request.ranges) _animations.push_back({range, _request.delayPerUnit});
}

void FrameAnimationSet::load() {
    // A set that failed may try again.
    if (_state == FrameAnimation::LOADING || _state == FrameAnimation::LOADED) return;
    _state = FrameAnimation::LOADING;
    // Counted before the first request, so that even a container that settles during the loop
    // finds the full number.
    _containersAwaited = _request.containers.size();
    // Held until the last one has come, so that a purge in between cannot take the first.
    const auto arrived = std::make_shared<std::vector<Ref<SpriteContainer>>>();
    for (const std::string& path : _request.containers) {
        const Callback<> settled = whileAlive([this, arrived, path] {
            arrived->push_back(SpriteContainerCache::get().find(path));
            onContainerSettled();
        });
        // Success and failure share a callback; whether the cache then holds the container tells
        // them apart.
        SpriteContainerCache::get().loadAsync(path, _request.priority, settled, settled);
    }
}

void FrameAnimationSet::onContainerSettled() {
    if (--_containersAwaited > 0) return;
    std::vector<SpriteFrame> frames;
    // Joined in the order of the request, not of arrival, since the ranges count through them in
    // that order.
    for (const std::string& path : _request.containers) {
        const Ref<SpriteContainer> container = SpriteContainerCache::get().find(path);
        if (!container) {
            // One missing container fails the whole set. The callbacks stay, and run if a later
            // `load` succeeds.
            _state = FrameAnimation::LOAD_FAILED;
            return;
        }
        frames.insert(frames.end(), container->frames.begin(), container->frames.end());
    }
    for (FrameAnimationData& animation : _animations) {
        // Ranges count from 1 and are cut at the last frame. With containers of 8 and 4 frames, 7
        // to 10 takes indices 6 to 9, two from each, while 10 to 15 gets just three frames.
        const int last = std::min(animation.range.last, static_cast<int>(frames.size()));
        for (int number = std::max(animation.range.first, 1); number <= last; ++number)
            animation.frames.push_back(frames[number - 1]);
    }
    _state = FrameAnimation::LOADED;
    // The state is already LOADED, so a callback added during this loop runs at once instead of
    // joining the list.
    for (const Callback<>& callback : std::exchange(_loadedCallbacks, {})) guard(callback);
}

void FrameAnimationSet::addLoadedCallback(Callback<> callback) {
    if (_state == FrameAnimation::LOADED) return callback();
    // Clears out callbacks whose owners are gone, so they do not pile up while a set waits.
    std::erase_if(_loadedCallbacks, [](const Callback<>& waiting) { return !waiting.isAlive(); });
    _loadedCallbacks.push_back(std::move(callback));
}

FrameAnimationData* FrameAnimationSet::getAnimation(int index) {
    return tryAt(_animations, index);
}

Ref<FrameAnimationSet> FrameAnimationCache::request(FrameAnimationRequest request) {
    // Copied first, because the request is moved from below.
    const int id = request.id;
    // For a known id the rest of the request is ignored.
    if (Ref<FrameAnimationSet> held = find(id)) return held;
    const auto set = make<FrameAnimationSet>(std::move(request));
    set->load();
    return _sets[id] = set;
}

Ref<FrameAnimationSet> FrameAnimationCache::find(int id) const {
    const auto found = _sets.find(id);
    return found == _sets.end() ? nullptr : found->second;
}

void FrameAnimationCache::remove(int id) {
    if (const Ref<FrameAnimationSet> set = find(id); set && !set->isReserved()) _sets.erase(id);
}
