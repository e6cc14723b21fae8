#pragma once

#include "package/chat/model/ChatDefine.h"
#include "package/hero/HeroRecords.h"
#include "package/props/ItemRecords.h"

/// A room of a channel. Public channels have one; that of a private talk is named by the other player's id.
using ChatRoomId = Id<"chat room">;
inline constexpr const char* kPublicChatRoom = "1";

/// An argument of a message.
struct ChatParam {
    ChatDefine::ChatParamType type{};
    std::string param;
    FIELDS(type, param)
    bool operator==(const ChatParam&) const = default;
};
using ChatParams = std::vector<ChatParam>;

struct ServerChatMessage {
    /// Rises with time within a room.
    std::int64_t id = 0;
    ChatDefine::ChatMsgType type{};
    PlayerId sender_id;
    std::string sender_name;
    /// The sender's city, for the province channel.
    std::string sender_posname;
    int sender_vip = 0;
    int sender_head = 0;
    std::int64_t send_time = 0;
    /// As typed, with the codes of emoticons and items.
    std::string content;
    int sender_head_sex = 0;
    int sender_head_bg = 0;
    int server_id = 0;
    /// The text that `params` fill.
    TextId tid;
    ChatParams params;
    /// At most one: the hero that is shared.
    std::vector<ServerOtherHero> hero_mapping_list;
    ServerItems item_list;
    /// The shared hero's totals.
    AttrValues attr_list;
    int title_id = 0;
    FIELDS(id, type, sender_id, sender_name, sender_posname, sender_vip, sender_head, send_time, content,
           sender_head_sex, sender_head_bg, server_id, tid, params, hero_mapping_list, item_list, attr_list, title_id)
};

struct ChatRoomMessages {
    ChatRoomId room_id;
    std::vector<ServerChatMessage> chat_list;
    FIELDS(room_id, chat_list)
};
