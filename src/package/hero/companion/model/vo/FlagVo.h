#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/AttrMap.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/companion/model/vo/AddOnLevelAttr.h"
#include "package/props/ItemAddOnRecords.h"

struct FlagCfg;
struct FlagLevelCfg;
struct FlagRollCfg;

/// What the server says of one war flag.
struct FlagState {
    /// None while a hero wears it.
    ItemId itemId;
    int lv = 0;
    /// The quality of its item.
    int step = 0;
    HeroId heroId{"0"};
    int washedNum = 0;
    /// Its random attributes, and those of a wash that waits to be saved; both in the order of their indexes.
    std::vector<FlagAttr> randAttrList, washAttrList;
};

/// One war flag; it lives inside the flag's item record. At level 0 it shows the values and the cost of level 1.
class FlagVo {
public:
    void initLocalData(int itemTid);
    void parseServerData(FlagState state) { _state = std::move(state); }

    const ItemId& getItemId() const { return _state.itemId; }
    int getItemTid() const { return _cfg.key(); }
    ConfigRow<FlagCfg> getCfg() const { return _cfg; }
    int getStep() const { return _state.step; }
    const HeroId& getHeroId() const { return _state.heroId; }
    bool getHasEquiped() const { return static_cast<bool>(_state.heroId); }
    /// A hero has one place for a flag.
    static int getPos() { return 1; }

    // Levels.
    int getLv() const { return _state.lv; }
    bool getIsVirtual() const { return getLv() == 0; }
    int getMaxLv() const;
    bool getIsMaxLv() const { return getLv() >= getMaxLv(); }
    ItemCounts getMaterialList() const;
    bool isLvupMaterialEnough() const;

    // Attributes.
    std::vector<AddOnLevelAttr> getFixAttrList() const;
    /// The fixed totals, then the random attributes.
    AttrValues getAttrList() const;
    AttrMap getAttrDic() const { return AttrMap(getAttrList()); }
    /// At the top level, with the best random attributes that raise the fixed ones.
    AttrMap getTopAttrDic() const;

    // Each random attribute has a slot, from 1 on, that opens at a level.
    static int getSlotLevel(int slot) { return (slot - 1) * 10; }
    bool isSlotOpen(int slot) const { return getLv() >= getSlotLevel(slot); }

    // Washing.
    int getWashedNum() const { return _state.washedNum; }
    const std::vector<FlagAttr>& getRandAttrList() const { return _state.randAttrList; }
    const std::vector<FlagAttr>& getWashAttrList() const { return _state.washAttrList; }
    const std::vector<FlagRollCfg>& getRandRangeAttr() const;
    ItemCounts getWashCost() const;

    // Its season of the national war.
    int getSeason() const;
    /// Empty without a season.
    std::string getDes() const;
    bool getDoubleIsActive() const;

private:
    const FlagLevelCfg* levelRow() const { return levelRow(std::max(getLv(), 1)); }
    const FlagLevelCfg* levelRow(int level) const;

    ConfigRow<FlagCfg> _cfg;
    FlagState _state;
};
