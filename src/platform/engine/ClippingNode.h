#pragma once

#include "platform/engine/Node.h"

/// Shows its children only where its stencil would draw, or, inverted, only where it would not. The stencil is placed
/// like a child but never shown. To clip by a rectangle, use `Node::setClipsToBounds`.
class ClippingNode : public Node {
public:
    explicit ClippingNode(Ref<Node> stencil = nullptr, bool inverted = false)
        : _stencil(std::move(stencil)), _inverted(inverted) {}

    /// With none, nothing is clipped.
    void setStencil(Ref<Node> stencil) { _stencil = std::move(stencil); }
    const Ref<Node>& getStencil() const { return _stencil; }
    void setInverted(bool inverted) { _inverted = inverted; }
    bool isInverted() const { return _inverted; }

protected:
    void onDestroy() override;
    void drawTree(DrawList& list, const Paint& paint) override;

private:
    Ref<Node> _stencil;
    bool _inverted;
};
