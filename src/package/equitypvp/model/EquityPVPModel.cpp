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

int EquityPVPModel::getHeroStar() const {
    constexpr int kStarWithoutDan = 5;
    return notBuilt<std::optional<int>>("equitypvp").value_or(kStarWithoutDan);
}

int EquityPVPModel::getTeamNum() const {
    return notBuilt<int>("equitypvp");
}

std::vector<ServerHeroTalent> EquityPVPModel::getSkillByStar(int, int) const {
    return notBuilt<std::vector<ServerHeroTalent>>("equitypvp");
}
