/*
 * Stands between the chat's model, the server and the screens. Packets about messages and rooms go
 * into the model, an announcement becomes a global event, and a refused message ends as a toast.
 * The request methods pack their arguments and send them without touching the model or a screen,
 * so what the player sees changes when an answer comes. A private talk takes that way round:
 * openPrivateView asks for the room, and the answer leads back to it.
 */
#include "package/chat/ChatController.h"

#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatScreens.h"
#include "package/chat/ChatTables.h"
#include "package/chat/model/ChatModel.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guild/GuildEvents.h"
#include "package/tips/TipsController.h"

namespace {

/// Around the seconds to wait.
constexpr TextId kTooSoon{11007};
// The level is inclusive: a player at exactly this level gets the pictures.
constexpr ParamId<int> kLoginNoticeLevel{309};
constexpr double kLoginNoticeDelay = 0.5;

}  // namespace

void ChatController::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildQuitSuccess, [this] { getModel().clearGuideInfo(); });
}

void ChatController::registerSocketHandler() {
    handle(&ChatController::onSCChatError, &ChatController::onSCCreateChatRoom,
           &ChatController::onSCPushLoginNoticeList);
    handle<SC_CHAT_LIST>(
        [this](const auto& packet) { getModel().updateChatInfo(packet.channel, packet.mode, packet.rooms); });
    handle<SC_DELETE_CHAT_INFO>([this](const auto& packet) { getModel().deleteChatInfo(packet.players); });
    handle<SC_DEL_ROOM>([this](const auto& packet) { getModel().removePrivateRoom(packet.room); });
    handle<SC_HEARSAY>([](const auto& packet) {
        fireGlobalEvent(Event::AddRunningMsg, {packet.tid, packet.params, packet.content});
    });
}

void ChatController::disconnect() {
    getModel().resetData();
}

void ChatController::onOpenChatViewHandler(channelID channel) {
    Game().UI.openUI(UI::ChatView, {.channel = channel});
}

void ChatController::closeChatView() {
    Game().UI.closeUI(UI::ChatView);
}

// A private room carries the other player's id, so the model can be asked for it before the server
// is. Without a room this sends the request and opens nothing; onSCCreateChatRoom calls again when
// the answer has come.
void ChatController::openPrivateView(const PlayerId& playerId) {
    const ChatRoomId room{playerId.value};
    if (!getModel().isAlreadyCreateRooom(room)) return reqCreateChatRoom(playerId);
    Game().UI.openUI(UI::ChatView, {channelID::privateChat, room});
}

void ChatController::openFaceView(channelID channel) {
    Game().UI.openUI(UI::FaceImgView, {channel});
}

ChatDefine::channelID ChatController::getNewMsgChannel() const {
    return getModel().getNewMsgChannel();
}

void ChatController::reqSendChatInfo(const CS_CHAT_SEND& message) {
    sendMsg(message);
}

void ChatController::reqSendChatInfo(channelID channel, const std::string& text) {
    // Params and items stay empty, and the room keeps the packet's default, "1".
    reqSendChatInfo({.channel = channel, .content = text});
}

void ChatController::reqChatShare(ChatDefine::ShareType type, channelID channel, const std::vector<TypeValue>& attrs) {
    sendMsg(CS_CHAT_SHARE{type, channel, attrs});
}

void ChatController::reqCreateChatRoom(const PlayerId& playerId) {
    sendMsg(CS_CREATE_CHAT_ROOM{playerId});
}

void ChatController::reqDeleteRoom(const ChatRoomId& room) {
    sendMsg(CS_DEL_ROOM{room});
}

void ChatController::reqGetChatExtraContent(const std::string& channel, const std::string& room,
                                            const std::string& message) {
    sendMsg(CS_GET_CHAT_EXTRA_CONTENT{channel, room, message});
}

void ChatController::reqCloseTodayLoginNotice(int resource) {
    sendMsg(CS_CLOSE_TODAY_LOGIN_NOTICE{resource});
}

void ChatController::sendWelcomeNewPlayer(const std::string& text) {
    sendMsg(CS_JOIN_GUILD{text});
}

void ChatController::onSCChatError(const SC_CHAT_ERROR& packet) {
    TipsController& tips = TipsController::get();
    // The code decides how the value is read, so it must be looked at first: a time in one case, a
    // text's id in the other.
    switch (packet.code) {
        case SC_CHAT_ERROR::kAccepted: return fireGlobalEvent(Event::SEND_CHAT_SUCCESS);
        case SC_CHAT_ERROR::kTooSoon:
            return tips.showTips(kTooSoon, ChatRules::getWaitSeconds(packet.channel, packet.value, serverTime()));
        default: return tips.showTips(TextId{static_cast<int>(packet.value)});
    }
}

void ChatController::onSCCreateChatRoom(const SC_CREATE_CHAT_ROOM& packet) {
    // The room must be in the model first: openPrivateView looks for it there and would otherwise
    // send the request again.
    getModel().addPrivateRoom(packet.room, true);
    if (!Game().UI.getIsOpenUI(UI::ChatView)) openPrivateView(PlayerId{packet.room.value});
}

void ChatController::onSCPushLoginNoticeList(const SC_PUSH_LOGIN_NOTICE_LIST& packet) {
    // The ids are copied into the callback, because the packet is a reference that need not
    // outlive this call. Level and guide are tested when the delay is over, so a guide that has
    // begun in the meantime holds the pictures back.
    Game().Timer.delayCallback(kLoginNoticeDelay, detached([ids = packet.ids] {
                                   const bool isReady =
                                       KingData::get().getLevel() >= ConfigManager::getSystemParam(kLoginNoticeLevel);
                                   if (!ids.empty() && isReady && !GuideController::get().isGuiding())
                                       Game().UI.openUI(UI::BulletinFeatureView, {ids});
                               }));
}
