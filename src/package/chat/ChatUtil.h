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

}  // namespace ChatUtil
