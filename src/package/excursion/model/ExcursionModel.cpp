#include "package/excursion/model/ExcursionModel.h"

#include "core/NotBuilt.h"

int ExcursionModel::getDoingFloor() const {
    return notBuilt<int>("excursion");
}

bool ExcursionModel::hasExcursionRedPt() const {
    return notBuilt<bool>("excursion");
}
