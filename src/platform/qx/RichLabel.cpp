/*
 * Turns a label's markup into set lines, draws them and reports taps on touchable elements.
 * layOutText fills _content, _lines and _spansWidth together, and the drawing, measuring and touch
 * code reads them, so an element index found in _lines fits _content.
 */
#include "platform/qx/RichLabel.h"

#include <algorithm>

#include "base/Error.h"

namespace qx {
namespace {

/// A line of text is a small target for a finger.
constexpr double kLinkReach = 12;

RichAlign toRichAlign(TextAlign align) {
    return align == TextAlign::Left     ? RichAlign::Start
           : align == TextAlign::Center ? RichAlign::Center
                                        : RichAlign::End;
}

}  // namespace

std::string RichLabel::getPlainText() const {
    return RichText::parse(getText()).plainText();
}

const std::vector<RichElement>& RichLabel::getElements() const {
    // The result is dropped: the call is made for the layout, which fills _content.
    textArea();
    return _content.elements;
}

Rect RichLabel::getElementScreenRect(std::size_t element) const {
    const Vec2 topLeft = topLeftOf(textArea());
    // The first piece that carries the element decides, so a change of style within the element
    // ends the rectangle just as a new line does. An element without a piece, such as one with no
    // text, fails the check below.
    const auto piece = std::ranges::find(_lines.pieces(), element, &RichTextLayout::Piece::element);
    require(piece != _lines.pieces().end(), "{} shows no element {}", describe(), element);
    const Vec2 from = convertToWorldSpace(topLeft + piece->box.origin());
    const Vec2 to = convertToWorldSpace(topLeft + Vec2(piece->box.right(), piece->box.top()));
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

Size RichLabel::layOutText(FixedSize box) const {
    _content = RichText::parse(getText());
    _spansWidth = box.width.value_or(0) > 0;
    _lines.set(_content, getTextStyle(), box.width.value_or(0), toRichAlign(getAlign()));
    return _lines.size();
}

Vec2 RichLabel::topLeftOf(const Rect& area) const {
    const auto& padding = box().padding;
    // Lines set to a given width already hold their own alignment, so the block starts at the left
    // padding.
    Vec2 topLeft{_spansWidth ? padding.left : area.x, area.top()};
    if (_content.valign) {
        const double spare = getHeight() - padding.top - padding.bottom - area.height;
        // With a height of 100, paddings of 10 and a text 40 high, 40 are spare; Center puts the
        // top at 100 - 10 - 20 = 70.
        topLeft.y = getHeight() - padding.top - spare * shareBefore(*_content.valign);
    }
    return topLeft;
}

void RichLabel::drawText(DrawList& list, const Paint& paint, const Rect& area) const {
    _lines.draw(list, paint, topLeftOf(area));
}

bool RichLabel::isControl() const {
    // The handler is asked for first, so a label without one is spared the call to getElements.
    return hasEventHandler(WidgetEvent::ElementClicked) && !getElements().empty();
}

void RichLabel::onTouch(WidgetEvent event, Vec2 screenPoint) {
    if (event != WidgetEvent::Clicked) return;
    const Vec2 point = convertToNodeSpace(screenPoint) - topLeftOf(textArea());
    const auto index = _lines.elementNear(point, kLinkReach);
    if (!index) return;
    const RichElement& element = _content.elements[*index];
    fireEvent(WidgetEvent::ElementClicked, {.point = screenPoint, .value = element.value, .text = element.text});
}

void RichLabel::onDestroy() {
    _lines = {};  // lets its pictures go
    Label::onDestroy();
}

}  // namespace qx
