#pragma once

#include <optional>
#include <string>

#include "base/Ids.h"

/// Where the player stands in a daily play, as the main screen's task guide lists it. A feature with nothing to list
/// answers with no state.
struct FeatureState {
    enum class Stage {
        CanAct = 1,
        /// Tries can be bought, or the next phase is awaited.
        Waiting,
        Done,
    };

    Stage state = Stage::CanAct;
    /// Such as "(2/5)", or empty.
    std::string times;
    TextId notice;
};

/// What is left of a day's tries, of which more can be bought.
struct DailyTries {
    int left = 0;
    /// With those that were bought.
    int allowed = 0;
    int purchasesLeft = 0, purchasesADay = 0;
    /// While the last try is being fought, the fights are counted, and not the purchases.
    bool countsFightsInBattle = false;
};

FeatureState stateOfTries(const DailyTries& tries, bool isInBattle);
