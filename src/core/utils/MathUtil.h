#pragma once

#include <optional>

#include "base/Geometry.h"
#include "core/renderobject/SceneDefine.h"

/// Geometry on the screen plane: y points up and angles are in degrees.
namespace MathUtil {

double distance(Vec2 p, Vec2 q);
double distanceXY(double x1, double y1, double x2, double y2);
double distanceWithNoSqrt(Vec2 p, Vec2 q);
double distanceWithNoSqrtXY(double x1, double y1, double x2, double y2);
/// Whether the points lie more than that far apart.
bool check_dist(Vec2 p, Vec2 q, double limit);

/// Whether two circles overlap; touching is not enough.
bool isInCircle(Vec2 p, Vec2 q, double radiusP, double radiusQ);
/// Whether a circle at `p` touches the band of that width along the segment from `a` to `b`.
bool isInRectangle(Vec2 a, Vec2 b, Vec2 p, double width, double radiusP);
/// Whether a circle at `p` lies in the sector that opens from `apex` about the direction of `towards`.
bool isInSector(Vec2 apex, Vec2 towards, Vec2 p, double radius, double opening, double radiusP);
/// Where the segments ab and cd cross; parallel ones never do.
std::optional<Vec2> lineCrossPt(Vec2 a, Vec2 b, Vec2 c, Vec2 d);

/// The point that far from `from` towards `to`; `from` itself when the two are one.
Vec2 getDistantPoint(Vec2 from, Vec2 to, double length);
/// The point that far from `start` along a direction.
Vec2 getPointByDir(Vec2 direction, Vec2 start, double length);
SceneDefine::Direction getDirectionByPoint(Vec2 from, Vec2 to);
/// Clockwise from up. Straight left is -90, though its neighbours lie about 270.
double point2PointAngle(Vec2 from, Vec2 to);
/// Into 0 to 360 by whole turns; 360 stays, and so 720 gives 360.
double clamp_degree_in_360(double degrees);

/// Halves upward.
double round(double number, int decimals = 1);
/// Cut to the decimals, but one step up when the next decimal is not 0. With no decimals the number stays.
double getFloorDecimal(double number, int decimals = 0);
/// What lies above the whole number below: -1.25 gives 0.75.
double get_decimal(double number);
bool fequal(double a, double b, double tolerance = 0.001);
/// Within 0.01.
bool isNumEqual(double a, double b);

}  // namespace MathUtil

/// Cosine and sine of the nearest whole degree, from a table.
namespace CosSinUtil {

double cos(double degrees);
double sin(double degrees);

}  // namespace CosSinUtil
