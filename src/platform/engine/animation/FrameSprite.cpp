/*
 * Shows frames of a shared animation set according to the time played, and draws batches of such
 * sprites. `play` resets `_time`, `update` advances it, and `showFrame` derives the picture from
 * it, showing none until the set has frames. `setAnimationSet` stops what was playing before it
 * changes the set.
 */
#include "platform/engine/animation/FrameSprite.h"

#include "base/Clock.h"
#include "base/Error.h"

void FrameSprite::setAnimationSet(Ref<FrameAnimationSet> set, std::shared_ptr<void> lease, int index) {
    // A destroyed sprite still accepts null, which lets go of its set.
    if (isDestroyed() && set) return;
    stop();
    _set = std::move(set);
    _lease = std::move(lease);
    _index = index;
    _time = 0;
    _separated = false;
    showFrame();
    if (_set) _set->addLoadedCallback(whileAlive([this] { showFrame(); }));
}

void FrameSprite::play(int index, bool loop, Callback<> done) {
    if (isDestroyed()) return;
    require(_set && _set->getAnimation(index), "there is no frame animation {}", index);
    _index = index;
    _loop = loop;
    _done = std::move(done);
    _time = 0;
    _playing = true;
    _paused = false;
    setUpdateEnabled(true);
    showFrame();
}

void FrameSprite::stop() {
    _playing = _paused = false;
    _done = nullptr;
    setUpdateEnabled(false);
}

void FrameSprite::onDestroy() {
    clearAnimations();
    Sprite::onDestroy();
}

void FrameSprite::update(double dt) {
    // Time stands still while the set loads, so the animation starts with its first frame. After a
    // failed load it runs on, and `_done` still comes.
    if (!isPlaying() || _set->getLoadState() == FrameAnimation::LOADING) return;
    const double duration = getCurrentAnimation()->getDuration();
    _time += dt;
    const bool passed = _time + kTimeTolerance >= duration;
    // Keeps what went past the end: 1.2 seconds into a loop of 0.5 becomes 0.2. A time just short
    // of the end is first raised to it and so wraps to 0.
    if (passed && _loop) _time = duration > 0 ? std::fmod(std::max(_time, duration), duration) : 0;
    showFrame();
    if (!passed || _loop) return;
    // Copied because `stop` clears it. Stopping comes first, so that a callback that calls `play`
    // is not undone.
    const Callback<> done = _done;
    stop();
    guard(done);
}

void FrameSprite::showFrame() {
    const FrameAnimationData* animation = getCurrentAnimation();
    if (!animation || animation->frames.empty()) return setSpriteFrame({});
    // The tolerance keeps rounding from holding a frame too long. At 0.1 seconds a frame, 0.25
    // gives index 2; past the end, the last frame stays.
    const double frame = animation->delayPerUnit > 0 ? (_time + kTimeTolerance) / animation->delayPerUnit : 0;
    setSpriteFrame(animation->frames[static_cast<std::size_t>(clampFinite(frame, 0, animation->frames.size() - 1))]);
}

void FrameBatch::append(const Ref<FrameSprite>& sprite, int order) {
    sprite->removeFromParent();
    addChild(sprite, order);
}

void FrameBatch::onDestroy() {
    _set = nullptr;
    _lease = nullptr;
    Node::onDestroy();
}

void FrameBatch::drawTree(DrawList& list, const Paint& paint) {
    // The first pass draws the frame sprites that are not separated, the second the separated ones
    // and all other nodes, which therefore lie on top. Within a pass the children keep their
    // order.
    for (const bool separated : {false, true}) {
        for (const Ref<Node>& child : getChildren()) {
            const auto* sprite = dynamic_cast<const FrameSprite*>(child.get());
            if ((!sprite || sprite->_separated) == separated) child->visit(list, paint);
        }
    }
}
