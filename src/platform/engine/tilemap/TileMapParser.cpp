/*
 * Turns the XML of a hexagonal map into a `TileMapData`, or throws at the first thing it cannot
 * accept. The order matters: sizes come first, then tile sets, then layers, because cells are
 * checked against the size and the known tiles, and object places are flipped with the map's
 * height. The steps fill one shared `_map`, which is moved out at the end, so a parser serves for
 * a single map. Tile sets keep the tiles sorted by gid as they are added, which the lookups rely
 * on.
 */
#include <filesystem>
#include <span>

#include <pugixml.hpp>

#include "base/Error.h"
#include "base/Text.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/Transform.h"
#include "platform/engine/tilemap/TileData.h"
#include "platform/engine/tilemap/TileMapData.h"

namespace {

constexpr int kMaxSide = 1000, kMaxTileSide = 4096, kMaxTiles = 20000, kMaxGroupDepth = 16;
constexpr double kMaxPlace = 1e6;

/// Reads one map together with the tile sets beside it.
class TmxParser {
public:
    // Both arguments are kept as references, so they must outlive the parser.
    TmxParser(const std::string& path, const TileMapData::Reader& read) : _path(path), _read(read) {}

    TileMapData parse(std::string_view xml) {
        pugi::xml_document document;
        const pugi::xml_node map = open(document, xml, "map");
        // A missing attribute reads as an empty text and so fails here as well.
        const auto expect = [&](const char* name, std::string_view value) {
            require(map.attribute(name).value() == value, "{}: needs {}=\"{}\"", _path, name, value);
        };
        expect("orientation", "hexagonal");
        expect("staggeraxis", "y");
        expect("staggerindex", "odd");
        require(!map.attribute("infinite").as_bool(), "{}: an infinite map has no size", _path);

        _map.columns = wholeNumber(map, "width", 1, kMaxSide);
        _map.rows = wholeNumber(map, "height", 1, kMaxSide);
        _map.tileSize = {wholeNumber(map, "tilewidth", 1, kMaxTileSide),
                         wholeNumber(map, "tileheight", 1, kMaxTileSide)};
        // A side longer than the tile is high would make `getTipHeight` negative. Zero is allowed
        // and leaves no upright side.
        _map.sideLength = wholeNumber(map, "hexsidelength", 0, int(_map.tileSize.height));
        // Sets come before layers because `readLayer` looks up each gid it meets.
        for (const pugi::xml_node set : map.children("tileset")) readTileSet(set);
        readLayers(map, 0);
        return std::move(_map);
    }

private:
    // The node is only a handle into `document`, so the caller must keep the document alive while
    // it uses the node.
    pugi::xml_node open(pugi::xml_document& document, std::string_view xml, const char* root) const {
        const auto result = document.load_buffer(xml.data(), xml.size(), pugi::parse_default, pugi::encoding_utf8);
        require(bool(result), "{}: {}", _path, result.description());
        const pugi::xml_node node = document.child(root);
        require(node, "{}: no <{}>", _path, root);
        return node;
    }

    // The fallback serves only when the attribute is absent. One that is present but malformed or
    // out of range still throws.
    int wholeNumber(pugi::xml_node node, const char* name, int low, int high, std::optional<int> fallback = {}) const {
        const pugi::xml_attribute attribute = node.attribute(name);
        if (!attribute && fallback) return *fallback;
        const std::optional<int> number = parseInt(attribute.value());
        require(number && *number >= low && *number <= high, "{}: <{}> needs {} from {} to {}", _path, node.name(),
                name, low, high);
        return *number;
    }

    // An absent attribute, or one of an absent element, counts as 0. NaN fails the comparison and
    // is refused along with places that are too far out.
    double place(pugi::xml_node node, const char* name) const {
        const pugi::xml_attribute attribute = node.attribute(name);
        const std::optional<double> number = attribute ? parseNumber(attribute.value()) : 0;
        require(number && std::abs(*number) <= kMaxPlace, "{}: <{}> has a bad {}", _path, node.name(), name);
        return *number;
    }

    static TileMapData::Properties readProperties(pugi::xml_node owner) {
        TileMapData::Properties properties;
        // Without a <properties> element pugixml gives a null node with no children, so the result
        // is empty. When a name occurs twice, the later value stays.
        for (const pugi::xml_node property : owner.child("properties").children("property")) {
            const pugi::xml_attribute value = property.attribute("value");
            // A text of several lines stands inside the element.
            properties[property.attribute("name").value()] = value ? value.value() : property.text().get();
        }
        return properties;
    }

    /// The resource that a file names relative to itself.
    std::string beside(const std::string& file, std::string_view name) const {
        // "maps/a.tmx" naming "../tiles/b.tsx" gives "tiles/b.tsx". Normalising comes before the
        // check, so that a ".." which stays inside the resources is accepted.
        const auto path = (std::filesystem::path(file).parent_path() / name).lexically_normal().generic_string();
        require(!name.empty() && isSafeRelativePath(path), "{}: \"{}\" is no resource", file, name);
        return path;
    }

    // A set stands either in the map or in a file of its own. The first gid comes from the map in
    // both cases, but pictures are resolved against the file that holds the set.
    void readTileSet(pugi::xml_node set) {
        const int firstGid = wholeNumber(set, "firstgid", 1, 1 << 28);
        const char* source = set.attribute("source").value();
        if (*source == 0) return readTiles(set, firstGid, _path);
        const std::string file = beside(_path, source);
        pugi::xml_document document;
        readTiles(open(document, _read(file), "tileset"), firstGid, file);
    }

    void readTiles(pugi::xml_node set, int firstGid, const std::string& file) {
        // Each set must start above every gid before it, which keeps `tiles` sorted across sets.
        // After a last gid of 40, a set may start at 41 but not at 40.
        require(_map.tiles.empty() || firstGid > _map.tiles.back().gid, "{}: gid {} is taken", _path, firstGid);
        // An index, because adding tiles may reallocate the vector and invalidate iterators.
        const std::size_t first = _map.tiles.size();
        if (const pugi::xml_node image = set.child("image"))
            cutTiles(set, firstGid, beside(file, image.attribute("source").value()));
        // The file counts y downwards and the map counts it upwards, hence the minus.
        const Vec2 offset{place(set.child("tileoffset"), "x"), -place(set.child("tileoffset"), "y")};
        for (const pugi::xml_node node : set.children("tile")) {
            const int gid = firstGid + wholeNumber(node, "id", 0, kMaxTiles);
            // Finds the tile that `cutTiles` made, or the place where a new one keeps the order.
            // Inserting may move the vector, so the iterator is taken anew. No gid of this set can
            // land before `first`, because they all exceed those of earlier sets.
            auto tile = std::ranges::lower_bound(_map.tiles, gid, {}, &TileMapData::Tile::gid);
            if (tile == _map.tiles.end() || tile->gid != gid) tile = _map.tiles.insert(tile, {.gid = gid});
            tile->properties = readProperties(node);
            if (const pugi::xml_node image = node.child("image")) {
                // A picture of its own replaces the shared one, and the part is emptied because it
                // was measured on the shared picture.
                tile->picture = beside(file, image.attribute("source").value());
                tile->part = {};
            }
        }
        // Done after the loop, so that inserted tiles get the offset as well as cut ones.
        for (TileMapData::Tile& tile : std::span(_map.tiles).subspan(first)) tile.offset = offset;
        require(_map.tiles.size() <= kMaxTiles, "{}: too many tiles", _path);
    }

    /// Tiles that share one picture.
    void cutTiles(pugi::xml_node set, int firstGid, const std::string& picture) {
        const int width = wholeNumber(set, "tilewidth", 1, kMaxTileSide);
        const int height = wholeNumber(set, "tileheight", 1, kMaxTileSide);
        const int count = wholeNumber(set, "tilecount", 0, kMaxTiles),
                  columns = wholeNumber(set, "columns", 1, kMaxTiles);
        const int spacing = wholeNumber(set, "spacing", 0, kMaxTileSide, 0);
        const int margin = wholeNumber(set, "margin", 0, kMaxTileSide, 0);
        // With 4 columns, tiles of 32 by 32, spacing 2 and margin 1, id 6 is column 2 of row 1,
        // and its corner is (1 + 2 * 34, 1 + 34) = (69, 35). Rising ids keep the vector sorted.
        // The limits above keep these products well inside an int.
        for (int id = 0; id < count; ++id) {
            const int column = id % columns, row = id / columns;
            const Vec2 corner{margin + column * (width + spacing), margin + row * (height + spacing)};
            _map.tiles.push_back({.gid = firstGid + id,
                                  .picture = picture,
                                  .part = {corner.x, corner.y, double(width), double(height)}});
        }
    }

    void readLayers(pugi::xml_node parent, int depth) {
        // Bounds the recursion. The map itself is depth 0, so 15 nested groups pass and the 16th
        // throws.
        require(depth < kMaxGroupDepth, "{}: groups are nested too deeply", _path);
        // Groups are flattened: what they hold joins the same two lists in document order.
        // Elements of other kinds are passed over.
        for (const pugi::xml_node node : parent.children()) {
            const std::string_view kind = node.name();
            if (kind == "layer") _map.layers.push_back(readLayer(node));
            if (kind == "objectgroup") _map.objectGroups.push_back(readObjects(node));
            if (kind == "group") readLayers(node, depth + 1);
        }
    }

    TileMapData::Layer readLayer(pugi::xml_node node) const {
        const pugi::xml_attribute alpha = node.attribute("opacity");
        TileMapData::Layer layer{.name = node.attribute("name").value(),
                                 .cells = readCells(node.child("data")),
                                 .offset = {place(node, "offsetx"), -place(node, "offsety")},
                                 .alpha = alpha ? clampFinite(alpha.as_double(), 0, 1) : 1,
                                 .tint = Color::parse(node.attribute("tintcolor").value()).value_or(Color{}),
                                 .isVisible = node.attribute("visible").as_bool(true)};
        for (const std::uint32_t cell : layer.cells) {
            // The turn flags share the number with the gid: 0x80000005 is tile 5 flipped in x.
            // Once this loop has passed, `findTile` gives a tile for each non-zero gid of the
            // layer.
            const int gid = int(cell & ~TileTurn::kAll);
            require(gid == 0 || _map.findTile(gid), "{}: layer {} has the unknown tile {}", _path, layer.name, gid);
        }
        return layer;
    }

    std::vector<std::uint32_t> readCells(pugi::xml_node data) const {
        const std::string_view encoding = data.attribute("encoding").value();
        const std::size_t count = std::size_t(_map.columns) * std::size_t(_map.rows);
        std::vector<std::uint32_t> cells;
        if (encoding == "base64") {
            const std::string_view compression = data.attribute("compression").value();
            cells = unpackTiles(data.text().get(), compression, count);
        } else if (encoding == "csv") {
            cells = readTileNumbers(data.text().get());
        } else {
            // A <tile> without a gid reads as 0, an empty cell.
            for (const pugi::xml_node tile : data.children("tile")) cells.push_back(tile.attribute("gid").as_uint());
        }
        // Whatever the encoding, a layer leaves here with one number for each cell, so row *
        // columns + column is a valid index for any cell the map contains. A layer without <data>
        // fails here, as the count is at least 1.
        require(cells.size() == count, "{}: a layer has {} cells in place of {}", _path, cells.size(), count);
        return cells;
    }

    TileMapData::ObjectGroup readObjects(pugi::xml_node node) const {
        TileMapData::ObjectGroup group{node.attribute("name").value(), {}};
        // Needs the sizes that `parse` has read already. In a map 200 high, an object at y 30 from
        // the top ends up at 170 from the bottom.
        const double top = _map.getSize().height;
        for (const pugi::xml_node object : node.children("object"))
            group.objects.push_back({object.attribute("name").value(),
                                     {place(object, "x"), top - place(object, "y")},
                                     readProperties(object)});
        return group;
    }

    const std::string& _path;
    const TileMapData::Reader& _read;
    TileMapData _map;
};

}  // namespace

TileMapData TileMapData::parse(std::string_view xml, const std::string& path, const Reader& read) {
    return TmxParser(path, read).parse(xml);
}
