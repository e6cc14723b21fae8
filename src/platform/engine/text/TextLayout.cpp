/*
 * Breaks UTF-8 text into lines and gives each glyph its place, for drawing and for carets.
 * TextLayout::set calls fitLine again and again, each time from where the last line ended, then
 * stacks the lines from the top down. caretAt and offsetAt read that result to turn byte offsets
 * into points and back. Measuring and fitting share the same size limits and spacing rule, so
 * their widths agree.
 */
#include "platform/engine/text/TextLayout.h"

#include <limits>

#include "base/Utf8.h"
#include "platform/engine/text/Fonts.h"

namespace {

constexpr double kUnlimited = std::numeric_limits<double>::infinity();
/// A text that is given its own measured width must fit in it.
constexpr double kSlack = 0.01;

double sizeOf(const TextStyle& style) {
    return clampFinite(style.fontSize, 1, 1000);
}

double spacing(double value) {
    return std::isnan(value) ? 0 : clampFinite(value, -1000, 1000);
}

bool isBlank(char32_t c) {
    return c == ' ' || c == '\t';
}

/// Chinese and its like, and emoji: a line may break on either side.
bool standsAlone(char32_t c) {
    // The replacement character and the variation selectors lie in this range but are no
    // characters to break around.
    return c >= 0x2E80 && c != utf8::kReplacement && (c < 0xFE00 || c > 0xFE0F);
}

// The order of the tests matters. A break never comes before a blank, so in a run of blanks it
// falls after the last one. A hyphen breaks only before a Latin letter: "well-known" may split,
// "10-5" may not. The joiner is in both lists, which keeps joined emoji whole.
bool mayBreakBetween(char32_t before, char32_t after) {
    constexpr std::u32string_view kClosing = U",.!?;:)]}%，。、！？；：）】》」』”’…％\uFE0F\u200D";
    constexpr std::u32string_view kOpening = U"([{（【《「『“‘\u200D";
    if (isBlank(after)) return false;
    if (isBlank(before)) return true;
    if (before == '-' && (after | 0x20) >= 'a' && (after | 0x20) <= 'z') return true;
    return (standsAlone(before) || standsAlone(after)) && kClosing.find(after) == kClosing.npos &&
           kOpening.find(before) == kOpening.npos;
}

}  // namespace

// The slack keeps a rounding error from adding a unit: size 20 gives 24, and size 24 gives 28.8,
// so 29.
double TextStyle::lineHeight() const {
    return std::ceil(sizeOf(*this) * 1.2 - kSlack);
}

double TextStyle::descent() const {
    return std::round(sizeOf(*this) * 0.26);
}

double measureText(std::string_view text, const TextStyle& style) {
    const Fonts& fonts = Fonts::get();
    const double size = sizeOf(style), gap = spacing(style.letterSpacing);
    double width = 0;
    // The gap goes between characters that have an advance: three of 10 with a gap of 2 make 34.
    // Marks without one add nothing.
    while (!text.empty())
        if (const double advance = fonts.advance(utf8::next(text)) * size; advance > 0)
            width += advance + (width > 0 ? gap : 0);
    return width;
}

// Walks on until a character overflows, remembering the last place to break. With 10 for each
// character and a maximum of 35, "ab cd" overflows at "c" and gives length 2, width 20 and next 3.
LineFit fitLine(std::string_view text, const TextStyle& style, double maxWidth, bool startsLine) {
    const Fonts& fonts = Fonts::get();
    const double size = sizeOf(style), gap = spacing(style.letterSpacing);
    LineFit lastBreak;
    double width = 0, inkWidth = 0;
    std::size_t inkEnd = 0;
    char32_t previous = 0;
    for (std::string_view rest = text; !rest.empty();) {
        const std::size_t offset = text.size() - rest.size();
        const char32_t character = utf8::next(rest);
        if (character == '\n') return {offset, width, offset + 1, true};
        // Length and width stop at the last character that is no blank, while the next line starts
        // here, so the blanks between belong to neither.
        if (offset > 0 && mayBreakBetween(previous, character)) lastBreak = {inkEnd, inkWidth, offset};
        previous = character;

        const double advance = fonts.advance(character) * size;
        const double widened = advance > 0 ? width + advance + (width > 0 ? gap : 0) : width;
        // A mark with no advance never overflows, so it stays with the character before it.
        const bool overflows = advance > 0 && widened > maxWidth + kSlack;
        if (isBlank(character)) {
            if (!overflows) width = widened;  // blanks at the edge hang over it
            continue;
        }
        // With no break found and the line already begun, this is an empty fit, whose next of 0
        // tells the caller that nothing was taken.
        if (overflows && (lastBreak.next > 0 || !startsLine)) return lastBreak;
        // Cuts an overlong word before this character. The first character is let through even if
        // it is too wide, or the loop in set would never end.
        if (overflows && offset > 0) return {offset, width, offset};
        inkWidth = width = widened;
        inkEnd = text.size() - rest.size();
    }
    return {text.size(), width, text.size()};
}

void TextLayout::set(std::string_view text, const TextStyle& style, double maxWidth, TextAlign align) {
    _glyphs.clear();
    _lines.clear();
    _size = {};
    if (text.empty()) return;

    const Fonts& fonts = Fonts::get();
    const double size = sizeOf(style), gap = spacing(style.letterSpacing), lineHeight = style.lineHeight();
    _glyphs.reserve(text.size());
    for (std::size_t start = 0;;) {
        const LineFit fit = fitLine(text.substr(start), style, maxWidth > 0 ? maxWidth : kUnlimited);
        const std::size_t firstGlyph = _glyphs.size();
        double x = 0;
        for (std::string_view rest = text.substr(start, fit.length); !rest.empty();) {
            const auto offset = std::uint32_t(rest.data() - text.data());
            const char32_t character = utf8::next(rest);
            const double advance = fonts.advance(character) * size;
            // Taken with x before the gap is added, so the gap after the last glyph never counts
            // in the line's width.
            _glyphs.push_back({character, offset, float(x), float(advance)});
            if (advance > 0) x += advance + gap;
        }
        _lines.push_back(
            {firstGlyph, _glyphs.size() - firstGlyph, start, start + fit.length, {0, 0, fit.width, lineHeight}});
        _size.width = std::max(_size.width, fit.width);
        start += fit.next;
        // A line feed at the very end still opens an empty line: "a\n" has two.
        if (start >= text.size() && !fit.endsWithLineFeed) break;
    }

    const double pitch = std::max(0.0, lineHeight + spacing(style.lineSpacing));
    // With y up, the first line is the highest: three lines at a pitch of 29 stand at 58, 29 and
    // 0.
    double y = pitch * double(_lines.size() - 1);
    _size.height = y + lineHeight;
    for (Line& line : _lines) {
        // Relies on the order of TextAlign: 0, 1 and 2 give none, half and all of the spare width.
        line.box.x = (_size.width - line.box.width) * int(align) / 2;
        line.box.y = std::exchange(y, y - pitch);
    }
}

Vec2 TextLayout::caretAt(std::size_t offset) const {
    if (_lines.empty()) return {};
    // Finds the last line that starts at or before the offset; the first starts at 0, so there is
    // one. An offset where a line wraps belongs to the later line.
    const Line& line = *(std::ranges::upper_bound(_lines, offset, {}, &Line::offset) - 1);
    for (const Glyph& glyph : std::span(_glyphs).subspan(line.firstGlyph, line.glyphCount))
        if (glyph.offset >= offset) return {line.box.x + glyph.x, line.box.y};
    return {line.box.right(), line.box.y};
}

std::size_t TextLayout::offsetAt(Vec2 point) const {
    if (_lines.empty()) return 0;
    // Lines run downwards, so the first whose foot is not above the point is the one. Stopping
    // before the last line makes it the answer for points below the block.
    const Line& line = *std::find_if(_lines.begin(), _lines.end() - 1, [&](auto& one) { return point.y >= one.box.y; });
    const auto glyphs = std::span(_glyphs).subspan(line.firstGlyph, line.glyphCount);
    // The left half of a glyph puts the caret before it, the right half before the next one that
    // has an advance.
    for (const Glyph& glyph : glyphs)
        if (glyph.advance > 0 && point.x < line.box.x + glyph.x + glyph.advance / 2) return glyph.offset;
    return line.end;
}
