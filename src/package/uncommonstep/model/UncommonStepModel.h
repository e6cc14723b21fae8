#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of ranked seasons.
class UncommonStepModel : public BaseModel {
public:
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;

    bool isKingUncommonFinalClose() const;
    /// Whether the task guide lists the king days.
    bool isShowTask() const;
};
