/*
 * Turns a finished TextLayout into textured rectangles on a DrawList. TextLayout::draw goes over
 * the lines once each for shadow, outline and face, and a Pen looks every glyph up in the atlas at
 * its size on the screen and places it. Where the transform allows, glyphs land on whole pixels;
 * elsewhere the paint's transform carries them.
 */
#include "platform/engine/text/GlyphAtlas.h"
#include "platform/engine/text/TextLayout.h"

namespace {

/// Draws lines of one style under one transform, with glyphs of the size that they have on the screen.
class Pen {
public:
    // Keeps references to all three arguments, so they must outlive the pen. Without an atlas the
    // sizes keep their defaults, as draw then needs none of them.
    Pen(DrawList& list, const Paint& paint, const TextStyle& style)
        : _list(list), _paint(paint), _style(style), _atlas(list.rasterises() ? &GlyphAtlas::get() : nullptr) {
        if (!_atlas) return;
        const Transform& t = paint.transform;
        const double scale = std::max(std::hypot(t.a, t.b), std::hypot(t.c, t.d));
        const double wanted = style.fontSize * scale;
        _pixelSize = int(std::lround(clampFinite(wanted, 4, GlyphAtlas::kMaxPixelSize)));
        // Holds only with no rotation or flip, an even scale to within 1%, and a size that was not
        // clamped: a wanted 200 becomes 160, which is 40 off.
        _onPixelGrid =
            t.b == 0 && t.c == 0 && t.a > 0 && std::abs(t.a - t.d) < 0.01 * t.a && std::abs(wanted - _pixelSize) <= 0.5;
        // A font size of 24 at scale 1.5 is 36 pixels, so one pixel is 2/3 of a unit.
        _unitsPerPixel = style.fontSize / _pixelSize;
    }

    /// `outline` is in the text's units. Emoji keep their own colours, and show only in the `face` pass.
    void draw(std::span<const TextLayout::Glyph> glyphs, Vec2 baseline, Color color, double outline, bool face) {
        Paint paint = _paint.tinted(color);
        // On the grid, place has already applied the transform to the pen, and it must not act
        // twice.
        if (_onPixelGrid) paint.transform = {};
        for (const TextLayout::Glyph& glyph : glyphs) {
            if (glyph.character <= ' ') continue;
            const Vec2 pen{baseline.x + glyph.x, baseline.y};
            if (!_atlas) {
                _list.addRect(paint, nullptr, {pen.x, pen.y, glyph.advance, _style.fontSize}, {});
                continue;
            }
            const auto& entry = _atlas->find(glyph.character, _pixelSize, _style.bold, outline / _unitsPerPixel);
            if (!entry.texture || (entry.colored && !face)) continue;
            Paint own = paint;
            // White leaves the emoji's own colours as they are, while the text's alpha still fades
            // it.
            if (entry.colored) own.color = Color::hex(0xffffff, paint.color.a);
            _list.addRect(own, entry.texture, place(boxOf(entry), pen), entry.uv);
        }
    }

private:
    /// The atlas may have answered in another size.
    Rect boxOf(const GlyphAtlas::Entry& entry) const {
        // If 36 pixels were asked for and the atlas gave 24, the box grows by 1.5.
        const double scale = double(_pixelSize) / entry.pixelSize;
        return {entry.box.x * scale, entry.box.y * scale, entry.box.width * scale, entry.box.height * scale};
    }

    Rect place(const Rect& box, Vec2 pen) const {
        if (_onPixelGrid) {
            const Vec2 pixel = _paint.transform.apply(pen);
            // Only the pen is rounded, so each glyph keeps its exact offset from it and its own
            // size in pixels.
            return {std::round(pixel.x) + box.x, std::round(pixel.y) + box.y, box.width, box.height};
        }
        return Transform::of(pen, 0, {_unitsPerPixel, _unitsPerPixel}).bounds(box);
    }

    DrawList& _list;
    const Paint& _paint;
    const TextStyle& _style;
    GlyphAtlas* _atlas;
    int _pixelSize = 0;
    double _unitsPerPixel = 1;
    bool _onPixelGrid = false;
};

}  // namespace

void TextLayout::draw(DrawList& list, const Paint& paint, const TextStyle& style, Vec2 origin) const {
    if (_glyphs.empty()) return;
    Pen pen(list, paint, style);
    const double descent = style.descent();
    const auto pass = [&](Vec2 offset, Color color, double outline, bool face) {
        for (const Line& line : _lines) {
            const Vec2 corner = origin + offset + line.box.origin();
            if (!list.isVisible(paint, {corner.x, corner.y, line.box.width, line.box.height})) continue;
            pen.draw(std::span(_glyphs).subspan(line.firstGlyph, line.glyphCount), {corner.x, corner.y + descent},
                     color, outline, face);
            // At size 24 the baseline is 6 above the line's foot, and the bar runs from 2 to 4.
            if (face && style.underline)
                list.fillRect(paint.tinted(color),
                              {corner.x, corner.y + descent / 3, line.box.width, std::max(2.0, style.fontSize / 14)});
        }
    };
    // Later passes cover earlier ones, so the face comes last. The shadow has the outline's width,
    // to match the whole shape above it.
    if (style.shadowOffset != Vec2{}) pass(style.shadowOffset, style.shadowColor, style.outlineWidth, false);
    if (style.outlineWidth > 0) pass({}, style.outlineColor, style.outlineWidth, false);
    pass({}, style.color, 0, true);
}
