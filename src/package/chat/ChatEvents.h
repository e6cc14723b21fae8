#pragma once

#include "base/Ids.h"
#include "base/Ref.h"
#include "core/base/EventDispatcher.h"
#include "package/chat/model/ChatDefine.h"

class ChatVo;

struct ChatParam {
    ChatDefine::ChatParamType type{};
    std::string param;
};

struct RunningMessage {
    /// The text that `params` fill.
    TextId tid;
    std::vector<ChatParam> params;
    std::string content;
};

/// An announcement for the main screen's marquee.
EVENT(AddRunningMsg, RunningMessage)
EVENT(UPDATE_CHAT_INFO_ALL_NUM)

struct ChatAddition {
    ChatDefine::channelID channelId{};
    Ref<ChatVo> data;
};
/// A message has come.
EVENT(ADD_CHAT_INFO, ChatAddition)
