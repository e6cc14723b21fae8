/*
 * Lays out and draws an edit box. layOut builds the shown text from the buffer and the composition
 * and settles _scroll; textOrigin turns that scroll and the alignment into the place where
 * drawing, the caret and taps find the text. Offsets into _layout therefore count the
 * composition's bytes. Whatever changes the text, caret, font or size must call layOut before the
 * next drawing.
 */
#include <algorithm>

#include "platform/engine/DrawList.h"
#include "platform/qx/EditBox.h"

namespace qx {
namespace {

constexpr double kNaturalWidth = 300;
constexpr double kCaretWidth = 2;
constexpr double kBlinkPeriod = 1;
constexpr Color kSelectionColor = Color::hex(0xe2b65c, 130);

}  // namespace

Size EditBox::measureContent(FixedSize fixed) {
    return {fixed.width.value_or(kNaturalWidth),
            fixed.height.value_or(_style.lineHeight() + box().padding.top + box().padding.bottom)};
}

Rect EditBox::textRect() const {
    const auto& padding = box().padding;
    // Keeps the room at least 1 wide and high, even when the padding exceeds the field.
    return {padding.left, padding.bottom, std::max(1.0, getWidth() - padding.left - padding.right),
            std::max(1.0, getHeight() - padding.top - padding.bottom)};
}

void EditBox::layOut() {
    const Rect room = textRect();
    const double wrapWidth = isMultiline() ? room.width : 0;
    _layout.set(std::string(getText()).insert(_buffer.caret(), _composition), _style, wrapWidth, _align);
    _placeholderLayout.set(_placeholder, _style, wrapWidth, _align);

    // Along the direction of scrolling, from the start of the text.
    const Size text = _layout.size();
    const double view = isMultiline() ? room.height : room.width;
    const double length = isMultiline() ? text.height : text.width;
    // Several lines scroll downwards from the top, while layout heights count from the bottom,
    // hence the subtraction.
    const double caretEnd = isMultiline() ? text.height - caretFoot().y : caretFoot().x;
    const double caretStart = caretEnd - (isMultiline() ? _style.lineHeight() : 0);
    // Scrolls no further than the caret needs. In a view of 100, a caret at 250 moves the scroll
    // from 0 to 150; going back to 120, it pulls the scroll to 120.
    _scroll = std::min(std::max(_scroll, caretEnd - view), caretStart);
    // The inner max keeps the upper bound from falling below 0 for a short text, which std::clamp
    // does not allow. Without focus the text shows from its start.
    _scroll = _focused ? std::clamp(_scroll, 0.0, std::max(0.0, length - view)) : 0;
}

Vec2 EditBox::textOrigin(const TextLayout& layout) const {
    const Rect room = textRect();
    // An empty text still counts as one line high, so the caret has its proper place.
    const double height = std::max(layout.size().height, _style.lineHeight());
    const double share = _align == TextAlign::Left ? 0 : _align == TextAlign::Center ? 0.5 : 1;
    // A text wider than the room has no free space to share, so it starts at the left whatever the
    // alignment, and _scroll does the rest.
    const double x = room.x + std::max(0.0, room.width - layout.size().width) * share;
    if (isMultiline()) return {x, room.top() - height + _scroll};
    return {x - _scroll, room.center().y - height / 2};
}

Vec2 EditBox::caretFoot() const {
    // The caret stands behind the composition, which layOut inserted at the buffer's caret.
    return _layout.caretAt(_buffer.caret() + _composition.size());
}

void EditBox::drawContent(DrawList& list, const Paint& paint) {
    Widget::drawContent(list, paint);
    const Rect room = textRect();
    // A single line may reach into the padding above and below; several lines are cut at the
    // room's edge, where they scroll. The extra width at the sides keeps a caret at either end
    // visible.
    const double overhang = isMultiline() ? 0 : room.y;
    list.pushClip(paint,
                  {room.x - kCaretWidth, room.y - overhang, room.width + 2 * kCaretWidth, room.height + 2 * overhang});

    if (getText().empty() && _composition.empty()) {
        TextStyle faint = _style;
        faint.color = _placeholderColor;
        _placeholderLayout.draw(list, paint, faint, textOrigin(_placeholderLayout));
    }
    const Paint ink = paint.tinted(_style.color);
    // The selection goes beneath the letters. A composition gets a thin strip along the foot of
    // its line instead, as an underline.
    if (_composition.empty())
        fillRange(list, paint.tinted(kSelectionColor), _buffer.selectionStart(), _buffer.selectionEnd(),
                  _style.lineHeight());
    else
        fillRange(list, ink, _buffer.caret(), _buffer.caret() + _composition.size(), kCaretWidth);
    _layout.draw(list, paint, _style, textOrigin(_layout));

    // The caret shows in the first half of each period: at 1.3 it is visible, at 1.7 hidden. Edits
    // reset _sinceEdit, so it stays visible during typing.
    if (_focused && std::fmod(_sinceEdit, kBlinkPeriod) < kBlinkPeriod / 2) {
        const Vec2 foot = textOrigin(_layout) + caretFoot();
        list.fillRect(ink, {foot.x - kCaretWidth / 2, foot.y, kCaretWidth, _style.lineHeight()});
    }
    list.popClip();
}

void EditBox::fillRange(DrawList& list, const Paint& paint, std::size_t from, std::size_t to, double height) const {
    if (from == to) return;
    const Vec2 origin = textOrigin(_layout);
    // Works glyph by glyph, so a range that spans several lines becomes a strip on each. `to`
    // itself is excluded.
    for (const TextLayout::Line& line : _layout.lines()) {
        for (const TextLayout::Glyph& glyph : std::span(_layout.glyphs()).subspan(line.firstGlyph, line.glyphCount))
            if (glyph.offset >= from && glyph.offset < to)
                list.fillRect(paint, {origin.x + line.box.x + glyph.x, origin.y + line.box.y, glyph.advance, height});
    }
}

}  // namespace qx
