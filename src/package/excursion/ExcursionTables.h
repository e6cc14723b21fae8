#pragma once

#include "base/Json.h"
#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/excursion/model/ExcursionDefine.h"

/// A cell of a city's tile map.
struct ExcursionGrid {
    int x = 0, y = 0;
    FIELDS(x, y)
    bool operator==(const ExcursionGrid&) const = default;

    /// The number by which the server knows it.
    int getId() const { return 10000 * x + y + 1; }
    static ExcursionGrid fromId(int id) { return {(id - 1) / 10000, (id - 1) % 10000}; }
};

struct ExcursionBuffCfg {
    int rate = 0;
    FIELDS(rate)
};

struct ExcursionMonsterCfg {
    /// The hero template whose model stands on the map.
    int show_monster = 0;
    /// For one drawn with an effect: the grid whose completion removes it.
    int kill_mon_grid_x = 0, kill_mon_grid_y = 0;
    bool is_revive = false;
    std::map<int, ExcursionBuffCfg> buff_list;
    FIELDS(show_monster, kill_mon_grid_x, kill_mon_grid_y, is_revive, buff_list)
};

struct ExcursionAwardCfg {
    ItemTid tid;
    Amount num = 0;
    int sort = 0;
    FIELDS(tid, num, sort)
};

struct ExcursionBoxCfg {
    std::vector<ExcursionAwardCfg> award_list;
    FIELDS(award_list)
};

struct ExcursionTileCfg {
    int grid_x = 0, grid_y = 0;
    /// The background tile that it takes.
    int gid = 0;
    /// 0 judges the trigger by its previous state, any other value by its current one.
    int is_reset = 0;
    FIELDS(grid_x, grid_y, gid, is_reset)

    ExcursionGrid getGrid() const { return {grid_x, grid_y}; }
};

/// Tiles that become walkable once a trigger grid is in progress or done.
struct ExcursionOpeningCfg {
    int element_x = 0, element_y = 0;
    std::vector<ExcursionTileCfg> list;
    FIELDS(element_x, element_y, list)
};

struct ExcursionDialogCfg {
    /// Whose bust shows: 1 the player's, 2 that of the figure `npc_id`, 3 that of the hero `npc_id`, else the guide's.
    int npc_type = 0;
    int npc_id = 0;
    TextId npc_name;
    std::vector<TextId> dialog;
    FIELDS(npc_type, npc_id, npc_name, dialog)
};

struct ExcursionGuideCfg {
    int grid_x = 0, grid_y = 0;
    ExcursionDefine::GuideTriggerType trigger_type{};
    /// Whether its completion names `grid_list` in place of its own grid.
    bool is_special_grid = false;
    std::vector<ExcursionGrid> grid_list;
    std::vector<ExcursionDialogCfg> dialog_list;
    FIELDS(grid_x, grid_y, trigger_type, is_special_grid, grid_list, dialog_list)

    int getGridId() const { return ExcursionGrid{grid_x, grid_y}.getId(); }
    bool playsByItself() const { return trigger_type == ExcursionDefine::GuideTriggerType::Auto; }
};

struct ExcursionPortalCfg {
    int target_grid_x = 0, target_grid_y = 0;
    FIELDS(target_grid_x, target_grid_y)
};

/// A city: what its tile map does not hold.
struct ExcursionCfg {
    TextId name, des;
    int story_level = 0;
    /// The battle scene.
    int map = 0;
    /// By the show id of their map objects.
    std::map<int, ExcursionMonsterCfg> monster_list;
    std::vector<ExcursionBoxCfg> box_list;
    std::vector<ExcursionOpeningCfg> walk_list;
    std::vector<ExcursionGuideCfg> guide_list;
    /// A portal object's show id is its position, from 1.
    std::vector<ExcursionPortalCfg> portal_list;
    /// Nothing reads it, so its form is left open.
    Json triangle_list;
    FIELDS(name, des, story_level, map, monster_list, box_list, walk_list, guide_list, portal_list, triangle_list)

    bool isUnlocked(int storyLevel) const { return storyLevel > story_level; }
};
TABLE(getExcursionCfg, "excursion_config", ExcursionCfg)

namespace ExcursionRules {

/// The awards of all boxes, summed by item and ordered by `sort`.
ItemCounts getBoxAwards(const ExcursionCfg& city);
/// The grid ids to report when the guide has played.
std::vector<int> getCompletedGridIds(const ExcursionGuideCfg& guide);

}  // namespace ExcursionRules
