#include "standin/features/BeautyBattle.h"

#include <set>

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/shop/model/ShopDefine.h"
#include "package/video/VideoProtocol.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"
#include "standin/features/Video.h"

// The Beauty Battle: votes and fights for its areas, and the matches of its final. The player is of the first camp. The
// game master leads from stage to stage.

namespace standin {
namespace {

using enum ContestPhase;
using enum ContestStage;

constexpr int kAreas = 12, kFinalArea = 13, kMostVoted = 6, kClosedArea = 11;
constexpr int kOwnCamp = 1, kFights = 3, kPurchases = 5, kVotes = 3, kRounds = 5, kCurrentRound = 3;
constexpr Amount kPrice = 50, kMatchPoints = 60;
constexpr int kCoin = 38223;
constexpr double kSearchSeconds = 1;
constexpr std::int64_t kPreparation = 30;
constexpr std::array kLineUps{Formation_Type::ActivityBeautyBattle_1, Formation_Type::ActivityBeautyBattle_2,
                              Formation_Type::ActivityBeautyBattle_3};

struct Goal {
    Amount points;
    ItemCounts award;
};
const std::vector<Goal> kGoals{{3000, {{kCoin, 60}, {3, 50}}},     {3500, {{kCoin, 80}, {3, 50}}},
                               {3600, {{kCoin, 100}, {1, 40000}}}, {4000, {{kCoin, 150}, {11003, 5}}},
                               {5000, {{kCoin, 200}, {11103, 1}}}, {8000, {{kCoin, 400}, {11103, 3}}}};

struct Area {
    int camp = 0;
    std::vector<Amount> scores{0, 0};
    std::vector<std::string> voters;
    std::vector<ContestLog> fights;
};

struct Contest {
    SC_BEAUTY_BATTLE_INFO info;
    Amount score = 3510;
    std::set<int> claimed;
    std::map<int, Area> areas;
    std::vector<int> hidden;
    // The final.
    std::vector<ContestRound> rounds;
    std::vector<ContestLog> matches;
    std::optional<std::size_t> opponent;
    std::int64_t battleTime = 0;
    /// The own line-ups by their places.
    std::array<int, 3> order{0, 1, 2};
    int searches = 0, fought = 0;
    bool findsNobody = false;
};

int difficultyOf(int area) {
    return 1 + (area - 1) % 3;
}

Amount pointsOf(int area) {
    return 20 * difficultyOf(area);
}

ItemCounts awardOf(int difficulty) {
    return {{kCoin, 10 * difficulty}, {1, 20000 * difficulty}, {11003, difficulty}};
}

void enterStage(Session& session, ContestPhase phase, ContestStage stage) {
    SC_BEAUTY_BATTLE_INFO& info = session.state<Contest>().info;
    info.phase = phase;
    info.stage = stage;
    info.phaseStartTime = session.now() - (phase == Areas ? kDay : 0);
    info.phaseEndTime = info.phaseStartTime + 4 * kDay;
    info.stageStartTime = session.now();
    info.stageEndTime = session.now() + 30 * kHour;
}

Contest& contestOf(Session& session) {
    Contest& contest = session.state<Contest>();
    if (!contest.areas.empty()) return contest;
    contest.info = {.remaindTimes = kFights,
                    .remaindBuy = kPurchases,
                    .buyPrice = kPrice,
                    .voteTimes = kVotes,
                    .shopId = static_cast<int>(SHOP_TYPE::BeautyBattle_1)};
    enterStage(session, Areas, Vote);
    for (int id = 1; id <= kAreas; ++id) {
        Area& area = contest.areas[id];
        area.camp = id % 4 == 1 ? 1 : id % 4 == 0 ? 2 : 0;
        area.scores = {area.camp == 1 ? 180 : 70, area.camp == 2 ? 210 : 70};
        for (int voter = 0; voter < (id * 5) % 4 + (id == kMostVoted ? 9 : 0); ++voter)
            area.voters.push_back(people().at(3 * id + voter).name);
        for (int fight = 0; fight < id % 4; ++fight)
            area.fights.push_back({people().at(2 * id + fight).name, 1 + fight % 2, pointsOf(id)});
    }
    for (int id = 1; id <= kRounds; ++id)
        contest.rounds.push_back({id, session.now() + (id - kCurrentRound + 1) * 5 * kHour,
                                  id < kCurrentRound    ? 1260 + 90 * id
                                  : id == kCurrentRound ? 480
                                                        : 0,
                                  id < kCurrentRound    ? 1500 - 60 * id
                                  : id == kCurrentRound ? 420
                                                        : 0});
    contest.matches = {{people().at(11).name, 2, kMatchPoints}, {people().at(4).name, 1, kMatchPoints}};
    return contest;
}

void sendTimes(Session& session) {
    const SC_BEAUTY_BATTLE_INFO& info = contestOf(session).info;
    session.send(SC_BEAUTY_BATTLE_UPDATE_TIMES{info.remaindTimes, info.remaindBuy, info.voteIds, info.voteTimes});
}

void sendGoals(Session& session) {
    const Contest& contest = contestOf(session);
    SC_BEAUTY_BATTLE_ACHIEVEMENT packet;
    for (int id = 1; const Goal& goal : kGoals) {
        const bool isReached = contest.score >= goal.points;
        packet.achievements.push_back({id,
                                       contest.claimed.contains(id) ? TaskState::Committed
                                       : isReached                  ? TaskState::Completed
                                                                    : TaskState::Incomplete,
                                       std::min(contest.score, goal.points), goal.points});
        for (const ItemCount& item : goal.award) packet.awards.push_back({id, item.tid, item.num});
        ++id;
    }
    session.send(packet);
}

void score(Session& session, Amount points) {
    contestOf(session).score += points;
    sendGoals(session);
}

void sendAreas(Session& session) {
    Contest& contest = contestOf(session);
    const bool isFighting = contest.info.phase == Areas && contest.info.stage == Fight;
    SC_BEAUTY_BATTLE_AREA_INFO packet{.source = contest.score, .playerTeam = kOwnCamp, .maxId = kMostVoted};
    packet.counts = {Amount{9380} + contest.score, 12640};
    for (const auto& [id, area] : contest.areas)
        packet.areas.push_back({id, ContestAreaType::Ordinary, area.camp,
                                id == kClosedArea                     ? 2
                                : isFighting && difficultyOf(id) == 2 ? 1
                                                                      : 0});
    packet.areas.push_back({kFinalArea, ContestAreaType::Final, 0, 1});
    session.send(packet);
    contest.info.first = 1;
}

void sendVotes(Session& session, int id) {
    const Area* area = findValue(contestOf(session).areas, id);
    if (!area) return;
    const int difficulty = difficultyOf(id);
    session.send(SC_BEAUTY_BATTLE_AREA_VOTE{difficulty, static_cast<int>(area->voters.size()), pointsOf(id), area->camp,
                                            awardOf(difficulty), area->voters});
}

void vote(Session& session, const CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE& request) {
    Contest& contest = contestOf(session);
    Area* area = findValue(contest.areas, request.areaId);
    if (!area || contest.info.voteTimes <= 0 || !insertUnique(contest.info.voteIds, request.areaId)) return;
    --contest.info.voteTimes;
    area->voters.insert(area->voters.begin(), Player(session).name());
    sendTimes(session);
    sendVotes(session, request.areaId);
}

void sendArea(Session& session, const CS_BEAUTY_BATTLE_AREA_PVE& request) {
    const Area* area = findValue(contestOf(session).areas, request.areaId);
    if (!area) return;
    const int difficulty = difficultyOf(request.areaId);
    session.send(SC_BEAUTY_BATTLE_AREA_PVE{difficulty, request.areaId == kMostVoted, pointsOf(request.areaId),
                                           area->camp, 1, kOwnCamp, area->scores, awardOf(difficulty), area->fights});
}

void buyFight(Session& session, const CS_BEAUTY_BATTLE_BUY_TIME&) {
    SC_BEAUTY_BATTLE_INFO& info = contestOf(session).info;
    if (info.remaindBuy > 0 && takeCost(session, {{kDiamondTid, kPrice}})) {
        --info.remaindBuy;
        ++info.remaindTimes;
    }
    sendTimes(session);
}

/// Even a lost fight brings points. The first own line-up fights, or else the main one.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Contest& contest = contestOf(session);
    Area* area = findValue(contest.areas, request.id);
    plan.isRefused = !area || contest.info.stage != Fight || contest.info.remaindTimes <= 0;
    if (plan.isRefused) return;
    --contest.info.remaindTimes;
    sendTimes(session);
    if (auto own = fightersOf(session, findLineUp(session, kLineUps[0])); !own.empty())
        plan.left.units = std::move(own);
    plan.right = teamOf(people().at(30 - 8 * difficultyOf(request.id)));
    const Amount points = pointsOf(request.id);
    area->scores[kOwnCamp - 1] += points;
    area->fights.insert(area->fights.begin(), {Player(session).name(), kOwnCamp, points});
    if (area->scores[0] > area->scores[1]) area->camp = kOwnCamp;
    plan.award = plan.consolation = awardOf(difficultyOf(request.id));
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::BeautyBattlePoints), points},
                  {static_cast<int>(RESULT_ATTR_KEY::BeautyBattleDamage), 1'840'000 * difficultyOf(request.id)}};
    plan.onAward = [points](Session& fighter, bool) { score(fighter, points); };
}

void claim(Session& session, const CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD& request) {
    Contest& contest = contestOf(session);
    const Goal* goal = tryAt(kGoals, request.achievementId - 1);
    if (!goal || contest.score < goal->points || !contest.claimed.insert(request.achievementId).second) return;
    payAward(session, goal->award);
    sendGoals(session);
}

void sendRankAwards(Session& session) {
    SC_BEAUTY_BATTLE_RANK_AWARD packet;
    constexpr std::pair<int, int> kBands[]{{1, 1}, {2, 2}, {3, 3}, {4, 10}, {11, 20}, {21, 50}, {51, 100}};
    for (int id = 1; const auto& [first, last] : kBands) {
        packet.bands.push_back({id, first, last});
        packet.awards.push_back({id, kCoin, 1000 - 120 * id});
        packet.awards.push_back({id, 3, 800 - 100 * id});
        packet.awards.push_back({id, 11103, 8 - id});
        ++id;
    }
    session.send(packet);
}

// The final.

void sendFinal(Session& session) {
    const Contest& contest = contestOf(session);
    SC_BEAUTY_BATTLE_AREA_PVP packet{.integral = kMatchPoints, .curRound = kCurrentRound, .counts = {0, 0}};
    for (const ContestRound& round : contest.rounds) {
        packet.counts[0] += round.teamSource1;
        packet.counts[1] += round.teamSource2;
        packet.roundData.push_back(round);
    }
    packet.logList = contest.matches;
    packet.awardList = awardOf(3);
    session.send(packet);
}

/// Whoever takes part: a team that is not hidden and has heroes.
bool plays(Session& session, int team) {
    const Formation_Type type = kLineUps.at(team);
    return !contains(contestOf(session).hidden, static_cast<int>(type)) && !findLineUp(session, type).list.empty();
}

void sendMatch(Session& session) {
    const Contest& contest = contestOf(session);
    SC_BEAUTY_BATTLE_PVP_INFO packet{.battleTime = contest.battleTime};
    const Player own(session);
    for (int place = 1; place <= std::ssize(kLineUps); ++place) {
        const int team = contest.order.at(place - 1);
        const ContestTeamId id(std::to_string(900 + team));
        packet.myOrders.push_back(place);
        const auto heroes = plays(session, team) ? fightersOf(session, findLineUp(session, kLineUps.at(team)))
                                                 : std::vector<BattleElement>();
        const Amount power =
            sumOf(heroes, [](const BattleElement& hero) { return Amount{120} * hero.level * hero.star; });
        packet.myTeams.push_back({id, own.name(), power, own.level()});
        for (const BattleElement& hero : heroes) packet.myHeroes.push_back({id, hero.tid, hero.star, hero.level});
        if (!contest.opponent) continue;
        const Person& other = people().at(*contest.opponent);
        const ContestTeamId otherId(std::to_string(950 + place));
        packet.targetOrders.push_back(place);
        packet.targetTeams.push_back({otherId, other.name, other.power / (2 + place), other.level});
        for (std::size_t hero = 0; hero < other.heroes.size(); ++hero)
            packet.targetHeroes.push_back(
                {otherId, other.heroes.at((hero + place) % other.heroes.size()), 7 - place, other.level - 5 * place});
    }
    session.send(packet);
}

void fightMatch(Session& session) {
    Contest& contest = contestOf(session);
    if (!contest.opponent) return;
    const Person& other = people().at(*std::exchange(contest.opponent, std::nullopt));
    contest.battleTime = 0;
    const Player own(session);
    const BattlePlayerInfo self = ownPlayer(session);
    const bool isWon = leftWins(session);
    const int number = 770'000 + 10 * ++contest.fought;
    VideoVsRecord match{.battle_number = BattleId(fmt::format("{}{}", number, own.id())),
                        .type = BattleListType::Lshy,
                        .win_side = isWon ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .data_list = {isWon ? kMatchPoints : kMatchPoints / 3},
                        .atk_player = {memberOf(self)},
                        .def_player = {memberOf(battlePlayer(other))}};
    constexpr Amount kWon = 0, kLost = 1, kNotFought = -1;
    for (int place = 0; place < std::ssize(kLineUps); ++place) {
        const int team = contest.order.at(place);
        if (!plays(session, team)) {
            match.data_list.push_back(kNotFought);
            continue;
        }
        const BattleId id(fmt::format("{}{}", number + 1 + place, own.id()));
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::YunyingBeautyBattle2,
                      .left = {self, fightersOf(session, findLineUp(session, kLineUps.at(team)))},
                      .right = teamOf(other),
                      .leftWins = isWon});
        match.video_id_list.push_back(id);
        match.data_list.push_back(isWon ? kWon : kLost);
    }
    fileMatch(session, match);
    contest.rounds.at(kCurrentRound - 1).teamSource1 += match.data_list.front();
    contest.matches.insert(contest.matches.begin(), {own.name(), kOwnCamp, match.data_list.front()});
    score(session, match.data_list.front());
    const ItemCounts awards = isWon ? awardOf(3) : awardOf(1);
    giveItems(session, awards);
    sendMatch(session);
    session.send(SC_GET_PVP_VIDEO{BattleListType::Lshy, 0, {match}, awards});
}

/// The match begins by itself if the player does not.
void findOpponent(Session& session) {
    Contest& contest = contestOf(session);
    const bool isReady = plays(session, 0) || plays(session, 1) || plays(session, 2);
    if (!std::exchange(contest.findsNobody, false) && isReady && !contest.opponent && contest.info.remaindTimes > 0) {
        --contest.info.remaindTimes;
        contest.opponent = (5 + 6 * contest.searches++) % people().size();
        contest.battleTime = session.now() + kPreparation;
        session.later(kPreparation, [search = contest.searches](Session& waiting) {
            if (contestOf(waiting).searches == search) fightMatch(waiting);
        });
        sendTimes(session);
    }
    sendMatch(session);
}

void reorder(Session& session, const CS_BEAUTY_BATTLE_MATCH_LIST& request) {
    if (request.teamIds.size() != kLineUps.size()) return;
    for (std::size_t place = 0; place < kLineUps.size(); ++place)
        contestOf(session).order.at(place) = parseInt(request.teamIds[place].value).value_or(900) - 900;
}

// The stages, as the game master calls them.

struct Stage {
    ContestPhase phase;
    ContestStage stage;
};
constexpr Stage kStages[]{{Areas, Vote}, {Areas, Fight}, {Final, BeforeFinal}, {Final, FinalFight}, {Final, Finished}};

void command(Session& session, const CommandWords& words) {
    Contest& contest = contestOf(session);
    const std::string& word = words.text(0);
    if (word == "tired") {
        contest.info.remaindTimes = 0;
    } else if (word == "nobody") {
        contest.findsNobody = true;
    } else {
        const Stage* now = findIf(kStages, [&contest](const Stage& each) {
            return each.phase == contest.info.phase && each.stage == contest.info.stage;
        });
        const auto next = word == "next" ? now - std::begin(kStages) + 1 : words.number(0) - 1;
        require(next >= 0 && next < std::ssize(kStages), "There is no such stage.");
        enterStage(session, kStages[next].phase, kStages[next].stage);
    }
    session.send(contest.info);
    sendAreas(session);
}

}  // namespace

std::vector<Person> contestCamp(int camp) {
    std::vector<Person> members;
    for (std::size_t i = camp - 1; i < people().size(); i += 2) members.push_back(people()[i]);
    return members;
}

Amount contestScore(Session& session, int camp) {
    return camp == kOwnCamp && session.account().kind == AccountKind::Veteran ? contestOf(session).score : 0;
}

void registerBeautyBattle(Script& script) {
    script.onEnter(Season::Contests, [](Session& session) {
        if (session.account().kind != AccountKind::Veteran) return;
        session.send(contestOf(session).info);
        sendGoals(session);
    });
    script.on<CS_BEAUTY_BATTLE_AREA_INFO>([](Session& session, const auto&) { sendAreas(session); });
    script.on<CS_BEAUTY_BATTLE_AREA_VOTE>(
        [](Session& session, const CS_BEAUTY_BATTLE_AREA_VOTE& request) { sendVotes(session, request.areaId); });
    script.on<CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE>(&vote);
    script.on<CS_BEAUTY_BATTLE_AREA_PVE>(&sendArea);
    script.on<CS_BEAUTY_BATTLE_BUY_TIME>(&buyFight);
    script.on<CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD>(&claim);
    script.on<CS_BEAUTY_BATTLE_RANK_AWARD>([](Session& session, const auto&) { sendRankAwards(session); });
    onBattle(script, BATTLE_TYPE::YunyingBeautyBattle, &planFight);

    script.on<CS_BEAUTY_BATTLE_AREA_PVP>([](Session& session, const auto&) { sendFinal(session); });
    script.on<CS_BEAUTY_BATTLE_FORMATION_INFO>([](Session& session, const auto&) {
        session.send(SC_BEAUTY_BATTLE_FORMATION_INFO{contestOf(session).hidden});
    });
    script.on<CS_BEAUTY_BATTLE_SET_MATCH>([](Session& session, const CS_BEAUTY_BATTLE_SET_MATCH& request) {
        contestOf(session).hidden = request.hideIds;
    });
    script.on<CS_BEAUTY_BATTLE_PVP_INFO>([](Session& session, const auto&) { sendMatch(session); });
    script.on<CS_BEAUTY_BATTLE_MATCH>(
        [](Session& session, const auto&) { session.later(kSearchSeconds, &findOpponent); });
    script.on<CS_BEAUTY_BATTLE_MATCH_LIST>(&reorder);
    script.on<CS_BEAUTY_BATTLE_IS_SKIP>([](Session& session, const CS_BEAUTY_BATTLE_IS_SKIP& request) {
        contestOf(session).info.isSkip = request.isSkip;
    });
    script.on<CS_BEAUTY_BATTLE_BATTLE_START>([](Session& session, const auto&) { fightMatch(session); });
    script.onCommand("beauty_battle", "Contests",
                     {{"Beauty Battle: next stage", "next"},
                      {"Beauty Battle: vote again", "1"},
                      {"Beauty Battle: the final", "4"},
                      {"Beauty Battle: no fights left", "tired"},
                      {"Beauty Battle: nobody to meet", "nobody"}},
                     &command);
}

}  // namespace standin
