#pragma once

#include "platform/engine/Texture.h"
#include "platform/engine/text/TextLayout.h"
#include "platform/qx/RichText.h"

namespace qx {

/// Rich text set in lines. Points are measured from the block's top-left corner, so their y is negative.
class RichTextLayout {
public:
    /// A picture, or as much of a span as lies on one line.
    struct Piece {
        Rect box;
        std::optional<std::size_t> element;
        TextStyle style;
        TextLayout text;
        bool isPicture = false;
        SpriteFrame picture;
        RichAlign pictureAlign = RichAlign::Center;
    };

    /// `style` and `align` hold where the markup is silent. With a `width` of 0 lines break only where the markup says,
    /// and are aligned within the widest.
    void set(const RichText& text, const TextStyle& style, double width, RichAlign align);

    /// The widest line by the height of all.
    Size size() const { return _size; }
    const std::vector<Piece>& pieces() const { return _pieces; }
    /// The nearest touchable element that is no further away than `reach`.
    std::optional<std::size_t> elementNear(Vec2 point, double reach) const;
    void draw(DrawList& list, const Paint& paint, Vec2 topLeft) const;

private:
    std::vector<Piece> _pieces;
    Size _size;
};

/// How much of the spare room goes before something with that alignment.
constexpr double shareBefore(RichAlign align) {
    return align == RichAlign::Start ? 0 : align == RichAlign::Center ? 0.5 : 1;
}

}  // namespace qx
