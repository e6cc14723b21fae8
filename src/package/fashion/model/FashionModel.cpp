#include "package/fashion/model/FashionModel.h"

#include "core/NotBuilt.h"

bool FashionModel::getFashionLiuBeiRed() const {
    return notBuilt<bool>("fashion");
}
