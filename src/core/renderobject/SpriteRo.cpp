/*
 * Shows a picture from the frame cache or the texture cache on a pooled sprite node, plain or
 * nine-slice. Every way of changing the picture ends in `setSpriteFrame`, which also advances the
 * request counter. An asynchronous load compares that counter on arrival, so the latest change
 * wins, whatever order the loads finish in.
 */
#include "core/renderobject/SpriteRo.h"

#include "core/pool/NodePoolUtil.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/SpriteFrameCache.h"

SpriteRo::SpriteRo() : BaseRo(NodePoolUtil::get().allocSprite()) {}

Ref<SpriteRo> SpriteRo::new_FrameName(std::string_view frameName) {
    const auto sprite = make<SpriteRo>();
    sprite->setSpriteFrameByName(frameName);
    return sprite;
}

Ref<SpriteRo> SpriteRo::new_TextureName(const std::string& path, SpriteLoad load) {
    const auto sprite = make<SpriteRo>();
    sprite->changeTextureName(path, std::move(load));
    return sprite;
}

void SpriteRo::changeTextureName(const std::string& path, SpriteLoad load) {
    if (!isAlive()) return;
    TextureCache& cache = TextureCache::get();
    if (load.sync) {
        // The texture has to be in the cache before its first frame is read.
        cache.addGTextureSync(path, load.kind);
        return setSpriteFrame(cache.getFirstFrame(path));
    }
    // The load holds this object, so that the picture arrives even if the owner has dropped it.
    const auto show = [this, request = ++_requests, path, onLoaded = std::move(load.onLoaded)] {
        // If two loads are started as requests 1 and 2, the first finds 2 in the counter when it
        // arrives: it changes nothing and its `onLoaded` does not run.
        if (request != _requests || !isAlive()) return;
        setSpriteFrame(TextureCache::get().getFirstFrame(path));
        onLoaded();
    };
    cache.addGTextureAsync(path, bind(show), {load.priority, load.kind});
}

void SpriteRo::setSpriteFrame(SpriteFrame frame) {
    // A frame set directly also outdates a load that is still under way, which would otherwise
    // replace it later.
    ++_requests;
    if (isAlive()) nodeAs<Sprite>()->setSpriteFrame(std::move(frame));
}

void SpriteRo::setSpriteFrameByName(std::string_view frameName) {
    setSpriteFrame(SpriteFrameCache::get().load(frameName));
}

SpriteFrame SpriteRo::getSpriteFrame() const {
    return isAlive() ? nodeAs<Sprite>()->getSpriteFrame() : SpriteFrame{};
}

Color SpriteRo::getPixelRGBA(double x, double y) const {
    // Without a node the answer is fully transparent black.
    return isAlive() ? nodeAs<Sprite>()->getPixel({x, y}) : Color{0, 0, 0, 0};
}

Sprite9Ro::Sprite9Ro() : SpriteRo(NodePoolUtil::get().allocSprite9()) {}

Ref<Sprite9Ro> Sprite9Ro::new_FrameName(std::string_view frameName, Size size, Rect capInsets) {
    const auto sprite = make<Sprite9Ro>();
    sprite->setSpriteFrameByName(frameName, capInsets);
    sprite->setContentSize(size);
    return sprite;
}

Ref<Sprite9Ro> Sprite9Ro::new_TextureName(const std::string& path, Size size, Rect capInsets) {
    const auto sprite = make<Sprite9Ro>();
    // Loading synchronously puts the picture in place before the insets and the size are applied.
    sprite->changeTextureName(path, {.sync = true});
    sprite->nodeAs<NineSlice>()->setCapInsets(capInsets);
    sprite->setContentSize(size);
    return sprite;
}

// The frame is set through the base version, and the insets follow for the new picture.
void Sprite9Ro::setSpriteFrameByName(std::string_view frameName, Rect capInsets) {
    SpriteRo::setSpriteFrameByName(frameName);
    if (isAlive()) nodeAs<NineSlice>()->setCapInsets(capInsets);
}

void Sprite9Ro::setContentSize(Size size) {
    if (isAlive()) getNode()->setContentSize(size);
}
