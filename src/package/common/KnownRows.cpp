#include "package/common/KnownRows.h"

#include <set>

#include "base/Log.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"

namespace {

/// Lists are made anew all the time.
struct ToldUnknown : LazyService<ToldUnknown> {
    std::set<int> items, heroes;
};

bool isNews(std::set<int>& told, int tid) {
    return tid != 0 && told.insert(tid).second;
}

}  // namespace

bool isKnownItem(int tid) {
    const bool isKnown = static_cast<bool>(ConfigManager::getItemConfig(tid));
    if (!isKnown && isNews(ToldUnknown::get().items, tid)) logError("can't find the item:{}", tid);
    return isKnown;
}

bool isKnownHero(int tid) {
    const bool isKnown = static_cast<bool>(ConfigManager::getHeroConfig(tid));
    if (!isKnown && isNews(ToldUnknown::get().heroes, tid)) logError("hero_data has no config:{}", tid);
    return isKnown;
}
