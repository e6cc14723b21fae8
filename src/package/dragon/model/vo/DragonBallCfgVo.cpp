/*
 * Hands the skill id query on to notBuilt under "dragon".
 */
#include "package/dragon/model/vo/DragonBallCfgVo.h"

#include "core/NotBuilt.h"

int DragonBallCfgVo::getSkillId() const {
    return notBuilt<int>("dragon");
}
