/*
 * Plays the server's side of a tower climbed floor by floor, with one HightTower record per
 * session behind the handlers. A won fight planned by planFight ends in earnStars, which moves the
 * current floor, the star total and the awards that the total unlocks. The star awards, the shop
 * and the course tiers then measure their thresholds against that same total. Master floors form a
 * separate ladder: sendMasters must have filled the list before planChallenge can find an opponent
 * in it. beginDay refills the tries, the purchases and the daily goods.
 */
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/global/Currencies.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/DupTower.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;
using OnHookDefine::VideoType;

constexpr int kCoursePayId = 462, kGoodsPayId = 463;
// An extra try starts at 80 and grows dearer by 40 with each purchase, so the three of a day cost
// 80, 120 and 160 until beginDay sets the price back.
constexpr Amount kFirstPrice = 80, kDearerBy = 40;
constexpr int kFloorsPerMaster = 5, kLastMaster = 25, kOwnFloor = 10;
constexpr int kMostStars = 3;
/// Of a day.
constexpr int kTries = 2, kPurchases = 3;

// Handlers change this record first and then send the client the changed part. masters is the one
// field made up here by sendMasters and not tied to a message by keep.
struct HightTower {
    SC_HIGH_TOWER_INFO info;
    std::vector<TypeValue> stars;
    std::vector<ServerAwardState> starAwards;
    std::vector<HightTowerGoodVo> shop;
    SC_HIGH_TOWER_COURSE_INFO course;
    std::vector<HightTowerMasterVo> masters;
};

HightTower& towerOf(Session& session) {
    return session.state<HightTower>();
}

HightTowerMasterVo masterFrom(int floor, const Person& person) {
    return {floor, person.id, person.name, person.head, person.frame};
}

// The entry is a snapshot of the player's present attributes. A head or frame changed later does
// not reach an entry that is already in the list.
HightTowerMasterVo ownMaster(Session& session, int floor) {
    const Player player(session);
    const auto value = [&player](AttributeDefine key) { return static_cast<int>(player.get(key)); };
    return {floor, player.id(), player.name(), value(AttributeDefine::KING_HEAD),
            value(AttributeDefine::KING_PLAYER_HEAD_FRAME)};
}

/// The highest master floor is still free.
void sendMasters(Session& session) {
    std::vector<HightTowerMasterVo>& masters = towerOf(session).masters;
    for (int floor = kFloorsPerMaster; floor <= kLastMaster; floor += kFloorsPerMaster) {
        // Floors that already have a master are skipped, so running this again adds no duplicates
        // and leaves a place the player has won in his hands.
        if (findBy(masters, &HightTowerMasterVo::floor, floor)) continue;
        const bool isOwn = floor == kOwnFloor && session.account().kind == AccountKind::Veteran;
        // Lower indexes of people() go to higher floors: floor 5 gets the person at 20, floor 25
        // the one at 0. A veteran holds floor 10 himself from the start.
        masters.push_back(isOwn ? ownMaster(session, floor) : masterFrom(floor, people().at(kLastMaster - floor)));
    }
    session.send(SC_HIGH_TOWER_MASTER_INFO{masters});
}

// A floor without an entry counts as 0 stars, so callers need no separate test for a floor not yet
// won.
int starsOn(Session& session, int floor) {
    const TypeValue* stars = findBy(towerOf(session).stars, &TypeValue::type, floor);
    return stars ? static_cast<int>(stars->value) : 0;
}

void earnStars(Session& session, int floor, int count) {
    HightTower& tower = towerOf(session);
    // Victories on lower floors leave the climb where it is.
    if (floor == tower.info.curFloor) ++tower.info.curFloor;
    // The gain has to be worked out before the entry is raised below, or starsOn would already
    // return the new count and the total would stand still. Two stars followed by three add 1; an
    // equal or worse result adds 0.
    tower.info.totalStar += std::max(0, count - starsOn(session, floor));
    TypeValue* stars = findBy(tower.stars, &TypeValue::type, floor);
    if (!stars) stars = &tower.stars.emplace_back(TypeValue{floor});
    stars->value = std::max<Amount>(stars->value, count);
    session.send(SC_HIGH_TOWER_PASS_LIST_UPDATE{{*stars}});
    for (ServerAwardState& award : tower.starAwards) {
        // The index doubles as the number of stars needed. Testing for NotGet keeps an award that
        // was already claimed from opening again when the total grows.
        if (award.state != NotGet || award.index > tower.info.totalStar) continue;
        award.state = CanGet;
        session.send(SC_HIGH_TOWER_STAR_INFO_UPDATE{{award}});
    }
    session.send(tower.info);
}

BattleTeam guardOf(int floor) {
    const int level = 90 + 2 * floor;
    return teamOf({.player_name = fmt::format("Guard of floor {}", floor), .level = level},
                  {fighter(50509, 0, level, 8), fighter(20510, 0, level, 8), fighter(50401, 0, level, 7)});
}

/// The first victory on a floor misses a star.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    SC_HIGH_TOWER_INFO& info = towerOf(session).info;
    const HightTowerCfg* floor = findRow<ConfigManager::getHightTowerCfg>(request.id);
    const bool isFirst = request.id == info.curFloor;
    // The current floor needs no try, a lower one does, and a higher one is closed. With curFloor
    // 7 and no tries left, a request for 7 goes through, while 3 and 8 are both refused.
    plan.isRefused = !floor || request.id > info.curFloor || (!isFirst && info.times == 0);
    if (plan.isRefused) return;
    if (!isFirst) {
        // The try is spent when the fight is planned, so a lost repeat costs it as well.
        --info.times;
        session.send(info);
    }
    plan.right = guardOf(request.id);
    plan.award = isFirst ? addRange(floor->first_awards, floor->awards) : floor->awards;
    // These marks must agree with the stars given in onAward: a first victory misses the second
    // condition and earns 2 stars, a repeat meets all three and earns 3. sendFloorRecords relies
    // on the same pattern.
    plan.attrs = {{static_cast<int>(RESULT_ATTR_KEY::HeavenCon1), 1},
                  {static_cast<int>(RESULT_ATTR_KEY::HeavenCon2), isFirst ? 0 : 1},
                  {static_cast<int>(RESULT_ATTR_KEY::HeavenCon3), 1}};
    // The id and isFirst are copied into the callback, because request is a reference that need
    // not live until the fight is over.
    plan.onAward = [id = request.id, isFirst](Session& session, bool won) {
        if (won) earnStars(session, id, isFirst ? kMostStars - 1 : kMostStars);
    };
}

void planChallenge(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    const HightTowerMasterVo* master = findBy(towerOf(session).masters, &HightTowerMasterVo::floor, request.id);
    // A player cannot challenge himself on a floor he already holds.
    plan.isRefused = !master || master->player_id == Player(session).id();
    if (plan.isRefused) return;
    plan.right = teamOf(personOf(master->player_id));
    // No prize is left for either outcome; what a victory brings is the master's place.
    plan.award = plan.consolation = {};
    plan.onAward = [floor = request.id](Session& session, bool won) {
        if (!won) return;
        // The entry is looked up again by its floor and not through the pointer above, which a
        // growing vector could have invalidated by the time the callback runs. Masters are
        // replaced but not erased here, so the floor is still found.
        HightTowerMasterVo& master = *findBy(towerOf(session).masters, &HightTowerMasterVo::floor, floor);
        master = ownMaster(session, floor);
        session.send(SC_HIGH_TOWER_MASTER_INFO_UPDATE{{master}});
    };
}

void buyTry(Session& session, const CS_HIGH_TOWER_BUY_TIMES& request) {
    SC_HIGH_TOWER_INFO& info = towerOf(session).info;
    // The purchases left are tested first, so a player without any is not charged.
    if (info.buyTimes == 0 || !takeCost(session, {{kDiamondTid, info.buyPrice}})) return;
    --info.buyTimes;
    ++info.times;
    info.buyPrice += kDearerBy;
    session.send(info);
    // The bought try has to be in place before the sweep starts: a battle of this type goes
    // through planFight, which refuses a lower floor at 0 tries and takes the try again.
    if (request.kind == TowerPurchase::Sweep)
        startBattle(session,
                    {.battleType = BATTLE_TYPE::HightTower, .id = request.floor, .skipType = BATTLE_SKIP_TYPE::Sweep});
}

/// Which conditions are met, by the number of stars: the first, then the last, then all.
void sendFloorRecords(Session& session, const CS_HIGH_TOWER_PASS_INFO& request) {
    const HightTowerCfg* floor = findRow<ConfigManager::getHightTowerCfg>(request.floor);
    if (!floor) return;
    const auto conditions = floor->cond_list.front().list();
    const int stars = starsOn(session, request.floor);
    // The first figure grows with the floor, 98 on floor 10; the second is four fifths of the
    // floor's power, 800 for a power of 1000.
    SC_HIGH_TOWER_PASS_INFO info{request.floor, {{1, 88 + request.floor}, {2, floor->power * 4 / 5}}};
    if (stars >= 1) info.condList.push_back(conditions[0].type);
    // Two stars show the first and third conditions, matching the second one that planFight marks
    // as missed on a first victory. A floor with three stars needs three conditions in its row.
    if (stars >= 2) info.condList.push_back(conditions[2].type);
    if (stars >= 3) info.condList.push_back(conditions[1].type);
    session.send(info);
}

void sendVideos(Session& session, const CS_HIGH_TOWER_VIDEO& request) {
    SC_HIGH_TOWER_VIDEO videos{request.floor};
    const auto file = [&](VideoType type, const std::string& name, int head, std::optional<BattleTeam> team,
                          Amount value) {
        // The floor is padded to three digits, so floor 7 with type 1 gives 830071. Asking again
        // for the same floor yields the same ids.
        const BattleId id(fmt::format("83{:03}{}", request.floor, static_cast<int>(type)));
        BattlePlan plan{.type = BATTLE_TYPE::HightTower, .dupId = request.floor, .right = guardOf(request.floor)};
        if (team) plan.left = std::move(*team);
        recordBattle(session, id, std::move(plan));
        videos.list.push_back({id, type, name, head, value});
    };
    // The weak player comes from places 20 to 28 and the fast one from 0 to 8, so people() must
    // hold at least 29. Floor 10 picks places 21 and 1.
    const Person &weak = people().at(20 + request.floor % 9), &fast = people().at(request.floor % 9);
    file(VideoType::LowestFight, weak.name, weak.head, teamOf(weak), weak.power);
    file(VideoType::FastestTime, fast.name, fast.head, teamOf(fast), 31);
    session.send(videos);
}

void claimStarAward(Session& session, const CS_HIGH_TOWER_STAR_GET& request) {
    ServerAwardState* award = findBy(towerOf(session).starAwards, &ServerAwardState::index, request.index);
    if (!takeAward(award)) return;
    session.send(SC_HIGH_TOWER_STAR_INFO_UPDATE{{*award}});
    payAward(session, contentsOf(award->award_list));
}

void claimTier(Session& session, const CS_HIGH_TOWER_GET_COURSE_AWARD& request) {
    HightTower& tower = towerOf(session);
    const StarTierCfg* tier = findBy(findRow<ConfigManager::getHightTowerCourseCfg>(1)->unlock_award,
                                     &StarTierCfg::star_customs, request.starCustoms);
    const bool isReached = tier && request.starCustoms <= tower.info.totalStar;
    // insertUnique stands last because it records the claim. Put earlier, it would mark a tier as
    // claimed although the stars or the course were still lacking.
    if (!isReached || tower.course.isBuy == 0 || !insertUnique(tower.course.claimed, request.starCustoms)) return;
    session.send(SC_HIGH_TOWER_GET_COURSE_AWARD{request.starCustoms});
    payAward(session, tier->awards);
}

// Shared by buyGoods and deliver. Price and limit are not checked here, so the caller must have
// settled them.
void handOver(Session& session, HightTowerGoodVo& goods, int count) {
    goods.bought += count;
    session.send(SC_HIGH_TOWER_SHOP_INFO_UPDATE{{goods}});
    payAward(session, timesOf(contentsOf(goods.award_list), count));
}

void buyGoods(Session& session, const CS_HIGH_TOWER_SHOP_BUY& request) {
    HightTower& tower = towerOf(session);
    HightTowerGoodVo* goods = findBy(tower.shop, &HightTowerGoodVo::id, request.goodsId);
    // An order larger than the remainder is refused whole and not cut down: with max 5 and bought
    // 3, a count of 3 fails. Goods with the buy type None cannot be had this way; those with a pay
    // id arrive through deliver.
    const bool isOnSale = goods && goods->star <= tower.info.totalStar && request.count > 0 &&
                          request.count <= goods->max - goods->bought && goods->buy_type != MoneyType::None;
    if (!isOnSale || !takeCost(session, {{currencyOf(goods->buy_type).tid, toInt64(goods->price) * request.count}}))
        return;
    handOver(session, *goods, static_cast<int>(request.count));
}

// The result says whether the payment belonged to this tower.
bool deliver(Session& session, const Payment& payment) {
    HightTower& tower = towerOf(session);
    if (payment.payId == kCoursePayId) {
        tower.course.isBuy = 1;
        session.send(tower.course);
        payAward(session, findRow<ConfigManager::getHightTowerCourseCfg>(1)->purchase_award);
        return true;
    }
    HightTowerGoodVo* goods =
        payment.payId != 0 ? findBy(tower.shop, &HightTowerGoodVo::pay_id, payment.payId) : nullptr;
    if (goods) handOver(session, *goods, 1);
    return goods != nullptr;
}

void beginDay(Session& session) {
    if (!isHightTowerOpen(session)) return;
    SC_HIGH_TOWER_INFO& info = towerOf(session).info;
    // The day's figures are assigned and not added, so unused tries and purchases do not pile up.
    info.times = kTries;
    info.buyTimes = kPurchases;
    info.buyPrice = kFirstPrice;
    session.send(info);
    SC_HIGH_TOWER_SHOP_INFO_UPDATE renewed;
    for (HightTowerGoodVo& goods : towerOf(session).shop) {
        // Goods with another limit keep their count and stay out of the update.
        if (goods.limit_type != HightTowerGoodVo::Daily) continue;
        goods.bought = 0;
        renewed.list.push_back(goods);
    }
    session.send(renewed);
}

}  // namespace

// curFloor is the floor still to be won, so a player on floor 1 has cleared 0.
int clearedHightFloors(Session& session) {
    return towerOf(session).info.curFloor - 1;
}

void openHightTower(Session& session) {
    // beginDay does nothing while isHightTowerOpen is false, so the tower must already count as
    // open when this is called. Its figures then reach the client ahead of the opening message.
    beginDay(session);
    session.send(SC_HIGH_TOWER_OPEN{});
}

void registerHightTower(Script& script) {
    // The data file has both lists as the veteran has left them.
    script.amend<SC_HIGH_TOWER_STAR_INFO>([](Session& session, SC_HIGH_TOWER_STAR_INFO& info) {
        if (session.account().kind == AccountKind::NewPlayer)
            for (ServerAwardState& award : info.list) award.state = NotGet;
    });
    script.amend<SC_HIGH_TOWER_SHOP_INFO>([](Session& session, SC_HIGH_TOWER_SHOP_INFO& info) {
        if (session.account().kind == AccountKind::NewPlayer)
            for (HightTowerGoodVo& goods : info.list) goods.bought = 0;
    });
    keep(script, &HightTower::info);
    onNewDay<&beginDay>(script);
    keep(script, &SC_HIGH_TOWER_PASS_LIST::list, &HightTower::stars);
    keep(script, &SC_HIGH_TOWER_STAR_INFO::list, &HightTower::starAwards);
    keep(script, &SC_HIGH_TOWER_SHOP_INFO::list, &HightTower::shop);
    keep(script, &HightTower::course);
    script.onEnter(&sendMasters);
    onBattle(script, BATTLE_TYPE::HightTower, &planFight);
    onBattle(script, BATTLE_TYPE::HightTowerChallenge, &planChallenge);
    script.on<CS_HIGH_TOWER_BUY_TIMES>(&buyTry);
    script.on<CS_HIGH_TOWER_PASS_INFO>(&sendFloorRecords);
    script.on<CS_HIGH_TOWER_VIDEO>(&sendVideos);
    script.on<CS_HIGH_TOWER_STAR_GET>(&claimStarAward);
    script.on<CS_HIGH_TOWER_GET_COURSE_AWARD>(&claimTier);
    script.on<CS_HIGH_TOWER_SHOP_BUY>(&buyGoods);
    addPayGoods(script, kCoursePayId, 6800);
    // deliver does not name this id: it finds the goods through the shop entry whose pay_id equals
    // it.
    addPayGoods(script, kGoodsPayId, 600);
    script.onPaid(&deliver);
}

}  // namespace standin
