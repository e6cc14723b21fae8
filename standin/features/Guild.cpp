/*
 * Plays the player's guild and the other guilds of the realm. The player's KING_GUILD attributes
 * hold the guild's id, name, level and experience, and the id decides through isInGuild whether
 * there is a guild; GuildState holds its members, applicants, log and terms. guildOf fills that
 * state for a guild that the player already has, while enterGuild and leaveGuild replace
 * attributes and state together. Changes are sent to the client as they are made, and updateSelf
 * carries the player's own figures into the list of members at the heartbeat.
 */
#include "standin/features/Guild.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "package/guild/GuildTables.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Chat.h"
#include "standin/features/Days.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

using enum AttributeDefine;

namespace standin {
namespace {

/// After leaving a guild, but for the first.
constexpr std::int64_t kWaitToJoin = kHour;
constexpr Amount kInvitationPrice = 20;
/// Of a day.
constexpr int kBossTries = 2;
constexpr TextId kJoined{973130}, kExpelled{973132}, kPromoted{973133}, kDemoted{973134};
constexpr TextId kNewMaster{973135}, kDonated{973136}, kLastBlow{973137}, kBossHurt{973138}, kTookStars{973139};
constexpr TextId kDefended{973140};
/// In the chat.
constexpr TextId kLooksForMembers{917103};

/// All but those that players found. They ask for a level, and take as many members as their own allows.
struct KnownGuild {
    const char *id, *name, *master;
    // Rows that leave these out get the defaults: Five Tigers takes players from level 1 and can
    // be applied to. guildsOfRealm unpacks the rows by position, so the order of the fields
    // matters there.
    int level = 1, members = 1, levelLimit = 1;
    GuildApplyState state = GuildApplyState::CanApply;
};
constexpr KnownGuild kGuilds[]{{"3002", "Red Cliff", "LadyPlum", 9, 28, 60},
                               {"3003", "White Horse", "QuietBell", 8, 24, 40},
                               {"3001", "Peach Garden", "CedarWolf", 8, 10, 50},
                               {"3004", "Five Tigers", "OldTiger", 6, 25},
                               {"3005", "Iron Oath", "NightCrane", 5, 17},
                               {"3009", "Twelve Oaks", "LuckyCarp", 4, 21, 30},
                               {"3010", "Silent Bell", "SilverPike", 4, 19, 30},
                               {"3006", "Lotus Pond", "BraveRadish", 3, 12, 50, GuildApplyState::Closed},
                               {"3011", "Crane Gate", "RustyHelmet", 3, 14, 20},
                               {"3007", "Night Watch", "GreyHeron", 2, 9, 20},
                               {"3012", "Old Harbour", "TeaMerchant", 2, 8},
                               {"3008", "Open Gate", "MorningDew", 1, 4},
                               {"3013", "Paper Crown", "BlackKettle", 1, 3}};
/// Takes whoever comes.
const GuildId kOpenGate{"3008"};
/// Of a member whom nobody knows.
constexpr Amount kStrangersPower = 500'000;

/// Those that the player has led and left.
struct DisbandedGuilds {
    // Apart from GuildState, because leaveGuild clears that one, and the guild must stay off the
    // realm's list afterwards.
    std::set<GuildId> ids;
};

// The applications are those that the player has sent, so they are in use while he has no guild;
// the rest belongs to the guild he is in. Entering a guild replaces the whole state and so drops
// the applications too. isSeeded keeps guildOf from filling in its sample members and log a second
// time, or into a guild entered later.
struct GuildState {
    bool isSeeded = false;
    std::vector<GuildMemberVo> members, applicants;
    std::vector<GuildLogVo> log;
    SC_GUILD_SETTING terms{GUILD_RECRUIT::ByApplication, 30};
    std::set<GuildId> applications;
};

/// In a guild of that level.
GuildMemberVo memberOf(const Person& person, GUILD_POSITION position, int place, int level) {
    // The figures follow from the place, so they differ between members but come out the same each
    // time. At level 8, place 1 has contributed 40300; at level 4 it is half, 20150. Places up to
    // 24 keep the sum above zero. Where the place divides by 3, both the day's contribution and
    // its type are 0, as for someone who has not donated.
    return {.player_id = person.id,
            .player_name = person.name,
            .fight = person.power,
            .level = person.level,
            .head = person.head,
            .head_bg = person.frame,
            .position = position,
            .active_lvl = 2 + place % 4,
            .contribute = Amount{42000 - 1700 * place} * level / 8,
            .today_contribute = place % 3 == 0 ? 0 : 100 * (place % 5),
            .contribute_type = place % 3,
            .dup_time = place % 2};
}

// Built afresh from the attributes, so these must be set before it is called. The day's
// contribution is not among them, which is why updateSelf copies single fields and not the whole
// record.
GuildMemberVo self(Session& session, GUILD_POSITION position) {
    const Player player(session);
    return {.player_id = player.id(),
            .player_name = player.name(),
            .fight = player.get(KING_FIGHT),
            .level = player.level(),
            .head = static_cast<int>(player.get(KING_HEAD)),
            .head_bg = static_cast<int>(player.get(KING_PLAYER_HEAD_FRAME)),
            .position = position,
            .active_lvl = guildActivityLevel(session),
            .contribute = player.get(KING_GUILD_CONTRIBUTE),
            .dup_time = static_cast<int>(player.get(KING_GUILD_DUP_TIME))};
}

/// Some have gone: minutes, hours or days ago.
void sendAway(GuildMemberVo& member, std::int64_t since) {
    // Here 1 stands for away. The second value is the moment of leaving, not the length of the
    // absence.
    member.status = 1;
    member.offline_time = since;
}

/// Whoever else belongs to that guild.
std::vector<GuildMemberVo> othersIn(Session& session, const GuildVo& guild) {
    std::vector<GuildMemberVo> members;
    for (const Person& person : people()) {
        // People belong to a guild by its name, so a name that none of them bears gives an empty
        // list.
        if (person.guild != guild.guild_name) continue;
        // Starts at 1, since the callers put the player himself in front.
        const int place = 1 + static_cast<int>(members.size());
        const bool isMaster = person.name == guild.master_name;
        members.push_back(memberOf(person, isMaster ? GUILD_POSITION::MASTER : GUILD_POSITION::MASS, place, guild.lvl));
        // Every second member is away, for longer the further down he stands: place 2 for 3 hours,
        // place 4 for 12, place 10 for 75.
        if (place % 2 == 0) sendAway(members.back(), session.now() - kHour * place * place * 3 / 4);
    }
    return members;
}

std::vector<GuildLogVo> sampleLog(const Session& session, const std::vector<GuildMemberVo>& members) {
    const auto entry = [&](std::int64_t ago, GUILD_LOG_TYPE type, TextId text, int member, std::string more = {}) {
        // The remainder lets a short list serve too: with six members, number 9 is member 3. The
        // list must not be empty, which guildOf ensures by putting the player first.
        const GuildMemberVo& who = members[member % members.size()];
        return GuildLogVo{who.player_id, type, session.now() - ago, text, {who.player_name, std::move(more)}};
    };
    using enum GUILD_LOG_TYPE;
    return {entry(600, CONTRIBUTE, kDonated, 1),
            entry(2 * kHour, DUP, kBossHurt, 2, "3"),
            entry(5 * kHour, COMMON, kJoined, 9),
            entry(kDay + kHour, DUP, kLastBlow, 3, "2"),
            entry(kDay + 3 * kHour, CONTRIBUTE, kDonated, 4),
            entry(kDay + 6 * kHour, COMMON, kPromoted, 1),
            entry(2 * kDay, WAR, kTookStars, 2, "Marsh Herons"),
            entry(2 * kDay + kHour, WAR, kDefended, 5, "Marsh Herons"),
            entry(2 * kDay + 4 * kHour, CONTRIBUTE, kDonated, 6),
            entry(3 * kDay, DUP, kLastBlow, 1, "1"),
            entry(4 * kDay, COMMON, kJoined, 8)};
}

GuildState& guildOf(Session& session) {
    GuildState& guild = session.state<GuildState>();
    // Without a guild the state is handed out as it is and stays unseeded, so the applications can
    // be used and the filling can still happen later.
    if (guild.isSeeded || !isInGuild(session)) return guild;
    // Set before the filling starts, so that a call that comes back here meanwhile gets the state
    // as it is and does not begin anew.
    guild.isSeeded = true;
    seedGuildGrowth(session);
    seedGuildBosses(session);
    const Player player(session);
    // Holds just what othersIn and memberOf need. The player leads the guild that he has from the
    // start, so his name stands as the master's.
    const GuildVo record{.guild_name = player.text(KING_GUILD_NAME),
                         .master_name = player.name(),
                         .lvl = static_cast<int>(player.get(KING_GUILD_LVL))};
    guild.members = addRange(std::vector{self(session, GUILD_POSITION::MASTER)}, othersIn(session, record));
    // The first after the player. at() throws if there is nobody else, so this guild needs at
    // least one more member among the people.
    guild.members.at(1).position = GUILD_POSITION::VICE_MASTER;
    // The number picks the person and also serves as the place from which memberOf derives the
    // figures.
    for (int place : {8, 13, 18}) {
        guild.applicants.push_back(memberOf(people()[place], GUILD_POSITION::None, place, record.lvl));
        if (place == 13) sendAway(guild.applicants.back(), session.now() - 2 * kHour);
    }
    guild.log = sampleLog(session, guild.members);
    return guild;
}

void sendGuild(Session& session) {
    const GuildState& guild = guildOf(session);
    session.send(SC_GUILD_MEMBER_LIST{guild.members});
    session.send(SC_GUILD_APPLY_LIST{guild.applicants});
    session.send(SC_GUILD_DYNAMIC{guild.log});
    sendGuildGrowth(session);
}

void countMembers(Session& session) {
    // The attribute repeats the length of the list, so this must follow whatever adds or removes a
    // member.
    Player(session).set(KING_GUILD_MEMBER_NUM, static_cast<int>(guildOf(session).members.size()));
}

/// The player belongs to that guild from now on.
void enterGuild(Session& session, const GuildVo& guild, const std::string& declaration, GUILD_POSITION position) {
    // The attributes come first, because self reads the player's entry from them further down.
    Player player(session);
    player.set(KING_GUILD_ID, guild.guild_id.value);
    player.set(KING_GUILD_NAME, guild.guild_name);
    player.set(KING_GUILD_MASTER_NAME, guild.master_name);
    player.set(KING_GUILD_DECLARATION, declaration);
    player.set(KING_GUILD_POS, static_cast<int>(position));
    player.set(KING_GUILD_LVL, guild.lvl);
    player.set(KING_GUILD_EXP, 0);
    player.set(KING_GUILD_CONTRIBUTE, 0);
    player.set(KING_GUILD_DUP_TIME, kBossTries);
    player.set(KING_GUILD_DUP_BUY_TIME, 4);
    player.set(KING_GUILD_ENTER_TIME, session.now());

    // Taken directly and not through guildOf: the player has a guild by now, so guildOf could fill
    // in the sample guild first.
    GuildState& state = session.state<GuildState>();
    // Marks the state as filled and drops what was there, applications included. The terms go back
    // to their defaults, so a founder's own terms must be set after this.
    state = {.isSeeded = true};
    state.members = addRange(std::vector{self(session, position)}, othersIn(session, guild));
    // A founder has not joined anybody, so his log starts empty.
    if (position != GUILD_POSITION::MASTER)
        state.log = {{player.id(), GUILD_LOG_TYPE::COMMON, session.now(), kJoined, {player.name()}}};
    countMembers(session);
    sendGuild(session);
    countBelongings(session);
}

void leaveGuild(Session& session, const CS_GUILD_QUIT&) {
    if (!isInGuild(session)) return session.send(SC_GUILD_QUIT{});
    Player player(session);
    // Comes before the id is overwritten below. A guild that loses the player as its master counts
    // as disbanded; one that he was only a member of stays on the realm's list.
    if (player.get(KING_GUILD_POS) == static_cast<int>(GUILD_POSITION::MASTER))
        session.state<DisbandedGuilds>().ids.insert(GuildId(player.text(KING_GUILD_ID)));
    // From here until the id becomes "0", a call of guildOf would fill the state again, since
    // isInGuild still holds.
    session.state<GuildState>() = {};
    forgetGuildChat(session);
    forgetGuildGrowth(session);
    forgetGuildBosses(session);
    forgetGuildWar(session);
    // Zero means that the player has not left a guild before. The first time the attribute becomes
    // the present moment, so there is no wait, but it is no longer zero and the next leaving costs
    // an hour.
    const bool isFirstTime = player.get(KING_NEXT_JOIN_TIME) == 0;
    player.set(KING_NEXT_JOIN_TIME, session.now() + (isFirstTime ? 0 : kWaitToJoin));
    player.set(KING_GUILD_LAST_QUIT_TYPE, 0);
    player.set(KING_GUILD_ID, "0");
    session.send(SC_GUILD_QUIT{kSuccess});
}

// The guilds that look for members.

std::vector<GuildVo> guildsFor(Session& session) {
    std::vector<GuildVo> guilds = mapped(guildsOfRealm(session), &RealmGuild::record);
    // Marks copies of the records. An application that has been sent shows in place of the guild's
    // own state.
    for (GuildVo& guild : guilds)
        if (session.state<GuildState>().applications.contains(guild.guild_id)) guild.state = GuildApplyState::Applied;
    return guilds;
}

void listGuilds(Session& session, const CS_GUILD_LIST& request) {
    session.send(SC_GUILD_LIST{
        filtered(guildsFor(session), [&](const GuildVo& guild) { return isFoundBy(guild.guild_name, request.name); })});
}

void apply(Session& session, const CS_GUILD_APPLY& request) {
    const std::vector<GuildVo> guilds = guildsFor(session);
    const GuildVo* guild = findBy(guilds, &GuildVo::guild_id, request.guildId);
    std::set<GuildId>& applications = session.state<GuildState>().applications;
    // Covers a guild that is no longer on the list as well as a player who has found one in the
    // meantime.
    if (!guild || isInGuild(session)) return session.send(SC_GUILD_APPLY{GuildApplyResult::OutOfDate, request.guildId});
    if (request.action == GuildApplyAction::Withdraw) {
        applications.erase(request.guildId);
    } else if (request.guildId == kOpenGate) {
        // This guild takes the player at once. Entering empties the applications, so there is
        // nothing left to note.
        enterGuild(session, *guild, "The gate is open to everybody.", GUILD_POSITION::MASS);
        return session.send(SC_GUILD_APPLY{GuildApplyResult::Joined, request.guildId});
    } else {
        // The application just stays noted, until the player withdraws it or enters a guild.
        applications.insert(request.guildId);
    }
    session.send(SC_GUILD_APPLY{GuildApplyResult::Done, request.guildId});
}

void found(Session& session, const CS_GUILD_CREATE& request) {
    constexpr Amount kPrice = 500;
    Player player(session);
    // The order matters: whoever is in a guild already is refused before any diamonds are taken.
    if (isInGuild(session) || !player.take(MoneyType::Diamond, kPrice)) return session.send(SC_GUILD_CREATE{});
    enterGuild(session,
               {.guild_id = GuildId("3100"), .guild_name = request.name, .master_name = player.name(), .lvl = 1},
               request.declaration, GUILD_POSITION::MASTER);
    // Must follow enterGuild, which puts the default terms in place.
    session.state<GuildState>().terms = {request.openRecruit, request.lvlLimit};
    session.send(SC_GUILD_CREATE{kSuccess});
}

// Members.

void removeMember(Session& session, const PlayerId& id) {
    // The id is compared while the members move up, so it must not be a reference into this very
    // list.
    std::erase_if(guildOf(session).members, [&](const GuildMemberVo& member) { return member.player_id == id; });
    session.send(SC_UPDATE_MEMBER_LIST{.deleteList = {id}});
    countMembers(session);
}

void disposeOf(Session& session, const CS_GUILD_APPLY_DISPOSE& request) {
    GuildState& guild = guildOf(session);
    const GuildMemberVo* found = findBy(guild.applicants, &GuildMemberVo::player_id, request.playerId);
    if (!found) return session.send(SC_GUILD_APPLY_DISPOSE{});
    // found points into the list that is about to lose the entry, so the copy comes first. It
    // serves for the notice of removal and then, with a new position and no contributions, as the
    // new member.
    GuildMemberVo applicant = *found;
    std::erase_if(guild.applicants, [&](const GuildMemberVo& each) { return each.player_id == request.playerId; });
    session.send(SC_UPDATE_GUILD_APPLY_LIST{GuildApplyChange::Remove, {applicant}});
    if (request.decision == GuildApplyDecision::Accept) {
        applicant.position = GUILD_POSITION::MASS;
        applicant.contribute = applicant.today_contribute = 0;
        guild.members.push_back(applicant);
        session.send(SC_UPDATE_MEMBER_LIST{.addList = {applicant}});
        countMembers(session);
        logInGuild(session, GUILD_LOG_TYPE::COMMON, kJoined, {applicant.player_name});
    }
    session.send(SC_GUILD_APPLY_DISPOSE{kSuccess});
}

// Empty if nobody in the guild has that id.
std::string nameOf(Session& session, const PlayerId& id) {
    const GuildMemberVo* member = findBy(guildOf(session).members, &GuildMemberVo::player_id, id);
    return member ? member->player_name : "";
}

void expel(Session& session, const CS_MEMBER_DELETE& request) {
    // Must be read before the removal; afterwards nameOf would find nobody, and the log would have
    // no name.
    const std::string name = nameOf(session, request.playerId);
    removeMember(session, request.playerId);
    logInGuild(session, GUILD_LOG_TYPE::COMMON, kExpelled, {name});
    session.send(SC_MEMBER_DELETE{kSuccess});
}

void setPosition(Session& session, const CS_MEMBER_POSITION& request) {
    changeMember(session, request.playerId, [&](GuildMemberVo& member) { member.position = request.position; });
    // Whatever position is not the vice master's is logged as a demotion.
    logInGuild(session, GUILD_LOG_TYPE::COMMON, request.position == GUILD_POSITION::VICE_MASTER ? kPromoted : kDemoted,
               {nameOf(session, request.playerId)});
    session.send(SC_MEMBER_POSITION{kSuccess});
}

/// One becomes the master, and the other an ordinary member.
void setMaster(Session& session, const PlayerId& next, const PlayerId& former) {
    // The former master steps down first. If both ids are the same player, the second change then
    // leaves him master and not an ordinary member. changeMember also keeps the player's own
    // position attribute right when he is one of the two.
    changeMember(session, former, [](GuildMemberVo& member) { member.position = GUILD_POSITION::MASS; });
    changeMember(session, next, [](GuildMemberVo& member) { member.position = GUILD_POSITION::MASTER; });
    Player(session).set(KING_GUILD_MASTER_NAME, nameOf(session, next));
    logInGuild(session, GUILD_LOG_TYPE::COMMON, kNewMaster, {nameOf(session, next)});
}

void replaceMaster(Session& session, const CS_MASTER_REPLACE&) {
    constexpr Amount kPrice = 500;
    const GuildMemberVo* master = findBy(guildOf(session).members, &GuildMemberVo::position, GUILD_POSITION::MASTER);
    // A missing master is noticed before the price is taken, so a refusal for that reason costs
    // nothing.
    if (!master || !Player(session).take(MoneyType::Diamond, kPrice)) return session.send(SC_MASTER_REPLACE{});
    setMaster(session, Player(session).id(), PlayerId(master->player_id));
    session.send(SC_MASTER_REPLACE{kSuccess});
}

void invite(Session& session, const CS_NOTICE_INVITATION&) {
    Player player(session);
    // The first notice of the day is free, and later ones cost 20 diamonds each. If the price
    // cannot be taken, there is no notice and the count stays as it was.
    if (player.get(KING_GUILD_TODAY_INVITATION) > 0 && !player.take(MoneyType::Diamond, kInvitationPrice)) return;
    player.set(KING_GUILD_TODAY_INVITATION, player.get(KING_GUILD_TODAY_INVITATION) + 1);
    announceInChat(session, ChatDefine::channelID::world,
                   {.tid = kLooksForMembers,
                    .params = {{ChatDefine::ChatParamType::txtType, player.text(KING_GUILD_NAME)},
                               {ChatDefine::ChatParamType::applyJionGuild, "Join a guild"}}});
}

/// His guild learns soon what has become of him.
void updateSelf(Session& session) {
    if (!isInGuild(session)) return;
    Player player(session);
    GuildMemberVo* member = findBy(guildOf(session).members, &GuildMemberVo::player_id, player.id());
    if (!member) return;
    // Gives references to the fields, not copies. The same function thus serves to compare two
    // records and, on the left of an assignment, to write those fields into the list while the
    // others keep their values.
    const auto shown = [](GuildMemberVo& each) {
        return std::tie(each.player_name, each.fight, each.level, each.head, each.head_bg, each.dup_time);
    };
    // self cannot know the position, so the one in the list is passed through unchanged.
    GuildMemberVo now = self(session, member->position);
    // A heartbeat without a change sends nothing.
    if (shown(now) == shown(*member)) return;
    shown(*member) = shown(now);
    session.send(SC_UPDATE_MEMBER_LIST{.updateList = {*member}});
    // A master who has changed his name must appear under the new one in the guild's attributes as
    // well.
    if (member->position == GUILD_POSITION::MASTER) player.set(KING_GUILD_MASTER_NAME, player.name());
}

/// Nobody has donated or fought a boss yet, and a notice is free again.
void beginDay(Session& session) {
    // Before the check for a guild, so the count is reset for players without one too.
    Player(session).set(KING_GUILD_TODAY_INVITATION, 0);
    if (!isInGuild(session)) return;
    std::vector<GuildMemberVo>& members = guildOf(session).members;
    for (GuildMemberVo& member : members) {
        member.today_contribute = member.contribute_type = 0;
        member.dup_time = kBossTries;
    }
    session.send(SC_UPDATE_MEMBER_LIST{.updateList = members});
}

}  // namespace

bool isInGuild(Session& session) {
    const std::string id = Player(session).text(KING_GUILD_ID);
    // "0" is what leaveGuild writes; an empty id counts as no guild just the same.
    return !id.empty() && id != "0";
}

std::vector<RealmGuild> guildsOfRealm(Session& session) {
    // Takes the number of places from the guild table, so a level that is used here must have a
    // row there.
    const auto roomOf = [](int level) { return findRow<ConfigManager::getGuildConfig>(level)->num; };
    const std::set<GuildId>& disbanded = session.state<DisbandedGuilds>().ids;
    std::vector<RealmGuild> guilds;
    for (const auto& [id, name, master, level, members, levelLimit, state] : kGuilds) {
        if (disbanded.contains(GuildId(id))) continue;
        const auto known = filtered(people(), [guild = name](const Person& each) { return each.guild == guild; });
        // Known people count with their own power and the remaining members with 500000 each. If 3
        // of the 28 in Red Cliff are known, the other 25 add 12500000.
        guilds.push_back({{GuildId(id), name, roomOf(level), members, levelLimit, master, state, level},
                          sumOf(known, &Person::power) + kStrangersPower * (members - std::ssize(known))});
    }
    if (isInGuild(session)) {
        const Player player(session);
        const GuildId ownId(player.text(KING_GUILD_ID));
        // A player who joined a known guild finds its row here, and the row is then overwritten
        // with the real figures. A guild that he founded has no row and gets one at the end.
        RealmGuild* own = findIf(guilds, [&](const RealmGuild& guild) { return guild.record.guild_id == ownId; });
        if (!own) own = &guilds.emplace_back(RealmGuild{{.guild_id = ownId}});
        own->record.guild_name = player.text(KING_GUILD_NAME);
        own->record.master_name = player.text(KING_GUILD_MASTER_NAME);
        own->record.lvl = static_cast<int>(player.get(KING_GUILD_LVL));
        own->record.max_member = roomOf(own->record.lvl);
        own->record.member = static_cast<int>(guildMembers(session).size());
        // Here the sum is over the actual list of members, without a share for strangers.
        own->power = sumOf(guildMembers(session), &GuildMemberVo::fight);
    }
    // Sorting moves the rows, so it waits until nothing more is written through own.
    sortByDescending(guilds, &RealmGuild::power);
    return guilds;
}

std::string guildNameOf(Session& session, const Person& person) {
    const Player player(session);
    // The list of members goes first: somebody who was accepted into the player's guild bears its
    // name, whatever guild he came from.
    if (findBy(guildMembers(session), &GuildMemberVo::player_id, person.id)) return player.text(KING_GUILD_NAME);
    // Whoever has been expelled, or whose guild is no more, has none.
    const KnownGuild* guild = findBy(kGuilds, &KnownGuild::name, person.guild);
    // He is not among the members, so if his old guild is the one that the player is in, he has
    // been expelled. A guild that is not in the table cannot be judged here, and its name stands.
    const bool hasLost = guild && (player.text(KING_GUILD_ID) == guild->id ||
                                   session.state<DisbandedGuilds>().ids.contains(GuildId(guild->id)));
    return hasLost ? "" : person.guild;
}

// Refers to the live list, filled on first use. Do not hold on to its elements while members are
// added or removed.
const std::vector<GuildMemberVo>& guildMembers(Session& session) {
    return guildOf(session).members;
}

void changeMember(Session& session, const PlayerId& id, const std::function<void(GuildMemberVo&)>& change) {
    GuildMemberVo* member = findBy(guildOf(session).members, &GuildMemberVo::player_id, id);
    // An unknown id changes nothing and sends nothing.
    if (!member) return;
    change(*member);
    // The player's position is kept twice, in the list and in his attributes. This brings the
    // second in line after a change to the first, so positions should be changed through this
    // function.
    if (id == Player(session).id()) Player(session).set(KING_GUILD_POS, static_cast<int>(member->position));
    session.send(SC_UPDATE_MEMBER_LIST{.updateList = {*member}});
}

void logInGuild(Session& session, GUILD_LOG_TYPE type, TextId text, std::vector<std::string> params) {
    const GuildLogVo entry{Player(session).id(), type, session.now(), text, {params.begin(), params.end()}};
    guildOf(session).log.push_back(entry);
    session.send(SC_UPDATE_GUILD_DYNAMIC{entry});
}

void addGuildExp(Session& session, Amount exp) {
    Player player(session);
    int level = static_cast<int>(player.get(KING_GUILD_LVL));
    exp += player.get(KING_GUILD_EXP);
    // The experience counts within the level, so what a level asks is taken off on the way up, and
    // one gain can bring several levels. If level 3 asks 100 and level 4 asks 200, then 350 at
    // level 3 ends at level 5 with 50 left. A level without a row ends the climb.
    for (const GuildLevelCfg* row = findRow<ConfigManager::getGuildConfig>(level); row && exp >= row->exp;
         row = findRow<ConfigManager::getGuildConfig>(++level))
        exp -= row->exp;
    player.set(KING_GUILD_LVL, level);
    player.set(KING_GUILD_EXP, exp);
}

void registerGuild(Script& script) {
    script.onEnter([](Session& session) {
        if (!isInGuild(session)) return;
        // Counting goes through guildOf, so at the first login this is what fills the guild,
        // before it is sent.
        countMembers(session);
        sendGuild(session);
    });

    onNewDay<&beginDay>(script);
    script.onHeartbeat(&updateSelf);
    script.on<CS_GUILD_LIST>(&listGuilds);
    script.on<CS_GUILD_APPLY>(&apply);
    script.on<CS_GUILD_CREATE>(&found);
    script.on<CS_GUILD_QUIT>(&leaveGuild);

    script.on<CS_GUILD_APPLY_DISPOSE>(&disposeOf);
    script.on<CS_MEMBER_DELETE>(&expel);
    script.on<CS_MEMBER_POSITION>(&setPosition);
    script.on<CS_MASTER_MAKE_OVER>([](Session& session, const CS_MASTER_MAKE_OVER& request) {
        // The player hands his post to the one he names; replaceMaster calls the same function
        // with the player as the next master.
        setMaster(session, request.playerId, Player(session).id());
        session.send(SC_MASTER_MAKE_OVER{kSuccess});
    });
    script.on<CS_MASTER_REPLACE>(&replaceMaster);
    script.on<CS_NOTICE_INVITATION>(&invite);

    script.on<CS_GUILD_SETTING>(
        [](Session& session, const CS_GUILD_SETTING&) { session.send(guildOf(session).terms); });
    script.on<CS_SETTING_GUILD_RECRUIT>([](Session& session, const CS_SETTING_GUILD_RECRUIT& request) {
        guildOf(session).terms = {request.openRecruit, request.lvlLimit};
    });
    script.on<CS_SETTING_GUILD_DECLARATION>([](Session& session, const CS_SETTING_GUILD_DECLARATION& request) {
        Player(session).set(KING_GUILD_DECLARATION, request.declaration);
    });
    script.on<CS_SETTING_GUILD_NAME>([](Session& session, const CS_SETTING_GUILD_NAME& request) {
        constexpr Amount kPrice = 300;
        Player player(session);
        // The name changes only if the price could be taken.
        if (player.take(MoneyType::Diamond, kPrice)) player.set(KING_GUILD_NAME, request.name);
    });
}

}  // namespace standin
