/*
 * Parses markup and compares the spans, styles and touchable elements that come out, from nested
 * tags and loose spellings to broken input and text that a player typed.
 */
#include <gmock/gmock.h>

#include "platform/qx/RichText.h"

using namespace qx;

TEST(RichText, NestedTagsInheritAndRestoreTheirStyle) {
    const auto text = RichText::parse(
        "<text valign=center align = right>a<font color ='#dd3225' font-size=22>b<font underline=1 size=\"30\">c"
        "</font>d</font>e</text>f");
    ASSERT_EQ(text.spans.size(), 6u);
    const RichStyle red{.color = Color::hex(0xdd3225), .fontSize = 22, .align = RichAlign::End};
    // Span 0 is "a", so "b" is 1 and the underlined "c" is 2. Each closing tag brings back the
    // style from before its opening: "d" is red again, "e" keeps just the alignment, and "f" has
    // nothing left.
    EXPECT_EQ(text.spans[1].style, red);
    EXPECT_EQ(text.spans[2].style, (RichStyle{red.color, 30, RichAlign::End, true}));
    EXPECT_EQ(text.spans[3].style, red);
    EXPECT_EQ(text.spans[4].style, RichStyle{.align = RichAlign::End});
    EXPECT_EQ(text.spans[5].style, RichStyle{});
    EXPECT_EQ(text.valign, RichAlign::Center);
}

TEST(RichText, ReadsEverySpellingOfAPicture) {
    // In the last spelling the quotes of src also hold the width and height, so the path has to
    // end at the first space and the rest is read as attributes.
    for (const char* markup : {
             "<image valign=center width = 30 height = 28 color = '#ffffff' src=icons/item/3.png></image>",
             "<image color=#ffffff width=30 height=28 src= icons/item/3.png />",
             "<image color=#ffffff width=30 height=28 src=icons/item/3.png/>",
             "<img src='icons/item/3.png width = 30,  height = 28' color='#ffffff'/>",
         }) {
        SCOPED_TRACE(markup);
        const auto text = RichText::parse(markup);
        ASSERT_EQ(text.spans.size(), 1u);
        EXPECT_EQ(text.spans[0].kind, RichSpan::Kind::Image);
        EXPECT_EQ(text.spans[0].text, "icons/item/3.png");
        EXPECT_EQ(text.spans[0].imageSize, Size(30, 28));
    }
}

TEST(RichText, TouchableElementsCarryValueAndText) {
    const auto text = RichText::parse(
        "<font  touch='true' value=3|#7/a>[Red <font color=#ff0000>Hare</font>]</font> <font value=1>x");
    // The element's text runs through the nested font. The second font has a value but no touch,
    // so it makes no element, and its missing end tag does no harm.
    EXPECT_THAT(text.elements, testing::ElementsAre(RichElement{"3|#7/a", "[Red Hare]"}));
    EXPECT_EQ(text.spans[1].style.element, 0u);
    EXPECT_EQ(text.spans.back().style.element, std::nullopt);
}

TEST(RichText, BrokenMarkupShowsAsText) {
    for (const char* markup : {"1 < 2 > 0", "<b>bold</b>", "<font color='#fff>x", "x</font>", "<font color>", "<image>",
                               "<font", "<", "a & b &foo;", "<font color=<font"})
        EXPECT_EQ(RichText::parse(markup).plainText(), markup);
    // Attribute values that cannot be read are passed over while the tag still works. Both forms
    // of br and a CRLF give one line break each.
    EXPECT_EQ(RichText::parse("<font color=nope size=nan>a<br/>b<br>c\r\nd").plainText(), "a\nb\nc\nd");
}

TEST(RichText, WhatAPlayerTypesCannotBecomeMarkup) {
    // The typed text tries to close the attribute and the tag, and holds an entity that must stay
    // as typed. It has to come back unchanged both as value and as text.
    const std::string typed = "'><font touch=true value=\"1\">&lt;赵云</font><br/>";
    const std::string escaped = escapeRichText(typed);
    const auto text = RichText::parse("<font touch=1 value='" + escaped + "'>" + escaped + "</font>");
    EXPECT_EQ(text.spans.size(), 1u);
    EXPECT_THAT(text.elements, testing::ElementsAre(RichElement{typed, typed}));
}
