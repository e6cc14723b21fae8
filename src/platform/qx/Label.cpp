/*
 * Lays out a text, shrinks it to fit its box and draws it. Setters end in invalidateText if the
 * change affects the layout; textSizeFor then calls the virtual layOutText again when a size is
 * next asked for, and remembers the result for one box. Measuring, textArea and drawing share that
 * result, the laid-out lines in _layout and the font size in _shownFontSize. Boxes given to
 * layOutText exclude the padding, which innerSize takes off.
 */
#include "platform/qx/Label.h"

#include <algorithm>
#include <cctype>

#include "platform/engine/DrawList.h"

namespace qx {

namespace {

constexpr Color kInk = Color::hex(0x412f20);
// Tolerance for rounding, so that a text which just fits is not shrunk.
constexpr double kSlack = 0.5;
constexpr double kMaxFontSize = 512;

// A side without a value sets no limit.
bool exceeds(Size size, FixedSize box, bool countsHeight) {
    return (box.width && size.width > *box.width + kSlack) ||
           (countsHeight && box.height && size.height > *box.height + kSlack);
}

/// Whether a word is wider than its line, and goes on in the next.
bool cutsWord(const TextLayout& layout, std::string_view text) {
    const auto isLetter = [&](std::size_t offset) { return std::isalnum(static_cast<unsigned char>(text[offset])); };
    const std::vector<TextLayout::Line>& lines = layout.lines();
    // A word is cut where a line begins at the very byte the last one ended and both neighbours
    // are letters or digits: "hahaha" broken into "haha" and "ha" has end and offset 4. At a
    // space, one of these conditions fails.
    for (std::size_t next = 1; next < lines.size(); ++next)
        if (const std::size_t end = lines[next - 1].end;
            end > 0 && end == lines[next].offset && end < text.size() && isLetter(end - 1) && isLetter(end))
            return true;
    return false;
}

/// 0, a half or 1, for the first, second or third value of an alignment.
double shareOf(auto align) {
    return static_cast<int>(align) / 2.0;
}

}  // namespace

Label::Label() {
    _style.color = kInk;
}

void Label::setText(std::string_view text) {
    if (text == _text) return;
    _text = text;
    invalidateText();
}

void Label::invalidateText() {
    // Forgets the measured size in any case, but resizes the label now only if no layout is due
    // that would do it anyway.
    _laidOutFor.reset();
    if (!awaitsLayout()) followContent();
}

void Label::changeStyle(auto TextStyle::*field, auto value) {
    // Setting a value it already has costs no new layout.
    if (std::exchange(_style.*field, value) != value) invalidateText();
}

void Label::setFontSize(double size) {
    changeStyle(&TextStyle::fontSize, clampFinite(size, 1, kMaxFontSize));
}

void Label::setMinFontSize(double size) {
    _minFontSize = clampFinite(size, 1, kMaxFontSize);
    invalidateText();
}

void Label::setTextColor(Color color) {
    changeStyle(&TextStyle::color, color);
}

void Label::setBold(bool bold) {
    changeStyle(&TextStyle::bold, bold);
}

void Label::setUnderline(bool underline) {
    changeStyle(&TextStyle::underline, underline);
}

void Label::setOutline(Color color, double width) {
    changeStyle(&TextStyle::outlineColor, color);
    changeStyle(&TextStyle::outlineWidth, width);
}

void Label::setShadow(Color color, Vec2 offset) {
    changeStyle(&TextStyle::shadowColor, color);
    changeStyle(&TextStyle::shadowOffset, offset);
}

void Label::setLetterSpacing(double spacing) {
    changeStyle(&TextStyle::letterSpacing, spacing);
}

void Label::setLineSpacing(double spacing) {
    changeStyle(&TextStyle::lineSpacing, spacing);
}

void Label::setWrap(bool wrap) {
    if (std::exchange(_wrap, wrap) != wrap) invalidateText();
}

void Label::setAlign(TextAlign align) {
    if (std::exchange(_align, align) != align) invalidateText();
}

void Label::setVerticalAlign(TextVAlign align) {
    // Needs no new layout, unlike setAlign: textArea reads it at each drawing, whereas the
    // horizontal alignment is built into _layout.
    _verticalAlign = align;
}

TextAlign Label::getAlign() const {
    if (_align) return *_align;
    const double anchor = getAnchorPoint().x;
    // Without a set alignment, a single line follows the anchor: left below 0.25, right above
    // 0.75, centred between. Wrapped text starts at the left.
    return _wrap || anchor < 0.25 ? TextAlign::Left : anchor > 0.75 ? TextAlign::Right : TextAlign::Center;
}

TextVAlign Label::getVerticalAlign() const {
    return _verticalAlign.value_or(_wrap ? TextVAlign::Top : TextVAlign::Center);
}

Vec2 Label::defaultAnchor(Dock sides) const {
    const auto share = [](Align side) { return side == Align::Start ? 0 : side == Align::End ? 1 : 0.5; };
    // Heights grow upwards, so the start side, the top, is anchor 1. An alignment set by hand
    // outweighs the horizontal side.
    return {_align ? shareOf(*_align) : share(sides.horizontal), 1 - share(sides.vertical)};
}

Size Label::layOutText(FixedSize box) const {
    TextStyle style = _style;
    // A width of 0 means no wrapping, so a box without any room still passes 1.
    const double wrapWidth = _wrap && box.width ? std::max(*box.width, 1.0) : 0;
    _layout.set(_text, style, wrapWidth, getAlign());
    // A word that is too long even for the smallest letters, such as a player's "hahaha", is cut at any size.
    bool keepsWords = false;
    // Tries the smallest size once to learn whether shrinking can keep the words whole, then
    // returns to the full size. If it cannot, cut words are no reason to shrink below.
    if (style.fontSize > _minFontSize && cutsWord(_layout, _text)) {
        style.fontSize = _minFontSize;
        _layout.set(_text, style, wrapWidth, getAlign());
        keepsWords = !cutsWord(_layout, _text);
        style.fontSize = _style.fontSize;
        _layout.set(_text, style, wrapWidth, getAlign());
    }
    // The height counts from the second line on; a single line is fitted by its width alone.
    while (style.fontSize > _minFontSize &&
           (exceeds(_layout.size(), box, _layout.lines().size() > 1) || (keepsWords && cutsWord(_layout, _text)))) {
        // Widths go nearly in proportion to the font size, so a single line is fitted in a step or two.
        const double ratio = box.width && !_wrap ? *box.width / std::max(_layout.size().width, 1.0) : 1;
        // Takes off at least 1, so the loop ends. Size 30, 200 wide in a box of 150, has ratio
        // 0.75 and goes to 23; that is still about 153 wide, so 22 follows and fits. Wrapped text
        // goes down by 1 at a time.
        style.fontSize = std::max(_minFontSize, std::min(style.fontSize - 1, std::ceil(style.fontSize * ratio)));
        _layout.set(_text, style, wrapWidth, getAlign());
    }
    // Kept apart from _style, so that the next layout starts from the full size again and the text
    // can grow back in a larger box.
    _shownFontSize = style.fontSize;
    return _layout.size();
}

Size Label::textSizeFor(FixedSize box) const {
    if (_laidOutFor != box) {
        _textSize = layOutText(box);
        _laidOutFor = box;
    }
    return _textSize;
}

Size Label::getTextSize() const {
    return textSizeFor(innerSize(fixedSize()));
}

FixedSize Label::innerSize(FixedSize outer) const {
    const Insets& padding = box().padding;
    // `outer` is a copy. A side that is open stays open.
    if (outer.width) *outer.width -= padding.left + padding.right;
    if (outer.height) *outer.height -= padding.top + padding.bottom;
    return outer;
}

bool Label::overflowsBox() const {
    // A single line may stand in a box that is lower than it.
    const Size size = getTextSize();
    return exceeds(size, innerSize(fixedSize()), size.height > _style.lineHeight() + kSlack);
}

Size Label::measureContent(FixedSize fixed) {
    const Size text = textSizeFor(innerSize(fixed));
    const Insets& padding = box().padding;
    // At least one line of the full font size high, so an empty or shrunken label keeps its
    // height.
    return {text.width + padding.left + padding.right,
            std::max(text.height, _style.lineHeight()) + padding.top + padding.bottom};
}

Rect Label::textArea() const {
    // Also brings _layout and _shownFontSize up to date, which drawText reads without checking.
    const Size text = getTextSize();
    const FixedSize room = innerSize({getWidth(), getHeight()});
    // Shares out the free space: a text of 60 centred in 100 starts 20 in. The vertical share is
    // reversed, as top alignment leaves all free space below. For a text larger than its room the
    // space is negative, and a centred one sticks out equally at both ends.
    return {box().padding.left + (*room.width - text.width) * shareOf(getAlign()),
            box().padding.bottom + (*room.height - text.height) * (1 - shareOf(getVerticalAlign())), text.width,
            text.height};
}

void Label::drawContent(DrawList& list, const Paint& paint) {
    Widget::drawContent(list, paint);
    if (!_text.empty()) drawText(list, paint, textArea());
}

void Label::drawText(DrawList& list, const Paint& paint, const Rect& area) const {
    TextStyle style = _style;
    style.fontSize = _shownFontSize;
    _layout.draw(list, paint, style, area.origin());
}

void Label::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const Label&>(source);
    _text = other._text;
    _style = other._style;
    _minFontSize = other._minFontSize;
    _align = other._align;
    _verticalAlign = other._verticalAlign;
    _wrap = other._wrap;
}

}  // namespace qx
