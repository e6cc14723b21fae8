#pragma once

#include "package/onhook/OnHookTables.h"
#include "package/onhook/model/OnHookDefine.h"

/// One story stage.
class OnHookLevelCfgVo {
public:
    explicit OnHookLevelCfgVo(ConfigRow<StoryCfg> row) : _row(row) {}

    int getLevelId() const { return _row.key(); }
    const std::string& getName() const { return _row->name; }
    /// The number of the stage, counted through all chapters.
    int getLevel() const { return _row->level; }
    int getMapId() const { return _row->map_id; }
    int getChapterId() const { return _row->chapter_id; }
    int getNextLevelId() const { return _row->next_id; }
    int getMonsterId() const { return _row->unit_id; }
    Amount getRecommendFight() const { return _row->power; }
    const ItemCounts& getAwardList() const { return _row->index; }
    bool getIsBossDrop() const { return _row->boss_drop == 1; }
    bool getIsOnHookDrop() const { return _row->on_hook_drop == 1; }
    Amount getMaxVoyage() const { return _row->energy_max; }
    int getLevelLimit() const { return _row->lev_limit; }

    /// What a minute of idle time earns.
    ItemCount getIncome(OnHookDefine::Income kind) const { return atOr(_row->per_hook_items, static_cast<int>(kind)); }
    /// Empty for an item without a row.
    std::string getIncomeName(OnHookDefine::Income kind) const;
    Amount getVoyage() const { return getIncome(OnHookDefine::Income::Voyage).num; }

    /// Whether that much more voyage would take the player over this stage's cap.
    bool overflowsVoyage(Amount gain) const;

private:
    ConfigRow<StoryCfg> _row;
};
