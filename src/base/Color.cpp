/*
 * Parses hexadecimal colour text, giving nothing unless every digit is valid.
 */
#include "base/Color.h"

#include <charconv>

std::optional<Color> Color::parse(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    std::uint32_t digits = 0;
    const char* end = text.data() + text.size();
    if (std::from_chars(text.data() + 1, end, digits, 16).ptr != end) return std::nullopt;
    // "#412f2080" splits into colour 0x412f20 and alpha 0x80.
    return text.size() == 7 ? hex(digits) : hex(digits >> 8, static_cast<std::uint8_t>(digits));
}
