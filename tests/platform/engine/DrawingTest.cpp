/*
 * Draws small scenes with the software backend into a 100 by 100 frame and checks the captured
 * pixels. Scenes are mostly built from the two-coloured sprite of halves(), so that left and right
 * can be told apart by colour. The tests cover effects and blending, clipping, the skipping of
 * hidden content, seams between picture parts, text bounds and extreme numbers. Several expect one
 * single colour over the whole frame, which makes a gap, an overlap or a misplaced part show up as
 * a different shade.
 */
#include "platform/engine/ClippingNode.h"
#include "platform/engine/DrawList.h"
#include "platform/engine/EngineFixture.h"
#include "platform/engine/Shapes.h"
#include "platform/engine/Sprite.h"
#include "platform/engine/TextNode.h"

namespace {

constexpr Color kBlack = Color::hex(0), kRed = Color::hex(0xff0000), kBlue = Color::hex(0x0000ff);

MATCHER_P(IsAbout, rgb, "") {
    const Color color = Color::hex(rgb);
    *result_listener << fmt::format("{:02x}{:02x}{:02x}", arg.r, arg.g, arg.b);
    // Compares the channels one by one and allows 4 steps of rounding in each. Alpha is not
    // compared.
    return std::max({std::abs(arg.r - color.r), std::abs(arg.g - color.g), std::abs(arg.b - color.b)}) <= 4;
}

class EngineDrawing : public EngineFixture {
protected:
    EngineDrawing() : EngineFixture({.backend = Backend::Software, .frameSize = {100, 100}}) {}

    // Captured rows count from the top while node positions count from the bottom, so y = 0 is row
    // 99. Each call captures anew and so sees the latest changes.
    Color pixel(int x, int y) { return director.capture().at(x, 99 - y); }

    /// Fills the frame with red on the left and `right` on the right.
    static Ref<Sprite> halves(Color right) {
        // Ten of the twenty columns turn red. Stretched to the frame, the border between the
        // colours lies at x = 50.
        Image image = Image::blank(20, 20, right);
        image.blend(Image::blank(10, 20, kRed), 0, 0);
        const auto sprite = make<Sprite>(make<Texture>(image));
        sprite->setContentSize({100, 100});
        sprite->setPosition(50, 50);
        return sprite;
    }
};

TEST_F(EngineDrawing, OpacityEffectAndBlendReachTheChildren) {
    const auto parent = add();
    const auto sprite = halves(kBlue);
    parent->addChild(sprite);
    EXPECT_THAT(pixel(10, 50), IsAbout(0xff0000));
    // Flipping swaps the halves, so x = 90 is red in the checks that follow. Gray makes it 0x4c,
    // as red counts for about 0.299 of the brightness.
    sprite->setFlippedX(true);
    EXPECT_THAT(pixel(10, 50), IsAbout(0x0000ff));
    parent->setEffect(ShaderEffect::Gray);
    EXPECT_THAT(pixel(90, 50), IsAbout(0x4c4c4c));
    parent->setEffect(ShaderEffect::Highlight);
    EXPECT_THAT(pixel(90, 50), IsAbout(0xff3838));
    parent->setEffect();
    parent->setAlpha(0.5);
    // At half opacity, red and the blue background mix to 80 00 80. Additive blending keeps the
    // blue whole and adds half the red, giving 80 00 ff.
    director.setClearColor(kBlue);
    EXPECT_THAT(pixel(90, 50), IsAbout(0x800080));
    parent->setBlendMode(BlendMode::Additive);
    EXPECT_THAT(pixel(90, 50), IsAbout(0x8000ff));
}

TEST_F(EngineDrawing, ClipsByShapeAndByBox) {
    director.setClearColor(Color::hex(0x008000));
    // The stencil is opaque on its left half and clear on its right, so the blue layer shows on
    // the left only and the green background remains on the right.
    const auto clip = add<ClippingNode>(halves({0, 0, 0, 0}));
    clip->addChild(make<ColorLayer>(kBlue, Size(100, 100)));
    EXPECT_THAT(pixel(10, 80), IsAbout(0x0000ff));
    EXPECT_THAT(pixel(90, 80), IsAbout(0x008000));
    // Inverting swaps the visible side. The box then cuts on top of that: with the corner as
    // anchor and a height of 40, row 39 is still inside and row 40 is not.
    clip->setInverted(true);
    clip->setAnchorPoint(0, 0);
    clip->setContentSize({100, 40});
    clip->setClipsToBounds(true);
    EXPECT_THAT(pixel(10, 39), IsAbout(0x008000));
    EXPECT_THAT(pixel(90, 39), IsAbout(0x0000ff));
    EXPECT_THAT(pixel(90, 40), IsAbout(0x008000));
}

TEST_F(EngineDrawing, OnlyWhatIsOpaqueAndCoversTheWholeFrameHidesTheRest) {
    add<ColorLayer>(kRed, Size(50, 100));
    const auto clip = add<ClippingNode>(halves(kBlue));
    const auto backdrop = halves(kBlue);
    director.getRunningScene()->addChild(backdrop);
    const auto countQuads = [&] {
        director.capture();
        return director.getDrawList().quads().size();
    };
    // The opaque backdrop covers the frame, so the red layer beneath it must not be drawn at all.
    EXPECT_EQ(countQuads(), 1);
    EXPECT_THAT(pixel(90, 50), IsAbout(0x0000ff));

    // Each change makes the backdrop fail to hide the rest, some by the smallest margin, such as
    // an alpha of 254. "masked" has to stay last: it hides the backdrop and puts the covering
    // sprite inside a ClippingNode, and the loop undoes neither this nor the new texture.
    const std::pair<const char*, std::function<void()>> changes[] = {
        {"faded", [&] { backdrop->setAlpha(0.99); }},
        {"away from an edge", [&] { backdrop->setScale(1, 0.98); }},
        {"turned", [&] { backdrop->setRotation(1); }},
        {"added to what is beneath", [&] { backdrop->setBlendMode(BlendMode::Additive); }},
        {"with a clear part",
         [&] {
             backdrop->setTexture(halves({0, 0, 255, 254})->getTexture());
             backdrop->setContentSize({100, 100});
         }},
        {"masked", [&] {
             clip->addChild(halves(kBlue));
             backdrop->setVisible(false);
         }}};
    for (const auto& [what, change] : changes) {
        change();
        EXPECT_GT(countQuads(), 1) << what;
        backdrop->setAlpha(1);
        backdrop->setScale(1, 1);
        backdrop->setRotation(0);
        backdrop->setBlendMode(BlendMode::Alpha);
    }
}

TEST_F(EngineDrawing, NineSliceHasNeitherSeamsNorOverlaps) {
    director.setZoom(0.6);
    // White at half opacity over black gives 0x80. A gap between slices would stay darker and an
    // overlap would come out brighter; the zoom and the uneven sizes put the inner edges between
    // pixels.
    const auto panel = add<NineSlice>(make<Texture>(Image::blank(21, 21, Color::hex(0xffffff, 128))));
    panel->setContentSize({103.3, 104.7});
    panel->setPosition(50.2, 49.9);
    EXPECT_THAT(director.capture().pixels, testing::Each(IsAbout(0x808080)));
}

TEST_F(EngineDrawing, ALargePictureTurnsWhole) {
    // Only its right part fills the frame. That is half clear, so that a seam would show, too.
    constexpr int kSide = 1400, kRightPart = 930;
    Image image = Image::blank(kSide, kSide, Color::hex(0xffffff, 128));
    // Red fills the first 930 columns, up to 230 right of the picture's centre, and must not
    // appear in the frame.
    image.blend(Image::blank(kRightPart, kSide, kRed), 0, 0);
    const auto picture = add<Sprite>(make<Texture>(image));
    picture->setRotation(10);
    // The frame's centre lies 280 to the right of and 280 below the picture's centre. Seen along
    // the turned axes that is about 324 to the right, far enough from the red for the whole frame
    // to clear it.
    picture->setPosition(-230, 330);
    EXPECT_THAT(director.capture().pixels, testing::Each(IsAbout(0x808080)));
}

TEST_F(EngineDrawing, TextIsDrawnWithinItsBox) {
    director.setClearColor(kBlack);
    const auto text =
        add<TextNode>("国g", TextStyle{.fontSize = 40, .color = kRed, .outlineWidth = 2, .outlineColor = kBlue});
    text->setPosition(50, 50);
    const Image image = director.capture();
    EXPECT_THAT(image.pixels, testing::IsSupersetOf({IsAbout(0xff0000), IsAbout(0x0000ff)}));
    // The bounding box leaves out the outline, so it is widened by the outline width of 2 on each
    // side.
    const Rect box = text->getBoundingBox(), withOutline{box.x - 2, box.y - 2, box.width + 4, box.height + 4};
    // Index i runs through the rows from the top, so i / 100 is the row, and 99.5 minus it is the
    // height of the pixel's middle.
    for (int i = 0; i < 100 * 100; ++i)
        ASSERT_TRUE(image.pixels[i] == kBlack || withOutline.contains({i % 100, 99.5 - i / 100})) << i;
}

TEST_F(EngineDrawing, HostileNumbersDrawNothingWorseThanNonsense) {
    const auto panel = add<NineSlice>(halves(kBlue)->getTexture());
    // The text holds a byte that is not valid UTF-8 and a character from beyond the 16-bit range.
    const auto text = add<TextNode>("a\xFF😀");
    const auto shapes = add<ShapeNode>();
    // The numbers are tried on each node in turn, and passing means that capturing still works and
    // yields a frame of the right width.
    for (const double value : {0.0, -5.0, 1e-300, 3e4, 1e300, double(INFINITY), double(NAN)}) {
        panel->setInsets({value, value, value, value});
        text->setStyle({.fontSize = value, .outlineWidth = value, .shadowOffset = {value, 1}, .letterSpacing = value});
        shapes->drawSolidCircle({}, value, kRed);
        for (const Ref<Node>& node : director.getRunningScene()->getChildren()) {
            node->setContentSize({value, 50});
            node->setScale(value, 1);
            // False for NaN, as any ordered comparison with it is, so clipping is tried only with
            // the larger numbers.
            node->setClipsToBounds(value > 1);
            director.capture();
            // Set after the capture, so the size and scale are first drawn without this value as
            // the angle; the next capture then includes it.
            node->setRotation(value);
        }
        EXPECT_EQ(director.capture().width, 100);
    }
}

}  // namespace
