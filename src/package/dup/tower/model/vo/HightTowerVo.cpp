#include "package/dup/tower/model/vo/HightTowerVo.h"

#include "core/NotBuilt.h"

int HightTowerVo::getCurFloor() const {
    return notBuilt<int>("tower");
}

int HightTowerVo::getTimes() const {
    return notBuilt<int>("tower");
}

int HightTowerVo::getBuyTimes() const {
    return notBuilt<int>("tower");
}
