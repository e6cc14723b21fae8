#pragma once

#include "core/utils/ServerClock.h"
#include "package/guild/model/GuildDefine.h"

/// A member of the guild, or a player who has applied.
struct GuildMemberVo {
    PlayerId player_id;
    std::string player_name;
    Amount fight = 0;
    int level = 0, head = 1, head_bg = 0;
    /// 0 is online.
    int status = 0;
    /// Since when; means nothing while the player is online.
    Timestamp offline_time = 0;
    GUILD_POSITION position{};
    int active_lvl = 0;
    Amount contribute = 0, today_contribute = 0;
    /// How he has contributed today; 0 for not at all.
    int contribute_type = 0;
    /// The tries that he has left at the bosses.
    int dup_time = 0;
    FIELDS(player_id, player_name, fight, level, head, head_bg, status, offline_time, position, active_lvl, contribute,
           today_contribute, contribute_type, dup_time)

    bool getPlayerIsLine() const { return status == 0; }
    /// How long he has been away.
    Seconds getPlayerOffLineEndTime() const;
    /// "Online", or since when he is not.
    std::string getGuildMemberLineStr() const;
    bool getIsSelf() const;
    bool getIsGuildMaster() const { return position == GUILD_POSITION::MASTER; }
    bool getIsGuildViceMaster() const { return position == GUILD_POSITION::VICE_MASTER; }
    bool getIsGuildMass() const { return position == GUILD_POSITION::MASS; }
};
