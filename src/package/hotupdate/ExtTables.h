#pragma once

#include <functional>

#include "core/config/ConfigTable.h"

/// An extension pack. The table's order is the download order, which does not always follow the levels.
struct ExtCfg {
    std::string name;
    /// The player level from which it is downloaded.
    int lv = 0;
    FIELDS(name, lv)
};
TABLE(getExtCfg, "ext_cfg", ExtCfg)

/// A file or folder that a pack holds.
struct ExtResCfg {
    std::string ext, path;
    int type = 0;
    FIELDS(ext, path, type)
};
TABLE(getExtResCfg, "ext_res_cfg", ExtResCfg)

namespace ExtRules {

/// The first pack that the level has reached and that is not current.
ConfigRow<ExtCfg> getNextPack(int playerLevel, const std::function<bool(const std::string& pack)>& isCurrent);
/// None for a path of the base package.
std::optional<std::string> getPackOfPath(std::string_view path);
std::optional<std::string> getPackOfAnimation(std::string_view animation);

}  // namespace ExtRules
