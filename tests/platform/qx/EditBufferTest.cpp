/*
 * Feeds an edit buffer pasted text and caret moves, and compares what text remains.
 */
#include <gmock/gmock.h>

#include "platform/qx/EditBuffer.h"

using qx::EditBuffer;

TEST(EditBuffer, PastedTextIsHeldToTheRules) {
    // A CR LF pair counts as one break. The limit counts characters, not bytes, and only those
    // kept: "1,2 ３45" loses the comma, the space and the wide digit before 1, 2 and 4 fill it.
    const std::tuple<EditBuffer::Rules, const char*, const char*> cases[] = {
        {{}, "a\r\nb\tc\x01\xff", "a b c"},
        {{.allowsLineFeeds = true}, "a\r\nb", "a\nb"},
        {{.maxLength = 3}, "刘关张赵", "刘关张"},
        {{.maxLength = 3, .digitsOnly = true}, "1,2 ３45", "124"},
    };
    for (const auto& [rules, pasted, kept] : cases) {
        EditBuffer buffer;
        buffer.rules = rules;
        buffer.insert(pasted);
        EXPECT_EQ(buffer.text(), kept);
    }
}

TEST(EditBuffer, MovesErasesAndReplacesWholeCharacters) {
    EditBuffer buffer;
    buffer.rules.maxLength = 4;
    buffer.setText("a赵🐎b");
    // The caret is at the end, so nothing is erased.
    buffer.eraseForward();
    buffer.moveLeft(false);
    buffer.moveLeft(true);
    buffer.moveLeft(true);
    EXPECT_EQ(buffer.selection(), "赵🐎");
    buffer.insert("\x01");
    // Replacing two selected characters frees two places of four, so the third is cut.
    buffer.insert("关羽长");
    EXPECT_EQ(buffer.text(), "a关羽b");
    // Offsets are bytes; one inside a character goes back to its start.
    buffer.moveTo(2);  // inside 关
    buffer.eraseForward();
    buffer.eraseBackward();
    buffer.eraseBackward();
    EXPECT_EQ(buffer.text(), "羽b");
}
