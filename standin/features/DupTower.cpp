/*
 * Runs the climb of the trial tower around curFloor, the lowest floor not yet beaten. planFight
 * lets a fight on that floor go free and charges a try for floors below it; a first victory goes
 * to clearFloor, which moves curFloor on, adds extra awards and may open the high tower. Tries are
 * bought with diamonds and set anew by beginDay. Claims check curFloor or a stored award state,
 * and the paid course must be bought before its tiers pay. The session's TrialTower holds all of
 * this.
 */
#include "standin/features/DupTower.h"

#include "core/config/ConfigManager.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/hero/HeroTables.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Days.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

// The tries, floors, courses and records of both towers. What the high tower has besides is in HightTower.cpp.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;
using OnHookDefine::VideoType;

constexpr ParamId<int> kFloorsForHightTower{253};
/// Of a day.
constexpr int kTries = 2, kPurchases = 3;
// The day's three purchases cost 50, 100 and 150.
constexpr Amount kFirstPrice = 50, kDearerBy = 50;
constexpr int kTrialCoursePayId = 461;

struct TrialTower {
    SC_TOWER_INFO info;
    std::vector<TypeValue> extraAwards;
    SC_TOWER_COURSE_INFO course;
};

BattleTeam guardOf(int floor) {
    const int boss = findRow<ConfigManager::getTowerCfg>(floor)->BOSS;
    // Halves round down: floor 1 gives level 1, floor 25 level 13. The floor must exist, so
    // callers check the table first.
    const int level = 1 + floor / 2;
    return teamOf({.player_name = findRow<ConfigManager::getHeroConfig>(boss)->name, .level = level},
                  {fighter(boss, 0, level), fighter(20101, 0, level), fighter(10101, 0, level)});
}

void clearFloor(Session& session) {
    TrialTower& tower = session.state<TrialTower>();
    // Keeps the floor just beaten while curFloor goes on to the next, so the awards below belong
    // to the beaten one.
    const int floor = tower.info.curFloor++;
    session.send(tower.info);
    if (!findRow<ConfigManager::getTowerCfg>(floor)->extra_awards.empty()) {
        tower.extraAwards.push_back({floor, static_cast<int>(CanGet)});
        session.send(SC_TOWER_EXTRA_INFO{{tower.extraAwards.back()}});
    }
    // Equality, so that the high tower opens on the step past this floor and not again on later
    // ones.
    if (floor == paramValue(kFloorsForHightTower)) openHightTower(session);
    countBelongings(session);
    noteDeed(session, Deed::TowerFloor);
}

/// The first victory on a floor needs no try.
void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    SC_TOWER_INFO& info = session.state<TrialTower>().info;
    const TowerCfg* floor = findRow<ConfigManager::getTowerCfg>(request.id);
    const bool isFirst = request.id == info.curFloor;
    // With curFloor 10, floor 10 is open without tries, floor 9 needs one, and floor 11 is
    // refused.
    plan.isRefused = !floor || request.id > info.curFloor || (!isFirst && info.fightTimes == 0);
    if (plan.isRefused) return;
    plan.right = guardOf(request.id);
    plan.award = isFirst ? addRange(floor->first_awards, floor->awards) : floor->awards;
    if (isFirst) {
        plan.onAward = [](Session& session, bool won) {
            if (won) clearFloor(session);
        };
    } else {
        // A repeat costs its try at the start, even if it is then lost.
        --info.fightTimes;
        session.send(info);
    }
}

void buyTry(Session& session, const CS_TOWER_BUY_TIMES& request) {
    SC_TOWER_INFO& info = session.state<TrialTower>().info;
    // The count is tested first, so no diamonds go when no purchase is left.
    if (info.buyTimes == 0 || !takeCost(session, {{kDiamondTid, info.cost}})) return;
    --info.buyTimes;
    ++info.fightTimes;
    info.cost += kDearerBy;
    session.send(info);
    // The try is already added here, because planFight refuses a beaten floor without one.
    if (request.kind == TowerPurchase::Sweep)
        startBattle(session,
                    {.battleType = BATTLE_TYPE::TowerDup, .id = request.floor, .skipType = BATTLE_SKIP_TYPE::Sweep});
}

void claimExtraAward(Session& session, const CS_TOWER_EXTRA_GET& request) {
    TypeValue* award = findBy(session.state<TrialTower>().extraAwards, &TypeValue::type, request.floor);
    if (!award || award->value != static_cast<int>(CanGet)) return;
    // Marked before paying, so a second request finds it Got and stops.
    award->value = static_cast<int>(Got);
    session.send(SC_TOWER_EXTRA_INFO{{*award}});
    payAward(session, findRow<ConfigManager::getTowerCfg>(request.floor)->extra_awards);
}

void claimTier(Session& session, const CS_TOWER_GET_COURSE_AWARD& request) {
    TrialTower& tower = session.state<TrialTower>();
    const TowerTierCfg* tier = findBy(findRow<ConfigManager::getTowerCourseCfg>(1)->unlock_award,
                                      &TowerTierCfg::num_customs, request.numCustoms);
    // A tier for 30 floors needs curFloor 31, as curFloor itself is not yet beaten.
    const bool isReached = tier && request.numCustoms < tower.info.curFloor;
    // insertUnique comes last since it records the claim; an earlier failure must leave no mark.
    // It fails for a tier claimed before.
    if (!isReached || tower.course.isBuy == 0 || !insertUnique(tower.course.claimed, request.numCustoms)) return;
    session.send(SC_TOWER_GET_COURSE_AWARD{request.numCustoms});
    payAward(session, tier->awards);
}

/// Whoever is first up there has the lowest power, and so on.
void sendRecords(Session& session, const CS_TOWER_VIDEO& request) {
    if (!findRow<ConfigManager::getTowerCfg>(request.floor)) return;
    SC_TOWER_VIDEO videos{request.floor};
    for (const VideoType type : {VideoType::LowestFight, VideoType::FastestTime, VideoType::Recently}) {
        const int number = static_cast<int>(type);
        // Floor and type pick the person, so the same request names the same people and battle
        // ids: floor 7 with type number 1 gives person 14, wrapped to the size of the list, and id
        // 820071.
        const Person& person = people().at((request.floor + 7 * number) % people().size());
        const BattleId id(fmt::format("82{:03}{}", request.floor, number));
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::TowerDup,
                      .dupId = request.floor,
                      .left = teamOf(person),
                      .right = guardOf(request.floor)});
        videos.list.push_back(
            {id, type, person.name, person.head, type == VideoType::LowestFight ? person.power : 20 + 9 * number});
    }
    session.send(videos);
}

void beginDay(Session& session) {
    SC_TOWER_INFO& info = session.state<TrialTower>().info;
    // Sets rather than adds, so leftover tries do not carry over and the price falls back to 50.
    info.fightTimes = kTries;
    info.buyTimes = kPurchases;
    info.cost = kFirstPrice;
    session.send(info);
}

}  // namespace

int clearedTowerFloors(Session& session) {
    // curFloor is not beaten yet, hence the minus one; the lower bound covers a curFloor of 0.
    return std::max(0, session.state<TrialTower>().info.curFloor - 1);
}

bool isHightTowerOpen(Session& session) {
    return clearedTowerFloors(session) >= paramValue(kFloorsForHightTower);
}

void registerDupTower(Script& script) {
    keep(script, &TrialTower::info);
    onNewDay<&beginDay>(script);
    keep(script, &SC_TOWER_EXTRA_INFO::list, &TrialTower::extraAwards);
    keep(script, &TrialTower::course);
    onBattle(script, BATTLE_TYPE::TowerDup, &planFight);
    script.on<CS_TOWER_BUY_TIMES>(&buyTry);
    script.on<CS_TOWER_EXTRA_GET>(&claimExtraAward);
    script.on<CS_TOWER_GET_COURSE_AWARD>(&claimTier);
    script.on<CS_TOWER_VIDEO>(&sendRecords);
    script.on<CS_TOWER_PASS_INFO>([](Session& session, const CS_TOWER_PASS_INFO& request) {
        const TowerCfg* floor = findRow<ConfigManager::getTowerCfg>(request.floor);
        if (floor)
            session.send(SC_TOWER_PASS_INFO{request.floor, {{2, floor->power * 3 / 4}, {1, 4 + request.floor / 2}}});
    });

    addPayGoods(script, kTrialCoursePayId, 3000);
    script.onPaid([](Session& session, const Payment& payment) {
        // Payments for other goods are not handled here, and the result says so.
        if (payment.payId != kTrialCoursePayId) return false;
        SC_TOWER_COURSE_INFO& course = session.state<TrialTower>().course;
        course.isBuy = 1;
        session.send(course);
        payAward(session, findRow<ConfigManager::getTowerCourseCfg>(1)->purchase_award);
        return true;
    });
    script.onCommand("tower_floor", "Towers",
                     {{"Before the High Tower opens", "155"}, {"Where the Trial Tower begins", "1"}},
                     [](Session& session, const CommandWords& words) {
                         SC_TOWER_INFO& info = session.state<TrialTower>().info;
                         info.curFloor = words.number(0);
                         session.send(info);
                     });
}

}  // namespace standin
