#pragma once

#include <functional>

#include "package/nationalwar/NationalWarTables.h"

/// The shortest way from city to city through those that let the player pass; the two ends may be anybody's. It lists
/// the cities from the destination back to the first after the start, and is empty when there is no way.
std::vector<int> findCityRoute(const std::vector<NationalCityCfg>& cities, int from, int to,
                               const std::function<bool(int cityId)>& isPassable);
