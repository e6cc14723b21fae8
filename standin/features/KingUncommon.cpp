/*
 * Answers the king tier's requests out of one KingTier per session, which holds the ranking and
 * the day's counters. kingTierOf builds the ranking on first use, so the other functions reach it
 * through that call. A rank is a position in the order: a won fight in planFight swaps two
 * entries, and the opponents, the legends and the player's rank follow from the same vector. The
 * records use fixed ranks instead.
 */
#include <set>

#include "base/Ranges.h"
#include "package/uncommonstep/KingUncommonProtocol.h"
#include "package/uncommonstep/model/UncommonStepParams.h"
#include "package/video/VideoProtocol.h"
#include "standin/People.h"
#include "standin/Server.h"
#include "standin/Tables.h"
#include "standin/Tournament.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Dragon.h"
#include "standin/features/Formation.h"
#include "standin/features/Heroes.h"
#include "standin/features/Player.h"
#include "standin/features/UncommonStep.h"
#include "standin/features/Video.h"

// The king tier: ranks, opponents, fights, the legends with their thumbs-ups, and the records.

namespace standin {
namespace {

constexpr int kFirstRank = 24, kOffered = 3;

// The defaults are a fresh day's allowance: beginDay resets the tier through them, so a new field
// is reset as well unless it is handed on there.
struct KingTier {
    int challenges = 5, bought = 0, refreshes = 0, thumbsUps = 3;
    /// The legends that the player has liked.
    std::set<PlayerId> liked;
    /// Everybody by rank.
    std::vector<PlayerId> order;
};

KingTier& kingTierOf(Session& session) {
    KingTier& tier = session.state<KingTier>();
    if (!tier.order.empty()) return tier;
    tier.order = mapped(people(), &Person::id);
    // Rank 24 is index 23, so people() must hold at least 23 entries; those from that index on
    // move one rank down.
    tier.order.insert(tier.order.begin() + kFirstRank - 1, Player(session).id());
    return tier;
}

// Counts from 1; an id that is not in the order gives -1 + 1 = 0, which planFight takes as a
// reason to refuse.
int ownRank(Session& session) {
    return indexOf(kingTierOf(session).order, Player(session).id()).value_or(-1) + 1;
}

// Offers three people above the player, three ranks apart, the farthest first. From rank 24 these
// are 15, 18 and 21; one refresh makes them 16, 19 and 22, a second 17, 20 and 23, and a third
// brings back the first set.
Columns<KingPlayerVo> opponentsOf(Session& session) {
    const KingTier& tier = kingTierOf(session);
    const int own = ownRank(session);
    Columns<KingPlayerVo> opponents;
    for (int place = kOffered; place > 0; --place) {
        // Near the top the lower bounds 1, 2 and 3 keep the ranks valid and different from each
        // other: rank 4 is offered 1, 2 and 3 after any number of refreshes.
        int rank = std::max(own - 3 * place + tier.refreshes % 3, kOffered + 1 - place);
        // Steps over the player himself: at rank 1 the bounds 1, 2 and 3 become 2, 3 and 4.
        if (rank >= own) ++rank;
        const Person person = personOf(tier.order.at(rank - 1));
        opponents.push_back({.player_id = person.id,
                             .image = person.avatar,
                             .rank = rank,
                             .server_id = person.server,
                             .name = person.name,
                             .fight = person.power});
    }
    return opponents;
}

void buy(Session& session, const CS_GET_BUY_ZZDWS_COUNT&) {
    KingTier& tier = kingTierOf(session);
    const std::vector<int> prices = paramValue(SeasonParam::kKingPrices);
    // The price depends on the purchases made so far: the first costs prices[0], and past the end
    // of the list nothing more can be bought.
    const int* price = tryAt(prices, tier.bought);
    const bool isBought = price && takeCost(session, {{kDiamondTid, *price}});
    if (isBought) {
        ++tier.bought;
        ++tier.challenges;
    }
    session.send(SC_GET_BUY_ZZDWS_COUNT{isBought ? kSuccess : 0, tier.challenges, tier.bought});
}

void sendOpponent(Session& session, const CS_GET_ZZDWS_CHALLENGE_PLAYER_INFO& request) {
    const Person person = personOf(session, request.player_id);
    const Dragon dragon = dragonOf(person);
    session.send(SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO{.player_id = person.id,
                                                    .rank = request.rank,
                                                    .name = person.name,
                                                    .fight = person.power,
                                                    .formation = formationOf(person),
                                                    .deploy = deployOf(person),
                                                    .dragon_level = dragon.level,
                                                    .dragon_slot_list = dragon.slots,
                                                    .server_id = person.server,
                                                    .guild_name = person.guild,
                                                    .head_frame = person.frame,
                                                    .sex = person.sex,
                                                    .vip_level = person.vip,
                                                    .level = person.level,
                                                    .head = person.head});
}

/// A victory over a better player takes his rank.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    KingTier& tier = kingTierOf(session);
    const PlayerId target(request.target);
    const auto rankOf = [&tier](const PlayerId& id) { return indexOf(tier.order, id).value_or(-1) + 1; };
    const int theirs = rankOf(target), before = ownRank(session);
    // A target outside the order has rank 0. The refusal comes ahead of the decrement, so a
    // refused fight costs no challenge.
    plan.isRefused = theirs == 0 || tier.challenges <= 0;
    if (plan.isRefused) return;
    --tier.challenges;
    session.send(SC_GET_BUY_ZZDWS_COUNT{kSuccess, tier.challenges, tier.bought});

    const bool won = leftWins(session, plan.leftWins);
    if (won && theirs < before) std::swap(tier.order.at(theirs - 1), tier.order.at(before - 1));
    // Looked up anew after the swap, since the plan needs the ranks that the fight leaves behind.
    // If rank 24 beats rank 15, the changes below are 24 - 15 = 9 and 15 - 24 = -9; without a swap
    // both are 0.
    const int after = ownRank(session), theirsAfter = rankOf(target);
    plan.right = teamOf(personOf(target), theirsAfter);
    if (plan.left.player) plan.left.player->rank = after;
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::AttackRankChange), before - after},
                  {static_cast<int>(RESULT_ATTR_KEY::TargetRankChange), theirs - theirsAfter}};
    plan.award = {{27, 150}, {1, 20000}};
    plan.consolation = {{27, 50}};
    plan.onAward = [](Session& at, bool) { sendKingInfo(at); };
}

void sendLegends(Session& session, const CS_GET_ZZDWS_SEASON_LEGEND_INFO&) {
    constexpr int kLegends = 3;
    const KingTier& tier = kingTierOf(session);
    SC_GET_ZZDWS_SEASON_LEGEND_INFO answer;
    for (int rank = 1; rank <= kLegends; ++rank) {
        const Person person = personOf(session, tier.order.at(rank - 1));
        const bool isLiked = tier.liked.contains(person.id);
        // Falls with the rank, 117, 94 and 71, and rises by one with the player's own like.
        answer.legends.push_back({.rank = rank,
                                  .player_id = person.id,
                                  .image = person.avatar,
                                  .liked = 140 - 23 * rank + isLiked,
                                  .player_name = person.name,
                                  .server_id = person.server,
                                  .guild_name = person.guild,
                                  .is_like = isLiked});
    }
    session.send(answer);
}

void giveThumbsUp(Session& session, const CS_ZZDWS_GIVE_THUMBS& request) {
    constexpr ParamId<ItemCounts> kAward{346};
    KingTier& tier = kingTierOf(session);
    // The count is tested first, as insert would otherwise record a like that was not given. For
    // somebody already liked, second is false, so a repeat neither uses a thumbs-up nor pays
    // again.
    const bool isGiven = tier.thumbsUps > 0 && tier.liked.insert(request.player_id).second;
    if (isGiven) {
        --tier.thumbsUps;
        giveItems(session, paramValue(kAward));
    }
    session.send(SC_ZZDWS_GIVE_THUMBS{request.player_id, isGiven ? kSuccess : 0, tier.thumbsUps});
}

void sendRanks(Session& session, const CS_GET_ZZDWS_RANK_INFO& request) {
    const bool isOfKnockout = request.show_type == UncommonRankType::Champion;
    const std::vector<PlayerId> ranks = isOfKnockout ? knockoutRanks(session) : kingTierOf(session).order;
    SC_GET_ZZDWS_RANK_INFO answer{.type = request.type, .rank = ownRank(session)};
    for (int rank = 1; const PlayerId& id : ranks) {
        const Person person = personOf(session, id);
        answer.rank_list.push_back({id, person.head, person.server, person.name, person.guild, person.power,
                                    person.frame, rank++, person.level});
    }
    session.send(answer);
}

/// With who holds that rank at first.
BattleTeam teamAt(int rank) {
    // people() lacks the player, who starts at rank 24, so the ranks after his are one index
    // nearer: rank 22 is index 21, but rank 27 is index 25.
    return teamOf(people().at(rank < kFirstRank ? rank - 1 : rank - 2), rank);
}

void sendRecords(Session& session, const CS_GET_ZZDWS_LOG& request) {
    // Read from the last entry back, the player's own fights form one story: he rises from 30 to
    // 27, loses to rank 22 and stays, then takes rank 24 and leaves that rival at 27.
    constexpr int kOwnList = 1, kFights = 3;
    // After the player's fights, the last first.
    constexpr std::array kOwnRanks{kFirstRank, 27, 27}, kRivalRanks{27, 22, 30};
    const Player own(session);
    SC_VIDEO_LIST answer{.funType = TeamVideoFunType::Dianfeng};
    for (int number = 0; number < kFights; ++number) {
        const bool leftWins = number != 1;
        // In the other lists the better rank wins: 7 beats 9, 12 beats 14 and 17 beats 19. The
        // left side loses the middle fight, so there the better rank stands on the right.
        const int better = 7 + 5 * number;
        BattlePlan plan{.type = BATTLE_TYPE::KingUncommonStep,
                        .left = teamAt(leftWins ? better : better + 2),
                        .right = teamAt(leftWins ? better + 2 : better),
                        .leftWins = leftWins};
        if (request.list == kOwnList) {
            plan.left = ownTeam(session, Formation_Type::KingUncommonType, kOwnRanks.at(number));
            plan.right = teamAt(kRivalRanks.at(number));
        }
        // Built from the list, the fight's number and the player alone, so asking again gives the
        // same ids; the second fight of list 1 begins with 760011.
        const BattleId id(fmt::format("{}{}", 760'000 + 10 * request.list + number, own.id()));
        VideoEntry entry = videoOf(recordBattle(session, id, std::move(plan)));
        entry.time = session.now() - (4 * number + 1) * kHour;
        answer.videoList.push_back(std::move(entry));
        answer.extras.push_back(number == 1 ? 0 : 1);
    }
    if (request.list == kOwnList) addLadderFights(session, BATTLE_TYPE::KingUncommonStep, answer);
    answer.values = {{static_cast<int>(VideoListKey::LadderList), request.list}};
    session.send(answer);
}

void beginDay(Session& session) {
    if (session.account().kind != AccountKind::Veteran) return;
    KingTier& tier = kingTierOf(session);
    // Only the refreshes and the order survive the day. Without the order, kingTierOf would build
    // it again and put the player back at rank 24.
    tier = {.refreshes = tier.refreshes, .order = std::move(tier.order)};
    sendKingInfo(session);
}

}  // namespace

void sendKingInfo(Session& session) {
    const KingTier& tier = kingTierOf(session);
    // The red mark is sent only in the last SEASON_KING_DAY days of the season and while
    // thumbs-ups are left; the info goes out regardless. The 64-bit factor comes first so that the
    // whole product is computed in 64 bits.
    const bool isOpen =
        seasonEnd(session) - session.now() < std::int64_t{24} * kHour * UncommonStepDefine::SEASON_KING_DAY;
    if (isOpen && tier.thumbsUps > 0) session.send(SC_ZZDWS_RED{{KingRedKind::ThumbsUp}});
    session.send(SC_GET_PLAYER_ZZDWS_INFO{ownRank(session), seasonEnd(session), tier.challenges, tier.bought,
                                          opponentsOf(session)});
}

// With no challenges left, planFight refuses until one is bought or beginDay restores them.
void tireKing(Session& session) {
    kingTierOf(session).challenges = 0;
    sendKingInfo(session);
}

void registerKingUncommon(Script& script) {
    onNewDay<&beginDay>(script);
    onBattle(script, BATTLE_TYPE::KingUncommonStep, &planFight);
    script.on<CS_GET_ZZDWS_SEASON_LEGEND_INFO>(&sendLegends);
    script.on<CS_ZZDWS_GIVE_THUMBS>(&giveThumbsUp);
    script.on<CS_GET_PLAYER_ZZDWS_INFO>([](Session& session, const auto&) { sendKingInfo(session); });
    script.on<CS_ZZDWS_REFRESH_CHALLENGE>([](Session& session, const auto&) {
        ++kingTierOf(session).refreshes;
        session.send(SC_ZZDWS_REFRESH_CHALLENGE{opponentsOf(session)});
    });
    script.on<CS_GET_ZZDWS_CHALLENGE_PLAYER_INFO>(&sendOpponent);
    script.on<CS_GET_BUY_ZZDWS_COUNT>(&buy);
    script.on<CS_GET_ZZDWS_RANK_INFO>(&sendRanks);
    script.on<CS_GET_ZZDWS_LOG>(&sendRecords);
}

}  // namespace standin
