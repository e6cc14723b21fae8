#pragma once

#include <memory>

#include "package/excursion/view/ExcursionMapObjects.h"

class ExcursionModel;
class ExcursionPlayerSo;
class TileMap;

/// The map of a city on its scene. It scrolls under the finger, and the player's figure walks over it to where he taps.
/// The scene hands it the touches, and calls `update` every frame.
class ExcursionMapView : public Object {
public:
    /// The container's position is the scroll. The boundaries are what the scene's bars cover.
    ExcursionMapView(Ref<Widget> container, int floor, double topBoundary, double bottomBoundary);

    void loadMap(const std::string& file);
    /// Follow the model.
    void updateMap();
    void updatePortal();
    void update(double dt);
    /// Has the footprint fly from its cell to the target. Without an object on the cell nothing happens, nor is anybody
    /// told.
    void flyFootprint(int gridId, Widget& layer, const Widget& target, Callback<> onDone);

    // In screen units.
    void onTouchBegan(Vec2 point);
    void onTouchMoved(Vec2 point);
    void onTouchEnded(Vec2 point);
    void onTouchLeaved() { _isMoving = false; }

    int getFloor() const { return _floor; }
    ExcursionTerrain& getTerrain() const { return *_terrain; }
    /// Null for a player whose avatar is unknown.
    const Ref<ExcursionPlayerSo>& getPlayer() const { return _playerSo; }

protected:
    void onDestroy() override;

private:
    /// The nearest place for the container at which the map fills the view. It stays where the map is the smaller.
    Vec2 checkBoundary(Vec2 position) const;
    void createPlayerSo();
    void reportOpenedGuides() const;
    void updateObjects();
    void updateGround();

    void onTap(Vec2 point);
    void zoomTile(ExcursionGrid grid);
    ExcursionGrid getPlayerGrid() const;
    std::vector<ExcursionGrid> findWay(ExcursionGrid target, PathFinder::Goal kind) const;
    /// `onDone` runs once the server knows where the figure has stopped.
    void walk(const std::vector<ExcursionGrid>& way, Callback<> onDone = {});
    void syncPlayerGrid() const;

    void onObjectTap(int gridId);
    void handleObjectClick(const ExcursionObject& object);
    void actOn(const ExcursionObject& object) const;
    void enterPortal(ExcursionGrid grid, int index);
    void leavePortal(int index);

    Ref<Widget> _container;
    int _floor;
    double _topBoundary, _bottomBoundary;
    Ref<TileMap> _map;
    std::unique_ptr<ExcursionTerrain> _terrain;
    Ref<ExcursionMapObjects> _objects;
    Ref<ExcursionPlayerSo> _playerSo;

    /// While the view moves from a portal to its target.
    bool _isMovingMap = false;
    /// While the finger drags the map.
    bool _isMoving = false;
    Vec2 _touchStart, _touchLast;
};
