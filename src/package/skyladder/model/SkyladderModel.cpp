#include "package/skyladder/model/SkyladderModel.h"

#include "core/NotBuilt.h"

bool SkyladderModel::getIsOpen() const {
    return notBuilt<bool>("skyladder");
}
