#pragma once

#include <memory>

#include "base/Context.h"
#include "platform/engine/Image.h"

/// A character's picture, white unless it is an emoji.
struct GlyphImage {
    Image image;
    /// From the pen on the baseline to the picture's top-left corner, y up.
    int left = 0, top = 0;
    bool colored = false;
};

/// The typefaces: "fonts/default.TTF" if there is one, then the system's WenQuanYi Micro Hei, then colour emoji.
class Fonts : public LazyService<Fonts> {
public:
    Fonts();

    /// As a part of the font size, and unhinted, so that it holds at every size.
    float advance(char32_t character) const;
    GlyphImage rasterise(char32_t character, int pixelSize, bool bold) const;
    /// In a box of that side. A character that is no emoji comes from the text face, in white.
    Image rasteriseEmoji(char32_t character, int side) const;

private:
    struct Faces;
    std::shared_ptr<const Faces> _faces;
};

/// The glyph grown by `radius` pixels on all sides.
GlyphImage outlineOf(const GlyphImage& glyph, double radius);
