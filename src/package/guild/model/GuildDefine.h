#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"

/// The vocabulary of the guild.
namespace GuildDefine {

/// A lower number is a higher rank.
enum class GUILD_POSITION { None, MASTER, VICE_MASTER, MASS };

enum class GUILD_LOG_TYPE {
    /// Every entry.
    COMMON = 1,
    WAR,
    CONTRIBUTE,
    /// The guild's bosses.
    DUP,
};

enum class GUILD_RECRUIT { Free, ByApplication };

inline constexpr int GUILD_NAME_MIN_STR_LEN = 2;
// The level that an applicant needs; 1 is no limit.
inline constexpr int GUILD_MIN_LVL_LIMIT = 1, GUILD_MAX_LVL_LIMIT = 60;
/// The top of the day's contribution bar.
inline constexpr Amount GUILD_MAX_CONTRIBUTE = 3000;
inline constexpr int kContributionTid = 10;

/// Empty for no position.
std::string GUILD_POSITION_STR(GUILD_POSITION position);
std::string GUILD_OPEN_RECRUIT_STR(GUILD_RECRUIT mode);

/// The player level that opens guilds.
constexpr int getGuildOpenLvlLimit() {
    return 18;
}

}  // namespace GuildDefine

using GuildDefine::GUILD_LOG_TYPE;
using GuildDefine::GUILD_POSITION;
using GuildDefine::GUILD_RECRUIT;
