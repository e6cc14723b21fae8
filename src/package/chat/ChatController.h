#pragma once

#include "core/mvc/BaseController.h"
#include "package/chat/model/ChatDefine.h"
#include "package/common/GameTypes.h"

class ChatModel;

/// The entry point of chat.
class ChatController : public Controller<ChatController, ChatModel> {
public:
    void reqChatShare(ChatDefine::ShareType type, ChatDefine::channelID channel, const std::vector<TypeValue>& values);

    /// A message to the one room of a public channel.
    void reqSendChatInfo(ChatDefine::channelID channel, const std::string& text);

    void onOpenChatViewHandler(ChatDefine::channelID channel);
    void openPrivateView(const PlayerId& playerId);
    /// The channel on which the chat had best open.
    ChatDefine::channelID getNewMsgChannel() const;
};
