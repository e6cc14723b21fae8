#pragma once

#include "core/mvc/BaseModel.h"

struct ServerHolyPlan;

/// The state and rules of equipment.
class EquipModel : public BaseModel {
public:
    // The filters of the bulk sale of holy equipment.
    std::vector<int> getHolyEquipChooseSellStar() const;
    std::vector<int> getHolyEquipChooseSellStep() const;

    enum class PlanList { Full = 1, Changed = 2 };
    /// The loadout plans.
    void parseServerData(const std::vector<ServerHolyPlan>& plans, PlanList kind);
};
