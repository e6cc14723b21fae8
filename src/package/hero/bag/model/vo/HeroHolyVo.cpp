/*
 * Joins the server's state of one holy with its config row, and works out attributes, costs and
 * limits from the two. parseServerData() has to come first; it also caches the full attribute
 * total, while the other getters compute on each call. Level rows are found by key from 0, whereas
 * step 1 sits at index 0 of its list. Getters that go through the row helpers give zero or empty
 * when there is no row, but the name and description getters need the config to be there.
 */
#include "package/hero/bag/model/vo/HeroHolyVo.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "package/global/KingData.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

// Returns a copy, or a zero or empty value for a null row, so the getters below need no checks of
// their own.
template <class Row, class Value>
Value fieldOf(const Row* row, Value Row::*field) {
    return row ? row->*field : Value{};
}

std::string iconOf(const HolyStepCfg* step) {
    return step ? PathUtil::getHeroSkillIcon(step->icon) : std::string();
}

}  // namespace

void HeroHolyVo::parseServerData(const ServerHoly& entry) {
    _entry = entry;
    _cfg = ConfigManager::getHeroHolyCfg(static_cast<int>(entry.id));
    // The entry and config must be set by now, since the base attributes and the steps are both
    // read from them.
    _attrs = getBaseAttr();
    for (const HolyStepCfg& step : stepsTaken()) _attrs.add(step.holy_att);
}

std::string HeroHolyVo::getName() const {
    return lang(_cfg->name);
}

std::string HeroHolyVo::getLockDesc() const {
    return lang(_cfg->lock_desc);
}

std::string HeroHolyVo::getDesc() const {
    return lang(_cfg->desc);
}

AttrMap HeroHolyVo::getBaseAttr() const {
    const HolyLevelCfg* level = levelRow(getLv());
    if (!level) return {};
    AttrMap attrs(level->holy_att);
    // At the top level experience adds nothing. The zero test also guards the division below.
    if (isMaxLevel() || level->add_exp == 0) return attrs;
    // The gain is proportional and not rounded down: with add_exp 100 and 250 experience the ratio
    // is 2.5, so an add_att value of 4 adds 10.
    const double ratio = static_cast<double>(getExp()) / static_cast<double>(level->add_exp);
    for (const AttrValue& gain : level->add_att) attrs.add(gain.type, static_cast<double>(gain.value) * ratio);
    return attrs;
}

AttrMap HeroHolyVo::getStepAttr() const {
    AttrMap attrs;
    for (const HolyStepCfg& step : stepsTaken()) attrs.add(step.holy_att);
    return attrs;
}

double HeroHolyVo::getAttr(int type) const {
    double value = getBaseAttr()[type];
    for (const HolyStepCfg& step : stepsTaken())
        if (const AttrValue* attr = findBy(step.holy_att, &AttrValue::type, type))
            value += static_cast<double>(attr->value);
    return value;
}

// At level 3 of 3 this reads row 2, which holds the cost of reaching 3; below the top it reads the
// present level's row.
ItemCounts HeroHolyVo::getUpLvCost() const {
    return fieldOf(upgradeRow(), &HolyLevelCfg::upgrade_expend);
}

Amount HeroHolyVo::getTotalExp() const {
    return fieldOf(upgradeRow(), &HolyLevelCfg::total_exp);
}

int HeroHolyVo::getUpLvSwornHallLv() const {
    return fieldOf(levelRow(getLv()), &HolyLevelCfg::gathering_lv);
}

ItemCounts HeroHolyVo::getUpStepCost() const {
    return fieldOf(nextStepRow(), &HolyStepCfg::upgrade_expend);
}

// At step 2 this reads step 3, found at index 2.
int HeroHolyVo::getUpStepLv() const {
    return fieldOf(nextStepRow(), &HolyStepCfg::holy_lev);
}

int HeroHolyVo::getUnStepPlayerLevel() const {
    return fieldOf(nextStepRow(), &HolyStepCfg::limit_player_lvl);
}

std::string HeroHolyVo::getNextSkillIconPath() const {
    return iconOf(nextStepRow());
}

std::string HeroHolyVo::getSkillIconPath() const {
    return iconOf(stepRow(getStep()));
}

bool HeroHolyVo::isMaxLevel() const {
    // Level 0 is not counted: rows 0 to 10 make 11 entries and a top level of 10, as do rows 1 to
    // 10 alone. This holds only while the levels have no gaps.
    return _cfg && getLv() == std::ssize(_cfg->holy_lv) - (_cfg->holy_lv.contains(0) ? 1 : 0);
}

bool HeroHolyVo::isMaxLevelBySwornHallLv() const {
    const HolyLevelCfg* level = levelRow(getLv());
    // A level without a row counts as held back, so no upgrade is offered for it.
    return !level || SwornHallController::get().getModel().getSwornHallLv() < level->gathering_lv;
}

bool HeroHolyVo::isMaxStep() const {
    return _cfg && getStep() == std::ssize(_cfg->holy_step);
}

bool HeroHolyVo::isMaxStepByPlayerLevel() const {
    // The first step is not held back by the player's level.
    if (getStep() == 0) return false;
    const HolyStepCfg* next = stepRow(getStep() + 1);
    return !next || KingData::get().getLevel() < next->limit_player_lvl;
}

const HolyLevelCfg* HeroHolyVo::levelRow(int level) const {
    return _cfg ? findValue(_cfg->holy_lv, level) : nullptr;
}

const HolyStepCfg* HeroHolyVo::stepRow(int step) const {
    // Step 0 asks for index -1, which yields null.
    return _cfg ? tryAt(_cfg->holy_step, step - 1LL) : nullptr;
}

std::span<const HolyStepCfg> HeroHolyVo::stepsTaken() const {
    if (!_cfg) return {};
    // Clamped so that a step count beyond the config takes every step there is instead of running
    // past the end.
    return std::span(_cfg->holy_step).first(clampTo<std::ptrdiff_t>(getStep(), 0, std::ssize(_cfg->holy_step)));
}
