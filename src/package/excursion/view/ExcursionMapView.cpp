/*
 * Shows a city's map and keeps it in step with the model. `loadMap` has to come first, as it
 * creates the map, the terrain and the objects that the other methods use. After that `updateMap`
 * refreshes the terrain and then draws objects and ground from it, while `update` runs every frame
 * to tell the objects what is in view and to move the player's figure. The container's position is
 * the scroll, shared by dragging, gliding and portal moves. Touches that do not become a drag end
 * in `onTap`.
 */
#include "package/excursion/view/ExcursionMapView.h"

#include "base/Ranges.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/view/ExcursionPlayerSo.h"
#include "platform/engine/Action.h"
#include "platform/engine/tilemap/TileMap.h"

using namespace ExcursionDefine;

namespace {

// Objects take their cell's y as order, which lies between these two: the map stays beneath them
// and the player's figure above.
constexpr int kMapOrder = -9999, kPlayerOrder = 9999;
constexpr Color kLocked{151, 151, 151}, kPlain{255, 255, 255};
constexpr double kDragThreshold = 10, kGlide = 0.5, kGlideTime = 0.1;
constexpr double kFlightDelay = 0.1, kFlightTime = 1, kFlightScale = 0.1;

Vec2 toDesign(Vec2 screenPoint) {
    return screenPoint / ScreenAdapter::get().UIScale;
}

/// One coordinate of the scroll; the present one where the map does not fill its part of the screen.
double holdWithin(double value, double low, double high, double present) {
    // With limits -1280 and 0, a value of 50 becomes 0 and -1500 becomes -1280. Where `low` is not
    // below `high` there is no room to scroll.
    return low < high ? std::clamp(value, low, high) : present;
}

}  // namespace

ExcursionMapView::ExcursionMapView(Ref<Widget> container, int floor, double topBoundary, double bottomBoundary)
    : _container(std::move(container)), _floor(floor), _topBoundary(topBoundary), _bottomBoundary(bottomBoundary) {}

void ExcursionMapView::onDestroy() {
    if (_playerSo) _playerSo->destroyRo();
    if (_objects) _objects->destroy();
    if (_map) _map->removeSelf();
}

void ExcursionMapView::loadMap(const std::string& file) {
    const ExcursionModel& model = ExcursionController::get().getModel();
    const Vec2 saved = model.getMapPosition();
    // A glide still running would overwrite the position set next.
    _container->stopAllActions();
    // A saved y of 0 counts as no saved scroll, and the map then starts right above the lower bar.
    _container->setPosition(saved.x, saved.y == 0 ? _bottomBoundary : saved.y);

    _map = make<TileMap>(file);
    _container->addChild(_map, kMapOrder);
    // Walks over a copy of the children, because `removeSelf` changes the list.
    for (const Ref<Node>& layer : std::vector(_map->getChildren()))
        if (layer->getName().starts_with("MaskLayer")) layer->removeSelf();
    // The terrain comes before the objects and the figure, since all the steps below read cells
    // and pixel places from it.
    _terrain = std::make_unique<ExcursionTerrain>(TileMapData::load(file), _floor, model);
    _objects = make<ExcursionMapObjects>(_container, whileAlive([this](int gridId) { onObjectTap(gridId); }));
    createPlayerSo();
    updateMap();
    updatePortal();
}

void ExcursionMapView::createPlayerSo() {
    const std::optional<ExcursionGrid> start = _terrain->getStart();
    if (!start) return;
    const auto saved = ExcursionGrid::fromId(ExcursionController::get().getModel().getPlayerGridId());
    // A saved cell counts if it lies on the map and is not the start. Otherwise the figure begins
    // at the start and the view is centred on it: with a view 1000 wide and a start at x 3000, the
    // container goes to 500 - 3000 = -2500, as far as the boundary allows.
    const bool isUnderWay = _terrain->isInside(saved) && saved != *start;
    const Vec2 point = _terrain->convertTileToPixel(isUnderWay ? saved : *start);
    if (!isUnderWay) _container->setPosition(checkBoundary(ScreenAdapter::get().adjustDesignSize.center() - point));
    // Without a unit `_playerSo` stays null. The map can still be dragged, but taps on it lead
    // nowhere.
    if (const Ref<HeroBattleVo> unit = WalkingFigure::createPlayerUnit(point))
        _playerSo = make<ExcursionPlayerSo>(unit);
}

void ExcursionMapView::update(double dt) {
    const Size size = ScreenAdapter::get().adjustDesignSize;
    // A container at -300 shows the map from 300 on, hence the sign. The second area leaves out
    // what the two bars cover, so that objects beneath them take no touches.
    const Vec2 corner = -_container->getPosition();
    _objects->update({corner.x, corner.y, size.width, size.height},
                     {corner.x, corner.y + _bottomBoundary, size.width, size.height - _topBoundary - _bottomBoundary});
    if (!_playerSo) return;
    // Not while the scene opens, which has enough to do.
    if (!_playerSo->isPlaced()) {
        _playerSo->createRoInUI(_container, kPlayerOrder);
        _playerSo->show();
    }
    _playerSo->update(dt);
}

void ExcursionMapView::updateMap() {
    // Must come first: the steps after it read the opened tiles and the locks.
    _terrain->update(ExcursionController::get().getModel());
    reportOpenedGuides();
    updateObjects();
    updateGround();
}

/// The guide of a way that has opened has nothing left to say.
void ExcursionMapView::reportOpenedGuides() const {
    const ExcursionModel& model = ExcursionController::get().getModel();
    for (const ExcursionTileCfg& tile : _terrain->getOpenedTiles()) {
        const int gridId = tile.getGrid().getId();
        // The server hears only of cells that are still guiding and whose guide is known.
        const ExcursionGuideCfg* guide = model.isGuiding(gridId) ? model.findGuide(gridId) : nullptr;
        if (guide) ExcursionController::get().reqExcursionGuide(ExcursionRules::getCompletedGridIds(*guide));
    }
}

void ExcursionMapView::updateObjects() {
    const auto city = ConfigManager::getExcursionCfg(_floor);
    for (const ExcursionObject& object : _terrain->getObjects()) {
        if (_terrain->isLock(object.grid)) continue;
        auto look = getObjectLook(object, city.get(), ExcursionController::get().getModel());
        // No look means that the cell keeps what it shows. An empty look, as for a figure on an
        // opened cell, clears it.
        if (!look) continue;
        if (look->isFigure() && _terrain->isOpened(object.grid)) look = ExcursionObjectLook{};
        _objects->show(object.getGridId(), *look, _terrain->convertTileToPixel(object.grid), object.grid.y);
    }
}

void ExcursionMapView::updateGround() {
    const Ref<TileLayer> ground = _map->getLayer(ExcursionTerrain::kGroundLayer);
    for (const ExcursionTileCfg& tile : _terrain->getOpenedTiles())
        ground->setTile({tile.grid_x, tile.grid_y}, tile.gid);
    const TileMapData& map = _map->data();
    // Every cell is coloured anew, so one that is no longer locked loses its grey.
    for (int y = 0; y < map.rows; ++y)
        for (int x = 0; x < map.columns; ++x) ground->setTileColor({x, y}, _terrain->isLock({x, y}) ? kLocked : kPlain);
}

void ExcursionMapView::updatePortal() {
    const std::optional<ExcursionGrid> start = _terrain->getStart();
    if (!start) return;
    const PortalId portal = ExcursionController::get().getModel().getPortalId();
    const std::string effect = getPortalEffect(portal);
    // The terrain and the picture change together, so the start never counts as a portal without
    // showing one.
    _terrain->setPortal(!effect.empty());
    const auto kind = effect.empty() ? ExcursionObjectLook::Kind::Nothing : ExcursionObjectLook::Kind::Portal;
    _objects->show(start->getId(), {kind, effect}, _terrain->convertTileToPixel(*start), start->y);
}

void ExcursionMapView::flyFootprint(int gridId, Widget& layer, const Widget& target, Callback<> onDone) {
    const ExcursionObject* object = _terrain->findObject(gridId);
    if (!object) return;
    const auto footprint = layer.createChild<Picturebox>("img_footprint");
    footprint->setPicture(getFootprintPicture(object->showId));
    footprint->sizeToPicture();
    // The picture starts half its height above the cell's middle. The place goes through world
    // space because the layer and the container have different coordinates.
    const Vec2 middle = _terrain->convertTileToPixel(object->grid) + Vec2(0, footprint->getHeight() / 2);
    footprint->setPosition(layer.convertToNodeSpace(_container->convertToWorldSpace(middle)));
    const Vec2 end = layer.convertToNodeSpace(target.getScreenRect().center());
    // `onDone` runs after 0.1 + 1 seconds, just before the picture is removed.
    footprint->runAction(act::sequence(
        act::delay(kFlightDelay), act::spawn(act::moveTo(kFlightTime, end), act::scaleTo(kFlightTime, kFlightScale)),
        act::call(std::move(onDone)), act::removeSelf()));
}

Vec2 ExcursionMapView::checkBoundary(Vec2 position) const {
    const Size screen = ScreenAdapter::get().adjustDesignSize, map = _map->getContentSize();
    // For a map of 2000 by 2000 on a screen of 720 by 1280, with bars of 100 above and 80 below, x
    // runs from -1280 to 0 and y from -820 to 80.
    const Vec2 present = _container->getPosition();
    return {holdWithin(position.x, screen.width - map.width, 0, present.x),
            holdWithin(position.y, screen.height - _topBoundary - map.height, _bottomBoundary, present.y)};
}

void ExcursionMapView::onTouchBegan(Vec2 point) {
    if (_isMovingMap) return;
    _touchStart = _touchLast = toDesign(point);
    _isMoving = false;
}

void ExcursionMapView::onTouchMoved(Vec2 point) {
    const Vec2 now = toDesign(point), step = now - _touchLast;
    // Steps are measured from the last point that moved the map, so small ones add up: at 4 and 8
    // nothing happens, at 12 the map moves by 12. Until the first such step the touch is still a
    // tap.
    if (_isMovingMap || std::max(std::abs(step.x), std::abs(step.y)) <= kDragThreshold) return;
    _isMoving = true;
    _touchLast = now;
    _container->stopAllActions();
    _container->setPosition(checkBoundary(_container->getPosition() + step));
}

void ExcursionMapView::onTouchEnded(Vec2 point) {
    if (_isMovingMap) return;
    if (!std::exchange(_isMoving, false)) return onTap(toDesign(point));
    // The glide goes by the whole drag, not by its speed: a drag of 200 carries on for 100 more,
    // up to the boundary.
    const Vec2 glide = (toDesign(point) - _touchStart) * kGlide;
    _container->runAction(act::moveTo(kGlideTime, checkBoundary(_container->getPosition() + glide)));
}
