/*
 * Runs the player's own side of the team league: founding or joining a team, leading it, and
 * passing through the stages of a season. The state is one League per session, reached through
 * leagueOf; request handlers change it and send the result. What takes time happens on heartbeats:
 * stages run out, people who were asked agree, battles come back, and the player's own entry is
 * refreshed. A team signed up in the Team stage gets a rank and battles when setStage enters
 * Challenge, and the rank it holds when that stage gives way to End decides its pay.
 */
#include "standin/features/TeamArena.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/battle/BattleProtocol.h"
#include "package/teamarena/TeamArenaTables.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"
#include "standin/features/Chat.h"
#include "standin/features/Formation.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

// The player's own team: how it comes together, and what its leader decides.

namespace standin {
namespace teamarena {
namespace {

using namespace TeamArenaDefine;

/// How long a player or a leader thinks before he agrees.
constexpr std::int64_t kThinks = 3;
// A spent battle comes back after two hours. beginChallenges sets the first such time, and
// recoverBattles hands the interval to recover.
constexpr std::int64_t kBattleEvery = 2 * kHour;
// Goes out in place of kSuccess when createTeam, leave or sign turns a request down; the league is
// unchanged then.
constexpr int kRefused = 0;
/// What a team can ask for, which its attributes number from 1 on.
constexpr ParamId<std::vector<Amount>> kLevelLimits{307}, kPowerLimits{308};

// Builds the entry afresh from the player's present attributes and line-up, so that updateSelf can
// compare it with the one in the team. The pos of 1 is provisional: addMember looks for a free
// one, and updateSelf puts the old one back.
TeamArenaPlayerInfoVo selfOf(Session& session) {
    const Player own(session);
    TeamArenaPlayerInfoVo self{.server_id_1 = 1,
                               .player_id = own.id(),
                               .player_name = own.name(),
                               .player_lvl = own.level(),
                               .head_id = static_cast<int>(own.get(AttributeDefine::KING_HEAD)),
                               .head_bg = static_cast<int>(own.get(AttributeDefine::KING_PLAYER_HEAD_FRAME)),
                               .fight = own.get(AttributeDefine::KING_FIGHT),
                               .pos = 1,
                               .dragon_skill_id = {302105, 301105}};
    // The line-up for this mode comes first; if it yields no heroes, the main one is taken. If
    // both are empty, the entry has no heroes and the artifact of the main line-up.
    for (const Formation_Type type : {Formation_Type::Team_Arena, Formation_Type::Main}) {
        const ServerFormation lineUp = findLineUp(session, type);
        // Fighters placed beyond 9 stay out of the entry, so a line-up of nobody else counts as
        // empty below.
        for (const BattleElement& hero : fightersOf(session, lineUp))
            if (hero.position <= 9)
                self.hero_list.push_back({hero.position, hero.tid, hero.star, hero.level, hero.fashion_id});
        // Set before the break, so that the artifact comes from the same line-up as the heroes.
        self.artifact_id = lineUp.artifact_id;
        if (!self.hero_list.empty()) break;
    }
    return self;
}

// Does nothing if there is no team, if it is full, or if the player is in it already. found and
// join therefore set league.team first: without a team_id the new member would be dropped
// silently.
void addMember(Session& session, TeamArenaPlayerInfoVo player) {
    TeamArenaVo& team = leagueOf(session).team;
    if (!team.team_id || team.getIsFull() ||
        findBy(team.player_list, &TeamArenaPlayerInfoVo::player_id, player.player_id))
        return;
    // Takes the lowest free position, whatever the caller passed. removeMember leaves gaps, since
    // the others keep their places: with members at 1 and 3, the new one gets 2.
    player.pos = 1;
    while (team.getPlayerAt(player.pos)) ++player.pos;
    team.player_list.push_back(std::move(player));
    sendTeam(session);
}

// Ends without a message when the player has a team already, or when the wanted one is unknown or
// full.
void join(Session& session, const ArenaTeamId& id) {
    League& league = leagueOf(session);
    const std::optional<TeamArenaVo> team = findTeam(id);
    if (league.team.team_id || !team || team->getIsFull()) return;
    // A copy. findTeam builds its teams anew, so later changes to the own team don't show among
    // the open teams.
    league.team = *team;
    // Once he has a team, the other invitations and a waiting application are void; decide would
    // otherwise still take the application up.
    league.invitations.clear();
    league.application.reset();
    addMember(session, selfOf(session));
    session.send(SC_TEAM_ARENA_JOIN_TEAM{});
}

/// His team learns soon what has become of the player and his line-up.
void updateSelf(Session& session) {
    TeamArenaPlayerInfoVo* member =
        findBy(leagueOf(session).team.player_list, &TeamArenaPlayerInfoVo::player_id, Player(session).id());
    // No entry means that he is in no team, so there is nothing to refresh.
    if (!member) return;
    TeamArenaPlayerInfoVo self = selfOf(session);
    // Ties references to the fields whose change is worth a message. The position must stay out:
    // selfOf gives 1, so for a member at 2 the entries would differ on every heartbeat and the
    // team would be sent each time.
    const auto shown = [](const TeamArenaPlayerInfoVo& each) {
        return std::tie(each.hero_list, each.player_name, each.player_lvl, each.head_id, each.head_bg, each.fight);
    };
    if (shown(self) == shown(*member)) return;
    // The place belongs to the team's order, so it is carried over before the new entry replaces
    // the old one.
    self.pos = member->pos;
    *member = std::move(self);
    sendTeam(session);
}

// The seasons.

void enterStage(Session& session, Stage stage) {
    leagueOf(session).stage = stage;
    // Challenge lasts 5 days and 3 hours, the other stages 2 days and 3 hours. The time counts
    // from now, not from the planned end of the stage before, so a stage entered late or by
    // command still has its full length.
    leagueOf(session).stageEnd = session.now() + (stage == Stage::Challenge ? 5 : 2) * kDay + 3 * kHour;
}

void sendStage(Session& session) {
    session.send(SC_PUSH_ZHLS_STAGE{leagueOf(session).stage, leagueOf(session).stageEnd});
}

/// Some of the open teams look for members in the chat.
void callForMembers(Session& session) {
    using ChatDefine::channelID, ChatDefine::ChatParamType;
    const std::vector<Amount> levels = paramValue(kLevelLimits), powers = paramValue(kPowerLimits);
    // A limit is a number from 1 on into its table, hence the minus one; text that is no number
    // counts as 1. Team 7 has Limit_Level 4, so its message shows levels[3].
    const auto limitOf = [](const TeamArenaVo& team, Attribute key, const std::vector<Amount>& limits) {
        return toText(at(limits, parseInt(team.getAttrByKey(key)).value_or(1) - 1));
    };
    for (const auto& [channel, number] : {std::pair(channelID::corssServer, 0), {channelID::world, 7}}) {
        // The same number gives the same team and id later on, so findTeam can resolve the id in
        // the message when the player applies.
        const TeamArenaVo team = openTeam(number);
        const Person leader = personOf(team.team_leader_id);
        postInChat(session, channel, leader,
                   {.type = ChatDefine::ChatMsgType::Team_Radio,
                    .params = {{ChatParamType::TeamLeaderPower, toText(leader.power)},
                               {ChatParamType::TeamLvLimit, limitOf(team, Attribute::Limit_Level, levels)},
                               {ChatParamType::TeamPowerLimit, limitOf(team, Attribute::Limit_Fight, powers)},
                               {ChatParamType::TeamId, team.team_id.value}}});
    }
}

void enter(Session& session) {
    if (session.account().kind != AccountKind::Veteran) return;
    League& league = leagueOf(session);
    // A stageEnd of 0 marks a league that has not begun: a fresh one, or one that keepTime has
    // just reset. Later visits skip this, so the end of the stage and the remaining invitations
    // stay as they were.
    if (league.stageEnd == 0) {
        enterStage(session, league.stage);
        league.invitations = {openTeam(1), openTeam(3)};
        callForMembers(session);
    }
    sendStage(session);
    sendTeam(session);
    if (!league.team.team_id) sendList(session, TeamArena_Info_Type::ReceiveInvite, league.invitations);
    if (isLeader(session)) sendPlayers(session, TeamArena_Info_Type::Apply, league.applicants);
    sendAwardStates(session);
}

/// For a team that has signed up.
void beginChallenges(Session& session) {
    // The new stage must be in place before this runs, because rankingOf leaves the own team out
    // during Stage::Team. Hence setStage calls it last. giveSignedTeam calls it in whatever stage,
    // and outside Challenge nothing happens.
    if (leagueOf(session).stage != Stage::Challenge || !leagueOf(session).team.getIsSign()) return;
    // The team starts one battle short of MAX_BATTLE_TIME, with the next one due in two hours.
    setAttrs(session, {{Attribute::Rank, std::to_string(rankOf(session, leagueOf(session).team.team_id))},
                       {Attribute::Battle_Time, std::to_string(MAX_BATTLE_TIME - 1)},
                       {Attribute::Recovery_Time, std::to_string(session.now() + kBattleEvery)}});
}

void recoverBattles(Session& session) {
    const League& league = leagueOf(session);
    if (league.stage != Stage::Challenge || !league.team.getIsSign()) return;
    int battles = league.team.getBattleTime();
    std::int64_t next = league.team.getRecoveryTime();
    // Attributes are written and sent just when recover returns true, which keeps the other
    // heartbeats silent.
    if (recover(session.now(), battles, next, kBattleEvery, MAX_BATTLE_TIME))
        setAttrs(session,
                 {{Attribute::Battle_Time, std::to_string(battles)}, {Attribute::Recovery_Time, std::to_string(next)}});
}

void found(Session& session, const std::string& name, const TeamArenaAttr& fight, const TeamArenaAttr& level,
           bool verify) {
    League& league = leagueOf(session);
    // The id 9901 lies outside those of the other teams, 8001 to 8046 and 9001 to 9009, so
    // findTeam cannot mistake one for the other. The assignment drops whatever team was there
    // before.
    league.team = {.team_id = ArenaTeamId("9901"), .team_leader_id = Player(session).id()};
    league.team.updateAttrValue({{Attribute::TeamName, name},
                                 {Attribute::Score, std::to_string(kStartScore)},
                                 fight,
                                 level,
                                 {Attribute::Verify, verify ? "1" : "0"}});
    league.invitations.clear();
    sendList(session, TeamArena_Info_Type::ReceiveInvite, {});
    // Comes after the attributes, because it sends the whole team, which should have its name and
    // limits by then.
    addMember(session, selfOf(session));
    // The people at 9, 10 and 11 of the list apply at once, whether or not the team asks for
    // consent.
    league.applicants = freePlayers(9, 3);
    sendPlayers(session, TeamArena_Info_Type::Apply, league.applicants);
}

void payForRank(Session& session) {
    // This is the rank stored last, by beginChallenges or after a match. A rank of 0 earns no
    // mail.
    const int rank = leagueOf(session).team.getRank();
    if (rank > 0)
        mailForPlace(session, "The season of the Team Arena", rank,
                     bandOf<ConfigManager::getTeamArenaRankAwardConfig>(rank)->rank_awards);
}

void setStage(Session& session, Stage stage) {
    // Has to look at the old stage before enterStage overwrites it. Pay falls due on the step from
    // Challenge to End alone: a command that goes from Team straight to End pays nothing, and End
    // set twice does not pay twice.
    if (stage == Stage::End && leagueOf(session).stage == Stage::Challenge) payForRank(session);
    enterStage(session, stage);
    sendStage(session);
    beginChallenges(session);
}

/// After the end a new season begins, with new teams.
void keepTime(Session& session) {
    League& league = leagueOf(session);
    if (!isOver(session.now(), league.stageEnd)) return;
    // The stages are numbered in their order, so adding one gives the next: 0 to 1, then 1 to 2. A
    // heartbeat moves the league by one stage at most.
    if (league.stage != Stage::End) return setStage(session, Stage{static_cast<int>(league.stage) + 1});
    // Sent before the reset, while it is still known that there was a team. sendTeam could not
    // tell of the loss, as it sends nothing without a team.
    if (league.team.team_id) session.send(SC_TEAM_ARENA_LEAVE_TEAM{kSuccess});
    // Clears the claimed awards and the counters along with the team. With stageEnd back at 0,
    // enter starts the new season.
    league = {};
    enter(session);
}

/// For whoever wants to see the challenges at once.
void giveSignedTeam(Session& session) {
    found(session, "Oath Brothers", {Attribute::Limit_Fight, "2"}, {Attribute::Limit_Level, "3"}, true);
    addMember(session, playerOf(people().at(6), 0));
    // He is also among the applicants that found brings in. Accepting him later adds nothing,
    // because addMember takes nobody twice.
    addMember(session, playerOf(people().at(10), 0));
    // Sets the sign directly, past the conditions in sign, so that the command works in whatever
    // stage. During Stage::Team the rank and battles wait until setStage calls beginChallenges.
    setAttrs(session, {{Attribute::Sign, "1"}});
    beginChallenges(session);
}

void runStageCommand(Session& session, const CommandWords& words) {
    if (words.text(0) == "team") return giveSignedTeam(session);
    const int stage = words.number(0);
    // Checked before the cast: a 7 would otherwise become a Stage that no comparison here knows,
    // and keepTime would count on from it.
    require(stage >= 0 && stage <= static_cast<int>(Stage::End), "The stages are 0, 1 and 2.");
    setStage(session, static_cast<Stage>(stage));
}

// Founding and leading.

void createTeam(Session& session, const CS_TEAM_ARENA_CREATE_TEAM& request) {
    // Kept in a variable because found gives the player a team, after which the same test would
    // fail and the answer would be a refusal.
    const bool isFree = !leagueOf(session).team.team_id && leagueOf(session).stage == Stage::Team;
    if (isFree)
        found(session, request.team_name, {Attribute::Limit_Fight, std::to_string(request.limit_fight)},
              {Attribute::Limit_Level, std::to_string(request.limit_level)}, request.verify);
    session.send(SC_TEAM_ARENA_CREATE_TEAM{isFree ? kSuccess : kRefused});
}

void rename(Session& session, const CS_TEAM_ARENA_MODIFY_TEAM_NAME& request) {
    setAttrs(session, {{Attribute::TeamName, request.team_name}});
    session.send(SC_TEAM_ARENA_MODIFY_TEAM_NAME{kSuccess, request.team_name});
}

void changeConditions(Session& session, const CS_TEAM_ARENA_MODIFY_TEAM_CONDITION& request) {
    setAttrs(session, {{Attribute::Limit_Fight, std::to_string(request.limit_fight)},
                       {Attribute::Limit_Level, std::to_string(request.limit_level)},
                       {Attribute::Verify, request.verify ? "1" : "0"}});
    session.send(
        SC_TEAM_ARENA_MODIFY_TEAM_CONDITION{kSuccess, request.limit_fight, request.limit_level, request.verify});
}

void transfer(Session& session, const CS_TEAM_ARENA_TRANSFER_LEADER& request) {
    // From here on isLeader is false for the player, unless he named himself, so sign refuses him
    // and fight does nothing.
    leagueOf(session).team.team_leader_id = request.player_id;
    sendTeam(session);
    session.send(SC_TEAM_ARENA_TRANSFER_LEADER{kSuccess});
}

void removeMember(Session& session, const CS_TEAM_ARENA_KICK_OFF_TEAM& request) {
    TeamArenaVo& team = leagueOf(session).team;
    eraseFirstIf(team.player_list,
                 [&](const TeamArenaPlayerInfoVo& player) { return player.player_id == request.player_id; });
    // A team with a gap loses its sign, as sign asks for a full one. During Challenge this also
    // takes it off the ranking and stops recoverBattles. updateAttrValue is enough here, since
    // sendTeam passes on the whole team.
    team.updateAttrValue({{Attribute::Sign, "0"}});
    sendTeam(session);
    session.send(SC_TEAM_ARENA_KICK_OFF_TEAM{kSuccess});
}

void leave(Session& session, const CS_TEAM_ARENA_LEAVE_TEAM&) {
    League& league = leagueOf(session);
    // A signed team is bound once the Team stage is over, until keepTime dissolves it at the end
    // of the season. An unsigned one can be left at whatever stage.
    const bool mayLeave = league.stage == Stage::Team || !league.team.getIsSign();
    if (mayLeave) league.team = {};
    session.send(SC_TEAM_ARENA_LEAVE_TEAM{mayLeave ? kSuccess : kRefused});
}

void sign(Session& session, const CS_TEAM_ARENA_SIGN_BATTLE&) {
    const TeamArenaVo& team = leagueOf(session).team;
    const bool maySign = isLeader(session) && team.getIsFull() && leagueOf(session).stage == Stage::Team;
    // The same request signs up and withdraws: it turns the present sign round.
    if (maySign) setAttrs(session, {{Attribute::Sign, team.getIsSign() ? "0" : "1"}});
    session.send(SC_TEAM_ARENA_SIGN_BATTLE{maySign ? kSuccess : kRefused});
}

// How players find each other.

void apply(Session& session, const CS_TEAM_ARENA_APPLY_TEAM& request) {
    const std::optional<TeamArenaVo> team = findTeam(request.team_id);
    // A team that asks for consent puts the application on hold until decide takes it up, and a
    // newer application replaces an older one. Otherwise the player joins at once; an unknown id
    // also goes to join, which ignores it.
    if (team && team->getVerify())
        leagueOf(session).application = {request.team_id, session.now()};
    else
        join(session, request.team_id);
}

void answerApplicant(Session& session, const CS_TEAM_ARENA_AGREE_TEAM& request) {
    eraseFirstIf(leagueOf(session).applicants,
                 [&](const TeamArenaPlayerInfoVo& player) { return player.player_id == request.player_id; });
    // The position of 0 means none yet; addMember assigns the real one.
    if (request.agree) addMember(session, playerOf(personOf(request.player_id), 0));
    session.send(SC_TEAM_ARENA_AGREE_TEAM{kSuccess, request.agree, request.player_id});
}

void answerInvitation(Session& session, const CS_TEAM_ARENA_INVITE_DISPOSE& request) {
    // Goes off the list whatever the answer. If he agrees and join succeeds, the remaining
    // invitations are cleared as well.
    eraseFirstIf(leagueOf(session).invitations,
                 [&](const TeamArenaVo& team) { return team.team_id == request.team_id; });
    if (request.agree) join(session, request.team_id);
    session.send(SC_TEAM_ARENA_INVITE_DISPOSE{kSuccess, request.agree, request.team_id});
}

/// Whoever has been asked agrees.
void decide(Session& session) {
    League& league = leagueOf(session);
    // True for a question that was asked at least kThinks ago; an empty optional is not over.
    // Inside this function the name hides the isOver that keepTime calls.
    const auto isOver = [&](const auto& question) { return question && session.now() - question->second >= kThinks; };
    if (isOver(league.invited)) {
        // The exchange empties the question as it reads it, so it is answered once and not again
        // on the next heartbeat.
        const PlayerId player = std::exchange(league.invited, {})->first;
        addMember(session, playerOf(personOf(player), 0));
    }
    if (isOver(league.application)) join(session, std::exchange(league.application, {})->first);
}

}  // namespace

League& leagueOf(Session& session) {
    return session.state<League>();
}

// Silent without a team, so callers need not check; losing a team takes a message of its own.
void sendTeam(Session& session) {
    if (leagueOf(session).team.team_id) sendList(session, TeamArena_Info_Type::My, {leagueOf(session).team});
}

// Sends the changed attributes alone, not the whole team. Code that changes members or positions
// calls sendTeam instead.
void setAttrs(Session& session, const std::vector<TeamArenaAttr>& attrs) {
    leagueOf(session).team.updateAttrValue(attrs);
    session.send(SC_TEAM_ARENA_UPDATE_ATTR_VALUE{attrs});
}

bool isLeader(Session& session) {
    return leagueOf(session).team.team_leader_id == Player(session).id();
}

}  // namespace teamarena

void registerTeamArena(Script& script) {
    using namespace teamarena;
    script.onEnter(Season::Contests, &enter);
    script.onHeartbeat(&keepTime);
    script.onHeartbeat(&decide);
    script.onHeartbeat(&recoverBattles);
    script.onHeartbeat(&updateSelf);
    script.onCommand("team_arena", "Contests",
                     {{"Team arena: form teams", "0"},
                      {"Team arena: challenges", "1"},
                      {"Team arena: end", "2"},
                      {"Team arena: a signed team", "team"}},
                     &runStageCommand);

    script.on<CS_TEAM_ARENA_CREATE_TEAM>(&createTeam);
    script.on<CS_TEAM_ARENA_MODIFY_TEAM_NAME>(&rename);
    script.on<CS_TEAM_ARENA_MODIFY_TEAM_CONDITION>(&changeConditions);
    script.on<CS_TEAM_ARENA_TRANSFER_LEADER>(&transfer);
    script.on<CS_TEAM_ARENA_KICK_OFF_TEAM>(&removeMember);
    script.on<CS_TEAM_ARENA_LEAVE_TEAM>(&leave);
    script.on<CS_TEAM_ARENA_SIGN_BATTLE>(&sign);

    script.on<CS_TEAM_ARENA_APPLY_TEAM>(&apply);
    script.on<CS_TEAM_ARENA_AGREE_TEAM>(&answerApplicant);
    script.on<CS_TEAM_ARENA_INVITE_DISPOSE>(&answerInvitation);
    script.on<CS_TEAM_ARENA_INVITE_PLAYER>([](Session& session, const CS_TEAM_ARENA_INVITE_PLAYER& request) {
        // Merely notes whom he asked and when; decide adds that player after kThinks. A second
        // invitation within that time replaces the first.
        leagueOf(session).invited = {request.player_id, session.now()};
        session.send(SC_TEAM_ARENA_INVITE_PLAYER{kSuccess});
    });
    script.on<CS_TEAM_ARENA_CLEAR_INVITE>([](Session& session, const CS_TEAM_ARENA_CLEAR_INVITE&) {
        leagueOf(session).invitations.clear();
        sendList(session, TeamArena_Info_Type::ReceiveInvite, {});
    });
}

}  // namespace standin
