/*
 * Puts a square with an optional mark at the left of a button and moves the caption to the right
 * of it. measureContent and placeCaption must agree on the same row: left padding, square, gap,
 * caption, right padding. A tap asks stateAfterTap for the new state, which a subclass may
 * override, and goes through the virtual setChecked.
 */
#include "platform/qx/Checkbox.h"

#include <algorithm>

namespace qx {

namespace {

constexpr double kCaptionGap = 10;

}  // namespace

void Checkbox::setBoxSize(double size) {
    _boxSize = size;
    refit();
}

Size Checkbox::measureContent(FixedSize fixed) {
    // NOLINTNEXTLINE(bugprone-parent-virtual-call): a button would count its picture, which is the box here
    const Size children = Widget::measureContent(fixed), caption = captionSize();
    // captionSize already includes the side padding, so it is added by hand only without a
    // caption. Square 44, text 60 and padding 5 on both sides make 44 + 10 + 70 = 124;
    // placeCaption then starts at 59 and has 124 - 59 - 5 = 60 left for the text.
    const double width = caption.width > 0 ? kCaptionGap + caption.width : box().padding.left + box().padding.right;
    return {std::max(children.width, _boxSize + width), std::max({children.height, _boxSize, caption.height})};
}

void Checkbox::placeCaption(Label& caption) {
    const double left = box().padding.left + _boxSize + kCaptionGap;
    // With the anchor at the middle of the left edge, the position below is where the text area
    // begins.
    caption.setAnchorPoint(0, 0.5);
    caption.setSize(std::max(getWidth() - left - box().padding.right, 0.0), getHeight());
    caption.setPosition(left, getHeight() / 2);
}

void Checkbox::drawContent(DrawList& list, const Paint& paint) {
    Button::drawContent(list, paint);
    const Rect square{box().padding.left, (getHeight() - _boxSize) / 2, _boxSize, _boxSize};
    _square.draw(list, paint, square);
    if (_checked) _mark.draw(list, paint, square);
}

void Checkbox::onTouch(WidgetEvent event, Vec2) {
    // A stateAfterTap that returns the current state makes the tap do nothing: no ValueChanged is
    // fired.
    if (event != WidgetEvent::Clicked || stateAfterTap() == _checked) return;
    setChecked(stateAfterTap());
    fireEvent(WidgetEvent::ValueChanged);
}

void Checkbox::copyFrom(const Widget& source) {
    Button::copyFrom(source);
    const auto& other = static_cast<const Checkbox&>(source);
    _square = other._square;
    _mark = other._mark;
    _boxSize = other._boxSize;
    _checked = other._checked;
}

}  // namespace qx
