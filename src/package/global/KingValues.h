#pragma once

#include "core/utils/ServerClock.h"
#include "package/global/GameDefine.h"
#include "package/global/PlayerProtocol.h"

/// The player's own values, as they are before the server has sent any.
struct KingValues {
    PlayerId kingId{"0"};
    std::string kingName = " ";
    int level = 0, vipLevel = 0, sex = SEX_MAN;
    Amount exp = 100, maxExp = 1000, fight = 0;
    int avatar = 0, head = 1, headFrame = 1, title = 0;
    int province = 0, city = 0;
    /// The arena dan; 0 is unranked.
    int duanwei = 0;
    int fans = 0, videoLikedNum = 0, ladderLikeNum = 0;
    int holyEquipMaxStar = 1;
    Timestamp playerCreateTime = 0;

    Amount coin = 0, diamond = 0, heroExp = 0;
    Amount ladderPoint = 0, worldBossScore = 0, crossBossScore = 0, heavenPoint = 0;
    Amount mysteryBadge = 0, winterSnow = 0, newYear = 0, festivalTickets = 0, yuanXiao = 0, lotteryTicket = 0;
    std::vector<CoinExchangeOffer> exchange_list;
    Timestamp exchange_reset_time = 0;

    int isFirstPay = 0, isBuySuperMouthCard = 0;
    Amount payTotalMoney = 0;
    /// The state of the real-name award.
    int fcmState = 0;
    /// The play-time message that waits for the outcome of a real-name check.
    std::string fcmKickOutMsg;
    bool isOpenBindPhone = false;

    int serverId = 0, worldLevel = 0;
    bool isMergeServer = false;
};

/// What the player has as a member of a guild, and loses on leaving it.
struct KingGuildMembership {
    GuildId guildID{"0"};
    std::string guildName, guildDeclaration, guildMasterName;
    int guildLvl = 0, guildMemberNum = 0, guildPos = 0;
    Amount guildExp = 0, guildContribute = 0;
    int guildDupTimes = 0, guildDupBuyTimes = 0;
};

/// What outlasts a membership.
struct KingGuildHistory {
    Timestamp guildNextJoinTime = 0, guildEnterTime = 0;
    int toDayInvitation = 0, guildLastQuitType = 0;
    Amount guildBattleShopExp = 0;
};
