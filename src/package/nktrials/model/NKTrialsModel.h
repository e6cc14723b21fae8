#pragma once

#include "core/mvc/BaseModel.h"

class NKTrialVo;

/// The state and rules of the camp trials.
class NKTrialsModel : public BaseModel {
public:
    Ref<NKTrialVo> getNKTrialVo() const;
    bool getIsRed() const;
};
