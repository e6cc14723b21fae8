#include "package/teamarena/model/TeamArenaModel.h"

#include "core/NotBuilt.h"

bool TeamArenaModel::getIsShow() const {
    return notBuilt<bool>("teamarena");
}

std::string TeamArenaModel::getUITimeStr() const {
    return notBuilt<std::string>("teamarena");
}

bool TeamArenaModel::getIsSkipBattle() const {
    return notBuilt<bool>("teamarena");
}
