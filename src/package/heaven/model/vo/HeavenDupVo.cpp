/*
 * Answers a stage's condition text through notBuilt, whatever the index.
 */
#include "package/heaven/model/vo/HeavenDupVo.h"

#include "core/NotBuilt.h"

std::string HeavenDupVo::getConditionStr(int) const {
    return notBuilt<std::string>("heaven");
}
