#pragma once

#include <vector>

#include "package/battle/view/HeroBattleSo.h"

struct Walk {
    /// For each step, however long it is.
    double secondsPerStep = 0.5;
    /// At each point, with its place in the route, before the figure sets off for the next.
    Callback<void(int)> onStep;
    Callback<> onDone;
};

/// A hero who walks over a map or a board from point to point, turning to face his way. He knows nothing of what he
/// walks on, and keeps the depth that he was given. Like any battle figure outside a battle, his owner calls `update`
/// and `destroyRo`.
class WalkingFigure : public HeroBattleSo {
public:
    using HeroBattleSo::HeroBattleSo;

    /// What stands for the player: the hero or skin of his avatar, as he owns it. Null for an unknown avatar.
    static Ref<HeroBattleVo> createPlayerUnit(Vec2 position = {});

    /// Takes the place of a walk under way, whose `onDone` never runs. The first point is left out if he stands on it;
    /// nothing happens, nor is anybody told, if no other is left.
    void move(std::vector<Vec2> route, Walk how = {});
    /// Also while `onDone` runs.
    bool isMoving() const { return _isMoving; }
    void setPosition(Vec2 point);

protected:
    void refreshPosition() override {}

private:
    void moveOnePoint();
    void arrive();

    std::vector<Vec2> _pathList;
    int _pathIndex = 0;
    /// Counts the walks, so that one that ends notices that the next has begun.
    int _route = 0;
    Walk _walk;
    bool _isMoving = false;
};
