#include "package/recruit/model/RecruitModel.h"

#include "core/NotBuilt.h"

bool RecruitModel::getAdvanceIsFree() const {
    return notBuilt<bool>("recruit");
}

bool RecruitModel::getShowRed() const {
    return notBuilt<bool>("recruit");
}
