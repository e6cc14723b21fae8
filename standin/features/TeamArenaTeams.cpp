/*
 * Makes up the rest of the league, the ranked teams, the open teams and the free players, and
 * answers requests for lists of them. Nothing of this is stored: a team follows from its number,
 * so the same id leads to the same team on each call. rankingOf mixes the player's own team in by
 * score, and rankOf, the ranking pages and the choice of opponents build on it. The lists leave
 * through sendList, except for the ranking, which goes out in pages.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "standin/Server.h"
#include "standin/features/Heroes.h"
#include "standin/features/TeamArena.h"

// The league's other teams and players, and the lists of them.

namespace standin {
namespace teamarena {
namespace {

using namespace TeamArenaDefine;

// The open teams must not outnumber the names in openTeam, which looks them up with a checked at.
constexpr int kRankedTeams = 46, kOpenTeams = 9, kOffered = 5;

// Needs at least one member, since the first becomes the leader. Positions follow the order given,
// from 1 on. The attributes are defaults that rankedTeam and openTeam partly override.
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
    // Each place takes its own block of kTeamSize ids, so no two ranked teams share a member.
    for (int i = 0; i < kTeamSize; ++i)
        members.push_back(personOf(PlayerId(std::to_string(7001 + place * kTeamSize + i))));
    // Every seven places the second word shifts by one, so no name repeats within 49 places: place
    // 0 is Iron Banners, place 7 Iron Tigers.
    const std::string name =
        fmt::format("{} {}", kFirst.at(place % kFirst.size()), kSecond.at((place / kFirst.size() + place) % 7));
    TeamArenaVo team = makeTeam(8001 + place, name, members);
    // Scores fall by 40 a place, from 2400 down to 600 for the last of the 46. The rank holds just
    // as long as the own team is not among them; rankingOf numbers them again.
    team.updateAttrValue({{Attribute::Sign, "1"},
                          {Attribute::Score, std::to_string(2400 - 40 * place)},
                          {Attribute::Rank, std::to_string(place + 1)},
                          {Attribute::Hide_PlayerId, members.at(place % kTeamSize).id.value}});
    return team;
}

std::vector<TeamArenaVo> openTeams() {
    std::vector<TeamArenaVo> teams;
    for (int number = 0; number < kOpenTeams; ++number) teams.push_back(openTeam(number));
    return teams;
}

void sendRanking(Session& session, int page) {
    // Pages count from 1 and their bounds are inclusive: page 2 runs from Num_Per_Page + 1 to
    // twice that. The 1LL makes the sums 64 bits wide, so that a huge page number does not
    // overflow an int. The total covers the whole ranking, not the page.
    const std::vector<TeamArenaVo> teams = rankingOf(session);
    session.send(SC_GET_TEAM_ARENA_INFO{
        .type = TeamArena_Info_Type::Main,
        .team_list = subTable(teams, (page - 1LL) * Num_Per_Page + 1, 1LL * page * Num_Per_Page),
        .sub_type = page == 1 ? SC_GET_TEAM_ARENA_INFO::kFirstPage : SC_GET_TEAM_ARENA_INFO::kFurtherPage,
        .totle_num = static_cast<int>(teams.size())});
}

/// Around the own team, others each time.
void sendOpponents(Session& session, TeamArena_Info_Type type) {
    League& league = leagueOf(session);
    if (type == TeamArena_Info_Type::Challenge_Refresh) ++league.offers;
    const std::vector<TeamArenaVo> others =
        filtered(rankingOf(session), [&](const TeamArenaVo& team) { return team.team_id != league.team.team_id; });
    std::vector<TeamArenaVo> teams;
    // Takes every fourth team from index 12 on: 12, 16, 20, 24 and 28, and after one refresh 13 to
    // 29. A new team with 1500 points stands between indexes 22 and 23, so these lie on both sides
    // of it. The remainder wraps round the end of the list.
    for (int i = 0; i < kOffered; ++i) teams.push_back(others.at((12 + 4 * i + league.offers) % others.size()));
    sendList(session, type, std::move(teams));
}

void sendInfo(Session& session, const CS_GET_TEAM_ARENA_INFO& request) {
    switch (request.type) {
        case TeamArena_Info_Type::Main: return sendRanking(session, 1);
        case TeamArena_Info_Type::TeamHell: return sendList(session, request.type, openTeams());
        case TeamArena_Info_Type::Invite:
            // Shows eight people and moves on by five each time: 20 to 27, then 25 to 32. The
            // counter is the one that sendOpponents uses, so looking at this list shifts the next
            // opponents too.
            return sendPlayers(session, request.type, freePlayers(20 + 5 * leagueOf(session).offers++, 8));
        case TeamArena_Info_Type::Challenge:
        case TeamArena_Info_Type::Challenge_Refresh: return sendOpponents(session, request.type);
        default: break;
    }
}

void searchTeam(Session& session, const CS_TEAM_ARENA_SEARCH_TEAM& request) {
    // Searches the open teams alone; ranked ones do not turn up.
    const auto isMeant = [&](const TeamArenaVo& team) { return isFoundBy(team.getTeamName(), request.team_name); };
    sendList(session, TeamArena_Info_Type::SearchTeam, filtered(openTeams(), isMeant));
}

void searchPlayer(Session& session, const CS_TEAM_ARENA_SEARCH_PLAYER& request) {
    std::vector<TeamArenaPlayerInfoVo> found;
    for (const Person& person : people())
        if (isFoundBy(person.name, request.player_name)) found.push_back(playerOf(person, 0));
    sendPlayers(session, TeamArena_Info_Type::SearchPlayer, std::move(found));
}

}  // namespace

// Derives the equipment from the level, so a person looks the same wherever he is listed. Level 60
// has no artifact, level 61 has number 2 (1 + 61 % 3), and the second and third dragon skills
// start at level 100.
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
    // Heroes fill these cells in order. The checked at allows five of them; a sixth would throw.
    constexpr std::array kCells{2, 4, 6, 7, 9};
    if (person.level < 100) player.dragon_skill_id.resize(1);
    for (const ServerOtherHero& hero : lineUpOf(person))
        player.hero_list.push_back(
            {kCells.at(player.hero_list.size()), hero.hero_tid, hero.hero_star, hero.hero_level});
    return player;
}

std::vector<TeamArenaPlayerInfoVo> freePlayers(std::size_t from, std::size_t count) {
    std::vector<TeamArenaPlayerInfoVo> players;
    // Wraps round at the end of the list, so a large start is fine, but a count above the number
    // of people repeats some. The list must not be empty.
    for (std::size_t i = 0; i < count; ++i) players.push_back(playerOf(people().at((from + i) % people().size()), 0));
    return players;
}

/// Every third lets nobody in without its leader's consent.
TeamArenaVo openTeam(int number) {
    constexpr std::array kNames{"Morning Tea", "Last Stand", "Two Oxen",     "Night Owls", "Peach Oath",
                                "Slow Boat",   "Loud Drums", "Red Lanterns", "Old Friends"};
    // Team 4 has three members; of the others, odd numbers have two and even ones a single member.
    // The blocks of three in the people list keep teams apart: team 4 takes 26, 27 and 28.
    const int members = number == 4 ? 3 : 1 + number % 2;
    std::vector<Person> players;
    for (int i = 0; i < members; ++i) players.push_back(people().at(14 + 3 * number + i));
    TeamArenaVo team = makeTeam(9001 + number, kNames.at(number), players);
    // Teams 2, 5 and 8 ask for consent, which sends apply down its waiting path. The limits are
    // numbers into the tables that callForMembers reads, not levels or powers themselves.
    team.updateAttrValue({{Attribute::Verify, number % 3 == 2 ? "1" : "0"},
                          {Attribute::Limit_Level, std::to_string(1 + number % 4)},
                          {Attribute::Limit_Fight, number == 6 ? "7" : "1"}});
    return team;
}

// Builds all 55 teams for the search and returns a copy, as the pointer would not outlive the
// local list. A team that the player founded is not among them; one he joined is found as it was
// before he came.
std::optional<TeamArenaVo> findTeam(const ArenaTeamId& id) {
    std::vector<TeamArenaVo> teams = openTeams();
    for (int place = 0; place < kRankedTeams; ++place) teams.push_back(rankedTeam(place));
    const TeamArenaVo* team = findBy(teams, &TeamArenaVo::team_id, id);
    return team ? std::optional(*team) : std::nullopt;
}

std::vector<TeamArenaVo> rankingOf(Session& session) {
    const League& league = leagueOf(session);
    std::vector<TeamArenaVo> teams;
    for (int place = 0; place < kRankedTeams; ++place) teams.push_back(rankedTeam(place));
    // The own team takes part once it is signed and the Team stage is over; until then the ranking
    // holds the 46 others.
    if (league.stage != Stage::Team && league.team.getIsSign()) teams.push_back(league.team);
    sortByDescending(teams, &TeamArenaVo::getScore);
    // Numbers the teams by their new order. An own team at 1500 follows 23 teams, the last of them
    // at 1520, and so gets 24.
    for (std::size_t place = 0; place < teams.size(); ++place)
        teams[place].updateAttrValue({{Attribute::Rank, std::to_string(place + 1)}});
    return teams;
}

int rankOf(Session& session, const ArenaTeamId& id) {
    const std::vector<TeamArenaVo> ranking = rankingOf(session);
    const TeamArenaVo* team = findBy(ranking, &TeamArenaVo::team_id, id);
    return team ? team->getRank() : 0;
}

void sendList(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaVo> teams) {
    // Counted before the move, which would leave nothing reliable to count.
    const int count = static_cast<int>(teams.size());
    session.send(SC_GET_TEAM_ARENA_INFO{.type = type, .team_list = std::move(teams), .totle_num = count});
}

void sendPlayers(Session& session, TeamArena_Info_Type type, std::vector<TeamArenaPlayerInfoVo> players) {
    // The message carries teams, so the players travel as the members of a single team without an
    // id; the total it gives is therefore 1.
    sendList(session, type, {TeamArenaVo{.player_list = std::move(players)}});
}

}  // namespace teamarena

void registerTeamArenaTeams(Script& script) {
    script.on<CS_GET_TEAM_ARENA_INFO>(&teamarena::sendInfo);
    script.on<CS_TEAM_ARENA_PAGE_INFO>([](Session& session, const CS_TEAM_ARENA_PAGE_INFO& request) {
        // Raises 0 and negative pages to 1, since sendRanking relies on a page of at least 1.
        teamarena::sendRanking(session, std::max(request.page, 1));
    });
    script.on<CS_TEAM_ARENA_SEARCH_TEAM>(&teamarena::searchTeam);
    script.on<CS_TEAM_ARENA_SEARCH_PLAYER>(&teamarena::searchPlayer);
}

}  // namespace standin
