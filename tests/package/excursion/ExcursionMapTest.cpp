/*
 * Checks the map of a siege from the inside out: the path search on small hand-drawn grids, the
 * conversion between cells and points, the map files against the tables, and then the live map and
 * the looks of its objects. The path tests need no game, and the geometry tests need one only with
 * its tables loaded. The tests of the live map enter the city first and then push cell states or
 * drag the map. The terrain keeps some ways open after the state that opened them is gone, so the
 * order of pushes matters there.
 */
#include "base/Ranges.h"
#include "package/excursion/ExcursionFixture.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/hero/HeroTables.h"
#include "platform/engine/tilemap/TileMapData.h"

using namespace ExcursionDefine;
using namespace excursion_test;
using testing::ElementsAre;

namespace {

/// Rows of pointed hexagons in which a "#" cannot be crossed.
struct Hexes {
    // Takes the width from the first row, so there must be at least one row and they must be
    // equally long. Odd rows are shifted by half a cell: {1, 1} lies at (15, -9), between {1, 0}
    // at 10 and {2, 0} at 20.
    explicit Hexes(std::vector<std::string> rows)
        : finder(int(rows.front().size()), int(rows.size()),
                 [](ExcursionGrid grid) { return Vec2(grid.x * 10 + grid.y % 2 * 5, -grid.y * 9); }) {
        for (int y = 0; y < std::ssize(rows); ++y)
            for (int x = 0; x < std::ssize(rows[y]); ++x) finder.setCouldCross({x, y}, rows[y][x] != '#');
    }

    // Writes each cell as column and row without a separator, which stays readable only for single
    // digits. No path gives an empty text.
    std::string way(ExcursionGrid from, ExcursionGrid to, PathFinder::Goal goal = PathFinder::Goal::Open) {
        std::string text;
        for (const ExcursionGrid grid : finder.path(from, to, goal)) text += fmt::format("{}{} ", grid.x, grid.y);
        return text;
    }

    PathFinder finder;
};

}  // namespace

TEST(ExcursionPaths, LeadOverNeighboursAndAroundWalls) {
    Hexes open({"....", "....", "...."});
    EXPECT_EQ(open.way({0, 0}, {0, 0}), "00 ");
    // The way over {1, 1} would be just as long, so this also fixes which of two equal ways is
    // taken. The same goes for the next check, where {1, 0} could replace {1, 1}.
    EXPECT_EQ(open.way({1, 0}, {1, 2}), "10 01 12 ");
    EXPECT_EQ(open.way({0, 1}, {2, 0}), "01 11 20 ");
    EXPECT_EQ(open.way({0, 0}, {4, 0}), "");

    Hexes walled({"..#.", "..#.", "...."});
    EXPECT_EQ(walled.way({1, 0}, {3, 0}), "10 11 22 32 31 30 ");
    // The start may be closed, the goal only for those who ask for it.
    EXPECT_EQ(walled.way({2, 0}, {3, 0}), "20 30 ");
    EXPECT_EQ(walled.way({1, 0}, {2, 0}), "");
    EXPECT_EQ(walled.way({1, 0}, {2, 0}, PathFinder::Goal::Any), "10 20 ");
}

TEST(ExcursionPaths, AreForgottenWhenACellOpensOrCloses) {
    Hexes hexes({"...", "...", "..."});
    EXPECT_EQ(hexes.way({0, 0}, {2, 0}), "00 10 20 ");
    // The same way is asked for before and after each change, so an answer remembered from an
    // earlier search would show up here.
    hexes.finder.setCouldCross({1, 0}, false);
    EXPECT_EQ(hexes.way({0, 0}, {2, 0}), "00 01 11 20 ");
    hexes.finder.setCouldCross({1, 0}, true);
    EXPECT_EQ(hexes.way({0, 0}, {2, 0}), "00 10 20 ");
}

TEST(ExcursionTerrain, FindsTheCellOfAPointByTheRuleOfItsMaps) {
    TestGame game{{.boot = Boot::Loaded}};
    const auto mapOf = [](double height, double side) {
        TileMapData map{.columns = 6, .rows = 6, .tileSize = {200, height}, .sideLength = side};
        map.layers.push_back({.name = "BackgroundLayer", .cells = std::vector<std::uint32_t>(36)});
        return std::make_shared<const TileMapData>(map);
    };
    const ExcursionTerrain low(mapOf(160, 80), 1, {});
    for (const ExcursionGrid grid : std::vector<ExcursionGrid>{{0, 0}, {5, 5}, {3, 2}, {2, 3}})
        EXPECT_EQ(low.convertPixelToTile(low.convertTileToPixel(grid)), grid) << grid.getId();
    // Row 1 is shifted by half a tile, so a point at x 20 lies to the left of its first cell and
    // gets column -1 instead of being pushed into column 0.
    EXPECT_EQ(low.convertPixelToTile({20, low.convertTileToPixel({0, 1}).y}).x, -1);

    // Tips of 100 leave a strip of 30 in which the slants decide, measured from the map's corner.
    const ExcursionTerrain high(mapOf(300, 100), 1, {});
    const double top = high.convertTileToPixel({0, 0}).y + 150;
    // Measures down from the upper edge of the map, which is half a tile above the centre of the
    // first cell. At the same depth of 20, x 10 belongs to {0, 0} and x 30 to {-1, -1}, so a
    // search for the nearest centre cannot replace this rule. A row takes (300 + 100) / 2 = 200,
    // which puts 210 and 229 into the strip of the second row.
    const auto cellAt = [&](double x, double down) { return high.convertPixelToTile({x, top - down}); };
    EXPECT_EQ(cellAt(10, 20), (ExcursionGrid{0, 0}));
    EXPECT_EQ(cellAt(30, 20), (ExcursionGrid{-1, -1}));
    EXPECT_EQ(cellAt(110, 20), (ExcursionGrid{0, 0}));
    EXPECT_EQ(cellAt(110, 30), (ExcursionGrid{0, 0}));
    EXPECT_EQ(cellAt(410, 210), (ExcursionGrid{2, 0}));
    EXPECT_EQ(cellAt(210, 229), (ExcursionGrid{0, 1}));
}

/// What code cannot see: the tables name cells, tiles and show ids of the map files.
TEST(ExcursionTerrain, TheMapsFitTheirCities) {
    TestGame game{{.boot = Boot::Loaded}};
    std::set<ObjectType> types;
    for (const auto city : ConfigManager::getExcursionCfg()) {
        const auto map = TileMapData::load(fmt::format("map_{}.tmx", city.key()));
        ExcursionTerrain terrain(map, city.key(), {});
        const auto isInside = [&](int x, int y) { return terrain.isInside({x, y}); };
        int boxes = 0;
        for (const ExcursionObject& object : terrain.getObjects()) {
            types.insert(object.type);
            boxes += object.type == ObjectType::Box;
            EXPECT_TRUE(!isMonster(object.type) || city->monster_list.contains(object.showId)) << object.showId;
            // Portals number their show ids from 1 while the list counts from 0, so show id 1
            // needs entry 0.
            EXPECT_TRUE(object.type != ObjectType::Portal || tryAt(city->portal_list, object.showId - 1));
        }
        EXPECT_EQ(boxes, std::ssize(city->box_list));
        for (const ExcursionOpeningCfg& opening : city->walk_list) {
            EXPECT_TRUE(terrain.findObject(ExcursionGrid{opening.element_x, opening.element_y}.getId()));
            for (const ExcursionTileCfg& tile : opening.list)
                EXPECT_TRUE(isInside(tile.grid_x, tile.grid_y) && map->findTile(tile.gid)) << tile.getGrid().getId();
        }
        for (const ExcursionGuideCfg& guide : city->guide_list) EXPECT_TRUE(isInside(guide.grid_x, guide.grid_y));
        // The terrain is built without any cell states, so a portal's target has to be walkable
        // from the very start of a siege.
        for (const ExcursionPortalCfg& portal : city->portal_list)
            EXPECT_TRUE(terrain.isWalkable({portal.target_grid_x, portal.target_grid_y})) << city.key();
    }
    EXPECT_EQ(types.size(), 16u);
}

TEST(ExcursionTerrain, FollowsTheStatesOfItsCells) {
    TestGame game;
    besiege(game);
    const ExcursionTerrain& terrain = map()->getTerrain();
    const auto push = [&](ExcursionGrid grid, GridState old, GridState now) {
        game.push(SC_EXCURSION_GRID_INFO{{{{grid.getId(), old, now}}}});
    };
    using enum GridState;
    // A hidden quarter opens for good with what was done once.
    constexpr ExcursionGrid kGuard{6, 7}, kHidden{8, 7}, kHallway{6, 3}, kBridge{7, 3}, kReturning{5, 11}, kGap{7, 11};
    EXPECT_TRUE(terrain.isLock(kHidden) && !terrain.isWalkable(kHidden));
    push(kGuard, Uncomplete, Completed);
    EXPECT_TRUE(terrain.isLock(kHidden));
    // Completing the guard's cell from Uncomplete did not open the quarter, but Doing does. The
    // guard's own cell stays closed, and the return to Uncomplete below does not lock the quarter
    // again.
    push(kGuard, Doing, Doing);
    EXPECT_TRUE(!terrain.isLock(kHidden) && terrain.isWalkable(kHidden) && !terrain.isWalkable(kGuard));
    push(kGuard, Uncomplete, Uncomplete);
    EXPECT_FALSE(terrain.isLock(kHidden));

    // A way is judged by the old state, or by the current one, and stays open either way.
    push(kHallway, Uncomplete, Completed);
    EXPECT_FALSE(terrain.isWalkable(kBridge));
    // The bridge opens only now that Completed is the old state, although the hallway itself is
    // closed again. The gap below works the other way round: Completed as the old state leaves it
    // shut, and Completed as the current one opens it.
    push(kHallway, Completed, Uncomplete);
    EXPECT_TRUE(terrain.isWalkable(kBridge) && !terrain.isWalkable(kHallway));
    push(kReturning, Completed, Uncomplete);
    EXPECT_FALSE(terrain.isWalkable(kGap));
    push(kReturning, Completed, Completed);
    EXPECT_TRUE(terrain.isWalkable(kGap) && terrain.isWalkable(kReturning));
    push(kReturning, Completed, Uncomplete);
    EXPECT_TRUE(terrain.isWalkable(kGap) && !terrain.isWalkable(kReturning));

    // A new siege of the same city begins before closed gates, even if the map is still open.
    push(kGuard, Uncomplete, Uncomplete);
    // Both cells go back to Uncomplete, so no state is left that could open the gates by itself in
    // the new siege.
    push(kReturning, Uncomplete, Uncomplete);
    game.push(SC_EXCURSION_SIEGE{kCity, ExcursionSiege::Enter});
    EXPECT_TRUE(map()->getTerrain().isLock(kHidden) && !map()->getTerrain().isWalkable(kGap));
}

TEST(ExcursionMap, FollowsTheFingerWithinItsBounds) {
    TestGame game;
    besiege(game);
    const Ref<Widget> container = game.find("wt_map");
    const Vec2 before = container->getPosition();
    game.drag({300, 700}, {310, 708});
    game.settle();
    EXPECT_EQ(container->getPosition(), before) << "a tap";

    // The finger covers 100 and the glide adds about 50, hence 150 with some tolerance.
    game.drag({300, 700}, {200, 700});
    game.settle();
    EXPECT_NEAR(container->getPosition().x, before.x - 150, 12) << "it glides on by half";
    // Twelve long drags push far past the corner, so the exact position below proves that the map
    // stops at its bounds. Its right edge then meets the right edge of the screen, at 720.
    for (int i = 0; i < 12; ++i) game.drag({600, 300}, {60, 1000});
    game.settle();
    const Size map = TileMapData::load("map_2.tmx")->getSize();
    EXPECT_EQ(container->getPosition(), Vec2(720 - map.width, 136));
}

TEST(ExcursionMap, ShowsEachObjectAsItsCellIs) {
    TestGame game;
    besiege(game);
    const auto city = ConfigManager::getExcursionCfg(kCity);
    const ExcursionGrid grid{5, 5};
    // Uses a model of its own for each question, so no state leaks from one case into the next.
    // Without a state the cell counts as not reported. "as before" means that no look came back,
    // while an empty text is a look without an asset.
    const auto lookAt = [&](ObjectType type, std::optional<GridState> state, int showId = 1) -> std::string {
        ExcursionModel states;
        if (state) states.parseExcursionGridInfo({{grid.getId(), GridState::Uncomplete, *state}});
        const auto look = getObjectLook({grid, type, showId}, city.get(), states);
        if (!look) return "as before";
        const auto slash = look->asset.rfind('/');
        return slash == std::string::npos ? look->asset : look->asset.substr(slash + 1);
    };
    using enum GridState;
    using enum ObjectType;
    const auto model = ConfigManager::getHeroModelCfg(ConfigManager::getHeroConfig(10503)->model)->res;
    struct Case {
        ObjectType type;
        int showId;
        std::array<std::string, 4> looks;
    };
    const Case cases[]{
        {Monster, 37201, {"as before", model, "object_2_1.png", ""}},
        {RefreshMonster, 37201, {"", model, "", ""}},
        {GuardMonster, 37201, {"", model, "object_2_1.png", ""}},
        {Monster, 5, {"as before", "", "object_2_1.png", ""}},
        {Box, 0, {"object_6.png", "object_6.png", "object_6.png", ""}},
        {Hallway, 0, {"object_7_1.png", "object_7.png", "object_7_1.png", "object_7_1.png"}},
        {Stratagem, 2, {"object_11_2_1.png", "object_11_2.png", "object_11_2_1.png", "object_11_2_1.png"}},
        {Footprint, 1, {"", "object_12_1.png", "", ""}},
        {Effect, 7, {"E7_QM", "E7_QM", "E7_QM", "E7_QM"}},
        {DarkGrid, 0, {"as before", "as before", "as before", "as before"}}};
    for (const auto& [type, showId, looks] : cases) {
        EXPECT_EQ(lookAt(type, {}, showId), looks[0]) << int(type);
        // Entry 0 of the looks is for an unreported cell, and the others are picked by 1 plus the
        // numeric state. The rows of the table therefore depend on the values of the enum.
        for (const GridState state : {Uncomplete, Doing, Completed})
            EXPECT_EQ(lookAt(type, state, showId), looks[1 + int(state)]) << int(type) << " " << int(state);
    }

    // The flames around one monster end with another.
    const ExcursionObject protectedOne{{8, 8}, EffectMonster, 37204};
    // The monster's own cell keeps its default state, so only the protector at {3, 5} can change
    // the result.
    const auto kindWhen = [&](GridState protector) {
        ExcursionModel states;
        states.parseExcursionGridInfo({{protectedOne.getGridId()}, {(ExcursionGrid{3, 5}).getId(), {}, protector}});
        return getObjectLook(protectedOne, city.get(), states)->kind;
    };
    EXPECT_EQ(kindWhen(Uncomplete), ExcursionObjectLook::Kind::ProtectedMonster);
    EXPECT_EQ(kindWhen(Doing), ExcursionObjectLook::Kind::Monster);
}
