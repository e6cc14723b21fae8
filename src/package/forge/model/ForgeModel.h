#pragma once

#include "core/mvc/BaseModel.h"
#include "package/forge/ForgeProtocol.h"
#include "package/forge/ForgeTables.h"
#include "package/props/model/vo/ItemVo.h"

/// What a merge of everything would newly make, and for how many coins.
struct MergePlan {
    ItemVos items;
    Amount coins = 0;
};

/// What the forge makes of what, and which of the player's items it takes. A `subType` is that of an equipment slot.
class ForgeModel : public BaseModel {
public:
    // Merges of equipment.
    /// All that can be made for a slot.
    ItemVos getEquipItemList(int subType) const;
    ConfigRow<ForgeEquipCfg> getRecipe(int targetTid) const;
    /// Whether there is material for a merge. Nobody asks for the coins here.
    bool canCompound(int targetTid) const;
    bool hasCompoundEquip(int subType) const;
    /// Merges from the lowest material up, so that each merge can use what those before it have made, as far as the
    /// player's coins go.
    MergePlan getAllCompoundList(int subType) const;

    // Runes.
    ConfigRow<ForgeRuneCfg> getForgeRuneCfg(int quality, int count) const;
    /// The best runes cannot be forged.
    ItemVos getRuneItemList() const;

    /// The treasures, magic stones or gems that can be compounded, of one kind or of all. Equal ones stand together.
    ItemVos getCompoundItemList(ITEM_TYPE type, std::optional<int> kind = {}) const;

    void setSmelt(Amount smelt);
    Amount getSmelt() const { return _smelt; }
    void setRecordList(std::vector<ForgeEquipRecord> records);
    /// None before the first answer.
    const std::optional<std::vector<ForgeEquipRecord>>& getRecordList() const { return _recordList; }

private:
    Amount _smelt = 0;
    std::optional<std::vector<ForgeEquipRecord>> _recordList;
};
