/*
 * Holds the level of one camp with the attributes that follow from it. Costs and the hall
 * requirement are read from the rows at each call.
 */
#include "package/landStrength/model/vo/LandStrengthVo.h"

void LandStrengthVo::updateLandStrengLv(int level, bool isCostFlagged) {
    _level = std::max(level, 0);
    _isCostFlagged = isCostFlagged;
    // Both forms of the attributes depend on the level, so they are rebuilt together.
    _attrs = LandStrengthRules::getAttrs(*_cfg, _level);
    _attrMap = AttrMap(_attrs);
}

ItemCounts LandStrengthVo::getConsumeList() const {
    const DishaStepCfg* next = LandStrengthRules::getNextStep(*_cfg, _level);
    return next ? next->getCost(_isCostFlagged) : ItemCounts();
}

int LandStrengthVo::getLimitLv() const {
    const DishaStepCfg* next = LandStrengthRules::getNextStep(*_cfg, _level);
    return next ? next->gathering_hall_up : 0;
}
