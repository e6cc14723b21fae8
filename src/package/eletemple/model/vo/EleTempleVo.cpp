/*
 * Turns a temple's server entry and its passed stages into what screens show. `setStart` begins
 * anew and wipes the progress, `addPassed` adds to it, and the states of the stages are worked out
 * from both the config and the passed list at each call. Missing rows for the boss or its hero
 * give 0 or empty values.
 */
#include "package/eletemple/model/vo/EleTempleVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/TimeUtil.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr TextId kOpensOn{35006}, kTimeLeft{35007}, kFavoursCamp{35011};

const EleDupCfg& getCfg(int type) {
    // An empty row for unknown types lets callers read and loop without a null check. It is static
    // because a reference to it is returned.
    static const EleDupCfg kNone;
    const auto cfg = ConfigManager::getEleDupCfg(type);
    return cfg ? *cfg : kNone;
}

}  // namespace

void EleTempleVo::setStart(const ServerEleTemple& entry) {
    _entry = entry;
    _passed.clear();
    _hasProgress = false;
}

void EleTempleVo::addPassed(const std::vector<int>& dupIds) {
    // Set even for an empty list: that is how a temple with nothing passed gets its first stage
    // opened.
    _hasProgress = true;
    // Unknown ids and repeats are left out, so `_passed` holds only stages of the config and
    // `countUnpassed` cannot fall below 0.
    for (const int dupId : dupIds)
        if (getCfg(getType()).dup_list.contains(dupId)) insertUnique(_passed, dupId);
}

std::string EleTempleVo::getEleName() const {
    return lang(getCfg(getType()).name);
}

std::string EleTempleVo::getTimeDes() const {
    if (!getIsOpen()) return getOpenTimeTip();
    // It stays open until the server closes it.
    return lang(kTimeLeft, TimeUtil::timestampToHour(secondsUntil(_entry.end_time)));
}

std::string EleTempleVo::getOpenTimeTip() const {
    return lang(kOpensOn, TimeUtil::getDayNameInWeek2(atOr(getCfg(getType()).open_day, 0)));
}

int EleTempleVo::getBossTid() const {
    const auto boss = ConfigManager::getEleBossCfg(_entry.boss_id);
    return boss ? boss->boss_tid : 0;
}

int EleTempleVo::getBossHeadId() const {
    const auto hero = ConfigManager::getHeroConfig(getBossTid());
    return hero ? hero->icon : 0;
}

std::string EleTempleVo::getBossName() const {
    const auto hero = ConfigManager::getHeroConfig(getBossTid());
    return hero ? hero->name : "";
}

std::vector<RowKey<"skill_data">> EleTempleVo::getBossSkillList() const {
    const auto boss = ConfigManager::getEleBossCfg(_entry.boss_id);
    return boss ? boss->skill : std::vector<RowKey<"skill_data">>{};
}

std::string EleTempleVo::getRestDes() const {
    const EleDupCfg& cfg = getCfg(getType());
    // Only the first limit of the stage with the lowest id is read, and it speaks for the whole
    // temple.
    if (cfg.dup_list.empty() || cfg.dup_list.begin()->second.limit.empty()) return "";
    const EleCampLimitCfg& limit = cfg.dup_list.begin()->second.limit.front();
    return lang(kFavoursCamp, HeroDefine::CAMP_NAME(static_cast<CAMP>(limit.camp)));
}

std::vector<EleDupVo> EleTempleVo::getDupList() const {
    std::vector<EleDupVo> stages;
    for (const auto& [id, cfg] : getCfg(getType()).dup_list) {
        const EleDupState state = getState(id);
        // A passed stage shows its repeat reward, any other its first one.
        stages.push_back({id, state, cfg.fight, cfg.getReward(state == EleDupState::Passed)});
    }
    return stages;
}

// The order of ids decides, not `pre_id`. With stages 101 to 103 and only 101 passed, 102 is next,
// and 103 is locked because 102 before it is not passed. So at most one stage is next.
EleDupState EleTempleVo::getState(int dupId) const {
    if (contains(_passed, dupId)) return EleDupState::Passed;
    if (!_hasProgress) return EleDupState::Locked;
    const auto isBefore = [this, dupId](const auto& stage) {
        return stage.first < dupId && !contains(_passed, stage.first);
    };
    return std::ranges::any_of(getCfg(getType()).dup_list, isBefore) ? EleDupState::Locked : EleDupState::Next;
}

int EleTempleVo::countUnpassed() const {
    return static_cast<int>(std::ssize(getCfg(getType()).dup_list) - std::ssize(_passed));
}
