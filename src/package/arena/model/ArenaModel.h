#pragma once

#include <optional>

#include "core/mvc/BaseModel.h"
#include "core/utils/ServerClock.h"

/// The state and rules of the score arena and the dan arena.
class ArenaModel : public BaseModel {
public:
    int getChallengeTimes() const;
    bool getSkipBattle() const;
    bool hasArenaRedPt() const;
    /// Of the score arena's season; none before the arena has reported.
    std::optional<Timestamp> getBeginTime() const;
};
