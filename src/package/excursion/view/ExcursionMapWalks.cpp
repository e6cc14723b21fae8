/*
 * Turns taps into walks, and walks into actions. A tap on the ground leads to `onTap`, one on an
 * object's box to `onObjectTap`; both find a way and have `walk` follow it. When the figure
 * arrives, its cell and the scroll go to the model and the server, and only then does the action
 * follow, such as a request, a building's dialog or a portal. A tap that would start a new walk is
 * ignored while the figure is moving, and a portal's move holds back all touches through
 * `_isMovingMap`.
 */
#include "base/Ranges.h"
#include "core/mvc/ViewKit.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/view/ExcursionMapView.h"
#include "package/excursion/view/ExcursionPlayerSo.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/engine/tilemap/TileMap.h"

// How the player's figure gets about, and what it does where it arrives.

using namespace ExcursionDefine;

namespace {

constexpr TextId kNoWay{542041}, kStillHidden{542043}, kBlocked{542044};
constexpr double kPulseTime = 0.1, kPulseLow = 0.95, kPulseHigh = 1.05;
/// Of the view on its way from a portal to its target, in pixels a second.
constexpr double kPanSpeed = 3000;

ExcursionController& excursions() {
    return ExcursionController::get();
}

// The default covers the hospital. `actOn`, the one caller, passes nothing but the five building
// types.
ExcursionBuilding buildingOf(ObjectType type) {
    switch (type) {
        case ObjectType::Altar: return ExcursionBuilding::Altar;
        case ObjectType::Hallway: return ExcursionBuilding::Hallway;
        case ObjectType::Forage: return ExcursionBuilding::Forage;
        case ObjectType::Stratagem: return ExcursionBuilding::Stratagem;
        default: return ExcursionBuilding::Hospital;
    }
}

}  // namespace

void ExcursionMapView::onTap(Vec2 point) {
    if (!_playerSo) return;
    // The scroll is taken off to get from a point on the view to one on the map.
    const ExcursionGrid grid = _terrain->convertPixelToTile(point - _container->getPosition());
    if (!_terrain->isInside(grid)) return;
    // The tile pulses even if the tap is then refused. Of the checks that follow, the first that
    // applies answers: hidden cells before guides, and guides before blocked cells.
    zoomTile(grid);
    if (_terrain->isLock(grid)) return TipsController::get().showTips(kStillHidden);
    if (excursions().getModel().isGuiding(grid.getId())) return excursions().checkGuide(grid.getId());
    if (!_terrain->isWalkable(grid)) return TipsController::get().showTips(kBlocked);
    if (_playerSo->isMoving()) return;
    const auto way = findWay(grid, PathFinder::Goal::Open);
    if (!way.empty()) walk(way);
}

void ExcursionMapView::zoomTile(ExcursionGrid grid) {
    const Ref<TileLayer> ground = _map->getLayer(ExcursionTerrain::kGroundLayer);
    // Each leg moves the scale evenly: halfway from 1 to 0.95 it is 0.975. The three legs last 0.3
    // seconds and end at 1 again.
    const auto scaleTo = [&](double from, double to) {
        return act::progress(kPulseTime, ground->whileAlive([layer = ground.get(), grid, from, to](double progress) {
            layer->setTileScale({grid.x, grid.y}, from + (to - from) * progress);
        }));
    };
    ground->runAction(act::sequence(scaleTo(1, kPulseLow), scaleTo(kPulseLow, kPulseHigh), scaleTo(kPulseHigh, 1)));
}

ExcursionGrid ExcursionMapView::getPlayerGrid() const {
    // The cell is worked out from the figure's place on the map, so the figure must exist. Both
    // tap handlers check that first.
    return _terrain->convertPixelToTile(_playerSo->getNodePosition());
}

std::vector<ExcursionGrid> ExcursionMapView::findWay(ExcursionGrid target, PathFinder::Goal kind) const {
    std::vector<ExcursionGrid> way = _terrain->getPaths().path(getPlayerGrid(), target, kind);
    // The player is told here, so callers just stop on an empty way.
    if (way.empty()) TipsController::get().showTips(kNoWay);
    return way;
}

void ExcursionMapView::walk(const std::vector<ExcursionGrid>& way, Callback<> onDone) {
    const auto toPoint = [this](ExcursionGrid grid) { return _terrain->convertTileToPixel(grid); };
    _playerSo->move(mapped(way, toPoint), {.onDone = whileAlive([this, onDone] {
                                               // Comes before `onDone`, so that a request made
                                               // there finds the server knowing the new cell.
                                               syncPlayerGrid();
                                               onDone();
                                           })});
}

void ExcursionMapView::syncPlayerGrid() const {
    const int gridId = getPlayerGrid().getId();
    // `loadMap` reads these values back to restore the figure's cell and the scroll.
    excursions().getModel().setPlayerGrid(gridId, _container->getPosition());
    excursions().reqExcursionSyncPlayerGrid(gridId, _container->getPosition());
}

void ExcursionMapView::onObjectTap(int gridId) {
    if (!_playerSo || _isMovingMap || _playerSo->isMoving()) return;
    const ExcursionObject* object = _terrain->findObject(gridId);
    if (!object) return;
    const ExcursionObjectLook* look = _objects->findLook(gridId);
    // The look decides, not the object's type, because the start shows a portal only when the
    // model has one.
    if (!look || look->kind != ExcursionObjectLook::Kind::Portal) return handleObjectClick(*object);
    // The start's portal takes its index from the model's portal id, any other from its object's
    // `showId`.
    const bool isAtStart = object->grid == _terrain->getStart();
    enterPortal(object->grid, isAtStart ? static_cast<int>(excursions().getModel().getPortalId()) : object->showId);
}

void ExcursionMapView::handleObjectClick(const ExcursionObject& object) {
    if (excursions().getModel().isGuiding(object.getGridId())) return excursions().checkGuide(object.getGridId());
    std::vector<ExcursionGrid> way = findWay(object.grid, PathFinder::Goal::Any);
    if (way.empty()) return;
    // He stops beside it, unless it is to be stepped on.
    if (object.type != ObjectType::Footprint && way.size() > 1) way.pop_back();
    if (way.size() == 1) return actOn(object);
    // The callback holds a copy of the object, since the terrain may be updated during the walk.
    walk(way, whileAlive([this, object] { actOn(object); }));
}

void ExcursionMapView::actOn(const ExcursionObject& object) const {
    const int gridId = object.getGridId();
    switch (object.type) {
        using enum ObjectType;
        case Monster:
        case RefreshMonster:
        case GuardMonster:
        case EffectMonster:
        case Barracks: return excursions().reqExcursionGridDetailInfo(gridId);
        case Box:
        case Footprint: return excursions().reqExcursionGridOperate(gridId);
        case Hospital:
        case Altar:
        case Hallway:
        case Forage:
        case Stratagem: return excursions().openHosptialView({gridId, buildingOf(object.type), object.showId});
        case Player:
        case Effect:
        case Portal:
        case DarkGrid: return;
    }
}

void ExcursionMapView::enterPortal(ExcursionGrid grid, int index) {
    const auto way = findWay(grid, PathFinder::Goal::Any);
    if (!way.empty()) walk(way, whileAlive([this, index] { leavePortal(index); }));
}

void ExcursionMapView::leavePortal(int index) {
    const auto city = ConfigManager::getExcursionCfg(_floor);
    // Indices count from 1, so 2 reads the second entry. Without an entry the figure stays where
    // it walked to.
    const ExcursionPortalCfg* portal = city ? tryAt(city->portal_list, index - 1) : nullptr;
    if (!portal) return;
    const Vec2 from = _playerSo->getNodePosition();
    const Vec2 to = _terrain->convertTileToPixel({portal->target_grid_x, portal->target_grid_y});
    _playerSo->setPosition(to);
    // While this is set the touch handlers leave the container alone, so the move gets as far as
    // the call that clears it.
    _isMovingMap = true;
    _container->stopAllActions();
    // The figure jumps at once and the view follows: over 1500 pixels it takes half a second. The
    // boundary may shorten the move, but not its time.
    _container->runAction(act::sequence(
        act::moveTo((to - from).length() / kPanSpeed, checkBoundary(_container->getPosition() - (to - from))),
        act::call(whileAlive([this] {
            _isMovingMap = false;
            // Waits for the end of the move, because the scroll is sent along with the cell.
            syncPlayerGrid();
        }))));
}
