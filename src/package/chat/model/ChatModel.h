#pragma once

#include "core/mvc/BaseModel.h"
#include "package/chat/model/ChatDefine.h"

class ChatVo;

/// The state and rules of chat.
class ChatModel : public BaseModel {
public:
    /// The unread messages.
    int getTotalNum() const;
    /// Those of a public channel, the oldest first.
    std::vector<Ref<ChatVo>> getChatListByChannelId(ChatDefine::channelID channel) const;
};
