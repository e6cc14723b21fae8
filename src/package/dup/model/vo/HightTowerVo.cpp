/*
 * Answers questions about floor, tries, purchases, stars and the red mark by passing "dup" to
 * notBuilt; the star query by id does not read its argument.
 */
#include "package/dup/model/vo/HightTowerVo.h"

#include "core/NotBuilt.h"

int HightTowerVo::getCurFloor() const {
    return notBuilt<int>("dup");
}

int HightTowerVo::getTimes() const {
    return notBuilt<int>("dup");
}

int HightTowerVo::getBuyTimes() const {
    return notBuilt<int>("dup");
}

int HightTowerVo::getTotleStarNum() const {
    return notBuilt<int>("dup");
}

int HightTowerVo::getPassStarNumById(int) const {
    return notBuilt<int>("dup");
}

bool HightTowerVo::checkCourseRedDoc() const {
    return notBuilt<bool>("dup");
}
