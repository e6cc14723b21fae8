/*
 * Answers which pack is due for a player level and which pack holds a path, the latter from an
 * index built once out of the resource table.
 */
#include "package/hotupdate/ExtTables.h"

#include "base/Context.h"

namespace {

/// Asked for every animation that is shown, so the table is indexed once.
struct ExtPackIndex : LazyService<ExtPackIndex> {
    ExtPackIndex() {
        // Keys and values are views into the table's rows, which must therefore outlive the index.
        // For a repeated path the last row wins.
        for (const ExtResCfg& row : ConfigManager::getExtResCfg().rows()) packByPath[row.path] = row.ext;
    }

    std::map<std::string_view, std::string_view> packByPath;
};

}  // namespace

ConfigRow<ExtCfg> ExtRules::getNextPack(int playerLevel, const std::function<bool(const std::string&)>& isCurrent) {
    // Table order decides, not the lowest level: of two due packs with levels 30 and 10, the one
    // listed first is returned.
    return ConfigManager::getExtCfg().findIf(
        [&](const ExtCfg& pack) { return playerLevel >= pack.lv && !isCurrent(pack.name); });
}

std::optional<std::string> ExtRules::getPackOfPath(std::string_view path) {
    const auto& packs = ExtPackIndex::get().packByPath;
    // Only an exact path matches; a file inside a listed folder is not found through it.
    const auto found = packs.find(path);
    return found == packs.end() ? std::nullopt : std::optional<std::string>(found->second);
}

std::optional<std::string> ExtRules::getPackOfAnimation(std::string_view animation) {
    return getPackOfPath(fmt::format("res_common/animations/{}", animation));
}
