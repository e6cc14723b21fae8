/*
 * Orders the hub's modes for display.
 */
#include "package/crossboss/CrossBossTables.h"

#include "base/Ranges.h"

std::vector<ConfigRow<HubEntryCfg>> CrossHubRules::getModes(const std::function<bool(int)>& isOpen) {
    std::vector<ConfigRow<HubEntryCfg>> modes;
    for (const auto mode : ConfigManager::getCrossCfg()) modes.push_back(mode);
    // False sorts before true, so the negated test puts open modes in front.
    sortBy(modes, [&](ConfigRow<HubEntryCfg> mode) { return !isOpen(mode->func_open_id); });
    return modes;
}
