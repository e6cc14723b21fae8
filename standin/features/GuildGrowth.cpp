#include "standin/Session.h"
#include "standin/features/Guild.h"

// The guild's donations, skills, activity level and red packets.

namespace standin {
namespace {

struct GrowthState {
    SC_GUILD_CONTRIBUTE_PANEL donations{{{1, GuildContributeState::Ready},
                                         {2, GuildContributeState::Ready},
                                         {3, GuildContributeState::Ready}},
                                        {{1, GuildContributeState::Ready},
                                         {2, GuildContributeState::Closed},
                                         {3, GuildContributeState::Closed}},
                                        1600};
    SC_GUILD_SKILL_PANEL skills{{{JOB::MAGE, 7}, {JOB::WARRIOR, 13}, {JOB::MT, 4}, {JOB::ASSIST, 0}}};
    SC_GUILD_ACTIVE_PANEL active{2, 460, {{1, 1, 1}, {2, 0, 1}, {3, 0, 1}, {4, 1, 1}, {5, 0, 1}, {6, 0, 1}, {7, 0, 1},
                                          {8, 0, 1}},
                                 120, 940};
};

}  // namespace

void sendGuildGrowth(Session& session) {
    const GrowthState& state = session.state<GrowthState>();
    session.send(state.donations);
    session.send(state.skills);
    session.send(state.active);
}

void forgetGuildGrowth(Session& session) {
    session.state<GrowthState>() = {};
}

void registerGuildGrowth(Script&) {}

}  // namespace standin
