/*
 * Answers whether fights may be skipped through notBuilt, with no state of its own.
 */
#include "package/dup/model/vo/HeroExpeditionVo.h"

#include "core/NotBuilt.h"

bool HeroExpeditionVo::isCanSkip() const {
    return notBuilt<bool>("dup");
}
