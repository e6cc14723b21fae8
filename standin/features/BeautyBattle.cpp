/*
 * Runs the areas of the contest: votes, fights, goals, rank awards and the clock. All handlers
 * share the session's one Contest, which contestOf builds at the first call and the final uses
 * too. planFight credits an area while the fight is planned; its callback then calls score, which
 * raises the player's total and sends goals and areas anew. Stages follow the order of kStages,
 * and both the heartbeat and the command move them through goTo. After the last stage the contest
 * is wiped and built again.
 */
#include "standin/features/BeautyBattle.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "package/shop/model/ShopDefine.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Rank.h"
#include "standin/features/Times.h"

// The votes and fights for the areas. The game master leads from stage to stage.

namespace standin {
namespace contest {
namespace {

using enum ContestPhase;
using enum ContestStage;

// The map holds the areas 1 to 12. The final, 13, is merely appended in sendAreas, so votes and
// fights that name it find no area and are turned down.
constexpr int kAreas = 12, kFinalArea = 13, kMostVoted = 6, kClosedArea = 11;
constexpr int kFights = 3, kPurchases = 5, kVotes = 3, kRounds = 5;
constexpr Amount kPrice = 50;
constexpr int kCoin = 38223;

struct Goal {
    Amount points;
    ItemCounts award;
};
// The id of a goal is its index plus one, in sendGoals as in claim. Contest::claimed keeps these
// ids, so a goal inserted in the middle would shift the marks already set.
const std::vector<Goal> kGoals{{3000, {{kCoin, 60}, {3, 50}}},     {3500, {{kCoin, 80}, {3, 50}}},
                               {3600, {{kCoin, 100}, {1, 40000}}}, {4000, {{kCoin, 150}, {11003, 5}}},
                               {5000, {{kCoin, 200}, {11103, 1}}}, {8000, {{kCoin, 400}, {11103, 3}}}};

// Runs through 1, 2 and 3 and starts over: area 3 gives 1 + 2 % 3 = 3, area 4 gives 1 + 3 % 3 = 1.
int difficultyOf(int area) {
    return 1 + (area - 1) % 3;
}

Amount pointsOf(int area) {
    return Amount{20} * difficultyOf(area);
}

// Takes the raw state, because contestOf calls it while the areas are still empty and would
// otherwise call itself without end.
void enterStage(Session& session, ContestPhase phase, ContestStage stage) {
    SC_BEAUTY_BATTLE_INFO& info = session.state<Contest>().info;
    info.phase = phase;
    info.stage = stage;
    // The area phase counts as a day old on entry, so its four days end three days from now. Each
    // new stage sets the phase times afresh.
    info.phaseStartTime = session.now() - (phase == Areas ? kDay : 0);
    info.phaseEndTime = info.phaseStartTime + 4 * kDay;
    info.stageStartTime = session.now();
    info.stageEndTime = session.now() + 30 * kHour;
}

// Claimed is tested before reached, as a claimed goal is both. Progress stops at the goal: a score
// of 3510 shows 3000 of 3000 for the first and 3510 of 3600 for the third.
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

void sendAreas(Session& session) {
    Contest& contest = contestOf(session);
    const bool isFighting = contest.info.phase == Areas && contest.info.stage == Fight;
    SC_BEAUTY_BATTLE_AREA_INFO packet{.source = contest.score, .playerTeam = kOwnCamp, .maxId = kMostVoted};
    packet.counts = {Amount{9380} + contest.score, 12640};
    // The closed area is tested first: 11 has difficulty 2 itself and would get 1 during the
    // fights.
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
    // insertUnique comes last because it records the area: a vote refused for another reason must
    // not use up the area's one vote.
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
    // The cost is taken behind the count, so no diamonds go once the purchases are used up. The
    // times are sent either way.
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
    // The area gets its points now, while the player's own score waits for onAward.
    area->scores[kOwnCamp - 1] += points;
    area->fights.insert(area->fights.begin(), {Player(session).name(), kOwnCamp, points});
    // A tie changes nothing. Area 2 starts at 70 to 70 and falls to the own camp with the first
    // fight, at 110. Area 4 starts at 70 to 210 and needs eight fights of 20, as seven only draw
    // level.
    if (area->scores[0] > area->scores[1]) area->camp = kOwnCamp;
    plan.award = plan.consolation = awardOf(difficultyOf(request.id));
    plan.attrs = {
        {static_cast<int>(RESULT_ATTR_KEY::BeautyBattlePoints), points},
        {static_cast<int>(RESULT_ATTR_KEY::BeautyBattleDamage), Amount{1'840'000} * difficultyOf(request.id)}};
    // The points are copied, since the callback outlives this call. It ignores the outcome.
    plan.onAward = [points](Session& fighter, bool) { score(fighter, points); };
}

// Sets fights and purchases to the daily numbers, so leftovers are not added up. Votes stay as
// they are until a new contest.
void beginDay(Session& session) {
    if (session.account().season != Season::Contests || session.account().kind != AccountKind::Veteran) return;
    contestOf(session).info.remaindTimes = kFights;
    contestOf(session).info.remaindBuy = kPurchases;
    sendTimes(session);
}

void claim(Session& session, const CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD& request) {
    Contest& contest = contestOf(session);
    const Goal* goal = tryAt(kGoals, request.achievementId - 1);
    // The insertion both tests for a second claim and marks the goal, so it comes last, or a goal
    // out of reach would be marked. With 3510 points goal 2 pays once and goal 3 does not.
    if (!goal || contest.score < goal->points || !contest.claimed.insert(request.achievementId).second) return;
    payAward(session, goal->award);
    sendGoals(session);
}

constexpr std::pair<int, int> kBands[]{{1, 1}, {2, 2}, {3, 3}, {4, 10}, {11, 20}, {21, 50}, {51, 100}};

// Band 1 gives 880, 700 and 7, band 7 still 160, 100 and 1. An eighth band would get 0 of the last
// two.
ItemCounts awardOfBand(int id) {
    return {{kCoin, 1000 - 120 * id}, {3, 800 - 100 * id}, {11103, 8 - id}};
}

void sendRankAwards(Session& session) {
    SC_BEAUTY_BATTLE_RANK_AWARD packet;
    for (int id = 1; const auto& [first, last] : kBands) {
        packet.bands.push_back({id, first, last});
        for (const ItemCount& item : awardOfBand(id)) packet.awards.push_back({id, item.tid, item.num});
        ++id;
    }
    session.send(packet);
}

void mailRankAward(Session& session) {
    const int rank = rankOn(session, RankType::BeautyBattle_1);
    for (int id = 1; const auto& [first, last] : kBands) {
        if (first <= rank && rank <= last) mailForPlace(session, "The Beauty Battle", rank, awardOfBand(id));
        ++id;
    }
}

// The stages, as the game master calls them.

struct Stage {
    ContestPhase phase;
    ContestStage stage;
};
// The order is the course of the contest: keepTime and the word next take the following entry, and
// numbers in a command count from 1, so 4 is the final fight. Finished has to stay last, since
// keepTime takes the entry after any other stage.
constexpr Stage kStages[]{{Areas, Vote}, {Areas, Fight}, {Final, BeforeFinal}, {Final, FinalFight}, {Final, Finished}};

const Stage* findStage(const Contest& contest) {
    return findIf(kStages, [&contest](const Stage& each) {
        return each.phase == contest.info.phase && each.stage == contest.info.stage;
    });
}

void goTo(Session& session, const Stage& stage) {
    enterStage(session, stage.phase, stage.stage);
    if (stage.stage == Finished) mailRankAward(session);
}

/// The areas only to a player who has seen them, since the first sight of them greets him wherever he is.
void sendAll(Session& session) {
    session.send(contestOf(session).info);
    if (contestOf(session).info.first == 1) sendAreas(session);
}

/// The last stage gives way to a new contest.
void keepTime(Session& session) {
    Contest& contest = session.state<Contest>();
    // One stage per heartbeat at most. The next one ends 30 hours from now, not from the old end,
    // so a long absence skips none.
    if (!isOver(session.now(), contest.info.stageEndTime)) return;
    if (contest.info.stage == Finished) {
        const int hasSeenAreas = contest.info.first;
        contest = {};
        // With the areas wiped, this call builds the new contest. The mark goes in afterwards,
        // since building replaces the info.
        contestOf(session).info.first = hasSeenAreas;
        sendGoals(session);
    } else {
        goTo(session, *(findStage(contest) + 1));
    }
    sendAll(session);
}

void command(Session& session, const CommandWords& words) {
    Contest& contest = contestOf(session);
    const std::string& word = words.text(0);
    if (word == "tired") {
        contest.info.remaindTimes = 0;
    } else if (word == "nobody") {
        contest.findsNobody = true;
    } else {
        // After the last stage next gives index 5, and the number 0 gives -1; the check below
        // rejects both.
        const auto next = word == "next" ? findStage(contest) - std::begin(kStages) + 1 : words.number(0) - 1;
        require(next >= 0 && next < std::ssize(kStages), "There is no such stage.");
        goTo(session, kStages[next]);
    }
    sendAll(session);
}

}  // namespace

Contest& contestOf(Session& session) {
    Contest& contest = session.state<Contest>();
    // Filled areas are the mark of a built contest, so a wiped one is built anew at the next call.
    if (!contest.areas.empty()) return contest;
    contest.info = {.remaindTimes = kFights,
                    .remaindBuy = kPurchases,
                    .buyPrice = kPrice,
                    .voteTimes = kVotes,
                    .shopId = static_cast<int>(SHOP_TYPE::BeautyBattle_1)};
    enterStage(session, Areas, Vote);
    for (int id = 1; id <= kAreas; ++id) {
        Area& area = contest.areas[id];
        // Areas 1, 5 and 9 start with camp 1, areas 4, 8 and 12 with camp 2, the others with
        // neither. The holder leads, as with 180 to 70 in area 1.
        area.camp = id % 4 == 1 ? 1 : id % 4 == 0 ? 2 : 0;
        area.scores = {area.camp == 1 ? 180 : 70, area.camp == 2 ? 210 : 70};
        // Area 6 gets 30 % 4 + 9 = 11 voters, area 12 none. Area 11 reaches furthest, to index 3 *
        // 11 + 2 = 35, so fewer than 36 people would make the lookup throw.
        for (int voter = 0; voter < (id * 5) % 4 + (id == kMostVoted ? 9 : 0); ++voter)
            area.voters.push_back(people().at(3 * id + voter).name);
        for (int fight = 0; fight < id % 4; ++fight)
            area.fights.push_back({people().at(2 * id + fight).name, 1 + fight % 2, pointsOf(id)});
    }
    // Round 2 is timed at this moment, round 1 five hours back and round 3, the current one, five
    // hours ahead. Past rounds stand at 1350 to 1440 and 1440 to 1380, later ones at 0.
    for (int id = 1; id <= kRounds; ++id)
        contest.rounds.push_back({id, session.now() + std::int64_t{5} * kHour * (id - kCurrentRound + 1),
                                  id < kCurrentRound    ? 1260 + 90 * id
                                  : id == kCurrentRound ? 480
                                                        : 0,
                                  id < kCurrentRound    ? 1500 - 60 * id
                                  : id == kCurrentRound ? 420
                                                        : 0});
    contest.matches = {{people().at(11).name, 2, kMatchPoints}, {people().at(4).name, 1, kMatchPoints}};
    return contest;
}

// Difficulty 3 gives 30, 60000 and 3. The final uses it too: 3 for a won match, 1 for a lost one.
ItemCounts awardOf(int difficulty) {
    return {{kCoin, Amount{10} * difficulty}, {1, Amount{20000} * difficulty}, {11003, difficulty}};
}

void sendTimes(Session& session) {
    const SC_BEAUTY_BATTLE_INFO& info = contestOf(session).info;
    session.send(SC_BEAUTY_BATTLE_UPDATE_TIMES{info.remaindTimes, info.remaindBuy, info.voteIds, info.voteTimes});
}

// Goals and areas both show the score, so both go out anew, after matches of the final as well.
void score(Session& session, Amount points) {
    contestOf(session).score += points;
    sendGoals(session);
    sendAreas(session);
}

}  // namespace contest

std::vector<Person> contestCamp(int camp) {
    std::vector<Person> members;
    // Camp 1 takes the even indexes and camp 2 the odd ones, so nobody fights for both.
    for (std::size_t i = camp - 1; i < people().size(); i += 2) members.push_back(people()[i]);
    return members;
}

Amount contestScore(Session& session, int camp) {
    // The test comes before contestOf, so asking for the other camp or another kind of account
    // builds no contest.
    const bool isOwn = camp == contest::kOwnCamp && session.account().kind == AccountKind::Veteran;
    return isOwn ? contest::contestOf(session).score : 0;
}

void registerBeautyBattle(Script& script) {
    using namespace contest;
    script.onEnter(Season::Contests, [](Session& session) {
        if (session.account().kind != AccountKind::Veteran) return;
        session.send(contestOf(session).info);
        sendGoals(session);
    });
    onNewDay<&beginDay>(script);
    script.onHeartbeat(&keepTime);
    script.on<CS_BEAUTY_BATTLE_AREA_INFO>([](Session& session, const auto&) { sendAreas(session); });
    script.on<CS_BEAUTY_BATTLE_AREA_VOTE>(
        [](Session& session, const CS_BEAUTY_BATTLE_AREA_VOTE& request) { sendVotes(session, request.areaId); });
    script.on<CS_BEAUTY_BATTLE_AREA_PLAYER_VOTE>(&vote);
    script.on<CS_BEAUTY_BATTLE_AREA_PVE>(&sendArea);
    script.on<CS_BEAUTY_BATTLE_BUY_TIME>(&buyFight);
    script.on<CS_BEAUTY_BATTLE_GET_ACHIEVEMENT_AWARD>(&claim);
    script.on<CS_BEAUTY_BATTLE_RANK_AWARD>([](Session& session, const auto&) { sendRankAwards(session); });
    onBattle(script, BATTLE_TYPE::YunyingBeautyBattle, &planFight);

    script.onCommand("beauty_battle", "Contests",
                     {{"Beauty Battle: next stage", "next"},
                      {"Beauty Battle: vote again", "1"},
                      {"Beauty Battle: the final", "4"},
                      {"Beauty Battle: no fights left", "tired"},
                      {"Beauty Battle: nobody to meet", "nobody"}},
                     &command);
}

}  // namespace standin
