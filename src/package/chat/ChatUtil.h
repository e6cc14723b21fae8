#pragma once

#include <string>
#include <string_view>

#include "package/chat/model/ChatDefine.h"

class ChatVo;

/// Turns chat messages and their arguments into rich text.
namespace ChatUtil {

std::string decodeChatMsg(const ChatVo& message);
std::string decodeItemInfo(std::string_view param);
std::string decodeFightStarRiver(std::string_view param);
std::string decodeVedioChat(std::string_view param);
std::string decodeItemTid(std::string_view param);
std::string decodeLink(ChatDefine::ChatParamType type, std::string_view param);

/// Rich text cut to a display width, of which an ASCII character takes 1 and any other 2. Markup takes none.
std::string GetShortName(std::string_view text, int width);

}  // namespace ChatUtil
