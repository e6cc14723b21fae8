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
