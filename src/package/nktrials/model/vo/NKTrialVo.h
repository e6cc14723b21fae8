#pragma once

#include "package/common/GameTypes.h"

/// The player's run through the camp trials.
class NKTrialVo {
public:
    /// Empties the list of what the run has won.
    void clearAward();
};
