#pragma once

#include "base/Json.h"
#include "package/chat/ChatRecords.h"

struct CS_CHAT_SEND {
    ChatDefine::channelID channel{};
    ChatRoomId room{kPublicChatRoom};
    std::string content;
    ChatParams params;
    ServerItems items;
    PACKET(CS_CHAT_SEND, 17001, channel, room, content, params, items)
};

/// The answer to every message, accepted or not.
struct SC_CHAT_ERROR {
    static constexpr int kAccepted = 0, kTooSoon = 1;

    ChatDefine::channelID channel{};
    int code = 0;
    /// When too soon, the time of the player's last message; with any other refusal, a text's id.
    std::int64_t value = 0;
    PACKET(SC_CHAT_ERROR, 17002, channel, code, value)
};

struct SC_CHAT_LIST {
    /// Messages that have just been sent. Any other mode brings older ones.
    static constexpr int kNew = 1;

    ChatDefine::channelID channel{};
    int mode = 0;
    std::vector<ChatRoomMessages> rooms;
    PACKET(SC_CHAT_LIST, 17003, channel, mode, rooms)
};

/// All that these players have written is to go.
struct SC_DELETE_CHAT_INFO {
    std::vector<PlayerId> players;
    PACKET(SC_DELETE_CHAT_INFO, 17004, players)
};

// Private rooms.

struct CS_CREATE_CHAT_ROOM {
    PlayerId player;
    PACKET(CS_CREATE_CHAT_ROOM, 17005, player)
};
struct SC_CREATE_CHAT_ROOM {
    ChatRoomId room;
    PACKET(SC_CREATE_CHAT_ROOM, 17006, room)
};
struct CS_DEL_ROOM {
    ChatRoomId room;
    PACKET(CS_DEL_ROOM, 17007, room)
};
struct SC_DEL_ROOM {
    Json unread;
    ChatRoomId room;
    PACKET(SC_DEL_ROOM, 17008, unread, room)
};

// Shares.

struct CS_CHAT_SHARE {
    ChatDefine::ShareType type{};
    ChatDefine::channelID channel{};
    Columns<TypeValue> attrs;
    PACKET(CS_CHAT_SHARE, 17009, type, channel, attrs)
};

/// Asks for the seasons behind a shared card, which come as that feature's own packet. The fields are those of the
/// link.
struct CS_GET_CHAT_EXTRA_CONTENT {
    std::string channel, room, message;
    PACKET(CS_GET_CHAT_EXTRA_CONTENT, 17010, channel, room, message)
};

/// An announcement for the marquee: a ready `content`, or else a text with its arguments.
struct SC_HEARSAY {
    TextId tid;
    ChatParams params;
    std::string content;
    PACKET(SC_HEARSAY, 17011, tid, params, content)
};

// The pictures that greet a player.

struct SC_PUSH_LOGIN_NOTICE_LIST {
    std::vector<int> ids;
    PACKET(SC_PUSH_LOGIN_NOTICE_LIST, 17012, ids)
};
struct CS_CLOSE_TODAY_LOGIN_NOTICE {
    int resource = 0;
    PACKET(CS_CLOSE_TODAY_LOGIN_NOTICE, 17013, resource)
};

/// Greets a new member of the guild.
struct CS_JOIN_GUILD {
    std::string welcome;
    PACKET(CS_JOIN_GUILD, 17014, welcome)
};
