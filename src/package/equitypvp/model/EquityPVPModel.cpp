/*
 * Keeps what the server has told of the contest and works out what follows from it: purchases and
 * prices, awards, hero templates and red dots. The update methods write into _own, and the getters
 * join that with the config tables. Much hangs on the dan: getDanCfg finds its row, which fixes
 * the number of teams and the star from which createHero and getHeroPool build the heroes. Until
 * the server has spoken _own holds its defaults, with a challenge count of -1. Apart from
 * setNewRecord the updates fire no events, so that is left to their caller.
 */
#include "package/equitypvp/model/EquityPVPModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/utils/TimeUtil.h"
#include "package/equitypvp/EquityPVPEvents.h"
#include "package/equitypvp/EquityPVPProtocol.h"
#include "package/equitypvp/EquityPVPTables.h"
#include "package/formation/model/TeamRules.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/hero/bag/model/HeroHandbook.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/task/TaskController.h"
#include "package/task/model/TaskModel.h"

namespace {

struct VipAllowance {
    int vipLevel = 0, count = 0;
    FIELDS(vipLevel, count)
};

constexpr ParamId<std::vector<VipAllowance>> kPurchasesADay{484};
constexpr ParamId<std::vector<Amount>> kPrices{485};

// The star of the heroes while the player's dan has no config row, and the lowest initial star of
// a template that may fight.
constexpr int kStarWithoutDan = 5, kFirstStar = 5;
constexpr int kLastCamp = 6;
/// The hour up to which nobody is reminded of the day's challenges.
constexpr int kQuietHour = 5;

}  // namespace

void EquityPVPModel::reset() {
    // Back to the defaults with the match alone carried over, so hasInfo is false again.
    // _reportedDan lies outside _own and survives, which lets reportDan compare across a lost
    // link.
    _own = {.match = std::move(_own.match)};
}

void EquityPVPModel::updateState(int state, Timestamp endTime) {
    _state = state;
    _endTime = endTime;
}

bool EquityPVPModel::reportDan(int dan) {
    // The first report has nothing to be compared with and is no rise. After it, 3 followed by 4
    // is one; 4 followed by 4 or by 3 is not.
    const std::optional<int> before = std::exchange(_reportedDan, dan);
    _own.dan = dan;
    return before && dan > *before;
}

bool EquityPVPModel::updatePanelInfo(const SC_GET_PLAYER_ALL_PEOPLE_COMPETITION_INFO& info) {
    _own.score = info.score;
    _own.hasBuff = info.isShowBuff == 1;
    updateChallengeTimes(info.challengeCount, info.buyCount);
    // Replaces the whole entry, player number included. Dans that the packet leaves out keep
    // theirs.
    for (const EquityDan& dan : info.dans) _own.dans[dan.dan] = dan;
    return reportDan(info.dan);
}

bool EquityPVPModel::updateScoreInfo(const SC_UPDATE_PLAYER_PEOPLE_COMPETITION_INFO& info) {
    _own.score = info.score;
    _own.hasBuff = info.isShowBuff == 1;
    for (const auto& [dan, awardState] : info.dans) {
        // This packet brings no player number, so a known one must stay. The id is written too,
        // because the entry may have just been made.
        _own.dans[dan].dan = dan;
        _own.dans[dan].awardState = awardState;
    }
    return reportDan(info.dan);
}

void EquityPVPModel::updateChallengeTimes(int challengeCount, int buyCount) {
    _own.challengeCount = challengeCount;
    _own.buyCount = buyCount;
}

void EquityPVPModel::updateAwardInfo(int dan) {
    if (EquityDan* info = findValue(_own.dans, dan)) info->awardState = DanAwardState::Claimed;
}

void EquityPVPModel::updateDanAwardIndex(const std::vector<EquityDanAwardIndex>& indexes) {
    for (const auto& [dan, index] : indexes) _own.awardIndexes[dan] = index;
}

void EquityPVPModel::setNewRecord(bool isNew) {
    // Set before the events go out, so that a handler asking isNewRecord or isShowRedDoc gets the
    // new value.
    _own.hasNewRecord = isNew;
    fireGlobalEvent(Event::UpdateEquityPvpRecord);
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_EquityPvp});
}

std::string EquityPVPModel::getEndTimeStr() const {
    return TimeUtil::getRemainTime3(secondsUntil(_endTime));
}

int EquityPVPModel::getBuyAllowance() {
    const auto allowances = ConfigManager::getSystemParam(kPurchasesADay);
    // The match is exact: a VIP level without a row of its own may buy nothing.
    const VipAllowance* own = findBy(allowances, &VipAllowance::vipLevel, KingData::get().getVipLevel());
    return own ? own->count : 0;
}

std::optional<int> EquityPVPModel::findBetterVip() {
    // The first row with more wins, so the list has to rise with the VIP level. With 2, 2 and 3
    // purchases for levels 0 to 2, a player of level 0 is told 2.
    for (const auto& [vipLevel, count] : ConfigManager::getSystemParam(kPurchasesADay))
        if (count > getBuyAllowance()) return vipLevel;
    return std::nullopt;
}

Amount EquityPVPModel::getBuyPrice() const {
    // Beyond the list the last price holds.
    const auto prices = ConfigManager::getSystemParam(kPrices);
    // buyCount is what is left, so the difference is what was bought today and also the index of
    // the next price. With 5 allowed and 3 left, 2 were bought and the third price holds.
    const int bought = std::max(getBuyAllowance() - _own.buyCount, 0);
    return prices.empty() ? 0 : at(prices, std::min<int>(bought, static_cast<int>(prices.size()) - 1));
}

const EquityDan* EquityPVPModel::getDanInfo(int dan) const {
    return findValue(_own.dans, dan);
}

ItemCounts EquityPVPModel::getFirstAwards(int dan) const {
    const auto row = ConfigManager::getEquityPvpCfg(dan);
    // Award indexes count from 1, and a dan without one takes the first set. Index 2 reads
    // first_reward[1].
    const auto* set = row ? tryAt(row->first_reward, getOr(_own.awardIndexes, dan, 1) - 1) : nullptr;
    return set ? set->awards : ItemCounts{};
}

ConfigRow<EquityDanCfg> EquityPVPModel::getDanCfg() const {
    return ConfigManager::getEquityPvpCfg(_own.dan);
}

int EquityPVPModel::getHeroStar() const {
    const auto dan = getDanCfg();
    return dan ? dan->hero_star : kStarWithoutDan;
}

int EquityPVPModel::getTeamNum() const {
    const auto dan = getDanCfg();
    return dan ? std::clamp(dan->team_num, 1, FormationDefine::kMaxTeams) : 1;
}

ConfigRow<EquityDanCfg> EquityPVPModel::getDanByScore(Amount score) {
    const auto dans = ConfigManager::getEquityPvpCfg();
    const auto holder =
        dans.findIf([score](const EquityDanCfg& dan) { return dan.dan_exp <= score && score <= dan.max_score; });
    if (holder) return holder;
    // No range holds the score. With ranges of 0 to 999 and 1000 to 1999, 2500 gives the last dan
    // and -10 the first. This needs the rows in rising order.
    return !dans.empty() && score > dans.last()->max_score ? dans.last() : *dans.begin();
}

std::optional<int> EquityPVPModel::getSkillByLv(int skillId, int level) {
    if (level <= 0) return std::nullopt;
    // Follows next_id from the given skill: from level 1, level 3 is found at the third look-up. A
    // chain that ends lower gives its last skill, and the bound on the steps stops one that runs
    // in a circle.
    for (int step = 0; step <= level; ++step) {
        const auto skill = ConfigManager::getHeroSkillConfig(skillId);
        if (!skill) return std::nullopt;
        if (skill->level == level || skill->next_id == 0) return skillId;
        skillId = skill->next_id;
    }
    return std::nullopt;
}

std::vector<ServerHeroTalent> EquityPVPModel::getSkillByStar(int heroTid, int star) const {
    const auto hero = ConfigManager::getEquityPvpSkillList(heroTid);
    if (!hero) return {};
    std::vector<ServerHeroTalent> talents;
    for (const EquityHeroStarCfg& row : ConfigManager::getEquityPvpHeroStarCfg().rows()) {
        // The hero's row names the skill where a chain starts, the star's row how far to follow
        // it. Position 2 reads skill[1].
        const auto* first = row.star == star ? tryAt(hero->skill, row.pos - 1) : nullptr;
        if (!first) continue;
        if (const auto skill = getSkillByLv(first->skill_id, row.skill_lvl)) talents.push_back({row.pos, *skill});
    }
    return talents;
}

Ref<HeroVo> EquityPVPModel::createHero(int tid) const {
    const int star = getHeroStar();
    const auto hero = make<HeroDemoVo>(tid, star);
    hero->setTalentList(getSkillByStar(tid, star));
    return hero;
}

HeroList EquityPVPModel::getHeroPool(CAMP camp) const {
    HeroList heroes;
    for (const HeroCfg& hero : ConfigManager::getHeroConfig().rows()) {
        // These limits hold for a single camp as well as for CAMP::Any.
        const bool isFighter = hero.init_star >= kFirstStar && static_cast<int>(hero.camp_type) <= kLastCamp;
        if (isFighter && (camp == CAMP::Any || hero.camp_type == camp) && HeroHandbook::isReleased(hero, deviceTime()))
            heroes.push_back(createHero(hero.id));
    }
    TeamRules::sortStrongestFirst(heroes);
    return heroes;
}

bool EquityPVPModel::isShowChallengeRedDoc() const {
    // By server time the dot may show from 6:00 on. A count of -1, not known yet, shows none.
    return TimeUtil::getTimeYMDHM(serverTime()).hour > kQuietHour && _own.challengeCount > 0;
}

bool EquityPVPModel::isShowAwardRedDoc() const {
    return std::ranges::any_of(_own.dans,
                               [](const auto& entry) { return entry.second.awardState == DanAwardState::Claimable; });
}

bool EquityPVPModel::hasTaskCanCommit() {
    const auto tasks = TaskController::get().getModel().getSpecificTaskList(
        TaskType::Daily, static_cast<int>(DailyTaskSubType::EquityPvp));
    return std::ranges::any_of(tasks, [](const TaskVo& task) { return task.state == TaskState::Completed; });
}

bool EquityPVPModel::isShowRedDoc() const {
    return isShowChallengeRedDoc() || isShowAwardRedDoc() || hasTaskCanCommit() || isNewRecord();
}
