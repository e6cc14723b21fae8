#pragma once

#include "platform/engine/Node.h"
#include "platform/engine/Texture.h"
#include "platform/engine/tilemap/TileMapData.h"

/// One layer of a tile map. Each cell can be given another tile, colour or scale. Cells outside the map are an error.
class TileLayer : public Node {
public:
    using Pictures = std::shared_ptr<const std::vector<SpriteFrame>>;
    /// `pictures` has one for each of the map's tiles.
    TileLayer(std::shared_ptr<const TileMapData> map, const TileMapData::Layer& layer, Pictures pictures);

    /// Null for an empty cell.
    const TileMapData::Tile* getTile(TileCell cell) const;
    /// 0 empties the cell; an unknown gid changes nothing and gives false.
    bool setTile(TileCell cell, int gid);
    void setTileColor(TileCell cell, Color color) { at(cell).color = color; }
    /// About the middle of the cell.
    void setTileScale(TileCell cell, double scale) { at(cell).scale = float(scale); }

protected:
    /// Only what can be seen.
    void draw(DrawList& list, const Paint& paint) override;

private:
    struct Cell {
        /// Its place among the map's tiles; -1 for none.
        int tile = -1;
        std::uint32_t turn = 0;
        Color color;
        float scale = 1;
    };

    const Cell& at(TileCell cell) const;
    Cell& at(TileCell cell) { return const_cast<Cell&>(std::as_const(*this).at(cell)); }
    void drawCell(DrawList& list, const Paint& paint, const Cell& cell, Vec2 corner) const;

    std::shared_ptr<const TileMapData> _map;
    Pictures _pictures;
    std::vector<Cell> _cells;
    /// How far the pictures reach around the bottom-left corner of their cell.
    Rect _reach;
};

/// Shows a tile map, whose layers are its children. Its origin is the map's bottom left.
class TileMap : public Node {
public:
    /// A resource, such as "map_1.tmx".
    explicit TileMap(const std::string& path) : TileMap(TileMapData::load(path)) {}
    explicit TileMap(std::shared_ptr<const TileMapData> data);

    const TileMapData& data() const { return *_data; }
    /// Null when there is none. To drop a layer, remove it like any node.
    Ref<TileLayer> getLayer(std::string_view name) const { return getChildByName(name).as<TileLayer>(); }

private:
    std::shared_ptr<const TileMapData> _data;
};
