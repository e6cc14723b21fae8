#pragma once

#include <array>

#include "platform/engine/Node.h"

/// A box of one colour, anchored at its bottom-left corner. The colour's alpha becomes the node's opacity.
class ColorLayer : public Node {
public:
    explicit ColorLayer(Color color = {}, Size size = {});

protected:
    void draw(DrawList& list, const Paint& paint) override;
};

/// Points, discs and boxes, which stay once they are drawn.
class ShapeNode : public Node {
public:
    /// A square of that side.
    void drawPoint(Vec2 center, double size, Color color);
    void drawSolidCircle(Vec2 center, double radius, Color color);
    void drawSolidRect(Rect rect, Color color);

protected:
    void draw(DrawList& list, const Paint& paint) override;

private:
    struct Piece {
        std::array<Vec2, 4> corners;
        Color color;
    };

    std::vector<Piece> _pieces;
};
