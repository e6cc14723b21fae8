#pragma once

#include "platform/engine/Sprite.h"
#include "platform/engine/animation/FrameAnimationSet.h"

/// A sprite that plays the animations of a set. A play waits while the set loads; if the load fails it runs unseen, so
/// that whoever waits for its end still hears of it.
class FrameSprite : public Sprite {
public:
    /// Shows the first frame of an animation, counted from 0. `lease` is held for as long as the sprite has the set.
    void setAnimationSet(Ref<FrameAnimationSet> set, std::shared_ptr<void> lease = nullptr, int index = 0);
    void clearAnimations() { setAnimationSet(nullptr); }
    /// Null without a set.
    FrameAnimationData* getCurrentAnimation() const { return _set ? _set->getAnimation(_index) : nullptr; }

    /// `done` runs when a play that does not loop has ended; it may destroy the sprite.
    void play(int index, bool loop, Callback<> done = {});
    void stop();
    void setPaused(bool paused) { _paused = paused; }
    bool isPlaying() const { return _playing && !_paused; }

protected:
    void onDestroy() override;
    void update(double dt) override;

private:
    friend class FrameBatch;

    void showFrame();

    Ref<FrameAnimationSet> _set;
    std::shared_ptr<void> _lease;
    int _index = 0;
    double _time = 0;
    bool _loop = false, _playing = false, _paused = false, _separated = false;
    Callback<> _done;
};

/// Holds sprites of one set, which share a texture and so reach the renderer in one call.
class FrameBatch : public Node {
public:
    explicit FrameBatch(Ref<FrameAnimationSet> set, std::shared_ptr<void> lease = nullptr)
        : _set(std::move(set)), _lease(std::move(lease)) {}

    void append(const Ref<FrameSprite>& sprite, int order = 0);
    /// A separated sprite is drawn after the others, so that an effect of its own does not split their call.
    void setSeparated(FrameSprite& sprite, bool separated) { sprite._separated = separated; }

protected:
    void onDestroy() override;
    void drawTree(DrawList& list, const Paint& paint) override;

private:
    Ref<FrameAnimationSet> _set;
    std::shared_ptr<void> _lease;
};
