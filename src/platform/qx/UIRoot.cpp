/*
 * Builds a screen from a named layout and keeps it covering the display, with an optional mask
 * painted behind the children.
 */
#include "platform/qx/UIRoot.h"

#include "platform/engine/Director.h"
#include "platform/engine/DrawList.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace qx {

UIRoot::UIRoot() {
    setAnchorPoint(0, 0);
}

void UIRoot::load(std::string_view name) {
    const auto layout = WidgetManager::get().layouts().load(name);
    // Checked before unload(), since that destroys the screen being replaced.
    require(layout->rootType() == kType, "the root of {} must be <UI>", name);
    unload();
    _layoutName = name;
    adapScreenSize();
    layout->buildInto(*this);
    arrangeChildren();
}

void UIRoot::unload() {
    destroyChildren();
    _layoutName.clear();
}

void UIRoot::adapScreenSize() {
    setSize(WidgetManager::get().getScreenSize());
    // Offsets the root by its anchor so that it still starts at the corner: an anchor of 0.5 on a
    // width of 1000 gives x = 500.
    setPosition(getWidth() * getAnchorPoint().x, getHeight() * getAnchorPoint().y);
}

/// The display, wherever an opening effect or a notch has moved the root.
Rect UIRoot::touchArea() const {
    const Size frame = Director::get().getFrameSize();
    return getNodeToWorldTransform().inverse().bounds({0, 0, frame.width, frame.height});
}

void UIRoot::drawContent(DrawList& list, const Paint& paint) {
    // touchArea() is the display in local units, so the mask covers it even when the root has been
    // moved.
    if (_maskEnabled && _maskColor.a > 0) list.fillRect(paint.tinted(_maskColor), touchArea());
    Widget::drawContent(list, paint);
}

void UIRoot::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const UIRoot&>(source);
    _maskColor = other._maskColor;
    _maskEnabled = other._maskEnabled;
}

}  // namespace qx
