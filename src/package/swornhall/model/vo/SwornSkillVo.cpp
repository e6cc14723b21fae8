/*
 * Answers what the next step of a science skill costs, whether it can be taken now, and where the
 * levels end. The questions about the next step share getNextUpLvlSkillCfg, which looks up the row
 * of the level to come.
 */
#include "package/swornhall/model/vo/SwornSkillVo.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/common/Amounts.h"
#include "package/common/Holdings.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

ConfigRow<ScienceStepCfg> SwornSkillVo::getNextUpLvlSkillCfg() const {
    return ConfigManager::getScienceSkillUpCfg(getNextServerSkillLvl());
}

std::vector<GuildSkillVo::Cost> SwornSkillVo::getSkillUpLvlNeedItemList() const {
    return mapped(getNextUpLvlSkillCfg()->cost, [](const ItemCount& cost) {
        return Cost{cost.tid, cost.num, Holdings::count(cost.tid)};
    });
}

GuildSkillVo::UpState SwornSkillVo::getUpLvlState() const {
    // Asked first, so that no next row is looked up at the top level.
    if (getIsMaxLvl()) return UpState::Top;
    const auto next = getNextUpLvlSkillCfg();
    // Compared with the level that the player sees, not the hall's own: a need of 350 fails at 345
    // and passes at 350. LevelTooLow also wins when items are lacking too.
    if (next->gathering_hall_up > SwornHallController::get().getModel().getDisplayLv()) return UpState::LevelTooLow;
    return isCostHeld(next->cost, Holdings::count) ? UpState::Ready : UpState::LacksItems;
}

int SwornSkillVo::getMaxLvl() const {
    constexpr ParamId<int> kMaxLevel{428};
    return ConfigManager::getSystemParam(kMaxLevel);
}

Amount SwornSkillVo::getStepGain(int attrType) const {
    return ConfigManager::getScienceSkillCfg(attrType)->add;
}
