#include "package/common/ScrollingPicture.h"

#include "base/Numbers.h"
#include "platform/qx/Widget.h"

void ScrollingPicture::show(const std::string& picture) {
    first->setPicture(picture);
    second->setPicture(picture);
    scrolled = 0;
    scrollBy(0);
}

void ScrollingPicture::scrollBy(double distance) {
    const double width = first->getWidth();
    if (width <= 0) return;
    scrolled = realMod(scrolled + distance, width);
    first->setPositionX(-scrolled);
    // A unit of overlap keeps a seam from showing between the copies.
    second->setPositionX(width - scrolled - 1);
}
