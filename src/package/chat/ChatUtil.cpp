#include "package/chat/ChatUtil.h"

#include "core/NotBuilt.h"

std::string ChatUtil::decodeChatMsg(const ChatVo&) {
    return notBuilt<std::string>("chat");
}

std::string ChatUtil::decodeItemInfo(std::string_view) {
    return notBuilt<std::string>("chat");
}

std::string ChatUtil::decodeFightStarRiver(std::string_view) {
    return notBuilt<std::string>("chat");
}

std::string ChatUtil::decodeVedioChat(std::string_view) {
    return notBuilt<std::string>("chat");
}

std::string ChatUtil::decodeItemTid(std::string_view) {
    return notBuilt<std::string>("chat");
}

std::string ChatUtil::decodeLink(ChatDefine::ChatParamType, std::string_view) {
    return notBuilt<std::string>("chat");
}
