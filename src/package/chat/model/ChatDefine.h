#pragma once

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
