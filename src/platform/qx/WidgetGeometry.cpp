// A widget's size and place.

#include <algorithm>

#include "platform/qx/Widget.h"
#include "platform/qx/layout/Arranger.h"

namespace qx {

void Widget::setSize(Size size) {
    _widthSizer = _heightSizer = Sizer::Code;
    // An equal size still goes through while the widget is unplaced.
    if (size != getSize() || !_placed) Arranger::resize(*this, size);
}

void Widget::setWidth(double width) {
    _widthSizer = Sizer::Code;
    Arranger::resize(*this, {width, getHeight()});
}

void Widget::setHeight(double height) {
    _heightSizer = Sizer::Code;
    Arranger::resize(*this, {getWidth(), height});
}

Vec2 Widget::getScreenPosition() const {
    return getParent() ? getParent()->convertToWorldSpace(getPosition()) : getPosition();
}

void Widget::setScreenPosition(Vec2 position) {
    setPosition(getParent() ? getParent()->convertToNodeSpace(position) : position);
}

void Widget::restack(Fit fit) {
    // The settled sides are unaffected by `followContent`, which sets the content size but no
    // sizer.
    const FixedSize fixed = fixedSize();
    if (fit != Fit::None) followContent();
    Arranger::resize(*this, getSize());
    // With both sides settled, new content cannot change this size, so the walk up ends here. A
    // settled width with a free height goes on to the parent.
    if (fit != Fit::Ancestors || (fixed.width && fixed.height)) return;
    if (const Ref<Widget> parent = getParentWidget()) parent->restack(fit);
}

FixedSize Widget::fixedSize() const {
    FixedSize fixed;
    // After `setWidth(200)` on a widget sized by its content, this gives width 200 and no height.
    if (_widthSizer != Sizer::Content) fixed.width = getWidth();
    if (_heightSizer != Sizer::Content) fixed.height = getHeight();
    return fixed;
}

void Widget::followContent() {
    setContentSize(Arranger::measure(*this, fixedSize()));
}

void Widget::refit() {
    if (awaitsLayout()) return;
    if (const Size size = Arranger::measure(*this, fixedSize()); size != getSize()) Arranger::resize(*this, size);
}

Size Widget::measureContent(FixedSize fixed) {
    return Arranger::measureChildren(*this, box(), fixed).value_or(getPictureSize());
}

void Widget::arrangeChildren() {
    Arranger::arrange(*this, box(), fixedSize());
}

const Box& Widget::box() const {
    static constexpr Box kNone;
    return _box ? *_box : kNone;
}

Box& Widget::editBox() {
    // Clones share their source's box, so the edit goes to a private copy. `childWithBox` then no
    // longer pairs this widget with its original.
    const auto own = std::make_shared<Box>(box());
    // A widget that had no box is in no layout's hands. Without this, `awaitsLayout` would turn
    // true and `refit` would do nothing.
    _placed |= !_box;
    _box = own;
    return *own;
}

}  // namespace qx
