#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Color.h"
#include "base/Geometry.h"

/// A cell of a tile map: its column and row, counted from the top left.
struct TileCell {
    int x = 0, y = 0;
    bool operator==(const TileCell&) const = default;
};

/// A hexagonal map as its ".tmx" file describes it: pointed tops, and every odd row half a tile to the right. All
/// places are in the map's own pixels, with the origin at its bottom left and y up.
struct TileMapData {
    /// What the editor's user has noted on a tile or an object.
    using Properties = std::map<std::string, std::string, std::less<>>;

    struct Tile {
        /// By which cells name it, from 1.
        int gid = 0;
        std::string picture;
        /// Of the picture, from its top-left corner; empty for all of it.
        Rect part;
        /// Of the drawn tile from its cell's bottom-left corner.
        Vec2 offset;
        Properties properties;
    };
    struct Layer {
        std::string name;
        /// Row by row from the top: a gid with `TileTurn` flags, or 0.
        std::vector<std::uint32_t> cells;
        Vec2 offset;
        double alpha = 1;
        Color tint;
        bool isVisible = true;
    };
    struct Object {
        std::string name;
        Vec2 position;
        Properties properties;
    };
    struct ObjectGroup {
        std::string name;
        std::vector<Object> objects;
    };

    /// Gives the text of a resource. Tile sets may lie in files beside the map's.
    using Reader = std::function<std::string(const std::string& path)>;
    /// Throws an error that begins with the file's name.
    static TileMapData parse(std::string_view xml, const std::string& path, const Reader& read);
    /// The resource of that name, read once.
    static std::shared_ptr<const TileMapData> load(const std::string& path);

    Size getSize() const { return {(columns + 0.5) * tileSize.width, rows * getRowHeight() + getTipHeight()}; }
    double getRowHeight() const { return (tileSize.height + sideLength) / 2; }
    /// Of the slanted part at the top of a hexagon.
    double getTipHeight() const { return (tileSize.height - sideLength) / 2; }
    /// The box around a cell.
    Rect getCellBox(TileCell cell) const;
    bool contains(TileCell cell) const { return cell.x >= 0 && cell.x < columns && cell.y >= 0 && cell.y < rows; }

    /// These three give null when there is none.
    const Tile* findTile(int gid) const;
    const Layer* findLayer(std::string_view name) const;
    const ObjectGroup* findObjects(std::string_view group) const;

    int columns = 0, rows = 0;
    Size tileSize;
    /// Of the upright sides of a hexagon.
    double sideLength = 0;
    /// In the order of their gids.
    std::vector<Tile> tiles;
    /// Bottom to top.
    std::vector<Layer> layers;
    std::vector<ObjectGroup> objectGroups;
};

/// How a cell shows its tile, in the upper bits beside the gid.
namespace TileTurn {

inline constexpr std::uint32_t kFlipX = 1u << 31, kFlipY = 1u << 30, kBy60 = 1u << 29, kBy120 = 1u << 28;
inline constexpr std::uint32_t kAll = kFlipX | kFlipY | kBy60 | kBy120;

}  // namespace TileTurn
