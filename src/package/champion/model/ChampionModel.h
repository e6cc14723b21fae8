#pragma once

#include "core/mvc/BaseModel.h"

/// The state and rules of the championship.
class ChampionModel : public BaseModel {
public:
    /// Whether the main screen shows the entry, and the text under it.
    bool getIsShow() const;
    std::string getUITimeStr() const;

    bool getIsBattleState() const;
};
