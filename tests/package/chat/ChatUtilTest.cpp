/*
 * Checks how a chat record from the server becomes the rich text that players see, and how texts
 * are shortened, split and compared. render() takes a record through ChatVo and decodeChatMsg;
 * read() and linkOf() then parse the result and reduce it to the visible text or to the first
 * link. Tests that render need a game whose tables are loaded, because item names and notices come
 * from there.
 */
#include "core/config/Lang.h"
#include "package/chat/ChatController.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "platform/qx/RichText.h"
#include "support/TestGame.h"

namespace {

using ChatDefine::channelID, ChatDefine::ChatMsgType, ChatDefine::ChatParamType;
using testing::ElementsAre, testing::HasSubstr;

// The record is placed in the public room of the world channel with no sender or time needed.
// Channel 3 and room 1 therefore recur in the links expected below.
std::string render(const ServerChatMessage& record) {
    const auto message = make<ChatVo>();
    message->parseServerData(record, channelID::world, ChatRoomId{kPublicChatRoom});
    return ChatUtil::decodeChatMsg(*message);
}

/// What a reader sees, with "(n)" for an emoticon.
std::string read(const ServerChatMessage& record) {
    // A picture's text is its path. For "icons/faceImg/12" followed by a dot, the folder takes 14
    // characters and the dot stands at 16, so the two characters between them remain and "(12)" is
    // added.
    std::string seen;
    for (const auto& span : qx::RichText::parse(render(record)).spans) {
        constexpr std::string_view kFolder = "icons/faceImg/";
        seen += span.kind == qx::RichSpan::Kind::Image
                    ? fmt::format("({})", span.text.substr(kFolder.size(), span.text.find('.') - kFolder.size()))
                    : span.text;
    }
    return seen;
}

// The fixed id 9 is the last part of those links that name their message.
ServerChatMessage typed(std::string content, ChatParams params = {}) {
    return {.id = 9, .type = ChatMsgType::playerChat, .content = std::move(content), .params = std::move(params)};
}

// Gives the first link as its value, a blank and its text, or an empty string if there is none, so
// a test can also assert that no link was made.
std::string linkOf(const ServerChatMessage& record) {
    const auto elements = qx::RichText::parse(render(record)).elements;
    return elements.empty() ? "" : elements.front().value + " " + elements.front().text;
}

TEST(ChatUtil, APlayersTextShowsAsTypedButForEmoticonsItemsAndMentions) {
    TestGame game({.boot = Boot::Loaded});
    // The count of 5 stands only in this parameter, not in the typed text: {11103,Imperial Casket}
    // must show as [Imperial Casket*5].
    const ChatParam item{ChatParamType::itemType, "{id=11103,num=5}"};
    // The first case tries both ends of the emoticon range: 11 and 38 become pictures, while 10
    // and 39 stay as typed. Font markup typed by a player must also show as plain characters.
    const struct {
        ServerChatMessage message;
        std::string_view seen;
    } cases[] = {
        {typed("#10 #11 #38 #39"), "#10 (11) (38) #39"},
        {typed("#12#12"), "(12)(12)"},
        {typed("#12 #123"), "(12) (12)3"},
        {typed("#123"), "#123"},
        {typed("<font color=#ff0000 touch=1 value=8>&"), "<font color=#ff0000 touch=1 value=8>&"},
        {typed("Look: {11103,Imperial Casket}!", {item}), "Look: [Imperial Casket*5]!"},
        {typed("", {item}), "[Imperial Casket*5]"},
        {typed("@Bo (x), come", {{ChatParamType::callSomeone, "@Bo (x)#7"}}), "@Bo (x), come"},
        {typed(""), " "},
        // The filter sees no markup, which therefore stays whole; and blanks do not hide a word from it.
        {typed("idiot #12"), "*****(12)"},
        {typed("you i d i o t #12 {11103,Imperial Casket}", {item}), "you*****(12)[Imperial Casket*5]"},
    };
    for (const auto& [message, seen] : cases) EXPECT_EQ(read(message), seen) << message.content;
}

TEST(ChatUtil, LinksNameTheirTypeAndWhatTheyLeadTo) {
    TestGame game({.boot = Boot::Loaded});
    // The notice's text has two gaps: "X" fills the first, and the parameter under test fills the
    // second.
    const auto notice = [](ChatParamType type, std::string param) {
        return ServerChatMessage{.id = 9,
                                 .type = ChatMsgType::system,
                                 .tid = TextId{917106},
                                 .params = {{ChatParamType::txtType, "X"}, {type, std::move(param)}}};
    };
    // The value reads as link type 6, item 11103, channel 3, room 1 and message 9. Without a count
    // in the parameter the item shows as one.
    EXPECT_EQ(linkOf(typed("", {{ChatParamType::itemType, "11103"}})), "6#11103#3#1#9 [Imperial Casket*1]");
    EXPECT_EQ(linkOf(notice(ChatParamType::jjpk, "To the arena")), "10#To the arena [To the arena]");
    EXPECT_EQ(linkOf(notice(ChatParamType::vedio, "700001#2")), "11#700001#3 " + lang(TextId{17602}));
    EXPECT_EQ(linkOf(notice(ChatParamType::ItemTid, "11103")), "22#11103 [Imperial Casket]");
    // In a notice the same parameter type gives the item's name and count as plain text, without a
    // link.
    EXPECT_EQ(linkOf(notice(ChatParamType::itemType, "11103,2")), "");
    EXPECT_EQ(read(notice(ChatParamType::itemType, "11103,2")), "X begins. Imperial Casket*2");
    EXPECT_EQ(linkOf({.id = 9, .type = ChatMsgType::UncommonStep, .tid = TextId{917123}}),
              fmt::format("14#3#1#9 [{}]", lang(TextId{31032})));

    ServerChatMessage hero{.id = 9, .type = ChatMsgType::heroInfo, .tid = TextId{917122}};
    hero.hero_mapping_list = {{.hero_tid = 30501, .hero_star = 7}};
    EXPECT_THAT(linkOf(hero), HasSubstr("15#3#1#9 ["));
    EXPECT_THAT(render(hero), HasSubstr("#cf342b"));
    // The colour follows the stars: seven give the red tone above, none gives this pale one.
    hero.hero_mapping_list[0].hero_star = 0;
    EXPECT_THAT(render(hero), HasSubstr("#bfb299"));
    // Without a text id the content of a system message passes through with its markup, unlike the
    // text of a player.
    EXPECT_EQ(render({.type = ChatMsgType::system, .content = "<b>ready</b>"}), "<b>ready</b>");
}

TEST(ChatUtil, TextsAreShortenedByWhatShows) {
    using ChatUtil::GetShortName;
    EXPECT_EQ(GetShortName("abcd", 3), "abc...");
    EXPECT_EQ(GetShortName("abc", 3), "abc");
    // A wide character uses more of the limit than a Latin letter, so three of them do not fit
    // where "abc" does.
    EXPECT_EQ(GetShortName("桃花源", 3), "桃花...");
    // Tags do not count towards the limit. When the text is cut, its closing tag is lost with the
    // rest.
    EXPECT_EQ(GetShortName("<font color='#139020'>abcd</font>", 3), "<font color='#139020'>abc...");
    EXPECT_EQ(GetShortName("<font color='#139020'>abc</font>", 3), "<font color='#139020'>abc</font>");
    // An entity counts as the one character it shows: "a", a blank, "<" and a blank make four.
    EXPECT_EQ(GetShortName("a &lt; b", 4), "a &lt; ...");
    // A lone "<" opens no tag here and counts like any other character.
    EXPECT_EQ(GetShortName("1 < 2 > 0", 3), "1 <...");
    EXPECT_THAT(ChatUtil::filterSpecChars("a-b桃\xFE\xFF"), ElementsAre("a", "b", "桃"));
    // Two edits lead from one word to the other: "flaw" loses its "f", and "law" gains an "n".
    EXPECT_EQ(ChatUtil::checkStrDistance("flaw", "lawn"), 2);
    EXPECT_EQ(ChatUtil::checkStrDistance("", "abc"), 3);
}

}  // namespace
