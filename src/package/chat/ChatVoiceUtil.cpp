#include "package/chat/ChatVoiceUtil.h"

#include "core/NotBuilt.h"

void ChatVoiceUtil::startUploadChatVoiceFile(const std::string&, const std::string&, int, const std::string&) {
    notBuilt("chat");
}
