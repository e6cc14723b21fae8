/*
 * Measures distances, angles and overlaps of simple shapes in the plane, and rounds and compares
 * numbers. The distance functions rest on one squared distance, so tests that only compare can
 * skip the square root. Angles are worked out in radians and turned into degrees before they are
 * returned or compared. The cosine and sine at the end read one shared table of whole degrees,
 * which is filled on first use.
 */
#include "core/utils/MathUtil.h"

#include <array>
#include <cmath>
#include <numbers>

#include "base/Numbers.h"
#include "core/utils/Utility.h"

namespace {

double toDegrees(double radians) {
    return radians * 180 / std::numbers::pi;
}

// Positive when `b` lies counter-clockwise of `a`, and 0 when they are parallel. With an `a` of
// length 1 its size is the distance of `b` from the line along `a`.
double cross(Vec2 a, Vec2 b) {
    return a.x * b.y - a.y * b.x;
}

const Vec2& unitCircleAt(double degrees) {
    static const auto kCircle = [] {
        std::array<Vec2, 360> circle;
        for (int degree = 0; degree < 360; ++degree) {
            const double radians = degree * std::numbers::pi / 180;
            circle[degree] = {std::cos(radians), std::sin(radians)};
        }
        return circle;
    }();
    // Rounding comes before the wrap: 359.6 becomes 360 and then entry 0. A negative angle wraps
    // as well, so -90 reads entry 270.
    return kCircle[floorMod(rounding(degrees), 360)];
}

}  // namespace

namespace MathUtil {

double distanceWithNoSqrt(Vec2 p, Vec2 q) {
    const Vec2 gap = p - q;
    return gap.x * gap.x + gap.y * gap.y;
}

double distanceWithNoSqrtXY(double x1, double y1, double x2, double y2) {
    return distanceWithNoSqrt({x1, y1}, {x2, y2});
}

double distance(Vec2 p, Vec2 q) {
    return std::sqrt(distanceWithNoSqrt(p, q));
}

double distanceXY(double x1, double y1, double x2, double y2) {
    return distance({x1, y1}, {x2, y2});
}

// Needs a limit of 0 or more, since squaring drops its sign.
bool check_dist(Vec2 p, Vec2 q, double limit) {
    return distanceWithNoSqrt(p, q) > limit * limit;
}

bool isInCircle(Vec2 p, Vec2 q, double radiusP, double radiusQ) {
    return distanceWithNoSqrt(p, q) < (radiusP + radiusQ) * (radiusP + radiusQ);
}

// Measures the point along and across the band, from its middle, and keeps only what sticks out
// beyond half its length and half its width. For a band from (0, 0) to (10, 0) of width 4 and a
// point (13, 6), 3 and 4 stick out, so a circle of radius 5 just touches.
bool isInRectangle(Vec2 a, Vec2 b, Vec2 p, double width, double radiusP) {
    const double angle = std::atan2(b.y - a.y, b.x - a.x);
    const Vec2 axis{std::cos(angle), std::sin(angle)}, offset = p - (a + b) / 2;
    const double along = std::max(std::abs(axis.x * offset.x + axis.y * offset.y) - distance(a, b) / 2, 0.0);
    const double across = std::max(std::abs(cross(axis, offset)) - width / 2, 0.0);
    return along * along + across * across <= radiusP * radiusP;
}

// `radiusP` only lengthens the reach; the angle is tested for the centre of the circle alone.
bool isInSector(Vec2 apex, Vec2 towards, Vec2 p, double radius, double opening, double radiusP) {
    if (p == apex) return true;
    if (distance(apex, p) > radius + radiusP) return false;
    const double toPoint = distanceWithNoSqrt(apex, p), toAim = distanceWithNoSqrt(apex, towards);
    const double divisor = 2 * std::sqrt(toPoint) * std::sqrt(toAim);
    // The law of cosines gives the angle at the apex. When `towards` coincides with the apex there
    // is no aim, and a cosine of 0 stands for 90 degrees, which passes only for an opening of 180
    // or more.
    const double cosine = divisor <= 0.00001 ? 0 : (toPoint + toAim - distanceWithNoSqrt(p, towards)) / divisor;
    return toDegrees(std::acos(utility::getRounding(cosine, 2))) <= opening / 2;
}

// By the share of each segment's length: testing the point against the segments' boxes would lose crossings of
// upright and level ones to rounding.
std::optional<Vec2> lineCrossPt(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
    // Also 0 when one of the segments has no length.
    const double divisor = cross(b - a, d - c);
    if (divisor == 0) return std::nullopt;
    // For (0, 0) to (4, 4) and (0, 4) to (4, 0) the divisor is -32 and both shares are -16 / -32 =
    // 0.5, so they cross at (2, 2). Shares of 0 and 1 count, so touching ends cross too.
    const double onFirst = cross(c - a, d - c) / divisor, onSecond = cross(c - a, b - a) / divisor;
    if (onFirst < 0 || onFirst > 1 || onSecond < 0 || onSecond > 1) return std::nullopt;
    return a + (b - a) * onFirst;
}

Vec2 getPointByDir(Vec2 direction, Vec2 start, double length) {
    return direction == Vec2{} ? start : start + direction / direction.length() * length;
}

Vec2 getDistantPoint(Vec2 from, Vec2 to, double length) {
    return getPointByDir(to - from, from, length);
}

SceneDefine::Direction getDirectionByPoint(Vec2 from, Vec2 to) {
    using namespace SceneDefine;
    if (from == to) return DIRECTION_NIL;
    const Vec2 step = to - from;
    // 0 is upright and 90 is level, whichever side the step goes to. Each of the eight directions
    // thus gets 45 degrees, and the limits 22.5 and 67.5 belong to the straight ones: a step of
    // (1, 3) is 18.4 and goes up, (1, 2) is 26.6 and goes right and up.
    const double offUpright = toDegrees(std::atan2(std::abs(step.x), std::abs(step.y)));
    if (offUpright <= 22.5) return step.y > 0 ? DIRECTION_UP : DIRECTION_DOWN;
    if (offUpright >= 67.5) return step.x > 0 ? DIRECTION_RIGHT : DIRECTION_LEFT;
    if (step.x > 0) return step.y > 0 ? DIRECTION_RIGHT_UP : DIRECTION_RIGHT_DOWN;
    return step.y > 0 ? DIRECTION_LEFT_UP : DIRECTION_LEFT_DOWN;
}

double point2PointAngle(Vec2 from, Vec2 to) {
    const Vec2 step = to - from;
    if (step.x == 0) return step.y < 0 ? 180 : 0;
    if (step.y == 0) return step.x > 0 ? 90 : -90;
    // `atan` covers only half a turn, so the side picks the base: (1, 1) gives 90 - 45 = 45 and
    // (-1, 1) gives 270 + 45 = 315.
    return (step.x > 0 ? 90 : 270) - toDegrees(std::atan(step.y / step.x));
}

double clamp_degree_in_360(double degrees) {
    const double rest = realMod(degrees, 360);
    // Only positive whole turns become 360; 0 and -360 give 0.
    return rest == 0 && degrees > 0 ? 360 : rest;
}

double round(double number, int decimals) {
    const double factor = std::pow(10, decimals);
    return static_cast<double>(rounding(number * factor)) / factor;
}

double getFloorDecimal(double number, int decimals) {
    if (decimals <= 0) return number;
    const double factor = std::pow(10, decimals), steps = number * factor;
    // With one decimal, 1.23 makes 12.3 steps and goes up to 1.3, while 1.205 makes 12.05 and is
    // cut to 1.2, because its next decimal is 0.
    return (std::floor(steps) + (get_decimal(steps) >= 0.1)) / factor;
}

double get_decimal(double number) {
    return number - std::floor(number);
}

bool fequal(double a, double b, double tolerance) {
    return std::abs(a - b) < tolerance;
}

bool isNumEqual(double a, double b) {
    return fequal(a, b, 0.01);
}

}  // namespace MathUtil

double CosSinUtil::cos(double degrees) {
    return unitCircleAt(degrees).x;
}

double CosSinUtil::sin(double degrees) {
    return unitCircleAt(degrees).y;
}
