#pragma once

#include <optional>

#include "core/renderobject/Shader.h"
#include "platform/engine/Node.h"

/// A render object: an engine node with a logical position, an offset and a height. `destroy` takes it off the screen
/// and hands the node back to its pool, after which every call is harmless. An object that is merely dropped stays on
/// show and goes with its parent.
class BaseRo : public Object {
public:
    /// With a plain node.
    static Ref<BaseRo> create();
    explicit BaseRo(Ref<Node> node) : _node(std::move(node)) {}

    /// Null after `destroy`.
    const Ref<Node>& getNode() const { return _node; }
    /// False once it is destroyed, or its node has been destroyed along with a parent.
    bool isAlive() const { return _node && !_node->isDestroyed(); }

    /// The node stands at position + offset + (0, height).
    void setPosition(Vec2 position);
    void setPosition(double x, double y) { setPosition({x, y}); }
    Vec2 getPosition() const { return _position; }
    void setOffset(Vec2 offset);
    void setOffset(double x, double y) { setOffset({x, y}); }
    Vec2 getOffset() const { return _offset; }
    void setHeight(double height);
    double getHeight() const { return _height; }

    /// Null only detaches. Without an order the node keeps its own.
    void setParent(const Ref<Node>& parent, std::optional<int> order = {});
    void setParent(Node& parent, std::optional<int> order = {}) { setParent(refOf(parent), order); }
    /// The one given to `setParent`.
    Ref<Node> getParent() const { return _parentNode.lock(); }
    void removeFromParent() { setParent(nullptr); }

    void setZOrder(int order);
    void setVisible(bool visible);
    bool isVisible() const { return _node && _node->isVisible(); }
    /// From 0 to 255.
    void setOpacity(double opacity);
    void setScale(double scale);
    void setRotation(double degrees);
    void setAnchorPoint(double x, double y);
    void setTag(int tag);
    virtual void setEffect(ShaderEffect effect = Shader::TYPE_NONE);
    void runAction(const Ref<Action>& action);
    void stopAllActions();
    /// Replaces the horizontal scale with -1 or 1.
    virtual void setAnimationFlip(bool flip);
    /// Mirrors a sprite's picture.
    void setFlipX(bool flip);

    void setAlphaBlendFunc(BlendFunc blend);
    void setAlphaAdd() { setAlphaBlendFunc(BlendUtil::alpha_add); }
    void setAlphaNormal() { setAlphaBlendFunc(BlendUtil::alpha_blend); }

    /// The owner is not kept alive.
    void setOwner(const Ref<Object>& owner) { _owner = owner; }
    Ref<Object> getOwner() const { return _owner.lock(); }
    virtual bool hasStateAnimation() const { return false; }
    /// For debugging: a red disc around the origin.
    void showVolume(double radius);

protected:
    void onDestroy() override;
    /// Hands the node back, and puts another one, or none, in its place.
    void replaceNode(Ref<Node> node);

    /// The node as the class that it was made with; null after `destroy`.
    template <class T>
    T* nodeAs() const {
        return static_cast<T*>(_node.get());
    }

private:
    void place();

    Ref<Node> _node;
    Vec2 _position, _offset;
    double _height = 0;
    WeakRef<Node> _parentNode;
    WeakRef<Object> _owner;
};
