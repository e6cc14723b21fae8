/*
 * Takes a frame from the shared cache and draws it as a plain image when the target has exactly
 * its size, or else as nine slices divided by its insets.
 */
#include "platform/qx/PicturePart.h"

#include "platform/engine/DrawList.h"
#include "platform/engine/SpriteFrameCache.h"

namespace qx {

void PicturePart::load(std::string_view path) {
    _frame = path.empty() ? SpriteFrame() : SpriteFrameCache::get().load(path);
}

void PicturePart::draw(DrawList& list, const Paint& paint, const Rect& rect) const {
    if (!_frame || rect.width <= 0 || rect.height <= 0) return;
    if (rect.size() == _frame.size())
        list.drawImage(paint, _frame, rect);
    else
        list.drawNineSlice(paint, _frame, rect, _frame.insets);
}

}  // namespace qx
