#pragma once

#include <vector>

#include "package/common/GameTypes.h"
#include "package/formation/model/FormationDefine.h"
#include "package/props/view/PropHero.h"

class FormationVo;
class TeamDraft;
struct FighterRecord;
struct ServerChampionHero;

// Anybody's team on the screen: the player's own, or one that a packet describes.

struct HeroHealth {
    Amount hp = 0, maxHp = 0;
};

/// A hero of a team.
struct TeamHero {
    int tid = 0;
    PropHeroOptions look;
    /// Where he stands: 1 to 9 on the grid, or the cell of the substitute, who is then marked as one.
    int cell = 0;
    /// At 0 he has fallen.
    std::optional<HeroHealth> health;
    /// Ticked, unless he has fallen.
    bool isChosen = false;

    static TeamHero of(const HeroVo& hero, int cell = 0);
    static TeamHero of(const FighterRecord& fighter, bool isChosen = false);
};

/// A team of the player's own. What is saved comes by way of `TeamDraft::loadHeroes`.
std::vector<TeamHero> heroesOf(const TeamDraft& team);
/// One that a player brings to a match.
std::vector<TeamHero> heroesOf(const std::vector<ServerChampionHero>& deploy);
/// The player's saved line-up for a mode. Whoever has saved none fights with the main one.
Ref<FormationVo> findLineUp(FormationDefine::Formation_Type type);

/// Fills a cell with a hero: an empty square, or "ui/heroHealth.ui", which also has room for his health and marks. A
/// hero without a row leaves it empty.
void showTeamHero(Widget& cell, const TeamHero& hero);
void clearTeamHero(Widget& cell);

/// Fills "ui/lineUpLeft.ui" or its mirror image "ui/lineUpRight.ui", or what contains one. A substitute shows where
/// there is a "wt_hero11" besides, which is hidden without one. Free cells outside the formation are faint; 0 is
/// for a team of which none is known.
void showLineUp(const Widget& side, const std::vector<TeamHero>& heroes, int formationId = 0);
