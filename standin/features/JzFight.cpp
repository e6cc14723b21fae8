/*
 * Runs a map of numbered floors where a player takes cities in order and may then fight a boss for
 * stars. planFight checks that the target is open and lets planCity or planBoss set the awards;
 * progress changes only later, when the plan's onAward callback reports a victory to takeCity or
 * beatBoss. The session's one Journey holds this state, and its floors come into being on first
 * use. Stars won from bosses also count for the course, whose tiers claimTier pays. beginCycle
 * starts the floors and star totals over, one difficulty level up until the hardest.
 */
#include "package/jzfight/JzFightProtocol.h"
#include "package/jzfight/JzFightTables.h"
#include "package/onhook/OnHookTables.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Bag.h"
#include "standin/features/Battle.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

// The journey: its cities, stars, buffs, tries and course.

namespace standin {
namespace {

// Cities 1 to 12 are taken in order and 13 is the boss, who can be fought once four cities are
// taken.
constexpr int kBossCity = 13, kRouteLength = 4;
constexpr int kCoursePayId = 464;
// Coefficients are in parts of ten thousand, so 10000 leaves an award as it is and 15000 makes it
// half as large again.
constexpr Amount kWhole = 10000;
constexpr int kLastDays = 3;
/// The last cities that nobody has taken yet.
constexpr int kUntakenFloor = 3, kUntakenCity = 9;

// One floor's progress. The cities stand in the order they were taken, and the boss packet doubles
// as the record of the best stars and the chosen buffs.
struct Floor {
    std::vector<int> cities;
    SC_JOURNEY_BOSS_CITY_INFO boss;
};

struct Journey {
    SC_JOURNEY_INFO info;
    SC_JOURNEY_COURSE course;
    std::map<int, Floor> floors;
};

Journey& journeyOf(Session& session) {
    return session.state<Journey>();
}

// Creates the floor on first use, so callers never meet a missing one. The start granted to a
// veteran depends on this creation and cannot repeat while the entry exists.
Floor& floorOf(Session& session, int number) {
    const auto [entry, isNew] = journeyOf(session).floors.try_emplace(number);
    if (isNew) {
        entry->second.boss.floor = number;
        // The veteran's next victory opens the second route.
        if (number == 1 && session.account().kind == AccountKind::Veteran) entry->second.cities = {1, 2, 3};
    }
    return entry->second;
}

int countFloors() {
    return static_cast<int>(allRows<ConfigManager::getJZFightCfg>().size());
}

// The table is checked before floorOf, which would otherwise create a floor for an unknown number.
// With no city taken the current city goes out as 0; with {1, 2, 3} it is 3.
void sendFloor(Session& session, int number) {
    if (!findRow<ConfigManager::getJZFightCfg>(number)) return;
    const Floor& floor = floorOf(session, number);
    session.send(SC_JOURNEY_FLOOR_INFO{number, floor.cities.empty() ? 0 : floor.cities.back(), floor.cities,
                                       floor.boss.isFirst});
}

int starsOf(const std::vector<int>& buffIds) {
    return sumOf(buffIds, [](int id) { return findRow<ConfigManager::getJZFightBuffCfg>(id)->star; });
}

/// The awards of a route, at the player's difficulty.
ItemCounts adjusted(Session& session, const JourneyFloorCfg& floor, int line, ItemCounts awards) {
    // Both coefficients are multiplied in before the one division. An award of 50 with a line
    // coefficient of 12000 and a difficulty of 15000 gives 50 * 12000 * 15000 / 100000000 = 90.
    const Amount difficulty = findRow<ConfigManager::getJZFightDiffCfg>(journeyOf(session).info.level)->award_coef;
    for (ItemCount& award : awards)
        award.num = award.num * floor.award_coef_list.at(line).value * difficulty / (kWhole * kWhole);
    return awards;
}

// The defenders grow with the difficulty: a hero listed at level 40 fights at 43 on journey level
// 3. Ids without a hero row are passed over, and the team carries the level of its first unit.
BattleTeam defendersOf(Session& session, const JourneyCityCfg& city) {
    std::vector<BattleElement> units;
    for (const int id : findRow<ConfigManager::getMonsterCfg>(city.monster_id)->getMonsters())
        if (const auto* hero = findRow<ConfigManager::getPassHeroCfg>(id))
            units.push_back(fighter(hero->tid, 0, hero->lev + journeyOf(session).info.level, hero->star));
    return teamOf({.player_name = city.isBoss() ? "Fortress" : "City Guard", .level = units.front().level}, units);
}

// Runs after a victory only, so a lost fight costs no try. With no tries left the count stays at 0
// and the city is still taken.
void takeCity(Session& session, int number, int cityId) {
    SC_JOURNEY_INFO& info = journeyOf(session).info;
    if (info.leftTimes > 0) --info.leftTimes;
    info.curFloor = number;
    floorOf(session, number).cities.push_back(cityId);
    session.send(info);
    sendFloor(session, number);
}

// Only an improvement on the best result counts. With maxStar at 5 and buffs worth 8 stars, 3 are
// added to the boss and to both totals; a later win with 6 stars adds 0. Setting isFirst to 1
// marks the first award as used up.
void beatBoss(Session& session, int number) {
    SC_JOURNEY_INFO& info = journeyOf(session).info;
    SC_JOURNEY_BOSS_CITY_INFO& boss = floorOf(session, number).boss;
    const int gained = std::max(0, starsOf(boss.buffIdList) - boss.maxStar);
    boss.isFirst = 1;
    boss.maxStar += gained;
    info.passTotalStar += gained;
    info.courseTotalStar += gained;
    // The last floor has no successor, so the number stops at countFloors(). This takes floor
    // numbers to run from 1 without gaps. The maximum below keeps maxFloor from falling when an
    // earlier boss is beaten again.
    info.curFloor = std::min(number + 1, countFloors());
    info.maxFloor = std::max(info.maxFloor, info.curFloor);
    session.send(info);
    sendFloor(session, number);
}

ItemCounts starAwardOf(const JourneyAwardCfg& awards, int stars) {
    const auto* award = findValue(awards.star_award, stars);
    return award ? award->award_list : ItemCounts{};
}

// The boss can be fought again, but star awards are paid only for stars beyond the best so far.
// boss.maxStar must keep its old value until beatBoss runs, because the gain is measured against
// it here.
void planBoss(Session& session, const JourneyFloorCfg& floor, int number, BattlePlan& plan) {
    const SC_JOURNEY_BOSS_CITY_INFO& boss = floorOf(session, number).boss;
    const JourneyCityCfg& city = floor.city_list.at(kBossCity);
    const JourneyAwardCfg& awards = floor.city_award_list.at(city.city_number);
    const int stars = starsOf(boss.buffIdList);
    if (boss.isFirst == 0) plan.extraAward = adjusted(session, floor, city.line, awards.first_award);
    plan.award = {};
    if (stars > boss.maxStar) {
        ItemCounts gain = starAwardOf(awards, stars);
        const ItemCounts earlier = starAwardOf(awards, boss.maxStar);
        // The table lists what a star count is worth in total, so the share for the old best comes
        // off: 160 less 100 pays 60. Entries are matched by position, so both lists need the same
        // items in the same order.
        for (std::size_t i = 0; i < earlier.size(); ++i) gain.at(i).num -= earlier[i].num;
        plan.award = adjusted(session, floor, city.line, gain);
    }
    // A fight against a boss, his id in it, the stars and the buffs.
    constexpr int kBossId = 203;
    plan.dataList = {Json(1), Json(kBossId), Json(stars)};
    for (const int id : boss.buffIdList) plan.dataList.emplace_back(id);
    plan.onAward = [number](Session& session, bool won) {
        if (won) beatBoss(session, number);
    };
}

void planCity(Session& session, const JourneyFloorCfg& floor, int number, int cityId, BattlePlan& plan) {
    const SC_JOURNEY_INFO& info = journeyOf(session).info;
    const JourneyCityCfg& city = floor.city_list.at(cityId);
    const JourneyAwardCfg& awards = floor.city_award_list.at(city.city_number);
    // The first award is paid while tries are left, and in the last days even without any. The
    // limit is strict: with exactly three days to go, a player without tries gets the normal
    // award.
    const bool isFirst = info.leftTimes > 0 || info.resetTime - session.now() < kLastDays * kDay;
    // The conditional on the left picks which list is assigned. A first award goes to extraAward
    // and leaves award empty; a normal one goes to award.
    plan.award = {};
    (isFirst ? plan.extraAward : plan.award) =
        adjusted(session, floor, city.line, isFirst ? awards.first_award : awards.normal_award);
    plan.onAward = [number, cityId](Session& session, bool won) {
        if (won) takeCity(session, number, cityId);
    };
}

void planFight(Session& session, const CS_BATTLE& request, BattlePlan& plan) {
    // An unreadable target becomes 0 and is then looked up like any other floor number.
    const int number = parseInt(request.target).value_or(0);
    const JourneyFloorCfg* floor = findRow<ConfigManager::getJZFightCfg>(number);
    const int taken = floor ? static_cast<int>(floorOf(session, number).cities.size()) : 0;
    // Cities open one at a time: with three taken only city 4 can be fought, and a taken one
    // cannot be fought again. The boss has his own rule because he opens from four cities on, not
    // just after the twelfth.
    const bool isOpen = request.id == kBossCity ? taken >= kRouteLength : request.id == taken + 1;
    plan.isRefused = !floor || number > journeyOf(session).info.maxFloor || !isOpen;
    if (plan.isRefused) return;
    plan.right = defendersOf(session, floor->city_list.at(request.id));
    plan.consolation = {};
    request.id == kBossCity ? planBoss(session, *floor, number, plan)
                            : planCity(session, *floor, number, request.id, plan);
}

void sendReports(Session& session, const CS_JOURNEY_VIEW_REPORT& request) {
    SC_JOURNEY_VIEW_REPORT reports;
    const JourneyFloorCfg* floor = findRow<ConfigManager::getJZFightCfg>(request.floor);
    const JourneyCityCfg* city = floor ? findValue(floor->city_list, request.cityId) : nullptr;
    // Both limits must be met: floor 3 has reports for city 8 but none for city 9, while floor 2
    // has them for the boss too. Without reports the player still gets an answer, with an empty
    // list.
    const bool isUntaken = request.floor >= kUntakenFloor && request.cityId >= kUntakenCity;
    for (int type = 1; city && !isUntaken && type <= 3; ++type) {
        // City 5 gets the people at 12, 19 and 26, wrapped round at the end of the list. Nothing
        // is random, so asking again shows the same attackers.
        const Person& person = people().at((7 * type + request.cityId) % people().size());
        // Two digits for the city keep ids apart: floor 1 with city 12 begins 84112 and floor 11
        // with city 2 begins 841102, where without padding both would begin 84112.
        const BattleId id(fmt::format("84{}{:02}{}", request.floor, request.cityId, type));
        recordBattle(session, id,
                     {.type = BATTLE_TYPE::JZ_FIGHT,
                      .dupId = request.cityId,
                      .left = teamOf(person),
                      .right = defendersOf(session, *city)});
        reports.reportList.push_back({type, person.name, person.power, person.head, person.frame, id});
    }
    session.send(reports);
}

void sendStars(Session& session) {
    SC_JOURNEY_PASS_STAR_PREVIEW preview;
    for (const auto& [number, floor] : allRows<ConfigManager::getJZFightCfg>()) {
        // The awards are filed under the boss city's city_number, not under 13. The last key of
        // star_award is the highest star count that can be reached.
        const int awards = floor.city_list.at(kBossCity).city_number;
        preview.passStarList.push_back({number, floorOf(session, number).boss.maxStar,
                                        floor.city_award_list.at(awards).star_award.rbegin()->first});
    }
    session.send(preview);
}

void claimTier(Session& session, const CS_JOURNEY_GET_COURSE_AWARD& request) {
    Journey& journey = journeyOf(session);
    const JourneyCourseCfg& course = *findRow<ConfigManager::getJourneyCourseCfg>(1);
    const bool isFree = request.type == CourseTab::Free;
    const StarTierCfg* tier =
        findBy(isFree ? course.basic_award : course.unlock_award, &StarTierCfg::star_customs, request.star);
    // A tier must exist and its stars must be reached; those outside the free tab also need the
    // purchase that deliver records in isBuy.
    if (!tier || request.star > journey.info.courseTotalStar || (!isFree && journey.course.isBuy == 0)) return;
    // Noting the claim comes before paying, and a star count already in the list ends here, so a
    // tier pays once per cycle.
    if (!insertUnique(isFree ? journey.course.baseList : journey.course.unlockList, request.star)) return;
    session.send(SC_JOURNEY_GET_COURSE_AWARD{request.type, request.star});
    payAward(session, tier->awards);
}

bool deliver(Session& session, const Payment& payment) {
    if (payment.payId != kCoursePayId) return false;
    journeyOf(session).course.isBuy = 1;
    session.send(SC_JOURNEY_UPDATE_BUY_STATE{1});
    payAward(session, findRow<ConfigManager::getJourneyCourseCfg>(1)->purchase_award);
    return true;
}

/// The map closes; whoever opens it again begins anew.
void beginCycle(Session& session) {
    Journey& journey = journeyOf(session);
    const int hardest = allRows<ConfigManager::getJZFightDiffCfg>().rbegin()->first;
    // Every floor is written rather than the map cleared, so that floorOf finds them all and does
    // not grant the veteran's cities again.
    for (int number = 1; number <= countFloors(); ++number) journey.floors[number] = {.boss = {.floor = number}};
    // The right side is built in full before it is assigned, so it still reads the old level and
    // totalNum. Fields it does not name, such as the star totals, return to their defaults. If 5
    // is the hardest level, 2 becomes 3 and 5 stays 5.
    journey.info = {.resetTime = session.now() + 30 * kDay,
                    .level = std::min(journey.info.level + 1, hardest),
                    .maxFloor = 1,
                    .leftTimes = journey.info.totalNum,
                    .totalNum = journey.info.totalNum,
                    .curFloor = 1};
    journey.course.baseList.clear();
    journey.course.unlockList.clear();
    session.send(journey.info);
    session.send(journey.course);
    session.send(SC_JOURNEY_CROSS_MONTH{});
}

}  // namespace

void registerJzFight(Script& script) {
    keep(script, &Journey::info);
    keep(script, &Journey::course);
    onBattle(script, BATTLE_TYPE::JZ_FIGHT, &planFight);
    script.on<CS_JOURNEY_FLOOR_INFO>(
        [](Session& session, const CS_JOURNEY_FLOOR_INFO& request) { sendFloor(session, request.floor); });
    script.on<CS_JOURNEY_BOSS_CITY_INFO>([](Session& session, const CS_JOURNEY_BOSS_CITY_INFO& request) {
        session.send(floorOf(session, request.floor).boss);
    });
    script.on<CS_JOURNEY_CHOOSE_BUFF>([](Session& session, const CS_JOURNEY_CHOOSE_BUFF& request) {
        // The new list replaces the earlier choice as a whole. planBoss and beatBoss both count
        // their stars from it.
        floorOf(session, request.floor).boss.buffIdList = request.buffIdList;
        session.send(SC_JOURNEY_CHOOSE_BUFF{request.floor, request.buffIdList});
    });
    script.on<CS_JOURNEY_VIEW_REPORT>(&sendReports);
    script.on<CS_JOURNEY_PASS_STAR_PREVIEW>(
        [](Session& session, const CS_JOURNEY_PASS_STAR_PREVIEW&) { sendStars(session); });
    script.on<CS_JOURNEY_GET_COURSE_AWARD>(&claimTier);
    addPayGoods(script, kCoursePayId, 6800);
    script.onPaid(&deliver);

    script.onCommand("journey_tries", "Journey", {{"Five tries", "5"}, {"No tries", "0"}},
                     [](Session& session, const CommandWords& words) {
                         SC_JOURNEY_INFO& info = journeyOf(session).info;
                         info.leftTimes = std::clamp(words.number(0), 0, info.totalNum);
                         session.send(info);
                     });
    script.onCommand("journey_cities", "Journey", {{"Take the middle route", "4"}, {"Take every city", "12"}},
                     [](Session& session, const CommandWords& words) {
                         const int floor = journeyOf(session).info.maxFloor;
                         // Cities are only added, each numbered one above the count, which keeps
                         // the order planFight relies on: with two taken and 4 asked for, 3 and 4
                         // follow. The cap of 12 keeps the boss out of the list.
                         std::vector<int>& cities = floorOf(session, floor).cities;
                         while (std::ssize(cities) < std::min(words.number(0), kBossCity - 1))
                             cities.push_back(static_cast<int>(cities.size()) + 1);
                         sendFloor(session, floor);
                     });
    script.onCommand("journey_days", "Journey", {{"Begin the last days", "2"}},
                     [](Session& session, const CommandWords& words) {
                         SC_JOURNEY_INFO& info = journeyOf(session).info;
                         // Two days lie below kLastDays, so planCity then pays first awards even
                         // without tries.
                         info.resetTime = session.now() + words.number(0) * kDay;
                         session.send(info);
                     });
    script.onCommand("journey_month", "Journey", {{"Begin a new month", ""}},
                     [](Session& session, const CommandWords&) { beginCycle(session); });
}

}  // namespace standin
