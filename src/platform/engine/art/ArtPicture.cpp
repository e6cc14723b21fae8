/*
 * Draws an ArtPicture at a given density, its layers from back to front. ArtPicture::render works
 * out the pixel box of a layer, renderLayer draws the layer on an image of its own, and lay puts
 * that on the result. Within a layer the order is fill, drawing, picture, emoji, caption, so the
 * later ones cover the earlier. A picture inside a layer goes through render again, at a density
 * that fits it to the box.
 */
#include "base/Utf8.h"
#include "platform/engine/Paint.h"
#include "platform/engine/art/ArtRules.h"
#include "platform/engine/text/Fonts.h"
#include "platform/engine/text/TextLayout.h"

namespace {

constexpr Size kScreen{720, 1280};

// Keeps sizes and offsets within the largest image side, so that the conversion to int cannot
// overflow.
int pixels(double value) {
    return int(std::lround(clampFinite(value, -Image::kMaxSide, Image::kMaxSide)));
}

void mirror(Image& image, bool across, bool down) {
    // Reversing all pixels mirrors both ways; reversing each row then takes one of the two back.
    if (down) std::ranges::reverse(image.pixels);
    // Equal flags are done by now: the full reversal met both, and neither needs any.
    if (across == down) return;
    for (int y = 0; y < image.height; ++y) std::reverse(&image.at(0, y), &image.at(0, y) + image.width);
}

void drawEmoji(Image& image, const ArtLayer& layer, const SharedFonts& fonts) {
    std::string_view text = layer.emoji;
    const int side = std::max(pixels(std::min(image.width, image.height) * clampFinite(layer.scale, 0, 4)), 1);
    // Draws the first character of the text alone. With a scale above 1 the offsets below can turn
    // negative, so that the emoji sticks out evenly on both sides.
    const Image emoji = fittedTo(fonts.rasteriseEmoji(utf8::next(text), side), side);
    image.blend(emoji, (image.width - emoji.width) / 2, (image.height - emoji.height) / 2);
}

void drawCaption(Image& image, const ArtLayer& layer, double density, const SharedFonts& fonts) {
    struct Letter {
        char32_t character;
        double x;
        GlyphImage glyph;
    };
    // Measured in font sizes, since the size depends on the length.
    std::vector<Letter> letters;
    double length = 0;
    for (std::string_view text = layer.caption; !text.empty();) {
        letters.push_back({utf8::next(text), length});
        length += fonts.advance(letters.back().character);
    }

    const double wanted = layer.fontSize > 0 ? layer.fontSize * density : image.height * 0.6;
    // Shrinks the text to nine tenths of the width: 200 pixels and a length of 3 allow at most 180
    // / 3 = 60. The lower limit on the length keeps a caption without width from dividing by zero.
    const double fitting = std::min(wanted, image.width * 0.9 / std::max(length, 0.001));
    // Whole, so that the int given to the rasteriser is the very size by which the positions are
    // scaled.
    const TextStyle style{.fontSize = std::floor(clampFinite(fitting, 4, 400))};
    const double left = (image.width - length * style.fontSize) / 2;
    const int baseline = pixels((image.height + style.lineHeight()) / 2 - style.descent());
    const auto draw = [&](const GlyphImage& glyph, double x, Color color) {
        image.blend(glyph.image, pixels(left + x * style.fontSize) + glyph.left, baseline - glyph.top, color);
    };

    // All outlines are drawn before the first letter, or the outline of one letter could cover
    // part of its neighbour.
    for (auto& [character, x, glyph] : letters) {
        glyph = fonts.rasterise(character, int(style.fontSize), layer.bold);
        if (layer.outline) draw(outlineOf(glyph, clampFinite(style.fontSize / 12, 1, 6)), x, *layer.outline);
    }
    for (const auto& [character, x, glyph] : letters) draw(glyph, x, glyph.colored ? Color{} : layer.color);
}

/// Lays `over` on an image of that size. An empty image is a clear one, and takes pixels that cover it without a copy.
void lay(Image& image, int width, int height, Image over, int x, int y, Color tint) {
    if (image.empty() && x == 0 && y == 0 && over.width == width && over.height == height) {
        image = std::move(over);
        if (tint != Color{})
            for (Color& pixel : image.pixels) pixel = modulate(pixel, tint);
        return;
    }
    if (image.empty()) image = Image::blank(width, height);
    image.blend(over, x, y, tint);
}

/// As large as fits, in the middle.
void drawPicture(Image& image, const ArtLayer& layer) {
    const Size size = layer.picture->size;
    // Rendered at its final size instead of being scaled afterwards: a 200 by 100 picture in a 100
    // by 100 box gets density 0.5 and comes out 100 by 50.
    Image picture = layer.picture->render(std::min(image.width / size.width, image.height / size.height));
    mirror(picture, layer.flipX, layer.flipY);
    image.blend(picture, (image.width - picture.width) / 2, (image.height - picture.height) / 2, layer.tint);
}

/// The same landscape with more of what lies beside the screen.
std::string widened(std::string_view landscape, double width) {
    // What follows the old root tag is kept under a new tag with its own size and view. At a width
    // of 1080 the view begins at (720 - 1080) / 2 = -180, which keeps the screen in the middle.
    const std::size_t endOfRoot = landscape.find('>', landscape.find("<svg"));
    return fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{1}" viewBox="{2} 0 {0} {1}"{3})",
                       width, kScreen.height, (kScreen.width - width) / 2, landscape.substr(endOfRoot));
}

/// Drawings stretch over the picture, but a landscape of the whole screen covers a shorter one and is cropped, so that
/// its sun stays round. Of one on a wide banner too little would be left. It goes on at the picture's sides.
Image drawSvg(const ArtLayer& layer, Size picture, double sides) {
    const std::string svg = withReplacements(*layer.svg, layer.colors);
    if (Image::measure(*layer.svg) != kScreen)
        return Image::fromSvg(svg, pixels(picture.width), pixels(picture.height));
    const double middle = picture.width - 2 * sides;
    double scale = middle / kScreen.width, height = picture.height;
    // A picture of 1000 by 2000 without sides needs max(1000 / 720, 2000 / 1280) = 1.5625. The
    // landscape becomes 1125 by 2000, and renderLayer centres it with the extra width outside.
    // When the height is not above the middle's width, it stays as it is and the landscape is
    // stretched to it.
    if (height > middle) {
        scale = std::max(scale, height / kScreen.height);
        height = kScreen.height * scale;
    }
    if (sides <= 0) return Image::fromSvg(svg, pixels(kScreen.width * scale), pixels(height));
    return Image::fromSvg(widened(svg, picture.width / scale), pixels(picture.width), pixels(height));
}

Image renderLayer(const ArtLayer& layer, int width, int height, double density, double sides,
                  const SharedFonts& fonts) {
    width = std::clamp(width, 1, Image::kMaxSide);
    height = std::clamp(height, 1, Image::kMaxSide);
    Image image;
    // With a drawing alone the image stays empty, so that lay can take over the drawing's pixels.
    if (layer.fill || !layer.svg) image = Image::blank(width, height, layer.fill.value_or(Color{0, 0, 0, 0}));
    if (layer.svg) {
        Image svg = drawSvg(layer, Size{double(width), double(height)}, layer.box ? 0 : sides * density);
        mirror(svg, layer.flipX, layer.flipY);
        const int x = (width - svg.width) / 2, y = (height - svg.height) / 2;
        lay(image, width, height, std::move(svg), x, y, layer.tint);
    }
    if (layer.picture) drawPicture(image, layer);
    if (!layer.emoji.empty()) drawEmoji(image, layer, fonts);
    if (!layer.caption.empty()) drawCaption(image, layer, density, fonts);
    return image;
}

}  // namespace

Image ArtPicture::render(double density) const {
    const int width = pixels(size.width * density), height = pixels(size.height * density);
    Image image;
    for (const ArtLayer& layer : layers) {
        // A layer may carry only settings, such as the size, and then has nothing to draw.
        if (!layer.fill && !layer.svg && !layer.picture && layer.emoji.empty() && layer.caption.empty()) continue;
        Rect box{0, 0, size.width, size.height};
        // Boxes are measured from the picture without its sides, while size.width already includes
        // both.
        if (layer.box) box = {layer.box->x + sides, layer.box->y, layer.box->width, layer.box->height};
        const int x = pixels(box.x * density), y = pixels(box.y * density);
        // Sizes come from rounded edges, so that neighbours meet: at density 1.5, boxes from 0 to
        // 5 and from 5 to 10 have their edges at 0, 8 and 15, thus widths of 8 and 7. Rounding
        // each width would give 8 twice and end at 16, past the edge.
        Image drawn = renderLayer(layer, pixels(box.right() * density) - x, pixels(box.top() * density) - y, density,
                                  sides, *fonts);
        // Opacity becomes the alpha of a white tint, 127 for 0.5.
        lay(image, width, height, std::move(drawn), x, y,
            Color::hex(0xffffff, std::uint8_t(255 * clampFinite(layer.opacity, 0, 1))));
    }
    if (image.empty()) return Image::blank(width, height);
    image.bleedEdges();
    return image;
}
