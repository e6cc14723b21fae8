#pragma once

#include <map>

#include "platform/engine/animation/SpriteContainer.h"

namespace FrameAnimation {

enum LoadState { NOT_LOAD, LOADING, LOADED, LOAD_FAILED };

}  // namespace FrameAnimation

/// A run of frames, counted from 1 through the containers of its set.
struct FrameRange {
    int first = 1, last = 1;
};

/// One animation of a set. Its length is known from the start, its frames once the set has loaded.
struct FrameAnimationData {
    double countFrames() const { return std::max(1.0, double(range.last) - range.first + 1); }
    double getDuration() const { return delayPerUnit * countFrames(); }
    void setDuration(double seconds) { delayPerUnit = seconds / countFrames(); }
    /// Around the centre of its frames.
    Rect getBoundingBox() const;

    FrameRange range;
    /// Seconds for each frame.
    double delayPerUnit = 0;
    std::vector<SpriteFrame> frames;
};

struct FrameAnimationRequest {
    int id = 0;
    std::vector<std::string> containers;
    int priority = 0;
    std::vector<FrameRange> ranges;
    double delayPerUnit = 0;
};

/// The animations that are cut from some sprite containers, shared by all that show them.
class FrameAnimationSet : public Object {
public:
    explicit FrameAnimationSet(FrameAnimationRequest request);

    /// Starts loading, unless it is loading or loaded.
    void load();
    FrameAnimation::LoadState getLoadState() const { return _state; }
    /// Runs once the set has loaded; at once if it has.
    void addLoadedCallback(Callback<> callback);
    /// From 0; null when there is none.
    FrameAnimationData* getAnimation(int index);

    /// A reserved set stays in the cache when its removal is asked for.
    void setReserved(bool reserved) { _reserved = reserved; }
    bool isReserved() const { return _reserved; }

private:
    void onContainerSettled();

    FrameAnimationRequest _request;
    std::vector<FrameAnimationData> _animations;
    FrameAnimation::LoadState _state = FrameAnimation::NOT_LOAD;
    std::size_t _containersAwaited = 0;
    std::vector<Callback<>> _loadedCallbacks;
    bool _reserved = false;
};

/// The frame-animation sets, by id.
class FrameAnimationCache : public LazyService<FrameAnimationCache> {
public:
    /// The set of the request's id; a new one starts loading.
    Ref<FrameAnimationSet> request(FrameAnimationRequest request);
    Ref<FrameAnimationSet> find(int id) const;
    /// Whatever shows the set keeps it.
    void remove(int id);

private:
    std::map<int, Ref<FrameAnimationSet>> _sets;
};
