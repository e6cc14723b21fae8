/*
 * Answers which team holds a companion and adapts the choice to a single line-up.
 */
#include "package/formation/TeamCompanionChoice.h"

#include "base/Ranges.h"

TeamCompanionChoice TeamCompanionChoice::forOneTeam(int currentId, const Callback<void(int)>& onChosen) {
    TeamCompanionChoice choice{.currentId = currentId};
    // An empty callback stays empty instead of being wrapped, so a test for it still works.
    if (onChosen) choice.onChosen = detached([onChosen](int id, std::optional<Formation_Type>) { onChosen(id); });
    return choice;
}

std::optional<Formation_Type> TeamCompanionChoice::findTeamWith(int id) const {
    for (const auto& [team, companion] : idByTeam)
        if (companion == id) return team;
    return std::nullopt;
}

int TeamCompanionChoice::getNumberOf(Formation_Type team) const {
    // A team not in the list gives 0.
    return indexOf(teams, team).value_or(-1) + 1;
}
