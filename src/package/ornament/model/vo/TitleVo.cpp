/*
 * Answers both `TitleVo` getters with the result of `notBuilt<int>`.
 */
#include "package/ornament/model/vo/TitleVo.h"

#include "core/NotBuilt.h"

int TitleVo::getID() const {
    return notBuilt<int>("ornament");
}

int TitleVo::getState() const {
    return notBuilt<int>("ornament");
}
