#pragma once

#include <memory>
#include <vector>

#include "package/excursion/astar/PathFinder.h"

class ExcursionModel;
struct TileMapData;

/// What the map file has standing on a cell. What the show id says depends on the type.
struct ExcursionObject {
    ExcursionGrid grid;
    ExcursionDefine::ObjectType type{};
    int showId = 0;

    int getGridId() const { return grid.getId(); }
};

/// The ground of a city: where everything lies, which cells are still hidden, and which can be walked on.
class ExcursionTerrain {
public:
    static constexpr std::string_view kGroundLayer = "BackgroundLayer";

    /// An area is hidden from the start if what hides it is not done by then, and never afterwards.
    ExcursionTerrain(std::shared_ptr<const TileMapData> map, int floor, const ExcursionModel& states);

    /// Follows the states of the cells.
    void update(const ExcursionModel& states);
    /// With a portal the start cell can only be entered by way of it.
    void setPortal(bool isOpen);

    const std::vector<ExcursionObject>& getObjects() const { return _objects; }
    /// The last of those on that cell, or null.
    const ExcursionObject* findObject(int gridId) const;
    std::optional<ExcursionGrid> getStart() const { return _start; }
    /// The ways that stand open by now. They stay so, whatever becomes of what has opened them.
    const std::vector<ExcursionTileCfg>& getOpenedTiles() const { return _openedTiles; }
    bool isOpened(ExcursionGrid grid) const;

    bool isInside(ExcursionGrid grid) const;
    bool isWalkable(ExcursionGrid grid) const { return _paths.couldCross(grid); }
    /// Hidden: grey, empty and closed.
    bool isLock(ExcursionGrid grid) const;
    PathFinder& getPaths() { return _paths; }

    // In the map's pixels.
    /// A cell's middle, where figures and objects stand.
    Vec2 convertTileToPixel(ExcursionGrid grid) const;
    /// The cell of a point, which may lie outside the map. Maps place their objects by this rule.
    ExcursionGrid convertPixelToTile(Vec2 point) const;

private:
    int indexOf(ExcursionGrid grid) const;
    ExcursionGrid gridAt(int index) const;
    void readObjects(const ExcursionModel& states);
    void unlockAreas(const ExcursionModel& states);
    void openTiles(const ExcursionModel& states);
    void readGround();

    std::shared_ptr<const TileMapData> _map;
    ConfigRow<ExcursionCfg> _city;
    std::vector<ExcursionObject> _objects;
    /// By the object that hides them.
    std::map<int, std::vector<ExcursionGrid>> _hiddenAreas;
    /// Whether the cells' tiles are ground to walk on, and which cells are hidden.
    std::vector<bool> _ground, _locked;
    std::vector<ExcursionTileCfg> _openedTiles;
    std::optional<ExcursionGrid> _start;
    bool _hasPortal = false;
    PathFinder _paths;
};
