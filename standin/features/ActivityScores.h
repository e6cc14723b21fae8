#pragma once

#include "standin/features/Task.h"

namespace standin {

/// Counts it for the tasks of the activities whose tasks bring points.
void countForScores(Session& session, Deed deed, Amount times);
/// The same for the gatherings.
void countForGatherings(Session& session, Deed deed, Amount times);

}  // namespace standin
