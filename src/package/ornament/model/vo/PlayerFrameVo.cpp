/*
 * Answers both getters of `PlayerFrameVo` with the result of `notBuilt<int>`.
 */
#include "package/ornament/model/vo/PlayerFrameVo.h"

#include "core/NotBuilt.h"

int PlayerFrameVo::getID() const {
    return notBuilt<int>("ornament");
}

int PlayerFrameVo::getState() const {
    return notBuilt<int>("ornament");
}
