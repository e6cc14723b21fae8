/*
 * Checks how a hexagonal map is parsed, placed and drawn. A fixture puts one tile set and a plain
 * red picture in place, and mapWith fills cells into a shared map text, which the tests either
 * parse directly or write to a file and load as a TileMap. Drawing is judged in two ways: by the
 * number of quads a visit leaves in a draw list, and by the pixels of a captured software frame.
 */
#include "base/Text.h"
#include "platform/engine/DrawList.h"
#include "platform/engine/EngineFixture.h"
#include "platform/engine/tilemap/TileMap.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The picture size follows from the other numbers: two columns of 10 with a gap of 2 make 22, two
// rows of 12 with the same gap make 26. Change one and the fixture's blank picture must change
// too.
constexpr auto kTileSet = R"(
<tileset name="ground" tilewidth="10" tileheight="12" spacing="2" tilecount="4" columns="2">
 <tileoffset x="-1" y="2"/>
 <image source="ground.png" width="22" height="26"/>
 <tile id="1"><properties><property name="Collision" type="int" value="0"/></properties></tile>
</tileset>)";

/// Two columns and two rows. "$" stands for the cells.
constexpr auto kMap = R"(<?xml version="1.0" encoding="UTF-8"?>
<map version="1.10" orientation="hexagonal" renderorder="right-down" width="2" height="2" tilewidth="10" tileheight="12"
     infinite="0" hexsidelength="6" staggeraxis="y" staggerindex="odd">
 <tileset firstgid="1" source="sets/ground.tsx"/>
 <group name="all"><layer name="Ground" width="2" height="2" opacity="0.5">$</layer></group>
 <objectgroup name="Things">
  <object id="1" name="door" x="10" y="15"><properties><property name="ShowId" value="7"/></properties><point/></object>
 </objectgroup>
</map>)";

// The text in place of "$" must be a whole data element, not just the numbers, since each caller
// picks its own encoding.
std::string mapWith(std::string_view cells) {
    return replaceAll(kMap, "$", cells);
}

// The picture lies beside the tile set in sets/, because the tile set names it relative to itself
// while the map names the tile set relative to the map.
struct TileMapTest : EngineFixture {
    TileMapTest() : EngineFixture({.backend = Backend::Software, .frameSize = {100, 100}}) {
        write("sets/ground.tsx", kTileSet);
        write("sets/ground.png", Image::blank(22, 26, Color::hex(0xff0000)).encodePng());
    }

    // Visits the node with a fresh list, so the count covers this node's subtree alone and owes
    // nothing to earlier frames. The cast is there because visit is not a const method.
    std::size_t countDrawn(const Node& node, Size screen = {100, 100}) {
        DrawList list;
        list.reset(screen, true);
        const_cast<Node&>(node).visit(list, {});
        return list.quads().size();
    }
};

TEST_F(TileMapTest, ReadsEveryFormOfCells) {
    // All six forms hold the same four cells. 2147483650 is 0x80000000 + 2: the top bit marks a
    // mirrored tile and the rest is the tile number, hence 2 | kFlipX below.
    const char* const forms[]{
        "<data><tile gid=\"1\"/><tile gid=\"2\"/><tile/><tile gid=\"2147483650\"/></data>",
        "<data encoding=\"csv\">\n1,2,\n0,2147483650\n</data>",
        "<data encoding=\"base64\">\n AQAAAAIAAAAAAAAAAgAAgA== </data>",
        "<data encoding=\"base64\" compression=\"zlib\">eJxjZGBgYGKAACDdAAAAwACG</data>",
        "<data encoding=\"base64\" compression=\"gzip\">H4sIAAAAAAACA2NkYGBgYoAAIN0AAPAPWekQAAAA</data>",
        "<data encoding=\"base64\" compression=\"zstd\">KLUv/SQQgQAAAQAAAAIAAAAAAAAAAgAAgFHAsUY=</data>"};
    for (const char* form : forms) {
        const TileMapData map = TileMapData::parse(
            mapWith(form), "map.tmx", [&](const std::string& file) { return FileUtils::get().read(file); });
        EXPECT_THAT(map.findLayer("Ground")->cells, ElementsAre(1, 2, 0, 2 | TileTurn::kFlipX)) << form;
    }
}

TEST_F(TileMapTest, TellsPlacesAndProperties) {
    write("map.tmx", mapWith("<data encoding=\"csv\">1,2,0,2</data>"));
    const auto map = add<TileMap>("map.tmx");
    // Odd rows shift right by half a tile, so the width is 2 * 10 + 5 = 25. Rows are (12 + 6) / 2
    // = 9 apart, so the height is 9 + 12 = 21.
    EXPECT_EQ(map->getContentSize(), Size(25, 21));
    // Boxes count y upwards from the bottom while rows count downwards: row 0 starts at 21 - 12 =
    // 9 and row 1 at 0. Cell {1, 1} also has the shift of 5.
    EXPECT_EQ(map->data().getCellBox({1, 0}), (Rect{10, 9, 10, 12}));
    EXPECT_EQ(map->data().getCellBox({1, 1}), (Rect{15, 0, 10, 12}));
    const TileMapData::Object& door = map->data().findObjects("Things")->objects.at(0);
    // The file measures y from the top, so 15 becomes 21 - 15 = 6.
    EXPECT_EQ(door.position, Vec2(10, 6));
    EXPECT_EQ(door.properties.at("ShowId"), "7");

    const auto ground = map->getLayer("Ground");
    EXPECT_EQ(ground->getTile({1, 0})->properties.at("Collision"), "0");
    EXPECT_EQ(ground->getTile({0, 1}), nullptr);
    EXPECT_TRUE(ground->setTile({0, 1}, 2));
    // An unknown tile number is refused by the return value and leaves the cell as it was, whereas
    // a cell outside the map, such as column 2 of 2, throws.
    EXPECT_FALSE(ground->setTile({0, 1}, 99));
    EXPECT_EQ(ground->getTile({0, 1})->gid, 2);
    EXPECT_THROW(ground->setTile({2, 0}, 1), Error);
    EXPECT_FALSE(map->getLayer("Roof") || map->data().findObjects("Roof"));
}

TEST_F(TileMapTest, TintsScalesAndDropsWhatItDraws) {
    write("map.tmx", mapWith("<data encoding=\"csv\">1,2,0,2147483650</data>"));
    const auto map = add<TileMap>("map.tmx");
    const auto ground = map->getLayer("Ground");
    // The map gives this layer an opacity of 0.5; full alpha lets the colours below be compared
    // exactly.
    ground->setAlpha(1);
    // Captured rows run from the top, so 99 - y lets the tests give y from the bottom in a frame
    // 100 high.
    const auto pixel = [&](int x, int y) { return director.capture().at(x, 99 - y); };
    EXPECT_EQ(countDrawn(*map), 3u);
    // The tile set moves its tiles left and down.
    EXPECT_EQ(pixel(0, 15), Color::hex(0xff0000));
    // The tint multiplies the picture: red 0xff times 0x80 gives 0x80, while green and blue stay
    // 0.
    ground->setTileColor({0, 0}, Color::hex(0x804040));
    EXPECT_EQ(pixel(4, 15), Color::hex(0x800000));
    // At a fifth of its size the tile no longer reaches column 0 but still covers (5, 15), the
    // middle of its cell box {0, 9, 10, 12}.
    ground->setTileScale({0, 0}, 0.2);
    EXPECT_EQ(pixel(0, 15), Color::hex(0x000000));
    EXPECT_EQ(pixel(5, 15), Color::hex(0x800000));
    ground->removeSelf();
    EXPECT_FALSE(map->getLayer("Ground"));
    EXPECT_EQ(countDrawn(*map), 0u);
}

TEST_F(TileMapTest, DrawsOnlyWhatIsInView) {
    std::string cells = "1";
    for (int i = 1; i < 50 * 50; ++i) cells += ",1";
    std::string xml = mapWith("<data encoding=\"csv\">" + cells + "</data>");
    // Enlarges both the map and its layer, which must agree with the 2500 cells. The tile sizes
    // have other values and so stay as they are.
    for (const auto side : {"width=\"2\"", "height=\"2\""}) xml = replaceAll(xml, side, replaceAll(side, "2", "50"));
    write("map.tmx", xml);
    const auto map = add<TileMap>("map.tmx");
    // The map is 505 wide and 49 * 9 + 12 = 453 high, so a screen of 600 x 600 holds all of it.
    EXPECT_EQ(countDrawn(*map, {600, 600}), 2500u);
    map->getLayer("Ground")->setAlpha(1);
    map->setPosition(-200, -200);
    const Image middle = director.capture();
    // The shifted map covers the whole frame, so one colour everywhere means that no tile at an
    // edge was left out. Rows overlap by 3, which at half opacity would show as stripes.
    EXPECT_THAT(middle.pixels, testing::Each(middle.at(50, 50)));
    // About 10 columns and 11 rows meet the view; 200 leaves room for tiles cut by its edges.
    EXPECT_LT(countDrawn(*map), 200u);
}

TEST_F(TileMapTest, ABadFileSaysWhatIsWrong) {
    // The declared return type copies the message into a string while the caught error is still
    // alive.
    const auto complaintOf = [&](const std::string& xml) -> std::string {
        try {
            TileMapData::parse(xml, "map.tmx", [&](const std::string& file) { return FileUtils::get().read(file); });
        } catch (const Error& error) {
            return error.what();
        }
        return "";
    };
    const std::string good = mapWith("<data encoding=\"csv\">1,2,0,2</data>");
    // The unchanged map must pass first, so that each complaint below can only come from its one
    // replacement.
    EXPECT_EQ(complaintOf(good), "");
    for (const auto& [part, replacement, complaint] : std::vector<std::array<const char*, 3>>{
             {"hexagonal", "isometric", "map.tmx: needs orientation=\"hexagonal\""},
             {"staggerindex=\"odd\"", "staggerindex=\"even\"", "staggerindex"},
             {"infinite=\"0\"", "infinite=\"1\"", "infinite"},
             {"hexsidelength=\"6\"", "hexsidelength=\"13\"", "hexsidelength from 0 to 12"},
             {"1,2,0,2", "1,2,0", "3 cells in place of 4"},
             {"1,2,0,2", "1,2,x,2", "0 cells in place of 4"},
             {"1,2,0,2", "1,2,0,9", "unknown tile 9"},
             {"sets/ground.tsx", "../ground.tsx", "no resource"},
             {"</map>", "", "map.tmx: "}})
        EXPECT_THAT(complaintOf(replaceAll(good, part, replacement)), HasSubstr(complaint));
}

}  // namespace
