/*
 * Stores position, offset and height in the object, and passes scale, order and the like straight
 * to the node. So a node put in by replaceNode is placed at once, but its parent, scale and order
 * have to be set again. Without a node, the setters for position, offset and height still store
 * their values and the others do nothing.
 */
#include "core/renderobject/BaseRo.h"

#include "core/pool/NodePoolUtil.h"
#include "platform/engine/Shapes.h"

namespace {

constexpr int kVolumeOrder = 9999;
constexpr Color kVolumeColor{255, 0, 0, 125};

}  // namespace

Ref<BaseRo> BaseRo::create() {
    return make<BaseRo>(NodePoolUtil::get().allocNode());
}

void BaseRo::onDestroy() {
    replaceNode(nullptr);
}

void BaseRo::replaceNode(Ref<Node> node) {
    _parentNode = {};
    // Taken out of the member first, so that the object no longer refers to a node that the pool
    // is resetting.
    const Ref<Node> old = std::exchange(_node, std::move(node));
    if (old && !old->isDestroyed()) NodePoolUtil::get().free(old);
    place();
}

// Position (100, 50), offset (0, -10) and height 30 put the node at (100, 70).
void BaseRo::place() {
    if (_node) _node->setPosition(_position + _offset + Vec2{0, _height});
}

void BaseRo::setPosition(Vec2 position) {
    _position = position;
    place();
}

void BaseRo::setOffset(Vec2 offset) {
    _offset = offset;
    place();
}

void BaseRo::setHeight(double height) {
    _height = height;
    place();
}

// Without a node the parent is not remembered either. It is held weakly, so getParent gives null
// once the parent is gone.
void BaseRo::setParent(const Ref<Node>& parent, std::optional<int> order) {
    if (!_node) return;
    _node->removeFromParent();
    _parentNode = parent;
    if (parent) parent->addChild(_node, order.value_or(_node->getZOrder()));
}

void BaseRo::setZOrder(int order) {
    if (_node) _node->setZOrder(order);
}

void BaseRo::setVisible(bool visible) {
    if (_node) _node->setVisible(visible);
}

void BaseRo::setOpacity(double opacity) {
    if (_node) _node->setOpacity(opacity);
}

void BaseRo::setScale(double scale) {
    if (_node) _node->setScale(scale);
}

void BaseRo::setRotation(double degrees) {
    if (_node) _node->setRotation(degrees);
}

void BaseRo::setAnchorPoint(double x, double y) {
    if (_node) _node->setAnchorPoint(x, y);
}

void BaseRo::setTag(int tag) {
    if (_node) _node->setTag(tag);
}

void BaseRo::setEffect(ShaderEffect effect) {
    if (_node) _node->setEffect(effect);
}

void BaseRo::runAction(const Ref<Action>& action) {
    if (_node) _node->runAction(action);
}

void BaseRo::stopAllActions() {
    if (_node) _node->stopAllActions();
}

void BaseRo::setAnimationFlip(bool flip) {
    if (_node) _node->setScaleX(flip ? -1 : 1);
}

void BaseRo::setFlipX(bool flip) {
    if (_node) _node->setFlippedX(flip);
}

void BaseRo::setAlphaBlendFunc(BlendFunc blend) {
    if (_node) _node->setBlendMode(blend.toBlendMode());
}

// Each call adds another disc, which stays until the node's children are destroyed, as the pool
// does on free.
void BaseRo::showVolume(double radius) {
    if (!_node) return;
    const auto disc = make<ShapeNode>();
    disc->drawSolidCircle({}, radius, kVolumeColor);
    _node->addChild(disc, kVolumeOrder);
}
