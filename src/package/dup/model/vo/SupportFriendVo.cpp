#include "package/dup/model/vo/SupportFriendVo.h"

#include "package/fashion/FashionTables.h"
#include "package/hero/HeroTables.h"

JOB SupportFriendVo::getJob() const {
    return ConfigManager::getHeroConfig(getTid())->type;
}

const std::string& SupportFriendVo::getName() const {
    return ConfigManager::getHeroConfig(getTid())->name;
}

int SupportFriendVo::getIcon() const {
    return getFashionId() != 0 ? ConfigManager::getFashionCfg(getFashionId())->icon
                               : ConfigManager::getHeroConfig(getTid())->icon;
}
