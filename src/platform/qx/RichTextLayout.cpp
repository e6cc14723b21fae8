/*
 * Sets parsed spans in lines and keeps them as placed pieces that can be drawn or searched by
 * point. set hands the spans in order to a Typesetter, which gives a piece its x when it is added
 * and its y when its line ends, because the height depends on the whole line. finish then shifts
 * the lines for their alignment, once the widest is known. Heights run upwards from the block's
 * top, so each line lies further below zero.
 */
#include "platform/qx/RichTextLayout.h"

#include <algorithm>
#include <span>
#include <utility>

#include "platform/engine/DrawList.h"
#include "platform/engine/SpriteFrameCache.h"

namespace qx {
namespace {

using Piece = RichTextLayout::Piece;

constexpr double kUnlimited = 1e9;
/// A text set again at exactly its own width must not wrap over a rounding error.
constexpr double kTolerance = 0.01;

// Asked for 60 by 0, a 120 by 80 picture becomes 60 by 40. Without a positive natural side to
// scale from, the natural size stands.
Size pictureSize(Size asked, Size natural) {
    if (asked.width > 0 && asked.height > 0) return asked;
    if (asked.width > 0 && natural.width > 0) return natural * (asked.width / natural.width);
    if (asked.height > 0 && natural.height > 0) return natural * (asked.height / natural.height);
    return natural;
}

/// Fills lines from the top down.
class Typesetter {
public:
    // Pieces and style are held by reference and must outlive the typesetter. A width of 0 means
    // no limit.
    Typesetter(std::vector<Piece>& pieces, const TextStyle& style, double width)
        : _pieces(pieces), _style(style), _width(width) {}

    void add(const RichSpan& span) {
        switch (span.kind) {
            case RichSpan::Kind::Text: return addText(span);
            case RichSpan::Kind::Image: return addPicture(span);
            // The height counts only if the line is empty; otherwise its pieces decide.
            case RichSpan::Kind::Break: return endLine(styleOf(span).lineHeight());
        }
    }

    Size finish(RichAlign defaultAlign) {
        // A text that ends with a break has its last line ended already and gets no further one.
        if (!atLineStart()) endLine();
        for (const Line& line : _lines) {
            // A line can be wider than the limit, for instance with one large picture; the max
            // keeps it from being shifted left of the edge. A line of 120 in a width of 200 has 80
            // to spare, and Center moves it by 40.
            const double spare = std::max(0.0, (_width > 0 ? _width : _size.width) - line.width);
            for (Piece& piece : piecesOf(line)) piece.box.x += spare * shareBefore(line.align.value_or(defaultAlign));
        }
        return _size;
    }

private:
    // Refers to its pieces by index, since _pieces may move in memory as it grows. The width
    // leaves out blanks at the end, so that they do not disturb the alignment.
    struct Line {
        std::size_t first = 0, count = 0;
        double width = 0;
        std::optional<RichAlign> align;
    };

    std::span<Piece> piecesOf(const Line& line) { return std::span(_pieces).subspan(line.first, line.count); }
    bool atLineStart() const { return _line.count == 0; }
    double room() const { return _width > 0 ? _width + kTolerance - _x : kUnlimited; }

    TextStyle styleOf(const RichSpan& span) const {
        TextStyle style = _style;
        style.color = span.style.color.value_or(style.color);
        style.fontSize = span.style.fontSize.value_or(style.fontSize);
        style.underline = span.style.underline;
        return style;
    }

    void addText(const RichSpan& span) {
        const TextStyle style = styleOf(span);
        for (std::string_view rest = span.text; !rest.empty();) {
            const LineFit fit = fitLine(rest, style, room(), atLineStart());
            const bool isLast = fit.next >= rest.size();
            // Blanks at the end of a span part it from the next one.
            const std::string_view shown = isLast ? rest : rest.substr(0, fit.length);
            // If nothing fits in the rest of the line, no piece is made, but the line is still
            // ended below and the text goes on in the next.
            if (!shown.empty()) {
                Piece piece{.box = {0, 0, measureText(shown, style), style.lineHeight()}, .style = style};
                piece.text.set(shown, style);
                // For a piece of blanks only the search gives npos, and adding 1 wraps it to 0, so
                // its whole width counts as blank.
                const double blanks =
                    piece.box.width - measureText(shown.substr(0, shown.find_last_not_of(' ') + 1), style);
                place(std::move(piece), span, blanks);
            }
            if (isLast) return;
            rest.remove_prefix(fit.next);
            endLine();
        }
    }

    void addPicture(const RichSpan& span) {
        Piece piece{.isPicture = true, .picture = SpriteFrameCache::get().load(span.text)};
        const Size size = pictureSize(span.imageSize, piece.picture.size());
        piece.box = {0, 0, size.width, size.height};
        piece.style.color = span.style.color.value_or(Color{});
        piece.pictureAlign = span.imageAlign;
        // A picture that already stands at the start of a line stays there even if it is too wide,
        // as a new line would give it no more room.
        if (size.width > room() && !atLineStart()) endLine();
        place(std::move(piece), span, 0);
    }

    void place(Piece piece, const RichSpan& span, double trailingBlanks) {
        piece.element = span.style.element;
        piece.box.x = _x;
        _x += piece.box.width;
        // The pen moves by the full width, the line's width only to the last visible part: a first
        // piece 30 wide with 6 of blanks leaves _x at 30 and the width at 24. A later visible
        // piece makes those blanks count.
        if (trailingBlanks < piece.box.width) _line.width = _x - trailingBlanks;
        // The first piece that asks for an alignment decides for the whole line.
        if (!_line.align) _line.align = span.style.align;
        ++_line.count;
        _pieces.push_back(std::move(piece));
    }

    /// Texts share a baseline; together they are centred beside a taller picture, unless that stands at an edge.
    void endLine(double emptyHeight = 0) {
        double height = atLineStart() ? emptyHeight : 0, ascent = 0, descent = 0;
        RichAlign textAlign = RichAlign::Center;
        for (const Piece& piece : piecesOf(_line)) {
            if (piece.isPicture) {
                // Only a strictly taller picture takes over, so the first of several equally tall
                // ones decides where the text stands.
                if (piece.box.height > height) textAlign = piece.pictureAlign;
                height = std::max(height, piece.box.height);
            } else {
                descent = std::max(descent, piece.style.descent());
                // The parts above and below the baseline are maximised separately, so that fonts
                // of different sizes fit on one baseline.
                ascent = std::max(ascent, piece.box.height - piece.style.descent());
            }
        }
        height = std::max(height, ascent + descent);

        const double top = _lines.empty() ? 0 : -_size.height - _style.lineSpacing;
        const double baseline = top - (height - ascent - descent) * shareBefore(textAlign) - ascent;
        for (Piece& piece : piecesOf(_line)) {
            const double gapAbove = (height - piece.box.height) * shareBefore(piece.pictureAlign);
            piece.box.y = piece.isPicture ? top - gapAbove - piece.box.height : baseline - piece.style.descent();
        }
        // top is zero or negative, so this is the depth reached so far: after a line of 20 and a
        // spacing of 5 the next top is -25, and another 20 makes 45.
        _size = {std::max(_size.width, _line.width), height - top};
        _lines.push_back(std::exchange(_line, {.first = _pieces.size()}));
        _x = 0;
    }

    std::vector<Piece>& _pieces;
    const TextStyle& _style;
    double _width, _x = 0;
    std::vector<Line> _lines;
    Line _line;
    Size _size;
};

double distance(Vec2 point, const Rect& box) {
    const Vec2 nearest{std::clamp(point.x, box.x, std::max(box.x, box.right())), std::clamp(point.y, box.y, box.top())};
    return (point - nearest).length();
}

}  // namespace

void RichTextLayout::set(const RichText& text, const TextStyle& style, double width, RichAlign align) {
    // The typesetter only appends, so pieces of an earlier text must go first.
    _pieces.clear();
    Typesetter typesetter(_pieces, style, width);
    for (const RichSpan& span : text.spans) typesetter.add(span);
    _size = typesetter.finish(align);
}

std::optional<std::size_t> RichTextLayout::elementNear(Vec2 point, double reach) const {
    std::optional<std::size_t> nearest;
    for (const Piece& piece : _pieces) {
        if (!piece.element || distance(point, piece.box) > reach) continue;
        // The reach shrinks to the best distance so far, so a later piece must be at least as
        // near; on a tie the later one wins.
        reach = distance(point, piece.box);
        nearest = piece.element;
    }
    return nearest;
}

void RichTextLayout::draw(DrawList& list, const Paint& paint, Vec2 topLeft) const {
    for (const Piece& piece : _pieces) {
        const Rect box{topLeft.x + piece.box.x, topLeft.y + piece.box.y, piece.box.width, piece.box.height};
        if (piece.isPicture)
            list.drawImage(paint.tinted(piece.style.color), piece.picture, box);
        else
            piece.text.draw(list, paint, piece.style, box.origin());
    }
}

}  // namespace qx
