/*
 * Plain value types for two-dimensional layout: points or offsets, sizes and rectangles, all held
 * in doubles. Arithmetic returns new values, and a rectangle derives its far edges and its center
 * from one corner and its size. Equality compares the doubles exactly, so results of different
 * calculations may differ in the last digit.
 */
#pragma once

#include <cmath>

/// A point or an offset. The origin is bottom-left and y points up.
struct Vec2 {
    double x = 0, y = 0;

    constexpr Vec2() = default;
    // Takes two numbers of different types, so that an int and a double can be mixed in braces
    // without a narrowing error.
    template <class X, class Y>
    constexpr Vec2(X x, Y y) : x(x), y(y) {}

    constexpr Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
    constexpr Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 operator*(double factor) const { return {x * factor, y * factor}; }
    constexpr Vec2 operator/(double divisor) const { return {x / divisor, y / divisor}; }
    constexpr Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    constexpr Vec2& operator-=(Vec2 other) { return *this = *this - other; }
    double length() const { return std::hypot(x, y); }
    bool operator==(const Vec2&) const = default;
};

struct Size {
    double width = 0, height = 0;

    constexpr Size() = default;
    template <class Width, class Height>
    constexpr Size(Width width, Height height) : width(width), height(height) {}

    constexpr Vec2 center() const { return {width / 2, height / 2}; }
    constexpr Size operator*(double factor) const { return {width * factor, height * factor}; }
    bool operator==(const Size&) const = default;
};

struct Rect {
    double x = 0, y = 0, width = 0, height = 0;

    constexpr double right() const { return x + width; }
    constexpr double top() const { return y + height; }
    constexpr Vec2 origin() const { return {x, y}; }
    constexpr Size size() const { return {width, height}; }
    constexpr Vec2 center() const { return origin() + size().center(); }
    // All four edges count as inside, so two rectangles that share an edge both contain a point on
    // it.
    constexpr bool contains(Vec2 point) const {
        return point.x >= x && point.x <= right() && point.y >= y && point.y <= top();
    }
    bool operator==(const Rect&) const = default;
};
