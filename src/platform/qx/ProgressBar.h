#pragma once

#include "platform/qx/Widget.h"

namespace qx {

/// A bar that fills its track, the widget's picture, from the left or the bottom. Value and range may be set in any
/// order; the value is read back within the range.
class ProgressBar : public Widget {
    WIDGET_KIND(ProgressBar)

public:
    void setValue(double value) { _value = value; }
    double getValue() const;
    void setMinValue(double value) { _min = value; }
    double getMinValue() const { return _min; }
    void setMaxValue(double value) { _max = value; }
    double getMaxValue() const { return _max; }
    void setProgress(double value, double max);
    /// From 0 to 1; 0 for an empty range.
    double getRatio() const;

    void setBarPicture(std::string_view path) { _bar.load(path); }
    void setBarTint(Color tint) { _barTint = tint; }
    /// The rim of the track that the bar leaves free.
    void setInset(double inset) { _inset = inset; }
    void setVertical(bool vertical) { _vertical = vertical; }
    bool isVertical() const { return _vertical; }

protected:
    void copyFrom(const Widget& source) override;
    void drawContent(DrawList& list, const Paint& paint) override;

private:
    PicturePart _bar;
    Color _barTint;
    double _value = 0, _min = 0, _max = 100, _inset = 0;
    bool _vertical = false;
};

}  // namespace qx
