/*
 * Walks a battle figure along a list of points, one move action at a time. move() stores the route
 * and starts the first step; each finished step calls arrive(), which reports the point and either
 * starts the next step or ends the walk.
 */
#include "package/common/WalkingFigure.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "platform/engine/Action.h"

Ref<HeroBattleVo> WalkingFigure::createPlayerUnit(Vec2 position) {
    const auto avatar = ConfigManager::getHeadImageCfg(KingData::get().getAvatar());
    const int tid = avatar ? OrnamentModel::getHeroOf(*avatar) : 0;
    if (tid == 0) return nullptr;
    const auto owned = roster().getHeroVoListByTid(tid);
    auto hero = owned.empty() ? make<HeroVo>() : owned.front();
    // A hero the player does not own still gets a figure, with the data that its id alone
    // provides.
    if (owned.empty()) hero->initDataByTid(tid);
    const auto unit = HeroBattleVo::createVo({.position = position,
                                              .tid = tid,
                                              .fashionId = hero->getFashionId(),
                                              .star = hero->getStar(),
                                              .fashionLv = hero->getFashionLv()});
    unit->setHp(100);
    return unit;
}

void WalkingFigure::move(std::vector<Vec2> route, Walk how) {
    if (!getNode() || route.empty()) return;
    // Skipping by index keeps the numbering: standing on the first of three points, onStep gets 1
    // and then 2.
    const int first = route.front() == getNodePosition() ? 1 : 0;
    if (first == std::ssize(route)) return;
    _pathList = std::move(route);
    _pathIndex = first;
    _walk = std::move(how);
    _isMoving = true;
    ++_route;
    moveOnePoint();
}

void WalkingFigure::moveOnePoint() {
    Node& node = *getNode();
    node.stopAllActions();
    const Vec2 target = at(_pathList, _pathIndex);
    const double size = std::abs(node.getScaleX());
    // The sign comes from the direction and the size from the absolute value, so an earlier turn
    // to the left does not carry over.
    node.setScaleX(target.x < node.getPositionX() ? -size : size);
    playRun();
    node.runAction(
        act::sequence(act::moveTo(_walk.secondsPerStep, target), act::call(whileAlive([this] { arrive(); }))));
}

void WalkingFigure::arrive() {
    const int reached = _pathIndex++;
    const bool isLast = _pathIndex == std::ssize(_pathList);
    // A copy, because a listener that calls move() replaces _walk while its own callback is still
    // running.
    const Walk walk = _walk;
    const int route = _route;
    walk.onStep(reached);
    // The listener may have sent the figure elsewhere, or removed it.
    if (isDestroyed() || route != _route) return;
    if (!isLast) return moveOnePoint();
    playStand();
    walk.onDone();
    // If onDone began another walk, the counter has moved on and the flag must stay set for it.
    if (route == _route) _isMoving = false;
}

void WalkingFigure::setPosition(Vec2 point) {
    if (getNode()) getNode()->setPosition(point);
}
