#pragma once

#include <memory>
#include <mutex>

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
    Fonts() : Fonts("game") {}

    /// As a part of the font size, and unhinted, so that it holds at every size.
    float advance(char32_t character) const;
    GlyphImage rasterise(char32_t character, int pixelSize, bool bold) const;
    /// In the emoji face's own size. A character that is no emoji comes from the text face, in white and in that size.
    Image rasteriseEmoji(char32_t character, int pixelSize) const;

private:
    friend class SharedFonts;
    struct Faces;

    /// Each user has faces of its own.
    explicit Fonts(std::string_view user);

    std::shared_ptr<const Faces> _faces;
};

/// The same typefaces for any thread, one at a time. They are opened a second time, so a frame never waits for them.
class SharedFonts {
public:
    /// On the game thread.
    static std::shared_ptr<const SharedFonts> open();

    float advance(char32_t character) const;
    GlyphImage rasterise(char32_t character, int pixelSize, bool bold) const;
    Image rasteriseEmoji(char32_t character, int pixelSize) const;

private:
    explicit SharedFonts(Fonts fonts) : _fonts(std::move(fonts)) {}

    Fonts _fonts;
    mutable std::mutex _mutex;
};

/// The picture scaled to fit a box of that side.
Image fittedTo(const Image& image, int side);

/// The glyph grown by `radius` pixels on all sides.
GlyphImage outlineOf(const GlyphImage& glyph, double radius);
