#pragma once

#include "package/common/GameTypes.h"
#include "package/task/model/vo/TaskVo.h"

namespace standin {

class Session;

/// What the player does that tasks ask for.
enum class Deed { QuickFight, Chest, StageBoss, Recruit, Forge, DailyDungeon, HeroLevel, ItemShop, ContestVictory };

/// Counts it for every task that asks for it.
void noteDeed(Session& session, Deed deed, Amount times = 1);
/// Brings the tasks up to date that ask what the player has, such as heroes.
void countBelongings(Session& session);
/// For a mode that shows tasks on a screen of its own.
std::vector<TaskVo> specificTasks(Session& session, TaskType type, int subtype);
/// Takes the awards of all that are completed, for the caller to pay.
ItemCounts commitTasks(Session& session, TaskType type, int subtype);

}  // namespace standin
