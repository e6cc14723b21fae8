#pragma once

#include "package/common/GameTypes.h"

/// The fight power of all leaders, now and at the hall's next level.
struct SwornForecast {
    Amount before = 0, after = 0;
};
/// Leaves the hall and the heroes as they are.
SwornForecast forecastNextLevel();

/// A hero who raises the highest level of the hall.
struct BreakHero {
    int star = 0;
    HeroId id;
    int tid = 0, lv = 0;
};
/// One for each template, by star.
std::vector<BreakHero> getBreakHeroes();
/// The levels that the player's own level adds.
int getPlayerLevelBonus();
