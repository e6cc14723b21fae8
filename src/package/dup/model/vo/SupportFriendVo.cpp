/*
 * Looks up what a lent hero's entry does not carry, its job, name and icon, by template id.
 */
#include "package/dup/model/vo/SupportFriendVo.h"

#include "package/common/KnownRows.h"
#include "package/fashion/FashionController.h"
#include "package/hero/HeroTables.h"

bool SupportFriendVo::isKnown() const {
    return isKnownHero(getTid());
}

JOB SupportFriendVo::getJob() const {
    // Reads straight through the config row, so check isKnown first.
    return ConfigManager::getHeroConfig(getTid())->type;
}

const std::string& SupportFriendVo::getName() const {
    return ConfigManager::getHeroConfig(getTid())->name;
}

int SupportFriendVo::getIcon() const {
    return FashionController::get().getFashionHeroIcon(getTid(), getFashionId());
}
