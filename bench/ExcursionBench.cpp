// The map of an excursion, drawn into the null back end: as large as the screen, and with 60 x 60 cells.

#include "Bench.h"
#include "package/excursion/ExcursionFixture.h"
#include "package/excursion/model/ExcursionModel.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/tilemap/TileMapData.h"
#include "support/ScratchFolder.h"

namespace {

using namespace ExcursionDefine;
using excursion_test::map;

constexpr int kLarge = 60;
/// The columns and rows that a phone shows.
constexpr int kShownColumns = 4, kShownRows = 10;

/// Open ground with something on every eighth cell, monsters among it.
std::string writeMap(int columns, int rows) {
    constexpr std::array kThings{ObjectType::Monster, ObjectType::Box, ObjectType::Hospital, ObjectType::Footprint};
    std::string cells, objects;
    // Serves only to work out where cells lie, so it needs no tiles or layers. Its sizes must
    // agree with those in the map text below, or the objects would fall into the wrong cells.
    const TileMapData measure{
        .columns = columns, .rows = rows, .tileSize = {176, 160}, .sideLength = 86, .tiles = {}, .layers = {}};
    for (int i = 0; i < columns * rows; ++i) {
        cells += i == 0 ? "1" : ",1";
        if (i % 8 != 0) continue;
        const Vec2 point = measure.getCellBox({i % columns, i / columns}).center();
        // Cell 0 holds the player. The others take turns: cell 8 gets a box, 16 a hospital, 24 a
        // footprint and 32 a monster.
        const ObjectType type = i == 0 ? ObjectType::Player : kThings[i / 8 % kThings.size()];
        // The file counts y from the top and getCellBox from the bottom, so y is taken from the
        // map's height.
        objects += fmt::format(R"(<object x="{}" y="{}"><properties><property name="ObjectType" value="{}"/>)"
                               R"(<property name="ShowId" value="{}"/></properties></object>)",
                               point.x, measure.getSize().height - point.y, static_cast<int>(type),
                               type == ObjectType::Monster ? 37201 : 1);
    }
    return fmt::format(R"(<map orientation="hexagonal" width="{0}" height="{1}" tilewidth="176" tileheight="160")"
                       R"( hexsidelength="86" staggeraxis="y" staggerindex="odd">)"
                       R"(<tileset firstgid="1" source="map/excursion.tsx"/>)"
                       R"(<layer name="BackgroundLayer"><data encoding="csv">{2}</data></layer>)"
                       R"(<objectgroup name="ObjectGroup">{3}</objectgroup></map>)",
                       columns, rows, cells, objects);
}

/// A siege of a city with that map, where nothing is done yet.
struct Siege {
    // The order matters: the map must be written and its folder be searched before it can be
    // loaded by name, and the states of its cells are sent before the scene opens.
    explicit Siege(int columns = kLarge, int rows = kLarge) {
        require(writeFile(folder / "map_2.tmx", writeMap(columns, rows)), "no room for a map");
        FileUtils::get().addSearchPath(folder.path());
        // This terrain is read only to learn which cells hold something; each of them but the
        // player's gets a state.
        ExcursionTerrain terrain(TileMapData::load("map_2.tmx"), excursion_test::kCity, {});
        for (const ExcursionObject& object : terrain.getObjects())
            if (object.type != ObjectType::Player) grids.push_back({object.getGridId()});
        game.push(SC_EXCURSION_GRID_INFO{grids});
        ExcursionController::get().openSceneView(excursion_test::kCity);
        game.advance(2);
    }

    // Declared before the game, so that the map file is there for as long as the client lives.
    ScratchFolder folder;
    TestGame game;
    std::vector<ExcursionGridState> grids;
};

// The rows alone choose the map: 60 stands for 60 x 60 cells, anything else for a map of four
// columns.
double frameTime(int rows) {
    Siege siege(rows == kLarge ? kLarge : kShownColumns, rows);
    return timeOf([&] { siege.game.frames(1); });
}

/// From corner to corner, each time anew.
double routeTime() {
    Siege siege;
    // A copy, so that emptying its cache leaves the map's own path finder alone.
    PathFinder paths = map()->getTerrain().getPaths();
    return timeOf([&] {
        // Without this, every call after the first could be answered from the cache.
        paths.clearCachedPaths();
        // Both ends are open ground: they are cell 1 and cell 58 * 60 + 59 = 3539, and things lie
        // only on multiples of 8.
        require(!paths.path({1, 0}, {kLarge - 1, kLarge - 2}).empty(), "there is no way");
    });
}

double updateTime() {
    Siege siege;
    return timeOf([&] {
        // One cell changes back and forth, so no packet equals the one before it. Still the whole
        // list is sent: of 3,600 cells 450 hold something, which leaves 449 without the player.
        siege.grids.front().state =
            siege.grids.front().state == GridState::Completed ? GridState::Uncomplete : GridState::Completed;
        siege.game.push(SC_EXCURSION_GRID_INFO{siege.grids});
    });
}

}  // namespace

BENCH(excursion) {
    const auto [small, large] = timesOf(frameTime, kShownRows, kLarge);
    report("Frame of a map that fits the screen", small, Unit::Us);
    // The large map has 90 times the cells of the small one, 3,600 against 40, but the same number
    // on the screen; the goal holds only if a frame's cost follows what is shown.
    report("  with 60 x 60 cells", large / small, Unit::Times, atMost(1.2));
    report("A way across it", routeTime(), Unit::Ms, under(2));
    report("An update of all its cells", updateTime(), Unit::Ms, under(2));
}
