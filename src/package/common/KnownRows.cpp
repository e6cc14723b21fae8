/*
 * Checks ids against the config tables and logs a miss just the first time. The checks share one
 * set of table and key pairs, so a list rebuilt with the same unknown id logs nothing more.
 */
#include "package/common/KnownRows.h"

#include <set>

#include "base/Log.h"
#include "package/common/KnownKeys.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroTables.h"
#include "package/props/ItemAddOnRecords.h"
#include "package/props/PropsTables.h"

namespace {

/// Lists are made anew all the time.
struct ToldUnknown : LazyService<ToldUnknown> {
    // The table is part of the pair, as the same number may be missing from two of them. Its name
    // is held as a view, so the text has to outlive the set.
    std::set<std::pair<std::string_view, int>> rows;
};

bool isNews(std::string_view table, int key) {
    // 0 is turned away before the insertion; `second` is true for a pair that was not yet in the
    // set.
    return key != 0 && ToldUnknown::get().rows.emplace(table, key).second;
}

}  // namespace

bool tellUnknown(std::string_view table, int key) {
    if (isNews(table, key)) logError("{} has no config:{}", table, key);
    return false;
}

bool isKnownItem(int tid) {
    const auto row = ConfigManager::getItemConfig(tid);
    if (!row && isNews(ConfigManager::getItemConfig.name, tid)) logError("can't find the item:{}", tid);
    return static_cast<bool>(row);
}

bool isKnownHero(int tid) {
    return isKnownRow(ConfigManager::getHeroConfig, tid);
}

bool isKnownSkill(int id) {
    return isKnownRow(ConfigManager::getHeroSkillConfig, id);
}

bool isKnownAttr(int type) {
    return isKnownRow(ConfigManager::getAttributeCfg, type);
}

int knownSkin(int fashionId) {
    return isKnownRow(ConfigManager::getFashionCfg, fashionId) ? fashionId : 0;
}

void leaveOutUnknown(RuneInfo& rune) {
    rune.attrs = knownAttrs(rune.attrs);
    std::erase_if(rune.skills, std::not_fn(isKnownSkill));
}
