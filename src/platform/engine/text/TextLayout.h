#pragma once

#include <string_view>
#include <vector>

#include "platform/engine/Paint.h"

class DrawList;

enum class TextAlign { Left, Center, Right };
enum class TextVAlign { Top, Center, Bottom };

/// How a text looks. Only the size and the two spacings change its measures, which are the same at every zoom and with
/// every back end.
struct TextStyle {
    double fontSize = 24;
    Color color;
    bool bold = false;
    bool underline = false;
    /// 0 for none.
    double outlineWidth = 0;
    Color outlineColor = Color::hex(0x000000);
    /// (0, 0) for none.
    Vec2 shadowOffset;
    Color shadowColor = Color::hex(0x000000, 160);
    /// Added between characters and between lines.
    double letterSpacing = 0, lineSpacing = 0;

    /// The height of one line, without `lineSpacing`.
    double lineHeight() const;
    /// From the bottom of a line up to its baseline.
    double descent() const;
    bool operator==(const TextStyle&) const = default;
};

/// The width of a text on one line.
double measureText(std::string_view text, const TextStyle& style);

/// The start of a text that goes on one line.
struct LineFit {
    /// The bytes to show, and their width.
    std::size_t length = 0;
    double width = 0;
    /// Where the next line starts: past the line feed, or the blanks at the break.
    std::size_t next = 0;
    bool endsWithLineFeed = false;
};

/// Breaks at a line feed, after blanks and hyphens, and between Chinese characters, though not before a closing mark.
/// At the start of a line a word that is too long is cut, and at least one character is taken; further along a line
/// (`startsLine` false, for a run of rich text) nothing may fit.
LineFit fitLine(std::string_view text, const TextStyle& style, double maxWidth, bool startsLine = true);

/// A text set in lines. Points are measured from the bottom-left corner of the block.
class TextLayout {
public:
    struct Glyph {
        char32_t character;
        /// Of its first byte in the text.
        std::uint32_t offset;
        /// From the start of its line.
        float x, advance;
    };
    struct Line {
        std::size_t firstGlyph, glyphCount;
        /// Of its first byte in the text, and past its last.
        std::size_t offset, end;
        Rect box;
    };

    /// A `maxWidth` of 0 breaks only at line feeds. Lines are aligned within the widest of them.
    void set(std::string_view text, const TextStyle& style, double maxWidth = 0, TextAlign align = TextAlign::Left);

    /// An empty text has no lines and no size.
    Size size() const { return _size; }
    const std::vector<Line>& lines() const { return _lines; }
    const std::vector<Glyph>& glyphs() const { return _glyphs; }
    /// The foot of a caret that stands before that byte.
    Vec2 caretAt(std::size_t offset) const;
    /// The byte before which a tap at that point puts the caret.
    std::size_t offsetAt(Vec2 point) const;

    /// `style` may differ from the one that it was set in by anything but its measures.
    void draw(DrawList& list, const Paint& paint, const TextStyle& style, Vec2 origin = {}) const;

private:
    std::vector<Glyph> _glyphs;
    std::vector<Line> _lines;
    Size _size;
};
