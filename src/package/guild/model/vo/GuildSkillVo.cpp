/*
 * Works out a skill's progress from one number, the count of steps bought. Dividing it by the
 * steps per level gives the level, and the remainder gives the place in the attribute list. Both
 * setters recompute the attribute totals, so they may be called in either order. Costs and
 * conditions of the next step come from the config row for that step, compared with the player's
 * holdings, the sworn hall and the lowest guild skill.
 */
#include "package/guild/model/vo/GuildSkillVo.h"

#include "base/Error.h"
#include "package/common/Holdings.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildSkillTables.h"
#include "package/guild/model/GuildDefine.h"
#include "package/guild/model/GuildModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

void GuildSkillVo::initSkillData(int type, std::vector<AttrId> attrList) {
    _type = type;
    _attrList = std::move(attrList);
    sumAttrs();
}

void GuildSkillVo::parseServerData(int type, int serverLevel) {
    _type = type;
    // A negative level counts as 0, which keeps the quotient and the remainder used for level and
    // place from going negative.
    _serverLevel = std::max(serverLevel, 0);
    sumAttrs();
}

int GuildSkillVo::getNextServerSkillLvl() const {
    // Capped one below the top before adding 1, so the result never passes the last step. With 10
    // levels of 6 steps, 59 gives 60 and 60 still gives 60.
    return std::min(_serverLevel, getMaxLvl() * getStepsPerLevel() - 1) + 1;
}

int GuildSkillVo::getNextSkillLvl() const {
    return std::min(getSkillLvl() + 1, getMaxLvl());
}

int GuildSkillVo::getNextSkillIndexAttrID() const {
    return atOr(_attrList, getSkillIndex());
}

ConfigRow<GuildSkillUpCfg> GuildSkillVo::getNextUpLvlSkillCfg() const {
    return ConfigManager::getGuildSkillUpLvlCfg(getNextServerSkillLvl());
}

std::vector<GuildSkillVo::Cost> GuildSkillVo::getSkillUpLvlNeedItemList() const {
    const auto next = getNextUpLvlSkillCfg();
    const KingData& king = KingData::get();
    return {{GuildDefine::kContributionTid, next->contribution, king.getGuildContribute()},
            {Holdings::kCoinTid, next->gold, king.getCoin()}};
}

GuildSkillVo::UpState GuildSkillVo::getUpLvlState() const {
    // The order decides which obstacle is reported when there are several. The top is tested first
    // because the row for the next step would then be that of the last step, already bought.
    if (getIsMaxLvl()) return UpState::Top;
    if (SwornHallController::get().getModel().getSwornHallLv() < getNextUpLvlSkillCfg()->gathering_lv)
        return UpState::LevelTooLow;
    // The lead is measured in full levels: with the lowest skill at 4, a skill at 19 may go on and
    // one at 20 must wait.
    if (getSkillLvl() - GuildController::get().getModel().getCurGuildSkillMinLv() >= kMaxLead)
        return UpState::TooFarAhead;
    const auto isHeld = [](const Cost& cost) { return cost.num <= cost.haveNum; };
    return std::ranges::all_of(getSkillUpLvlNeedItemList(), isHeld) ? UpState::Ready : UpState::LacksItems;
}

int GuildSkillVo::getNeededHallShowLv() const {
    return SwornHallController::get().getModel().getHeroShowLv(getNextUpLvlSkillCfg()->gathering_lv);
}

int GuildSkillVo::getMaxLvl() const {
    constexpr ParamId<int> kMaxLevel{245};
    return ConfigManager::getSystemParam(kMaxLevel);
}

Amount GuildSkillVo::getStepGain(int attrType) const {
    return ConfigManager::getGuildSkillAttrAddCfg(attrType)->add;
}

void GuildSkillVo::sumAttrs() {
    _attrValues = {};
    for (int position = 0; const AttrId type : _attrList) {
        // Attributes before the current place have had one raise more than the full levels. With
        // 15 steps at 6 per level, the level is 2 and the place 3, so the first three attributes
        // get 3 raises and the others 2.
        const int raises = getSkillLvl() + (position++ < getSkillIndex() ? 1 : 0);
        _attrValues.set(type, static_cast<double>(getStepGain(type) * raises));
    }
}
