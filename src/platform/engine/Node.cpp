/*
 * Keeps the tree of nodes, their geometry and the walk that draws them. A parent owns its children
 * through references, while a child points back with a plain pointer, so the two links have to be
 * broken together. Hooks may change the tree in the middle of a change, which is why the code
 * loops over copies of the child list and looks at `_parent` again after a hook. Geometry setters
 * mark the transform stale, and the next reader rebuilds it. Drawing hands a `Paint` down from
 * parent to child.
 */
#include "platform/engine/Node.h"

#include <numbers>

#include "base/Error.h"
#include "platform/engine/Action.h"
#include "platform/engine/DrawList.h"
#include "platform/engine/LiveCounts.h"

namespace {

constexpr double kLimit = 1e7;

/// Geometry often comes from a division of numbers that the server sent.
double sane(double value) {
    // NaN is caught first and becomes 0; other values are held within 1e7 either way.
    return std::isnan(value) ? 0 : clampFinite(value, -kLimit, kLimit);
}

}  // namespace

Node::Node() : _liveToken(LiveCounts::nodeToken()) {}

Node::~Node() {
    guard([&] {
        stopAllActions();
        // A child that is also held elsewhere outlives this node, and its plain pointer would then
        // dangle.
        for (const Ref<Node>& child : _children) child->_parent = nullptr;
    });
}

void Node::onDestroy() {
    removeFromParent();
    // Needed for a root, which has no parent to leave.
    setDirector(nullptr);
    stopAllActions();
    _updateEnabled = false;
    destroyChildren();
}

void Node::addChild(const Ref<Node>& child) {
    addChild(child, child->_order);
}

// By value: the caller's reference may be an element of the list that the child is about to leave.
void Node::addChild(Ref<Node> child, int order) {
    // This also refuses the node itself. A cycle would make the recursive walks endless.
    require(!child->contains(*this), "node \"{}\" cannot be a child of itself", child->_name);
    child->removeFromParent();
    if (isDestroyed()) child->destroy();
    // The old parent's hook may have put the child under another parent by now, and that one keeps
    // it.
    if (child->isDestroyed() || child->_parent) return;
    child->_parent = this;
    child->_order = order;
    insertInOrder(child);
    onChildAdded(*child);
    if (child->_parent == this) child->setDirector(_director);
}

void Node::insertInOrder(Ref<Node> child) {
    // Searching from the end puts the child above its equals: order 0 put into 0, 0, 5 lands at
    // index 2.
    auto place = _children.end();
    while (place != _children.begin() && place[-1]->_order > child->_order) --place;
    _children.insert(place, std::move(child));
}

Ref<Node> Node::takeChild(const Node& child) {
    // The child must be in the list, as nothing else stops the search.
    auto place = _children.end() - 1;
    while (place->get() != &child) --place;
    Ref<Node> taken = std::move(*place);
    _children.erase(place);
    return taken;
}

void Node::removeFromParent() {
    // Cleared before the hook runs, so that a nested call finds no parent and returns.
    Node* parent = std::exchange(_parent, nullptr);
    if (!parent) return;
    // The list may have held the last reference to this node.
    const Ref<Node> keepAlive = parent->takeChild(*this);
    guard([&] { parent->onChildRemoved(*this); });
    // If the hook gave the node a new parent, the director is that parent's to set.
    if (!_parent) setDirector(nullptr);
}

void Node::destroyChildren() {
    const auto keepAlive = weak_from_this().lock();
    for (const Ref<Node>& child : std::vector(_children.rbegin(), _children.rend())) {
        if (child->_parent == this) guard([&] { child->destroy(); });
        // A child that is already being destroyed, or whose hook threw, is still here.
        if (child->_parent == this) child->removeFromParent();
    }
}

void Node::setDirector(Director* director) {
    if (_director == director) return;
    _director = director;
    requestTicks();
    guard([&] { director ? onEnter() : onExit(); });
    // Passes on the member and not the argument, since the hook may have moved this node to
    // another state meanwhile.
    for (const Ref<Node>& child : std::vector(_children))
        if (child->_parent == this) child->setDirector(_director);
}

Ref<Node> Node::getChildByName(std::string_view name) const {
    const auto found = std::ranges::find(_children, name, &Node::_name);
    return found == _children.end() ? nullptr : *found;
}

bool Node::contains(const Node& node) const {
    return &node == this || (node._parent && contains(*node._parent));
}

int Node::countNodes() const {
    int count = 1;
    for (const Ref<Node>& child : _children) count += child->countNodes();
    return count;
}

void Node::setZOrder(int order) {
    // Taking the node out and putting it back lands it on top of its new equals. No hook runs,
    // because the parent stays the same.
    if (std::exchange(_order, order) != order && _parent) _parent->insertInOrder(_parent->takeChild(*this));
}

void Node::setPosition(Vec2 position) {
    // Cleaned before the comparison: NaN equals nothing, so it would count as a change on every
    // call.
    position = {sane(position.x), sane(position.y)};
    if (position == _position) return;
    _position = position;
    _transformStale = true;
    onPositionChanged();
}

void Node::setAnchorPoint(Vec2 anchor) {
    _anchor = {sane(anchor.x), sane(anchor.y)};
    _transformStale = true;
}

void Node::setContentSize(Size size) {
    size = {clampFinite(size.width, 0, kLimit), clampFinite(size.height, 0, kLimit)};
    if (size == _size) return;
    _size = size;
    _transformStale = true;
    onSizeChanged();
}

void Node::setScale(double x, double y) {
    _scale = {sane(x), sane(y)};
    _transformStale = true;
}

void Node::setRotation(double degrees) {
    _rotation = sane(degrees);
    _transformStale = true;
}

void Node::setRotationY(double degrees) {
    _rotationY = sane(degrees);
    _transformStale = true;
}

void Node::setVisible(bool visible) {
    if (std::exchange(_visible, visible) != visible) onVisibilityChanged();
}

bool Node::isVisibleInTree() const {
    return _visible && (!_parent || _parent->isVisibleInTree());
}

const Transform& Node::getNodeToParentTransform() const {
    if (_transformStale) {
        // A turn about the vertical axis only narrows the width: 60 degrees halve it, 180 give -1,
        // a mirror image.
        const double turn = _rotationY == 0 ? 1 : std::cos(_rotationY * std::numbers::pi / 180);
        _transform = Transform::of(_position, _rotation, {_scale.x * turn, _scale.y});
        // The transform so far puts the origin at the anchor. Moving it to where the bottom-left
        // corner lands makes local points start there: position (100, 50), size 40 by 20, anchor
        // 0.5 and scale 2 give (60, 30).
        const Vec2 corner = _transform.apply({-_anchor.x * _size.width, -_anchor.y * _size.height});
        _transform.tx = corner.x;
        _transform.ty = corner.y;
        _transformStale = false;
    }
    return _transform;
}

Transform Node::getNodeToWorldTransform() const {
    return _parent ? _parent->getNodeToWorldTransform() * getNodeToParentTransform() : getNodeToParentTransform();
}

Rect Node::getBoundingBox() const {
    return getNodeToParentTransform().bounds({0, 0, _size.width, _size.height});
}

Rect Node::getWorldBoundingBox() const {
    return getNodeToWorldTransform().bounds({0, 0, _size.width, _size.height});
}

void Node::visit(DrawList& list, const Paint& parent) {
    if (!_visible || _alpha == 0) return;
    Paint paint = parent.transformed(getNodeToParentTransform());
    // Opacity multiplies down the tree: 255 at 0.5 becomes 128, and a child at 0.5 then gets 64.
    if (_alpha != 1) paint.color.a = std::uint8_t(std::lround(paint.color.a * _alpha));
    if (_cascadeColor) paint.color = modulate(paint.color, _color);
    // The default means "inherit", so a node cannot switch off an ancestor's effect.
    if (_effect != ShaderEffect::None) paint.effect = _effect;
    if (_blend != BlendMode::Alpha) paint.blend = _blend;
    if (!_clipsToBounds) return drawTree(list, paint);

    const Rect box{0, 0, _size.width, _size.height};
    // Only a clipping node can skip its subtree here; without a clip, children may show outside
    // the box.
    if (!list.isVisible(paint, box)) return;
    list.pushClip(paint, box);
    drawTree(list, paint);
    list.popClip();
}

void Node::drawTree(DrawList& list, const Paint& paint) {
    // The list is sorted, so one pass is enough: with orders -2, -1, 0, 3 the node's own picture
    // comes after -1.
    const Ref<Node>*child = _children.data(), *end = child + _children.size();
    for (; child != end && (*child)->_order < 0; ++child) (*child)->visit(list, paint);
    drawSelf(list, paint);
    for (; child != end; ++child) (*child)->visit(list, paint);
}

void Node::drawSelf(DrawList& list, const Paint& paint) {
    // With cascading, `visit` has already put the tint into the paint, and it must not count
    // twice.
    const bool tinted = !_cascadeColor && _color != Color{};
    if (!tinted && !_flippedX && !_flippedY) return draw(list, paint);
    // Maps x to width - x, so in a box 40 wide 10 becomes 30.
    const Transform mirror = Transform::of({_flippedX ? _size.width : 0, _flippedY ? _size.height : 0}, 0,
                                           {_flippedX ? -1 : 1, _flippedY ? -1 : 1});
    draw(list, paint.tinted(tinted ? _color : Color{}).transformed(mirror));
}
