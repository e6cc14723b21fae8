#pragma once

#include "standin/features/Task.h"

namespace standin {

/// Counts the deed for the tasks of the ways home that the player has looked at.
void countForWenji(Session& session, Deed deed, Amount times);

}  // namespace standin
