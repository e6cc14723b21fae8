#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the score arena and the dan arena.
class ArenaModel : public BaseModel {
public:
    int getChallengeTimes() const;
    bool getSkipBattle() const;
    bool hasArenaRedPt() const;
};
