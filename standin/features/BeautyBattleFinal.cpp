/*
 * Finds an opponent for the final, fights with up to three line-ups and books the result in the
 * shared Contest. A request for a match waits a second and then runs findOpponent, which takes one
 * of the day's fights and sets a timer. fightMatch follows at the player's word or when the timer
 * ends, whichever comes first. Contest::order maps the places to line-ups, and hidden or empty
 * ones sit the match out.
 */
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/video/VideoProtocol.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/BeautyBattle.h"
#include "standin/features/Formation.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"
#include "standin/features/Video.h"

// The final: three line-ups against those of a player of the other camp.

namespace standin {
namespace contest {
namespace {

constexpr double kSearchSeconds = 1;
constexpr std::int64_t kPreparation = 30;

void sendFinal(Session& session) {
    const Contest& contest = contestOf(session);
    SC_BEAUTY_BATTLE_AREA_PVP packet{.integral = kMatchPoints, .curRound = kCurrentRound, .counts = {0, 0}};
    // The totals are summed from the rounds at each request, so a match has to change just its
    // round.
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
    // The hidden list holds formation types as numbers, not the indexes 0 to 2 by which order
    // names the line-ups.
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
        // A line-up that sits out is still sent, as an empty one, so the client gets three own
        // teams in any case.
        const ServerFormation lineUp =
            plays(session, team) ? findLineUp(session, kLineUps.at(team)) : ServerFormation();
        packet.myTeams.push_back({id, own.name(), powerOf(session, lineUp), own.level()});
        for (const BattleElement& hero : fightersOf(session, lineUp))
            packet.myHeroes.push_back({id, hero.tid, hero.star, hero.level});
        if (!contest.opponent) continue;
        const Person& other = people().at(*contest.opponent);
        const ContestTeamId otherId(std::to_string(950 + place));
        packet.targetOrders.push_back(place);
        // One person makes all three teams, each weaker than the one before: power divided by 3, 4
        // and 5, stars 6, 5 and 4, levels down by 5, 10 and 15. The place also rotates the heroes.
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
    // The opponent is cleared before the fight, so a start by hand and the timer together still
    // give one fight.
    const Person& other = people().at(*std::exchange(contest.opponent, std::nullopt));
    contest.battleTime = 0;
    const Player own(session);
    const BattlePlayerInfo self = ownPlayer(session);
    const bool isWon = leftWins(session);
    // Matches lie ten apart to leave room for their replays: the first is 770010, its replays are
    // 770011 to 770013 by place.
    const int number = 770'000 + 10 * ++contest.fought;
    VideoVsRecord match{.battle_number = BattleId(fmt::format("{}{}", number, own.id())),
                        .type = BattleListType::Lshy,
                        .win_side = isWon ? BATTLE_LEFT : BATTLE_RIGHT,
                        .timestamp = session.now(),
                        .data_list = {isWon ? kMatchPoints : kMatchPoints / 3},
                        .atk_player = {memberOf(self)},
                        .def_player = {memberOf(battlePlayer(other))}};
    // The points come first in the list, then one entry for each place. A win with the second
    // line-up hidden gives 60, 0, -1, 0, but just two video ids. One result counts for all three
    // line-ups.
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
    // The front entry is the 60 or 20 points set above; round, log and score must all get this
    // same number.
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
    // The exchange stands first, so the order to find nobody is spent on this search even if it
    // fails for another reason.
    if (!std::exchange(contest.findsNobody, false) && isReady && !contest.opponent && contest.info.remaindTimes > 0) {
        --contest.info.remaindTimes;
        // Takes index 5, then 11, then 17: odd ones, which contestCamp gives to camp 2. The
        // remainder keeps them odd as long as the number of people is even.
        contest.opponent = (5 + 6 * contest.searches++) % people().size();
        contest.battleTime = session.now() + kPreparation;
        // The timer remembers its own search. If the player fights early and searches again within
        // the 30 seconds, the first timer sees 2 instead of 1 and leaves the second match its full
        // time.
        session.later(kPreparation, [search = contest.searches](Session& waiting) {
            if (contestOf(waiting).searches == search) fightMatch(waiting);
        });
        sendTimes(session);
    }
    sendMatch(session);
}

void reorder(Session& session, const CS_BEAUTY_BATTLE_MATCH_LIST& request) {
    if (request.teamIds.size() != kLineUps.size()) return;
    // Undoes the 900 + team of sendMatch, so 902 becomes 2. Text that is no number counts as the
    // first line-up.
    for (std::size_t place = 0; place < kLineUps.size(); ++place)
        contestOf(session).order.at(place) = parseInt(request.teamIds[place].value).value_or(900) - 900;
}

}  // namespace
}  // namespace contest

void registerBeautyBattleFinal(Script& script) {
    using namespace contest;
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
}

}  // namespace standin
