#pragma once

#include <algorithm>

#include "platform/qx/Widget.h"

namespace qx {

/// A line of slots from its left edge (or about its middle), the first `value` of them with the active picture. The
/// slots may reach beyond the widget.
class StarBar : public Widget {
    WIDGET_KIND(StarBar)

public:
    void setValue(int value) { _value = value; }
    int getValue() const { return std::clamp(_value, 0, _max); }
    void setMaxValue(int max);
    int getMaxValue() const { return _max; }
    void setActivePicture(std::string_view path);
    const std::string& getActivePicture() const { return _activePath; }
    /// Without one, empty slots do not show.
    void setInactivePicture(std::string_view path) { _inactive.load(path); }
    void setItemSize(Size size);
    Size getItemSize() const { return _itemSize; }
    void setItemSpacing(double spacing);
    double getItemSpacing() const { return _spacing; }
    void setCentered(bool centered) { _centered = centered; }

protected:
    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    bool stretches() const override { return false; }
    void drawContent(DrawList& list, const Paint& paint) override;

private:
    double widthOf(int slots) const;

    PicturePart _active, _inactive;
    std::string _activePath;
    Size _itemSize{29, 29};
    double _spacing = 0;
    int _value = 0, _max = 5;
    bool _centered = false;
};

}  // namespace qx
