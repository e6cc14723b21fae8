#include "platform/engine/EngineFixture.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/SpriteFrameCache.h"
#include "platform/engine/art/ArtRules.h"
#include "support/SourceRoot.h"

namespace {

class EnginePicture : public EngineFixture {
protected:
    Color colorOf(std::string_view path) { return TextureStore::get().load(path)->getPixel({2, 2}); }
};

TEST_F(EnginePicture, AFileWinsAndThenTheMostSpecificRule) {
    write("art/svg/box.svg", R"(<svg width="8" height="6"><rect width="8" height="6" fill="#ff0000"/></svg>)");
    write("art/a.json", R"({"icon/**": {"size": [4, 4], "fill": "#000001"},
                            "icon/*.png": {"size": [4, 4], "fill": {"wei": "#000002", "*": "#000003"}}})");
    write("art/b.json", R"({"icon/#.png": {"size": [4, 4], "fill": ["#000004", "#000005"], "first": 1},
                            "icon/red.png": {"svg": "box", "insets": [1, 2, 3, 2]},
                            "icon/box_*.png": {"like": "icon/red.png", "colors": {"#ff0000": "#{1}"}}})");
    write("icon/9.png", Image::blank(5, 7, Color::hex(0x123456)).encodePng());
    const std::pair<const char*, unsigned> cases[] = {
        {"icon/a/b.png", 1}, {"icon/wei.png", 2},        {"icon/shu.png", 3},      {"icon/3.png", 4},
        {"icon/0.png", 5},   {"icon/red.png", 0xff0000}, {"icon/9.png", 0x123456}, {"icon/box_00ff00.png", 0x00ff00}};
    for (const auto& [path, color] : cases) EXPECT_EQ(colorOf(path), Color::hex(color)) << path;
    EXPECT_EQ(make<Sprite>("icon/9.png")->getContentSize(), Size(5, 7));
    EXPECT_EQ(make<Sprite>("icon/box_00ff00.png")->getContentSize(), Size(8, 6));
    EXPECT_EQ(make<NineSlice>("icon/box_00ff00.png")->getInsets(), Insets(1, 2, 3, 2));

    EXPECT_FALSE(make<Sprite>("other.png")->getTexture());
    expectComplaint("other.png");
}

TEST_F(EnginePicture, ABadRuleNamesItsFileAndPattern) {
    write("art/bad.json", R"({"a.png": {"colour": 1}})");
    EXPECT_THAT([] { TextureStore::get().load("a.png"); },
                testing::ThrowsMessage<Error>(testing::HasSubstr("art/bad.json: a.png: unknown field \"colour\"")));

    write("art/bad.json", R"({"a.png": {"like": "a.png"}, "*.png": {"svg": "{1}"}})");
    EXPECT_FALSE(TextureStore::get().load("a.png"));
    expectComplaint("art/bad.json: a.png: \"like\" goes round");
    EXPECT_FALSE(TextureStore::get().exists("b.png"));
    EXPECT_FALSE(TextureStore::get().load("b.png"));
    expectComplaint("there is no art/svg/b.svg");
}

TEST_F(EnginePicture, EveryShippedRuleForAFixedOrNumberedPathGivesAPicture) {
    context.emplace<FileUtils>(sourceRoot() / "content", root.path());
    for (std::string path : ArtRules::load()->patterns()) {
        if (path.find('*') != path.npos) continue;
        std::ranges::replace(path, '#', '1');
        EXPECT_TRUE(TextureStore::get().load(path)) << path;
    }
}

TEST_F(EnginePicture, PurgingSparesWhatIsShown) {
    write("ui/plist/hud.png", Image::blank(64, 32).encodePng());
    write("ui/plist/hud.plist", R"({"one": [0, 0, 24, 32], "two": [24, 0, 40, 32, 4, 4, 4, 4]})");
    SpriteFrameCache& frames = SpriteFrameCache::get();
    frames.addSpriteFrames("ui/plist/hud.plist");
    const auto sprite = add<Sprite>("two");
    EXPECT_EQ(sprite->getContentSize(), Size(40, 32));
    for (const bool shown : {true, false}) {
        frames.removeUnused();
        TextureStore::get().removeUnused();
        EXPECT_EQ(bool(frames.find("one")), shown);
        EXPECT_EQ(TextureStore::get().getMemoryBytes(), shown ? 64u * 32 * 4 : 0u);
        sprite->destroy();
    }
}

}  // namespace
