#pragma once

#include <map>
#include <optional>
#include <vector>

#include "base/Callback.h"
#include "package/formation/model/FormationDefine.h"

/// The choice of an artifact or a beauty for a line-up. Several teams cannot share one. `CompanionPickerView` is the
/// base of the screens that make it.
struct TeamCompanionChoice {
    /// 0 for none.
    int currentId = 0;
    /// Left out for the only line-up.
    std::vector<Formation_Type> teams;
    std::map<Formation_Type, int> idByTeam;
    /// Gets the choice, or 0 to take it off, and the team that it was taken from.
    Callback<void(int, std::optional<Formation_Type>)> onChosen;

    static TeamCompanionChoice forOneTeam(int currentId, const Callback<void(int)>& onChosen);
    /// The team that has it, if there is one.
    std::optional<Formation_Type> findTeamWith(int id) const;
    /// From 1, as the player counts them.
    int getNumberOf(Formation_Type team) const;
};
