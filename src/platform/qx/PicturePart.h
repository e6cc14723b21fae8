#pragma once

#include <string_view>

#include "platform/engine/Paint.h"
#include "platform/engine/Texture.h"

class DrawList;

namespace qx {

/// One of the pictures that a widget draws itself; nine-sliced if it has insets.
class PicturePart {
public:
    /// "" for none.
    void load(std::string_view path);
    explicit operator bool() const { return bool(_frame); }
    Size naturalSize() const { return _frame.size(); }
    bool isNineSlice() const { return !_frame.insets.isZero(); }
    void draw(DrawList& list, const Paint& paint, const Rect& rect) const;

private:
    SpriteFrame _frame;
};

}  // namespace qx
