#include "package/crosswar/model/CrosswarModel.h"

#include "core/NotBuilt.h"

bool CrosswarModel::getIsBattling() const {
    return notBuilt<bool>("crosswar");
}

bool CrosswarModel::getHasRedPt() const {
    return notBuilt<bool>("crosswar");
}
