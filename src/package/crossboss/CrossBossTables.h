#pragma once

#include <functional>

#include "core/config/ConfigTable.h"
#include "package/common/CommonRows.h"

// The modes of the cross-server hub, by their index there.
TABLE(getCrossCfg, "cross_config", HubEntryCfg)

namespace CrossHubRules {

/// The open modes first, each group in key order.
std::vector<ConfigRow<HubEntryCfg>> getModes(const std::function<bool(int funcId)>& isOpen);

}  // namespace CrossHubRules
