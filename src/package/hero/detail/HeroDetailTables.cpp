/*
 * Decides what a slot's exclusive level is worth with the equipment worn in it, and whether the
 * slot can go further. The worn item's stars cap the level in both questions.
 */
#include "package/hero/detail/HeroDetailTables.h"

#include "base/Error.h"
#include "base/Numbers.h"
#include "package/props/PropsTables.h"

namespace ExclusiveRules {

namespace {

// A missing row counts as not good enough.
bool isGoodEnough(ConfigRow<ItemCfg> worn) {
    return worn && worn->quality >= kMinQuality;
}

}  // namespace

// Level 4 on a 3-star item counts as 3; level -1 counts as 0.
int getCountedLevel(int level, int wornTid) {
    const auto worn = ConfigManager::getItemConfig(wornTid);
    return isGoodEnough(worn) ? clampTo(level, 0, worn->star) : 0;
}

// Quality is not checked here; `hasRedDot` does that first.
bool canUpgrade(int level, int wornTid, const HeldCount& held) {
    const auto row = ConfigManager::getExclusiveCfg(level);
    const auto worn = ConfigManager::getItemConfig(wornTid);
    return row && worn && row->next_lvl > 0 && level < worn->star && isCostHeld(row->cost, held);
}

bool hasRedDot(int level, int wornTid, bool hasCampHero, const HeldCount& held) {
    if (!isGoodEnough(ConfigManager::getItemConfig(wornTid))) return false;
    // Activation takes a hero, later levels take items.
    return level == kNotActivated ? hasCampHero : canUpgrade(level, wornTid, held);
}

}  // namespace ExclusiveRules
