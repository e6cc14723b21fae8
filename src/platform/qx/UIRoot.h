#pragma once

#include "platform/qx/Widget.h"

namespace qx {

/// The root of a screen. It covers the whole display, so a click on it is a tap on the background.
class UIRoot : public Widget {
    WIDGET_KIND_NAMED(UIRoot, "UI")

public:
    UIRoot();

    /// Builds the layout "ui/<name>.ui", in place of an earlier one, docked against the display's size.
    void load(std::string_view layout);
    void unload();
    /// Covers the display again, and docks its children anew if that changed its size.
    void adapScreenSize();

    /// The mask is a colour over the display, below the children; it swallows touches.
    void setMaskColor(Color color) { _maskColor = color; }
    void setMaskEnabled(bool enabled) { _maskEnabled = enabled; }
    bool isMaskEnabled() const { return _maskEnabled; }

protected:
    void copyFrom(const Widget& source) override;
    void drawContent(DrawList& list, const Paint& paint) override;
    Rect touchArea() const override;
    bool blocksTouches() const override { return _maskEnabled; }

private:
    Color _maskColor{0, 0, 0, 0};
    bool _maskEnabled = false;
};

}  // namespace qx
