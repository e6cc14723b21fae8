/*
 * Builds a city's ground from its map file and config and keeps it in step with the states of the
 * cells. The constructor reads the ground and the objects once, then applies the states by the
 * same update that later changes go through. Each update first lifts hidden areas and opens ways,
 * both of which last, and then works out afresh which cells can be walked on. The result goes to
 * the path finder, which answers isWalkable and searches the ways. Points have y growing upwards,
 * while rows count from the top.
 */
#include "package/excursion/model/ExcursionTerrain.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/excursion/model/ExcursionModel.h"
#include "platform/engine/tilemap/TileMapData.h"

using namespace ExcursionDefine;

namespace {

constexpr auto kObjectGroup = "ObjectGroup";

// A property that is missing or no number reads as 0, which for a mask means that there is none.
int numberOf(const TileMapData::Properties& properties, std::string_view name) {
    const std::string* text = findValue(properties, name);
    return text ? parseInt(*text).value_or(0) : 0;
}

// A beaten monster whose trophy is still to be chosen counts as done. A cell that was never
// reported does not.
bool isDone(std::optional<GridState> state) {
    return state == GridState::Doing || state == GridState::Completed;
}

}  // namespace

// The path finder asks for the middle of each cell while it is being built, and that needs `_map`.
// The map must therefore stay declared before `_paths` in the class.
ExcursionTerrain::ExcursionTerrain(std::shared_ptr<const TileMapData> map, int floor, const ExcursionModel& states)
    : _map(std::move(map)),
      _city(ConfigManager::getExcursionCfg(floor)),
      _locked(std::size_t(_map->columns) * std::size_t(_map->rows)),
      _paths(_map->columns, _map->rows, [this](ExcursionGrid grid) { return convertTileToPixel(grid); }) {
    // The order matters: update starts from the ground and needs the start cell and hidden areas
    // that the objects give.
    readGround();
    readObjects(states);
    update(states);
}

void ExcursionTerrain::readGround() {
    const TileMapData::Layer* layer = _map->findLayer(kGroundLayer);
    require(layer, "an excursion's map has no {}", kGroundLayer);
    const auto isGround = [this](std::uint32_t cell) {
        // A cell also carries bits for how its tile is turned. They have to go before the number
        // can be looked up.
        const TileMapData::Tile* tile = _map->findTile(static_cast<int>(cell & ~TileTurn::kAll));
        const std::string* collision = tile ? findValue(tile->properties, "Collision") : nullptr;
        // Ground needs the property to be there and to be 0. An empty cell or a tile without it
        // cannot be walked on.
        return collision && parseNumber(*collision) == 0;
    };
    for (const std::uint32_t cell : layer->cells) _ground.push_back(isGround(cell));
}

void ExcursionTerrain::readObjects(const ExcursionModel& states) {
    const TileMapData::ObjectGroup* group = _map->findObjects(kObjectGroup);
    if (!group) return;
    for (const TileMapData::Object& entry : group->objects) {
        const ExcursionObject object{convertPixelToTile(entry.position),
                                     static_cast<ObjectType>(numberOf(entry.properties, "ObjectType")),
                                     numberOf(entry.properties, "ShowId")};
        // Objects off the map are dropped here, so later code can index by their cells unchecked.
        if (!isInside(object.grid)) continue;
        _objects.push_back(object);
        if (object.type == ObjectType::Player) _start = object.grid;

        const int mask = numberOf(entry.properties, "MaskLayer");
        const TileMapData::Layer* layer = mask == 0 ? nullptr : _map->findLayer(fmt::format("MaskLayer{}", mask));
        if (!layer) continue;
        std::vector<ExcursionGrid>& area = _hiddenAreas[object.getGridId()];
        // Any tile at all in the mask layer marks its cell as hidden; which one it is makes no
        // difference.
        for (int index = 0; index < std::ssize(layer->cells); ++index)
            if (layer->cells[index] != 0) area.push_back(gridAt(index));
        // Only a cell reported as uncomplete hides its area. One that was never reported leaves it
        // in view.
        if (states.getOldGridState(object.getGridId()) == GridState::Uncomplete)
            for (const ExcursionGrid grid : area) _locked[indexOf(grid)] = true;
    }
}

// Nothing is locked again here. Where two areas overlap, the shared cells open as soon as either
// of their objects is done.
void ExcursionTerrain::unlockAreas(const ExcursionModel& states) {
    for (const auto& [gridId, area] : _hiddenAreas)
        if (isDone(states.getOldGridState(gridId)))
            for (const ExcursionGrid grid : area) _locked[indexOf(grid)] = false;
}

void ExcursionTerrain::openTiles(const ExcursionModel& states) {
    if (!_city) return;
    for (const ExcursionOpeningCfg& opening : _city->walk_list) {
        const int element = ExcursionGrid{opening.element_x, opening.element_y}.getId();
        for (const ExcursionTileCfg& tile : opening.list) {
            // The old state and the current one can differ, so with the same trigger one tile of
            // an opening may open while another stays shut.
            const auto state = tile.is_reset == 0 ? states.getOldGridState(element) : states.getGridState(element);
            // Each cell is kept once. If two openings name the same cell, the tile that was added
            // first stays.
            if (isDone(state) && isInside(tile.getGrid()) && !isOpened(tile.getGrid())) _openedTiles.push_back(tile);
        }
    }
}

void ExcursionTerrain::update(const ExcursionModel& states) {
    unlockAreas(states);
    openTiles(states);
    // All at once, so that a cell which only seems to change drops no way.
    std::vector<bool> walkable = _ground;
    for (const auto& [gridId, state] : states.getDicGrid())
        if (const ExcursionGrid grid = ExcursionGrid::fromId(gridId); isInside(grid) && state != GridState::Completed)
            walkable[indexOf(grid)] = false;
    for (const ExcursionTileCfg& tile : _openedTiles) walkable[indexOf(tile.getGrid())] = true;
    if (_start) walkable[indexOf(*_start)] = !_hasPortal;
    for (int i = 0; i < std::ssize(walkable); ++i) _paths.setCouldCross(gridAt(i), walkable[i] && !_locked[i]);
}

void ExcursionTerrain::setPortal(bool isOpen) {
    // Remembered as well as applied, or the next update would open the start cell again.
    _hasPortal = isOpen;
    if (_start) _paths.setCouldCross(*_start, !isOpen);
}

const ExcursionObject* ExcursionTerrain::findObject(int gridId) const {
    // Searched from the back, so of several objects on one cell the one listed last in the map
    // file is found.
    const auto found = std::ranges::find(_objects.rbegin(), _objects.rend(), gridId, &ExcursionObject::getGridId);
    return found == _objects.rend() ? nullptr : &*found;
}

bool ExcursionTerrain::isOpened(ExcursionGrid grid) const {
    return findBy(_openedTiles, &ExcursionTileCfg::getGrid, grid) != nullptr;
}

bool ExcursionTerrain::isInside(ExcursionGrid grid) const {
    return _map->contains({grid.x, grid.y});
}

int ExcursionTerrain::indexOf(ExcursionGrid grid) const {
    return grid.y * _map->columns + grid.x;
}

ExcursionGrid ExcursionTerrain::gridAt(int index) const {
    return {index % _map->columns, index / _map->columns};
}

bool ExcursionTerrain::isLock(ExcursionGrid grid) const {
    return isInside(grid) && _locked[indexOf(grid)];
}

Vec2 ExcursionTerrain::convertTileToPixel(ExcursionGrid grid) const {
    return _map->getCellBox({grid.x, grid.y}).center();
}

ExcursionGrid ExcursionTerrain::convertPixelToTile(Vec2 point) const {
    /// A point as near as this to the row above still counts for its own. So only hexagons with longer tips have any
    /// points between two rows.
    constexpr double kTolerance = 70;
    // Measured from the top edge down, because rows count that way.
    const double down = _map->getSize().height - point.y, pitch = _map->getRowHeight(), tip = _map->getTipHeight();
    const int row = floorToInt(down / pitch);
    const bool isEven = row % 2 == 0;
    const double halfWidth = _map->tileSize.width / 2;
    // Counts half cells from the row's own left edge, with odd rows starting half a cell further
    // in. With tiles 100 wide, x = 130 gives half 2 in an even row, the left half of column 1, and
    // half 1 in an odd row, the right half of column 0.
    const int half = floorToInt((isEven ? point.x : point.x - halfWidth) / halfWidth);
    const bool isLeft = half % 2 == 0;
    // Rounds down for negative halves too: a point just left of the map gets half -1 and column
    // -1, not column 0.
    const int column = static_cast<int>(floorDiv(half, 2));

    const double depth = down - row * pitch, edge = tip - kTolerance;
    // With tips of 40 the edge lies at -30. The depth is never negative, so such a point always
    // gets its own row here.
    if (isEven && !isLeft ? depth > edge : depth >= edge) return {column, row};
    const double slope = tip / halfWidth;
    const bool isOwn = isEven == isLeft ? slope * point.x < down : slope * point.x + down >= tip;
    if (isOwn) return {column, row};
    if (isEven) return {isLeft ? column - 1 : column, row - 1};
    return {column + 1, row - 1};
}
