#pragma once

#include "standin/features/Task.h"

namespace standin {

/// Counts it for the seven-day goals.
void noteGoalDeed(Session& session, Deed deed);

}  // namespace standin
