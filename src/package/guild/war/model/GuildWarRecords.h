#pragma once

#include "base/Json.h"
#include "package/hero/HeroRecords.h"

// What the server tells of a guild war. All times are server times.

/// Where the war stands. The server counts three phases; the last two begin by the clock.
enum class GuildWarStatus {
    /// No war is known.
    None,
    /// The guilds are paired.
    Prepared,
    /// Members challenge the towers of the foe.
    Fighting,
    /// The outcome shows, and boxes can be opened.
    Decided,
    /// Boxes can still be opened.
    Closing,
    Over,
};

/// A member who takes part, as a tower on the map.
struct GuildWarTower {
    static constexpr int kStars = 3;

    /// His place in the line of his guild, from 1.
    int id = 0;
    PlayerId player_id;
    std::string player_name;
    int server_id = 0;
    Amount fight = 0;
    /// Stars still to be won from him; a tower with none is a ruin.
    int star = 0;
    int is_battle = 0;
    FIELDS(id, player_id, player_name, server_id, fight, star, is_battle)

    int getLostStars() const { return kStars - star; }
    bool isRuin() const { return star == 0; }
};

struct GuildWarRank {
    int rank = 0;
    PlayerId player_id;
    std::string player_name;
    int head = 0, player_lvl = 0;
    /// Stars won.
    int star = 0;
    Amount score = 0;
    FIELDS(rank, player_id, player_name, head, player_lvl, star, score)
};

/// Two guilds at war.
struct GuildWarMatch {
    enum State { Paired = 1, Fighting, Decided };
    enum Result { Won = 1, Drawn };

    int state = 0;
    int result_1 = 0, result_2 = 0;
    std::string guild_name_1;
    int server_id_1 = 0, guild_rank_1 = 0;
    std::string guild_name_2;
    int server_id_2 = 0, guild_rank_2 = 0;
    FIELDS(state, result_1, result_2, guild_name_1, server_id_1, guild_rank_1, guild_name_2, server_id_2, guild_rank_2)
};

/// The winners' boxes look better.
enum class GuildWarBoxType { Winner = 1, Loser };

struct GuildWarBox {
    enum State { Closed = 1, Opened };

    int box_id = 0;
    int state = 0;
    /// Who opened it, and what it held.
    PlayerId player_id;
    std::string player_name;
    ItemTid item_tid;
    Amount item_num = 0;
    FIELDS(box_id, state, player_id, player_name, item_tid, item_num)
};

enum class GuildWarLogType { Own = 1, Guild };

struct GuildWarLog {
    std::int64_t time = 0;
    TextId lan_id;
    /// As those of a `GuildLogVo`.
    std::vector<Json> params;
    FIELDS(time, lan_id, params)
};

/// An attack on a member.
struct GuildWarDefence {
    BattleId battle_id;
    std::int64_t challenge_time = 0;
    /// The attacker, with his line-up.
    std::string player_name;
    int formation = 0;
    std::vector<ServerOtherHero> hero_mapping_list;
    /// From 1 to 3.
    int challenge_star = 0;
    /// 1 when the attacker won.
    int result = 0;
    FIELDS(battle_id, challenge_time, player_name, formation, hero_mapping_list, challenge_star, result)
};
