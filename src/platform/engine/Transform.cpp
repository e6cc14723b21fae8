/*
 * Builds maps from position, angle and scale, finds the box around a mapped rectangle, and
 * reverses a map.
 */
#include "platform/engine/Transform.h"

#include <numbers>

Transform Transform::of(Vec2 position, double degrees, Vec2 scale) {
    // Without a turn the scales are taken over exactly, with no rounding from sine and cosine.
    if (degrees == 0) return {scale.x, 0, 0, scale.y, position.x, position.y};
    const double radians = degrees * std::numbers::pi / 180, cos = std::cos(radians), sin = std::sin(radians);
    return {cos * scale.x, -sin * scale.x, sin * scale.y, cos * scale.y, position.x, position.y};
}

Rect Transform::bounds(const Rect& rect) const {
    const Vec2 origin = apply(rect.origin());
    // The two mapped edges. One that points backwards moves the box's corner: with a = -2 and a
    // width of 10, `across.x` is -20, so the box starts 20 further left and is 20 wide.
    const Vec2 across{a * rect.width, b * rect.width}, up{c * rect.height, d * rect.height};
    return {origin.x + std::min(across.x, 0.0) + std::min(up.x, 0.0),
            origin.y + std::min(across.y, 0.0) + std::min(up.y, 0.0), std::abs(across.x) + std::abs(up.x),
            std::abs(across.y) + std::abs(up.y)};
}

Transform Transform::inverse() const {
    constexpr double kFarAway = -1e9;
    const double area = a * d - b * c;
    // Also catches areas that are infinite, not a number, or too small to divide by precisely.
    if (!std::isnormal(area)) return {0, 0, 0, 0, kFarAway, kFarAway};
    return {d / area, -b / area, -c / area, a / area, (c * ty - d * tx) / area, (b * tx - a * ty) / area};
}
