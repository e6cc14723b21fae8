/*
 * Shows one effect on a pooled frame sprite. Creation first chooses what to show: the real effect,
 * or a substitute while its extension pack is missing. Then build turns the resources into a
 * sprite, and once the pack has arrived the same steps run again on a new sprite that takes over
 * the old one's place. A copy made for a batch uses the batch's resources instead. The animation
 * set is reached through _resources, which stays after destroy, while calls on the sprite check
 * isAlive first.
 */
#include "core/renderobject/EffectAnimationRo.h"

#include "base/Error.h"
#include "core/Config.h"
#include "core/pool/NodePoolUtil.h"
#include "core/renderobject/EffectBatchRo.h"
#include "core/renderobject/ExtensionPacks.h"
#include "core/renderobject/SceneDefine.h"
#include "platform/engine/animation/FrameSprite.h"

EffectAnimationRo::EffectAnimationRo(int effectId, EffectCallbacks callbacks)
    : BaseRo(nullptr), _realId(effectId), _callbacks(std::move(callbacks)) {}

Ref<EffectAnimationRo> EffectAnimationRo::create(int effectId, EffectCallbacks callbacks) {
    const auto effect = make<EffectAnimationRo>(effectId, std::move(callbacks));
    effect->build(EffectResources::request(effect->chooseShownEffect(), effectId));
    effect->notifyWhenLoaded();
    return effect;
}

Ref<EffectAnimationRo> EffectAnimationRo::new_batch(EffectBatchRo& batch, Callback<> onLoaded) {
    const auto copy = make<EffectAnimationRo>(batch.getEffectID(), EffectCallbacks{std::move(onLoaded)});
    copy->_batchRo = refOf(batch);
    copy->build(batch.getResources());
    // For directional effects build leaves the scale alone, so it is set here for both kinds.
    const Vec2 scale = batch.getConfig()->getScale();
    copy->getNode()->setScale(scale.x, scale.y);
    copy->reAppendToBatchRo();
    copy->notifyWhenLoaded();
    return copy;
}

// Returns the id to show and, if a pack is missing, also registers for its download. With
// replaceId 7, effect 100 shows as 7 until then; with replaceId 0 it is shown as 100 all the same.
int EffectAnimationRo::chooseShownEffect() {
    if (!Config::get().IsExt) return _realId;
    const ConfigRow<EffectCfg> row = ConfigManager::getEffect(_realId);
    if (!row || row->ext.empty() || ExtensionPacks::get().hasExt(row->ext)) return _realId;
    _awaitedPack = row->ext;
    ExtensionPacks::get().addDownloadCallbackFun(_awaitedPack, whileAlive([this] { extDownloadCallback(); }), this);
    return row->replaceId != 0 ? row->replaceId.value : _realId;
}

void EffectAnimationRo::build(EffectResources resources) {
    _resources = std::move(resources);
    const EffectCfg& row = *_resources.config;
    const Ref<FrameSprite> node = NodePoolUtil::get().allocAnimation();
    node->setAnimationSet(_resources.set, _resources.lease());
    if (!row.isDirectional()) node->setScale(row.getScale().x, row.getScale().y);
    replaceNode(node);
    setOffset(row.offsetX, row.offsetY);
    if (row.isAdditive()) setAlphaAdd();
}

void EffectAnimationRo::notifyWhenLoaded() {
    // The shown id is kept so that a substitute which finishes loading after it was exchanged for
    // another effect reports nothing.
    addLoadedCallback(whileAlive([this, shownId = _resources.effectId] {
        if (!isAlive() || shownId != _resources.effectId) return;
        // Copies of a batch share its animation data, so they leave the delays alone.
        if (!getBatchRo()) _resources.resetDelays();
        _callbacks.onLoaded();
    }));
}

void EffectAnimationRo::extDownloadCallback() {
    // Comes before chooseShownEffect, which may set the awaited name again if the pack is still
    // not there.
    stopWaitingForPack();
    if (!isAlive()) return;
    // Read before build, which hands this sprite back to the pool and so resets it. Position needs
    // no copy, for BaseRo stores it.
    const Node& old = *getNode();
    const Ref<Node> parent = old.getParent() ? refOf(*old.getParent()) : nullptr;
    const Vec2 scale{old.getScaleX(), old.getScaleY()};
    const int order = old.getZOrder();
    const double rotation = old.getRotation();

    build(EffectResources::request(chooseShownEffect(), _realId));
    replayAnimation();
    if (parent) {
        setParent(parent, order);
        getNode()->setScale(scale.x, scale.y);
        setRotation(rotation);
    }
    notifyWhenLoaded();
    _callbacks.onDownloaded();
}

void EffectAnimationRo::stopWaitingForPack() {
    if (!_awaitedPack.empty()) ExtensionPacks::get().removeDownloadCallback(std::exchange(_awaitedPack, {}), this);
}

void EffectAnimationRo::onDestroy() {
    BaseRo::onDestroy();
    stopWaitingForPack();
    _callbacks = {};
    _play = {};
}

// The cast holds because build puts in only frame sprites; callers check isAlive first.
Ref<FrameSprite> EffectAnimationRo::sprite() const {
    return std::static_pointer_cast<FrameSprite>(getNode().shared());
}

// No direction means that nothing is played, while one of 0 or less throws.
void EffectAnimationRo::playAnimation(std::optional<int> direction, EffectPlay play) {
    if (!direction || !isAlive()) return;
    require(*direction > 0, "dir is under 0 or nil!");
    _direction = direction;
    _play = play;

    // The callback lives on the sprite, so it works whether or not anybody still holds this object.
    const auto finish = [play, weak = WeakRef(refOf(*this)), &node = *sprite()] {
        // Held from before onDone, so that the object is still there to be destroyed if onDone
        // drops the last other reference. With no object left, the sprite is destroyed instead of
        // going back to the pool.
        const Ref<EffectAnimationRo> held = weak.lock();
        guard(play.onDone);
        if (!play.autoRelease) return;
        if (held)
            held->destroy();
        else
            node.destroy();
    };
    int index = 0;
    if (_resources.config->isDirectional()) {
        const Facing facing = getFlipX(*direction);
        // Directions count from 1 and animations from 0, so a facing direction of 3 plays
        // animation 2.
        index = facing.direction - 1;
        setFlipX(_isFlipX = facing.flipX);
    }
    sprite()->play(index, play.loop, sprite()->whileAlive(finish));
}

void EffectAnimationRo::stopAnimation() {
    if (isAlive()) sprite()->stop();
}

void EffectAnimationRo::pauseAction() {
    if (isAlive()) sprite()->setPaused(true);
}

void EffectAnimationRo::resumeAction() {
    if (isAlive()) sprite()->setPaused(false);
}

bool EffectAnimationRo::isLoaded() const {
    return _resources.set->getLoadState() == FrameAnimation::LOADED;
}

// Replaces the earlier callback and runs the new one at once if the set is loaded; otherwise the
// step registered by notifyWhenLoaded picks it up later.
void EffectAnimationRo::setLoadCallback(Callback<> callback) {
    if (!isAlive()) return;
    _callbacks.onLoaded = callback;
    if (isLoaded()) callback();
}

void EffectAnimationRo::addLoadedCallback(Callback<> callback) {
    _resources.set->addLoadedCallback(std::move(callback));
}

void EffectAnimationRo::setReservedForRemove(bool reserved) {
    _resources.set->setReserved(reserved);
}

// Effects without directions use animation 0 whatever is passed.
FrameAnimationData* EffectAnimationRo::getAnimationDataByDir(int direction) const {
    return _resources.set->getAnimation(_resources.config->isDirectional() ? direction - 1 : 0);
}

FrameAnimationData* EffectAnimationRo::getCurrentAnimationData() const {
    return isAlive() ? sprite()->getCurrentAnimation() : nullptr;
}

std::optional<Rect> EffectAnimationRo::getBoundingBox() const {
    const FrameAnimationData* animation = getCurrentAnimationData();
    return animation ? std::optional(animation->getBoundingBox()) : std::nullopt;
}

double EffectAnimationRo::getTotalTime(int direction) const {
    const FrameAnimationData* animation = getAnimationDataByDir(direction);
    return animation ? animation->getDuration() : 0;
}

void EffectAnimationRo::setTotalTime(int direction, double seconds) {
    if (FrameAnimationData* animation = getAnimationDataByDir(direction)) animation->setDuration(seconds);
}

void EffectAnimationRo::resetTotalTime(int direction) {
    if (FrameAnimationData* animation = getAnimationDataByDir(direction)) animation->delayPerUnit = getDelayPerUnit();
}

void EffectAnimationRo::setAnimationFlip(bool flip) {
    // An effect without directions keeps its configured width: a scale of 1.5 becomes -1.5 when
    // flipped.
    const double scale = _resources.config->isDirectional() ? 1 : _resources.config->getScale().x;
    if (isAlive()) getNode()->setScaleX(flip ? -scale : scale);
}

// Left directions play the matching right one, mirrored only if _isCanFlipX is set.
EffectAnimationRo::Facing EffectAnimationRo::getFlipX(int direction) const {
    switch (direction) {
        case SceneDefine::DIRECTION_LEFT_DOWN: return {SceneDefine::DIRECTION_RIGHT_DOWN, _isCanFlipX};
        case SceneDefine::DIRECTION_LEFT: return {SceneDefine::DIRECTION_RIGHT, _isCanFlipX};
        case SceneDefine::DIRECTION_LEFT_UP: return {SceneDefine::DIRECTION_RIGHT_UP, _isCanFlipX};
        default: return {direction, false};
    }
}

void EffectAnimationRo::reAppendToBatchRo() {
    // Does nothing without a batch or a live sprite, as do the two methods below.
    if (const auto batch = getBatchRo(); batch && isAlive()) batch->appendEffect(sprite());
}

void EffectAnimationRo::separateEffect() {
    if (const auto batch = getBatchRo(); batch && isAlive()) batch->separateEffect(*sprite());
}

void EffectAnimationRo::unseparateEffect() {
    if (const auto batch = getBatchRo(); batch && isAlive()) batch->unseparateEffect(*sprite());
}
