#include "package/champion/model/ChampionModel.h"

#include "core/NotBuilt.h"

bool ChampionModel::getIsShow() const {
    return notBuilt<bool>("champion");
}

std::string ChampionModel::getUITimeStr() const {
    return notBuilt<std::string>("champion");
}

bool ChampionModel::getIsBattleState() const {
    return notBuilt<bool>("champion");
}
