/*
 * Records the stencil's quads first, under the node's own transform, then its tree between
 * `beginMasked` and `endMasked`, which must stay paired.
 */
#include "platform/engine/ClippingNode.h"

#include "platform/engine/DrawList.h"

void ClippingNode::onDestroy() {
    Node::onDestroy();
    _stencil = nullptr;
}

void ClippingNode::drawTree(DrawList& list, const Paint& paint) {
    if (!_stencil) return Node::drawTree(list, paint);
    list.beginStencil();
    _stencil->visit(list, {paint.transform});
    list.beginMasked(_inverted);
    Node::drawTree(list, paint);
    list.endMasked();
}
