/*
 * Plays a short scene in which two riders approach each other until the link light replaces them.
 * active creates the riders and a timer, ride moves them a step per tick and ends the scene, and
 * deactive clears whatever is left.
 */
#include "package/mergeserver/view/MergeServerTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/mergeserver/view/MergeServerParts.h"

namespace {
constexpr auto kLeftRider = "H60000_QM", kRightRider = "H60002_QM";
constexpr double kStepSeconds = 0.1, kStep = 2;
}  // namespace

void MergeServerTipsView::active() {
    _middle->setVisible(true);
    _left = addRider("wt_left", kLeftRider);
    _right = addRider("wt_right", kRightRider);
    // Mirrors the figure so that it faces left, the way it rides.
    _right->setScaleX(-1);
    _riding = setTimer(kStepSeconds, &MergeServerTipsView::ride);
    ride();
}

void MergeServerTipsView::deactive() {
    removeRiders();
    MergeServerParts::hideLink(*_light);
}

Ref<Widget> MergeServerTipsView::addRider(std::string_view marker, const std::string& figure) {
    const Ref<Widget> start = find(marker), rider = find("wt_road")->createChild(figure);
    rider->setPosition(start->getPosition() - Vec2{0, start->getHeight() / 2});
    Game().UIEffect.addSpineRo(*rider, figure, {.action = SpineAnimationRo::ActionName::action_3, .loop = true});
    return rider;
}

void MergeServerTipsView::ride() {
    _left->setPositionX(_left->getPositionX() + kStep);
    _right->setPositionX(_right->getPositionX() - kStep);
    // The ride goes on while both are at least a third of the picture's width from its position;
    // the first to come closer ends it for both.
    const double reach = _middle->getWidth() / 3;
    if (_left->getPositionX() <= _middle->getPositionX() - reach &&
        _right->getPositionX() >= _middle->getPositionX() + reach)
        return;
    killTimer(_riding);
    removeRiders();
    _middle->setVisible(false);
    MergeServerParts::showLink(*_light, true);
}

void MergeServerTipsView::removeRiders() {
    // Clearing the pointer along with the widget lets deactive call this again after the ride has
    // ended.
    for (Ref<Widget>* rider : {&_left, &_right})
        if (*rider) std::exchange(*rider, nullptr)->destroy();
}
