#include "package/uncommonstep/model/UncommonStepModel.h"

#include "core/NotBuilt.h"

bool UncommonStepModel::getIsShow() const {
    return notBuilt<bool>("uncommonstep");
}

std::string UncommonStepModel::getUITimeStr() const {
    return notBuilt<std::string>("uncommonstep");
}

bool UncommonStepModel::isKingUncommonFinalClose() const {
    return notBuilt<bool>("uncommonstep");
}

bool UncommonStepModel::isShowTask() const {
    return notBuilt<bool>("uncommonstep");
}

bool UncommonStepModel::isShowUncommonStepRed() const {
    return notBuilt<bool>("uncommonstep");
}

bool UncommonStepModel::isShowKingUncommonRed() const {
    return notBuilt<bool>("uncommonstep");
}

bool UncommonStepModel::isShowUncommonExperienceRed() const {
    return notBuilt<bool>("uncommonstep");
}

void UncommonStepModel::setOpenWay(bool /*isFromMenu*/) {
    notBuilt("uncommonstep");
}
