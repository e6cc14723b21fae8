#include "base/Utf8.h"
#include "platform/engine/Paint.h"
#include "platform/engine/art/ArtRules.h"
#include "platform/engine/text/Fonts.h"
#include "platform/engine/text/TextLayout.h"

namespace {

int pixels(double value) {
    return int(std::lround(clampFinite(value, -Image::kMaxSide, Image::kMaxSide)));
}

void mirror(Image& image, bool across, bool down) {
    // Reversing all pixels mirrors both ways; reversing each row then takes one of the two back.
    if (down) std::ranges::reverse(image.pixels);
    if (across == down) return;
    for (int y = 0; y < image.height; ++y) std::reverse(&image.at(0, y), &image.at(0, y) + image.width);
}

void drawEmoji(Image& image, const ArtLayer& layer) {
    std::string_view text = layer.emoji;
    const int side = pixels(std::min(image.width, image.height) * clampFinite(layer.scale, 0, 4));
    const Image emoji = Fonts::get().rasteriseEmoji(utf8::next(text), std::max(side, 1));
    image.blend(emoji, (image.width - emoji.width) / 2, (image.height - emoji.height) / 2);
}

void drawCaption(Image& image, const ArtLayer& layer, double density) {
    TextStyle style{.fontSize = layer.fontSize > 0 ? layer.fontSize * density : image.height * 0.6};
    const double shrink = std::min(1.0, image.width * 0.9 / std::max(measureText(layer.caption, style), 1.0));
    style.fontSize = std::floor(clampFinite(style.fontSize * shrink, 4, 400));
    TextLayout layout;
    layout.set(layer.caption, style);
    const double left = (image.width - layout.size().width) / 2;
    const int baseline = pixels((image.height + style.lineHeight()) / 2 - style.descent());

    for (const bool face : {false, true}) {
        if (!face && !layer.outline) continue;
        for (const TextLayout::Glyph& letter : layout.glyphs()) {
            GlyphImage glyph = Fonts::get().rasterise(letter.character, int(style.fontSize), layer.bold);
            if (!face) glyph = outlineOf(glyph, clampFinite(style.fontSize / 12, 1, 6));
            const Color color = !face ? *layer.outline : glyph.colored ? Color{} : layer.color;
            image.blend(glyph.image, pixels(left + letter.x) + glyph.left, baseline - glyph.top, color);
        }
    }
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

Image renderLayer(const ArtLayer& layer, int width, int height, double density) {
    width = std::clamp(width, 1, Image::kMaxSide);
    height = std::clamp(height, 1, Image::kMaxSide);
    Image image;
    if (layer.fill || layer.svg.empty()) image = Image::blank(width, height, layer.fill.value_or(Color{0, 0, 0, 0}));
    if (!layer.svg.empty()) {
        Image svg = Image::fromSvg(layer.svg, width, height);
        mirror(svg, layer.flipX, layer.flipY);
        lay(image, width, height, std::move(svg), 0, 0, layer.tint);
    }
    if (!layer.emoji.empty()) drawEmoji(image, layer);
    if (!layer.caption.empty()) drawCaption(image, layer, density);
    return image;
}

}  // namespace

bool ArtPicture::needsFonts() const {
    return std::ranges::any_of(layers, [](auto& layer) { return !layer.emoji.empty() || !layer.caption.empty(); });
}

Image ArtPicture::render(double density) const {
    const int width = pixels(size.width * density), height = pixels(size.height * density);
    Image image;
    for (const ArtLayer& layer : layers) {
        if (!layer.fill && layer.svg.empty() && layer.emoji.empty() && layer.caption.empty()) continue;
        const Rect box = layer.box.value_or(Rect{0, 0, size.width, size.height});
        const int x = pixels(box.x * density), y = pixels(box.y * density);
        Image drawn = renderLayer(layer, pixels(box.right() * density) - x, pixels(box.top() * density) - y, density);
        lay(image, width, height, std::move(drawn), x, y,
            Color::hex(0xffffff, std::uint8_t(255 * clampFinite(layer.opacity, 0, 1))));
    }
    if (image.empty()) return Image::blank(width, height);
    image.bleedEdges();
    return image;
}
