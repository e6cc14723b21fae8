#pragma once

#include "core/mvc/BaseController.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"

/// The entry point of chat.
class ChatController : public Controller<ChatController> {
public:
    void reqChatShare(ChatDefine::ShareType type, ChatDefine::channelID channel, const std::vector<TypeValue>& values);
};
