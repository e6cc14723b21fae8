/*
 * Loads maps through the shared cache and answers where a cell lies and what a gid or name stands
 * for; `findTile` points into `tiles`, so its result lives no longer than the map.
 */
#include "platform/engine/tilemap/TileMapData.h"

#include "base/ContentCache.h"
#include "base/Error.h"
#include "base/Ranges.h"
#include "platform/device/FileUtils.h"

std::shared_ptr<const TileMapData> TileMapData::load(const std::string& path) {
    const FileUtils& files = FileUtils::get();
    const auto file = files.resolve(path);
    require(file, "there is no tile map {}", path);
    return ContentCache::get().load<TileMapData>(*file, [&] {
        return parse(files.read(path), path, [&files](const std::string& beside) { return files.read(beside); });
    });
}

Rect TileMapData::getCellBox(TileCell cell) const {
    const double x = (cell.x + (cell.y % 2 != 0 ? 0.5 : 0)) * tileSize.width;
    // With tiles 100 by 80, sides of 40 and 3 rows, the map is 200 high, so cell (0, 1) starts at
    // x 50, y 200 - 60 - 80 = 60.
    return {x, getSize().height - cell.y * getRowHeight() - tileSize.height, tileSize.width, tileSize.height};
}

const TileMapData::Tile* TileMapData::findTile(int gid) const {
    // A binary search, so `tiles` must stay sorted by gid.
    const auto found = std::ranges::lower_bound(tiles, gid, {}, &Tile::gid);
    return found != tiles.end() && found->gid == gid ? &*found : nullptr;
}

const TileMapData::Layer* TileMapData::findLayer(std::string_view name) const {
    return findBy(layers, &Layer::name, name);
}

const TileMapData::ObjectGroup* TileMapData::findObjects(std::string_view group) const {
    return findBy(objectGroups, &ObjectGroup::name, group);
}
