#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

/// A colour with straight alpha, each part from 0 to 255.
struct Color {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;

    /// `Color::hex(0x412f20)`.
    static constexpr Color hex(std::uint32_t rgb, std::uint8_t alpha = 255) {
        return {std::uint8_t(rgb >> 16), std::uint8_t(rgb >> 8), std::uint8_t(rgb), alpha};
    }
    /// Reads "#rrggbb" or "#rrggbbaa".
    static std::optional<Color> parse(std::string_view text);

    bool operator==(const Color&) const = default;
};
