/*
 * Stores shapes as four-cornered pieces, worked out once when they are added, and tints them at
 * each draw; a colour layer stores none and fills its content box.
 */
#include "platform/engine/Shapes.h"

#include "platform/engine/DrawList.h"

namespace {

constexpr int kCircleSegments = 48;

// Segment 48 wraps to 0, so the disc closes on exactly its first point.
Vec2 onCircle(Vec2 center, double radius, int segment) {
    return Transform::of(center, -360.0 * (segment % kCircleSegments) / kCircleSegments).apply({radius, 0});
}

}  // namespace

ColorLayer::ColorLayer(Color color, Size size) {
    setAnchorPoint(0, 0);
    setContentSize(size);
    // The alpha moves into the opacity and leaves 255 behind, or it would count twice.
    setOpacity(std::exchange(color.a, 255));
    setColor(color);
}

void ColorLayer::draw(DrawList& list, const Paint& paint) {
    list.fillRect(paint, {0, 0, getContentSize().width, getContentSize().height});
}

void ShapeNode::drawPoint(Vec2 center, double size, Color color) {
    drawSolidRect({center.x - size / 2, center.y - size / 2, size, size}, color);
}

void ShapeNode::drawSolidCircle(Vec2 center, double radius, Color color) {
    // Each quad takes the centre and three rim points, a wedge of 15 degrees, so 24 quads fill the
    // disc. This needs an even segment count.
    for (int i = 0; i < kCircleSegments; i += 2)
        _pieces.push_back(
            {{center, onCircle(center, radius, i), onCircle(center, radius, i + 1), onCircle(center, radius, i + 2)},
             color});
}

void ShapeNode::drawSolidRect(Rect rect, Color color) {
    _pieces.push_back(
        {{rect.origin(), {rect.right(), rect.y}, {rect.right(), rect.top()}, {rect.x, rect.top()}}, color});
}

void ShapeNode::draw(DrawList& list, const Paint& paint) {
    for (const Piece& piece : _pieces) list.fillQuad(paint.tinted(piece.color), piece.corners);
}
