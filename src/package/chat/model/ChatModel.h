#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"
#include "package/chat/ChatRecords.h"

class ChatVo;
using ChatVos = std::vector<Ref<ChatVo>>;

/// The messages of every channel and room, how many of them are new, and the private rooms. A lost link empties it.
class ChatModel : public BaseModel {
public:
    using channelID = ChatDefine::channelID;

    void init() override { resetData(); }
    void resetData();

    // Filling.
    void updateChatInfo(channelID channel, int mode, std::vector<ChatRoomMessages> rooms);
    /// Takes away all that these players wrote, but for the player's own messages.
    void deleteChatInfo(const std::vector<PlayerId>& playerIds);
    /// For a player who has left the guild.
    void clearGuideInfo();

    // Messages, the oldest first.
    const ChatVos& getChatListByChannelId(channelID channel,
                                          const ChatRoomId& room = ChatRoomId{kPublicChatRoom}) const;
    /// Null when it has left the store, as with the next.
    Ref<ChatVo> getChatVoById(channelID channel, const ChatRoomId& room, std::int64_t id) const;
    /// The oldest of that sender.
    Ref<ChatVo> getChatVoByPlayerId(channelID channel, const ChatRoomId& room, const PlayerId& playerId) const;

    // New messages.
    int getNewMsgNum(channelID channel) const;
    void setChannelNumZore(channelID channel);
    /// Those of the channels that the chat screen shows.
    int getTotalNum() const;
    /// The channel on which the chat had best open.
    channelID getNewMsgChannel() const;

    // Private rooms, the latest first.
    void addPrivateRoom(const ChatRoomId& room, bool isLaunchBySelf);
    void removePrivateRoom(const ChatRoomId& room);
    bool isAlreadyCreateRooom(const ChatRoomId& room) const;
    const std::vector<ChatRoomId>& getPrivateChatList() const { return _privateRooms; }

    static bool isInvalidEnjoyId(int face);

    // Known adverts. A message much like one of them is marked as it comes.
    void addTextLib(const std::string& text);
    bool checkIsAds(std::string_view text) const;

    /// When the player last opened or closed the chat; older messages are not new.
    static Timestamp getLastVisit();
    static void noteVisit();

private:
    void addMessage(const ServerChatMessage& record, channelID channel, const ChatRoomId& room);

    std::map<channelID, std::map<ChatRoomId, ChatVos>> _rooms;
    std::map<channelID, int> _newCounts;
    std::vector<ChatRoomId> _privateRooms;
    std::vector<std::string> _adverts;
};
