#pragma once

#include "core/base/EventDispatcher.h"
#include "package/chat/ChatRecords.h"

class ChatVo;

struct RunningMessage {
    /// The text that `params` fill, when there is no `content`.
    TextId tid;
    ChatParams params;
    std::string content;
};
/// An announcement for the main screen's marquee.
EVENT(AddRunningMsg, RunningMessage)

struct ChatAddition {
    ChatDefine::channelID channelId{};
    ChatRoomId roomId;
    Ref<ChatVo> data;
};
/// A message has come, or has left the store.
EVENT(ADD_CHAT_INFO, ChatAddition)
EVENT(REMOVE_CHAT_INFO, ChatAddition)
/// All messages and rooms are gone.
EVENT(CLEAR_CHAT_INFO)

struct ChatCount {
    ChatDefine::channelID channelId{};
    ChatRoomId roomId;
    /// The channel's new messages.
    int num = 0;
};
EVENT(UPDATE_CHAT_INFO_NUM, ChatCount)
/// The new messages of any channel may have changed.
EVENT(UPDATE_CHAT_INFO_ALL_NUM)

struct ChatRoomAddition {
    ChatRoomId roomId;
    /// The player asked for it.
    bool isLaunchBySelf = false;
};
EVENT(ADD_PRIVATE_CHAT_ROOM, ChatRoomAddition)
EVENT(REMOVE_PRIVATE_CHAT_ROOM, ChatRoomId)

/// The server has accepted the player's message.
EVENT(SEND_CHAT_SUCCESS)

struct FaceChoice {
    ChatDefine::FaceType type{};
    /// Of an emoticon.
    int face = 0;
    /// Of an item.
    ItemId item;
};
EVENT(CHOOSE_FACE_IMG, FaceChoice)
/// The player wants to mention this one in the open chat.
EVENT(CALL_SOMEONE, PlayerId)
