/*
 * Tests where lines of text break and how carets map to places. Layouts are compared through the
 * byte offsets of their lines, and a node's size and carets through exact numbers.
 */
#include "platform/engine/EngineFixture.h"
#include "platform/engine/TextNode.h"

namespace {

using EngineText = EngineFixture;
constexpr TextStyle kStyle{.fontSize = 20};

TEST_F(EngineText, BreaksLatinAndChinese) {
    const struct {
        std::string text, room, lines;
    } cases[] = {
        {"one two three", "one two t", "one two|three|"},
        {"one two   three", "one two", "one two|three|"},
        {"oooooo", "oooo", "oooo|oo|"},
        {"well-known", "well-kno", "well-|known|"},
        {"天下大势分久", "天下大势", "天下大势|分久|"},
        {"天下大势，分久", "天下大势", "天下大|势，分久|"},
        {"天下大（势）", "天下大势", "天下大|（势）|"},
        {"a\n\nb\n", "wide", "a||b||"},
        {"天下", "i", "天|下|"},
        {"a\xFF\xE4", "wide enough", "a\xFF\xE4|"},
    };
    for (const auto& [text, room, lines] : cases) {
        TextLayout layout;
        // The room is the measured width of a sample text, so the cases do not depend on the
        // font's widths.
        layout.set(text, kStyle, measureText(room, kStyle));
        std::string shown;
        for (const auto& line : layout.lines()) shown += text.substr(line.offset, line.end - line.offset) + "|";
        EXPECT_EQ(shown, lines);
    }
    // Not even one letter has to be taken here, unlike in the layout above, which puts a character
    // on each line even when the room is too narrow.
    EXPECT_EQ(fitLine("word", kStyle, 15, false).next, 0u);
    EXPECT_GT(measureText("\xFF", kStyle), 0);
}

TEST_F(EngineText, NodeHasItsSizeAtOnceAndPlacesTheCaret) {
    const auto node = add<TextNode>("天下大势", TextStyle{.fontSize = 20, .letterSpacing = 2, .lineSpacing = 6});
    // Four characters of 20 with three gaps of 2 give 86. In a width of 70 three fit, and two
    // lines of 24 with 6 between them give 54.
    EXPECT_EQ(node->getContentSize(), Size(86, 24));
    node->setDimensions({70, 0});
    node->setAlignment(TextAlign::Right);
    EXPECT_EQ(node->getContentSize(), Size(70, 54));
    // Offsets are bytes, three for each character here. Places count from the text's own width of
    // 64, not from 70, and y points up: the first line is at 30, and the last character starts at
    // 64 - 20 = 44.
    EXPECT_EQ(node->getLayout().caretAt(3), Vec2(22, 30));
    EXPECT_EQ(node->getLayout().caretAt(9), Vec2(44, 0));
    // The second character reaches from 22 to 42. As 35 is past its middle, the caret goes behind
    // it, to byte 6. A point outside goes to the nearest end.
    EXPECT_EQ(node->getLayout().offsetAt({35, 40}), 6u);
    EXPECT_EQ(node->getLayout().offsetAt({500, -10}), 12u);
}

}  // namespace
