#include "package/equip/model/EquipModel.h"

#include "core/NotBuilt.h"

std::vector<int> EquipModel::getHolyEquipChooseSellStar() const {
    return notBuilt<std::vector<int>>("equip");
}

std::vector<int> EquipModel::getHolyEquipChooseSellStep() const {
    return notBuilt<std::vector<int>>("equip");
}

void EquipModel::parseServerData(const std::vector<ServerHolyPlan>&, PlanList) {
    notBuilt("equip");
}
