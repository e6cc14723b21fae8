#pragma once

#include <functional>
#include <map>

#include "base/Geometry.h"
#include "package/excursion/ExcursionTables.h"

/// Finds ways over a map of pointed hexagons, whose odd rows lie half a cell to the right. It heads straight for its
/// goal, so that a way around an obstacle need not be the shortest. Ways are kept until a cell opens or closes.
class PathFinder {
public:
    /// No cell may be crossed yet. `getCenter` gives a cell's middle.
    PathFinder(int columns, int rows, const std::function<Vec2(ExcursionGrid)>& getCenter);

    bool couldCross(ExcursionGrid grid) const;
    void setCouldCross(ExcursionGrid grid, bool couldCross);

    enum class Goal { Open, Any };
    /// The cells from one to the other, with both. Empty when there is no way, or a cell outside the map. Where the way
    /// begins need not be open, nor need any goal for `Goal::Any`.
    std::vector<ExcursionGrid> path(ExcursionGrid start, ExcursionGrid goal, Goal kind = Goal::Open);
    void clearCachedPaths() { _cachedPaths.clear(); }

private:
    struct Cell {
        Vec2 center;
        bool couldCross = false;
    };

    /// -1 outside the map.
    int indexOf(ExcursionGrid grid) const;
    std::array<int, 6> getNeighbors(int index) const;
    std::vector<ExcursionGrid> search(int start, int goal, Goal kind) const;

    int _columns, _rows;
    std::vector<Cell> _cells;
    std::map<std::pair<int, int>, std::vector<ExcursionGrid>> _cachedPaths;
};
