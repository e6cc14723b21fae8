#pragma once

#include <vector>

#include "base/Geometry.h"
#include "package/doraduze/view/DorAduzeSoldiers.h"

// How a battle front moves along its route.

/// The own half leads from the own camp to the centre, and the enemy half from there to the enemy camp. The first route
/// runs up and then to the right, the third to the right and then up, and the second is one straight line.
struct DorAduzeRoute {
    Vec2 ownCamp, centre, enemyCamp;
};

struct FrontPoint {
    /// The own part of all troops, rounded down to a hundredth.
    double share = 0;
    Vec2 point;
};
/// Where the troops that are left hold each other. At least one must be left.
FrontPoint getBattleEffPos(int ownCount, int enemyCount, const DorAduzeRoute& route);

/// A straight part of a front's way.
struct FrontMove {
    DirAction direction{};
    Vec2 to;
    double seconds = 0;
};
/// Round the corner at the centre, if that lies between the two points.
std::vector<FrontMove> planFront(int number, const DorAduzeRoute& route, Vec2 from, const FrontPoint& to);
