#pragma once

#include "package/chat/ChatRecords.h"
#include "package/common/ViewPart.h"
#include "platform/qx/List.h"

/// The strip of private rooms, the latest first. Without any it leads to the friends.
class ChatRooms : public ViewPart {
public:
    using ViewPart::ViewPart;

    void show(const std::vector<ChatRoomId>& rooms, const ChatRoomId& chosen);
    /// Of a tap on a room.
    Callback<void(const ChatRoomId&)> onChosen;

private:
    void fill(Widget& cell, const ChatRoomId& room);
    static void showFriend(Widget& cell, const ChatRoomId& room);

    Ref<List> _list = find<List>("pgv_rooms");
    ChatRoomId _chosen;
};
