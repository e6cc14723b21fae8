#include "package/chat/ChatController.h"

#include "core/NotBuilt.h"

void ChatController::reqChatShare(ChatDefine::ShareType, ChatDefine::channelID, const std::vector<TypeValue>&) {
    notBuilt("chat");
}

void ChatController::reqSendChatInfo(ChatDefine::channelID, const std::string&) {
    notBuilt("chat");
}

void ChatController::onOpenChatViewHandler(ChatDefine::channelID) {
    notBuiltOpener("chat");
}

void ChatController::openPrivateView(const PlayerId&) {
    notBuiltOpener("chat");
}

ChatDefine::channelID ChatController::getNewMsgChannel() const {
    return notBuilt<ChatDefine::channelID>("chat");
}
