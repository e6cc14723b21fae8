/*
 * Tests how a picture path becomes pixels: from a file, or else from the JSON rules under art/.
 * Each test writes its files into the scratch folder, loads through the texture store and looks at
 * sizes or single pixels. Further tests cover measuring and decoding raw bytes, and the freeing of
 * textures and frames that nothing shows.
 */
#include "platform/engine/EngineFixture.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/SpriteFrameCache.h"
#include "platform/engine/art/ArtRules.h"
#include "support/SourceRoot.h"

namespace {

class EnginePicture : public EngineFixture {
protected:
    // The pixel (2, 2) lies inside even the smallest pictures here, which are 4 by 4.
    Color colorOf(std::string_view path) { return TextureStore::get().load(path)->getPixel({2, 2}); }
};

TEST_F(EnginePicture, AFileWinsAndThenTheMostSpecificRule) {
    write("art/svg/box.svg", R"(<svg width="8" height="6"><rect width="8" height="6" fill="#ff0000"/></svg>)");
    write("art/a.json", R"({"icon/**": {"size": [4, 4], "fill": "#000001"},
                            "icon/*.png": {"size": [4, 4], "fill": {"wei": "#000002", "*": "#000003"}}})");
    // The numbered rule counts from its "first" and wraps around in both directions: 3 is two
    // steps on and gives the first colour again, while 0 is one step back and gives the last. In
    // the rule with "like", {1} stands for what the star matched, so the path itself names the new
    // colour.
    write("art/b.json", R"({"icon/#.png": {"size": [4, 4], "fill": ["#000004", "#000005"], "first": 1},
                            "icon/red.png": {"svg": "box", "insets": [1, 2, 3, 2]},
                            "icon/box_*.png": {"like": "icon/red.png", "colors": {"#ff0000": "#{1}"}},
                            "icon/poster.png": {"size": [8, 6], "picture": "icon/box_0000ff.png"}})");
    // The numbered rule matches this path too and would give 0x000004, so the colour shows that
    // the file wins.
    write("icon/9.png", Image::blank(5, 7, Color::hex(0x123456)).encodePng());
    const std::pair<const char*, unsigned> cases[] = {{"icon/a/b.png", 1},
                                                      {"icon/wei.png", 2},
                                                      {"icon/shu.png", 3},
                                                      {"icon/3.png", 4},
                                                      {"icon/0.png", 5},
                                                      {"icon/red.png", 0xff0000},
                                                      {"icon/9.png", 0x123456},
                                                      {"icon/box_00ff00.png", 0x00ff00},
                                                      {"icon/poster.png", 0x0000ff}};
    for (const auto& [path, color] : cases) EXPECT_EQ(colorOf(path), Color::hex(color)) << path;
    EXPECT_EQ(make<Sprite>("icon/9.png")->getContentSize(), Size(5, 7));
    // The rule names no size, so this one comes from the SVG. The insets are taken over from
    // icon/red.png through "like".
    EXPECT_EQ(make<Sprite>("icon/box_00ff00.png")->getContentSize(), Size(8, 6));
    EXPECT_EQ(make<NineSlice>("icon/box_00ff00.png")->getInsets(), Insets(1, 2, 3, 2));

    EXPECT_FALSE(make<Sprite>("other.png")->getTexture());
    expectComplaint("other.png");
}

TEST_F(EnginePicture, ALandscapeKeepsItsShapeOnAShorterPicture) {
    // Green land with a blue sky in its top 100 units, and a red strip that lies to the left of
    // the view box.
    write("art/svg/land.svg", R"(<svg width="720" height="1280"><rect width="720" height="1280" fill="#00ff00"/>
                                 <rect width="720" height="100" fill="#0000ff"/>
                                 <rect x="-120" width="120" height="1280" fill="#ff0000"/></svg>)");
    write("art/a.json", R"({"page.png": {"size": [72, 96], "svg": "land"},
                            "wide.png": {"size": [72, 96], "sides": 12, "svg": "land"},
                            "banner.png": {"size": [72, 48], "svg": "land"}})");
    // At a tenth of its size the land is 128 high and its sky 10. Row 2 is green in a picture 96
    // high, so the top was cut away. Squeezed to 48 the sky still covers 3.75 rows, so row 2 is
    // blue.
    EXPECT_EQ(colorOf("page.png"), Color::hex(0x00ff00)) << "its sky is cropped";
    EXPECT_EQ(colorOf("banner.png"), Color::hex(0x0000ff)) << "it is squeezed";
    // The 120 red units become 12 pixels, the width of the side. Column 2 is therefore red, and
    // column 14 is already in the picture proper.
    EXPECT_EQ(colorOf("wide.png"), Color::hex(0xff0000)) << "it goes on beside the screen";
    EXPECT_EQ(TextureStore::get().load("wide.png")->getPixel({14, 2}), Color::hex(0x00ff00));
}

TEST_F(EnginePicture, ABadRuleNamesItsFileAndPattern) {
    write("art/bad.json", R"({"a.png": {"colour": 1}})");
    // A rule that cannot be read throws out of the load. The rules below can be read but lead
    // nowhere: these loads give null and log one complaint each.
    EXPECT_THAT([] { TextureStore::get().load("a.png"); },
                testing::ThrowsMessage<Error>(testing::HasSubstr("art/bad.json: a.png: unknown field \"colour\"")));

    write("art/bad.json", R"({"a.png": {"like": "a.png"}, "c.png": {"size": [4, 4], "picture": "c.png"},
                              "*.png": {"svg": "{1}"}})");
    EXPECT_FALSE(TextureStore::get().load("a.png"));
    expectComplaint("art/bad.json: a.png: \"like\" goes round");
    EXPECT_FALSE(TextureStore::get().load("c.png"));
    expectComplaint("it shows itself");
    // Asking is silent. A complaint here would make two with the one from the load, and
    // expectComplaint accepts exactly one.
    EXPECT_FALSE(TextureStore::get().exists("b.png"));
    EXPECT_FALSE(TextureStore::get().load("b.png"));
    expectComplaint("there is no art/svg/b.svg");
}

TEST_F(EnginePicture, EveryShippedRuleForAFixedOrNumberedPathGivesAPicture) {
    // Replaces the fixture's empty resource root with the shipped content. The scratch folder now
    // serves for writing.
    context.emplace<FileUtils>(sourceRoot() / "content", root.path());
    for (std::string path : ArtRules::load()->patterns()) {
        // What a star may stand for is not known here, whereas any number will do for a number
        // sign. The path is a copy because it is changed in place.
        if (path.find('*') != path.npos) continue;
        std::ranges::replace(path, '#', '1');
        EXPECT_TRUE(TextureStore::get().load(path)) << path;
    }
}

// Notice pictures come from the web, so the measured size must be a true bound on what decoding takes.
TEST(PictureFormats, NothingDecodesToAnotherSizeThanWasMeasured) {
    using namespace std::string_literals;
    const std::string small = R"(<svg width="2" height="2">)";
    // Each input can be read as two sizes: a 3 by 3 grey map with an SVG tag behind it, a size
    // with a unit, and a tag inside a comment before the real one. Decoding must give the 2 by 2
    // that the first tag says.
    for (const std::string& bytes :
         {"P5 3 3 255\n123456789" + small,  // another format that the library knows
          R"(<svg width="2in" height="2in"></svg>)"s, "<!--" + small + R"(--><svg width="99" height="99"></svg>)"}) {
        const Image image = Image::decode(bytes);
        EXPECT_EQ(Size(image.width, image.height), Size(2, 2)) << bytes;
    }

    std::string png = Image::blank(2, 2).encodePng();
    // Puts another chunk between the signature and the header chunk. Its data lies where width and
    // height are expected, so reading them there without checking the chunk's name would give 1 by
    // 1.
    EXPECT_FALSE(Image::measure(png.insert(8, "\0\0\0\x08junk\0\0\0\1\0\0\0\1...."s)));

    // The frame holds its height, 2, before its width, 3. The s suffix is needed because a plain
    // literal would end at its first zero byte.
    const std::string start = "\xFF\xD8", frame = "\xFF\xC0\0\x07\x08\0\2\0\3"s;
    const std::pair<std::string, std::optional<Size>> jpegs[] = {
        {start + "\xFF\xC4\0\2"s + frame, Size(3, 2)},
        {start + "\xFF\xFF" + frame, Size(3, 2)},                           // padding
        {start + "\xFF\xC9\0\x07\x08\xF0\0\xF0\0"s + frame, std::nullopt},  // a huge frame of a rarer kind
        {start + "\xFF\xD0\0\2"s + frame, std::nullopt}};                   // a marker that has no length
    for (const auto& [jpeg, size] : jpegs) EXPECT_EQ(Image::measure(jpeg), size) << testing::PrintToString(jpeg);
}

TEST(PictureFormats, AThinSvgStretchesWhole) {
    const Image image = Image::fromSvg(
        R"(<svg width="200" height="1"><rect x="150" width="50" height="1" fill="#ff0000"/></svg>)", 8, 64);
    // The red part covers the last quarter, columns 6 and 7. Row 32 is red only if the height is
    // stretched on its own: in proportion the picture would be 0.04 pixels high.
    EXPECT_EQ(image.at(7, 32), Color::hex(0xff0000));
}

TEST_F(EnginePicture, PurgingSparesWhatIsShown) {
    write("ui/plist/hud.png", Image::blank(64, 32).encodePng());
    write("ui/plist/hud.plist", R"({"one": [0, 0, 24, 32], "two": [24, 0, 40, 32, 4, 4, 4, 4]})");
    SpriteFrameCache& frames = SpriteFrameCache::get();
    frames.addSpriteFrames("ui/plist/hud.plist");
    const auto sprite = add<Sprite>("two");
    EXPECT_EQ(sprite->getContentSize(), Size(40, 32));
    for (const bool shown : {true, false}) {
        // Frames go first, then textures. While the sprite shows "two", the sheet stays in memory
        // and "one" stays known with it. After the sprite is destroyed, the second round must free
        // all 64 · 32 · 4 bytes, although the test still holds the sprite.
        frames.removeUnused();
        TextureStore::get().removeUnused();
        EXPECT_EQ(bool(frames.find("one")), shown);
        EXPECT_EQ(TextureStore::get().getMemoryBytes(), shown ? 64u * 32 * 4 : 0u);
        sprite->destroy();
    }
}

}  // namespace
