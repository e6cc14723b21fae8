#pragma once

#include <optional>

#include "base/Geometry.h"
#include "platform/engine/Texture.h"

namespace qx {

/// Design units, or a share of the room in the parent.
struct Length {
    double value = 0;
    bool isPercent = false;

    constexpr double of(double room) const { return isPercent ? room * value / 100 : value; }
};

enum class Flow : unsigned char { None, Row, Column, Grid };
/// Start is the left or the top.
enum class Align : unsigned char { Auto, Start, Center, End, Stretch };
enum class Justify : unsigned char { Start, Center, End, Between, Around };

/// A docked widget's place along each axis.
struct Dock {
    Align horizontal = Align::Auto, vertical = Align::Auto;
};

/// What a layout says about a widget's size and place, and about the stacking of its children. It is shared by all
/// widgets made from that element.
struct Box {
    std::optional<Length> width, height, x, y;
    Size minSize;
    std::optional<Dock> dock;
    Insets margin, padding;
    double grow = 0;
    Align alignSelf = Align::Auto;
    bool hasAnchor = false, keepsSpace = false;

    Flow flow = Flow::None;
    Align align = Align::Auto;
    Justify justify = Justify::Start;
    Vec2 gap;
    /// 0 for as many as fit.
    std::optional<int> columns;

    bool floats() const { return dock || x || y; }
};

/// The sides of a size that are settled; the others follow the content.
struct FixedSize {
    std::optional<double> width, height;

    bool operator==(const FixedSize&) const = default;
};

}  // namespace qx
