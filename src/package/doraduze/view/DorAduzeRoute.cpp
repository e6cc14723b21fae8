/*
 * Works out where a front stands from the troops left on both sides, and which moves bring it
 * there. The troop counts become a share and a point, and the planner turns these and the front's
 * present place into one move, or two where the way turns at the centre. Nothing is stored here,
 * so the caller supplies the present point each time.
 */
#include "package/doraduze/view/DorAduzeRoute.h"

#include <cmath>

namespace {

constexpr double kHalfSeconds = 10, kStraightSeconds = 15;
constexpr int kUpFirst = 1, kStraight = 2;

double distance(Vec2 from, Vec2 to) {
    return (to - from).length();
}

/// At the speed that takes the full time from `start` to `end`, between which both points lie.
double getMoveTime(Vec2 from, Vec2 to, Vec2 start, Vec2 end, double fullTime) {
    // A front going from a quarter to three quarters of a half that takes 10 seconds needs |0.75 -
    // 0.25| * 10 = 5 seconds, forward or back.
    return std::abs(distance(start, to) - distance(start, from)) * fullTime / distance(start, end);
}

DirAction directionOf(Vec2 from, Vec2 to, bool isUpright) {
    if (isUpright) return to.y < from.y ? DirAction::Backward : DirAction::Forward;
    return to.x < from.x ? DirAction::Left : DirAction::Right;
}

}  // namespace

FrontPoint getBattleEffPos(int ownCount, int enemyCount, const DorAduzeRoute& route) {
    const int total = ownCount + enemyCount, lead = ownCount - enemyCount;
    // Whole hundredths: a share of 0.57 lies 0.14 beyond the centre, and not a rounding error less.
    const auto blend = [](Vec2 from, Vec2 to, int hundredths) { return from + (to - from) * (hundredths / 100.0); };
    const int share = 100 * ownCount / total;
    // With 30 against 70 the front lies 200 * 30 / 100 = 60 hundredths of the way from the own
    // camp to the centre. Equal numbers give 100 hundredths, which is the centre itself.
    return {share / 100.0, lead > 0 ? blend(route.centre, route.enemyCamp, 100 * lead / total)
                                    : blend(route.ownCamp, route.centre, 200 * ownCount / total)};
}

std::vector<FrontMove> planFront(int number, const DorAduzeRoute& route, Vec2 from, const FrontPoint& to) {
    const Vec2 centre = route.centre;
    if (number == kStraight)
        return {{from.x < to.point.x ? DirAction::TopRight : DirAction::BottomLeft, to.point,
                 getMoveTime(from, to.point, route.ownCamp, route.enemyCamp, kStraightSeconds)}};

    // Any number but the first two is planned as the third route.
    const bool isUpFirst = number == kUpFirst;
    const auto moveOnOwnHalf = [&](Vec2 start, Vec2 end) {
        return FrontMove{directionOf(start, end, isUpFirst), end,
                         getMoveTime(start, end, route.ownCamp, centre, kHalfSeconds)};
    };
    // The route turns at the centre, so the axis here is the other one than on the own half.
    const auto moveOnEnemyHalf = [&](Vec2 start, Vec2 end) {
        return FrontMove{directionOf(start, end, !isUpFirst), end,
                         getMoveTime(start, end, centre, route.enemyCamp, kHalfSeconds)};
    };
    // A front exactly at the centre is on neither half, so it gets a single move and no empty one
    // before it.
    const bool isOnOwnHalf = isUpFirst ? from.y < centre.y : from.x < centre.x;
    const bool isOnEnemyHalf = isUpFirst ? from.x > centre.x : from.y > centre.y;
    if (to.share > 0.5) {
        if (!isOnOwnHalf) return {moveOnEnemyHalf(from, to.point)};
        return {moveOnOwnHalf(from, centre), moveOnEnemyHalf(centre, to.point)};
    }
    if (!isOnEnemyHalf) return {moveOnOwnHalf(from, to.point)};
    return {moveOnEnemyHalf(from, centre), moveOnOwnHalf(centre, to.point)};
}
