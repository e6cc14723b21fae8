/*
 * Finds a colour inside free text, and wraps text in font markup. `parseStr` tries each position
 * for a hex colour and then each for a decimal one through `parseDecimal`, while the named helpers
 * pass a fixed tone to `getColorTxt`.
 */
#include "core/utils/ColorUtil.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Text.h"

namespace {

/// Reads "r,g,b" from the start of the text.
std::optional<Color> parseDecimal(std::string_view text) {
    Color color;
    for (std::uint8_t* channel : {&color.r, &color.g, &color.b}) {
        const std::string_view digits = text.substr(0, text.find_first_not_of("0123456789"));
        // A channel without digits ends the attempt, as in "1,,3". A number above 255, or too
        // large to read, counts as 255.
        if (digits.empty()) return std::nullopt;
        *channel = clampTo(parseInt(digits).value_or(255), 0, 255);
        text.remove_prefix(digits.size());
        // Blue is last and needs no comma, and what follows it is ignored: "1,2,3,4" gives 1, 2,
        // 3.
        if (channel == &color.b) break;
        if (!text.starts_with(',')) return std::nullopt;
        text.remove_prefix(1);
    }
    return color;
}

}  // namespace

namespace ColorUtil {

Color parseStr(std::string_view text) {
    // The hex pass covers the whole text first, so "1,2,3 #ffffff" gives white.
    for (std::size_t i = 0; i < text.size(); ++i)
        if (const auto color = Color::parse(text.substr(i, 7))) return *color;
    for (std::size_t i = 0; i < text.size(); ++i)
        if (const auto color = parseDecimal(text.substr(i))) return *color;
    fail("parse color str fail: {}", text);
}

std::string getColorTxt(std::string_view text, std::string_view color) {
    return fmt::format("<font color='{}'>{}</font>", color, text);
}

std::string getGreenTxt(std::string_view text) {
    return getColorTxt(text, "#67de45");
}

std::string getBlueTxt(std::string_view text) {
    return getColorTxt(text, "#84b0df");
}

std::string getGrayTxt(std::string_view text) {
    return getColorTxt(text, "#767676");
}

std::string getRedTxt(std::string_view text) {
    return getColorTxt(text, "#ed2f2d");
}

std::string getWhiteTxt(std::string_view text) {
    return getColorTxt(text, "#ffffff");
}

std::string getPurpleTxt(std::string_view text) {
    return getColorTxt(text, "#b67aec");
}

std::string getOrangeTxt(std::string_view text) {
    return getColorTxt(text, "#b25b27");
}

std::string getYellowTxt(std::string_view text) {
    return getColorTxt(text, "#f8f998");
}

std::string getNormalGrayTxt(std::string_view text) {
    return getColorTxt(text, "#aaaaaa");
}

}  // namespace ColorUtil
