#pragma once

#include "core/utils/ServerClock.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

/// The vocabulary of the guild, and the rules that the system parameters hold.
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
/// Empty for a job without a skill.
std::string GUILD_SKILL_TYPE_NAME(JOB type);

/// The player level that opens guilds.
constexpr int getGuildOpenLvlLimit() {
    return 18;
}

// Diamonds, unless the name says otherwise.
Amount getGuildCreateNeedNum();
int getCreateGuildVipLimit();
Amount getChangeGuildNameNeedMoney();
Amount getReplaceMasterMoney();
/// The first reset of a guild skill.
Amount getFirstResetSkillNeedMoney();

/// How long the master must have been in the guild to hand it over.
Seconds getMakeVoerMasterCD();
/// How long a master must be away until he can be replaced.
Seconds getReplaceMasterOffTime();

// The guild's bosses: the price of each try that can be bought in a day, and the boost, in hundredths of a percent.
std::vector<Amount> getGuildDupBuyTimesMoney();
int getGuildDupDayBuyTimes();
Amount getGuildDupBuffNeedMoeny();
Amount getGuildDupBuffDeepen();
Amount getGuildDupBuffMaxDeepen();

int getGuildSkillMaxLvl();

}  // namespace GuildDefine

using GuildDefine::GUILD_LOG_TYPE;
using GuildDefine::GUILD_POSITION;
using GuildDefine::GUILD_RECRUIT;
