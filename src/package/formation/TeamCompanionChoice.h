#pragma once

#include <map>
#include <optional>
#include <vector>

#include "base/Callback.h"
#include "package/formation/model/FormationDefine.h"

/// The choice of an artifact or a beauty for one of several teams, which cannot share one.
struct TeamCompanionChoice {
    /// 0 for none.
    int currentId = 0;
    std::vector<Formation_Type> teams;
    std::map<Formation_Type, int> idByTeam;
    /// Gets the choice, or 0 to take it off, and the team that it was taken from.
    Callback<void(int, std::optional<Formation_Type>)> onChosen;
};
