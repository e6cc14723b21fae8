#pragma once

#include "platform/engine/Node.h"

/// Shows its children only where its stencil would draw, or, inverted, only where it would not. The stencil is placed
/// like a child but never shown. To clip by a rectangle, use `Node::setClipsToBounds`.
class ClippingNode : public Node {
public:
    /// With no stencil, nothing is clipped.
    explicit ClippingNode(Ref<Node> stencil, bool inverted = false)
        : _stencil(std::move(stencil)), _inverted(inverted) {}

    void setInverted(bool inverted) { _inverted = inverted; }

protected:
    void onDestroy() override;
    void drawTree(DrawList& list, const Paint& paint) override;

private:
    Ref<Node> _stencil;
    bool _inverted;
};
