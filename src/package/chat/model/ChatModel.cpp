/*
 * Stores chat messages by channel and room, counts the new ones and announces changes through
 * global events. A server batch enters through updateChatInfo, which opens the room, sorts and
 * counts; addMessage then marks adverts, stores the message and trims the room to the channel's
 * cache size. The counts are kept apart from the messages, so trimming or deleting messages does
 * not lower them. The time of the last visit lies in the key-value store and outlasts a reset.
 */
#include "package/chat/model/ChatModel.h"

#include "base/Ranges.h"
#include "package/chat/ChatEvents.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatTables.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/global/GameData.h"
#include "package/global/KingData.h"
#include "platform/device/KeyValueStore.h"

using ChatDefine::channelID;

namespace {

/// A server that has been open for longer talks mostly with others.
constexpr int kDaysOfOwnWorld = 30;
/// The part of its length in which a text may differ from a known advert.
constexpr double kAdvertTolerance = 0.2;

bool hasTab(channelID channel) {
    const auto row = ChatRules::getChannel(channel);
    return row && row->hasTab();
}

// The player's id is part of the key, so that several accounts on one device keep separate visit
// times.
std::string visitKey() {
    return KingData::get().getPlayerId().value + "closeChatView";
}

/// Whether a message counts for the red dots. Notices never do.
bool isNew(const ServerChatMessage& message, channelID channel, int mode, Timestamp lastVisit) {
    // In the kNew mode a message counts whatever its time. In other modes it must be later than
    // the last visit: with a visit at 1000, one sent at 1000 is old and one sent at 1001 is new.
    return channel != channelID::system && (mode == SC_CHAT_LIST::kNew || message.send_time > lastVisit);
}

}  // namespace

void ChatModel::resetData() {
    _rooms.clear();
    _newCounts.clear();
    _privateRooms.clear();
    _adverts.clear();
    fireGlobalEvent(Event::CLEAR_CHAT_INFO);
}

void ChatModel::updateChatInfo(channelID channel, int mode, std::vector<ChatRoomMessages> rooms) {
    const Timestamp lastVisit = getLastVisit();
    for (ChatRoomMessages& entry : rooms) {
        // The bare lookup creates the room, so that it exists even when its list of messages is
        // empty.
        _rooms[channel][entry.room_id];
        if (channel == channelID::privateChat) addPrivateRoom(entry.room_id, false);
        // Storing appends, and trimming takes from the front, so the batch must be in order of id
        // before it is added. Messages already stored are not sorted again.
        sortBy(entry.chat_list, &ServerChatMessage::id);
        for (const ServerChatMessage& message : entry.chat_list) {
            // Counted before the message is stored, so that listeners to ADD_CHAT_INFO already
            // read the raised number.
            if (isNew(message, channel, mode, lastVisit)) ++_newCounts[channel];
            addMessage(message, channel, entry.room_id);
        }
        fireGlobalEvent(Event::UPDATE_CHAT_INFO_NUM, {channel, entry.room_id, getNewMsgNum(channel)});
    }
    fireGlobalEvent(Event::UPDATE_CHAT_INFO_ALL_NUM);
}

void ChatModel::addMessage(const ServerChatMessage& record, channelID channel, const ChatRoomId& room) {
    const auto message = make<ChatVo>();
    message->parseServerData(record, channel, room);
    // Must come before the event below, whose listeners may read the mark.
    if (message->getType() == ChatDefine::ChatMsgType::playerChat && !message->isSelf())
        message->setAd(checkIsAds(message->getCentent()));
    _rooms[channel][room].push_back(message);
    fireGlobalEvent(Event::ADD_CHAT_INFO, {channel, room, message});

    const auto row = ChatRules::getChannel(channel);
    ChatVos& messages = _rooms[channel][room];
    // One message comes in per call, so dropping one is enough to hold the limit: with a cache_num
    // of 100, the 101st message pushes out the first. A channel without a row is not trimmed.
    if (!row || std::ssize(messages) <= row->cache_num) return;
    // This reference keeps the message alive after the erase, because the event still carries it.
    const Ref<ChatVo> oldest = messages.front();
    messages.erase(messages.begin());
    fireGlobalEvent(Event::REMOVE_CHAT_INFO, {channel, room, oldest});
}

void ChatModel::deleteChatInfo(const std::vector<PlayerId>& playerIds) {
    const auto goes = [&](const Ref<ChatVo>& message) {
        return !message->isSelf() && contains(playerIds, message->getSendPlayerId());
    };
    // Removed messages are collected first and announced after the loops, so that listeners find
    // the store already without them and cannot disturb the iteration.
    std::vector<ChatAddition> removed;
    for (auto& [channel, rooms] : _rooms) {
        for (auto& [room, messages] : rooms) {
            for (const Ref<ChatVo>& message : messages)
                if (goes(message)) removed.push_back({channel, room, message});
            std::erase_if(messages, goes);
        }
    }
    for (const ChatAddition& message : reverseTable(removed)) fireGlobalEvent(Event::REMOVE_CHAT_INFO, message);
}

// The rooms stay, emptied, and no REMOVE_CHAT_INFO is fired for their messages; the one event
// comes from resetting the count.
void ChatModel::clearGuideInfo() {
    for (auto& [room, messages] : _rooms[channelID::guild]) messages.clear();
    setChannelNumZore(channelID::guild);
}

const ChatVos& ChatModel::getChatListByChannelId(channelID channel, const ChatRoomId& room) const {
    // Static, because the method returns a reference that must stay valid when there is no such
    // room. The lookup itself creates none.
    static const ChatVos kNone;
    const auto* rooms = findValue(_rooms, channel);
    const ChatVos* messages = rooms ? findValue(*rooms, room) : nullptr;
    return messages ? *messages : kNone;
}

Ref<ChatVo> ChatModel::getChatVoById(channelID channel, const ChatRoomId& room, std::int64_t id) const {
    const auto* message = findBy(getChatListByChannelId(channel, room), &ChatVo::getId, id);
    return message ? *message : nullptr;
}

Ref<ChatVo> ChatModel::getChatVoByPlayerId(channelID channel, const ChatRoomId& room, const PlayerId& playerId) const {
    const auto* message = findBy(getChatListByChannelId(channel, room), &ChatVo::getSendPlayerId, playerId);
    return message ? *message : nullptr;
}

int ChatModel::getNewMsgNum(channelID channel) const {
    return getOr(_newCounts, channel);
}

void ChatModel::setChannelNumZore(channelID channel) {
    _newCounts.erase(channel);
    fireGlobalEvent(Event::UPDATE_CHAT_INFO_ALL_NUM);
}

int ChatModel::getTotalNum() const {
    return sumOf(_newCounts, [](const auto& entry) { return hasTab(entry.first) ? entry.second : 0; });
}

// On day 31 new cross-server messages come first, then those of the world channel, then the lowest
// channel number that has a tab and new messages, as the map is ordered by channel. Up to day 30
// the cross-server channel gets no precedence.
channelID ChatModel::getNewMsgChannel() const {
    const bool meetsOthers = GameData::get().getOpenDays() > kDaysOfOwnWorld;
    if (meetsOthers && getNewMsgNum(channelID::corssServer) > 0) return channelID::corssServer;
    if (getNewMsgNum(channelID::world) > 0) return channelID::world;
    for (const auto& [channel, count] : _newCounts)
        if (count > 0 && hasTab(channel)) return channel;
    return meetsOthers ? channelID::corssServer : channelID::world;
}

void ChatModel::addPrivateRoom(const ChatRoomId& room, bool isLaunchBySelf) {
    // A known room keeps its place in the list and fires no event.
    if (isAlreadyCreateRooom(room)) return;
    _privateRooms.insert(_privateRooms.begin(), room);
    _rooms[channelID::privateChat][room];
    fireGlobalEvent(Event::ADD_PRIVATE_CHAT_ROOM, {room, isLaunchBySelf});
}

void ChatModel::removePrivateRoom(const ChatRoomId& room) {
    std::erase(_privateRooms, room);
    _rooms[channelID::privateChat].erase(room);
    fireGlobalEvent(Event::REMOVE_PRIVATE_CHAT_ROOM, room);
}

bool ChatModel::isAlreadyCreateRooom(const ChatRoomId& room) const {
    return contains(_privateRooms, room);
}

// True for numbers that are no emoticon: 11 to 38 are valid, 10 and 39 are not.
bool ChatModel::isInvalidEnjoyId(int face) {
    return face <= ChatDefine::FaceBeginCount || face > ChatDefine::FaceNum;
}

void ChatModel::addTextLib(const std::string& text) {
    // A text contained in a known advert is skipped, but a longer one that contains a known advert
    // is added.
    if (std::ranges::none_of(_adverts, [&](const std::string& known) { return containsText(known, text); }))
        _adverts.push_back(text);
}

bool ChatModel::checkIsAds(std::string_view text) const {
    return std::ranges::any_of(_adverts, [&](const std::string& known) {
        // The tolerance follows the longer text, in bytes: against 30 bytes fewer than 6 may
        // differ. Two empty texts do not match, since 0 is not below 0.
        const auto longer = static_cast<double>(std::max(text.size(), known.size()));
        return ChatUtil::checkStrDistance(text, known) < kAdvertTolerance * longer;
    });
}

Timestamp ChatModel::getLastVisit() {
    return KeyValueStore::get().getIntegerForKey(visitKey());
}

void ChatModel::noteVisit() {
    KeyValueStore::get().setIntegerForKey(visitKey(), serverTime());
}
