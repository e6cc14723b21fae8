/*
 * Answers questions about floor, fights, purchases, the free try, awards and the red mark by
 * passing "dup" to notBuilt, and keeps no state.
 */
#include "package/dup/model/vo/TrialTowerVo.h"

#include "core/NotBuilt.h"

int TrialTowerVo::getCurFloor() const {
    return notBuilt<int>("dup");
}

int TrialTowerVo::getFightTimes() const {
    return notBuilt<int>("dup");
}

int TrialTowerVo::getBuyTimes() const {
    return notBuilt<int>("dup");
}

bool TrialTowerVo::hasFreeTime() const {
    return notBuilt<bool>("dup");
}

bool TrialTowerVo::hasAward() const {
    return notBuilt<bool>("dup");
}

bool TrialTowerVo::checkCourseRedDoc() const {
    return notBuilt<bool>("dup");
}
