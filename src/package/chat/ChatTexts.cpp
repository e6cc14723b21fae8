/*
 * Works on the characters of chat texts: it swaps colours between dark and light grounds, shortens
 * markup to a display width, picks out plain characters and measures how far two texts differ.
 * Shortening steps through the text with markupLength and takeCharacter, so that tags count
 * nothing and an entity counts as one character.
 */
#include <array>
#include <numeric>

#include "base/Text.h"
#include "base/Utf8.h"
#include "core/utils/ColorUtil.h"
#include "package/chat/ChatUtil.h"

namespace {

/// Each colour on a dark ground, and on a light one.
constexpr std::pair<std::string_view, std::string_view> kColors[] = {
    {ColorUtil::STR_GREEN, ColorUtil::TINT_STR_GREEN},   {ColorUtil::STR_BLUE, ColorUtil::TINT_STR_BLUE},
    {ColorUtil::STR_PURPLE, ColorUtil::TINT_STR_PURPLE}, {ColorUtil::STR_ORANGE, ColorUtil::TINT_STR_ORANGE},
    {ColorUtil::STR_RED, ColorUtil::TINT_STR_RED},
};

/// The length of the tag or entity that the text begins with; 0 when it begins with a character.
std::size_t markupLength(std::string_view text) {
    constexpr std::array<std::string_view, 9> kTags{"<font",    "</font>", "<text",  "</text>", "<image",
                                                    "</image>", "<img",    "</img>", "<br"};
    // The search for '>' begins at the tag's last character, because closing tags already end with
    // it: "</font>ab" gives 7. Without any '>' the whole rest of the text counts as the tag.
    for (const std::string_view tag : kTags)
        if (text.starts_with(tag)) return std::min(text.find('>', tag.size() - 1), text.size() - 1) + 1;
    return 0;
}

/// Takes one character, which an entity also is, and tells its display width.
int takeCharacter(std::string_view& text) {
    constexpr std::array<std::string_view, 5> kEntities{"&lt;", "&gt;", "&amp;", "&quot;", "&apos;"};
    for (const std::string_view entity : kEntities) {
        if (!text.starts_with(entity)) continue;
        text.remove_prefix(entity.size());
        return 1;
    }
    // ASCII is one column wide, everything else two.
    return utf8::next(text) < 0x80 ? 1 : 2;
}

}  // namespace

std::string ChatUtil::forLightGround(std::string_view markup) {
    // This colour is not in kColors, so forDarkGround has no step that brings it back.
    std::string shown = replaceAll(markup, "#f8f993", ColorUtil::TINT_STR_RED);
    for (const auto& [dark, light] : kColors) shown = replaceAll(shown, dark, light);
    return shown;
}

std::string ChatUtil::forDarkGround(std::string_view markup) {
    std::string shown(markup);
    for (const auto& [dark, light] : kColors) shown = replaceAll(shown, light, dark);
    return shown;
}

std::string ChatUtil::GetShortName(std::string_view text, int width) {
    std::string_view rest = text;
    for (int taken = 0; !rest.empty();) {
        // Tags are skipped before the width is tested, so a text that ends with a closing tag
        // right at the limit gets no dots.
        if (const std::size_t length = markupLength(rest)) {
            rest.remove_prefix(length);
            continue;
        }
        // With width 4, "abcdef" becomes "abcd...". A wide character may pass the limit by one:
        // three of them at width 3 keep two.
        if (taken >= width) return std::string(text.substr(0, text.size() - rest.size())) + "...";
        taken += takeCharacter(rest);
    }
    return std::string(text);
}

std::vector<std::string> ChatUtil::filterSpecChars(std::string_view text) {
    std::vector<std::string> kept;
    while (!text.empty()) {
        const std::string_view before = text;
        const char32_t character = utf8::next(text);
        const std::string_view bytes = before.substr(0, before.size() - text.size());
        // Three bytes of UTF-8 cover U+0800 to U+FFFF, where the common Chinese characters are.
        // Blanks, ASCII signs and characters of two or four bytes, such as most emoji, are
        // dropped.
        if (isAsciiAlnum(character) || bytes.size() == 3) kept.emplace_back(bytes);
    }
    return kept;
}

// Counts the bytes to insert, delete or change, so one differing Chinese character can cost up to
// 3. "ab" and "b" are 1 apart.
int ChatUtil::checkStrDistance(std::string_view a, std::string_view b) {
    // One row of the table of distances between the beginnings of both texts.
    std::vector<int> distances(b.size() + 1);
    std::iota(distances.begin(), distances.end(), 0);
    for (std::size_t i = 0; i < a.size(); ++i) {
        // The old value is saved before it is overwritten, since the next cell still needs its
        // upper left neighbour.
        int diagonal = std::exchange(distances[0], static_cast<int>(i) + 1);
        for (std::size_t j = 0; j < b.size(); ++j) {
            const int changed = diagonal + (a[i] == b[j] ? 0 : 1);
            diagonal = distances[j + 1];
            distances[j + 1] = std::min({changed, diagonal + 1, distances[j] + 1});
        }
    }
    return distances.back();
}
