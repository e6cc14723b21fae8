// A client that draws every frame never waits long for a picture or a glyph.

#include <future>
#include <thread>

#include "platform/engine/EngineFixture.h"
#include "platform/engine/LoaderPool.h"
#include "platform/engine/Renderer.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/TextNode.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/art/ArtRules.h"
#include "platform/engine/text/GlyphAtlas.h"

namespace {

using namespace std::chrono_literals;

// The colour of a pixel tells what was drawn: nothing, the sketch or the fine picture.
constexpr Color kGround = Color::hex(0x000000), kCoarse = Color::hex(0x0000ff), kFine = Color::hex(0x00ff00);

/// Its fine form is not made before the test allows it, or gives up.
struct HeldPicture : PictureSource {
    Image render(double density) const override {
        // A density below 1 asks for the sketch, which is made at once and not counted.
        if (density >= 1) {
            // Making it on the game thread adds 100, so a count of exactly 1 proves both that it
            // was made once and that a loader thread did it.
            timesMade += std::this_thread::get_id() == gameThread ? kOnGameThread : 1;
            allowed.wait_for(20s);
        }
        return Image::blank(int(size.width * density), int(size.height * density), density < 1 ? kCoarse : kFine);
    }

    static constexpr int kOnGameThread = 100;
    std::shared_future<void> allowed;
    // Taken when the object is made, so a held picture must be created on the game thread.
    std::thread::id gameThread = std::this_thread::get_id();
    // Atomic because loader threads add to it while the test may read it, and mutable because
    // render is const.
    mutable std::atomic<int> timesMade = 0;
};

class Streaming : public EngineFixture {
protected:
    Streaming() : EngineFixture({.backend = Backend::Dry}) {}

    Ref<Texture> heldPicture(double side, bool isScalable) {
        source = std::make_shared<HeldPicture>();
        source->size = {side, side};
        source->isScalable = isScalable;
        source->allowed = _allowed;
        return make<Texture>("held", source);
    }

    /// Draws one frame of that picture alone, and tells whether it was complete and what it showed.
    std::pair<bool, Color> frameOf(const Ref<Texture>& texture, ShaderEffect effect = ShaderEffect::None,
                                   std::chrono::milliseconds time = 2ms) {
        DrawList list;
        list.reset({8, 8}, true);
        // As a stencil the picture only clips. The colour read back is then that of the rectangle,
        // and shows whether the mask was there.
        if (asStencil) list.beginStencil();
        list.drawImage({.effect = effect}, texture, {0, 0, 8, 8});
        if (asStencil) {
            list.beginMasked(false);
            list.fillRect({.color = kFine}, {0, 0, 8, 8});
            list.endMasked();
        }
        // Streaming comes before rendering: it has until the deadline to bring pictures in, and
        // the renderer then draws with what there is.
        const bool isComplete = _renderer.streamPictures(list, Deadline::in(time));
        _renderer.render(list, {8, 8}, kGround);
        return {isComplete, _renderer.readPixels().at(4, 7)};
    }

    Color finalColorOf(const Ref<Texture>& texture, ShaderEffect effect = ShaderEffect::None) {
        // Draws again and again until a frame is complete. If that takes more than 20 seconds, the
        // ground colour comes back and the caller's comparison fails.
        for (const Deadline patience = Deadline::in(20s); !patience.hasPassed(); std::this_thread::sleep_for(1ms))
            if (const auto [isComplete, color] = frameOf(texture, effect); isComplete) return color;
        return kGround;
    }

    /// A frame whose time is spent before it is drawn; gives how long the drawing took.
    std::chrono::nanoseconds lateFrame() {
        director.markFrameStart();
        // Sleeping after the start mark uses up the frame's time before any drawing begins.
        std::this_thread::sleep_for(5ms);
        const auto start = std::chrono::steady_clock::now();
        director.draw();
        return std::chrono::steady_clock::now() - start;
    }

    // If a test ends without setting it, destroying the promise also ends the wait of the loader
    // threads. That happens before the fixture's context goes, because members of the derived
    // class are destroyed first.
    std::promise<void> allow;
    /// Of the last held picture.
    std::shared_ptr<HeldPicture> source;
    bool asStencil = false;

private:
    // A future can be taken from a promise only once, so the shared one is kept here and copied
    // into each picture. It must stay below allow, from which it is initialised.
    std::shared_future<void> _allowed = allow.get_future();
    Renderer _renderer{nullptr};
};

TEST_F(Streaming, ALatePictureIsLeftOutUnlessItIsLarge) {
    const Ref<Texture> icon = heldPicture(64, true), backdrop = heldPicture(600, true);
    // Nothing has been allowed yet, so neither picture can be complete. The small one is missing
    // from the frame, while the large one shows its sketch.
    EXPECT_EQ(frameOf(icon), std::pair(false, kGround));
    EXPECT_EQ(frameOf(backdrop), std::pair(false, kCoarse));
    allow.set_value();
    EXPECT_EQ(finalColorOf(icon), kFine);
    EXPECT_EQ(finalColorOf(backdrop), kFine);
    EXPECT_EQ(frameOf(heldPicture(600, false)), std::pair(true, kFine)) << "one without a sketch is waited for";
    // Green weighs 0.587 in the grey value, and 0.587 · 255 is 149, or 0x95. The pixels were
    // dropped after the coloured form was done, so the picture has to be made again.
    EXPECT_EQ(finalColorOf(backdrop, ShaderEffect::Gray), Color::hex(0x959595)) << "from pixels that were let go";
}

TEST_F(Streaming, APictureThatTurnsGreyInALateFrameKeepsItsColoursMeanwhile) {
    allow.set_value();
    for (const double side : {64, 600}) {
        const Ref<Texture> picture = heldPicture(side, true);
        ASSERT_EQ(finalColorOf(picture), kFine);
        // With no time at all the grey form cannot be ready. The frame counts as incomplete but
        // shows the coloured form, for small and large pictures alike.
        EXPECT_EQ(frameOf(picture, ShaderEffect::Gray, 0ms), std::pair(false, kFine)) << side;
    }
}

TEST_F(Streaming, SilhouettesOfALargePictureAreMadeOnTheLoaderThreadsToo) {
    allow.set_value();
    EXPECT_NE(finalColorOf(heldPicture(600, true), ShaderEffect::Highlight), kFine);
    // The plain form and the silhouette come from the same pixels. Making them one after the other
    // would count 2, and on the game thread at least 100.
    EXPECT_EQ(source->timesMade, 1) << "one making serves both forms";

    const Ref<Texture> sheet = heldPicture(600, false);
    // Without a sketch there is nothing to show meanwhile, so the pixels are waited for before the
    // first drawing.
    sheet->awaitImage(Deadline::in(20s));
    ASSERT_EQ(finalColorOf(sheet), kFine);
    EXPECT_NE(finalColorOf(sheet, ShaderEffect::Highlight), kFine);
    EXPECT_EQ(source->timesMade, 2) << "from pixels that were let go";

    asStencil = true;
    const Ref<Texture> shape = heldPicture(600, true);
    // The green here is the masked rectangle, not the fine picture: it shows that something
    // already clips in the first frame.
    EXPECT_EQ(frameOf(shape).second, kFine) << "the sketch clips meanwhile";
    EXPECT_EQ(finalColorOf(shape), kFine);
    EXPECT_EQ(source->timesMade, 1);
}

TEST_F(Streaming, ALargeFileIsBegunAsSoonAsItIsLoaded) {
    write("large.png", Image::blank(600, 600, kFine).encodePng());
    const Ref<Texture> large = TextureStore::get().load("large.png");
    // No frame has been drawn, so the one pending job can only come from the load itself.
    EXPECT_EQ(LoaderPool::get().countPending(), 1);
}

TEST_F(Streaming, AFilesBytesTellItsFormatAndNotItsName) {
    write("pixels.svg", Image::blank(4, 4, kFine).encodePng());
    write("shapes.png", R"(<svg width="600" height="600"><rect width="600" height="600" fill="#00ff00"/></svg>)");
    TextureStore& store = TextureStore::get();
    for (const char* path : {"pixels.svg", "shapes.png"}) EXPECT_EQ(finalColorOf(store.load(path)), kFine) << path;
    // A sketch needs a source that can be drawn at a lower density, so the file was recognised as
    // an SVG in spite of its name.
    EXPECT_TRUE(store.load("shapes.png")->getSketch());
}

TEST_F(Streaming, AMachineOnWhichEveryFrameIsLateStillGetsItsGlyphsAndPictures) {
    struct SlowNode : Node {
        void draw(DrawList&, const Paint&) override { std::this_thread::sleep_for(5ms); }
    };
    // Uses up the frame's time during the drawing itself, on top of the late start of lateFrame.
    add<SlowNode>();
    for (const double size : {20, 30, 40}) add<TextNode>("A", TextStyle{.fontSize = size})->setPosition(100, 100);
    // One letter in three sizes needs three glyphs. Although each frame is late, three frames must
    // be enough to make them all.
    for (int frames = 0; frames < 3; ++frames) lateFrame();
    EXPECT_TRUE(director.isFrameComplete());

    // The new scene leaves the slow node behind, so from here on the time measured is that spent
    // waiting for the held picture.
    director.runScene(make<Node>());
    add<Sprite>(SpriteFrame(heldPicture(64, true)))->setPosition(100, 100);
    for (int frames = 0; frames < 5; ++frames) lateFrame();
    // The picture is still not allowed. If late frames gave it no time, a slow machine would never
    // show it, so the time spent waiting has to grow from frame to frame.
    EXPECT_GT(lateFrame(), 3ms) << "pictures get more and more time";
    allow.set_value();
}

TEST_F(Streaming, APictureComesEvenWhenItsQueueIsCleared) {
    LoaderPool& loaders = LoaderPool::get();
    loaders.setMaxCount(0, 1);
    loaders.enqueue(0, {});  // holds the level's one place until the next update
    const Ref<Texture> icon = heldPicture(64, true);
    allow.set_value();
    // The one place is taken, so the icon's job is still queued when clearQueue drops it. A later
    // frame must ask for the picture again instead of waiting for the lost job.
    EXPECT_FALSE(frameOf(icon).first);
    loaders.clearQueue(0);
    loaders.setMaxCount(0, 10);
    EXPECT_EQ(finalColorOf(icon), kFine);
}

TEST_F(Streaming, LoaderThreadsDrawEmojiAndCaptionsAsTheGameThreadDoes) {
    write("art/a.json",
          R"({"#.png": {"size": [48, 48], "emoji": ["🐉", "📜"], "caption": "No. {1}", "outline": "#000000"}})");
    std::vector<Ref<Texture>> textures;
    for (int i = 0; i < 24; ++i) textures.push_back(TextureStore::get().load(fmt::format("{}.png", i)));
    for (const Ref<Texture>& texture : textures) {
        // Made directly from the rule on this thread, without the texture store, as the measure
        // for what the loader threads made.
        const Image own = ArtRules::load()->find(texture->getPath())->render(1);
        ASSERT_TRUE(texture->awaitImage(Deadline::in(20s)));
        EXPECT_TRUE(texture->image().pixels == own.pixels) << texture->getPath();
    }
}

TEST_F(Streaming, AFileThatArrivesLaterWinsOverWhatWasLoadedAhead) {
    write("art/a.json", R"({"*.png": {"size": [4, 4], "fill": "#0000ff"}})");
    TextureStore& store = TextureStore::get();
    write("updated.png", Image::blank(2, 2, kCoarse).encodePng());
    // Dates the first version an hour back, so that the second has another time even where file
    // times are coarse.
    last_write_time(root / "updated.png", last_write_time(root / "updated.png") - 1h);
    // One path stays with its rule, one gets a file later, one has its file replaced, and the last
    // has neither file nor rule. Loading that one ahead must not complain, or the fixture would
    // fail the test.
    for (const char* path : {"kept.png", "replaced.png", "updated.png", "missing.jpg"}) store.loadAhead(path);
    write("updated.png", Image::blank(4, 4, kFine).encodePng());
    EXPECT_EQ(store.load("updated.png")->getSize(), Size(4, 4));
    write("replaced.png", Image::blank(4, 4, kFine).encodePng());
    // Blue is the rule's colour here, not a sketch: no file has taken the place of this path.
    EXPECT_EQ(finalColorOf(store.load("kept.png")), kCoarse);
    EXPECT_EQ(finalColorOf(store.load("replaced.png")), kFine);
}

TEST_F(Streaming, APictureThatWasLoadedEarlyIsThereInItsFirstFrame) {
    write("art/a.json", R"({"city.png": {"size": [2000, 2000], "fill": "#0000ff"}})");
    const Ref<Sprite> city = add<Sprite>("city.png");
    // Hidden, so drawing never asks for the picture. Whatever gets it ready happens because it was
    // loaded.
    city->setVisible(false);
    const auto isWaiting = [] {
        bool isOffered = false;
        // The assignment gives true and the negation makes it false, so the callback only notes
        // that a texture was offered.
        TextureStore::get().offerPrepared([&](Texture&) { return !(isOffered = true); });
        return isOffered;
    };
    const Deadline patience = Deadline::in(60s);
    do director.frame(1.0 / 60);
    while (isWaiting() && !patience.hasPassed());

    city->setVisible(true);
    // A single frame after the city is shown: it must be complete without any further one.
    director.frame(1.0 / 60);
    EXPECT_TRUE(director.isFrameComplete());
}

// For the sanitizers.
TEST_F(Streaming, AClientMayEndWhileItsPicturesAreBeingMade) {
    write("art/a.json", R"({"#.png": {"size": [300, 300], "emoji": "🐉", "caption": "{1}"}})");
    TextureStore& store = TextureStore::get();
    for (int i = 0; i < 40; ++i) store.load(fmt::format("{}.png", i));
    store.prepareLoaded();
    // Lets the game thread draw text and an emoji while the loader threads may be doing the same.
    add<TextNode>("Meanwhile 🐉", TextStyle{})->setPosition(100, 100);
    director.frame(0.01);
    // Removes every other picture without waiting for it, and then the test ends. Jobs still under
    // way must not depend on the store's entry, nor on the game thread waiting for them.
    for (int i = 0; i < 40; i += 2) store.remove(fmt::format("{}.png", i));
}

TEST_F(Streaming, AFrameWithNoTimeLeftTakesAGlyphInAnotherSizeButNeverNone) {
    GlyphAtlas& atlas = GlyphAtlas::get();
    atlas.beginFrame(Deadline::in(0ms));
    // The time is already over, but no size of this letter exists yet, so it is made all the same.
    EXPECT_EQ(atlas.find('A', 20, false, 0).pixelSize, 20);
    EXPECT_EQ(atlas.find('A', 40, true, 0).pixelSize, 40) << "bold is another glyph";
    EXPECT_EQ(atlas.find('A', 40, false, 2).pixelSize, 40) << "and so is an outline";
    EXPECT_FALSE(atlas.hasMadeDo());
    // Now the plain letter exists in size 20. It is lent to size 40, and hasMadeDo reports that
    // the frame is not final.
    EXPECT_EQ(atlas.find('A', 40, false, 0).pixelSize, 20);
    EXPECT_TRUE(atlas.hasMadeDo());

    // A frame without a deadline makes the right size, and the mark from the last frame is gone.
    atlas.beginFrame();
    EXPECT_EQ(atlas.find('A', 40, false, 0).pixelSize, 40);
    EXPECT_FALSE(atlas.hasMadeDo());
}

TEST_F(Streaming, ManyGlyphsDriveOutThoseThatNoFrameHasUsedForLong) {
    GlyphAtlas& atlas = GlyphAtlas::get();
    const Texture* page = atlas.find('A', 20, false, 0).texture;
    for (int size = 120; size < GlyphAtlas::kMaxPixelSize; ++size) {
        atlas.beginFrame();
        // Using the letter in every frame keeps its page alive while the many others fill the
        // atlas.
        EXPECT_EQ(atlas.find('A', 20, false, 0).texture, page) << "this one is always on the screen";
        for (char32_t letter = 'a'; letter <= 'z'; ++letter) atlas.find(letter, size, false, 0);
    }
    atlas.beginFrame(Deadline::in(0ms));
    EXPECT_EQ(atlas.countPages(), GlyphAtlas::kMostPages);
    // Size 125 was among the first and has been driven out. With no time to make it again, a later
    // and larger size stands in.
    EXPECT_GT(atlas.find('a', 125, false, 0).pixelSize, 125) << "the rest lend their sizes";
}

}  // namespace
