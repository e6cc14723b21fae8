#pragma once

namespace GuildDefine {

/// The player level that opens guilds.
constexpr int getGuildOpenLvlLimit() {
    return 18;
}

int getGuildSkillMaxLvl();

}  // namespace GuildDefine
