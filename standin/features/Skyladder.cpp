#include "base/Error.h"
#include "base/Ranges.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/video/VideoProtocol.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Player.h"
#include "standin/features/Video.h"

// The sky ladder: tries, ranks, the hall and the records.

namespace standin {
namespace {

constexpr int kDiamondTid = 3, kPointsTid = 21;
constexpr int kPurchases = 20, kFirstPrice = 20, kPriceStep = 5;
constexpr int kOpponents = 5, kUnranked = 1001;
constexpr int kHour = 3600;

struct Ladder {
    int count = 3, purchases = kPurchases;
    int rank = 37, best = 21;
    /// Of each rival.
    std::array<int, kRivalCount> ranks{1, 2, 3, 18, 26, 33};
    std::array<bool, 3> liked{};
    int firstOpponent = 1;

    Amount price() const { return kFirstPrice + kPriceStep * (kPurchases - purchases); }
};

Ladder& ladderOf(Session& session) {
    Ladder& ladder = session.state<Ladder>();
    if (session.account().kind == AccountKind::NewPlayer && ladder.best == 21) ladder.rank = ladder.best = kUnranked;
    return ladder;
}

LadderOpponent opponentOf(const Ladder& ladder, int rival) {
    const BattlePlayerInfo player = *teamOfRival(rival).player;
    return {.player_id = player.player_id,
            .rank = ladder.ranks.at(rival),
            .server_id = player.server_id,
            .player_name = player.player_name,
            .power = player.power,
            .image = rival + 1};
}

std::vector<LadderOpponent> opponentsOf(const Ladder& ladder) {
    std::vector<LadderOpponent> opponents;
    for (int i = 0; i < kOpponents; ++i)
        opponents.push_back(opponentOf(ladder, (ladder.firstOpponent + i) % kRivalCount));
    sortBy(opponents, &LadderOpponent::rank);
    return opponents;
}

void sendInfo(Session& session) {
    const Ladder& ladder = ladderOf(session);
    session.send(
        SC_CHALLENGE_INFO{ladder.rank, ladder.count, ladder.purchases, ladder.price(), opponentsOf(ladder)});
}

void sendCounts(Session& session) {
    const Ladder& ladder = ladderOf(session);
    session.send(SC_UPDATE_INFO{{{1, ladder.purchases}, {2, ladder.count}, {3, ladder.price()}}});
}

void sendHall(Session& session) {
    const Ladder& ladder = ladderOf(session);
    SC_HERO_LIST hall;
    for (int rank = 1; rank <= 3; ++rank) {
        const int rival = indexOf(ladder.ranks, rank).value_or(0);
        const LadderOpponent player = opponentOf(ladder, rival);
        const bool isLiked = ladder.liked.at(rank - 1);
        hall.heroList.push_back({.rank = rank,
                                 .player_id = player.player_id,
                                 .server_id = player.server_id,
                                 .player_name = player.player_name,
                                 .guild_name = rank == 3 ? "" : "Peach Garden",
                                 .image = player.image,
                                 .liked = 96 - 17 * rank + isLiked,
                                 .is_like = isLiked});
    }
    session.send(hall);
}

void sendRanks(Session& session, const CS_RANK_LIST&) {
    const Ladder& ladder = ladderOf(session);
    SC_RANK_LIST answer{ladder.rank, ladder.best};
    for (int rival = 0; rival < kRivalCount; ++rival) {
        const BattlePlayerInfo player = *teamOfRival(rival).player;
        answer.rankList.push_back({.rank = ladder.ranks.at(rival),
                                   .player_id = player.player_id,
                                   .server_id = player.server_id,
                                   .player_name = player.player_name,
                                   .power = player.power,
                                   .guild_name = rival % 3 == 2 ? "" : "Peach Garden",
                                   .head = player.player_head,
                                   .head_bg = 1,
                                   .level = player.level});
    }
    sortBy(answer.rankList, &LadderRankRow::rank);
    session.send(answer);
}

/// A victory over a better player takes his rank.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Ladder& ladder = ladderOf(session);
    const int rival = findRival(request.target);
    plan.isRefused = rival < 0 || ladder.count <= 0;
    if (plan.isRefused) return;
    --ladder.count;
    sendCounts(session);

    const bool won = session.server().state<BattleOverrides>().leftWins.value_or(plan.leftWins);
    int& theirs = ladder.ranks.at(rival);
    const int rise = won && theirs < ladder.rank ? ladder.rank - theirs : 0;
    if (rise > 0) std::swap(theirs, ladder.rank);
    ladder.best = std::min(ladder.best, ladder.rank);

    plan.right = teamOfRival(rival, theirs);
    if (plan.left.player) plan.left.player->rank = ladder.rank;
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::AttackRankChange), rise},
                  {static_cast<int>(RESULT_ATTR_KEY::TargetRankChange), -rise}};
    plan.award = {{kPointsTid, 60}, {1, 8000}};
    plan.consolation = {{kPointsTid, 20}};
    plan.onAward = [](Session& at, bool) { sendInfo(at); };
}

void challengeAny(Session& session, const CS_ONE_KEY&) {
    startBattle(session, {.battleType = BATTLE_TYPE::Tianti,
                          .target = opponentsOf(ladderOf(session)).back().player_id.value});
}

void buy(Session& session, const CS_BUY&) {
    Ladder& ladder = ladderOf(session);
    if (ladder.purchases > 0 && takeCost(session, {{kDiamondTid, ladder.price()}})) {
        --ladder.purchases;
        ++ladder.count;
    }
    sendCounts(session);
}

void sendReports(Session& session, const CS_REPORT_LIST& request) {
    constexpr int kOwnList = 1, kFights = 4;
    const Player own(session);
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::Tianti};
    for (int number = 0; number < kFights; ++number) {
        BattlePlan plan{.type = BATTLE_TYPE::Tianti,
                        .left = teamOfRival(number, 12 + 7 * number),
                        .right = teamOfRival(number + 1, 9 + 8 * number),
                        .leftWins = number % 2 == 0};
        if (request.list == kOwnList)
            (number < 2 ? plan.left : plan.right).player =
                BattlePlayerInfo{.player_name = own.name(), .player_id = own.id(), .level = own.level(),
                                 .rank = number == 3 ? 0 : 37};
        const BattleId id(fmt::format("{}{}", 740'000 + 10 * request.list + number, own.id()));
        VideoEntry entry = videoOf(recordBattle(session, id, std::move(plan)));
        entry.time = session.now() - (3 * number + 1) * kHour;
        answer.videoList.push_back(std::move(entry));
        answer.extras.push_back(number % 3);
    }
    if (request.list == kOwnList) answer.extras.back() = 2;
    answer.values = {{static_cast<int>(VideoListKey::LadderList), request.list}};
    session.send(answer);
}

void like(Session& session, const CS_FAVOURS& request) {
    bool* liked = tryAt(ladderOf(session).liked, request.place - 1);
    Player player(session);
    const Amount left = player.get(AttributeDefine::KING_LADDER_LIKE_NUM);
    if (!liked || *liked || left <= 0) return;
    *liked = true;
    player.set(AttributeDefine::KING_LADDER_LIKE_NUM, left - 1);
    sendHall(session);
}

}  // namespace

void registerSkyladder(Script& script) {
    script.on<CS_CHALLENGE_INFO>([](Session& session, const CS_CHALLENGE_INFO&) { sendInfo(session); });
    script.on<CS_HERO_LIST>([](Session& session, const CS_HERO_LIST&) { sendHall(session); });
    script.on<CS_RANK_LIST>(&sendRanks);
    script.on<CS_CHALLENGE>([](Session& session, const CS_CHALLENGE& request) {
        startBattle(session, {.battleType = BATTLE_TYPE::Tianti, .target = request.playerId.value});
    });
    script.on<CS_ONE_KEY>(&challengeAny);
    script.on<CS_BUY>(&buy);
    script.on<CS_REFRESH>([](Session& session, const CS_REFRESH&) {
        Ladder& ladder = ladderOf(session);
        ++ladder.firstOpponent;
        session.send(SC_REFRESH_INFO{opponentsOf(ladder)});
    });
    script.on<CS_FAVOURS>(&like);
    script.on<CS_REPORT_LIST>(&sendReports);
    onBattle(script, BATTLE_TYPE::Tianti, &planFight);
}

}  // namespace standin
