/*
 * Lays out parsed markup in a given width and checks where the pieces land, using measured text
 * widths rather than fixed numbers.
 */
#include <gmock/gmock.h>

#include "platform/device/FileUtils.h"
#include "platform/engine/Director.h"
#include "platform/qx/RichTextLayout.h"
#include "support/SourceRoot.h"

namespace {

using namespace qx;

class RichTextLayoutTest : public testing::Test {
protected:
    RichTextLayoutTest() {
        context.emplace<FileUtils>(sourceRoot() / "content", sourceRoot() / "build/unused");
        context.emplace<Director>();
    }

    void set(std::string_view markup, double width) {
        layout.set(RichText::parse(markup), style, width, RichAlign::Start);
    }
    const Rect& box(int piece) const { return at(layout.pieces(), piece).box; }
    double widthOf(std::string_view text) const { return measureText(text, style); }

    // Declared before the layout, so it outlives it.
    Context context;
    TextStyle style{.lineSpacing = 4};
    RichTextLayout layout;
};

TEST_F(RichTextLayoutTest, WrapsBetweenWordsAndChineseCharactersAcrossSpans) {
    set("take <font color=#ff0000>the western</font> gate", widthOf("western gate") + 1);
    ASSERT_EQ(layout.pieces().size(), 4u);
    EXPECT_DOUBLE_EQ(box(1).x, widthOf("take "));
    EXPECT_EQ(box(2).x, 0);
    EXPECT_EQ(box(3).y, box(2).y);
    EXPECT_DOUBLE_EQ(layout.size().height, 2 * style.lineHeight() + 4);

    set("天下<font color=#ff0000>大势分久</font>", widthOf("天下大"));
    EXPECT_NEAR(layout.size().width, widthOf("天下大"), 0.01);
    EXPECT_DOUBLE_EQ(layout.size().height, 2 * style.lineHeight() + 4);
}

TEST_F(RichTextLayoutTest, AlignsEachLineAndKeepsEmptyOnes) {
    set("<font align=center>ab </font><br/><br/><text align = right>c</text><br/>", 200);
    EXPECT_NEAR(box(0).x, (200 - widthOf("ab")) / 2, 0.01);
    EXPECT_NEAR(box(1).right(), 200, 0.01);
    EXPECT_DOUBLE_EQ(layout.size().height, 3 * style.lineHeight() + 8);
}

TEST_F(RichTextLayoutTest, APictureHeightensItsLineAndWrapsWhole) {
    set("a<image src=icons/item/3.png height=60/><img src=icons/item/3.png width=50 height=10/>", 100);
    EXPECT_EQ(box(1).size(), Size(60, 60));
    EXPECT_DOUBLE_EQ(box(0).center().y, box(1).center().y);
    // Heights go down from 0: 60 for the first line, 4 between the lines and 10 for the picture
    // itself give -74.
    EXPECT_EQ(box(2), (Rect{0, -74, 50, 10}));
}

}  // namespace
