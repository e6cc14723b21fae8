#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the team league.
class TeamArenaModel : public BaseModel {
public:
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;
    /// Whether the player wants to see results alone.
    bool getIsSkipBattle() const;
};
