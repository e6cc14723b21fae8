#pragma once

#include <functional>

#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"

// The player's guild. The veteran leads one, whose members are some of `people()`; a guild that the player founds or
// joins later has others of them.
namespace standin {

class Session;
struct Person;

bool isInGuild(Session& session);

struct RealmGuild {
    GuildVo record;
    /// Of all its members.
    Amount power = 0;
};
/// The guilds that one can join or meets on the boards, the strongest first. The player's own is as he has made it.
std::vector<RealmGuild> guildsOfRealm(Session& session);
/// The name of his guild, which the player may have taken him into or out of; empty without one.
std::string guildNameOf(Session& session, const Person& person);

/// The player himself included; none without a guild.
const std::vector<GuildMemberVo>& guildMembers(Session& session);
/// Changes a member's record, and tells the client. Nothing happens for a stranger.
void changeMember(Session& session, const PlayerId& id, const std::function<void(GuildMemberVo&)>& change);
/// Adds an entry to the guild's log.
void logInGuild(Session& session, GUILD_LOG_TYPE type, TextId text, std::vector<std::string> params);
/// Completes the guild's level as far as that reaches.
void addGuildExp(Session& session, Amount exp);

// What the guild's other buildings hold. A guild has done nothing yet when the player founds or joins it.
/// At entry, and when the player has joined. See GuildGrowth.cpp.
void sendGuildGrowth(Session& session);
/// The player's, from 0 on.
int guildActivityLevel(Session& session);
/// The veteran's guild has long been busy.
void seedGuildGrowth(Session& session);
void seedGuildBosses(Session& session);
/// The player has left.
void forgetGuildGrowth(Session& session);
void forgetGuildBosses(Session& session);
void forgetGuildWar(Session& session);

}  // namespace standin
