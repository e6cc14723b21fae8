/*
 * Rebuilds the player's progress from the server's record when it is constructed, and answers
 * questions about it afterwards. States are taken from the whole record, but lines and open areas
 * only from the part since the last return to the start.
 */
#include "package/activity/board/model/WiseCounselPath.h"

WiseCounselPath::WiseCounselPath(const SC_YUNYING_POCKET_IDEA_INFO& info) : _grids(info.gridCfgList) {
    // If a grid occurs twice in the record, try_emplace keeps the state of its first occurrence.
    for (int i = 0; i < std::ssize(info.gridList); ++i)
        _states.try_emplace(at(info.gridList, i), WiseCounselState{atOr(info.gridStateList, i)});

    // The way since the last return to the start.
    const auto lastStart = std::find(info.gridList.rbegin(), info.gridList.rend(), kStart);
    auto next = lastStart == info.gridList.rend() ? info.gridList.begin() : std::prev(lastStart.base());
    for (int previous = kStart; next != info.gridList.end(); previous = *next++) {
        // The smaller grid goes first, so that isLit finds a line from either end.
        _lines.insert(std::minmax(previous, int{*next}));
        const PocketIdeaGrid* grid = findGrid(*next);
        if (!grid) continue;
        for (const int area : grid->open_grid_area_id_list)
            if (area <= kLastArea) _openAreas.insert(area);
    }
}

bool WiseCounselPath::isShown(int grid) const {
    const PocketIdeaGrid* row = findGrid(grid);
    return row && _openAreas.contains(row->grid_area_id);
}

int WiseCounselPath::getPassedCount() const {
    return static_cast<int>(std::ranges::count_if(
        _grids, [this](const PocketIdeaGrid& grid) { return grid.grid_id != kStart && isPassed(grid.grid_id); }));
}

bool WiseCounselPath::isGuarded(int grid) const {
    const PocketIdeaGrid* row = findGrid(grid);
    return row && row->is_boss && getState(grid) != WiseCounselState::Beaten;
}

bool WiseCounselPath::isReachable(int from, int to) const {
    const PocketIdeaGrid* row = findGrid(from);
    return row && contains(row->move_grid_id_list, to);
}
