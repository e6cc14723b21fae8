/*
 * Keeps a record of what each cell shows, and builds the box and figure for it only while the cell
 * is near the screen. `show` changes a record and drops its old box; the next `update` creates the
 * new one if it is in view. A tap on a box reports the grid id to the callback from the
 * constructor.
 */
#include "package/excursion/view/ExcursionMapObjects.h"

#include "base/Ranges.h"
#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/excursion/view/ExcursionMonsterSo.h"

namespace {

using enum ExcursionObjectLook::Kind;

/// As wide as a cell, and as high as the rows are apart.
constexpr Size kBoxSize{176, 123};
// The x of 88 is half of the box's width of 176.
constexpr Vec2 kEffectPlace{88, 0}, kPortalPlace{90, 28};
/// Of a figure around the middle of its cell.
constexpr double kReach = 250;
/// Of a box that has to be within reach to take touches.
constexpr double kLeastPart = 0.1;

// Both axes have to pass. Of a box 176 wide, more than 17.6 must lie inside: with 16 it takes no
// touches, with 26 it can.
bool overlaps(const Rect& box, const Rect& area) {
    const auto isIn = [](double low, double high, double from, double to) {
        return std::min(high, to) - std::max(low, from) > (high - low) * kLeastPart;
    };
    return isIn(box.x, box.right(), area.x, area.right()) && isIn(box.y, box.top(), area.y, area.top());
}

}  // namespace

ExcursionMapObjects::ExcursionMapObjects(Ref<Widget> container, Callback<void(int)> onTap)
    : _container(std::move(container)), _onTap(std::move(onTap)) {}

void ExcursionMapObjects::onDestroy() {
    for (auto& entry : _shown) destroyBox(entry.second);
    _shown.clear();
}

const ExcursionObjectLook* ExcursionMapObjects::findLook(int gridId) const {
    const Shown* shown = findValue(_shown, gridId);
    return shown ? &shown->look : nullptr;
}

void ExcursionMapObjects::show(int gridId, const ExcursionObjectLook& look, Vec2 point, int order) {
    Shown& shown = _shown[gridId];
    // An unchanged look keeps its box, and also its old point and order.
    if (shown.look == look) return;
    destroyBox(shown);
    // This assignment empties `box` and `figure`, so both must have been destroyed before it.
    shown = {look, point, order};
    _seen.reset();
}

void ExcursionMapObjects::update(const Rect& screen, const Rect& reachable) {
    // Only the screen is compared. `reachable` therefore has to move together with it, as it does
    // in `ExcursionMapView::update`.
    if (std::exchange(_seen, screen) == screen) return;
    // The margin makes a figure appear before its cell scrolls in: with a screen from 0 to 1000,
    // points from -250 to 1250 count.
    const Rect around{screen.x - kReach, screen.y - kReach, screen.width + 2 * kReach, screen.height + 2 * kReach};
    for (auto& [gridId, shown] : _shown) {
        const bool isInView = shown.look.kind != Nothing && around.contains(shown.point);
        if (isInView && !shown.box) createBox(gridId, shown);
        if (!isInView && shown.box) destroyBox(shown);
        if (shown.box)
            shown.box->setTouchEnabled(shown.look.kind != Effect && overlaps(shown.box->getBoundingBox(), reachable));
    }
}

void ExcursionMapObjects::createBox(int gridId, Shown& shown) {
    const auto box = _container->createChild<Picturebox>(fmt::format("imgObject{}", gridId));
    if (shown.look.kind == Icon) {
        box->setPicture(shown.look.asset);
        box->sizeToPicture();
    } else {
        box->setSize(kBoxSize);
    }
    // Anchored at the middle of its lower edge, the box stands on the cell's point; `drop` lowers
    // it from there.
    box->setAnchorPoint({0.5, 0});
    box->setPosition(shown.point - Vec2(0, shown.look.drop));
    box->setZOrder(shown.order);
    box->setClickHandler(whileAlive([this, gridId] { _onTap(gridId); }));
    shown.box = box;
    shown.figure = createFigure(*box, shown.look);
}

void ExcursionMapObjects::destroyBox(Shown& shown) {
    // The figure goes before the box it stands in. Both fields are cleared, so a second call does
    // nothing.
    if (shown.figure) std::exchange(shown.figure, nullptr)->destroy();
    if (shown.box) std::exchange(shown.box, nullptr)->removeSelf();
}

Ref<Object> ExcursionMapObjects::createFigure(Widget& box, const ExcursionObjectLook& look) {
    switch (look.kind) {
        case Monster:
        case ProtectedMonster: return make<ExcursionMonsterSo>(box, look.asset, look.kind == ProtectedMonster);
        case Guard: return make<ExcursionMonsterSo2>(box, look.asset);
        case Effect: return addSpineToNode(box, look.asset, {1, kEffectPlace});
        case Portal: return addSpineToNode(box, look.asset, {1, kPortalPlace});
        case Nothing:
        case Icon: break;
    }
    return nullptr;
}
