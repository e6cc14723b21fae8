#include "package/chat/ChatUtil.h"

#include "base/Utf8.h"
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

std::string ChatUtil::GetShortName(std::string_view text, int width) {
    std::string_view rest = text;
    for (int taken = 0; !rest.empty();) {
        const std::size_t tagEnd = rest.front() == '<' ? rest.find('>') : std::string_view::npos;
        if (tagEnd != std::string_view::npos) {
            rest.remove_prefix(tagEnd + 1);
            continue;
        }
        if (taken >= width) return std::string(text.substr(0, text.size() - rest.size())) + "...";
        taken += utf8::next(rest) < 0x80 ? 1 : 2;
    }
    return std::string(text);
}
