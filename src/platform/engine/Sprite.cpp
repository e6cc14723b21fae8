/*
 * Shows a sprite frame over the node's box, stretched whole or in nine parts. Whichever way a
 * picture is given, it ends in `setSpriteFrame`, which also resizes the node.
 */
#include "platform/engine/Sprite.h"

#include "platform/engine/DrawList.h"
#include "platform/engine/SpriteFrameCache.h"

void Sprite::setPicture(std::string_view picture) {
    setSpriteFrame(SpriteFrameCache::get().load(picture));
}

void Sprite::setSpriteFrame(SpriteFrame frame) {
    // A destroyed node takes no new frame, so what `onDestroy` let go stays gone.
    if (isDestroyed()) return;
    _frame = std::move(frame);
    setContentSize(_frame.size());
}

Color Sprite::getPixel(Vec2 local) const {
    // Local y runs upwards but picture rows run downwards: a quarter of the way up gives a `down`
    // of 0.75.
    const double across = local.x / getContentSize().width, down = 1 - local.y / getContentSize().height;
    if (!_frame || !Rect{0, 0, 1, 1}.contains({across, down})) return {0, 0, 0, 0};
    return _frame.texture->getPixel({_frame.rect.x + (isFlippedX() ? 1 - across : across) * _frame.rect.width,
                                     _frame.rect.y + (isFlippedY() ? 1 - down : down) * _frame.rect.height});
}

void Sprite::onDestroy() {
    Node::onDestroy();
    _frame = {};
}

void Sprite::draw(DrawList& list, const Paint& paint) {
    list.drawImage(paint, _frame, {0, 0, getContentSize().width, getContentSize().height});
}

void NineSlice::setCapInsets(Rect center) {
    // Measured against the present frame, so the frame must be set first. In a 30 by 30 picture, a
    // centre of {10, 8, 12, 14} leaves 10, 8, 8 and 8.
    const Size size = _frame.size();
    _insets = center.width > 0 && center.height > 0
                  ? Insets{center.x, center.y, size.width - center.right(), size.height - center.top()}
                  : Insets{};
}

Insets NineSlice::getInsets() const {
    if (!_insets.isZero()) return _insets;
    if (!_frame.insets.isZero()) return _frame.insets;
    // Rounded down to whole units: a width of 32 gives sides of 10 and a middle of 12.
    const double across = std::floor(_frame.rect.width / 3), down = std::floor(_frame.rect.height / 3);
    return {across, down, across, down};
}

void NineSlice::draw(DrawList& list, const Paint& paint) {
    list.drawNineSlice(paint, _frame, {0, 0, getContentSize().width, getContentSize().height}, getInsets());
}
