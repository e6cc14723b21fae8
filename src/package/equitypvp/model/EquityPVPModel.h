#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the fair-rule contest.
class EquityPVPModel : public BaseModel {
public:
    /// 1 while the contest runs.
    int getState() const;
    bool isShowRedDoc() const;
    std::string getEndTimeStr() const;
};
