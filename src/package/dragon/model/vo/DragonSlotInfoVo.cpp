/*
 * Hands the ball template query on to notBuilt under "dragon".
 */
#include "package/dragon/model/vo/DragonSlotInfoVo.h"

#include "core/NotBuilt.h"

int DragonSlotInfoVo::getDragonBallTid() const {
    return notBuilt<int>("dragon");
}
