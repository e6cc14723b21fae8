/*
 * Keeps the player's view of guild contributions, skills and the activity level, and decides when
 * their red dots show. Each server panel is stored or parsed first, then events tell the screens
 * to read again. Costs, awards and needs are looked up in the configuration on every call, with
 * empty or zero results for unknown keys. The skill part has an order of its own: all levels must
 * be known before the lowest is settled, and that before one skill is suggested.
 */
#include "core/base/EventBus.h"
#include "core/config/ConfigManager.h"
#include "package/common/Holdings.h"
#include "package/global/GlobalEvents.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildSkillTables.h"
#include "package/guild/GuildTables.h"
#include "package/guild/model/GuildModel.h"
#include "package/guild/model/vo/GuildSkillVo.h"

// Contributions, skills and the activity level.

namespace {

// A starting value for the search for the lowest level; it stays as the result if no skill is
// configured.
constexpr int kMaxLevel = 999;

/// A way to contribute: what it costs and what it gives.
struct ContributeKind {
    int costTid;
    ParamId<Amount> cost;
    ParamId<ItemCounts> awards;
};
// The order is the meaning: kind 1 costs coins, kinds 2 and 3 cost diamonds, and each row has its
// own parameters for price and awards.
constexpr std::array kContributeKinds{ContributeKind{Holdings::kCoinTid, {22}, {23}},
                                      ContributeKind{Holdings::kDiamondTid, {24}, {25}},
                                      ContributeKind{Holdings::kDiamondTid, {26}, {27}}};
constexpr ParamId<std::vector<ItemCounts>> kContributeBoxes{28};

}  // namespace

void GuildModel::updateGuildContributeData(const SC_GUILD_CONTRIBUTE_PANEL& panel) {
    _contributions = panel;
    fireGlobalEvent(Event::UpdateGuildContribute);
    fireGlobalEvent(Event::GuildRed);
}

ItemCount GuildModel::getContributeNeedMoeny(int kind) {
    // Kinds count from 1, so kind 3 reads the row at index 2. A kind without a row gives an empty
    // ItemCount.
    const ContributeKind* row = tryAt(kContributeKinds, kind - 1);
    return row ? ItemCount{row->costTid, ConfigManager::getSystemParam(row->cost)} : ItemCount{};
}

ItemCounts GuildModel::getContributeAwardExp(int kind) {
    const ContributeKind* row = tryAt(kContributeKinds, kind - 1);
    return row ? ConfigManager::getSystemParam(row->awards) : ItemCounts{};
}

ItemCounts GuildModel::getContributeAwardItem(int box) {
    return atOr(ConfigManager::getSystemParam(kContributeBoxes), box - 1);
}

bool GuildModel::isShowContributeRed() const {
    const auto isReady = [](const GuildContribution& entry) { return entry.state == GuildContributeState::Ready; };
    return std::ranges::any_of(getContributeList(), isReady) || std::ranges::any_of(getContributeAwardList(), isReady);
}

void GuildModel::initSkillData() {
    for (const auto row : ConfigManager::getGuildSkillAttrCfg()) {
        // The map makes an empty Ref the first time; on a later reset the record is there already
        // and is used again.
        Ref<GuildSkillVo>& skill = _skills[JOB{row.key()}];
        if (!skill) skill = make<GuildSkillVo>();
        skill->initSkillData(row.key(), row->skill);
        skill->parseServerData(row.key(), 0);
        skill->setLoginCheck(false);
    }
}

void GuildModel::updateGuildSkillData(const std::vector<GuildSkillSteps>& list) {
    // Collected by job first, so that the loop below can visit every configured skill. Jobs
    // missing from the list fall to 0 steps, and jobs without a skill record are ignored.
    std::map<JOB, int> steps;
    for (const auto& [type, lvl] : list) steps[type] = lvl;
    _curGuildSkillMinLv = kMaxLevel;
    for (const auto& [type, skill] : _skills) {
        skill->parseServerData(static_cast<int>(type), getOr(steps, type));
        _curGuildSkillMinLv = std::min(_curGuildSkillMinLv, skill->getSkillLvl());
    }
    // Needs the final minimum and every new level, so it can't move into the loop. It must also
    // precede the events, since isShowGuildSkillRed reads the suggested job.
    suggestSkill();
    fireGlobalEvent(Event::UpdateGuildSkill);
    fireGlobalEvent(Event::GuildRed);
}

/// The highest that can be raised without running ahead of the lowest; the former one when there is none.
void GuildModel::suggestSkill() {
    int bestLevel = 0;
    for (const auto& [type, skill] : _skills) {
        const int level = skill->getSkillLvl();
        // An equal level is not skipped, so the later job wins a tie. If kMaxLead were 2, levels
        // 3, 5 and 4 would give the third: 3 is taken first, 5 leads the lowest by 2 and drops
        // out, then 4 beats 3.
        if (level < bestLevel || skill->getIsMaxLvl() || level - _curGuildSkillMinLv >= GuildSkillVo::kMaxLead)
            continue;
        _suggestedSkill = type;
        bestLevel = level;
    }
}

Ref<GuildSkillVo> GuildModel::getGuildSkillVo(JOB job) const {
    return getOr(_skills, job);
}

void GuildModel::setGuildSkillLoginCheck(JOB type) {
    const Ref<GuildSkillVo> skill = getGuildSkillVo(type);
    // Only the first look changes anything, so repeated calls fire no events.
    if (!skill || skill->getLoginIsCheck()) return;
    skill->setLoginCheck(true);
    fireGlobalEvent(Event::GuildSkillLoginCheck);
    fireGlobalEvent(Event::GuildRed);
}

bool GuildModel::isShowGuildSkillRedByType(JOB type) const {
    const Ref<GuildSkillVo> skill = getGuildSkillVo(type);
    return skill && skill->hasRedDot();
}

void GuildModel::updateGuildActiveData(const SC_GUILD_ACTIVE_PANEL& panel) {
    _active = panel;
    fireGlobalEvent(Event::UpdateGuildActive);
    fireGlobalEvent(Event::GuildRed);
}

ItemCounts GuildModel::getGuildActiveAwardList(int level) {
    const auto row = ConfigManager::getGuildActiveCfg(level);
    return row ? row->awards : ItemCounts{};
}

Amount GuildModel::getActiveUpLvlNeedValue(int level) {
    const auto row = ConfigManager::getGuildActiveCfg(level);
    // The row of a level holds the need for the step up from it, not for reaching it.
    return row ? row->level_up_need : 0;
}

AttrValues GuildModel::getGuildActiveAttrList(int level) {
    const auto row = ConfigManager::getGuildActiveCfg(level);
    return row ? row->attribute : AttrValues{};
}

int GuildModel::getMaxGuildActiveLv() {
    // Takes the key of the last row as the top, so the table has to end with the highest level.
    return ConfigManager::getGuildActiveCfg().last().key();
}

GuildActiveState GuildModel::getActiveAwardState() const {
    // Comes first because the top level has no next step, whatever its row says about experience.
    if (getGuildActiveIsMaxLvl()) return GuildActiveState::Top;
    // Reaching the need exactly is enough: 500 of 500 is CanRise, 499 is LacksExp.
    return getActiveExp() >= getActiveUpLvlNeedValue(getActiveLvl()) ? GuildActiveState::CanRise
                                                                     : GuildActiveState::LacksExp;
}
