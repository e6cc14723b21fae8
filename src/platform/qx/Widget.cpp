/*
 * Gives widgets what they have in common: fill, picture, gray and clipped drawing, string
 * parameters, and events. Drawing passes through drawTree() for the clip and draw() for the gray,
 * down to drawContent(), which subclasses extend. Subscribing to a touch event can make a widget
 * touchable again, and onDestroy() lets go of handlers and pictures.
 */
#include "platform/qx/Widget.h"

#include <algorithm>

#include "platform/engine/DrawList.h"
#include "platform/qx/ScrollView.h"

namespace qx {

void Widget::setPicture(std::string_view path) {
    if (path == _picturePath || isDestroyed()) return;
    _picture.load(path);
    _picturePath = path;
    onPictureChanged();
}

void Widget::setGray(bool gray, bool withChildren) {
    _gray = gray;
    // The effect is for the whole subtree, while _gray alone grays only this widget's content. So
    // a call without children also lifts a gray effect set earlier, but leaves other effects.
    if (gray && withChildren)
        setEffect(ShaderEffect::Gray);
    else if (getEffect() == ShaderEffect::Gray)
        setEffect(ShaderEffect::None);
}

void Widget::draw(DrawList& list, const Paint& paint) {
    if (!_gray) return drawContent(list, paint);
    drawContent(list, {paint.transform, paint.color, ShaderEffect::Gray, paint.blend});
}

void Widget::drawContent(DrawList& list, const Paint& paint) {
    if (_fill.a > 0) list.fillRect(paint.tinted(_fill), {0, 0, getWidth(), getHeight()});
    if (!_picture) return;
    const Size size = pictureSizeIn(getSize());
    const Vec2 origin = getSize().center() - size.center();
    _picture.draw(list, paint, {origin.x, origin.y, size.width, size.height});
}

void Widget::drawTree(DrawList& list, const Paint& paint) {
    if (!_clipShape) return Node::drawTree(list, paint);
    // The shape goes into the stencil first, and the subtree is then drawn through it.
    list.beginStencil();
    _clipShape.draw(list, {.transform = paint.transform}, {0, 0, getWidth(), getHeight()});
    list.beginMasked(false);
    Node::drawTree(list, paint);
    list.endMasked();
}

std::string Widget::getParameter(std::string_view name) const {
    for (const auto& [key, value] : _parameters)
        if (key == name) return value;
    return {};
}

void Widget::setParameter(std::string_view name, std::string_view value) {
    for (auto& [key, old] : _parameters) {
        if (key != name) continue;
        old = value;
        return;
    }
    _parameters.emplace_back(name, value);
}

bool Widget::isEnabledInTree() const {
    const Ref<Widget> parent = getParentWidget();
    return _enabled && (!parent || parent->isEnabledInTree());
}

bool Widget::containsScreenPoint(Vec2 point) const {
    return touchArea().contains(convertToNodeSpace(point));
}

void Widget::wantTouches(WidgetEvent event) {
    // Only an explicit false is cleared, back to undecided; an explicit true stays.
    if (isTouchEvent(event) && _touchEnabled == false) _touchEnabled.reset();
}

Connection Widget::subscribeEvent(WidgetEvent event, WidgetHandler handler) {
    if (isDestroyed() || !handler) return {};
    wantTouches(event);
    return _events.subscribe(event, std::move(handler));
}

Connection Widget::setEventHandler(WidgetEvent event, WidgetHandler handler) {
    if (isDestroyed()) return {};
    if (handler) wantTouches(event);
    return _events.replace(event, std::move(handler));
}

void Widget::fireEvent(WidgetEvent event, WidgetEventArgs args) {
    if (!_events.has(event)) return;
    // Overwritten, so handlers see this widget whatever the caller passed.
    args.widget = args.sender = refOf(*this);
    _events.fire(event, args);
}

void Widget::scrollIntoView() {
    // Nested scroll views are each moved, from the innermost outwards.
    for (Ref<Widget> above = getParentWidget(); above; above = above->getParentWidget())
        if (const auto view = above.as<ScrollView>()) view->scrollToWidget(*this);
}

void Widget::onDestroy() {
    // Fired before the handlers are cleared, or none would hear it.
    fireEvent(WidgetEvent::Destroy);
    _events.clear();
    _picture = _clipShape = {};
    Node::onDestroy();
}

}  // namespace qx
