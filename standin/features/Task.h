#pragma once

#include "base/Ids.h"

namespace standin {

class Session;

/// What the player does that tasks ask for.
enum class Deed { QuickFight, Chest, StageBoss, Recruit, Forge, DailyDungeon, HeroLevel, ItemShop, ContestVictory };

/// Counts it for every task that asks for it.
void noteDeed(Session& session, Deed deed, Amount times = 1);
/// Brings the tasks up to date that ask what the player has, such as heroes.
void countBelongings(Session& session);

}  // namespace standin
