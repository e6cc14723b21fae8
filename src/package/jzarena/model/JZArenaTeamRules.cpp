/*
 * Turns saved line-ups into drafts that a screen can edit, turns drafts into the form that is sent
 * for saving, and settles which defence teams are hidden.
 */
#include "package/jzarena/model/JZArenaTeamRules.h"

#include "base/Ranges.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/hero/model/vo/HeroVo.h"

TeamDraft loadJZArenaTeam(Formation_Type type) {
    TeamDraft team;
    const Ref<FormationVo> saved = FormationController::get().getModel().getFormationByType(type);
    team.loadHeroes(saved);
    // Without a saved line-up the draft keeps its default companions.
    if (saved) {
        team.artifactId = saved->getArtifactID();
        team.beautyId = saved->getBeautyId();
    }
    return team;
}

JZArenaTeam toJZArenaTeam(const TeamDraft& team, bool isHidden) {
    // Both lists are drawn from this one sorted sequence, which keeps each hero beside his cell.
    const auto placed = sortedBy(team.getPlaced(), &TeamDraft::Placed::cell);
    return {.formationId = team.formationId,
            .positions = mapped(placed, &TeamDraft::Placed::cell),
            .heroIds = mapped(placed, [](const TeamDraft::Placed& each) { return each.hero->getId(); }),
            .artifactId = team.artifactId,
            .beautyId = team.beautyId,
            .isHidden = isHidden};
}

void chooseHiddenTeam(HiddenTeams& hidden, int team, int hideNum) {
    bool& chosen = at(hidden, team);
    // Clearing all first means that a tap on the hidden team leaves it hidden.
    if (hideNum == 1) hidden.fill(false);
    if (hideNum > 1 && chosen) {
        chosen = false;
        return;
    }
    // First by position, not by time of choice: with teams 1 and 2 hidden, a tap on 3 leaves 2 and
    // 3.
    if (std::ranges::count(hidden, true) >= hideNum)
        if (const auto first = std::ranges::find(hidden, true); first != hidden.end()) *first = false;
    chosen = true;
}
