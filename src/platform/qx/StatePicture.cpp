/*
 * Keeps a list of picture paths and a state that indexes it; replacing the list applies the
 * current state again, so either may be set first.
 */
#include "platform/qx/StatePicture.h"

#include "base/Error.h"

namespace qx {

void StatePicture::setPictures(std::vector<std::string> pictures) {
    _pictures = std::move(pictures);
    setState(_state);
}

void StatePicture::setState(int state) {
    _state = state;
    setPicture(atOr(_pictures, state));
}

void StatePicture::copyFrom(const Widget& source) {
    Picturebox::copyFrom(source);
    const auto& other = static_cast<const StatePicture&>(source);
    _pictures = other._pictures;
    _state = other._state;
}

}  // namespace qx
