#include "base/Ranges.h"
#include "package/arena/ArenaProtocol.h"
#include "standin/Server.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Player.h"
#include "standin/features/Video.h"

// The score arena: tries, scores, records and chests. The ranking of the arena reads the scores.

namespace standin {
namespace {

using ArenaDefine::ChallengeResult;

constexpr int kTicketTid = 10103, kTicketPrice = 20, kDiamondTid = 3;
constexpr int kOpponents = 4, kFreeChallenges = 3, kLikes = 3;
constexpr int kGain = 14, kLoss = 9;
constexpr int kHour = 3600, kDay = 24 * kHour;
constexpr std::array kStartScores{1820, 1765, 1690, 1540, 1430, 1350};
/// Of the player's own power, in percent.
constexpr std::array kStrengths{190, 150, 125, 104, 92, 78};
/// The challenges that open the chests.
constexpr std::array kChests{1, 3, 5, 10, 15, 20, 30};

struct Arena {
    int free = kFreeChallenges, done = 4, likes = kLikes;
    Amount score = 1480;
    std::array<int, kRivalCount> scores = kStartScores;
    std::vector<PlayerId> liked;
    std::vector<int> claimed{1};
    std::vector<ArenaRecordVo> records;
    /// The first of the opponents on offer.
    int firstOpponent = 2;
};

ArenaPlayerInfoVo opponentOf(Session& session, int rival) {
    const BattlePlayerInfo player = *teamOfRival(rival).player;
    return {player.player_id,
            player.player_name,
            player.player_head,
            player.level,
            Player(session).get(AttributeDefine::KING_FIGHT) * kStrengths.at(rival) / 100,
            session.state<Arena>().scores.at(rival)};
}

std::vector<ArenaPlayerInfoVo> opponentsOf(Session& session) {
    std::vector<ArenaPlayerInfoVo> opponents;
    for (int i = 0; i < kOpponents; ++i)
        opponents.push_back(opponentOf(session, (session.state<Arena>().firstOpponent + i) % kRivalCount));
    return opponents;
}

ServerAwardState chestOf(const Arena& arena, int place) {
    const int needed = kChests.at(place);
    const ITEM_AWARD_STATE state = contains(arena.claimed, needed) ? ITEM_AWARD_STATE::Got
                                   : arena.done >= needed          ? ITEM_AWARD_STATE::CanGet
                                                                   : ITEM_AWARD_STATE::NotGet;
    return {needed, {{.tid = kDiamondTid, .num = 20 * (place + 1)}, {.tid = 1, .num = 5000 * (place + 1)}}, state};
}

void sendChests(Session& session) {
    SC_ARENA_AWARD_STATE packet;
    for (int place = 0; place < std::ssize(kChests); ++place)
        packet.list.push_back(chestOf(session.state<Arena>(), place));
    session.send(packet);
}

void sendLikes(Session& session) {
    session.send(SC_ARENA_LIKE_INFO{session.state<Arena>().likes, session.state<Arena>().liked});
}

ArenaRecordVo recordOf(Session& session, const BattleId& id, int rival, ChallengeResult result, Amount score) {
    const Player own(session);
    const BattlePlayerInfo other = *teamOfRival(rival).player;
    return {.record_id = id,
            .result = result,
            .player_id = own.id(),
            .player_name = own.name(),
            .player_head = 1,
            .opponent_player_id = other.player_id,
            .opponent_player_name = other.player_name,
            .opponent_player_head = other.player_head,
            .score = score,
            .record_time = session.now()};
}

/// What happened while the player was away.
void fileOldRecords(Session& session) {
    struct OldFight {
        int rival;
        ChallengeResult result;
        Amount score;
        int hoursAgo;
    };
    constexpr OldFight kFights[]{{1, ChallengeResult::DefenseFail, 9, 2},
                                 {4, ChallengeResult::DefenseSucc, 0, 7},
                                 {3, ChallengeResult::AttackSucc, 14, 26},
                                 {2, ChallengeResult::AttackFail, 9, 27}};
    Arena& arena = session.state<Arena>();
    for (int number = 1; const OldFight& fight : kFights) {
        const BattleId id(fmt::format("{}{}", 730'000 + number++, Player(session).id()));
        BattlePlan plan{.type = BATTLE_TYPE::PVP,
                        .left = teamOfRival(fight.rival),
                        .right = teamOfRival((fight.rival + 1) % kRivalCount),
                        .leftWins = fight.result == ChallengeResult::DefenseFail ||
                                    fight.result == ChallengeResult::AttackSucc};
        const bool attacked = fight.result <= ChallengeResult::AttackFail;
        const Player own(session);
        (attacked ? plan.left : plan.right).player = BattlePlayerInfo{
            .player_name = own.name(), .player_id = own.id(), .level = own.level()};
        recordBattle(session, id, std::move(plan));
        ArenaRecordVo record = recordOf(session, id, fight.rival, fight.result, fight.score);
        record.record_time -= fight.hoursAgo * kHour;
        record.is_read = attacked;
        arena.records.push_back(record);
    }
}

void sendAll(Session& session) {
    Arena& arena = session.state<Arena>();
    if (session.account().kind == AccountKind::Veteran && arena.records.empty()) fileOldRecords(session);
    session.send(SC_ARENA_INFO{arena.free, arena.done, session.now() - 3 * kDay, session.now() + 4 * kDay - kHour,
                               opponentsOf(session)});
    sendLikes(session);
    sendChests(session);
    // A record that is read marks them all, so those that are not go last.
    session.send(SC_ARENA_CHALLENGE_RECORD{
        filtered(arena.records, [](const ArenaRecordVo& record) { return record.is_read; })});
    session.send(SC_ARENA_CHALLENGE_RECORD{
        filtered(arena.records, [](const ArenaRecordVo& record) { return !record.is_read; })});
}

/// The fight that the player has just claimed.
BattleId lastFight(Session& session) {
    BattleId last;
    for (const auto& [id, battle] : recordedBattles(session))
        if (battle.battleType == BATTLE_TYPE::PVP && battle.attack_player_info &&
            battle.attack_player_info->player_id == Player(session).id() && id.value.size() == 6)
            last = id;
    return last;
}

void settle(Session& session, int rival, bool won) {
    Arena& arena = session.state<Arena>();
    arena.score += won ? kGain : -kLoss;
    arena.scores.at(rival) += won ? -kLoss : kGain;
    ArenaRecordVo record = recordOf(session, lastFight(session), rival,
                                    won ? ChallengeResult::AttackSucc : ChallengeResult::AttackFail,
                                    won ? kGain : kLoss);
    arena.records.push_back(record);
    session.send(SC_ARENA_CHALLENGE_RECORD{{record}});
    session.send(SC_ARENA_CHALLENGE_LIST_UPDATE{opponentsOf(session)});
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    Arena& arena = session.state<Arena>();
    const int rival = findRival(request.target);
    plan.isRefused = rival < 0 || (arena.free <= 0 && !takeCost(session, {{kTicketTid, 1}}));
    if (plan.isRefused) return;
    arena.free = std::max(arena.free - 1, 0);
    ++arena.done;
    session.send(SC_ARENA_TIMES_UPDATE{arena.free, arena.done});
    sendChests(session);

    plan.right = teamOfRival(rival);
    const bool won = session.server().state<BattleOverrides>().leftWins.value_or(plan.leftWins);
    const Amount own = won ? kGain : -kLoss, theirs = won ? -kLoss : kGain;
    const auto attr = [&plan](RESULT_ATTR_KEY key, Amount value) {
        plan.attrs.push_back({static_cast<int>(key), value});
    };
    attr(RESULT_ATTR_KEY::AttackScore, arena.score + own);
    attr(RESULT_ATTR_KEY::TargetScore, arena.scores.at(rival) + theirs);
    attr(RESULT_ATTR_KEY::AttackScoreChange, own);
    attr(RESULT_ATTR_KEY::TargetScoreChange, theirs);
    plan.award = {{1, 12000}, {8, 30}};
    plan.consolation = {{1, 4000}};
    plan.onAward = [rival](Session& at, bool hasWon) { settle(at, rival, hasWon); };
}

void sendLineUp(Session& session, const CS_ARENA_PLAYER_HERO_LIST& request) {
    const int rival = findRival(request.playerId.value);
    if (rival < 0) return;
    SC_ARENA_PLAYER_HERO_LIST answer;
    for (const BattleElement& unit : teamOfRival(rival).units) {
        if (unit.type != BattleUnitKind::Hero) continue;
        answer.heroes.push_back({.id = HeroId(fmt::format("{}{}", request.playerId, unit.position)),
                                 .hero_tid = {unit.tid},
                                 .hero_level = unit.level,
                                 .hero_star = unit.star,
                                 .hero_fight = 900 * unit.level});
        if (unit.position == 11) answer.reinforceList.push_back(unit.tid);
    }
    session.send(answer);
}

void onLike(Session& session, const CS_ARENA_LIKE& request) {
    Arena& arena = session.state<Arena>();
    if (arena.likes <= 0 || !insertUnique(arena.liked, request.playerId)) return;
    --arena.likes;
    session.send(SC_ARENA_LIKE{});
    sendLikes(session);
}

void onChest(Session& session, const CS_ARENA_GET_AWARD& request) {
    Arena& arena = session.state<Arena>();
    for (int place = 0; place < std::ssize(kChests); ++place) {
        const ServerAwardState chest = chestOf(arena, place);
        if (chest.index != request.index || chest.state != ITEM_AWARD_STATE::CanGet) continue;
        arena.claimed.push_back(request.index);
        payAward(session,
                 mapped(chest.award_list, [](const ServerItem& item) { return ItemCount{item.tid, item.num}; }));
    }
    sendChests(session);
}

void onRefresh(Session& session, const CS_ARENA_REFRESH&) {
    ++session.state<Arena>().firstOpponent;
    session.send(SC_ARENA_REFRESH{});
    session.send(SC_ARENA_CHALLENGE_LIST_UPDATE{opponentsOf(session)});
}

}  // namespace

void registerArena(Script& script) {
    script.onEnter(&sendAll);
    script.on<CS_ARENA_PLAYER_HERO_LIST>(&sendLineUp);
    script.on<CS_ARENA_LIKE>(&onLike);
    script.on<CS_ARENA_GET_AWARD>(&onChest);
    script.on<CS_ARENA_REFRESH>(&onRefresh);
    script.on<CS_ARENA_READ_CHALLENGE_RECORD>([](Session& session, const CS_ARENA_READ_CHALLENGE_RECORD&) {
        Arena& arena = session.state<Arena>();
        for (ArenaRecordVo& record : arena.records) record.is_read = true;
        session.send(SC_ARENA_CHALLENGE_RECORD{arena.records});
    });
    script.on<CS_ARENA_BUY_ITEM>([](Session& session, const CS_ARENA_BUY_ITEM& request) {
        if (request.tid == kTicketTid && request.count > 0 &&
            takeCost(session, {{kDiamondTid, kTicketPrice * request.count}}))
            payAward(session, {{kTicketTid, request.count}});
    });
    onBattle(script, BATTLE_TYPE::PVP, &planFight);
}

}  // namespace standin
