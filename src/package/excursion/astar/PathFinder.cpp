/*
 * Searches a hexagon map for a way between two cells, best candidate first. The constructor lays
 * the cells out row by row, and callers then open them one at a time, since all start closed. A
 * request first looks among the kept ways and otherwise runs the search, whose result is kept if
 * there is one. Opening or closing a cell drops all kept ways, because each may depend on it.
 */
#include "package/excursion/astar/PathFinder.h"

#include <limits>
#include <queue>

#include "base/Error.h"
#include "base/Ranges.h"

namespace {

/// Both what a step costs and what is still to come: squared, so that the way heads for its goal.
double squaredDistance(Vec2 from, Vec2 to) {
    // Three steps of length 1 in a line cost 1 + 1 + 1 = 3, while the same stretch still ahead is
    // estimated at 9. The estimate can thus exceed the true cost, which pulls the search to the
    // goal but gives up the shortest way.
    const Vec2 way = to - from;
    return way.x * way.x + way.y * way.y;
}

// The standard queue puts its greatest element on top, so the comparison is turned round: a
// candidate is less when it costs more or was found later.
struct Candidate {
    double cost;
    int order, cell;
    /// The cheapest is on top and, of equals, the first that was found.
    bool operator<(const Candidate& other) const { return std::tie(other.cost, other.order) < std::tie(cost, order); }
};

}  // namespace

PathFinder::PathFinder(int columns, int rows, const std::function<Vec2(ExcursionGrid)>& getCenter)
    : _columns(columns), _rows(rows) {
    // The order must match indexOf: rows outside, columns inside.
    for (int y = 0; y < rows; ++y)
        for (int x = 0; x < columns; ++x) _cells.push_back({getCenter({x, y})});
}

int PathFinder::indexOf(ExcursionGrid grid) const {
    const bool isInside = grid.x >= 0 && grid.x < _columns && grid.y >= 0 && grid.y < _rows;
    return isInside ? grid.y * _columns + grid.x : -1;
}

bool PathFinder::couldCross(ExcursionGrid grid) const {
    const Cell* cell = tryAt(_cells, indexOf(grid));
    return cell && cell->couldCross;
}

void PathFinder::setCouldCross(ExcursionGrid grid, bool couldCross) {
    // Setting a cell to what it already is keeps the ways, so a caller may set the whole map again
    // at little cost.
    if (std::exchange(at(_cells, indexOf(grid)).couldCross, couldCross) != couldCross) clearCachedPaths();
}

std::vector<ExcursionGrid> PathFinder::path(ExcursionGrid start, ExcursionGrid goal, Goal kind) {
    const std::pair ends(indexOf(start), indexOf(goal));
    if (ends.first < 0 || ends.second < 0) return {};
    if (const auto* known = findValue(_cachedPaths, ends)) return *known;
    std::vector<ExcursionGrid> found = search(ends.first, ends.second, kind);
    // A failure is not kept, so asking again for an unreachable goal searches again.
    if (!found.empty()) _cachedPaths[ends] = found;
    return found;
}

std::array<int, 6> PathFinder::getNeighbors(int index) const {
    // Odd rows lie half a cell to the right, so the pair above and below shifts with the row. Cell
    // (2, 2) touches columns 1 and 2 of rows 1 and 3; cell (2, 3) touches columns 2 and 3 of rows
    // 2 and 4.
    const int x = index % _columns, y = index / _columns, left = y % 2 == 0 ? x - 1 : x;
    return {indexOf({x - 1, y}),    indexOf({x + 1, y}),        indexOf({left, y - 1}),
            indexOf({left, y + 1}), indexOf({left + 1, y - 1}), indexOf({left + 1, y + 1})};
}

std::vector<ExcursionGrid> PathFinder::search(int start, int goal, Goal kind) const {
    const Vec2 target = _cells[goal].center;
    std::vector<double> costs(_cells.size(), std::numeric_limits<double>::infinity());
    std::vector<int> cameFrom(_cells.size(), -1);
    std::vector<bool> closed(_cells.size());
    std::priority_queue<Candidate> open;
    int found = 0;
    costs[start] = 0;
    open.push({squaredDistance(_cells[start].center, target), found++, start});
    while (!open.empty()) {
        const int current = open.top().cell;
        open.pop();
        if (current == goal) break;
        // An entry of an earlier, dearer way to it.
        if (closed[current]) continue;
        closed[current] = true;
        for (const int next : getNeighbors(current)) {
            if (next < 0 || closed[next]) continue;
            // A closed goal may be entered for Goal::Any, but no other closed cell. The start is
            // never tested, as it goes into the queue directly.
            if (!_cells[next].couldCross && !(next == goal && kind == Goal::Any)) continue;
            const Vec2 center = _cells[next].center;
            const double cost = costs[current] + squaredDistance(_cells[current].center, center);
            if (cost >= costs[next]) continue;
            costs[next] = cost;
            cameFrom[next] = current;
            open.push({cost + squaredDistance(center, target), found++, next});
        }
    }
    // A goal that was reached has a predecessor. The start has none, which also ends the walk back
    // below.
    if (goal != start && cameFrom[goal] < 0) return {};
    std::vector<ExcursionGrid> way;
    for (int cell = goal; cell >= 0; cell = cameFrom[cell]) way.push_back({cell % _columns, cell / _columns});
    std::ranges::reverse(way);
    return way;
}
