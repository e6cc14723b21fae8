#include "package/supergift/model/SuperGiftModel.h"

#include "core/NotBuilt.h"

bool SuperGiftModel::getSuperGiftIsCanFreeReceive() const {
    return notBuilt<bool>("supergift");
}
