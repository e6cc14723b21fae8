#include "package/swornhall/model/vo/PeachSwornVo.h"

#include "core/NotBuilt.h"

HeroId PeachSwornVo::getId() const {
    return notBuilt<HeroId>("swornhall");
}
