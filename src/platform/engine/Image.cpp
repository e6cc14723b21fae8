/*
 * Resizes, overlays and edge-fills images whose colours are not premultiplied, so the filter and
 * `blend` weigh colour by alpha themselves. `resized` runs one row filter twice: each pass sets
 * one side and swaps the axes, so the second puts the picture upright again. `blend` and
 * `bleedEdges` work in place.
 */
#include "platform/engine/Image.h"

#include "platform/engine/Paint.h"

namespace {

/// Shrinks or stretches the rows, and turns the result over, so that two passes make a resize.
/// Colours are weighted by their alpha.
Image resampleRowsTransposed(const Image& source, int length) {
    Image result = Image::blank(source.height, length);
    // Shrinking widens the filter so that no source pixel is skipped; stretching leaves it at 1,
    // which is linear interpolation. From four pixels to two, x = 0 has its center at 0.5 and
    // reach 2, so pixels 0, 1 and 2 weigh 0.75, 0.75 and 0.25.
    const float ratio = float(source.width) / float(length), reach = std::max(ratio, 1.f);
    for (int x = 0; x < result.height; ++x) {
        const float center = (float(x) + 0.5f) * ratio - 0.5f;
        const int first = std::max(0, int(std::ceil(center - reach)));
        const int last = std::min(source.width - 1, int(center + reach));
        for (int y = 0; y < result.width; ++y) {
            const Color* row = source.row(y);
            float r = 0, g = 0, b = 0, alpha = 0, weights = 0;
            for (int i = first; i <= last; ++i) {
                const float weight = 1 - std::abs(float(i) - center) / reach, cover = weight * row[i].a;
                r += cover * row[i].r, g += cover * row[i].g, b += cover * row[i].b;
                alpha += cover, weights += weight;
            }
            // The pixel stays clear, as `blank` made it, and the divisions below never meet a
            // zero.
            if (alpha < 0.01f) continue;
            // Colour is divided by the covered weight but alpha by the whole weight, which also
            // makes up for a filter cut off at the border.
            result.at(y, x) = {std::uint8_t(r / alpha + 0.4f), std::uint8_t(g / alpha + 0.4f),
                               std::uint8_t(b / alpha + 0.4f), std::uint8_t(alpha / weights + 0.4f)};
        }
    }
    return result;
}

}  // namespace

Image Image::blank(int width, int height, Color fill) {
    // Even a size of 0 gives one pixel, so the result is never `empty`.
    width = std::clamp(width, 1, kMaxSide);
    height = std::clamp(height, 1, kMaxSide);
    return {width, height, std::vector<Color>(std::size_t(width) * height, fill)};
}

Image Image::resized(int newWidth, int newHeight) const {
    if (empty() || (newWidth == width && newHeight == height)) return *this;
    return resampleRowsTransposed(resampleRowsTransposed(*this, std::max(newWidth, 1)), std::max(newHeight, 1));
}

void Image::blend(const Image& source, int x, int y, Color tint) {
    const bool tinted = tint != Color{};
    // Clips to the overlap: with x = -3 the first column read is 3, which lands in column 0.
    const int firstColumn = std::max(0, -x), endColumn = std::min(source.width, width - x);
    for (int line = std::max(0, -y); line < std::min(source.height, height - y); ++line) {
        const Color* from = source.row(line);
        Color* to = row(line + y);
        for (int column = firstColumn; column < endColumn; ++column) {
            const Color over = tinted ? modulate(from[column], tint) : from[column];
            Color& under = to[column + x];
            if (over.a == 255 || under.a == 0) {
                under = over;
            } else if (over.a != 0) {
                // What still shows of the lower pixel: alpha 128 over an opaque one keeps 255 *
                // 127 / 255 = 127, and the sum is 255.
                const int kept = under.a * (255 - over.a) / 255, alpha = over.a + kept;
                const auto mix = [&](int top, int below) {
                    return std::uint8_t((top * over.a + below * kept) / alpha);
                };
                under = {mix(over.r, under.r), mix(over.g, under.g), mix(over.b, under.b), std::uint8_t(alpha)};
            }
        }
    }
}

void Image::bleedEdges() {
    Color* pixel = pixels.data();
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x, ++pixel) {
            if (pixel->a != 0) continue;
            // Filled pixels keep alpha 0, so they never serve as a source later in the pass and
            // colour spreads by one pixel only. Each bounds test must come before its read. With
            // no visible neighbour the pixel keeps its own colour.
            const Color* near = x > 0 && pixel[-1].a               ? pixel - 1
                                : x + 1 < width && pixel[1].a      ? pixel + 1
                                : y > 0 && pixel[-width].a         ? pixel - width
                                : y + 1 < height && pixel[width].a ? pixel + width
                                                                   : pixel;
            *pixel = {near->r, near->g, near->b, 0};
        }
    }
}
