#pragma once

#include "core/config/ConfigTable.h"
#include "package/guild/model/vo/GuildMemberVo.h"

struct GuildRedPacketCfg;

using RedPacketId = Id<"red packet">;

enum class RedPacketState {
    CanGrab = 1,
    /// No share was left for the player.
    Gone,
    Grabbed,
};

/// A red packet that a member has given to the guild.
struct GuildRedPacketVo {
    RedPacketId id;
    /// The row in "guild_red_packet_config".
    int type = 0;
    PlayerId send_id;
    /// Its end.
    Timestamp time = 0;
    RedPacketState state{};
    FIELDS(id, type, send_id, time, state)

    ConfigRow<GuildRedPacketCfg> getConfig() const;
    bool getIsSelfSend() const;
    /// As the guild knows him; an empty record when he has left.
    GuildMemberVo getSender() const;
};

/// A line of the ranking of those who give red packets.
struct GuildRedPacketRankVo {
    PlayerId player_id;
    std::string player_name;
    int player_head = 0;
    /// The packets given, and the money paid for them.
    int num = 0;
    double cost = 0;
    FIELDS(player_id, player_name, player_head, num, cost)

    /// 0 for one who has left the guild.
    int getPlayerLvl() const;
};
