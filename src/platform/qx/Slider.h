#pragma once

#include "platform/qx/ProgressBar.h"

namespace qx {

/// A bar whose value follows the finger, in steps, reporting ValueChanged.
class Slider : public ProgressBar {
    WIDGET_KIND(Slider)

public:
    void setThumbPicture(std::string_view path) { _thumb.load(path); }
    void setThumbSize(Size size) { _thumbSize = size; }
    /// 0 for none.
    void setStep(double step) { _step = step; }

protected:
    void copyFrom(const Widget& source) override;
    void drawContent(DrawList& list, const Paint& paint) override;
    bool isControl() const override { return true; }
    Rect touchArea() const override;
    bool keepsDrags() const override { return true; }
    void onTouch(WidgetEvent event, Vec2 screenPoint) override;

private:
    PicturePart _thumb;
    Size _thumbSize{44, 44};
    double _step = 1;
};

}  // namespace qx
