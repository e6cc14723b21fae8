/*
 * Answers the journey screens from two sources: the last info and course messages of the server,
 * and the config tables. The floor and buff lookups need no state and are static, while monster
 * levels and award ratios also depend on the difficulty in the last info message. Awards come out
 * of the tables unscaled; a caller gets the ratio for a floor and route and passes the awards
 * through it.
 */
#include "package/jzfight/model/JzFightModel.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/battle/BattleController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/jzfight/JzFightTables.h"
#include "package/onhook/OnHookTables.h"

namespace {

constexpr TextId kReady{614401}, kInBattle{614403}, kDone{614409};
constexpr int kLastDays = 3;
constexpr Amount kWhole = 10000;

}  // namespace

// Both tier lists come from row 1 of the course table, so the tables must be loaded before the
// model is built.
JzFightModel::JzFightModel()
    : _baseCourse(ConfigManager::getJourneyCourseCfg(1)->basic_award),
      _unlockCourse(ConfigManager::getJourneyCourseCfg(1)->unlock_award) {}

// The cycle.

bool JzFightModel::isInLastDays() const {
    // Whole days, rounded down: 2 days and 23 hours give 2 and count, exactly 3 days give 3 and do
    // not. A reset time already past gives a negative number and counts too.
    return floorDiv(getResetTime() - serverTime(), TimeUtil::kDay) < kLastDays;
}

std::optional<FeatureState> JzFightModel::getJzFightState() const {
    using enum FeatureState::Stage;
    const TextId notice = BattleController::get().getIsInBattleTime(BATTLE_TYPE::JZ_FIGHT) ? kInBattle : kReady;
    // Tested before the tries, so that a player with none left can still act in these days; no
    // count is shown then.
    if (isInLastDays()) return FeatureState{CanAct, "", notice};
    // Tries used, not left: 4 left of 10 read (6/10).
    const std::string times = fmt::format("({}/{})", _info.totalNum - _info.leftTimes, _info.totalNum);
    return _info.leftTimes == 0 ? FeatureState{Done, times, kDone} : FeatureState{CanAct, times, notice};
}

bool JzFightModel::getIsRed() const {
    // Tries that are left light the dot in the last days as well, though fights do not need them
    // then.
    return FuncOpenController::get().isFuncOpen(Func_ID_JZFight) && (getLeftNum() > 0 || hasCourseRedDot());
}

// The floors.

int JzFightModel::getMaxFloor() {
    // Floors must be numbered from 1 without a gap: counting stops at the first missing row. An
    // empty table still gives 1.
    int floor = 1;
    while (ConfigManager::getJZFightCfg(floor + 1)) ++floor;
    return floor;
}

const JourneyCityCfg& JzFightModel::getCityCfg(int floor, int cityId) {
    // The floor itself must exist; only the city is checked.
    const JourneyCityCfg* city = findValue(ConfigManager::getJZFightCfg(floor)->city_list, cityId);
    require(city, "floor {} has no city {}", floor, cityId);
    return *city;
}

const JourneyAwardCfg& JzFightModel::getRewardCfg(int floor, const JourneyCityCfg& city) {
    // Awards are keyed by the city's number, not by the id it has in the city list.
    const JourneyAwardCfg* award = findValue(ConfigManager::getJZFightCfg(floor)->city_award_list, city.city_number);
    require(award, "floor {} has no awards {}", floor, city.city_number);
    return *award;
}

JzFightModel::Monsters JzFightModel::getMonsterData(int monsterId) const {
    Monsters monsters;
    const auto lineUp = ConfigManager::getMonsterCfg(monsterId);
    if (!lineUp) return monsters;
    // The slot advances even where no hero is found, which leaves that place empty and keeps the
    // others in position; kBossSlot relies on this. The difficulty is added to each level, so
    // level 100 at difficulty 5 gives 105.
    for (std::size_t slot = 0; const int id : lineUp->getMonsters()) {
        if (const auto hero = ConfigManager::getPassHeroCfg(id))
            monsters.at(slot) = {hero->tid, hero->star, hero->lev + getNowDiffLv()};
        ++slot;
    }
    return monsters;
}

JzFightModel::RewardRatio JzFightModel::getRewardRatio(int floor, int line) const {
    const auto row = ConfigManager::getJZFightCfg(floor);
    const auto difficulty = ConfigManager::getJZFightDiffCfg(getNowDiffLv());
    const JourneyCoefficient* route = row ? tryAt(row->award_coef_list, line) : nullptr;
    // With any row missing both ratios stay 0, and every award multiplied by them becomes 0.
    if (!route || !difficulty) return {};
    return {route->value, difficulty->award_coef};
}

/// In whole numbers, so that 115% of 100 are 115 and not one less.
Amount JzFightModel::RewardRatio::of(Amount count) const {
    // Both ratios are applied before the one division, so rounding down happens once: 30 at 11500
    // and 12000 give 41.4, so 41. Dividing after each step would give 34 and then 40.
    return floorDiv(count * route * difficulty, kWhole * kWhole);
}

ItemCounts JzFightModel::RewardRatio::of(ItemCounts awards) const {
    // The list was taken by value, so the configured awards stay as they are.
    for (ItemCount& award : awards) award.num = of(award.num);
    return awards;
}

// The buffs.

JzFightModel::Buffs JzFightModel::getTypeBuffList(int floor, int type, bool starOneOnly) {
    Buffs buffs;
    const auto row = ConfigManager::getJZFightCfg(floor);
    if (!row) return buffs;
    for (const JourneyBuffKey& key : row->buff_id_list) {
        const auto buff = ConfigManager::getJZFightBuffCfg(key.buff_id);
        // Ids without a row are skipped. With starOneOnly a kind is represented by its one-star
        // row, which is how the selection screen lists kinds.
        if (buff && buff->type == type && (!starOneOnly || buff->star == 1)) buffs.push_back(buff);
    }
    sortBy(buffs, [](const auto& buff) { return buff->sub_type; });
    return buffs;
}

JzFightModel::Buffs JzFightModel::getSubTypeBuffList(int floor, int type, int subType) {
    Buffs buffs = getTypeBuffList(floor, type, false);
    std::erase_if(buffs, [subType](const auto& buff) { return buff->sub_type != subType; });
    sortBy(buffs, [](const auto& buff) { return buff->star; });
    return buffs;
}

std::string JzFightModel::getTypeName(int buffId) {
    const auto buff = ConfigManager::getJZFightBuffCfg(buffId);
    if (!buff) return "";
    // Only the one-star row of the kind is asked for its name, so all its levels share one.
    const auto first = ConfigManager::getJZFightBuffCfg().findIf([&buff](const JourneyBuffCfg& row) {
        return row.type == buff->type && row.sub_type == buff->sub_type && row.star == 1;
    });
    return first ? lang(first->sub_type_name) : "";
}

int JzFightModel::countStars(const std::vector<int>& buffIds) {
    // The sum picks the boss's star award: buffs of 3, 2 and 1 stars make 6. Unknown ids add
    // nothing.
    return sumOf(buffIds, [](int id) {
        const auto buff = ConfigManager::getJZFightBuffCfg(id);
        return buff ? buff->star : 0;
    });
}

// The course.

void JzFightModel::parseJzFightCourseData(const SC_JOURNEY_COURSE& info) {
    _baseCourse.setClaimed(info.baseList);
    _unlockCourse.setClaimed(info.unlockList);
    _isBuyCourse = info.isBuy == 1;
    _coursePrice = info.price;
    _coursePayId = info.payId;
}
