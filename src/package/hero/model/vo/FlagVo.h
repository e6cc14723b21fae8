#pragma once

#include "core/NotBuilt.h"
#include "package/props/ItemAddOnRecords.h"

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

/// One war flag; it lives inside the flag's item record.
class FlagVo {
public:
    void initLocalData(int itemTid) { _itemTid = itemTid; }
    void parseServerData(FlagState state) { _state = std::move(state); }

    const ItemId& getItemId() const { return _state.itemId; }
    int getItemTid() const { return _itemTid; }
    int getLv() const { return _state.lv; }
    int getStep() const { return _state.step; }
    const HeroId& getHeroId() const { return _state.heroId; }
    int getWashedNum() const { return _state.washedNum; }
    const std::vector<FlagAttr>& getRandAttrList() const { return _state.randAttrList; }
    const std::vector<FlagAttr>& getWashAttrList() const { return _state.washAttrList; }
    bool isLvupMaterialEnough() const { return notBuilt<bool>("hero"); }

private:
    int _itemTid = 0;
    FlagState _state;
};
