/*
 * Searches the map in widening rings from the start, so the first way to reach a city is also one
 * with the fewest steps.
 */
#include "package/nationalwar/model/NationalWarRoutes.h"

std::vector<int> findCityRoute(const std::vector<NationalCityCfg>& cities, int from, int to,
                               const std::function<bool(int)>& isPassable) {
    const auto isOnMap = [&](int city) { return 1 <= city && city <= std::ssize(cities); };
    if (!isOnMap(from) || !isOnMap(to) || from == to) return {};

    // By city, the one from which it was first reached.
    std::vector<int> origins(cities.size() + 1);
    std::vector<int> open{from};
    // The start is its own origin, since 0 means not reached yet.
    origins[from] = from;
    // `open` is read by index and never shortened, because it grows during the loop.
    for (std::size_t next = 0; next < open.size() && origins[to] == 0; ++next) {
        const int city = open[next];
        // A closed city can be reached, and so be the destination, but the way does not lead on
        // through it.
        if (city != from && !isPassable(city)) continue;
        for (const int near : cities[city - 1].near) {
            if (!isOnMap(near) || origins[near] != 0) continue;
            // A city off the map's edge is closed to all.
            const NationalCityPoint& place = cities[near - 1].pos;
            if (place.x < 0 || place.y < 0) continue;
            origins[near] = city;
            open.push_back(near);
        }
    }

    std::vector<int> route;
    if (origins[to] == 0) return route;
    // Followed backwards: for the way 1, 4, 7 the origins of 7 and 4 are 4 and 1, which gives 7,
    // 4.
    for (int city = to; city != from; city = origins[city]) route.push_back(city);
    return route;
}
