#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of equipment.
class EquipModel : public BaseModel {
public:
    // The filters of the bulk sale of holy equipment.
    std::vector<int> getHolyEquipChooseSellStar() const;
    std::vector<int> getHolyEquipChooseSellStep() const;
};
