#pragma once

#include <string>
#include <string_view>

#include "package/chat/model/ChatDefine.h"

/// Turns the arguments of chat messages into rich text.
namespace ChatUtil {

std::string decodeItemInfo(std::string_view param);
std::string decodeFightStarRiver(std::string_view param);
std::string decodeVedioChat(std::string_view param);
std::string decodeItemTid(std::string_view param);
std::string decodeLink(ChatDefine::ChatParamType type, std::string_view param);

}  // namespace ChatUtil
