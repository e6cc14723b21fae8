#pragma once

#include "package/common/AttrMap.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/bag/HeroBagTables.h"

/// The holy of one camp, which strengthens every hero of that camp. Levels and steps count from 0.
class HeroHolyVo {
public:
    /// That many steps make a stage, and the last of them is celebrated.
    static constexpr int kStageSteps = 5;

    void parseServerData(const ServerHoly& entry);

    CAMP getId() const { return _entry.id; }
    int getState() const { return _entry.state; }
    bool isLocked() const { return _entry.state == 0; }
    int getLv() const { return _entry.lv; }
    Amount getExp() const { return _entry.exp; }
    int getStep() const { return _entry.step; }

    ConfigRow<HolyCfg> getCfg() const { return _cfg; }
    int getIcon() const { return _cfg->icon; }
    const std::vector<OtherHeroNeed>& getLockHero() const { return _cfg->lock_hero; }
    std::string getName() const;
    std::string getLockDesc() const;
    std::string getDesc() const;

    /// Of the level, rising with the experience within it.
    AttrMap getBaseAttr() const;
    AttrMap getStepAttr() const;
    const AttrMap& getAttrList() const { return _attrs; }
    /// Of each step, only the first entry of the type counts here.
    double getAttr(int type) const;

    // The next level. At the top these show the last one taken.
    ItemCounts getUpLvCost() const;
    Amount getTotalExp() const;
    int getUpLvSwornHallLv() const;

    // The next step, likewise.
    ItemCounts getUpStepCost() const;
    int getUpStepLv() const;
    int getUnStepPlayerLevel() const;
    std::string getNextSkillIconPath() const;

    // The present step; empty at step 0.
    std::string getSkillIconPath() const;

    bool isMaxLevel() const;
    bool isMaxLevelBySwornHallLv() const;
    bool isMaxStep() const;
    bool isMaxStepByPlayerLevel() const;

private:
    // Null when there is none.
    const HolyLevelCfg* levelRow(int level) const;
    const HolyStepCfg* stepRow(int step) const;
    const HolyLevelCfg* upgradeRow() const { return levelRow(isMaxLevel() ? getLv() - 1 : getLv()); }
    const HolyStepCfg* nextStepRow() const { return stepRow(isMaxStep() ? getStep() : getStep() + 1); }
    std::span<const HolyStepCfg> stepsTaken() const;

    ServerHoly _entry;
    ConfigRow<HolyCfg> _cfg;
    AttrMap _attrs;
};
