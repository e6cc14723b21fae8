#pragma once

#include "base/Geometry.h"

/// An affine map of the plane: x' = a x + c y + tx, y' = b x + d y + ty.
struct Transform {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    /// Scales, then turns clockwise, then moves.
    static Transform of(Vec2 position, double degrees = 0, Vec2 scale = {1, 1});

    constexpr Vec2 apply(Vec2 point) const { return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty}; }
    /// The upright box around a mapped rectangle.
    Rect bounds(const Rect& rect) const;
    /// A map that flattens the plane has no inverse; every point then lands far outside of everything.
    Transform inverse() const;
    /// First `inner`, then this.
    constexpr Transform operator*(const Transform& inner) const {
        return {a * inner.a + c * inner.b, b * inner.a + d * inner.b,        a * inner.c + c * inner.d,
                b * inner.c + d * inner.d, a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
    }
};

/// Keeps a number that came from data within bounds; what is not a number becomes `low`.
constexpr double clampFinite(double value, double low, double high) {
    return value > low ? (value < high ? value : high) : low;
}
