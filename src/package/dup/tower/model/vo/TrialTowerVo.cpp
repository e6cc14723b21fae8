#include "package/dup/tower/model/vo/TrialTowerVo.h"

#include "core/NotBuilt.h"

int TrialTowerVo::getCurFloor() const {
    return notBuilt<int>("tower");
}

int TrialTowerVo::getFightTimes() const {
    return notBuilt<int>("tower");
}

int TrialTowerVo::getBuyTimes() const {
    return notBuilt<int>("tower");
}

bool TrialTowerVo::hasAward() const {
    return notBuilt<bool>("tower");
}
