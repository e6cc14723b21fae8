#pragma once

#include <set>

#include "package/activity/board/ActivityBoardProtocol.h"

/// How far the player has come on the map of the Wise Counsel, read from its record. He sets out from the first grid,
/// and may return there and begin anew: that opens other areas, but what he has passed stays passed.
class WiseCounselPath {
public:
    static constexpr int kStart = 1, kLastGrid = 33, kLastArea = 4;

    WiseCounselPath() = default;
    explicit WiseCounselPath(const SC_YUNYING_POCKET_IDEA_INFO& info);

    /// Whether the map shows the grid. One without a row belongs to no area.
    bool isShown(int grid) const;
    /// Whether the present way leads along that line.
    bool isLit(int from, int to) const { return _lines.contains(std::minmax(from, to)); }

    bool isPassed(int grid) const { return _states.contains(grid); }
    /// Without the first grid.
    int getPassedCount() const;
    /// What the server says of a grid on the way.
    WiseCounselState getState(int grid) const { return getOr(_states, grid); }
    /// Whether an enemy waits there.
    bool isGuarded(int grid) const;

    /// Null for a grid without a row.
    const PocketIdeaGrid* findGrid(int grid) const { return findBy(_grids, &PocketIdeaGrid::grid_id, grid); }
    bool isReachable(int from, int to) const;

private:
    std::vector<PocketIdeaGrid> _grids;
    std::map<int, WiseCounselState> _states;
    std::set<int> _openAreas{1};
    std::set<std::pair<int, int>> _lines;
};
