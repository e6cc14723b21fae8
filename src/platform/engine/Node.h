#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Object.h"
#include "platform/engine/Paint.h"

class Action;
class Director;
class DrawList;

/// A member of the scene graph. Its position places its anchor, measured from its parent's bottom-left corner. Its
/// actions and its `update` run only while it is in the running scene. A destroyed node is inert but safe to call.
class Node : public Object {
public:
    Node();
    Node(const Node&) = delete;
    ~Node() override;

    /// Takes the child from any earlier parent. A destroyed child is ignored; a destroyed parent destroys the child.
    void addChild(const Ref<Node>& child);
    void addChild(Ref<Node> child, int order);
    /// Only detaches: the node can be added again, and its actions then go on.
    void removeFromParent();
    /// Detaches the node and tears its subtree down.
    void removeSelf() { destroy(); }
    void destroyChildren();
    Node* getParent() const { return _parent; }
    /// Bottom to top. Walk a copy if the loop may add, remove or reorder children.
    const std::vector<Ref<Node>>& getChildren() const { return _children; }
    Ref<Node> getChildByName(std::string_view name) const;
    /// Whether `node` is this one or lies below it.
    bool contains(const Node& node) const;
    /// This node and all below it.
    int countNodes() const;
    bool isRunning() const { return _director != nullptr; }

    /// Higher is on top, and of equals the later one. A negative order draws behind the parent's own picture.
    void setZOrder(int order);
    int getZOrder() const { return _order; }
    void setName(std::string name) { _name = std::move(name); }
    const std::string& getName() const { return _name; }
    void setTag(int tag) { _tag = tag; }
    int getTag() const { return _tag; }

    void setPosition(Vec2 position);
    void setPosition(double x, double y) { setPosition({x, y}); }
    void setPositionX(double x) { setPosition({x, _position.y}); }
    void setPositionY(double y) { setPosition({_position.x, y}); }
    Vec2 getPosition() const { return _position; }
    double getPositionX() const { return _position.x; }
    double getPositionY() const { return _position.y; }
    /// In fractions of the size; the centre by default.
    void setAnchorPoint(Vec2 anchor);
    void setAnchorPoint(double x, double y) { setAnchorPoint({x, y}); }
    Vec2 getAnchorPoint() const { return _anchor; }
    void setContentSize(Size size);
    Size getContentSize() const { return _size; }
    void setScale(double scale) { setScale(scale, scale); }
    void setScale(double x, double y);
    void setScaleX(double x) { setScale(x, _scale.y); }
    void setScaleY(double y) { setScale(_scale.x, y); }
    double getScale() const { return _scale.x; }
    double getScaleX() const { return _scale.x; }
    double getScaleY() const { return _scale.y; }
    /// Degrees, clockwise.
    void setRotation(double degrees);
    double getRotation() const { return _rotation; }
    /// Turns about the vertical axis, as a card does: edge-on at 90 degrees, mirrored at 180.
    void setRotationY(double degrees);
    double getRotationY() const { return _rotationY; }

    const Transform& getNodeToParentTransform() const;
    Transform getNodeToWorldTransform() const;
    /// Local points are measured from this node's bottom-left corner, world points in the frame's pixels.
    Vec2 convertToWorldSpace(Vec2 local) const { return getNodeToWorldTransform().apply(local); }
    Vec2 convertToNodeSpace(Vec2 world) const { return getNodeToWorldTransform().inverse().apply(world); }
    /// In the parent's space.
    Rect getBoundingBox() const;
    Rect getWorldBoundingBox() const;

    void setVisible(bool visible);
    bool isVisible() const { return _visible; }
    /// Whether all its ancestors are visible too.
    bool isVisibleInTree() const;
    /// From 0 to 1. It carries over to the children.
    void setAlpha(double alpha) { _alpha = clampFinite(alpha, 0, 1); }
    double getAlpha() const { return _alpha; }
    /// The same from 0 to 255.
    void setOpacity(double opacity) { setAlpha(opacity / 255); }
    int getOpacity() const { return int(std::lround(_alpha * 255)); }
    /// Tints the node's own picture, and with `setCascadeColor` its children too.
    void setColor(Color color) { _color = color; }
    Color getColor() const { return _color; }
    void setCascadeColor(bool cascade) { _cascadeColor = cascade; }
    /// Mirrors the node's own picture within its box; the children stay as they are.
    void setFlippedX(bool flipped) { _flippedX = flipped; }
    void setFlippedY(bool flipped) { _flippedY = flipped; }
    bool isFlippedX() const { return _flippedX; }
    bool isFlippedY() const { return _flippedY; }
    /// Effect and blend mode carry over to the children that keep the default.
    void setEffect(ShaderEffect effect = ShaderEffect::None) { _effect = effect; }
    ShaderEffect getEffect() const { return _effect; }
    void setBlendMode(BlendMode blend) { _blend = blend; }
    BlendMode getBlendMode() const { return _blend; }
    /// Cuts the node's picture and its children off at its box.
    void setClipsToBounds(bool clips) { _clipsToBounds = clips; }
    bool clipsToBounds() const { return _clipsToBounds; }

    /// Starts the action from the node's present state, and returns it as the handle for `stopAction`.
    Ref<Action> runAction(Ref<Action> action, int tag = kNoTag);
    void stopAction(const Ref<Action>& action);
    void stopActionByTag(int tag);
    void stopAllActions();
    Ref<Action> getActionByTag(int tag) const;
    int getNumberOfRunningActions() const;
    /// Whether `update` is called every frame.
    void setUpdateEnabled(bool enabled);

    /// Draws this node and its subtree.
    void visit(DrawList& list, const Paint& parent);

    static constexpr int kNoTag = -1;

protected:
    /// An override calls this one.
    void onDestroy() override;
    /// Once a frame, after the node's actions; `dt` is in scaled seconds.
    virtual void update(double /*dt*/) {}
    /// The node's own picture, in its own space. It must not change the tree.
    virtual void draw(DrawList& /*list*/, const Paint& /*paint*/) {}
    /// The node's picture among its children; override it to put something around them all.
    virtual void drawTree(DrawList& list, const Paint& paint);
    /// It has joined the running scene, or left it.
    virtual void onEnter() {}
    virtual void onExit() {}
    virtual void onSizeChanged() {}
    virtual void onPositionChanged() {}
    virtual void onVisibilityChanged() {}
    virtual void onChildAdded(Node& /*child*/) {}
    virtual void onChildRemoved(Node& /*child*/) {}

private:
    friend class Director;

    void insertInOrder(Ref<Node> child);
    Ref<Node> takeChild(const Node& child);
    void setDirector(Director* director);
    void drawSelf(DrawList& list, const Paint& paint);
    bool needsTick() const { return _director && (_updateEnabled || !_actions.empty()); }
    void requestTicks();
    void tick(double dt);

    Node* _parent = nullptr;
    Director* _director = nullptr;
    std::vector<Ref<Node>> _children;
    mutable Transform _transform;
    Vec2 _position, _anchor{0.5, 0.5}, _scale{1, 1};
    Size _size;
    double _rotation = 0, _rotationY = 0, _alpha = 1;
    Color _color;
    int _order = 0, _tag = kNoTag;
    ShaderEffect _effect = ShaderEffect::None;
    BlendMode _blend = BlendMode::Alpha;
    mutable bool _transformStale = false;
    bool _visible = true, _flippedX = false, _flippedY = false, _cascadeColor = false, _clipsToBounds = false;
    bool _updateEnabled = false, _ticking = false, _steppingActions = false;
    /// A stopped action leaves a null behind while the actions are being stepped.
    std::vector<Ref<Action>> _actions;
    std::string _name;
    std::shared_ptr<const void> _liveToken;
};
