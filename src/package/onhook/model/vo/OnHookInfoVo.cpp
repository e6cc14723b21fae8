/*
 * Defines getCurLevelId by a call to notBuilt<int> with "onhook".
 */
#include "package/onhook/model/vo/OnHookInfoVo.h"

#include "core/NotBuilt.h"

int OnHookInfoVo::getCurLevelId() const {
    return notBuilt<int>("onhook");
}
