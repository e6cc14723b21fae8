#pragma once

#include "package/common/AttrMap.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"

/// The exclusive treasure of one hero: its growth, its gems, and the gem combinations that it rolled. Gem positions and
/// combination slots count from 1.
class EquipExclusiveVo {
public:
    /// A count for each of the gem types 1 to 3.
    using GemCounts = std::array<int, 3>;

    struct Combination {
        int id = 0;
        /// Null for an id that the treasure does not have.
        const ExclusiveCombinationCfg* bonus = nullptr;
        GemCounts needs{};
    };
    struct SameGem {
        int tid = 0;
        TextId subtypeName;
    };

    /// A locked treasure.
    explicit EquipExclusiveVo(int id);
    void parseServerData(const ServerTreasure& entry);
    void parseOtherExclusive(const ServerOtherHero& hero);
    /// For the sworn hall's preview: takes over another treasure's state. Weak gems are left out, but still count.
    void cloneOhterInfo(const EquipExclusiveVo& other);

    int getId() const { return _cfg.key(); }
    std::string getName() const;
    std::string getDesc() const;
    int getModelId() const { return _cfg->model; }
    const std::vector<ExclusiveHeroCostCfg>& getUnlockCost() const { return _cfg->unlock_cost; }

    // Growth.
    int getLv() const { return _lv; }
    int getStep() const { return _step; }
    bool isLock() const { return _lv < 1; }
    /// Empty while it is locked, and at the top.
    ItemCounts getUpgradeCost() const;
    /// The next growth is a step-up.
    bool isShowStepBtn() const;
    /// Lists every type that the treasure will ever give.
    const AttrMap& getAttrList() const { return _attrList; }

    // Gems.
    const std::array<int, 4>& getGemList() const { return _gemList; }
    bool isOpenEquip(int position) const { return position <= _curPos; }
    /// The gem's template; 0 for none.
    int getEquipId(int position) const;
    bool isEmpty(int position) const { return getEquipId(position) == 0; }
    /// The highest value of each type, never a sum.
    const AttrMap& getGemAttr() const { return _gemAttrList; }
    /// Gems of one sub-type count once.
    int getGemNumByType(int gemType) const;
    /// The gem of that one's sub-type that another position holds.
    std::optional<SameGem> isSameGem(int position, int gemTid) const;

    // Combinations, and those of a recast that waits to be saved.
    const std::vector<Combination>& getGroupList() const { return _groupList; }
    const std::vector<Combination>& getResetGroupList() const { return _resetGroupList; }
    bool hasNewAttr() const { return !_resetGroupList.empty(); }
    bool isActivity(int slot) const;
    /// Whether the gems that are set now are enough for a combination.
    bool hasGemsFor(const Combination& combination) const;
    int getCombId(int slot) const;
    const ExclusiveCombinationCfg* getGemAttrList(int slot) const;
    /// What the first combination gives while it is active.
    AttrMap getGroupAttr() const;

private:
    void updateGemList(const std::vector<ServerGem>& gems);
    std::vector<Combination> toCombinations(const std::vector<ServerGemComb>& entries) const;
    void updateAttrList();
    void initOpenPos();

    ConfigRow<ExclusiveTreasureCfg> _cfg;
    int _step = 0, _lv = 0;
    int _curPos = 0;
    AttrMap _attrList;
    std::array<int, 4> _gemList{};
    AttrMap _gemAttrList;
    GemCounts _gemGroup{};
    std::vector<Combination> _groupList, _resetGroupList;
};
