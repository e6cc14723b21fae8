#include "package/chat/ChatController.h"

#include "core/NotBuilt.h"

void ChatController::reqChatShare(ChatDefine::ShareType, ChatDefine::channelID, const std::vector<TypeValue>&) {
    notBuilt("chat");
}
