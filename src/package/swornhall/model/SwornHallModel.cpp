/*
 * Keeps the hall's state as the server reports it and answers questions about it. A full report
 * replaces the leaders and seats, later updates change one seat or the level, and both level paths
 * go through setLevel, which recomputes the attribute sums. The seat list and the set of seated
 * hero ids must change together. Events are fired after the state is written, so a listener reads
 * the new values. init must run before skill data arrives, since updateSkillData fills only skills
 * that exist.
 */
#include "package/swornhall/model/SwornHallModel.h"

#include "base/Ranges.h"
#include "package/global/KingData.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/vo/SwornSkillVo.h"

namespace {

// hasBrokenThrough() compares with a literal 2, so the two must change together.
constexpr int kBrokenThrough = 2;
/// What the steps and levels of the hall cost.
constexpr std::array kUpgradeCosts{10001, 10602, 10603};
// getScienceAttr returns this by reference, so it has to outlive the call.
const AttrMap kNoAttrs;

}  // namespace

void SwornHallModel::init() {
    for (const auto row : ConfigManager::getScienceSkillProfessionCfg()) {
        const auto skill = make<SwornSkillVo>();
        skill->initSkillData(row.key(), row->skill);
        _skillList[JOB{row.key()}] = skill;
    }
}

void SwornHallModel::parseSwornInfo(const SC_SWORN_INFO& info) {
    _leaderList = info.leaders;
    _swornList.clear();
    _swornHeroIds.clear();
    for (const auto& [seat, heroId, lv, cdTime] : info.seats) {
        _swornList[seat] = {heroId, lv, cdTime};
        // An empty seat stays in the list, which marks it as unlocked, but adds no id, so
        // getSwornNum counts heroes only.
        if (heroId) _swornHeroIds.insert(heroId);
    }
    setLevel(info.stage, info.lv, info.maxLv, info.exp);
}

void SwornHallModel::updateSwornHallLv(const SC_UPDATE_SWORN_LV& level) {
    setLevel(level.stage, level.lv, level.maxLv, level.exp);
    fireGlobalEvent(Event::SwornHallRedDot);
}

void SwornHallModel::setLevel(int stage, int level, int maxLevel, Amount exp) {
    // Compared before _stage is overwritten. Since _stage starts at 0, a first report of stage 2
    // fires no event; only a change from 1 to 2 does.
    const bool breaksThrough = _stage == 1 && stage == kBrokenThrough;
    _stage = stage;
    _lv = level;
    _maxLv = maxLevel;
    _exp = exp;
    if (hasBrokenThrough()) _disPlayLv = getHeroShowLv(_lv);
    calcuAttrInfo();
    if (breaksThrough) fireGlobalEvent(Event::SwornStageChange);
}

void SwornHallModel::updateSwornList(const SC_UPDATE_SWORN_INFO& update) {
    SwornSeat& seat = _swornList[update.seat];
    // The former id must go before `seat` is overwritten. Erasing before inserting also keeps a
    // hero who stays in his seat.
    _swornHeroIds.erase(seat.id);
    if (update.heroId) _swornHeroIds.insert(update.heroId);
    seat = {update.heroId, update.lv, update.cdTime};
    fireGlobalEvent(Event::SwornHallList);
}

void SwornHallModel::calcuAttrInfo() {
    _swornExpAttr = {};
    _swornBreakAttr = {};
    for (const auto row : ConfigManager::getGatheringHallUpCfg()) {
        // The rows must ascend for this break. With _lv 3, rows 1 and 2 count in full, row 3 by
        // the steps that getSteps finds in _exp, and row 4 ends the loop.
        if (row.key() > _lv) break;
        const bool isCompleted = row.key() < _lv;
        const Amount steps = row->getSteps(isCompleted ? row->total_exp : _exp);
        if (steps > 0)
            for (const auto& [type, value] : row->gathering_att)
                _swornExpAttr.add(type, static_cast<double>(value) * static_cast<double>(steps));
        if (isCompleted) _swornBreakAttr.add(row->gathering_hero_att);
    }
}

void SwornHallModel::withLevel(int level, const std::function<void()>& function) {
    struct Restore {
        // Must stay the first member, since the initializers below read through it.
        SwornHallModel& hall;
        int lv = hall._lv;
        Amount exp = hall._exp;
        AttrMap expAttr = hall._swornExpAttr, breakAttr = hall._swornBreakAttr;
        explicit Restore(SwornHallModel& model) : hall(model) {}
        Restore(const Restore&) = delete;
        Restore& operator=(const Restore&) = delete;
        ~Restore() {
            hall._lv = lv;
            hall._exp = exp;
            hall._swornExpAttr = std::move(expAttr);
            hall._swornBreakAttr = std::move(breakAttr);
        }
    };
    // Its destructor puts the saved values back, even if the function throws. Stage, maximum and
    // display level are not changed, so getDisplayLv still answers for the real level.
    const Restore restore(*this);
    _lv = level;
    _exp = 0;
    calcuAttrInfo();
    function();
}

int SwornHallModel::getDisplayLv() const {
    if (hasBrokenThrough()) return _disPlayLv;
    return static_cast<int>(KingData::get().getAttrValue(AttributeDefine::KING_SWORN_LV_RECORD));
}

int SwornHallModel::getHeroShowLv(int hallLevel) const {
    return SwornHallDefine::getHeroLevelCap() + hallLevel;
}

bool SwornHallModel::isSowrnHallUpgradeCost(int itemTid) const {
    return contains(kUpgradeCosts, itemTid);
}

bool SwornHallModel::isComplete() const {
    return std::ssize(_leaderList) >= SwornHallDefine::kLeaders;
}

int SwornHallModel::getLeaderIndex(const HeroId& heroId) const {
    // A missing hero gives -1 + 1 = 0, the first leader 0 + 1 = 1.
    return heroId ? indexOf(_leaderList, heroId).value_or(-1) + 1 : 0;
}

const SwornSeat* SwornHallModel::getSwornInfoBySeat(int seat) const {
    return findValue(_swornList, seat);
}

const AttrMap& SwornHallModel::getScienceAttr(JOB job) const {
    const Ref<SwornSkillVo>* skill = findValue(_skillList, job);
    return skill ? (*skill)->getAttrValueList() : kNoAttrs;
}

Ref<SwornSkillVo> SwornHallModel::getSkillVo(JOB job) const {
    return getOr(_skillList, job);
}

void SwornHallModel::updateSkillData(const std::vector<ServerScienceSkill>& skills) {
    for (const auto& [type, steps] : skills)
        if (const Ref<SwornSkillVo> skill = getSkillVo(type)) skill->parseServerData(static_cast<int>(type), steps);
    // Fired once after the whole batch, even if no entry matched a skill.
    fireGlobalEvent(Event::SwornSkillUpdate);
    fireGlobalEvent(Event::SwornHallRedDot);
}

void SwornHallModel::setSkillLoginCheck(JOB type) {
    const Ref<SwornSkillVo> skill = getSkillVo(type);
    // Only the first check fires events; a repeated call ends here.
    if (!skill || skill->getLoginIsCheck()) return;
    skill->setLoginCheck(true);
    fireGlobalEvent(Event::SwornSkillLoginCheck);
    fireGlobalEvent(Event::SwornHallRedDot);
}

bool SwornHallModel::isShowSkillRedByType(JOB job) const {
    const Ref<SwornSkillVo> skill = getSkillVo(job);
    return skill && skill->hasRedDot();
}

bool SwornHallModel::isShowSkillRed() const {
    return std::ranges::any_of(_skillList, [this](const auto& entry) { return isShowSkillRedByType(entry.first); });
}
