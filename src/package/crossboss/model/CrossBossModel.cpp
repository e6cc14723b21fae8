#include "package/crossboss/model/CrossBossModel.h"

#include "core/NotBuilt.h"

bool CrossBossModel::isShowRedPt() const {
    return notBuilt<bool>("crossboss");
}
