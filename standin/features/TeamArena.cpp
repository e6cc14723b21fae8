#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/battle/BattleProtocol.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/teamarena/TeamArenaTables.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"
#include "standin/features/Video.h"

// The team league: its other teams and their players, who apply, invite and accept, and the player's own team with its
// matches.

namespace standin {
namespace {

using namespace TeamArenaDefine;

constexpr int kRankedTeams = 46, kOpenTeams = 9, kOffered = 5;
/// How long a player or a leader thinks before he agrees.
constexpr std::int64_t kThinks = 3;
constexpr Amount kStartScore = 1500, kWonScore = 30, kLostScore = 15;
constexpr int kDone = 1, kRefused = 0;

struct League {
    Stage stage = Stage::Team;
    TeamArenaVo team;
    std::vector<TeamArenaVo> invitations;
    std::vector<TeamArenaPlayerInfoVo> applicants;
    std::vector<int> claimed;
    int offers = 0, matches = 0;
    /// Who has been asked, and when.
    std::optional<std::pair<ArenaTeamId, std::int64_t>> application;
    std::optional<std::pair<PlayerId, std::int64_t>> invited;
    bool isBegun = false;
};

League& leagueOf(Session& session) {
    return session.state<League>();
}

// The other players and teams.

TeamArenaPlayerInfoVo playerOf(const Person& person, int pos) {
    TeamArenaPlayerInfoVo player{.server_id_1 = person.server,
                                 .player_id = person.id,
                                 .player_name = person.name,
                                 .player_lvl = person.level,
                                 .head_id = person.head,
                                 .head_bg = person.frame,
                                 .fight = person.power,
                                 .pos = pos,
                                 .artifact_id = person.level > 60 ? 1 + person.level % 3 : 0,
                                 .artifact_magic_id = person.level > 110 ? 1 : 0,
                                 .dragon_skill_id = {302105, 301105, 301103}};
    constexpr std::array kCells{2, 4, 6, 7, 9};
    if (person.level < 100) player.dragon_skill_id.resize(1);
    for (std::size_t i = 0; i < kCells.size(); ++i)
        player.hero_list.push_back(
            {kCells.at(i), person.heroes.at(i), 4 + person.level / 20, std::min(300, person.level * 2)});
    return player;
}

TeamArenaVo makeTeam(int id, const std::string& name, const std::vector<Person>& members) {
    TeamArenaVo team{.team_id = ArenaTeamId(std::to_string(id)), .team_leader_id = members.front().id};
    for (const Person& member : members)
        team.player_list.push_back(playerOf(member, 1 + static_cast<int>(team.player_list.size())));
    team.updateAttrValue({{Attribute::TeamName, name},
                          {Attribute::Score, std::to_string(kStartScore)},
                          {Attribute::Limit_Level, "1"},
                          {Attribute::Limit_Fight, "1"}});
    return team;
}

TeamArenaVo rankedTeam(int place) {
    constexpr std::array kFirst{"Iron", "Jade", "Storm", "Silver", "Wild", "Golden", "Quiet"};
    constexpr std::array kSecond{"Banners", "Tigers", "Lances", "Cranes", "Oaths", "Rivers", "Drums"};
    std::vector<Person> members;
    for (int i = 0; i < kTeamSize; ++i)
        members.push_back(personOf(PlayerId(std::to_string(7001 + place * kTeamSize + i))));
    const std::string name =
        fmt::format("{} {}", kFirst.at(place % kFirst.size()), kSecond.at((place / kFirst.size() + place) % 7));
    TeamArenaVo team = makeTeam(8001 + place, name, members);
    team.updateAttrValue({{Attribute::Sign, "1"},
                          {Attribute::Score, std::to_string(2400 - 40 * place)},
                          {Attribute::Rank, std::to_string(place + 1)},
                          {Attribute::Hide_PlayerId, members.at(place % kTeamSize).id.value}});
    return team;
}

/// Teams that still look for players. Every third lets nobody in without its leader's consent.
TeamArenaVo openTeam(int number) {
    constexpr std::array kNames{"Morning Tea", "Last Stand", "Two Oxen",     "Night Owls", "Peach Oath",
                                "Slow Boat",   "Loud Drums", "Red Lanterns", "Old Friends"};
    const int members = number == 4 ? 3 : 1 + number % 2;
    std::vector<Person> players;
    for (int i = 0; i < members; ++i) players.push_back(people().at(14 + 3 * number + i));
    TeamArenaVo team = makeTeam(9001 + number, kNames.at(number), players);
    team.updateAttrValue({{Attribute::Verify, number % 3 == 2 ? "1" : "0"},
                          {Attribute::Limit_Level, std::to_string(1 + number % 4)},
                          {Attribute::Limit_Fight, number == 6 ? "7" : "1"}});
    return team;
}

std::vector<TeamArenaVo> openTeams() {
    std::vector<TeamArenaVo> teams;
    for (int number = 0; number < kOpenTeams; ++number) teams.push_back(openTeam(number));
    return teams;
}

std::optional<TeamArenaVo> findTeam(const ArenaTeamId& id) {
    std::vector<TeamArenaVo> teams = openTeams();
    for (int place = 0; place < kRankedTeams; ++place) teams.push_back(rankedTeam(place));
    const TeamArenaVo* team = findBy(teams, &TeamArenaVo::team_id, id);
    return team ? std::optional(*team) : std::nullopt;
}

std::vector<TeamArenaPlayerInfoVo> freePlayers(std::size_t from, std::size_t count) {
    std::vector<TeamArenaPlayerInfoVo> players;
    for (std::size_t i = 0; i < count; ++i) players.push_back(playerOf(people().at((from + i) % people().size()), 0));
    return players;
}

// The player's own team.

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
    for (const Formation_Type type : {Formation_Type::Team_Arena, Formation_Type::Main}) {
        const ServerFormation lineUp = findLineUp(session, type);
        for (const BattleElement& hero : fightersOf(session, lineUp))
            if (hero.position <= 9)
                self.hero_list.push_back({hero.position, hero.tid, hero.star, hero.level, hero.fashion_id});
        self.artifact_id = lineUp.artifact_id;
        if (!self.hero_list.empty()) break;
    }
    return self;
}

void sendList(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaVo> teams) {
    const int count = static_cast<int>(teams.size());
    session.send(SC_GET_TEAM_ARENA_INFO{.type = type, .team_list = std::move(teams), .totle_num = count});
}

void sendPlayers(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaPlayerInfoVo> players) {
    sendList(session, type, {TeamArenaVo{.player_list = std::move(players)}});
}

void sendTeam(Session& session) {
    if (leagueOf(session).team.team_id) sendList(session, TeamArena_Info_Type::My, {leagueOf(session).team});
}

void setAttrs(Session& session, const std::vector<TeamArenaAttr>& attrs) {
    leagueOf(session).team.updateAttrValue(attrs);
    session.send(SC_TEAM_ARENA_UPDATE_ATTR_VALUE{attrs});
}

void sendAwardStates(Session& session) {
    const League& league = leagueOf(session);
    SC_GET_ZHLS_AWARD_STATE states;
    for (int id = 1; const auto* award = findRow<ConfigManager::getTeamArenaAwardConfig>(id); ++id) {
        const bool isEarned = league.team.getChallengeTime() >= award->challenge_num;
        states.state_list.push_back(contains(league.claimed, award->challenge_num) ? ITEM_AWARD_STATE::Got
                                    : isEarned                                     ? ITEM_AWARD_STATE::CanGet
                                                                                   : ITEM_AWARD_STATE::NotGet);
    }
    session.send(states);
}

void addMember(Session& session, TeamArenaPlayerInfoVo player) {
    TeamArenaVo& team = leagueOf(session).team;
    if (!team.team_id || team.getIsFull() ||
        findBy(team.player_list, &TeamArenaPlayerInfoVo::player_id, player.player_id))
        return;
    player.pos = 1;
    while (team.getPlayerAt(player.pos)) ++player.pos;
    team.player_list.push_back(std::move(player));
    sendTeam(session);
}

void join(Session& session, const ArenaTeamId& id) {
    League& league = leagueOf(session);
    const std::optional<TeamArenaVo> team = findTeam(id);
    if (league.team.team_id || !team || team->getIsFull()) return;
    league.team = *team;
    league.invitations.clear();
    league.application.reset();
    addMember(session, selfOf(session));
    session.send(SC_TEAM_ARENA_JOIN_TEAM{});
}

/// His team learns soon that the player has changed his line-up.
void updateSelf(Session& session) {
    TeamArenaPlayerInfoVo* member =
        findBy(leagueOf(session).team.player_list, &TeamArenaPlayerInfoVo::player_id, Player(session).id());
    if (!member) return;
    TeamArenaPlayerInfoVo self = selfOf(session);
    if (self.hero_list == member->hero_list) return;
    self.pos = member->pos;
    *member = std::move(self);
    sendTeam(session);
}

bool isLeader(Session& session) {
    return leagueOf(session).team.team_leader_id == Player(session).id();
}

// The seasons.

void sendStage(Session& session) {
    const Stage stage = leagueOf(session).stage;
    session.send(SC_PUSH_ZHLS_STAGE{stage, session.now() + (stage == Stage::Challenge ? 5 : 2) * kDay + 3 * kHour});
}

void enter(Session& session) {
    if (session.account().kind != AccountKind::Veteran) return;
    League& league = leagueOf(session);
    if (!std::exchange(league.isBegun, true)) league.invitations = {openTeam(1), openTeam(3)};
    sendStage(session);
    sendTeam(session);
    if (!league.team.team_id) sendList(session, TeamArena_Info_Type::ReceiveInvite, league.invitations);
    if (isLeader(session)) sendPlayers(session, TeamArena_Info_Type::Apply, league.applicants);
    sendAwardStates(session);
}

/// For a team that has signed up.
void beginChallenges(Session& session) {
    if (leagueOf(session).stage != Stage::Challenge || !leagueOf(session).team.getIsSign()) return;
    setAttrs(session, {{Attribute::Battle_Time, std::to_string(MAX_BATTLE_TIME - 1)},
                       {Attribute::Recovery_Time, std::to_string(session.now() + 2 * kHour)}});
}

void found(Session& session, const std::string& name, const TeamArenaAttr& fight, const TeamArenaAttr& level,
           bool verify) {
    League& league = leagueOf(session);
    league.team = {.team_id = ArenaTeamId("9901"), .team_leader_id = Player(session).id()};
    league.team.updateAttrValue({{Attribute::TeamName, name},
                                 {Attribute::Score, std::to_string(kStartScore)},
                                 fight,
                                 level,
                                 {Attribute::Verify, verify ? "1" : "0"}});
    league.invitations.clear();
    sendList(session, TeamArena_Info_Type::ReceiveInvite, {});
    addMember(session, selfOf(session));
    league.applicants = freePlayers(9, 3);
    sendPlayers(session, TeamArena_Info_Type::Apply, league.applicants);
}

void setStage(Session& session, Stage stage) {
    leagueOf(session).stage = stage;
    sendStage(session);
    beginChallenges(session);
}

/// For whoever wants to see the challenges at once.
void giveSignedTeam(Session& session) {
    found(session, "Oath Brothers", {Attribute::Limit_Fight, "2"}, {Attribute::Limit_Level, "3"}, true);
    addMember(session, playerOf(people().at(6), 0));
    addMember(session, playerOf(people().at(10), 0));
    setAttrs(session, {{Attribute::Sign, "1"}});
    beginChallenges(session);
}

void runStageCommand(Session& session, const CommandWords& words) {
    if (words.text(0) == "team") return giveSignedTeam(session);
    const int stage = words.number(0);
    require(stage >= 0 && stage <= static_cast<int>(Stage::End), "The stages are 0, 1 and 2.");
    setStage(session, static_cast<Stage>(stage));
}

// Lists.

/// With the player's own team at its place, once it takes part.
std::vector<TeamArenaVo> rankingOf(Session& session) {
    const League& league = leagueOf(session);
    std::vector<TeamArenaVo> teams;
    for (int place = 0; place < kRankedTeams; ++place) teams.push_back(rankedTeam(place));
    if (league.stage != Stage::Team && league.team.getIsSign()) teams.push_back(league.team);
    sortByDescending(teams, &TeamArenaVo::getScore);
    for (std::size_t place = 0; place < teams.size(); ++place)
        teams[place].updateAttrValue({{Attribute::Rank, std::to_string(place + 1)}});
    return teams;
}

void sendRanking(Session& session, int page) {
    const std::vector<TeamArenaVo> teams = rankingOf(session);
    session.send(SC_GET_TEAM_ARENA_INFO{
        .type = TeamArena_Info_Type::Main,
        .team_list = subTable(teams, (page - 1) * Num_Per_Page + 1, page * Num_Per_Page),
        .sub_type = page == 1 ? SC_GET_TEAM_ARENA_INFO::kFirstPage : SC_GET_TEAM_ARENA_INFO::kFurtherPage,
        .totle_num = static_cast<int>(teams.size())});
}

/// Around the own team, others each time.
void sendOpponents(Session& session, TeamArena_Info_Type type) {
    League& league = leagueOf(session);
    if (type == TeamArena_Info_Type::Challenge_Refresh) ++league.offers;
    std::vector<TeamArenaVo> teams;
    for (int i = 0; i < kOffered; ++i) teams.push_back(rankedTeam((12 + 4 * i + league.offers) % kRankedTeams));
    sendList(session, type, std::move(teams));
}

void sendInfo(Session& session, const CS_GET_TEAM_ARENA_INFO& request) {
    switch (request.type) {
        case TeamArena_Info_Type::Main: return sendRanking(session, 1);
        case TeamArena_Info_Type::TeamHell: return sendList(session, request.type, openTeams());
        case TeamArena_Info_Type::Invite:
            return sendPlayers(session, request.type, freePlayers(20 + 5 * leagueOf(session).offers++, 8));
        case TeamArena_Info_Type::Challenge:
        case TeamArena_Info_Type::Challenge_Refresh: return sendOpponents(session, request.type);
        default: break;
    }
}

// Founding and leading.

void createTeam(Session& session, const CS_TEAM_ARENA_CREATE_TEAM& request) {
    const bool isFree = !leagueOf(session).team.team_id && leagueOf(session).stage == Stage::Team;
    if (isFree)
        found(session, request.team_name, {Attribute::Limit_Fight, std::to_string(request.limit_fight)},
              {Attribute::Limit_Level, std::to_string(request.limit_level)}, request.verify);
    session.send(SC_TEAM_ARENA_CREATE_TEAM{isFree ? kDone : kRefused});
}

void rename(Session& session, const CS_TEAM_ARENA_MODIFY_TEAM_NAME& request) {
    setAttrs(session, {{Attribute::TeamName, request.team_name}});
    session.send(SC_TEAM_ARENA_MODIFY_TEAM_NAME{kDone, request.team_name});
}

void changeConditions(Session& session, const CS_TEAM_ARENA_MODIFY_TEAM_CONDITION& request) {
    setAttrs(session, {{Attribute::Limit_Fight, std::to_string(request.limit_fight)},
                       {Attribute::Limit_Level, std::to_string(request.limit_level)},
                       {Attribute::Verify, request.verify ? "1" : "0"}});
    session.send(SC_TEAM_ARENA_MODIFY_TEAM_CONDITION{kDone, request.limit_fight, request.limit_level, request.verify});
}

void transfer(Session& session, const CS_TEAM_ARENA_TRANSFER_LEADER& request) {
    leagueOf(session).team.team_leader_id = request.player_id;
    sendTeam(session);
    session.send(SC_TEAM_ARENA_TRANSFER_LEADER{kDone});
}

void removeMember(Session& session, const CS_TEAM_ARENA_KICK_OFF_TEAM& request) {
    TeamArenaVo& team = leagueOf(session).team;
    eraseFirstIf(team.player_list,
                 [&](const TeamArenaPlayerInfoVo& player) { return player.player_id == request.player_id; });
    team.updateAttrValue({{Attribute::Sign, "0"}});
    sendTeam(session);
    session.send(SC_TEAM_ARENA_KICK_OFF_TEAM{kDone});
}

void leave(Session& session, const CS_TEAM_ARENA_LEAVE_TEAM&) {
    League& league = leagueOf(session);
    const bool mayLeave = league.stage == Stage::Team || !league.team.getIsSign();
    if (mayLeave) league.team = {};
    session.send(SC_TEAM_ARENA_LEAVE_TEAM{mayLeave ? kDone : kRefused});
}

void sign(Session& session, const CS_TEAM_ARENA_SIGN_BATTLE&) {
    const TeamArenaVo& team = leagueOf(session).team;
    const bool maySign = isLeader(session) && team.getIsFull() && leagueOf(session).stage == Stage::Team;
    if (maySign) setAttrs(session, {{Attribute::Sign, team.getIsSign() ? "0" : "1"}});
    session.send(SC_TEAM_ARENA_SIGN_BATTLE{maySign ? kDone : kRefused});
}

// How players find each other.

void searchTeam(Session& session, const CS_TEAM_ARENA_SEARCH_TEAM& request) {
    const auto isMeant = [&](const TeamArenaVo& team) {
        return replaceAll(team.getTeamName(), " ", "").find(request.team_name) != std::string::npos;
    };
    sendList(session, TeamArena_Info_Type::SearchTeam, filtered(openTeams(), isMeant));
}

void searchPlayer(Session& session, const CS_TEAM_ARENA_SEARCH_PLAYER& request) {
    std::vector<TeamArenaPlayerInfoVo> found;
    for (const Person& person : people())
        if (person.name.find(request.player_name) != std::string::npos) found.push_back(playerOf(person, 0));
    sendPlayers(session, TeamArena_Info_Type::SearchPlayer, std::move(found));
}

void apply(Session& session, const CS_TEAM_ARENA_APPLY_TEAM& request) {
    const std::optional<TeamArenaVo> team = findTeam(request.team_id);
    if (team && team->getVerify())
        leagueOf(session).application = {request.team_id, session.now()};
    else
        join(session, request.team_id);
}

void answerApplicant(Session& session, const CS_TEAM_ARENA_AGREE_TEAM& request) {
    eraseFirstIf(leagueOf(session).applicants,
                 [&](const TeamArenaPlayerInfoVo& player) { return player.player_id == request.player_id; });
    if (request.agree) addMember(session, playerOf(personOf(request.player_id), 0));
    session.send(SC_TEAM_ARENA_AGREE_TEAM{kDone, request.agree, request.player_id});
}

void answerInvitation(Session& session, const CS_TEAM_ARENA_INVITE_DISPOSE& request) {
    eraseFirstIf(leagueOf(session).invitations,
                 [&](const TeamArenaVo& team) { return team.team_id == request.team_id; });
    if (request.agree) join(session, request.team_id);
    session.send(SC_TEAM_ARENA_INVITE_DISPOSE{kDone, request.agree, request.team_id});
}

/// Whoever has been asked agrees.
void decide(Session& session) {
    League& league = leagueOf(session);
    const auto isOver = [&](const auto& question) { return question && session.now() - question->second >= kThinks; };
    if (isOver(league.invited)) {
        const PlayerId player = std::exchange(league.invited, {})->first;
        addMember(session, playerOf(personOf(player), 0));
    }
    if (isOver(league.application)) join(session, std::exchange(league.application, {})->first);
}

// Matches.

void setOrder(Session& session, const CS_TEAM_ARENA_FORMATION_POS& request) {
    TeamArenaVo& team = leagueOf(session).team;
    const std::array order{request.pos1_player_id, request.pos2_player_id, request.pos3_player_id};
    for (TeamArenaPlayerInfoVo& player : team.player_list)
        player.pos = 1 + indexOf(order, player.player_id).value_or(player.pos - 1);
    team.updateAttrValue({{Attribute::Hide_PlayerId, request.hide_player_id ? request.hide_player_id.value : ""}});
    sendTeam(session);
}

BattleTeam battleTeamOf(const TeamArenaPlayerInfoVo& player) {
    BattleTeam team{BattlePlayerInfo{.player_name = player.player_name,
                                     .player_id = player.player_id,
                                     .player_head = player.head_id,
                                     .level = player.player_lvl,
                                     .server_id = player.server_id_1,
                                     .power = player.fight}};
    for (const TeamArenaHero& hero : player.hero_list)
        team.units.push_back(fighter(hero.hero_tid, hero.pos, hero.hero_lv, hero.hero_star));
    return team;
}

void fight(Session& session, const CS_TEAM_ARENA_REQ_BATTLE& request) {
    League& league = leagueOf(session);
    const std::optional<TeamArenaVo> opponent = findTeam(request.team_id);
    const int battlesLeft = league.team.getBattleTime();
    if (!opponent || !isLeader(session) || league.stage != Stage::Challenge || battlesLeft <= 0) return;

    const bool isWon = leftWins(session);
    const Amount score = league.team.getScore(), rival = opponent->getScore();
    const Amount scoreAfter = score + (isWon ? kWonScore : -kLostScore);
    const int rank = league.team.getRank();
    const int number = 570'000 + 10 * ++league.matches;
    VideoVsRecord match{.battle_number = BattleId(fmt::format("{}{}", number, Player(session).id())),
                        .type = BattleListType::TeamArena,
                        .win_side = isWon ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .vs_point = isWon ? "2:1" : "1:2"};
    for (int pos = 1; pos <= kTeamSize; ++pos) {
        const TeamArenaPlayerInfoVo *own = league.team.getPlayerAt(pos), *other = opponent->getPlayerAt(pos);
        if (!own || !other) continue;
        const BattleId id(fmt::format("{}{}", match.battle_number, pos));
        const BattleTeam left = battleTeamOf(*own), right = battleTeamOf(*other);
        match.atk_player.push_back(memberOf(*left.player));
        match.def_player.push_back(memberOf(*right.player));
        // The loser takes the second battle.
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::TeamArena, .left = left, .right = right, .leftWins = isWon == (pos != 2)});
        match.video_id_list.push_back(id);
    }

    league.team.updateAttrValue({{Attribute::Score, std::to_string(scoreAfter)}});
    const std::vector<TeamArenaVo> ranking = rankingOf(session);
    const TeamArenaVo* ranked = findBy(ranking, &TeamArenaVo::team_id, league.team.team_id);
    const int rankAfter = ranked ? ranked->getRank() : 0;
    match.data_list = {score,
                       scoreAfter,
                       rank,
                       rankAfter,
                       rival,
                       rival - (isWon ? kLostScore : -kWonScore),
                       opponent->getRank(),
                       opponent->getRank()};
    fileMatch(session, match);
    session.send(SC_GET_PVP_VIDEO{BattleListType::TeamArena, 0, {match}});

    setAttrs(session, {{Attribute::Score, std::to_string(scoreAfter)},
                       {Attribute::Rank, std::to_string(rankAfter)},
                       {Attribute::Battle_Time, std::to_string(battlesLeft - 1)},
                       {Attribute::Challenge_Times, std::to_string(league.team.getChallengeTime() + 1)}});
    sendAwardStates(session);
}

void claim(Session& session, const CS_GET_ZHLS_AWARD& request) {
    League& league = leagueOf(session);
    for (int id = 1; const auto* award = findRow<ConfigManager::getTeamArenaAwardConfig>(id); ++id)
        if (award->challenge_num == request.challenge_num && league.team.getChallengeTime() >= award->challenge_num &&
            insertUnique(league.claimed, award->challenge_num))
            payAward(session, award->awards);
    sendAwardStates(session);
}

}  // namespace

void registerTeamArena(Script& script) {
    script.onEnter(Season::Contests, &enter);
    script.onHeartbeat(&decide);
    script.onHeartbeat(&updateSelf);
    script.onCommand("team_arena", "Contests",
                     {{"Team arena: form teams", "0"},
                      {"Team arena: challenges", "1"},
                      {"Team arena: end", "2"},
                      {"Team arena: a signed team", "team"}},
                     &runStageCommand);
    script.on<CS_GET_TEAM_ARENA_INFO>(&sendInfo);
    script.on<CS_TEAM_ARENA_PAGE_INFO>([](Session& session, const CS_TEAM_ARENA_PAGE_INFO& request) {
        sendRanking(session, std::max(request.page, 1));
    });

    script.on<CS_TEAM_ARENA_CREATE_TEAM>(&createTeam);
    script.on<CS_TEAM_ARENA_MODIFY_TEAM_NAME>(&rename);
    script.on<CS_TEAM_ARENA_MODIFY_TEAM_CONDITION>(&changeConditions);
    script.on<CS_TEAM_ARENA_TRANSFER_LEADER>(&transfer);
    script.on<CS_TEAM_ARENA_KICK_OFF_TEAM>(&removeMember);
    script.on<CS_TEAM_ARENA_LEAVE_TEAM>(&leave);
    script.on<CS_TEAM_ARENA_SIGN_BATTLE>(&sign);

    script.on<CS_TEAM_ARENA_SEARCH_TEAM>(&searchTeam);
    script.on<CS_TEAM_ARENA_SEARCH_PLAYER>(&searchPlayer);
    script.on<CS_TEAM_ARENA_APPLY_TEAM>(&apply);
    script.on<CS_TEAM_ARENA_AGREE_TEAM>(&answerApplicant);
    script.on<CS_TEAM_ARENA_INVITE_DISPOSE>(&answerInvitation);
    script.on<CS_TEAM_ARENA_INVITE_PLAYER>([](Session& session, const CS_TEAM_ARENA_INVITE_PLAYER& request) {
        leagueOf(session).invited = {request.player_id, session.now()};
        session.send(SC_TEAM_ARENA_INVITE_PLAYER{kDone});
    });
    script.on<CS_TEAM_ARENA_CLEAR_INVITE>([](Session& session, const CS_TEAM_ARENA_CLEAR_INVITE&) {
        leagueOf(session).invitations.clear();
        sendList(session, TeamArena_Info_Type::ReceiveInvite, {});
    });

    script.on<CS_TEAM_ARENA_FORMATION_POS>(&setOrder);
    script.on<CS_TEAM_ARENA_REQ_BATTLE>(&fight);
    script.on<CS_GET_ZHLS_AWARD>(&claim);
}

}  // namespace standin
