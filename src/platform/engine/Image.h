#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Color.h"
#include "base/Geometry.h"

/// Pixels in memory, in rows from the top. Safe to use on any thread.
struct Image {
    static constexpr int kMaxSide = 8192;

    int width = 0, height = 0;
    std::vector<Color> pixels;

    static Image blank(int width, int height, Color fill = {0, 0, 0, 0});
    /// From a PNG, JPEG or SVG file's bytes; empty when they are none of these.
    static Image decode(std::string_view bytes);
    /// The size that `decode` would give, from the header alone.
    static std::optional<Size> measure(std::string_view bytes);
    /// An SVG drawn to fill exactly that size.
    static Image fromSvg(std::string_view svg, int width, int height);

    bool empty() const { return pixels.empty(); }
    Color& at(int x, int y) { return pixels[std::size_t(y) * width + x]; }
    Color at(int x, int y) const { return pixels[std::size_t(y) * width + x]; }
    Color* row(int y) { return pixels.data() + std::size_t(y) * width; }
    const Color* row(int y) const { return pixels.data() + std::size_t(y) * width; }
    Image resized(int newWidth, int newHeight) const;
    /// Lays `source` over this image, with its top-left corner at (x, y).
    void blend(const Image& source, int x, int y, Color tint = {});
    /// Gives clear pixels the colour of a neighbour, so that filtering draws no dark fringe.
    void bleedEdges();
    std::string encodePng() const;
};
