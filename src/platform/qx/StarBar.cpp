/*
 * Lays out equal slots in a row and draws the filled ones first; changes to the slot count, size
 * or spacing call refit(), because the measured size depends on them.
 */
#include "platform/qx/StarBar.h"

namespace qx {

namespace {

constexpr int kMaxSlots = 100;

}  // namespace

void StarBar::setMaxValue(int max) {
    _max = std::clamp(max, 0, kMaxSlots);
    refit();
}

void StarBar::setActivePicture(std::string_view path) {
    _active.load(path);
    _activePath = path;
}

void StarBar::setItemSize(Size size) {
    _itemSize = size;
    refit();
}

void StarBar::setItemSpacing(double spacing) {
    _spacing = spacing;
    refit();
}

double StarBar::widthOf(int slots) const {
    // Spacing goes only between slots: 5 of width 29 with a spacing of 2 make 145 + 8 = 153. The
    // max keeps zero slots from adding a negative gap.
    return slots * _itemSize.width + std::max(slots - 1, 0) * _spacing;
}

Size StarBar::measureContent(FixedSize) {
    return {widthOf(_max), _itemSize.height};
}

void StarBar::drawContent(DrawList& list, const Paint& paint) {
    Widget::drawContent(list, paint);
    // With no inactive picture just the filled slots are laid out, so a centred row is centred
    // about those alone.
    const int slots = _inactive ? _max : getValue();
    Rect slot{_centered ? (getWidth() - widthOf(slots)) / 2 : 0, (getHeight() - _itemSize.height) / 2, _itemSize.width,
              _itemSize.height};
    for (int index = 0; index < slots; ++index) {
        (index < getValue() ? _active : _inactive).draw(list, paint, slot);
        slot.x += slot.width + _spacing;
    }
}

void StarBar::copyFrom(const Widget& source) {
    Widget::copyFrom(source);
    const auto& other = static_cast<const StarBar&>(source);
    _active = other._active;
    _inactive = other._inactive;
    _activePath = other._activePath;
    _itemSize = other._itemSize;
    _spacing = other._spacing;
    _value = other._value;
    _max = other._max;
    _centered = other._centered;
}

}  // namespace qx
