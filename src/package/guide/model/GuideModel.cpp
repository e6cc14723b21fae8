#include "package/guide/model/GuideModel.h"

#include "core/NotBuilt.h"

int GuideModel::getCurStep() const {
    return notBuilt<int>("guide");
}

bool GuideModel::isEnd() const {
    return notBuilt<bool>("guide");
}

bool GuideModel::getHasSetName() const {
    return notBuilt<bool>("guide");
}
