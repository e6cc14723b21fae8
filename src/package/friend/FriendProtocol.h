#pragma once

#include "base/Json.h"
#include "package/dragon/DragonRecords.h"
#include "package/friend/model/FriendDefine.h"
#include "package/hero/HeroRecords.h"

/// A player in one of the lists, or one whom the server proposes.
struct ServerFriend {
    PlayerId id;
    std::string name;
    int level = 0;
    Amount fight = 0;
    int head_id = 0, head_bg = 0;
    /// When the player left, in seconds.
    std::int64_t offline_time = 0;
    bool is_online = false;
    /// The player has given this friend points, and has taken those that the friend gave.
    bool is_give = false, is_get = false;
    FIELDS(id, name, level, fight, head_id, head_bg, offline_time, is_online, is_give, is_get)
};
using ServerFriends = std::vector<ServerFriend>;

// The lists.

/// Comes unasked, and names only those who have changed since the last one.
struct SC_FRIEND_LIST {
    ServerFriends friends, gifts, applications, blacks;
    int giveTimes = 0;
    PACKET(SC_FRIEND_LIST, 19001, friends, gifts, applications, blacks, giveTimes)
};

struct SC_FRIEND_UPDATE {
    FriendListType list{};
    ServerFriends added, updated, deleted;
    PACKET(SC_FRIEND_UPDATE, 19002, list, added, updated, deleted)
};

struct CS_GET_ONE_LIST {
    FriendListType list{};
    PACKET(CS_GET_ONE_LIST, 19003, list)
};

struct SC_GET_ONE_LIST {
    FriendListType list{};
    ServerFriends friends;
    PACKET(SC_GET_ONE_LIST, 19004, list, friends)
};

// Friends. What these requests change comes as an update of the lists.

struct CS_ADD_FRIEND {
    PlayerId playerId;
    PACKET(CS_ADD_FRIEND, 19005, playerId)
};

struct CS_ADD_FRIEND_REPLY {
    PlayerId playerId;
    FriendAnswer answer{};
    PACKET(CS_ADD_FRIEND_REPLY, 19006, playerId, answer)
};

struct CS_ONE_KEY_AGREE_ADD_FRIEND {
    PACKET(CS_ONE_KEY_AGREE_ADD_FRIEND, 19007)
};

struct CS_ONE_KEY_REFUSE_ADD_FRIEND {
    PACKET(CS_ONE_KEY_REFUSE_ADD_FRIEND, 19008)
};

struct CS_DELETE_FRIEND {
    PlayerId playerId;
    PACKET(CS_DELETE_FRIEND, 19009, playerId)
};

struct CS_ADD_BLACK {
    PlayerId playerId;
    PACKET(CS_ADD_BLACK, 19010, playerId)
};

struct CS_DELETE_BLACK {
    PlayerId playerId;
    PACKET(CS_DELETE_BLACK, 19011, playerId)
};

struct CS_RECOMMEND_FRIEND {
    PACKET(CS_RECOMMEND_FRIEND, 19012)
};

struct SC_RECOMMEND_FRIEND {
    ServerFriends friends;
    PACKET(SC_RECOMMEND_FRIEND, 19013, friends)
};

struct CS_FIND_FRIEND_BY_NAME {
    std::string name;
    PACKET(CS_FIND_FRIEND_BY_NAME, 19014, name)
};

struct SC_FIND_FRIEND_BY_NAME {
    Json unread;
    ServerFriends friends;
    PACKET(SC_FIND_FRIEND_BY_NAME, 19015, unread, friends)
};

// Friendship points. A result of 1 is success.

struct CS_GIVE_FRIEND_POINT {
    PlayerId playerId;
    PACKET(CS_GIVE_FRIEND_POINT, 19016, playerId)
};

struct SC_FRIEND_POINT {
    int result = 0;
    Json unread;
    /// What the giver gets for it.
    Amount coins = 0;
    PACKET(SC_FRIEND_POINT, 19017, result, unread, coins)
};

struct CS_ALL_FRIEND_POINT {
    PACKET(CS_ALL_FRIEND_POINT, 19018)
};

struct FriendPointGain {
    /// The coins for one gift.
    Amount param = 0;
    FIELDS(param)
};
struct SC_ALL_FRIEND_POINT {
    int result = 0;
    std::vector<FriendPointGain> gains;
    PACKET(SC_ALL_FRIEND_POINT, 19019, result, gains)
};

struct CS_GET_FRIEND_POINT {
    PlayerId playerId;
    PACKET(CS_GET_FRIEND_POINT, 19020, playerId)
};

struct SC_GET_FRIEND_POINT {
    int result = 0;
    PlayerId playerId;
    PACKET(SC_GET_FRIEND_POINT, 19021, result, playerId)
};

struct CS_GET_ALL_POINT {
    PACKET(CS_GET_ALL_POINT, 19022)
};

struct SC_GET_ALL_POINT {
    int result = 0;
    Json unread;
    PACKET(SC_GET_ALL_POINT, 19023, result, unread)
};

struct SC_UPDATE_GIVE_TIMES {
    int giveTimes = 0;
    PACKET(SC_UPDATE_GIVE_TIMES, 19024, giveTimes)
};

// What the player sees of another.

struct CS_GET_PLAYER_INFO {
    PlayerId playerId;
    Player_Source source = Player_Source::General;
    CardFunType funType = CardFunType::General;
    PACKET(CS_GET_PLAYER_INFO, 19025, playerId, source, funType)
};

/// A player's card.
struct SC_GET_PLAYER_INFO {
    PlayerId id;
    std::string name;
    int level = 0;
    /// `SEX_MAN`, or 0 for a woman.
    int sex = 0;
    Amount fight = 0;
    /// The arena dan; 0 for none.
    int stage = 0;
    int head_id = 0;
    int vip = 0;
    int head_bg = 0;
    GuildId guild_id;
    /// Empty without a guild.
    std::string guild_name;
    std::vector<ServerOtherHero> hero_list;
    Player_Source source{};
    int province = 0, city = 0;
    /// The substitutes among `hero_list`.
    std::vector<HeroId> alternate_list;
    int dragon_level = 0;
    std::vector<DragonSlotInfoVo> dragon_slot_list;
    /// 0 for none.
    int beauty_id = 0;
    int dragon_destiny_lv = 0;
    int title_id = 0;
    PACKET(SC_GET_PLAYER_INFO, 19026, id, name, level, sex, fight, stage, head_id, vip, head_bg, guild_id, guild_name,
           hero_list, source, province, city, alternate_list, dragon_level, dragon_slot_list, beauty_id,
           dragon_destiny_lv, title_id)
};

struct CS_GET_HERO_INFO {
    PlayerId playerId;
    HeroId heroId;
    Player_Source source{};
    HeroFunType funType{};
    PACKET(CS_GET_HERO_INFO, 19027, playerId, heroId, source, funType)
};

/// One hero, with the bonuses of its owner.
struct SC_GET_HERO_INFO {
    std::vector<ServerOtherHero> heroes;
    PlayerId playerId;
    Columns<AttrValue> attrs;
    int guildSkillLv = 0;
    int holyLv = 0, holyStep = 0;
    int source = 0;
    int swornSkillLv = 0;
    int dishaLv = 0;
    PACKET(SC_GET_HERO_INFO, 19028, heroes, playerId, attrs, guildSkillLv, holyLv, holyStep, source, swornSkillLv,
           dishaLv)
};

struct CS_GET_BEAUTY_INFO {
    PlayerId playerId;
    int beautyId = 0;
    Player_Source source{};
    CardFunType funType{};
    PACKET(CS_GET_BEAUTY_INFO, 19029, playerId, beautyId, source, funType)
};

struct SC_GET_BEAUTY_INFO {
    int beautyId = 0;
    int slimLv = 0;
    Columns<AttrValue> slimAttrs;
    int awardLv = 0, skillLv = 0, patronizeLv = 0;
    PACKET(SC_GET_BEAUTY_INFO, 19030, beautyId, slimLv, slimAttrs, awardLv, skillLv, patronizeLv)
};
