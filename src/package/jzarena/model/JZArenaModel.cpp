#include "package/jzarena/model/JZArenaModel.h"

#include "core/NotBuilt.h"

bool JZArenaModel::getIsHide(Formation_Type) const {
    return notBuilt<bool>("jzarena");
}

bool JZArenaModel::getIsNotOpen() const {
    return notBuilt<bool>("jzarena");
}

int JZArenaModel::getRank() const {
    return notBuilt<int>("jzarena");
}

bool JZArenaModel::getIsSkipBattle() const {
    return notBuilt<bool>("jzarena");
}
