#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "package/chat/ChatRecords.h"

class ChatVo;
namespace qx {
struct WidgetEventArgs;
}

/// Turns chat messages and their arguments into rich text, and follows the links in it. A link's value is its
/// `ChatParamType` and further fields, joined by "#".
namespace ChatUtil {

/// What the message shows, by its type. Red bags and invitations have cells of their own and give nothing.
std::string decodeChatMsg(const ChatVo& message);

/// The codes of a typed text that stand for emoticons: "#12".
std::vector<std::string> checkFace(std::string_view text);

// Arguments, as in announcements.
/// An item with its count in its quality colour: no link.
std::string decodeItemInfo(std::string_view param);
/// `channel` is that of the message with the link, or 0.
std::string decodeVedioChat(std::string_view param, int channel = 0);
std::string decodeItemTid(std::string_view param);
std::string decodeLink(ChatDefine::ChatParamType type, std::string_view param);

/// Follows the link that was tapped in a rich label; one without a target does nothing.
void handleMsg(const qx::WidgetEventArgs& element);
/// The card of the hero that the message shares. Null is ignored.
void showHero(const Ref<ChatVo>& message);

// The colours of items and links come for either ground, so that texts made for the other can be shown.
std::string forLightGround(std::string_view markup);
std::string forDarkGround(std::string_view markup);

/// Rich text cut to a display width, of which an ASCII character takes 1 and any other 2. Markup takes none.
std::string GetShortName(std::string_view text, int width);
/// The ASCII letters, the digits and the characters of three bytes, such as Chinese ones, each as a text.
std::vector<std::string> filterSpecChars(std::string_view text);
/// How many bytes must be inserted, removed or changed to make one text the other.
int checkStrDistance(std::string_view a, std::string_view b);

}  // namespace ChatUtil
