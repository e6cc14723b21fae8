/*
 * Shows a tile map as a node with one child for each layer. TileMap loads the pictures once and
 * shares them, along with the map's data, among its TileLayers. Each layer copies its cells into a
 * form of its own, where a tile is an index that serves both the map's tiles and the pictures.
 * Changes to a cell touch only that copy, and draw reads it to paint the rows and columns in view.
 */
#include "platform/engine/tilemap/TileMap.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "platform/engine/DrawList.h"
#include "platform/engine/TextureStore.h"

namespace {

// Gives one picture for each tile, in the same order, since cells use one index for both. A
// texture that several tiles share is loaded once. The keys are views of the map's own strings,
// which outlast this call.
TileLayer::Pictures loadPictures(const TileMapData& map) {
    std::map<std::string_view, Ref<Texture>> textures;
    std::vector<SpriteFrame> pictures;
    for (const TileMapData::Tile& tile : map.tiles) {
        const auto [entry, isNew] = textures.try_emplace(tile.picture);
        if (isNew) entry->second = TextureStore::get().load(tile.picture);
        const Ref<Texture>& texture = entry->second;
        // A part with no width stands for the whole picture.
        pictures.push_back(tile.part.width > 0 ? SpriteFrame(texture, tile.part) : SpriteFrame(texture));
    }
    return std::make_shared<const std::vector<SpriteFrame>>(std::move(pictures));
}

/// The box around all of a map's tiles, were they in one cell.
Rect reachOf(const TileMapData& map, const std::vector<SpriteFrame>& pictures) {
    // Starts from the cell itself and only grows: in cells of 64 by 32, a picture 96 high with no
    // offset makes the reach 96 high.
    Vec2 low{0, 0}, high{map.tileSize.width, map.tileSize.height};
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        const Vec2 corner = map.tiles[i].offset;
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x + pictures[i].rect.width),
                std::max(high.y, corner.y + pictures[i].rect.height)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace

// The reach is worked out from the map and the pictures, so those two members must stay declared
// before it.
TileLayer::TileLayer(std::shared_ptr<const TileMapData> map, const TileMapData::Layer& layer, Pictures pictures)
    : _map(std::move(map)),
      _pictures(std::move(pictures)),
      _cells(layer.cells.size()),
      _reach(reachOf(*_map, *_pictures)) {
    setName(layer.name);
    setAnchorPoint({0, 0});
    setPosition(layer.offset);
    setAlpha(layer.alpha);
    setColor(layer.tint);
    setVisible(layer.isVisible);
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        // The high-level number holds the turn in bits of its own, which must go before the
        // lookup. A number with no tile leaves the cell empty.
        const TileMapData::Tile* tile = _map->findTile(int(layer.cells[i] & ~TileTurn::kAll));
        if (tile) _cells[i] = {int(tile - _map->tiles.data()), layer.cells[i] & TileTurn::kAll};
    }
}

const TileLayer::Cell& TileLayer::at(TileCell cell) const {
    // Without this check, a column past the edge would quietly reach into the next row.
    require(_map->contains(cell), "cell {}, {} is outside the map", cell.x, cell.y);
    return _cells[std::size_t(cell.y) * std::size_t(_map->columns) + std::size_t(cell.x)];
}

const TileMapData::Tile* TileLayer::getTile(TileCell cell) const {
    return tryAt(_map->tiles, at(cell).tile);
}

// The new tile stands unturned, but the cell keeps its colour and scale, even when emptied.
bool TileLayer::setTile(TileCell cell, int gid) {
    const TileMapData::Tile* tile = _map->findTile(gid);
    if (!tile && gid != 0) return false;
    at(cell).tile = tile ? int(tile - _map->tiles.data()) : -1;
    at(cell).turn = 0;
    return true;
}

void TileLayer::draw(DrawList& list, const Paint& paint) {
    const Rect seen = list.getVisiblePart(paint);
    const double pitch = _map->getRowHeight(), width = _map->tileSize.width;
    const Vec2 first = _map->getCellBox({0, 0}).origin();
    // Row 0 is at the top and y falls by the pitch with each row. With the first row at 288, a
    // pitch and reach of 32 and a view from 100 to 200, this gives rows 2 to 6. The reach brings
    // in rows whose own cells are out of view but whose pictures are not.
    const int firstRow = std::max(0, floorToInt((first.y + _reach.y - seen.top()) / pitch));
    const int endRow = std::min(_map->rows, ceilToInt((first.y + _reach.top() - seen.y) / pitch));
    for (int row = firstRow; row < endRow; ++row) {
        // Asked for anew in each row, so that a row may start at an x of its own.
        const Vec2 start = _map->getCellBox({0, row}).origin();
        const int firstColumn = std::max(0, floorToInt((seen.x - _reach.right() - start.x) / width));
        const int endColumn = std::min(_map->columns, ceilToInt((seen.right() - _reach.x - start.x) / width));
        const Cell* cells = &_cells[std::size_t(row) * std::size_t(_map->columns)];
        for (int column = firstColumn; column < endColumn; ++column)
            if (cells[column].tile >= 0) drawCell(list, paint, cells[column], {start.x + column * width, start.y});
    }
}

void TileLayer::drawCell(DrawList& list, const Paint& paint, const Cell& cell, Vec2 corner) const {
    const SpriteFrame& picture = (*_pictures)[std::size_t(cell.tile)];
    const Vec2 offset = _map->tiles[std::size_t(cell.tile)].offset;
    const Paint tinted = paint.tinted(cell.color);
    // Plain cells need no transform of their own and are placed by their corner.
    if (cell.turn == 0 && cell.scale == 1)
        return list.drawImage(tinted, picture,
                              {corner.x + offset.x, corner.y + offset.y, picture.rect.width, picture.rect.height});

    // Turns and scales go about the cell's middle, so the origin moves there and the picture back
    // by as much: in a cell of 64 by 64 with no offset, it starts at -32, -32.
    const Vec2 center = _map->tileSize.center();
    const auto has = [&cell](std::uint32_t turn) { return (cell.turn & turn) != 0; };
    // The two add up, so both together make 180 degrees. A flip is a negative scale on its axis.
    const double degrees = (has(TileTurn::kBy60) ? 60 : 0) + (has(TileTurn::kBy120) ? 120 : 0);
    const Vec2 scale{has(TileTurn::kFlipX) ? -cell.scale : cell.scale,
                     has(TileTurn::kFlipY) ? -cell.scale : cell.scale};
    list.drawImage(tinted.transformed(Transform::of(corner + center, degrees, scale)), picture,
                   {offset.x - center.x, offset.y - center.y, picture.rect.width, picture.rect.height});
}

TileMap::TileMap(std::shared_ptr<const TileMapData> data) : _data(std::move(data)) {
    setAnchorPoint({0, 0});
    setContentSize(_data->getSize());
    const TileLayer::Pictures pictures = loadPictures(*_data);
    // Children are added in the order of the data, and all hold the same pictures.
    for (const TileMapData::Layer& layer : _data->layers) addChild(make<TileLayer>(_data, layer, pictures));
}
