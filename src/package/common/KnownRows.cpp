#include "package/common/KnownRows.h"

#include "base/Log.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"

bool isKnownItem(int tid) {
    const bool isKnown = static_cast<bool>(ConfigManager::getItemConfig(tid));
    if (!isKnown) logError("can't find the item:{}", tid);
    return isKnown;
}

bool isKnownHero(int tid) {
    const bool isKnown = static_cast<bool>(ConfigManager::getHeroConfig(tid));
    if (!isKnown) logError("hero_data has no config:{}", tid);
    return isKnown;
}
