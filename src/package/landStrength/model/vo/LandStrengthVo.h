#pragma once

#include "package/common/AttrMap.h"
#include "package/landStrength/LandStrengthTables.h"

/// The training of one camp. A level raises the next of the camp's attributes by a step.
class LandStrengthVo {
public:
    explicit LandStrengthVo(ConfigRow<DishaCampCfg> cfg) : _cfg(cfg) {}
    /// The server's flag selects the other list of costs.
    void updateLandStrengLv(int level, bool isCostFlagged);

    int getLevel() const { return _level; }
    /// In the order of the rows, those not yet raised with 0.
    const AttrValues& getAttrValueList() const { return _attrs; }
    const AttrMap& getAttrShowValueList() const { return _attrMap; }
    /// What the next level adds; none at the top.
    std::optional<AttrValue> getNextGain() const { return LandStrengthRules::getNextGain(*_cfg, _level); }
    /// Of the next level; empty at the top.
    ItemCounts getConsumeList() const;
    /// The sworn-hall level that the next level needs, or 0.
    int getLimitLv() const;
    bool getMaxLvState() const { return !LandStrengthRules::getNextStep(*_cfg, _level); }

private:
    ConfigRow<DishaCampCfg> _cfg;
    int _level = 0;
    bool _isCostFlagged = false;
    AttrValues _attrs;
    AttrMap _attrMap;
};
