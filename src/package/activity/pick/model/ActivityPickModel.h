#pragma once

#include "core/mvc/BaseModel.h"

class ActivityPickModel : public BaseModel {
public:
    /// Which place of the black dragon's board each of its 35 cards lies at. They are shuffled only once.
    const std::vector<int>& getLotteryList();

private:
    std::vector<int> _lotteryList;
};
