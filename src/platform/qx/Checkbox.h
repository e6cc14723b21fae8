#pragma once

#include "platform/qx/Button.h"

namespace qx {

/// A box with a caption to its right. A tap ticks or unticks it, reports ValueChanged and then Clicked.
class Checkbox : public Button {
    WIDGET_KIND(Checkbox)

public:
    virtual void setChecked(bool checked) { _checked = checked; }
    bool isChecked() const { return _checked; }
    void setBoxPicture(std::string_view path) { _square.load(path); }
    void setMarkPicture(std::string_view path) { _mark.load(path); }
    void setBoxSize(double size);

protected:
    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    void drawContent(DrawList& list, const Paint& paint) override;
    void onTouch(WidgetEvent event, Vec2 screenPoint) override;
    /// What a tap makes of it.
    virtual bool stateAfterTap() const { return !_checked; }
    void placeCaption(Label& caption) override;

private:
    PicturePart _square, _mark;
    double _boxSize = 44;
    bool _checked = false;
};

}  // namespace qx
