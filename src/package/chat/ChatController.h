#pragma once

#include "core/mvc/BaseController.h"
#include "package/chat/ChatRecords.h"

class ChatModel;
struct CS_CHAT_SEND;
struct SC_CHAT_ERROR;
struct SC_CREATE_CHAT_ROOM;
struct SC_PUSH_LOGIN_NOTICE_LIST;

/// The entry point of chat: it opens the screens and sends what the player writes and shares.
class ChatController : public Controller<ChatController, ChatModel> {
public:
    using channelID = ChatDefine::channelID;

    void onOpenChatViewHandler(channelID channel);
    void closeChatView();
    /// The talk with that player. The server makes a room first, if there is none.
    void openPrivateView(const PlayerId& playerId);
    /// The emoticons, and what the player can show of the bag.
    void openFaceView(channelID channel);
    /// The channel on which the chat had best open.
    channelID getNewMsgChannel() const;

    /// The answer is an event when the server accepts the message, and a toast when not.
    void reqSendChatInfo(const CS_CHAT_SEND& message);
    /// A message to the one room of a public channel.
    void reqSendChatInfo(channelID channel, const std::string& text);
    void reqChatShare(ChatDefine::ShareType type, channelID channel, const std::vector<TypeValue>& attrs);
    void reqCreateChatRoom(const PlayerId& playerId);
    void reqDeleteRoom(const ChatRoomId& room);
    /// The answer opens the season card that the message shares.
    void reqGetChatExtraContent(const std::string& channel, const std::string& room, const std::string& message);
    void reqCloseTodayLoginNotice(int resource);
    void sendWelcomeNewPlayer(const std::string& text);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;

    void onSCChatError(const SC_CHAT_ERROR& packet);
    void onSCCreateChatRoom(const SC_CREATE_CHAT_ROOM& packet);
    void onSCPushLoginNoticeList(const SC_PUSH_LOGIN_NOTICE_LIST& packet);
};
