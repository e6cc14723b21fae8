#pragma once

#include "core/mvc/BaseModel.h"
#include "package/formation/model/FormationDefine.h"

/// The state and rules of the Nine Provinces arena.
class JZArenaModel : public BaseModel {
public:
    /// Whether opponents are kept from seeing that team.
    bool getIsHide(Formation_Type type) const;
    bool getIsNotOpen() const;
    int getRank() const;
    /// Whether the player wants to see results alone.
    bool getIsSkipBattle() const;
};
