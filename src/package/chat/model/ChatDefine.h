#pragma once

#include <array>
#include <string_view>

namespace ChatDefine {

enum class channelID {
    province = 1,
    corssServer = 2,
    world = 3,
    guild = 4,
    privateChat = 5,
    system = 6,
    champion = 8,
    NationWar = 9,
    Uncommon = 10,
    Beauty = 11,
};

enum class ChatMsgType {
    playerChat = 1,
    /// A shared battle.
    fight = 2,
    /// A shared hero.
    heroInfo = 3,
    system = 4,
    shareTask = 5,
    /// The card of a ranked season.
    UncommonStep = 6,
    System_RedBag = 7,
    /// An invitation to a team.
    Team_Radio = 8,
};

/// An emoticon is written as "#" and its number, which is one after the first of these, up to the second.
inline constexpr int FaceBeginCount = 10, FaceNum = 38;
/// The emoticons that one message may hold.
inline constexpr int MaxFaces = 5;

/// The pages of the emoticon panel.
enum class FaceType { enjoy = 1, item, equip };

/// What marks a system notice, by its `systemType` parameter, from 1.
inline constexpr std::array<std::string_view, 7> ChatTag{
    "txt_cn_chat_icon_cross.png", "txt_cn_chat_icon_drama.png",  "txt_cn_chat_icon_friend.png",
    "txt_cn_chat_icon_gang.png",  "txt_cn_chat_icon_notice.png", "txt_cn_chat_icon_system.png",
    "txt_cn_chat_icon_world.png",
};

enum class ShareType { Task = 1, UncommonStep };

/// The types of the values that go with a share.
enum class ShareAttrKey { TaskId = 1 };

/// The kinds of argument in a message; a link carries its kind before the first "#".
enum class ChatParamType {
    systemType = 1,
    txtType = 2,
    toBeStrong = 3,
    fightStarRiver = 4,
    advance = 5,
    itemType = 6,
    callSomeone = 7,
    applyJionGuild = 8,
    welcomeNewbie = 9,
    jjpk = 10,
    vedio = 11,
    JoinGuildWar = 12,
    Ladder = 13,
    UncommonStep = 14,
    HeroInfo = 15,
    guildLv = 16,
    holyItemLv = 17,
    holyItemStep = 18,
    Fashion = 19,
    redbagId = 20,
    redbagTid = 21,
    ItemTid = 22,
    PlayerLv = 23,
    WorldBoss = 24,
    TeamLeaderPower = 25,
    TeamLvLimit = 26,
    TeamPowerLimit = 27,
    TeamId = 28,
    TeamView = 29,
    KingUncommonStep = 30,
    MergeServer = 31,
    CrossBoss = 32,
    redBagSendName = 33,
    JZArena = 34,
    swornHallSkillLv = 35,
    dishaLv = 36,
    EquityPvp = 37,
};

}  // namespace ChatDefine
