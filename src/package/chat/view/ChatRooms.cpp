/*
 * Fills the strip of private rooms, or a single cell that leads to the friend list when there are
 * none. Each cell looks up its player by the room's value, and a tap on a room is only reported
 * through onChosen; the owner then calls show again with the new choice.
 */
#include "package/chat/view/ChatRooms.h"

#include "core/mvc/ViewKit.h"
#include "package/chat/ChatController.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/friend/FriendController.h"
#include "package/friend/model/FriendModel.h"
#include "package/friend/model/vo/FriendVo.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToDelete{11012};
constexpr double kHeadScale = 0.7;

// Only the confirmed dialog sends the request, and the strip itself is left alone here. The room
// is captured by value, so the callback does not need the cell.
void askToDelete(const ChatRoomId& room) {
    TipsController::get().openCustomTipsMessageView(lang(kAskToDelete),
                                                    detached([room] { ChatController::get().reqDeleteRoom(room); }));
}

}  // namespace

void ChatRooms::show(const std::vector<ChatRoomId>& rooms, const ChatRoomId& chosen) {
    // Set before the items, because fill compares each room with it.
    _chosen = chosen;
    // The one cell of an empty strip stands for no room.
    _list->setItems(rooms.empty() ? std::vector{ChatRoomId()} : rooms,
                    [this](Widget& cell, const ChatRoomId& room) { fill(cell, room); });
}

void ChatRooms::fill(Widget& cell, const ChatRoomId& room) {
    const bool isRoom = static_cast<bool>(room);
    cell.find("btn_add")->setVisible(!isRoom);
    cell.find("wt_room")->setVisible(isRoom);
    onClick(cell.find("btn_add"), [] {
        ChatController::get().closeChatView();
        FriendController::get().openFriendView();
    });
    if (!isRoom) return;
    showFriend(cell, room);
    cell.find("img_mask")->setVisible(room != _chosen);
    onClick(cell.find("wt_room"), [this, room] {
        // Compares with the choice at the time of the tap, not at the time of filling, so a second
        // tap on the same room does nothing.
        if (room != _chosen) onChosen(room);
    });
    onClick(cell.find("btn_delete"), [room] { askToDelete(room); });
}

void ChatRooms::showFriend(Widget& cell, const ChatRoomId& room) {
    // A private room bears the id of the other player, which is why it can serve for the friend
    // lookup and for the message search.
    const PlayerId id{room.value};
    const auto name = cell.find<Label>("lab_name");
    const Ref<Widget> head = cell.find("wt_head");
    if (const Ref<FriendVo> friendVo = FriendController::get().getModel().getFriendById(id)) {
        name->setText(friendVo->getName());
        PropHead::createHead(head, friendVo->getHeadId(),
                             {.frameId = friendVo->getHeadBg(), .lv = friendVo->getLv(), .scale = kHeadScale});
    } else if (const Ref<ChatVo> message =
                   ChatController::get().getModel().getChatVoByPlayerId(ChatDefine::channelID::privateChat, room, id)) {
        // Not a friend any more: the messages still tell who it was.
        name->setText(message->getSenderName());
        PropHead::createHead(head, message->getHeadIcon(), {.frameId = message->getHeadBg(), .scale = kHeadScale});
    } else {
        // With neither a friend nor a message, name and head are emptied, so that nothing from an
        // earlier filling stays in the cell.
        name->setText("");
        PropCell::clear(head);
    }
}
