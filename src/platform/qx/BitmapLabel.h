#pragma once

#include "platform/qx/Label.h"

namespace qx {

/// A number drawn with a picture for each character, scaled down to fit a given width. Without glyphs, or with a
/// character that has none, it draws as a plain label.
class BitmapLabel : public Label {
    WIDGET_KIND(BitmapLabel)

public:
    /// A path in which "{}" stands for a digit, a letter, or "plus", "minus", "dot", "slash", "percent", "colon" or
    /// "comma".
    void setGlyphs(std::string_view pattern);

protected:
    void copyFrom(const Widget& source) override;
    Size layOutText(FixedSize box) const override;
    void drawText(DrawList& list, const Paint& paint, const Rect& area) const override;

private:
    bool loadGlyphs() const;

    std::string _pattern;
    mutable std::vector<PicturePart> _glyphs;
    mutable double _glyphScale = 1;
};

}  // namespace qx
