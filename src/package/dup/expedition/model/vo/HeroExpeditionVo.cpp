/*
 * Looks up the expedition's config and works out its red dots from the unlock level, the lent hero
 * and the box states.
 */
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"

#include "base/Ranges.h"
#include "package/dup/expedition/DupExpeditionTables.h"
#include "package/dup/model/DupDefine.h"

namespace {

// No missing level means that the player has reached the one required.
bool isUnlocked() {
    return !DupDefine::getMissingOpenLevel(DUP_TYPE::HERO_EXPEDITION);
}

}  // namespace

int HeroExpeditionVo::getExpeditionDifficulty() {
    return static_cast<int>(ConfigManager::getExpeditionCfg().size());
}

ConfigRow<ExpeditionCfg> HeroExpeditionVo::getDifficultyCfg(int difficulty) {
    return ConfigManager::getExpeditionCfg(difficulty);
}

ItemCounts HeroExpeditionVo::getAwardCfgByFloor(int difficulty, int floor) {
    const auto row = getDifficultyCfg(difficulty);
    // An unknown difficulty gives no row and an unknown floor no entry; both end in an empty award
    // list.
    const ExpeditionFloorCfg* entry = row ? findBy(row->floor_list, &ExpeditionFloorCfg::floor, floor) : nullptr;
    return entry ? entry->awards : ItemCounts{};
}

bool HeroExpeditionVo::isSupport() const {
    return isUnlocked() && !getDispatchId();
}

bool HeroExpeditionVo::checkRedDoc() const {
    // While the mode is locked, neither reason counts.
    return isUnlocked() && (!getDispatchId() || contains(valuesOf(_boxList), ITEM_AWARD_STATE::CanGet));
}
