#pragma once

#include "package/chat/ChatRecords.h"
#include "package/props/model/vo/ItemVo.h"

/// A chat message, as the server sent it, with its place in the store.
class ChatVo : public Object {
public:
    /// What names a template without a row is left out and logged.
    void parseServerData(const ServerChatMessage& record, ChatDefine::channelID channel, const ChatRoomId& room);

    ChatDefine::channelID getChannelId() const { return _channelId; }
    const ChatRoomId& getRoomId() const { return _roomId; }

    std::int64_t getId() const { return _record.id; }
    ChatDefine::ChatMsgType getType() const { return _record.type; }
    /// The text as typed: it is no markup.
    const std::string& getCentent() const { return _record.content; }
    TextId getLanguageId() const { return _record.tid; }
    const ChatParams& getParam() const { return _record.params; }
    /// The last parameter of that type; "" without one.
    std::string getParam(ChatDefine::ChatParamType type) const;
    /// The same as a number; 0 without one.
    int getParamNumber(ChatDefine::ChatParamType type) const;

    // The sender.
    const PlayerId& getSendPlayerId() const { return _record.sender_id; }
    const std::string& getSenderName() const { return _record.sender_name; }
    const std::string& getCityName() const { return _record.sender_posname; }
    bool isVip() const { return _record.sender_vip > 0; }
    int getHeadIcon() const { return _record.sender_head; }
    int getHeadBg() const { return _record.sender_head_bg; }
    int getSex() const { return _record.sender_head_sex; }
    int getTitleId() const { return _record.title_id; }
    std::string getServerName() const;

    // What was sent with it.
    const ItemVos& getItemList() const { return _items; }
    /// The hero of a shared card, or null.
    const Ref<HeroVo>& getHeroInfo() const { return _hero; }
    const AttrValues& getAttrList() const { return _record.attr_list; }

    /// Whether the player wrote it.
    bool isSelf() const;
    /// Whether it mentions the player, who has not been shown it yet.
    bool isCallSelf() const { return _isCallSelf; }
    void resetCallSelf() { _isCallSelf = false; }
    /// Whether it is like a known advert, so that the player may report it.
    bool isAd() const { return _isAd; }
    void setAd(bool isAd) { _isAd = isAd; }

    bool isSystemInfo() const { return getType() == ChatDefine::ChatMsgType::system; }
    bool isRedBag() const { return getType() == ChatDefine::ChatMsgType::System_RedBag; }
    bool isTeamRadio() const { return getType() == ChatDefine::ChatMsgType::Team_Radio; }

private:
    ServerChatMessage _record;
    ChatDefine::channelID _channelId{};
    ChatRoomId _roomId;
    ItemVos _items;
    Ref<HeroVo> _hero;
    bool _isCallSelf = false, _isAd = false;
};
