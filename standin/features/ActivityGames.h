#pragma once

#include "standin/features/Task.h"

namespace standin {

/// Counts the deed for the tasks of the teams' treasures and of the box full of money.
void countForGames(Session& session, Deed deed, Amount times);

}  // namespace standin
