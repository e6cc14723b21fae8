/*
 * Both getters hand over to notBuilt<int> with the tag "onhook".
 */
#include "package/onhook/model/vo/LevelCfgVo.h"

#include "core/NotBuilt.h"

int LevelCfgVo::getLevel() const {
    return notBuilt<int>("onhook");
}

int LevelCfgVo::getMapId() const {
    return notBuilt<int>("onhook");
}
