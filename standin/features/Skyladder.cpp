/*
 * Runs the sky ladder on a list of player ids in order of rank, from which ranks, opponents, hall
 * and rank list are all derived. A challenge passes through planFight, which uses up a try,
 * settles the new order and fills in the battle plan before the fight is shown. Each day restores
 * tries, purchases and likes; at the week's end the heartbeat mails the award for the rank and
 * sets the next end. The report list is made up of staged fights, with the player's own battles
 * added to his list.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/skyladder/SkyladderTables.h"
#include "package/video/VideoProtocol.h"
#include "package/waractivity/WarActivityProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Formation.h"
#include "standin/features/Mail.h"
#include "standin/features/Player.h"
#include "standin/features/Video.h"

// The sky ladder: tries, ranks, the hall and the records.

namespace standin {
namespace {

constexpr int kPointsTid = 21;
/// Of a day.
constexpr int kChallenges = 10, kPurchases = 20;
constexpr int kFirstPrice = 20, kPriceStep = 5;
// The rank given to whoever is not in the order, and the place that the veteran holds at first.
constexpr int kUnranked = 1001, kFirstRank = 37;
/// How far above the player the opponents on offer stand.
constexpr std::array kOffered{16, 11, 7, 4, 1};

// The first values hold until a new day sets tries and purchases afresh. The best rank of 21 is
// the veteran's; ladderOf replaces it for others.
struct Ladder {
    int count = 3, purchases = kPurchases, best = 21, refreshes = 0;
    std::int64_t weekEnd = 0;
    std::array<bool, 3> liked{};
    /// Everybody by rank.
    std::vector<PlayerId> order;

    // Grows with the purchases already made: 20 with all twenty left, 25 after one, and 115 for
    // the last.
    Amount price() const { return kFirstPrice + kPriceStep * (kPurchases - purchases); }
    // The index counts from 0 and ranks from 1. For an absent id the index is taken as 1000, which
    // gives 1001.
    int rankOf(const PlayerId& id) const { return indexOf(order, id).value_or(kUnranked - 1) + 1; }
};

// Fills the order on first use, so the ladder must be reached through this and not through the
// session's state directly, where the order could still be empty.
Ladder& ladderOf(Session& session) {
    Ladder& ladder = session.state<Ladder>();
    if (!ladder.order.empty()) return ladder;
    ladder.order = mapped(people(), &Person::id);
    // The veteran goes in at index 36, and those who stood from rank 37 on move down by one.
    // Others stay out of the order until they win. There must be at least 36 people for the
    // insertion.
    if (session.account().kind == AccountKind::Veteran)
        ladder.order.insert(ladder.order.begin() + kFirstRank - 1, Player(session).id());
    else
        ladder.best = kUnranked;
    return ladder;
}

int ownRank(Session& session) {
    return ladderOf(session).rankOf(Player(session).id());
}

std::vector<LadderOpponent> opponentsOf(Session& session) {
    const Ladder& ladder = ladderOf(session);
    // An unranked player is treated as if he stood last, since 1001 may lie beyond the list: among
    // 100 people he is offered ranks 84, 89, 93, 96 and 99 before a refresh.
    const int own = std::min<int>(ownRank(session), static_cast<int>(ladder.order.size()));
    // Near the top a refresh must leave somebody to challenge.
    const int shift = std::min(ladder.refreshes % 3, std::max(own - 2, 0));
    std::vector<LadderOpponent> opponents;
    for (const int distance : kOffered) {
        // From rank 37 with one refresh behind him, the player is offered 20, 25, 29, 32 and 35.
        // The farthest come first, so the last entry is the nearest one above him.
        const int rank = own - distance - shift;
        // Distances that reach past the top are dropped, so rank 5 without a refresh gets only 1
        // and 4, and rank 1 gets nobody.
        if (rank < 1) continue;
        const Person person = personOf(ladder.order.at(rank - 1));
        opponents.push_back({person.id, rank, person.server, person.name, person.power, person.avatar});
    }
    return opponents;
}

void sendInfo(Session& session) {
    const Ladder& ladder = ladderOf(session);
    session.send(
        SC_CHALLENGE_INFO{ownRank(session), ladder.count, ladder.purchases, ladder.price(), opponentsOf(session)});
}

/// It closes on Sunday night, when the ranks are paid, and opens anew.
void openForTheWeek(Session& session) {
    std::int64_t& end = ladderOf(session).weekEnd;
    // Counts whole days, so the end falls on the start of a day. Weekday 7 gives the next
    // midnight, and weekday 1 the midnight seven days after today began.
    end = (session.now() / kDay + 8 - weekdayOf(session.now())) * kDay;
    session.send(SC_WAR_ACTIVITY_LIST{{{WarActivityDefine::Type::Ladder, true, end}}});
}

void sendCounts(Session& session) {
    const Ladder& ladder = ladderOf(session);
    session.send(SC_UPDATE_INFO{{{1, ladder.purchases}, {2, ladder.count}, {3, ladder.price()}}});
}

void sendHall(Session& session) {
    const Ladder& ladder = ladderOf(session);
    SC_HERO_LIST hall;
    for (int rank = 1; rank <= std::ssize(ladder.liked); ++rank) {
        const Person person = personOf(session, ladder.order.at(rank - 1));
        const bool isLiked = ladder.liked.at(rank - 1);
        // The shown likes are made from the rank, 79, 62 and 45 for the first three, and the
        // player's own like adds one.
        hall.heroList.push_back({.rank = rank,
                                 .player_id = person.id,
                                 .server_id = person.server,
                                 .player_name = person.name,
                                 .guild_name = person.guild,
                                 .image = person.avatar,
                                 .liked = 96 - 17 * rank + isLiked,
                                 .is_like = isLiked});
    }
    session.send(hall);
}

void sendRanks(Session& session, const CS_RANK_LIST&) {
    const Ladder& ladder = ladderOf(session);
    SC_RANK_LIST answer{ownRank(session), ladder.best};
    for (const PlayerId& id : ladder.order) {
        const Person person = personOf(session, id);
        // The rank is the number of rows so far plus one, which relies on the order running from
        // the best down. An unranked player has no row and sees his rank only in the head of the
        // answer.
        answer.rankList.push_back({static_cast<int>(answer.rankList.size()) + 1, person.id, person.server, person.name,
                                   person.power, person.guild, person.head, person.frame, person.level});
    }
    session.send(answer);
}

/// A victory over a better player takes his rank.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Ladder& ladder = ladderOf(session);
    const PlayerId target(request.target), own = Player(session).id();
    // Both ranks are taken before the order changes, as the differences further down need them.
    const int theirs = ladder.rankOf(target), before = ownRank(session);
    // A target outside the order or a lack of tries refuses the battle, and this must come before
    // anything is spent.
    plan.isRefused = theirs == kUnranked || ladder.count <= 0;
    if (plan.isRefused) return;
    // The try is gone whether the fight is won or lost.
    --ladder.count;
    sendCounts(session);

    const bool won = leftWins(session, plan.leftWins);
    if (won && theirs < before) {
        // A newcomer needs a place before he can swap: among 100 people he is put at 101, and
        // after beating rank 40 he has 40 and the loser 101. Without this his index would be 1000
        // and the access would throw. Beating somebody lower changes nothing.
        if (before == kUnranked) ladder.order.push_back(own);
        std::swap(ladder.order.at(theirs - 1), ladder.order.at(ladder.rankOf(own) - 1));
        ladder.best = std::min(ladder.best, theirs);
    }
    // Read again after the swap; without one they equal the earlier ranks and both changes are
    // zero.
    const int after = ownRank(session), theirsAfter = ladder.rankOf(target);
    plan.right = teamOf(personOf(target), theirsAfter);
    if (plan.left.player) plan.left.player->rank = after;
    // A rise is positive: when rank 37 beats rank 30, the attacker gets 7 and the target -7.
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::AttackRankChange), before - after},
                  {static_cast<int>(RESULT_ATTR_KEY::TargetRankChange), theirs - theirsAfter}};
    plan.award = {{kPointsTid, 60}, {1, 8000}};
    plan.consolation = {{kPointsTid, 20}};
    plan.onAward = [](Session& at, bool) { sendInfo(at); };
}

void challengeAny(Session& session, const CS_ONE_KEY&) {
    // Takes the nearest of those on offer, which is the last of the list.
    const std::vector<LadderOpponent> opponents = opponentsOf(session);
    if (opponents.empty()) return;  // he is the first
    startBattle(session, {.battleType = BATTLE_TYPE::Tianti, .target = opponents.back().player_id.value});
}

void buy(Session& session, const CS_BUY&) {
    Ladder& ladder = ladderOf(session);
    // The price is read before purchases goes down, since it depends on it. The counts are sent
    // even after a refusal, so the client always gets an answer.
    if (ladder.purchases > 0 && takeCost(session, {{kDiamondTid, ladder.price()}})) {
        --ladder.purchases;
        ++ladder.count;
    }
    sendCounts(session);
}

/// With who holds that rank at first.
BattleTeam teamAt(int rank) {
    // people() does not contain the player, so behind his place the index lies one further back:
    // rank 36 is index 35, and rank 38 is index 36. Rank 37 is the veteran's own and must not be
    // asked for here.
    return teamOf(people().at(rank < kFirstRank ? rank - 1 : rank - 2), rank);
}

void sendReports(Session& session, const CS_REPORT_LIST& request) {
    constexpr int kOwnList = 1, kFights = 4;
    // After the veteran's two attacks and, before them, two defences.
    constexpr std::array kOwnRanks{kFirstRank, 44, 44, 41}, kRivalRanks{44, 40, 41, 39};
    const Player own(session);
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::Tianti};
    const bool isOwnList = request.list == kOwnList;
    // The own list of a player who is no veteran starts without staged fights; the other lists
    // have four for everybody.
    const bool hasFought = !isOwnList || session.account().kind == AccountKind::Veteran;
    for (int number = 0; number < (hasFought ? kFights : 0); ++number) {
        const bool leftWins = number != 1;
        // The staged ranks are 10, 16, 22 and 28 against one two places lower. The winner is given
        // the better one, so in the second fight the left side has 18 and the right 16.
        const int better = 10 + 6 * number;
        BattlePlan plan{.type = BATTLE_TYPE::Tianti,
                        .left = teamAt(leftWins ? better : better + 2),
                        .right = teamAt(leftWins ? better + 2 : better),
                        .leftWins = leftWins};
        if (isOwnList) {
            // Here the left side is the attacker. The ranks are those after each fight, and the
            // newest comes first: he fell to 41 and then to 44 in defence, lost an attack at 44,
            // and then won one that brought him from 44 to 37.
            const bool attacks = number < 2;
            (attacks ? plan.left : plan.right) = ownTeam(session, Formation_Type::Sky, kOwnRanks.at(number));
            (attacks ? plan.right : plan.left) = teamAt(kRivalRanks.at(number));
        }
        // List and number are part of the id, so list 1 and fight 2 give 740012 before the
        // player's own id. The same report keeps its id when the list is asked for again, and four
        // fights fit into the ten numbers of a list.
        const BattleId id(fmt::format("{}{}", 740'000 + 10 * request.list + number, own.id()));
        VideoEntry entry = videoOf(recordBattle(session, id, std::move(plan)));
        // The fights lie 1, 4, 7 and 10 hours back, counted from the moment of the request.
        entry.time = session.now() - (3 * number + 1) * kHour;
        answer.videoList.push_back(std::move(entry));
        answer.extras.push_back(std::array{1, 0, 2, 2}.at(number));
    }
    if (isOwnList) addLadderFights(session, BATTLE_TYPE::Tianti, answer);
    answer.values = {{static_cast<int>(VideoListKey::LadderList), request.list}};
    session.send(answer);
}

void like(Session& session, const CS_FAVOURS& request) {
    // Places count from 1 and the array from 0. A place outside the hall has no entry, which the
    // test below turns away along with a second like for the same place.
    bool* liked = tryAt(ladderOf(session).liked, request.place - 1);
    Player player(session);
    const Amount left = player.get(AttributeDefine::KING_LADDER_LIKE_NUM);
    if (!liked || *liked || left <= 0) return;
    *liked = true;
    player.set(AttributeDefine::KING_LADDER_LIKE_NUM, left - 1);
    sendHall(session);
}

void beginDay(Session& session) {
    Ladder& ladder = ladderOf(session);
    ladder.count = kChallenges;
    ladder.purchases = kPurchases;
    ladder.liked = {};
    // One like for each place in the hall, so the player can like all three once a day.
    Player(session).set(AttributeDefine::KING_LADDER_LIKE_NUM, std::ssize(ladder.liked));
    sendCounts(session);
    sendHall(session);
}

}  // namespace

void registerSkyladder(Script& script) {
    onNewDay<&beginDay>(script);
    script.onEnter(&openForTheWeek);
    script.onHeartbeat([](Session& session) {
        if (!isDue(session.now(), ladderOf(session).weekEnd)) return;
        // Rank and award are settled before the next week opens. The order itself is kept, so the
        // new week starts from the same ranks.
        const int rank = ownRank(session);
        const auto* band = bandOf<ConfigManager::getSkyladderAwardCfg>(rank);
        // An unranked player gets no mail, even if a band of the table should take in his number.
        if (band && rank != kUnranked) mailForPlace(session, "Sky Ladder", rank, band->rank_awards);
        openForTheWeek(session);
        // Only with this does an open screen take over the new end.
        sendInfo(session);
    });
    script.on<CS_CHALLENGE_INFO>([](Session& session, const CS_CHALLENGE_INFO&) { sendInfo(session); });
    script.on<CS_HERO_LIST>([](Session& session, const CS_HERO_LIST&) { sendHall(session); });
    script.on<CS_RANK_LIST>(&sendRanks);
    script.on<CS_CHALLENGE>([](Session& session, const CS_CHALLENGE& request) {
        startBattle(session, {.battleType = BATTLE_TYPE::Tianti, .target = request.playerId.value});
    });
    script.on<CS_ONE_KEY>(&challengeAny);
    script.on<CS_BUY>(&buy);
    script.on<CS_REFRESH>([](Session& session, const CS_REFRESH&) {
        // Only the remainder by three is used, so the offers return after three refreshes if the
        // ranks stay the same.
        ++ladderOf(session).refreshes;
        session.send(SC_REFRESH_INFO{opponentsOf(session)});
    });
    script.on<CS_FAVOURS>(&like);
    script.on<CS_REPORT_LIST>(&sendReports);
    onBattle(script, BATTLE_TYPE::Tianti, &planFight);
}

}  // namespace standin
