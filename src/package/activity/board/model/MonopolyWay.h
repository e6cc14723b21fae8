#pragma once

#include "base/Ranges.h"

/// The way around the monopoly's board. It starts at 0, off the ring, and goes on at 1 after the last cell.
namespace MonopolyWay {

inline constexpr int kCells = 30;
/// Where the buildings stand. The last is off the way, and opens once the server says so.
inline constexpr int kBuildings[] = {2, 6, 9, 21, 24, 28, 31};

constexpr int stepsBetween(int from, int to) {
    return to < from ? kCells - from + to : to - from;
}
constexpr int after(int position) {
    return position % kCells + 1;
}
/// From 1; also 1 for a cell without a building.
inline int buildingAt(int position) {
    return indexOf(kBuildings, position).value_or(0) + 1;
}

}  // namespace MonopolyWay
