/*
 * Works out how large a picture is drawn within a widget's box, and what size the widget takes
 * from its picture when it is asked to measure itself.
 */
#include "platform/qx/Picturebox.h"

#include <algorithm>

namespace qx {

void Picturebox::setFit(PictureFit fit) {
    _fit = fit;
    // A covering picture can be larger than the box along one side, so it has to be clipped.
    // Choosing another fit later leaves the clipping on.
    if (fit == PictureFit::Cover) setClipsToBounds(true);
}

Size Picturebox::pictureSizeIn(Size box) const {
    const Size natural = getPictureSize();
    if (_fit == PictureFit::Stretch || natural.width <= 0 || natural.height <= 0) return box;
    const double byWidth = box.width / natural.width, byHeight = box.height / natural.height;
    // A 100 by 50 picture in a 200 by 200 box has the factors 2 and 4: Contain gives 200 by 100,
    // Cover 400 by 200.
    return natural * (_fit == PictureFit::Cover ? std::max(byWidth, byHeight) : std::min(byWidth, byHeight));
}

/// One given side scales the other with it.
Size Picturebox::measureContent(FixedSize fixed) {
    const Size natural = getPictureSize();
    if (natural.width <= 0 || natural.height <= 0 || box().flow != Flow::None) return Widget::measureContent(fixed);
    return natural *
           (fixed.width ? *fixed.width / natural.width : fixed.height.value_or(natural.height) / natural.height);
}

void Picturebox::onPictureChanged() {
    refit();
}

void Picturebox::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    _fit = static_cast<const Picturebox&>(source)._fit;
}

}  // namespace qx
