#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the main screen's bars and head-up views.
class MainUIModel : public BaseModel {
public:
    /// Raises one help tip and withdraws another; 0 is none.
    void onRefreshHelpTip(int addId, int removeId);
};
