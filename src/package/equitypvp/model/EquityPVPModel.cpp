#include "package/equitypvp/model/EquityPVPModel.h"

#include "core/NotBuilt.h"

int EquityPVPModel::getState() const {
    return notBuilt<int>("equitypvp");
}

bool EquityPVPModel::isShowRedDoc() const {
    return notBuilt<bool>("equitypvp");
}

std::string EquityPVPModel::getEndTimeStr() const {
    return notBuilt<std::string>("equitypvp");
}
