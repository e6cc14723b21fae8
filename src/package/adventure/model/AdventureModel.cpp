#include "package/adventure/model/AdventureModel.h"

#include "core/NotBuilt.h"

bool AdventureModel::getIsBattling() const {
    return notBuilt<bool>("adventure");
}

bool AdventureModel::getHasRedPt() const {
    return notBuilt<bool>("adventure");
}
